/*
 * Decides whether a promotion code fits a purchase and how much comes off the price. A typed code
 * goes through `findRule`, which looks up its rule and passes it to `refusal`; `listCodes` has its
 * rules at hand and calls `refusal` directly. A refusal holds two wordings of the same cause,
 * because `checkCode` answers with one and `discountOf` with the other. No code here records a
 * use: `discountOf` only names the code that the booking will use up, and `usedPromotions` of the
 * customer is read to keep it from counting twice.
 */
import type { RefusedPromotion } from '../../src/lib/records/booking.ts';
import type { HeldCampaign } from '../../src/lib/records/campaigns.ts';
import type { IsoCode, PaymentMethod, TaskPlace } from '../../src/lib/records/common.ts';
import type { Promotion } from '../../src/lib/records/money.ts';
import type { UserGift } from '../../src/lib/records/rewards.ts';
import type { Service } from '../../src/lib/records/services.ts';
import { ORIGIN } from '../address.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { localTime } from '../localTime.ts';
import type { World } from '../model.ts';
import { giftsOf, isOver, isUsed, rulesOfGifts } from '../rewards/gifts.ts';
import { type PromotionRule, refusalTexts, textsOf } from '../world/promotions.ts';

/** What is known of the booking; a condition on what is not known yet is met. */
export interface Purchase {
  country: IsoCode;
  service: Service;
  date?: string;
  timezone: string;
  place: Partial<TaskPlace>;
  /**
   * Left out, it counts as unlimited when conditions are checked, but as 0 when the discount is
   * worked out.
   */
  cost?: number;
  /**
   * `discountOf` replaces this with its own `method` argument, even where that is undefined.
   */
  method?: PaymentMethod;
  customer: Customer | undefined;
}

interface Refusal {
  /** Why, in the words of a check before the booking. */
  why: keyof typeof refusalTexts;
  /** And in those of a price. */
  reason: RefusedPromotion;
}

/**
 * 9 becomes `09:00`.
 */
const hour = (of: number) => `${String(of).padStart(2, '0')}:00`;

/** The first condition that the booking does not meet. */
function refusal(world: World, rule: PromotionRule, purchase: Purchase): Refusal | undefined {
  // With an unknown cost set to infinity, the comparison with the minimum at the end can't fail.
  const { service, date, timezone, place, cost = Number.POSITIVE_INFINITY, method, customer } = purchase;
  // Most causes share the general `INVALID` in a price; `more` adds the place or the times that
  // the app's text needs.
  const refused = (why: Refusal['why'], name = 'INVALID', more: Partial<RefusedPromotion> = {}) => ({
    why,
    reason: { promotionCodeErrorCondition: `PROMOTION_CODE_${name}`, ...more },
  });
  // The order decides what the customer reads: a used code is reported as used, even if the city
  // is wrong as well. Without a customer nothing counts as used.
  if (customer?.usedPromotions.includes(rule.code)) return refused('CODE_USED');
  if (rule.services && !rule.services.includes(service.name)) return refused('NOT_APPLY_SERVICE');
  if (rule.methods && method && !rule.methods.includes(method)) return refused('NOT_APPLY_PAYMENT_METHOD');
  if (rule.city && place.city && rule.city !== place.city) {
    return refused('CODE_ERROR_CONDITION_CITY', 'ERROR_CONDITION_CITY', { place: [rule.city] });
  }
  if (rule.district && place.district && rule.district !== place.district) {
    return refused('CODE_ERROR_CONDITION_DISTRICT', 'ERROR_CONDITION_DISTRICT', { place: [rule.district] });
  }
  // Hours are compared in the timezone of the purchase. `from` is included and `to` is not: with 8
  // to 12, a start in hour 11 fits and one in hour 12 doesn't.
  if (rule.between && date) {
    const { from, to } = rule.between;
    const start = localTime(date, timezone);
    if (start.hour < from || start.hour >= to) {
      // `2030-01-05` becomes `05/01/2030`.
      const inDate = start.date.split('-').reverse().join('/');
      const times = { fromHour: hour(from), toHour: hour(to), inDate };
      return refused('CODE_ERROR_CONDITION_TASKTIME_SAME_DATE', 'ERROR_CONDITION_TASKTIME_SAME_DATE', times);
    }
  }
  // `days` wins over `until`, and counts from now, so that such an end moves along with the clock.
  const toDate = rule.days === undefined ? rule.until : world.clock.text(rule.days * 86_400_000);
  // Without a date the present moment is tested, which leaves only codes that are already over to
  // be refused. A booking at the very moment of the end still fits.
  if (toDate && Date.parse(date ?? world.clock.text()) > Date.parse(toDate)) {
    // Once it is over, it is for no booking at all.
    if (Date.parse(toDate) <= Number(world.clock.now())) return refused('CODE_EXPIRED');
    // The code still runs today but ends before the booking's date, so the price gets the span in
    // which a booking would fit.
    return refused('CODE_EXPIRED', 'ERROR_CONDITION_TASKTIME', { fromDate: world.clock.text(), toDate });
  }
  // A cost equal to the minimum is enough.
  return cost < (rule.minimum ?? 0)
    ? refused('CODE_MIN_ORDER_VALUE_NOT_REACHED', 'ERROR_MIN_ORDER_VALUE_NOT_REACHED')
    : undefined;
}

function findRule(world: World, code: string, purchase: Purchase): PromotionRule | Refusal {
  const { country, customer } = purchase;
  // Gifts stand first, so a gift wins where a promotion of the country has the same code.
  const rules = [...rulesOfGifts(world, country, customer), ...world.promotions[country]];
  // Only the typed code is trimmed and put in capitals: ` abc1 ` finds `ABC1`. The codes of the
  // rules have to be in capitals themselves.
  const rule = rules.find((one) => one.code === code.trim().toUpperCase());
  if (!rule) return { why: 'CODE_INVALID', reason: { promotionCodeErrorCondition: 'PROMOTION_CODE_INVALID' } };
  return refusal(world, rule, purchase) ?? rule;
}

/** Before a booking takes a code: the code, or why it does not fit. */
export function checkCode(world: World, code: string, purchase: Purchase): Promotion {
  const found = findRule(world, code, purchase);
  // A rule has a `code` and a `Refusal` has none, which is how the two are told apart here and in
  // `discountOf`. A field of that name in `Refusal` would break both.
  if ('code' in found) return { code: found.code, ...(found.methods && { paymentMethods: found.methods }) };
  return refuse('PROMOTION_REFUSED', {
    message: `PROMOTION_${found.why}`,
    details: [{ errorText: refusalTexts[found.why] }],
  });
}

/** The codes that a customer can still use, gifts first; those that the booking does not fit are marked. */
export function listCodes(world: World, purchase: Purchase): UserGift[] {
  const { country, customer } = purchase;
  const { currency } = world.settings[country];
  const gifts = giftsOf(world, country, customer).flatMap((held): UserGift[] => {
    // Gifts that are over disappear, whereas the codes below that are over stay in the list as
    // disabled.
    if (!held.rule || isUsed(world, held) || isOver(world, held)) return [];
    return [{ ...held.gift, isDisabled: refusal(world, held.rule, purchase) !== undefined }];
  });
  const codes = world.promotions[country]
    .filter(({ code }) => !customer?.usedPromotions.includes(code))
    .map((rule): HeldCampaign => {
      const { title, content } = textsOf(rule, currency);
      const texts = { title, content, subContent: content, description: content };
      const isDisabled = refusal(world, rule, purchase) !== undefined;
      const image = `${ORIGIN}/pictures/voucherAnything.svg`;
      return {
        _id: `code-${rule.code}`,
        type: 'MARKETING_CAMPAIGN',
        promotionCode: rule.code,
        image,
        isDisabled,
        ...(rule.methods && { paymentMethods: rule.methods }),
        ...texts,
      };
    });
  // The sort is stable: gifts stay ahead of codes among the usable ones and again among the
  // disabled ones, but a usable code comes before a disabled gift.
  return [...gifts, ...codes].sort((one, other) => Number(one.isDisabled) - Number(other.isDisabled));
}

/**
 * A value that isn't `MONEY` is a share of the cost: 0.2 of 150,000 takes off 30,000. The cap
 * keeps a price from going below zero: 50,000 off a cost of 30,000 takes only 30,000.
 */
const amountOf = ({ type, value }: PromotionRule['value'], cost: number) =>
  Math.min(cost, type === 'MONEY' ? value : cost * value);

export interface Discount {
  amount: number;
  /** Of the code or the offer that is used up by the booking. */
  code?: string;
  /**
   * Set only when a given code was refused; the amount is 0 then and `code` is left out.
   */
  reason?: RefusedPromotion;
}

/** What a code takes off; without one, what the method of payment does. Everybody can use each once. */
export function discountOf(world: World, purchase: Purchase, code?: string, method?: PaymentMethod): Discount {
  const { country, cost = 0, customer } = purchase;
  const isUsed = (one: string) => customer?.usedPromotions.includes(one) ?? false;
  if (!code) {
    // The first unused offer for this method counts, with no further conditions. It is looked for
    // only without a code: a refused code doesn't fall back on it.
    const offer = world.methodPromotions[country].find(
      ({ applyFor, code: own }) => applyFor === method && !isUsed(own),
    );
    return offer ? { amount: amountOf(offer.value, cost), code: offer.code } : { amount: 0 };
  }
  const found = findRule(world, code, { ...purchase, method });
  return 'code' in found
    ? { amount: amountOf(found.value, cost), code: found.code }
    : { amount: 0, reason: found.reason };
}
