/*
 * Checks which ways out a customer has at a given hour: reporting a no-show, looking for another
 * tasker, rescheduling. The time is handed in as `now`, so no clock has to be faked. Laundry has
 * two visits, and the rules look at different ones.
 */
import type { Task } from '@/lib/records/task.ts';
import { isPickedUp } from '@/lib/rules/taskStart';
import { cancelReasons, canFindAnother } from './cancelTask';
import { isTooLateToChange } from './taskTimes';

const HOUR = 3_600_000;
const START = Date.parse('2030-03-04T10:00:00+07:00');
const cleaning = { _id: 't1', status: 'CONFIRMED', date: new Date(START).toISOString() } as Task;
// It comes back a day later.
const laundry = {
  ...cleaning,
  collectionDate: cleaning.date,
  date: new Date(START + 24 * HOUR).toISOString(),
} as Task;

// Hours since the start, and whether the customer can report a no-show, request another tasker, and reschedule.
it.each<[what: string, task: Task, hours: number, didNotCome: boolean, another: boolean, canChange: boolean]>([
  ['a cleaning tomorrow', cleaning, -24, false, true, true],
  ['a cleaning in an hour', cleaning, -1, false, false, false],
  ['a cleaning that has begun', cleaning, 1, true, false, false],
  ['a pickup tomorrow', laundry, -24, false, true, true],
  ['a pickup in an hour', laundry, -1, false, false, false],
  ['a pickup that is over', laundry, 1, true, false, true],
  ['a return in an hour', laundry, 23, true, false, false],
])('%s', (_, task, hours, didNotCome, another, canChange) => {
  // Negative hours lie before the start. One hour after the pickup the return is still 23 hours
  // away, so laundry can be changed again; at 23 hours only one is left, and it can't.
  const now = START + hours * HOUR;
  expect({
    didNotCome: cancelReasons(task, now).includes('TASKER_NOT_COME'),
    another: canFindAnother(task, 'TASKER_NOT_COME_WITH_ANNOUCEMENT', now),
    canChange: !isTooLateToChange(task, now),
  }).toEqual({ didNotCome, another, canChange });
});

it('nobody has fetched a laundry that no tasker accepted', () => {
  // Same laundry, same moment: only the status makes the difference.
  expect(isPickedUp(laundry, START + HOUR)).toBe(true);
  expect(isPickedUp({ ...laundry, status: 'POSTED' }, START + HOUR)).toBe(false);
});
