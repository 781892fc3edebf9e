import type { ApiResult } from '@/lib/backend/http';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import type { PriceResult, PriceTask } from '@/lib/records/booking.ts';
import type { JobRecord } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { zoneOf } from '@/lib/taskCountry';
import { getPriceProvider } from '@/state/booking/price';

/** What the services are priced by, beside time and place. */
const DETAILS: Record<keyof JobRecord, true> = {
  detailDeepCleaning: true,
  detailOfficeCleaning: true,
  detailCarpet: true,
  disinfectionDetail: true,
  detailIndustrialCleaning: true,
  detailHousekeeping: true,
  detailHostel: true,
  detailSofa: true,
  detailSofaTH: true,
  detailAirConditioner: true,
  detailWashingMachine: true,
  detailWaterHeater: true,
  detailLaundry: true,
  collectionDate: true,
  cookingDetail: true,
  goMarketDetail: true,
  detailHomeMoving: true,
  detailChildCare: true,
  detailMassage: true,
  detailMakeup: true,
  detailHairStyling: true,
  detailNail: true,
};

/** What a booked task would cost with these changes. */
export function askTaskPrice(task: Task, changes: Partial<PriceTask>): Promise<ApiResult<PriceResult>> {
  const { _id, service, taskPlace, homeType, duration, autoChooseTasker, isPremium, addons } = task;
  const { promotion, payment } = task;
  const timezone = zoneOf(task);
  const details = Object.entries(task).filter(([name]) => Object.hasOwn(DETAILS, name));
  const job: PriceTask = {
    ...Object.fromEntries(details),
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
    ...(payment && { payment: { method: payment.method } }),
    ...(promotion?.code && { promotion: { code: promotion.code } }),
    ...changes,
  };
  return getPriceProvider({ service: { _id: service._id }, task: job }, service.name);
}
