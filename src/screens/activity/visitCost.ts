import { getTaskWithTaskId } from '@/api/tasks';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import type { TaskSchedule } from '@/lib/records/task.ts';
import { askTaskPrice } from '@/state/tasks/taskPrice';
import { pricedTimes } from '@/state/tasks/taskTimes';

/** On the clock of its city, whatever day the schedule began on. */
function nextVisit(timezone: string, time: string, weekdays: readonly number[]): string {
  const start = DateTimeHelpers.toDateTz({ date: time, timezone });
  const today = DateTimeHelpers.toDayTz({ timezone }).hour(start.hour()).minute(start.minute()).second(0);
  const days = { timezone, weekdays, startDate: today, endDate: today.add(7, 'day') };
  return PostTaskHelpers.getDateFromWeekday(days).find((date) => Date.parse(date) > Date.now()) ?? time;
}

/** What each visit of a schedule would cost: as the first one, without what that was given off. */
export async function askVisitCost(
  { task, taskPlace }: TaskSchedule,
  time: string,
  duration: number,
  weekdays: readonly number[],
): Promise<ApiResult<number>> {
  if (!task?._id) return failed(null);
  const first = await getTaskWithTaskId(task._id);
  if (!first.isSuccess) return first;
  if (!first.data) return failed(null);
  const visit = { ...first.data, promotion: undefined };
  const date = nextVisit(DateTimeHelpers.getTimezoneByCity(taskPlace.city), time, weekdays);
  const price = await askTaskPrice(visit, pricedTimes(visit, { date, duration }));
  // The offer of a payment method counts once.
  return price.isSuccess ? answered(price.data.cost) : price;
}
