import { prepaymentAPI } from '@/api/prepayment';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '../store';
import { keepAccount } from './accountNumber';
import { wayOf } from './gateways';
import { beginPayment } from './outcomes';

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
    const { amount, payment } = result.data ?? {};
    const { method, bank } = payment ?? {};
    const flow = dispatch(beginPayment({ type: 'POST_TASK', taskId, amount, method, bank }));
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
