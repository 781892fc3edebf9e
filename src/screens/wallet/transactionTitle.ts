import type { Locale } from '@/lib/constants/countries.ts';
import { METHODS_IN_HISTORY } from '@/lib/constants/payments.ts';
import type { FinancialTransaction } from '@/lib/records/money.ts';
import { getTextWithLocale, isTextKey, type TextKey, type Translate } from '@/lib/translations';

const GIVEN_BACK = ['TASK', 'CANCEL TASK', 'UPDATE_SUBSCRIPTION', 'CANCEL_SUBSCRIPTION', 'REFUND_CANCEL_TASK_CREDIT'];
const DEBTS = ['PAY_OUTSTANDING', 'PAY_OUTSTADING_PAYMENT'];

/** Money paid in or for a plan; the way it was paid stands behind: "TOP_UP_CREDIT_MOMO". */
const PURCHASE = /^(TOP_UP_CREDIT|PAY_PURCHASE_ORDER)(?:_(\w+))?$/;

function keyOf({ type, source: { name } }: FinancialTransaction): TextKey | null {
  if (name === 'PAY_SUBSCRIPTION') return 'FAS_PAY_PURCHASE_ORDER';
  if (type === 'D' && GIVEN_BACK.includes(name)) return 'FAS_REFUND';
  if (name === 'CANCEL TASK') return 'CANCELLATION_FEE';
  if (type === 'C' && DEBTS.includes(name)) return 'PAY_OUTSTANDING';
  const key = `FAS_${PURCHASE.exec(name)?.[1] ?? name.replaceAll(' ', '_')}`;
  return isTextKey(key) ? key : null;
}

/** Where the money came from or went to; the server's words for what is newer than the app. */
export function getTitleFATransaction(transaction: FinancialTransaction, t: Translate, locale: Locale = 'vi'): string {
  const { name, localizationText } = transaction.source;
  const key = keyOf(transaction);
  const way = PURCHASE.exec(name)?.[2];
  const isKnown = key && (!way || METHODS_IN_HISTORY.includes(way));
  return isKnown ? t(key) : getTextWithLocale(localizationText, locale) || (key ? t(key) : '');
}

/** Out of the wallet, or into it. */
export const isOutgoing = ({ type, accountType }: FinancialTransaction): boolean => type !== 'D' || accountType === 'T';
