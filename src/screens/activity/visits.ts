import { getScheduleDetailById, getTaskSchedule } from '@/api/schedules';
import { getTaskUpComming, getTaskWithTaskId } from '@/api/tasks';
import { changeLoaded } from '@/lib/backend/answers';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { Task, TaskSchedule } from '@/lib/records/task.ts';
import { askTaskPrice } from '@/state/tasks/taskPrice';
import { pricedTimes } from '@/state/tasks/taskTimes';

// What a weekly schedule has booked, and will book.

type Visit = Task & { date: string };

/** Of all that is to come: however the schedule changes, these stay. */
export const visitsOf = ({ _id }: TaskSchedule, upcoming: readonly Task[] = []): readonly Visit[] =>
  upcoming
    .flatMap((task) => (task.scheduleId === _id ? [task, ...(task.relatedTasks?.tasks ?? [])] : []))
    .filter((task): task is Visit => Date.parse(task.date ?? '') > Date.now());

/** On the clock of its city, whatever day the schedule began on: the first on a day after all that is booked. */
export function nextVisit(
  timezone: string,
  time: string,
  weekdays: readonly number[],
  booked: readonly Visit[] = [],
): string {
  const [last] = booked.map(({ date }) => Date.parse(date)).sort((one, other) => other - one);
  const first = last ? DateTimeHelpers.toDateTz({ date: last, timezone }).add(1, 'day') : undefined;
  const start = DateTimeHelpers.toDateTz({ date: time, timezone });
  const day = (first ?? DateTimeHelpers.toDayTz({ timezone })).hour(start.hour()).minute(start.minute()).second(0);
  const days = { timezone, weekdays, startDate: day, endDate: day.add(7, 'day') };
  return PostTaskHelpers.getDateFromWeekday(days).find((date) => Date.parse(date) > Date.now()) ?? time;
}

export const writeVisit = (date: string, timezone: string): string =>
  DateTimeHelpers.withGMT(
    DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.DateTimeFullWithDay }),
    timezone,
  );

/** What a visit would cost: as the first one, without what that was given off. */
export async function askVisitCost({ task }: TaskSchedule, date: string, duration: number): Promise<ApiResult<number>> {
  if (!task?._id) return failed(null);
  const first = await getTaskWithTaskId(task._id);
  if (!first.isSuccess) return first;
  if (!first.data) return failed(null);
  const visit = { ...first.data, promotion: undefined };
  const price = await askTaskPrice(visit, pricedTimes(visit, { date, duration }));
  // The offer of a payment method counts once.
  return price.isSuccess ? answered(price.data.cost) : price;
}

/** What a paused schedule books as soon as it resumes. Its cost is unknown if the first task can't be read any more. */
export async function askNextVisit(schedule: TaskSchedule): Promise<ApiResult<{ date: string; cost?: number }>> {
  const { scheduleTime, scheduleDuration, weeklyRepeater, taskPlace, costDetail } = schedule;
  const upcoming = await getTaskUpComming();
  if (!upcoming.isSuccess) return upcoming;
  const timezone = DateTimeHelpers.getTimezoneByCity(taskPlace.city);
  const date = nextVisit(timezone, scheduleTime, weeklyRepeater, visitsOf(schedule, upcoming.data));
  const price = await askVisitCost(schedule, date, scheduleDuration);
  // Another try may bring the price.
  if (!price.isSuccess && price.error?.kind === 'passing' && !costDetail) return price;
  return answered({ date, cost: price.isSuccess ? price.data : costDetail?.finalCost });
}

/** Shows at once what has become of a schedule, in the list and on its own page. */
export function showSchedule(scheduleId: string, changes: Partial<TaskSchedule>): void {
  changeLoaded(getScheduleDetailById, [scheduleId], (schedule) => schedule && { ...schedule, ...changes });
  changeLoaded(getTaskSchedule, [], (schedules) =>
    schedules.map((schedule) => (schedule._id === scheduleId ? { ...schedule, ...changes } : schedule)),
  );
}
