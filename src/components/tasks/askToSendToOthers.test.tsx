/*
 * Dispatches the thunk on the app's store and reads the dialogs it opens over an empty screen. The
 * promise of the dispatch is dropped on purpose: it settles only after the dialogs are answered,
 * so awaiting it inside act would hang the test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { leaveDialogs } from '@/lib/dialogs/testing';
import type { Task } from '@/lib/records/task.ts';
import { store } from '@/state/store';
import { renderScreens } from '../testing/renderScreens';
import { askToSendToOthers } from './askToSendToOthers';

it('offers others no time that has passed while the favourite was asked', async () => {
  const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
  // The hour that lies in the past is filtered out, so of three options two radios remain, and the
  // first of those starts out checked.
  const dateOptions = [-1, 2, 26].map((hours) => ({ _id: `in ${hours}`, date: inHours(hours) }));
  await renderScreens({ First: () => null });
  await act(async () => void store.dispatch(askToSendToOthers({ _id: 't1', dateOptions } as Task)));
  expect(screen.getAllByRole('radio').map((option) => option.props.accessibilityState?.checked)).toEqual([true, false]);
  // As the page of the booking counts them.
  expect(screen.getByTestId('dateOption_0')).toHaveTextContent(/^Option 2/);
  await act(leaveDialogs);
});

it('says what a dearer time costs more, and that a provider is not paid again for it', async () => {
  const date = new Date(Date.now() + 86_400_000).toISOString();
  const task = {
    _id: 't1',
    isoCode: 'VN',
    isPrepayTask: true,
    payment: { method: 'MOMO', status: 'paid' },
    costDetail: { finalCost: 240_000 },
    dateOptions: [{ _id: 'evening', date, costDetail: { finalCost: 264_000 } }],
  } as Task;
  await renderScreens({ First: () => null });
  await act(async () => void store.dispatch(askToSendToOthers(task)));
  // Taking the preselected time opens the second dialog, which sets 264,000 against the 240,000 of
  // the task: 24,000 more.
  await fireEvent.press(screen.getByTestId('btnUseDateOption'));
  expect(await screen.findByTestId('priceDifference')).toHaveTextContent('You pay your tasker 24,000 ₫ more in cash.');
  await act(leaveDialogs);
});
