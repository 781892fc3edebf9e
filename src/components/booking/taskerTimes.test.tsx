/** @jest-environment ./scripts/test/deviceZone.js */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ApiResult, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { Tasker, TaskerFreeTime } from '@/lib/records/task.ts';
import { setDateOptions, setDateTime, setDuration, setForceTasker } from '@/state/booking/booking';
import { propose } from '@/state/slice';
import { store } from '@/state/store';
import { renderScreens } from '../testing/renderScreens';
import TaskerTimes from './TaskerTimes';

// Only `fetchAPI` is replaced; the rest of the module stays real.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

declare const setDeviceZone: (zone: string) => void;

/**
 * Only the hour is padded, so `day` needs two digits: `at(18, 8)` is 2027-03-18T08:00:00+07:00.
 */
const at = (day: number, hour: number) => `2027-03-${day}T${String(hour).padStart(2, '0')}:00:00+07:00`;
const FREE: Record<string, TaskerFreeTime> = {
  '2027-03-18': { morning: [at(18, 8)], afternoon: [at(18, 14), at(18, 16)], evening: [] },
  '2027-03-19': { morning: [at(19, 8), at(19, 9)], afternoon: [], evening: [at(19, 18)] },
};

let customers = 0;
/**
 * All tests share one store, so what an earlier one left in it is set anew here, under another
 * `userId` each time.
 */
async function open(start: string) {
  saveUserInfoToGlobal({ userId: `lan ${(customers += 1)}` });
  setCountryCodeToGlobal('VN');
  // Answers by the day asked for: the first ten characters of `taskDate` are the key in `FREE`.
  jest.mocked(fetchAPI).mockImplementation(async (_path, body) => {
    const { taskDate } = body as { taskDate: string };
    return { status: 'success', isSuccess: true, data: FREE[taskDate.slice(0, 10)] } as ApiResult<never>;
  });
  store.dispatch(setForceTasker({ _id: 'ha', name: 'Hà' } as Tasker));
  store.dispatch(setDateOptions([]));
  store.dispatch(setDuration(2));
  // Nothing was chosen before.
  store.dispatch(setDateTime(null));
  // The start is proposed, not chosen, and only after the date was emptied.
  store.dispatch(propose(setDateTime(start)));
  // Stores the date as well as recording it, so the booking really changes.
  const onChangeDate = jest.fn((date: string) => store.dispatch(setDateTime(date)));
  await renderScreens({ Step: () => <TaskerTimes onChangeDate={onChangeDate} /> });
  await settle();
  return onChangeDate;
}
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
/**
 * One after the other, since a button may appear or change only through the press before it.
 */
const press = async (...testIDs: string[]) => {
  for (const testID of testIDs) {
    await fireEvent.press(screen.getByTestId(testID));
    await settle();
  }
};
const isOff = (testID: string) => Boolean(screen.getByTestId(testID).props.accessibilityState?.disabled);

// It is 11:00 on the 18th: 08:00 has passed, while 14:00 and 16:00 can still be booked.
beforeEach(() => {
  setDeviceZone('Asia/Ho_Chi_Minh');
  jest.useFakeTimers({ now: Date.parse(at(18, 11)) });
});
afterEach(() => jest.useRealTimers());

it('offers what can still be booked, and keeps up to three starts from one day to the next', async () => {
  const onChangeDate = await open(at(18, 14));
  expect(screen.queryByTestId('slot_8')).toBeNull();
  // The proposed 14:00 is free and counts as the first start. With 16:00 and 09:00 the next day
  // there are three, so 08:00 is switched off.
  await press('slot_16', 'btnDayAfter', 'slot_9');
  expect(isOff('slot_8')).toBe(true);
  await press('btnConfirmSchedule');
  // The booking takes the first start, while the options hold all three.
  expect(onChangeDate.mock.calls).toEqual([[at(18, 14)]]);
  expect(store.getState().postTask.dateOptions.map(({ date }) => date)).toEqual([at(18, 14), at(18, 16), at(19, 9)]);
});

it('takes the only start for that of the booking, and proposes none at which the tasker is busy', async () => {
  // The tasker isn't free at 15:00, so nothing is chosen and confirming only brings the alert.
  const onChangeDate = await open(at(18, 15));
  await press('btnConfirmSchedule');
  expect(screen.getByRole('alert')).toHaveTextContent('Please choose.');
  await press('slot_16', 'btnConfirmSchedule');
  expect(onChangeDate.mock.calls).toEqual([[at(18, 16)]]);
  // A single start leaves nothing to choose from, so no options are stored.
  expect(store.getState().postTask.dateOptions).toEqual([]);
});
