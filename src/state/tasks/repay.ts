import { updatePaymentMethodAPI } from '@/api/prepayment';
import { getTaskWithTaskId } from '@/api/tasks';
import { type ApiFailure, isOutcomeUnknown } from '@/lib/backend/http';
import { MIN_REPAY_TASK_TIME } from '@/lib/constants/services.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { go, goHome } from '@/lib/navigation';
import type { PaymentState } from '@/lib/records/money.ts';
import type { Task } from '@/lib/records/task.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { getTaskStart } from '@/lib/rules/taskStart';
import { zoneOf } from '@/lib/taskCountry';
import { withLoading } from '@/state/app/app';
import { showBookingError } from '@/state/booking/bookingErrors';
import { findAccount, openAccount } from '@/state/payments/accountNumber';
import { paymentOf } from '@/state/payments/payment';
import { handlePrepayment } from '@/state/payments/prepayment';
import { getFinancialAccount } from '@/state/payments/wallet';
import type { AppThunk } from '@/state/store';
import { getUnpaidCost, isToPay, isUnpaid } from './task';

// A task whose payment did not go through is paid again, with the same method or another one.

/** Null: nobody knows yet. */
type Answer = PaymentState | ApiFailure | 'changed' | null;

const readTask = (task: Task): PaymentState | null =>
  isUnpaid(task) ? null : { isPrepayment: Boolean(task.isPrepayTask), isPaid: true };

/**
 * A wallet pays as soon as the method changes, so nothing is sent that may have been sent before: the task is asked
 * first, and asked again where no answer came. A task that was changed on another phone may cost more than the customer
 * has agreed to.
 */
async function changeMethod(task: Task, method: PaymentMethodOption): Promise<Answer> {
  const { _id, askerId = '' } = task;
  const before = await getTaskWithTaskId(_id);
  if (!before.isSuccess) return before;
  if (before.data && !isToPay(before.data)) return readTask(before.data);
  if (before.data && getUnpaidCost(before.data) !== getUnpaidCost(task)) return 'changed';
  const result = await updatePaymentMethodAPI({ _id, askerId, payment: paymentOf(method) });
  if (result.isSuccess) return result.data;
  return isOutcomeUnknown(result.error) ? null : result;
}

/** The start is too close to find a tasker. The customer picks a new time before paying; with an invoice, only canceling is left. */
async function refuseLate(dataTask: Task, cancel: () => unknown): Promise<void> {
  if (dataTask.requestVatInfo) {
    const texts = ['REPAY.TOO_LATE', 'CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE'] as const;
    if ((await ask(texts, { back: 'BTN_BACK', cancel: 'FAS_CANCEL_TASK' })) === 'cancel') await cancel();
    return;
  }
  const values = { t: MIN_REPAY_TASK_TIME };
  const answer = await ask('POSTTASK_STEP2_ERROR_TIME', { change: 'ACTIVITY_UPDATE_BTN_SUBMIT' }, { values });
  if (answer) go('EditTask', { dataTask });
}

interface RepayHandlers {
  /** What the screen shows may be old. */
  reload: () => unknown;
  cancel: () => unknown;
}

/** Books the task with this method, for this amount, and leads to where it is paid. */
export const repayTask =
  (task: Task, method: PaymentMethodOption, cost: number, { reload, cancel }: RepayHandlers): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!PostTaskHelpers.validateDateTime(null, getTaskStart(task), MIN_REPAY_TASK_TIME))
      return refuseLate(task, cancel);
    const { method: value, bank } = paymentOf(method);
    const flow = { type: 'POST_TASK', taskId: task._id, amount: cost, method: value, bank } as const;
    const account = findAccount(flow)(getState());
    if (account) return dispatch(openAccount(account));
    const answer = await withLoading(() => changeMethod(task, method));
    if (answer === 'changed') {
      void reload();
      return tell('REPAY.CHANGED');
    }
    if (answer && 'error' in answer) {
      void reload();
      return showBookingError(answer.error, zoneOf(task));
    }
    if (answer?.isPrepayment && !answer.isPaid) return dispatch(handlePrepayment(task._id));
    void dispatch(getFinancialAccount());
    if (answer) {
      goHome();
      const { _id: taskId, service, serviceIcon, forceTasker } = task;
      return go('PostTaskSuccess', { serviceName: service?.name, serviceIcon, taskId, tasker: forceTasker?.name });
    }
    void reload();
    await tell('PAYMENT_OUTCOME_UNKNOWN');
  };
