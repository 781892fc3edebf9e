import { INCREASE_FEE_KEY } from '@/lib/constants/serviceOptions.ts';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { PlanPriceResult } from '@/lib/records/plans.ts';
import { translate } from '@/lib/translations';
import { writeCost } from './PriceBar';

type Priced = PriceResult & Partial<Pick<PlanPriceResult, 'pricing'>>;

type Visit = PlanPriceResult['pricing'][number];

const feeOf = ({ costDetail }: Visit, key: string): number =>
  costDetail.increaseReasons?.find((reason) => reason.key === key)?.value ?? 0;

/** What a visit costs more because many people book on that day. */
export const surchargeOf = (visit: Visit): number => feeOf(visit, 'SPECIAL_TIME');

const FEES = {
  SPECIAL_TIME: 'SUBSCRIPTION_PRICE_INCREASEMENT',
  DISTRICT_SPECIAL_FEE: 'SUBSCRIPTION_DISTRICT_FEE',
} as const;

/** How much of a plan's price comes from busy days, and from the district. */
export const sayFees = (price: Priced): string[] =>
  Object.entries(FEES).flatMap(([key, text]) => {
    const fees = (price.pricing ?? []).map((visit) => feeOf(visit, key)).filter((fee) => fee > 0);
    const sum = fees.reduce((total, fee) => total + fee, 0);
    return sum ? translate(text, { count: fees.length, cost: writeCost(sum, price, 2) }) : [];
  });

/** What makes the price higher than usual: it stands where the price is paid. */
export function whyDearer(price: Priced): string[] {
  const fees = sayFees(price);
  const demand = !fees.length && price.isIncrease && translate('SUPPLY_DEMAND_COST_INCREASE');
  const fast = price.increaseReasons?.find(({ key }) => key === INCREASE_FEE_KEY.EMERGENCY);
  const fastReturn = fast && translate('LAUNDRY_EMERGENCY_FEE', { cost: writeCost(fast.value, price, 2) });
  return [...fees, demand, fastReturn].filter((words) => typeof words === 'string');
}
