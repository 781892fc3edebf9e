/*
 * Books a task, and answers two questions around it: whether the customer has something at that
 * time, and which services there are. `book` builds its operation anew for each call, because the
 * service's name is part of the path. A booking can also be recognised among the upcoming tasks,
 * and `toResult` then gives it the form of a booking's answer.
 */
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { canBeSame, newIn } from '@/lib/backend/looks';
import { STATUS_OF_PREPAYMENT } from '@/lib/constants/payments.ts';
import { getVersionAppName } from '@/lib/device/build';
import type { BookingRequest, BookingResult, SameTimeRequest, ServicesRequest } from '@/lib/records/booking.ts';
import type { PartialService } from '@/lib/records/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { getTaskUpComming } from './tasks';

const toResult = ({ _id, isPrepayTask, payment }: Task): BookingResult => ({
  bookingId: _id,
  isPrepayment: Boolean(isPrepayTask),
  isPaid: payment?.status === STATUS_OF_PREPAYMENT.paid,
});

/** Books a job. Every service has its own end of the path. */
export const book = (name: string, task: BookingRequest) =>
  countryFamily(PATHS.booking, {
    book: operation<[BookingRequest], BookingResult>(name, {
      once: ({ serviceId, date, address, description }) =>
        newIn(
          getTaskUpComming,
          (tasks) => {
            // Dates are compared as moments, so 09:00Z equals 16:00+07:00. A task without a date
            // parses to NaN, which equals nothing, and so never matches.
            const isWanted = (one: Task) =>
              (one.service?._id ?? one.serviceId) === serviceId &&
              Date.parse(one.date ?? '') === Date.parse(date) &&
              canBeSame(one.address, address) &&
              canBeSame(one.description, description);
            // Undefined when no task matches; otherwise the first match supplies the booking's id
            // and payment state.
            const booked = tasks.find(isWanted);
            return booked && toResult(booked);
          },
          { needs: 'bookingId' },
        ),
    }),
  }).book(task);

export const { checkTaskSameTime, getServicesAPI } = countryFamily(PATHS.apiAsker, {
  /** Anything but an empty answer: the customer has a task at that time. */
  checkTaskSameTime: operation<[serviceId: string, date: string], unknown>('check-task-sametime', {
    body: (serviceId, date): SameTimeRequest => ({ serviceId, date }),
  }),
  getServicesAPI: list<[ServicesRequest], PartialService>('get-services-v2', {
    // The app's own version is filled in only when the caller leaves `appVersion` undefined.
    body: ({ serviceIds, appVersion = getVersionAppName() }) => ({ serviceIds, appVersion }),
  }),
});
