import type { Locale } from '@/lib/constants/countries.ts';
import type { FinancialTransaction } from '@/lib/records/money.ts';
import { getTextWithLocale, isTextKey, type TextKey, type Translate } from '@/lib/translations';

const GIVEN_BACK = ['CANCEL TASK', 'UPDATE_SUBSCRIPTION', 'CANCEL_SUBSCRIPTION', 'REFUND_CANCEL_TASK_CREDIT'];
const DEBTS = ['PAY_OUTSTANDING', 'PAY_OUTSTADING_PAYMENT'];

/** The ways to pay that stand behind a name that the app knows: "TOP_UP_CREDIT_MOMO". */
const PAID_BY =
  /^(?:PAY_PURCHASE_ORDER|TOP_UP_CREDIT)(?:_(?:ADYEN|CARD|BANK_TRANSFER|GRAB_PAY_BY_MOCA|MOMO|VTC_PAY|ZALO_PAY|TRUE_MONEY|SHOPEE_PAY|VN_PAY))?$/;

function keyOf({ type, source: { name } }: FinancialTransaction): TextKey | null {
  if (PAID_BY.test(name)) return name.startsWith('TOP_UP') ? 'FAS_TOP_UP_CREDIT' : 'FAS_PAY_PURCHASE_ORDER';
  if (name === 'PAY_SUBSCRIPTION') return 'FAS_PAY_PURCHASE_ORDER';
  if (type === 'D' && GIVEN_BACK.includes(name)) return 'FAS_REFUND';
  if (type === 'C' && DEBTS.includes(name)) return 'PAY_OUTSTANDING';
  const key = `FAS_${name.replaceAll(' ', '_')}`;
  return isTextKey(key) ? key : null;
}

/** Where the money came from or went to; the server's words where the app has none. */
export function getTitleFATransaction(transaction: FinancialTransaction, t: Translate, locale: Locale = 'vi'): string {
  const key = keyOf(transaction);
  return key ? t(key) : getTextWithLocale(transaction.source.localizationText, locale);
}

/** Out of the wallet, or into it. */
export const isOutgoing = ({ type, accountType }: FinancialTransaction): boolean => type !== 'D' || accountType === 'T';
