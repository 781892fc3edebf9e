import { type ApiResult, failed } from '@/lib/backend/http';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import type { PriceResult, PriceTask } from '@/lib/records/booking.ts';
import type { JobRecord } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { zoneOf } from '@/lib/taskCountry';
import { pick } from '@/lib/tools/objects';
import { getPriceProvider } from '@/state/booking/price';
import { loadTaskRow } from '@/state/booking/services';

/** What the price was asked with, besides the work itself. Without any of it the task would cost something else. */
type Priced = PriceTask & Record<Exclude<keyof PriceTask, keyof JobRecord | 'dateOptions'>, unknown>;

/** What a booked task would cost with these changes. */
export async function askTaskPrice(task: Task, changes: Partial<PriceTask>): Promise<ApiResult<PriceResult>> {
  const { _id, service, taskPlace, homeType, duration, autoChooseTasker, isPremium, addons } = task;
  const { promotion, payment } = task;
  const timezone = zoneOf(task);
  const { record = [] } = (await loadTaskRow(task))?.order ?? {};
  const job: Priced = {
    ...(pick(task, ...record) as JobRecord),
    _id,
    date: DateTimeHelpers.formatToString({ date: task.date, timezone }),
    timezone,
    taskPlace: taskPlace ?? {},
    homeType,
    duration,
    autoChooseTasker,
    isPremium,
    addons,
    requirements: task.requirements?.map(({ type }) => ({ type })),
    // An offer that came with the method counts on.
    payment: payment && { method: payment.method },
    promotion: promotion?.code ? { code: promotion.code } : undefined,
    ...changes,
  };
  return service ? getPriceProvider({ service: { _id: service._id }, task: job }, service.name) : failed(null);
}
