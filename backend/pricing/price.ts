/*
 * Prices one task in one country. The entry in JOBS for the service works out the basic cost, the
 * duration and any fees, and priceOf adds premium, evening, special days, extras, the choice of a
 * tasker and VAT on top before it takes off a discount. The order matters, because each percentage
 * works on the rounded result of the steps before it. A task with several dates to choose from is
 * priced again for each of them.
 */
import { roundMoney } from '../../src/lib/constants/prices.ts';
import { baseService } from '../../src/lib/constants/services.ts';
import type { PriceResult, PriceTask } from '../../src/lib/records/booking.ts';
import type { IsoCode, ServiceName } from '../../src/lib/records/common.ts';
import type { SupportCity } from '../../src/lib/records/foundation.ts';
import type { Service } from '../../src/lib/records/services.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { localTime } from '../localTime.ts';
import { distanceBetween, homePoint } from '../maps.ts';
import type { World } from '../model.ts';
import { isFestive } from '../season.ts';
import { cityFactor } from '../world/countries.ts';
import { money } from '../world/prices.ts';
import { JOBS, type Job, type Work } from './jobs.ts';
import { type Discount, discountOf } from './promotions.ts';

const PREMIUM = 0.25;
/**
 * The end is exclusive: a start at 19:59 still costs more, one at 20:00 does not.
 */
const EVENING = { from: 17, to: 20, more: 0.1 };
const SPECIAL_DAY = 0.3;
const VAT = 0.1;

/**
 * Compared with the full service name and not the base name that selects the work, so a
 * subscription has to be listed for itself.
 */
const WITH_VAT: readonly ServiceName[] = ['OFFICE_CLEANING', 'OFFICE_CLEANING_SUBSCRIPTION', 'OFFICE_CARPET_CLEANING'];

/** Holidays on which work costs more; month and day. */
const SPECIAL_DAYS: Record<IsoCode, readonly string[]> = {
  VN: ['04-30', '05-01', '09-02'],
  TH: ['04-13', '04-14', '04-15'],
  ID: ['08-17'],
  MY: ['08-31'],
};

/** Kilometres of a move whose homes are known by their districts only. */
const WITHIN_A_DISTRICT = 3;

/**
 * Gives whole kilometres and never less than 3, also when both homes are known: 1.4 becomes 3, and
 * 7.6 becomes 8.
 */
function movingDistance(cities: readonly SupportCity[], task: PriceTask): number {
  const { oldHomeDetail, newHomeDetail } = task.detailHomeMoving ?? {};
  const [from, to] = [oldHomeDetail, newHomeDetail].map((home) => homePoint(cities, home?.addressDetail));
  return from && to ? Math.max(WITHIN_A_DISTRICT, Math.round(distanceBetween(from, to))) : WITHIN_A_DISTRICT;
}

export interface Price extends PriceResult {
  /** Code of the discount that the price contains. */
  discountCode?: string;
}

interface Question {
  country: IsoCode;
  service: Service;
  task: PriceTask;
  customer?: Customer;
}

/** What extras of the catalogue add; those that only take time are part of the hours. */
function extrasOf({ service, task }: Job, { taskers = 1, duration }: Work): number {
  const requirements = (task.requirements ?? []).map(({ type }) => {
    // A fixed cost counts once, whatever the number of taskers. A row by duration counts per
    // tasker, and a duration without its own row takes the last one. An unknown type adds 0.
    const { cost, costByDuration = [] } = service.requirements?.find((one) => one.type === type) ?? {};
    const row = costByDuration.find((one) => one.duration === duration) ?? costByDuration.at(-1);
    return cost ?? (row?.cost ?? 0) * taskers;
  });
  // Runs over the catalogue and takes its costs, so a price sent with the task is ignored and an
  // add-on named twice counts once.
  const addons = (service.addons ?? []).filter(({ name }) => task.addons?.some((one) => one.name === name));
  return [...requirements, ...addons.map(({ cost }) => cost)].reduce((total, cost) => total + cost, 0);
}

/** The one price of a job: shown, booked and charged. */
export function priceOf(world: World, { country, service, task, customer }: Question): Price {
  const { currency, settingSystem } = world.settings[country];
  const cities = world.cities[country];
  // Some services tell their price before anybody has said where.
  const served = cities.find(({ name }) => name === task.taskPlace.city) ?? cities[0];
  const city = task.taskPlace.city ?? served?.name ?? '';
  // The city's own time zone goes first, since evening and holidays depend on the local time
  // there.
  const timezone = served?.timezone ?? task.timezone;
  const work = JOBS[baseService(service.name)] ?? refuse('SERVICE_NOT_FOUND');
  const level = cityFactor(country, city);
  const job: Job = {
    service,
    task,
    country,
    city,
    level,
    district: task.taskPlace.district ?? '',
    // Amounts are given in dong and scaled to the city before conversion: at a level of 0.9, 80000
    // an hour makes 216000 for three hours.
    money: (dong) => money(country, dong * level),
    movingDistance: () => movingDistance(cities, task),
  };
  const round = (amount: number) => roundMoney(country, amount);

  const done = work(job);
  // Asking for premium where the service does not offer it gives the ordinary price and no error.
  const isPremium = task.isPremium && service.premiumOptions?.applyForCities?.includes(city);
  const labour = round(done.cost * (isPremium ? 1 + PREMIUM : 1));
  const start = localTime(task.date, timezone);
  // Only the start counts; work that begins at 16:00 and runs into the evening costs nothing more.
  const evening = start.hour >= EVENING.from && start.hour < EVENING.to ? round(labour * EVENING.more) : 0;
  const isSpecial = SPECIAL_DAYS[country].includes(start.date.slice(5)) || isFestive(world, country, start.date);
  // Builds on the evening: 240000 at 18:00 on a holiday gains 24000, then three tenths of 264000,
  // which is 79200.
  const special = isSpecial ? round((labour + evening) * SPECIAL_DAY) : 0;
  // Only an explicit false costs something. A cost set on the service wins over the country's,
  // even when it is 0.
  const choice =
    task.autoChooseTasker === false
      ? (service.priceSetting?.costForChooseTasker ?? settingSystem.costForChooseTasker)
      : 0;
  // Each entry is charged as well as shown, because their sum goes into net. The evening is added
  // there separately.
  const increaseReasons = [
    ...(special ? [{ key: 'SPECIAL_TIME', value: special }] : []),
    ...(done.increase ? [{ key: done.increase.key, value: round(done.increase.value) }] : []),
  ];
  const fees = (done.fees ?? []).reduce((total, fee) => total + fee.price, 0);
  const increase = increaseReasons.reduce((total, { value }) => total + value, 0);
  const net = labour + evening + increase + extrasOf(job, done) + round(fees) + choice;
  const vat = WITH_VAT.includes(service.name) ? round(net * VAT) : 0;
  const cost = net + vat;

  // A task that changes keeps the code that it was booked with.
  const { code: own, promotionPaymentMethodCode: offer } =
    world.tasks.find(({ _id }) => _id === task._id)?.promotion ?? {};
  // Codes that pass stay on the buyer's list of used ones. The task's own are dropped from a copy,
  // so that pricing it again does not count them as used.
  const isFree = (code: string) => code !== own?.toUpperCase() && code !== offer;
  const buyer = customer && { ...customer, usedPromotions: customer.usedPromotions.filter(isFree) };
  const purchase = { country, service, date: task.date, timezone, place: task.taskPlace, cost, customer: buyer };
  const discount: Discount = discountOf(world, purchase, task.promotion?.code, task.payment?.method);
  const finalCost = cost - round(discount.amount);
  return {
    cost,
    finalCost,
    baseCost: finalCost,
    ...(vat && { vat }),
    duration: done.duration,
    currency,
    isIncrease: evening + special > 0,
    ...(increaseReasons.length > 0 && { increaseReasons }),
    ...(done.depositMoney !== undefined && { depositMoney: done.depositMoney }),
    ...(done.fees && { excludeTaskerFee: done.fees }),
    ...(discount.reason && { reason: discount.reason }),
    ...(discount.code && { discountCode: discount.code }),
    ...(task.dateOptions?.length && {
      dateOptions: task.dateOptions.map((option) => {
        // Without clearing the options, each call would price them again and never end.
        const one = { ...task, dateOptions: undefined, date: option.date };
        const price = priceOf(world, { country, service, customer, task: one });
        return { ...option, costDetail: { cost: price.cost, finalCost: price.finalCost } };
      }),
    }),
  };
}
