import type { PaymentMethod } from '@/lib/constants/payments.ts';
import type { PaymentMethodPromotion } from '@/lib/records/money.ts';
import { formatMoney } from '@/lib/tools/money';
import type { TextKey, Translate } from '@/lib/translations';

export interface MethodLook {
  testID?: string;
  labelTestID?: string;
  label?: TextKey;
  /** How an offer is written: "20,000 ₫ off", else "-20,000 ₫". */
  offer?: 'off';
  /** The offer's code goes along with the choice. */
  bringsCode?: boolean;
}

/** What is special about a method's row. Those without an entry have more to choose than themselves. */
export const METHOD_LOOKS: { [Method in PaymentMethod]?: MethodLook } = {
  CREDIT: { testID: 'paymentMethodZupay' },
  DIRECT_TRANSFER: {},
  KREDIVO: {
    testID: 'paymentMethodKredivo',
    labelTestID: 'txtPaymentMethodKredivo',
    label: 'PAYMENT_WITH_KREDIVO',
  },
  MOMO: { testID: 'paymentMethodMoMo' },
  PROMPT_PAY: { testID: 'paymentMethodPromptPay' },
  SHOPEE_PAY: { testID: 'paymentMethodShopeePay', offer: 'off', bringsCode: true },
  TRUE_MONEY: { testID: 'paymentMethodTrueMoney', offer: 'off', bringsCode: true },
  VIET_QR: { testID: 'paymentMethodVietQR' },
  VN_PAY: { testID: 'paymentMethodVNPay', offer: 'off', bringsCode: true },
  ZALO_PAY: { testID: 'paymentMethodZaloPay' },
  GO_PAY: { testID: 'paymentMethodGoPay' },
  QRIS: { testID: 'paymentMethodQRIS' },
  DANA: { testID: 'paymentMethodDANA' },
  DUIT_NOW: { testID: 'paymentMethodDuitNow' },
  TOUCH_N_GO: { testID: 'paymentMethodTouchNGo' },
};

/** What an offer saves; nothing for kinds that the app doesn't know. */
export function writeOffer(
  t: Translate,
  promotion: PaymentMethodPromotion | undefined,
  currency: string,
  look?: MethodLook['offer'],
): string | undefined {
  if (!promotion) return undefined;
  const { type, value } = promotion.value;
  const amounts: Partial<Record<string, string>> = {
    MONEY: t('COST_AND_CURRENCY', { cost: formatMoney(value), currency }),
    PERCENTAGE: `${Math.round(value * 100)}%`,
  };
  const amount = amounts[type];
  return amount && (look === 'off' ? t('PAYMENT_DISCOUNT_PRICE', { t: amount }) : `-${amount}`);
}
