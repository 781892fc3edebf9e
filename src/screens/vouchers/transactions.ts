import { dayjs } from '@/lib/dates/zonedDate';
import type { ComboVoucherTransaction } from '@/lib/records/rewards.ts';
import { checkTitleStatusTransactionSavingPackage } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';

/** What reports say of a payment. */
export const infoOf = ({ title, createdAt, status }: ComboVoucherTransaction, cost: string) => ({
  packageName: title,
  time: dayjs(createdAt).format('hh:mm A, MM/DD/YYYY'),
  cost,
  status: checkTitleStatusTransactionSavingPackage(status).title,
});

/** Yellow is too light for words. */
export const inkOf = (status: ComboVoucherTransaction['status'] | undefined): string =>
  status === 'WAITING' ? '#8A5A00' : status === 'PAID' ? THEME.COLOR.green : THEME.COLOR.red;
