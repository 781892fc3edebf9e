import { getTaskWithTaskId } from '@/api/tasks';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import type { TaskSchedule } from '@/lib/records/task.ts';
import { askTaskPrice } from '@/state/tasks/taskPrice';
import { pricedTimes } from '@/state/tasks/taskTimes';

/** What each visit of a schedule would cost: as the first one did, without what that was given off. */
export async function askVisitCost({ task }: TaskSchedule, date: string, duration: number): Promise<ApiResult<number>> {
  if (!task?._id) return failed(null);
  const first = await getTaskWithTaskId(task._id);
  if (!first.isSuccess) return first;
  if (!first.data) return failed(null);
  const visit = { ...first.data, promotion: undefined };
  const price = await askTaskPrice(visit, pricedTimes(visit, { date, duration }));
  return price.isSuccess ? answered(price.data.finalCost) : price;
}
