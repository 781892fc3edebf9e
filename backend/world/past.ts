/*
 * Turns one table of visits into the task history of each customer who has a saved location, and
 * explains the wallet balance with a top-up. A visit is matched with the country's catalogue, laid
 * over the home request, priced and made into a task, then marked as done or cancelled. Customers,
 * catalogue, taskers, settings and clock must be in the world before either function runs. The
 * tasks are returned, while the top-up is pushed into the customer's own transactions, so a second
 * call would add it again.
 */
import type { BookingRequest } from '../../src/lib/records/booking.ts';
import type { ServiceName } from '../../src/lib/records/common.ts';
import type { Service } from '../../src/lib/records/services.ts';
import { priceOfBooking, requestAtHome, taskOf } from '../bookings.ts';
import { localTime, momentOf, writeTime } from '../localTime.ts';
import type { World } from '../model.ts';
import type { Task } from '../records.ts';

interface Visit {
  service: ServiceName;
  daysAgo: number;
  /**
   * On the clock of the customer's home, not in UTC.
   */
  hour: number;
  /** Place in the list of taskers. */
  tasker: number;
  /**
   * Not read for a cancelled visit, which carries 0.
   */
  rate: number;
  request?: Partial<BookingRequest>;
  /**
   * For what depends on the country's catalogue. It is laid over `request`, so it wins where both
   * set a field.
   */
  details?: (service: Service) => Partial<BookingRequest>;
  isCanceled?: boolean;
}

const airConditioners = ({ detail }: Service): Partial<BookingRequest> => {
  const type = detail?.city[0]?.type[0];
  // The empty object lets a type without prices through: both ends of the range are then
  // undefined.
  const { HPFrom: from, HPTo: to } = type?.services[0]?.prices?.[0] ?? {};
  return type
    ? { detailAirConditioner: [{ type: { name: type.name, text: type.text }, hp: { from, to }, quantity: 2 }] }
    : {};
};

const shirts = ({ detailLaundry }: Service): Partial<BookingRequest> => {
  const block = detailLaundry?.city[0]?.detail[0];
  // Without a block the list is empty and `item` undefined, so the result is an empty object that
  // changes nothing in the booking.
  const [item] = block?.dataV2 ?? [];
  return block && item
    ? { detailLaundry: { washing: { type: block.type, text: block.text, dataV2: [{ ...item, quantity: 5 }] } } }
    : {};
};

/** The last one first. */
const visits: Visit[] = [
  { service: 'CLEANING', daysAgo: 4, hour: 9, tasker: 0, rate: 5 },
  { service: 'CLEANING', daysAgo: 11, hour: 9, tasker: 0, rate: 5, request: { duration: 4 } },
  { service: 'AIR_CONDITIONER_SERVICE', daysAgo: 19, hour: 14, tasker: 2, rate: 4, details: airConditioners },
  { service: 'CLEANING', daysAgo: 26, hour: 14, tasker: 1, rate: 0, isCanceled: true },
  {
    service: 'DEEP_CLEANING',
    daysAgo: 33,
    hour: 8,
    tasker: 3,
    rate: 5,
    request: { detailDeepCleaning: { areaDeepCleaning: 60, numberOfTaskersDeepCleaning: 2 } },
  },
  { service: 'LAUNDRY', daysAgo: 47, hour: 10, tasker: 4, rate: 5, request: { duration: 0 }, details: shirts },
  { service: 'CLEANING', daysAgo: 62, hour: 15, tasker: 1, rate: 4 },
  { service: 'CLEANING', daysAgo: 70, hour: 9, tasker: 0, rate: 5 },
  { service: 'LAUNDRY', daysAgo: 81, hour: 10, tasker: 4, rate: 4, request: { duration: 0 }, details: shirts },
  { service: 'CLEANING', daysAgo: 90, hour: 9, tasker: 6, rate: 5, request: { duration: 2 } },
  { service: 'CLEANING', daysAgo: 104, hour: 14, tasker: 0, rate: 5 },
  { service: 'AIR_CONDITIONER_SERVICE', daysAgo: 121, hour: 9, tasker: 5, rate: 5, details: airConditioners },
  { service: 'CLEANING', daysAgo: 133, hour: 9, tasker: 9, rate: 3 },
  { service: 'CLEANING', daysAgo: 147, hour: 15, tasker: 1, rate: 5, request: { duration: 4 } },
  { service: 'CLEANING', daysAgo: 160, hour: 9, tasker: 3, rate: 4 },
];

/** What the demo customers have had done so far. Everything is rated: nobody is asked at the first start. */
export const pastTasks = (world: World): Task[] =>
  world.customers.flatMap((customer) =>
    (customer.user.locations?.length ? visits : [])
      .map(({ service: name, daysAgo, hour, tasker: place, rate, request, details, isCanceled }, index) => {
        const { isoCode } = customer.user;
        const service = world.catalogue[isoCode].find((one) => one.name === name);
        if (!service) throw new Error(`${name} is missing in ${isoCode}`);
        const home = requestAtHome(world, customer, service);
        const timezone = home.timezone ?? 'UTC';
        // The day is read in the home's timezone before the hour is set. At 20:00 UTC on 10 June
        // it is already the 11th in UTC+7, so four days ago is the 7th there.
        const day = localTime(new Date(Number(world.clock.now()) - daysAgo * 86_400_000), timezone).date;
        const start = momentOf(day, hour, 0, timezone);
        const hoursBefore = (hours: number) => writeTime(Number(start) - hours * 3_600_000);
        // Later spreads win: 3 hours hold unless the visit says otherwise, as laundry does with 0.
        const booked = {
          ...home,
          date: writeTime(start),
          ...(name === 'LAUNDRY' && { collectionDate: hoursBefore(24) }),
          duration: 3,
          ...request,
          ...details?.(service),
        };
        const team = booked.detailDeepCleaning?.numberOfTaskersDeepCleaning ?? 1;
        // Neighbours in the list form a team: place 3 with two taskers takes 3 and 4. Past the end
        // the slice is shorter, without an error.
        const taskers = world.taskers[isoCode].slice(place, place + team);
        // Two hours ahead of the laundry's collection, which is 24 hours before the start.
        const before = hoursBefore(26);
        // The id is numbered before the list is reversed, so past-1 is the latest visit although
        // it comes last in the result.
        return {
          ...taskOf(world, service, booked, priceOfBooking(world, customer, service, booked)),
          _id: `${isoCode.toLowerCase()}-past-${index + 1}`,
          createdAt: before,
          ...(isCanceled
            ? {
                status: 'CANCELED',
                cancelledAt: before,
                cancellationFee: 0,
                cancellationReason: 'ASKER_BUSY',
                isCancelledByBackend: false,
              }
            : {
                status: 'DONE',
                acceptedTasker: taskers.map((one, at) => ({ ...one, ...(team > 1 && { isLeader: at === 0 }) })),
                rated: true,
                rate: { rate, feedBack: [], review: index === 0 ? (taskers[0]?.reviews?.[0] ?? '') : '' },
              }),
        } satisfies Task;
      })
      .toReversed(),
  );

/** What the demo customers' wallets hold has come from somewhere. */
export function pastMoney(world: World) {
  for (const { user, wallet, transactions } of world.customers) {
    // An empty wallet needs no top-up to explain it.
    if (wallet.FMainAccount <= 0) continue;
    transactions.push({
      _id: `${user.isoCode.toLowerCase()}-past-top-up`,
      type: 'D',
      amount: wallet.FMainAccount,
      date: new Date(Number(world.clock.now()) - 40 * 86_400_000).toISOString(),
      currency: world.settings[user.isoCode].currency,
      source: { name: 'TOP_UP_CREDIT_CARD' },
      isReport: false,
      data: { payment: { method: 'CARD', cardInfo: { number: '**** 4821', type: 'visa' } } },
    });
  }
}
