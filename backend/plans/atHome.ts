/*
 * Builds the parts of a weekly cleaning subscription, its service, visits and place, from the
 * customer's home request, and saves nothing itself.
 */
import { requestAtHome } from '../bookings.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { localTime, momentOf, writeTime } from '../localTime.ts';
import type { World } from '../model.ts';

const DAY = 86_400_000;

/** The plainest plan: a morning a week at the customer's home, the first one so many days from now. */
export function weeklyAtHome(world: World, customer: Customer, days: number, weeks = 4) {
  const service = world.catalogue[customer.user.isoCode].find(({ name }) => name === 'CLEANING_SUBSCRIPTION');
  if (!service) refuse('SERVICE_NOT_FOUND');
  const home = requestAtHome(world, customer, service);
  const { timezone = 'UTC', lat, lng, homeType = 'HOME', description = '', address, shortAddress, taskPlace } = home;
  const schedule = Array.from({ length: weeks }, (_, week) => {
    // With 3 days and 4 weeks the visits fall 3, 10, 17 and 24 days from now. The date is read in
    // the home's timezone, since there it may already be tomorrow.
    const { date } = localTime(new Date(Number(world.clock.now()) + (days + 7 * week) * DAY), timezone);
    return writeTime(momentOf(date, 9, 0, timezone));
  });
  // With a single week, the first visit is also the last.
  const [startDate = '', endDate = startDate] = [schedule[0], schedule.at(-1)];
  // Steps of seven days keep the weekday, so the first visit speaks for all.
  const weekday = [localTime(startDate, timezone).weekday];
  const { contactName, phone, countryCode } = home;
  return {
    service,
    visits: { schedule, startDate, endDate, timezone, weekday, duration: 3, month: 1 },
    place: {
      address,
      shortAddress,
      taskPlace,
      homeType,
      description,
      location: { lat, lng },
      contactName,
      phone,
      countryCode,
    },
  };
}
