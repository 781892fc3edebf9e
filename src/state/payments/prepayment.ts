import { prepaymentAPI } from '@/api/prepayment';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { PaymentChoice } from '@/lib/records/booking.ts';
import type { PrepaymentResult } from '@/lib/records/money.ts';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '../store';
import { begunPayments, changePayment } from './begun';
import { wayOf } from './gateways';
import { beginPayment } from './outcomes';

/** Money may come in for as long as its number is good. */
const keepAccount =
  (paymentId: string, answer: PrepaymentResult | undefined): AppThunk =>
  (dispatch) => {
    const span = Number(answer?.expiryTimer);
    if (!answer?.virtualAccountNumber || !(span > 0)) return;
    dispatch(changePayment(paymentId, { account: { answer, until: Date.now() + span } }));
  };

/**
 * Shows the account again that the customer was given for this booking, bank and amount. False where there is none that is
 * still good: a new one ends the one before.
 */
export const showAccount =
  (taskId: string, { method, bank }: PaymentChoice, cost: number): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const one = begunPayments(getState()).find((other) => other.taskId === taskId && other.isPaid === undefined);
    const { answer, until = 0 } = one?.account ?? {};
    const isSame = answer?.payment.method === method && answer.payment.bank === bank && answer.amount === cost;
    if (!one || !isSame || until <= Date.now()) return false;
    const { account: _, ...flow } = one;
    go('BankTransferInfo', { ...flow, ...answer, expiryTimer: until - Date.now() });
    return true;
  };

/**
 * Leads to where a task that is booked, but not paid, can be paid. The booking itself is over, whatever comes of the
 * payment: the customer leaves it for the upcoming tasks, so that nobody books a second time in order to pay.
 */
export const handlePrepayment =
  (taskId: string, onLeave?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const result = await withLoading(() => prepaymentAPI({ taskId }));
    go('Tab_Activity', { screen: 'Tab_Upcoming' });
    onLeave?.();
    const flow = dispatch(beginPayment({ type: 'POST_TASK', taskId, amount: result.data?.amount }));
    const way = wayOf(result.data, flow);
    if (way.kind === 'gateway') {
      dispatch(keepAccount(flow.paymentId, result.data));
      return way.open();
    }

    if (result.error?.code === 'TASK_ALREADY_PAID') return tell('TASK_PAID');
    // Asking again is safe: the backend begins no second payment of a task, and knows when it is paid.
    const answers = { later: 'ANSWER.NOT_NOW', again: 'STATE.TRY_AGAIN' } as const;
    const answer = await ask('PREPAYMENT.CONTENT_PAYMENT_NOT_PAID', answers, { title: 'PREPAYMENT.PAYMENT_NOT_PAID' });
    if (answer === 'again') await dispatch(handlePrepayment(taskId));
  };
