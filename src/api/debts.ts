import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import type { OutstandingDebt, PrepaymentResult, RepayDebtRequest } from '@/lib/records/money.ts';

export const { getOutstandingPaymentDebt } = countryFamily(PATHS.apiAsker, {
  /** Amounts of past bookings that are still unpaid. */
  getOutstandingPaymentDebt: list<[], OutstandingDebt>('get-outstanding-payment', { body: () => ({}) }),
});

export const { repayOutstanding } = countryFamily(PATHS.payment, {
  repayOutstanding: operation<[RepayDebtRequest], PrepaymentResult>('recharge-payment', {
    path: { TH: 'recharge-payment-th' },
    country: ({ isoCode }) => isoCode,
    once: true,
  }),
});
