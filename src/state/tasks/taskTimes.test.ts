/*
 * Follows an edited time from `timesOf` through `moveTime` to the change set that is sent, then
 * checks the price request and the limit for late changes. Expected times are written with the
 * offset of the task's zone, which is found by its city, so the city has to be saved before any
 * test runs.
 */
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import type { SupportCity } from '@/lib/records/foundation.ts';
import type { Task } from '@/lib/records/task.ts';
import { changeSetOf, isChanged, isTooLateToChange, moveTime, pricedTimes, type TaskTimes, timesOf } from './taskTimes';

const ZONE = 'Asia/Kuala_Lumpur';
beforeAll(() => saveSupportCityToGlobal([{ name: 'Kuala Lumpur', timezone: ZONE } as SupportCity]));

// Two in the afternoon there.
const start = '2030-03-04T06:00:00Z';
const cleaning = {
  _id: 't1',
  service: { name: 'CLEANING' },
  status: 'CONFIRMED',
  date: start,
  duration: 3,
  taskPlace: { city: 'Kuala Lumpur' },
} as Task;
/**
 * Eaten three hours after the start, as `duration` says: a start at 16:00 is sent as 19:00.
 */
const cooking = { ...cleaning, cookingDetail: { numberEater: 2, numberDish: 3 } } as Task;
/**
 * Fetched at 14:00 and returned at 14:00 the next day, exactly the usual 24 hours.
 */
const laundry = { ...cleaning, duration: 0, collectionDate: '2030-03-03T06:00:00Z' } as Task;

// `sent` is what comes on top of the id and the zone; empty means unchanged. A pickup at 15:00
// leaves 23 hours until the return, so that moves to 15:00 as well. A return at 20:00 is six hours
// after the pickup and stays; one at 10:00 would precede it and becomes 18:00.
it.each<[what: string, task: Task, change: Partial<TaskTimes>, sent: object]>([
  ['the same hour, written in another way', cleaning, { date: '2030-03-04T14:00:00+08:00' }, {}],
  ['longer', cleaning, { duration: 4 }, { newDuration: 4 }],
  ['later', cleaning, { date: '2030-03-05T16:00:00+08:00' }, { newDate: '2030-03-05T16:00:00+08:00' }],
  [
    'a meal, by the time at which it is eaten',
    cooking,
    { date: '2030-03-04T16:00:00+08:00' },
    { newDate: '2030-03-04T19:00:00+08:00' },
  ],
  [
    'a later pickup, which takes the return along',
    laundry,
    { collectionDate: '2030-03-03T15:00:00+08:00' },
    { newDate: '2030-03-04T15:00:00+08:00', newCollectionDate: '2030-03-03T07:00:00.000Z' },
  ],
  [
    'an earlier pickup, which does not',
    laundry,
    { collectionDate: '2030-03-02T15:00:00+08:00' },
    { newDate: '2030-03-04T14:00:00+08:00', newCollectionDate: '2030-03-02T07:00:00.000Z' },
  ],
  [
    'a faster return',
    laundry,
    { date: '2030-03-03T20:00:00+08:00' },
    { newDate: '2030-03-03T20:00:00+08:00', newCollectionDate: '2030-03-03T06:00:00.000Z' },
  ],
  [
    'a return before it is washed',
    laundry,
    { date: '2030-03-03T10:00:00+08:00' },
    { newDate: '2030-03-03T18:00:00+08:00', newCollectionDate: '2030-03-03T06:00:00.000Z' },
  ],
])('sends what is new: %s', (_what, task, change, sent) => {
  // Washing takes four hours here. That counts only while the return is moved; a new pickup asks
  // for 24.
  const times = moveTime(task, timesOf(task), change, 4);
  expect(changeSetOf(task, times)).toEqual({ taskId: 't1', timezone: ZONE, ...sent });
  expect(isChanged(task, times)).toBe(Object.keys(sent).length > 0);
});

it('prices a meal by the time at which it is eaten', () => {
  const times = { ...timesOf(cooking), date: '2030-03-04T16:00:00+08:00' };
  expect(pricedTimes(cooking, times)).toMatchObject({
    date: '2030-03-04T16:00:00+08:00',
    cookingDetail: { numberEater: 2, eatingTime: '2030-03-04T19:00:00+08:00' },
  });
});

// Exactly two hours before is still in time, as the limit itself is allowed. Without a confirmed
// tasker there is no limit, and a service can have a longer one of its own.
it.each<[hours: number, task: Partial<Task>, isTooLate: boolean]>([
  [2, {}, false],
  [1.9, {}, true],
  [1.9, { status: 'POSTED' }, false],
  [23, { service: { name: 'INDUSTRIAL_CLEANING' } as Task['service'] }, true],
])('%s hours before the start, for %j', (hours, more, isTooLate) => {
  expect(isTooLateToChange({ ...cleaning, ...more }, Date.parse(start) - hours * 3_600_000)).toBe(isTooLate);
});
