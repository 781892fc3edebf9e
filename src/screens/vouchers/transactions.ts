/*
 * Prepares packs and payments for reports and picks the text colour for a payment's status. infoOf
 * is a plain function and not a hook, so it reads the settings from the store at the moment it is
 * called.
 */
import { eventTime } from '@/lib/dates/eventTime';
import type { ComboVoucher, ComboVoucherTransaction, UserComboVoucher } from '@/lib/records/rewards.ts';
import { checkTitleStatusTransactionSavingPackage } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getCurrency } from '@/lib/tools/money';
import { store } from '@/state/store';

/** What reports say of a pack. */
export const describe = ({ type, title, content }: ComboVoucher | UserComboVoucher) => ({
  voucherType: type,
  packageName: title.en,
  description: content?.en,
});

/** And of a payment for one. */
export function infoOf({ title, createdAt, status, amount }: ComboVoucherTransaction) {
  const { date, time } = eventTime(createdAt);
  // Time and cost are sent as text: an amount of 50 becomes "50", a space and the currency.
  return {
    packageName: title,
    time: `${time} - ${date}`,
    cost: `${amount} ${getCurrency(store.getState().app.settings, 2)}`,
    status: checkTitleStatusTransactionSavingPackage(status).title,
  };
}

/** Yellow is too light for words. */
export const inkOf = (status: ComboVoucherTransaction['status'] | undefined): string =>
  status === 'WAITING' ? '#8A5A00' : status === 'PAID' ? THEME.COLOR.green : THEME.COLOR.red;
