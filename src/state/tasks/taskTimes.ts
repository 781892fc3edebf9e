import { MIN_HOUR_TO_UPDATE_TASK, MIN_HOUR_TO_UPDATE_TASK_OF_SERVICES } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import type { PriceTask } from '@/lib/records/booking.ts';
import type { Task, TaskChangeSet } from '@/lib/records/task.ts';
import { isTaskConfirmed } from '@/lib/rules/serviceRules';
import { getNextVisit } from '@/lib/rules/taskStart';
import { zoneOf } from '@/lib/taskCountry';

// When a booked job takes place, and how that changes.

const HOUR = 3_600_000;

export interface TaskTimes {
  /** The start; of laundry, the return. */
  date: string;
  /** Hours. */
  duration: number;
  /** Laundry is fetched first. */
  collectionDate?: string;
}

export const timesOf = ({ date = new Date().toISOString(), duration = 0, collectionDate }: Task): TaskTimes => ({
  date,
  duration,
  ...(collectionDate && { collectionDate }),
});

const isSame = (one: DateInput, other: DateInput): boolean =>
  (!one && !other) || DateTimeHelpers.checkIsSame({ firstDate: one, secondDate: other, unit: 'minute' });

const isMoved = (task: Task, { date, collectionDate }: TaskTimes): boolean =>
  !isSame(date, task.date) || !isSame(collectionDate, task.collectionDate);

export const isChanged = (task: Task, times: TaskTimes): boolean =>
  isMoved(task, times) || times.duration !== (task.duration ?? 0);

/** Washing for a day costs nothing extra: a later pickup takes the return along. */
const USUAL_WASH = 24;

/** Moves one of the times; the return follows where it would come too soon. `least`: the hours that washing takes. */
export function moveTime(task: Task, times: TaskTimes, change: Partial<TaskTimes>, least = 0): TaskTimes {
  const moved = { ...times, ...change };
  const { collectionDate, date } = moved;
  const hours = change.collectionDate ? USUAL_WASH : least;
  const isInTime = !collectionDate || Date.parse(date) - Date.parse(collectionDate) >= hours * HOUR;
  return isInTime ? moved : { ...moved, date: PostTaskHelpers.addHours(zoneOf(task), collectionDate, hours) };
}

/** A meal is known by the time at which it is eaten. */
const mealTime = (task: Task, { date, duration }: TaskTimes): string =>
  PostTaskHelpers.addHours(zoneOf(task), date, duration);

/** The change as the backend takes it: only what is new. */
export function changeSetOf(task: Task, times: TaskTimes): TaskChangeSet {
  const timezone = zoneOf(task);
  const { date, duration, collectionDate } = times;
  return {
    taskId: task._id,
    timezone,
    ...(isMoved(task, times) && {
      newDate: task.cookingDetail ? mealTime(task, times) : DateTimeHelpers.formatToString({ date, timezone }),
      ...(collectionDate && { newCollectionDate: new Date(collectionDate).toISOString() }),
    }),
    ...(duration !== (task.duration ?? 0) && { newDuration: duration }),
  };
}

/** What a price depends on, of the times alone. */
export const pricedTimes = (task: Task, times: TaskTimes): Partial<PriceTask> => {
  const { cookingDetail } = task;
  const timezone = zoneOf(task);
  return {
    ...times,
    date: DateTimeHelpers.formatToString({ date: times.date, timezone }),
    ...(cookingDetail && { cookingDetail: { ...cookingDetail, eatingTime: mealTime(task, times) } }),
  };
};

/** The tasker who has accepted is as good as on the way. */
export const isTooLateToChange = (task: Task, now = Date.now()): boolean => {
  const { status, service } = task;
  const ofServices: Partial<Record<string, number>> = MIN_HOUR_TO_UPDATE_TASK_OF_SERVICES;
  const hours = ofServices[service?.name ?? ''] ?? MIN_HOUR_TO_UPDATE_TASK;
  return isTaskConfirmed(status) && Date.parse(getNextVisit(task, now) ?? '') - now < hours * HOUR;
};
