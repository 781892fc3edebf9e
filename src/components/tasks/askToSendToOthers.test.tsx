import { act, screen } from '@testing-library/react-native';
import { leaveDialogs } from '@/lib/dialogs/testing';
import type { Task } from '@/lib/records/task.ts';
import { store } from '@/state/store';
import { renderScreens } from '../testing/renderScreens';
import { askToSendToOthers } from './askToSendToOthers';

it('offers others no time that has passed while the favourite was asked', async () => {
  const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
  const dateOptions = [-1, 2, 26].map((hours) => ({ _id: `in ${hours}`, date: inHours(hours) }));
  await renderScreens({ First: () => null });
  await act(async () => void store.dispatch(askToSendToOthers({ _id: 't1', dateOptions } as Task)));
  expect(screen.getAllByRole('radio').map((option) => option.props.accessibilityState?.checked)).toEqual([true, false]);
  // As the page of the booking counts them.
  expect(screen.getByTestId('dateOption_0')).toHaveTextContent(/^Option 2/);
  await act(leaveDialogs);
});
