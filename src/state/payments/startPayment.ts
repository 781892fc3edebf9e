import { type ApiResult, isOutcomeUnknown } from '@/lib/backend/http';
import type { PaymentChoice } from '@/lib/records/booking.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { PaymentAnswer, PrepaymentResult } from '@/lib/records/money.ts';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '../store';
import { findAccount, keepAccount, openAccount } from './accountNumber';
import { begunPayments, forgetPayment, isForSame } from './begun';
import { type PaymentFlow, wayOf } from './gateways';
import { askForOutcomes, awaitApproval, beginPayment, isPaidByNow, settlePayment, waitForOutcome } from './outcomes';
import { getFinancialAccount } from './wallet';

/** How far a payment has come when `startPayment` ends. */
export type PaymentStart<Data> =
  /** The customer pays on the screen that has opened. */
  | { state: 'opened'; data: Data; paymentId: string }
  /** A card is being charged: the customer has read that the outcome follows. Don't let the same be paid again. */
  | { state: 'charging'; data: Data; paymentId: string }
  /** The money has been taken. */
  | { state: 'paid'; data: Data }
  /** Nothing was taken. */
  | { state: 'refused'; error: ApiError | null }
  /** No word: money may have been taken. Ask the backend what has become of it before you offer another try. */
  | { state: 'unknown'; paymentId: string };

/** What the customer agrees to. The payment goes on by it: the answer may say no more than where to pay. */
export interface AgreedPayment extends PaymentFlow {
  payment: PaymentChoice;
  amount: number | undefined;
  currency: string | undefined;
}

/**
 * Asks the backend for a payment and opens what the chosen method needs. For top-ups, debts, vouchers and plans:
 *
 *     const paid = { type: 'TOPUP', payment, amount, currency } as const;
 *     const start = await dispatch(startPayment(() => zuPayTopUpApi(request), paid));
 *     if (start.state === 'refused') showWhy(start.error);
 *
 * Refusals and what follows a payment from the wallet are the caller's to tell, all else is told here.
 */
export const startPayment =
  <Answer extends PaymentAnswer>(
    send: () => Promise<ApiResult<Answer>>,
    { payment, ...agreed }: AgreedPayment,
  ): AppThunk<Promise<PaymentStart<PrepaymentResult & Answer>>> =>
  async (dispatch, getState) => {
    const paid = { ...agreed, method: payment.method, bank: payment.bank };
    const account = findAccount(paid)(getState());
    if (account) {
      dispatch(openAccount(account));
      const data = account.account.answer as PrepaymentResult & Answer;
      return { state: 'opened', data, paymentId: account.paymentId };
    }
    const flow = dispatch(beginPayment(paid));
    const { paymentId } = flow;
    const refuse = (error: ApiError | null): PaymentStart<never> => {
      dispatch(forgetPayment(paymentId));
      return { state: 'refused', error };
    };
    const result = await withLoading(send);
    if (!result.isSuccess) {
      if (!isOutcomeUnknown(result.error)) return refuse(result.error);
      void dispatch(getFinancialAccount());
      if (result.error?.kind !== 'told')
        void dispatch(waitForOutcome(flow, 'PAYMENT_OUTCOME_UNKNOWN')).then(() => dispatch(askForOutcomes(paymentId)));
      return { state: 'unknown', paymentId };
    }
    const { data: answer } = result;
    const data = {
      ...answer,
      payment: { ...answer?.payment, ...payment },
      amount: answer?.amount ?? paid.amount,
      currency: answer?.currency || paid.currency,
    } as PrepaymentResult & Answer;
    if (answer?.isPaid) {
      // Which of its tries that was, nobody needs to know.
      const tries = begunPayments(getState()).filter((one) => isForSame(one, flow));
      await Promise.all(tries.map((one) => dispatch(settlePayment(one.paymentId, true, () => {}))));
      return { state: 'paid', data };
    }
    const way = wayOf(data, flow);
    switch (way.kind) {
      case 'paid':
        // Wallets pay at once: what is there without its money was begun in another way.
        if (answer?.isPaid === false) return refuse(null);
        dispatch(forgetPayment(paymentId));
        void dispatch(getFinancialAccount());
        return { state: 'paid', data };
      case 'charging':
        // Some cards are charged by now.
        if (await withLoading(() => dispatch(isPaidByNow(paymentId)))) return { state: 'paid', data };
        void dispatch(awaitApproval(flow, 'TOP_UP_PAYMENT_CARD_SUCCESS'));
        return { state: 'charging', data, paymentId };
      case 'gateway':
        dispatch(keepAccount(paymentId, data));
        way.open();
        return { state: 'opened', data, paymentId };
      case 'none':
        return refuse(null);
    }
  };
