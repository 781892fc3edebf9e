import { currentScreen, go } from '@/lib/navigation';
import type { PrepaymentResult } from '@/lib/records/money.ts';
import type { AppThunk, RootState } from '@/state/store';
import { type BegunPayment, begunPayments, changePayment, isForSame, subjectOf } from './begun';
import type { PaymentFlow } from './gateways';
import { askForOutcomes } from './outcomes';

// In Indonesia, customers transfer money to an account number that is made for one payment and stays valid for hours.
// A new number for the same thing ends the earlier one, so the app shows the earlier one again as long as it is valid.

type WithAccount = BegunPayment & Required<Pick<BegunPayment, 'account'>>;

const hasValidAccount = (payment: BegunPayment): payment is WithAccount =>
  payment.isPaid === undefined && payment.account !== undefined && payment.account.until > Date.now();

/**
 * The latest payment for the same thing whose account number is still valid; with a method, only at that bank. Top-ups are
 * all for the same thing, anything else needs its id.
 */
export const findAccount =
  (flow: PaymentFlow) =>
  (state: RootState): WithAccount | undefined =>
    begunPayments(state)
      .filter(hasValidAccount)
      .findLast((payment) => {
        const isSameBank = !flow.method || (payment.method === flow.method && payment.bank === flow.bank);
        const isKnown = flow.type === 'TOPUP' || subjectOf(flow) !== undefined;
        return isKnown && isSameBank && isForSame(payment, flow);
      });

/** Remembers the account number of a payment, if the response contains one. */
export const keepAccount =
  (paymentId: string, answer: PrepaymentResult | undefined): AppThunk =>
  (dispatch) => {
    const validForMs = Number(answer?.expiryTimer);
    if (!answer?.virtualAccountNumber || !(validForMs > 0)) return;
    dispatch(changePayment(paymentId, { account: { answer, until: Date.now() + validForMs } }));
  };

export const openAccount =
  ({ account: { answer, until }, ...payment }: WithAccount): AppThunk =>
  (dispatch) => {
    dispatch(changePayment(payment.paymentId, { from: currentScreen()?.key }));
    go('BankTransferInfo', { ...payment, ...answer, expiryTimer: until - Date.now() });
    // The money may have arrived while the app was closed.
    void dispatch(askForOutcomes(payment.paymentId));
  };
