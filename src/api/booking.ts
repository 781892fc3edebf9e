import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { getVersionAppName } from '@/lib/device/build';
import type { BookingRequest, BookingResult, SameTimeRequest, ServicesRequest } from '@/lib/records/booking.ts';
import type { Service } from '@/lib/records/services.ts';

/** Books a job. Every service has its own end of the path. */
export const book = (name: string, task: BookingRequest) =>
  countryFamily(PATHS.booking, { book: operation<[BookingRequest], BookingResult>(name, { once: true }) }).book(task);

export const { checkTaskSameTime, getServicesAPI } = countryFamily(PATHS.apiAsker, {
  /** Anything but an empty answer: the customer has a task at that time. */
  checkTaskSameTime: operation<[serviceId: string, date: string], unknown>('check-task-sametime', {
    body: (serviceId, date): SameTimeRequest => ({ serviceId, date }),
  }),
  getServicesAPI: list<[ServicesRequest], Service>('get-services-v2', {
    body: ({ serviceIds, appVersion = getVersionAppName() }) => ({ serviceIds, appVersion }),
  }),
});
