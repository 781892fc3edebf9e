import { formatDate } from '@/lib/dates/dates';
import type { ComboVoucherTransaction } from '@/lib/records/rewards.ts';
import { checkTitleStatusTransactionSavingPackage } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';

/** What reports say of a payment. */
export const infoOf = ({ title, createdAt, status }: ComboVoucherTransaction, cost: string) => ({
  packageName: title,
  time: formatDate('en', createdAt),
  cost,
  status: checkTitleStatusTransactionSavingPackage(status).title,
});

/** Yellow is too light for words. */
export const inkOf = (status: ComboVoucherTransaction['status'] | undefined): string =>
  status === 'WAITING' ? '#8A5A00' : status === 'PAID' ? THEME.COLOR.green : THEME.COLOR.red;
