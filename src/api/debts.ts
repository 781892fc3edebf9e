/*
 * Lists what the customer still owes and repays one debt. `repayOutstanding` sends through the
 * private `repay`, whose lookup reads the list of debts again to settle what became of a lost
 * request, and it turns an error tucked inside a successful answer into a failure.
 */
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, failed } from '@/lib/backend/http';
import { seenIn } from '@/lib/backend/looks';
import { mayBeCharged } from '@/lib/constants/payments.ts';
import type { OutstandingDebt, PaymentAnswer, RepayDebtRequest } from '@/lib/records/money.ts';

export const { getOutstandingPaymentDebt } = countryFamily(PATHS.apiAsker, {
  /** Amounts of past bookings that are still unpaid. */
  getOutstandingPaymentDebt: list<[], OutstandingDebt>('get-outstanding-payment', { body: () => ({}) }),
});

const { repay } = countryFamily(PATHS.payment, {
  repay: operation<[RepayDebtRequest], PaymentAnswer | { data?: { error?: string } }>('recharge-payment', {
    path: { TH: 'recharge-payment-th' },
    // The country comes from the request itself.
    country: ({ isoCode }) => isoCode,
    // A debt that has left the list counts as paid: while `d1` is listed the lookup gives false,
    // afterwards the payment with `isPaid` set.
    once: ({ outstandingPaymentId, payment }) =>
      seenIn(
        getOutstandingPaymentDebt,
        (debts) => !debts.some(({ _id }) => _id === outstandingPaymentId) && { payment, isPaid: true },
        { isLate: mayBeCharged(payment) },
      ),
  }),
});

/** A charge that failed is answered like one that did not, with a word about it inside. */
export async function repayOutstanding(request: RepayDebtRequest): Promise<ApiResult<PaymentAnswer>> {
  const result = await repay(request);
  const inside = result.data?.data;
  if (typeof inside === 'object' && inside.error) return failed({ code: inside.error });
  return result as ApiResult<PaymentAnswer>;
}
