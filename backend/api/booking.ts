/*
 * Takes bookings for every service through one shared operation, and answers what the app asks
 * before booking. bookingOperation checks country and service, hands the request to book, and
 * starts a schedule when the request names weekdays. The family below it gives each route the
 * service it accepts. The second family looks for a clash with the customer's open tasks and
 * fetches services from the country's catalogue.
 */
import { bookingRequestSchema, sameTimeRequestSchema, servicesRequestSchema } from '../../src/lib/records/booking.ts';
import type { ServiceName } from '../../src/lib/records/common.ts';
import { book } from '../bookings.ts';
import { refuse } from '../failures.ts';
import { family, type Operation, operation } from '../operations.ts';
import { startSchedule } from '../schedules.ts';
import { isOpen } from './tasks.ts';

/** Without a name it takes every service. */
const bookingOperation = (name?: ServiceName, more: Pick<Operation, 'only'> = {}) =>
  operation({
    ...more,
    body: bookingRequestSchema,
    answer({ world, country, customer, body }) {
      // Both the request and the place of the task must name the country being served, because the
      // catalogue below is that country's.
      if (body.isoCode !== country || body.taskPlace.country !== country) refuse('COUNTRY_CODE_INVALID');
      const service = world.catalogue[country].find(({ _id }) => _id === body.serviceId);
      // A route with a name refuses the id of any other service: an IRONING id sent to laundry
      // gives SERVICE_NOT_FOUND.
      if (!service || (name && service.name !== name)) refuse('SERVICE_NOT_FOUND');
      const result = book(world, customer, service, body);
      // book answers with an id, while startSchedule needs the task itself, so it is looked up
      // again.
      const task = world.tasks.find(({ _id }) => _id === result.bookingId);
      // A missing or empty weekday list means a single booking, and no schedule is started.
      if (task && body.weekday?.length) startSchedule(world, customer, task, body);
      return result;
    },
  });

const notInMalaysia = { only: ['VN', 'TH', 'ID'] } as const;

/**
 * Both grocery routes lead to GO_MARKET, so a change to one of the two usually belongs in the
 * other as well.
 */
export const booking = family('booking', {
  'book-task-force-tasker': bookingOperation(),
  'home-cleaning': bookingOperation('CLEANING'),
  'deep-cleaning': bookingOperation('DEEP_CLEANING'),
  'office-cleaning': bookingOperation('OFFICE_CLEANING'),
  'carpet-cleaning': bookingOperation('OFFICE_CARPET_CLEANING'),
  'industrial-cleaning': bookingOperation('INDUSTRIAL_CLEANING', notInMalaysia),
  'housekeeping-v2': bookingOperation('HOUSE_KEEPING'),
  sofa: bookingOperation('SofaCleaning'),
  disinfection: bookingOperation('DISINFECTION_SERVICE'),
  'air-conditioner': bookingOperation('AIR_CONDITIONER_SERVICE'),
  'washing-machine': bookingOperation('WASHING_MACHINE'),
  'water-heater': bookingOperation('WATER_HEATER'),
  laundry: bookingOperation('LAUNDRY'),
  ironing: bookingOperation('IRONING', notInMalaysia),
  'home-cooking': bookingOperation('HOME_COOKING', notInMalaysia),
  'grocery-assistant': bookingOperation('GO_MARKET', notInMalaysia),
  'grocery-assistant-v3': bookingOperation('GO_MARKET', notInMalaysia),
  'home-moving': bookingOperation('HOME_MOVING'),
  'child-care': bookingOperation('CHILD_CARE'),
  'elderly-care': bookingOperation('ELDERLY_CARE'),
  'patient-care': bookingOperation('PATIENT_CARE'),
  massage: bookingOperation('MASSAGE', { only: ['TH', 'ID', 'MY'] }),
  makeup: bookingOperation('MAKEUP'),
  'hair-styling': bookingOperation('HAIR_STYLING'),
  nail: bookingOperation('NAIL'),
});

export const preparing = family('api-asker', {
  'check-task-sametime': operation({
    body: sameTimeRequestSchema,
    answer({ world, customer, body }) {
      const moment = Date.parse(body.date);
      return world.tasks.some((task) => {
        const start = Date.parse(task.date);
        // Durations are in hours, and a task without one counts as one hour.
        const end = start + (task.duration ?? 1) * 3_600_000;
        // The start belongs to the task and the end does not: a two-hour task at 09:00 clashes
        // with 09:00 and 10:59, but 11:00 is free. A date that cannot be parsed becomes NaN, which
        // fails both comparisons and so reports no clash.
        return task.askerId === customer.user._id && isOpen(task) && start <= moment && moment < end;
      });
    },
  }),
  'get-services-v2': operation({
    guest: true,
    body: servicesRequestSchema,
    // The answer follows the order of the requested ids. An id the catalogue lacks yields an empty
    // array, which flatMap drops, and a repeated id gives its service twice.
    answer: ({ world, country, body }) =>
      body.serviceIds.flatMap((id) => world.catalogue[country].find(({ _id }) => _id === id) ?? []),
  }),
  'add-activated-services': operation({ answer: () => undefined }),
});
