import type { RefusedPromotion } from '../../src/lib/records/booking.ts';
import type { IsoCode, PaymentMethod, TaskPlace } from '../../src/lib/records/common.ts';
import type { Service } from '../../src/lib/records/services.ts';
import type { Customer } from '../customers.ts';
import { localTime } from '../localTime.ts';
import type { World } from '../model.ts';
import type { PromotionRule } from '../world/promotions.ts';

export interface Purchase {
  country: IsoCode;
  service: Service;
  date: string;
  timezone: string;
  place: Partial<TaskPlace>;
  cost: number;
  customer: Customer | undefined;
}

const hour = (of: number) => `${String(of).padStart(2, '0')}:00`;

/** Each condition, and what the customer hears when it is not met. */
function refusal(world: World, rule: PromotionRule, purchase: Purchase): RefusedPromotion | undefined {
  const { service, date, timezone, place, cost } = purchase;
  const condition = (name: string, more: object = {}) => ({
    promotionCodeErrorCondition: `PROMOTION_CODE_${name}`,
    ...more,
  });
  if (rule.services && !rule.services.includes(service.name)) return condition('INVALID');
  if (rule.city && rule.city !== place.city) return condition('ERROR_CONDITION_CITY', { place: [rule.city] });
  if (rule.district && rule.district !== place.district) {
    return condition('ERROR_CONDITION_DISTRICT', { place: [rule.district] });
  }
  if (rule.between) {
    const { from, to } = rule.between;
    const start = localTime(date, timezone);
    if (start.hour < from || start.hour >= to) {
      const inDate = start.date.split('-').reverse().join('/');
      return condition('ERROR_CONDITION_TASKTIME_SAME_DATE', { fromHour: hour(from), toHour: hour(to), inDate });
    }
  }
  if (rule.days !== undefined) {
    const toDate = world.clock.text(rule.days * 86_400_000);
    if (Date.parse(date) > Date.parse(toDate)) {
      return condition('ERROR_CONDITION_TASKTIME', { fromDate: world.clock.text(), toDate });
    }
  }
  return cost < (rule.minimum ?? 0) ? condition('ERROR_MIN_ORDER_VALUE_NOT_REACHED') : undefined;
}

const amountOf = ({ type, value }: PromotionRule['value'], cost: number) =>
  Math.min(cost, type === 'MONEY' ? value : cost * value);

export interface Discount {
  amount: number;
  /** Of the code or the offer that is used up by the booking. */
  code?: string;
  reason?: RefusedPromotion;
}

/** What a code takes off; without one, what the method of payment does. Everybody can use each once. */
export function discountOf(world: World, purchase: Purchase, code?: string, method?: PaymentMethod): Discount {
  const { country, cost, customer } = purchase;
  const isUsed = (one: string) => customer?.usedPromotions.includes(one) ?? false;
  if (!code) {
    const offer = world.methodPromotions[country].find(
      ({ applyFor, code: own }) => applyFor === method && !isUsed(own),
    );
    return offer ? { amount: amountOf(offer.value, cost), code: offer.code } : { amount: 0 };
  }
  const rule = world.promotions[country].find((one) => one.code === code.trim().toUpperCase());
  if (!rule || isUsed(rule.code)) {
    return { amount: 0, reason: { promotionCodeErrorCondition: 'PROMOTION_CODE_INVALID' } };
  }
  const reason = refusal(world, rule, purchase);
  return reason ? { amount: 0, reason } : { amount: amountOf(rule.value, cost), code: rule.code };
}
