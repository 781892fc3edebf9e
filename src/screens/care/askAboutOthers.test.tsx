/*
 * Runs the question against the real store and a rendered screen. It goes through three cases in
 * order: no tasker asked for, a question answered with a tick, and a second one closed without an
 * answer.
 */
import './texts';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { closeDialogs } from '@/lib/dialogs/dialogs';
import { setForceTasker } from '@/state/booking/booking';
import { store } from '@/state/store';
import { askAboutOthers } from './askAboutOthers';

const box = () => screen.getByRole('checkbox', { name: 'If they can’t come, ask others' });
const isResent = () => store.getState().postTask.forceTasker.isResent;

/**
 * The promise is wrapped in an object on purpose. An async function that returned it bare would
 * wait for it, and the dialog could never be answered by the test.
 */
async function begin(): Promise<{ answer: Promise<boolean> }> {
  let answer = Promise.resolve(false);
  await act(async () => {
    answer = store.dispatch(askAboutOthers());
  });
  return { answer };
}

it('asks whether others may come, each time anew, and books nothing without an answer', async () => {
  await renderScreens({ Home: () => <Text>Home</Text> });
  expect(await store.dispatch(askAboutOthers())).toBe(true);

  store.dispatch(setForceTasker({ _id: 'lan', name: 'Lan' }));
  const first = await begin();
  await fireEvent.press(box());
  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  expect(await first.answer).toBe(true);
  expect(isResent()).toBe(true);

  // The tick of the first round is still in the store here, so this shows that both the box and
  // the stored value start again.
  const second = await begin();
  expect(box()).not.toBeChecked();
  expect(isResent()).toBe(false);
  await act(async () => closeDialogs());
  expect(await second.answer).toBe(false);
});
