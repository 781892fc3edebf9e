import { INCREASE_FEE_KEY } from '@/lib/constants/serviceOptions.ts';
import type { PriceResult } from '@/lib/records/booking.ts';
import type { PlanPriceResult } from '@/lib/records/plans.ts';
import { translate } from '@/lib/translations';
import { writeCost } from './PriceBar';

type Priced = PriceResult & Partial<Pick<PlanPriceResult, 'pricing'>>;

/** What a visit costs more because many people book on that day. */
export const surchargeOf = ({ costDetail }: PlanPriceResult['pricing'][number]): number =>
  costDetail.increaseReasons?.find(({ key }) => key === 'SPECIAL_TIME')?.value ?? 0;

/** How much of a plan's price comes from busy days. */
export function sayBusyDays(price: Priced): string | undefined {
  const busy = price.pricing?.map(surchargeOf).filter((cost) => cost > 0) ?? [];
  const sum = busy.reduce((total, cost) => total + cost, 0);
  return sum
    ? translate('SUBSCRIPTION_PRICE_INCREASEMENT', { count: busy.length, cost: writeCost(sum, price, 2) })
    : undefined;
}

/** What makes the price higher than usual: it stands where the price is paid. */
export function whyDearer(price: Priced): string[] {
  const demand = sayBusyDays(price) ?? (price.isIncrease && translate('SUPPLY_DEMAND_COST_INCREASE'));
  const fast = price.increaseReasons?.find(({ key }) => key === INCREASE_FEE_KEY.EMERGENCY);
  const fastReturn = fast && translate('LAUNDRY_EMERGENCY_FEE', { cost: writeCost(fast.value, price, 2) });
  return [demand, fastReturn].filter((words) => typeof words === 'string');
}
