/*
 * Prices a plan of repeated visits by asking priceOf for each scheduled date and adding up the
 * results. The sum then shrinks in a fixed order: the eco share first, next the discount for the
 * number of months, and last a promotion code, which applies once to the whole plan. The full and
 * the final total are then divided over the visits again, so that each visit carries its part.
 */
import { roundMoney } from '../../src/lib/constants/prices.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { PlanPriceRequest, PlanPriceResult } from '../../src/lib/records/plans.ts';
import type { Service } from '../../src/lib/records/services.ts';
import type { Customer } from '../customers.ts';
import type { World } from '../model.ts';
import type { CostDetail } from '../records.ts';
import { splitMoney } from '../world/prices.ts';
import { priceOf } from './price.ts';
import { discountOf } from './promotions.ts';

/** Without chemicals and machines. */
const ECO = 0.1;

interface Question {
  country: IsoCode;
  service: Service;
  customer?: Customer;
  plan: Omit<PlanPriceRequest, 'service' | 'isoCode'>;
}

export interface PlanPrice extends PlanPriceResult {
  /** Code of the discount that the price contains. */
  discountCode?: string;
  /** What each visit costs; together they cost what the plan does. */
  visits: Pick<CostDetail, 'cost' | 'finalCost'>[];
}

/** Every visit for itself; a long plan costs less. */
export function planPriceOf(world: World, { country, service, customer, plan }: Question): PlanPrice {
  const { schedule, timezone, month } = plan;
  // The code, the payment and the eco choice stay out of the task that each visit is priced with;
  // otherwise a code would count for the visits and again for the plan.
  const { promotion, payment, isEco, ...task } = plan.task;
  const visits = schedule.map((date) => priceOf(world, { country, service, task: { ...task, timezone, date } }));
  const sum = (value: (visit: (typeof visits)[number]) => number | undefined) =>
    visits.reduce((total, visit) => total + (value(visit) ?? 0), 0);
  const round = (amount: number) => roundMoney(country, amount);

  const share = isEco && service.ecoOptions ? 1 - ECO : 1;
  const cost = round(sum((visit) => visit.cost) * share);
  const vat = round(sum((visit) => visit.vat) * share);
  const discounts = world.settings[country].subscriptionSetting.discount.find(
    ({ city }) => city === task.taskPlace.city,
  )?.discountByMonth;
  // The discount is a fraction kept by city and month, and a city or month without an entry gives
  // 0. With 0.05, a cost of 552000 loses 27600 and leaves 524400.
  const monthly = discounts?.find((one) => one.month === month)?.discountPercentage ?? 0;
  const afterMonths = cost - round(cost * monthly);
  const purchase = {
    country,
    service,
    date: schedule[0],
    timezone,
    place: task.taskPlace,
    cost: afterMonths,
    customer,
  };
  const discount = discountOf(world, purchase, promotion?.code, payment?.method);
  const finalCost = afterMonths - round(discount.amount);
  // Both totals are split by the same undiscounted visit costs, so that a visit's final cost stays
  // in step with its cost.
  const [costs, finalCosts] = [cost, finalCost].map((amount) =>
    splitMoney(
      country,
      amount,
      visits.map((visit) => visit.cost),
    ),
  );
  return {
    cost,
    finalCost,
    baseCost: finalCost,
    ...(vat && { vat }),
    duration: task.duration,
    currency: world.settings[country].currency,
    isIncrease: visits.some(({ isIncrease }) => isIncrease),
    ...(discount.reason && { reason: discount.reason }),
    ...(discount.code && { discountCode: discount.code }),
    visits: visits.map((_, index) => ({ cost: costs?.[index], finalCost: finalCosts?.[index] ?? 0 })),
    session: schedule.length,
    pricing: visits.map(({ increaseReasons }, index) => ({
      date: schedule[index] ?? '',
      costDetail: { ...(increaseReasons && { increaseReasons }) },
    })),
  };
}
