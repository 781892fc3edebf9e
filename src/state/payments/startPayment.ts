import { type ApiResult, isOutcomeUnknown } from '@/lib/backend/http';
import { tell } from '@/lib/dialogs/dialogs';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { PrepaymentResult } from '@/lib/records/money.ts';
import { randomId } from '@/platform/random/id';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '../store';
import { type PaymentFlow, wayOf } from './gateways';
import { expectOutcome } from './outcomes';
import { getFinancialAccount } from './wallet';

/** How far a payment has come when `startPayment` ends. */
export type PaymentStart<Data> =
  /** The customer pays on the screen that has opened. */
  | { state: 'opened'; data: Data }
  /** A card is being charged: the customer has read that the outcome follows. Don't let the same be paid again. */
  | { state: 'charging'; data: Data }
  /** The wallet has paid. */
  | { state: 'paid'; data: Data }
  /** Nothing was taken. */
  | { state: 'refused'; error: ApiError | null }
  /** No word: money may have been taken. Ask the backend what has become of it before you offer another try. */
  | { state: 'unknown' };

/**
 * Asks the backend for a payment and opens what the chosen method needs. For top-ups, debts, vouchers and plans:
 *
 *     const start = await dispatch(startPayment(() => zuPayTopUpApi(request), { type: 'TOPUP', amount }));
 *     if (start.state === 'refused') showWhy(start.error);
 *
 * Refusals and what follows a payment from the wallet are the caller's to tell, all else is told here.
 */
export const startPayment =
  <Data extends PrepaymentResult>(
    send: () => Promise<ApiResult<Data>>,
    paid: PaymentFlow,
  ): AppThunk<Promise<PaymentStart<Data>>> =>
  async (dispatch) => {
    const flow = { ...paid, paymentId: randomId() };
    const expectNothing = expectOutcome(flow);
    const result = await withLoading(send);
    if (!result.isSuccess) {
      if (!isOutcomeUnknown(result.error)) {
        expectNothing();
        return { state: 'refused', error: result.error };
      }
      void dispatch(getFinancialAccount());
      void tell('PAYMENT_OUTCOME_UNKNOWN');
      return { state: 'unknown' };
    }
    const { data } = result;
    const way = wayOf(data, flow);
    switch (way.kind) {
      case 'paid':
        expectNothing();
        void dispatch(getFinancialAccount());
        return { state: 'paid', data };
      case 'charging':
        void tell('TOP_UP_PAYMENT_CARD_SUCCESS');
        return { state: 'charging', data };
      case 'gateway':
        way.open();
        return { state: 'opened', data };
    }
    expectNothing();
    return { state: 'refused', error: null };
  };
