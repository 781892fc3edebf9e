/*
 * Turns a payment method's promotion into a short discount text: a PERCENTAGE of 0.07 gives 7%, a
 * MONEY value is written in the given currency.
 */
import type { PaymentMethodPromotion } from '@/lib/records/money.ts';
import { writeMoney } from '@/lib/tools/money';
import type { Translate } from '@/lib/translations';

/** What an offer saves; nothing for kinds that the app doesn't know. */
export function writeOffer(
  t: Translate,
  promotion: PaymentMethodPromotion | undefined,
  currency: string,
): string | undefined {
  if (!promotion) return undefined;
  const { type, value } = promotion.value;
  // Percentages come as fractions; rounding also drops the float remainder of 0.07 * 100.
  const amounts: Partial<Record<string, string>> = {
    MONEY: writeMoney(value, currency),
    PERCENTAGE: `${Math.round(value * 100)}%`,
  };
  const amount = amounts[type];
  return amount && t('PAYMENT_DISCOUNT_PRICE', { t: amount });
}
