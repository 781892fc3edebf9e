import { activeTaskScheduleByTaskId } from '@/api/schedules';
import { cancelTask, cancelTaskSubscription } from '@/api/tasks';
import type { ApiResult } from '@/lib/backend/http';
import { endIntents } from '@/lib/backend/intents';
import {
  CANCELATION_REASON_PAYMENT_FAILED,
  CANCELLATION_REASON_BUSY,
  CANCELLATION_REASON_DO_NOT_NEED,
  CANCELLATION_REASON_NO_TASKER_ACCEPT,
  CANCELLATION_REASON_TASKER_NOT_COME,
  CANCELLATION_REASON_TASKER_NOT_COME_WITH_ANNOUCEMENT,
  CANCELLATION_REASON_WRONG_DATE,
  RESULT_CANCEL_KEY,
  TASK_CANCEL_RESULT_WITH_PREPAYMENT,
  TASK_STATUS,
} from '@/lib/constants/services.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError, offerSupport, type Refusals } from '@/lib/dialogs/errors';
import { SOCIAL_VINDARO_LINK } from '@/lib/operator';
import type { CancelResult, Task } from '@/lib/records/task.ts';
import { TrackFirebaseAnalytics } from '@/lib/reports/firebase';
import { trackingCleverTapTaskCanceled } from '@/lib/reports/trackers';
import { isTaskConfirmed, isTaskPosted } from '@/lib/rules/serviceRules';
import { getTaskStart } from '@/lib/rules/taskStart';
import { countryOf, currencyOf } from '@/lib/taskCountry';
import { writeMoney } from '@/lib/tools/money';
import type { PlainKey } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { getFinancialAccount } from '@/state/payments/wallet';
import { getUserInfo } from '@/state/session/appData';
import type { AppThunk } from '@/state/store';
import { changeTask } from './activity';
import { settingsOf } from './countrySettings';
import { paidFor, walletOf } from './newPrice';
import { isPaid, isUnpaid, tellRefusal } from './task';

type CancelledTask = Pick<
  Task,
  '_id' | 'status' | 'date' | 'collectionDate' | 'acceptedTasker' | 'isPrepayTask' | 'payment' | 'subscriptionId'
>;

/** What a customer may give as the reason; each is the key of its text, too. */
export function cancelReasons(task: CancelledTask, now = Date.now()): PlainKey[] {
  if (isUnpaid(task)) return [CANCELATION_REASON_PAYMENT_FAILED];
  const reasons: PlainKey[] = [
    CANCELLATION_REASON_BUSY,
    CANCELLATION_REASON_WRONG_DATE,
    CANCELLATION_REASON_DO_NOT_NEED,
  ];
  if (isTaskPosted(task.status)) reasons.push(CANCELLATION_REASON_NO_TASKER_ACCEPT);
  // Of a team somebody always comes.
  const isTeam = task.acceptedTasker?.some(({ isLeader }) => isLeader);
  if (isTaskConfirmed(task.status) && !isTeam) {
    if (Date.parse(getTaskStart(task) ?? '') <= now) reasons.push(CANCELLATION_REASON_TASKER_NOT_COME);
    reasons.push(CANCELLATION_REASON_TASKER_NOT_COME_WITH_ANNOUCEMENT);
  }
  return reasons;
}

const TIME_FOR_ANOTHER = 120 * 60_000;

/** Whether somebody else can still be found. A visit of a subscription can only end. */
export const hasTimeForAnother = (
  task: Pick<Task, 'subscriptionId' | 'date' | 'collectionDate'>,
  now = Date.now(),
): boolean => !task.subscriptionId && Date.parse(getTaskStart(task) ?? '') > now + TIME_FOR_ANOTHER;

/** For a tasker who has called off. */
export const canFindAnother = (task: CancelledTask, reason: string, now = Date.now()): boolean =>
  reason === CANCELLATION_REASON_TASKER_NOT_COME_WITH_ANNOUCEMENT && hasTimeForAnother(task, now);

const REFUSALS: Refusals = {
  CanNotCancelTask: 'NOT_CANCEL_TASK_WITH_REASON',
  TASK_WAS_DONE: 'ASKER_TASK_CARD_CANCEL_TASK_ERROR_DONE',
  CAN_NOT_CANCEL_MORE_TASK: offerSupport('CAN_NOT_CANCEL_MORE_TASK'),
  'Is-Changed-To-Posted': 'CANCELED_TASK_CHANGE_TO_POSTED',
  LimitCancelTaskSubscription: 'CAN_NOT_CANCEL_TASK',
  'Cancelled-Task-Change-To-Posted': 'CANCELED_TASK_CHANGE_TO_POSTED',
  TaskerAcceptedWhileCancel: 'NOTIFICATION_MESSAGE_TASKER_ACCEPT',
  BOOKING_DONE_ALREADY: 'ASKER_TASK_CARD_CANCEL_TASK_ERROR_DONE',
  TASK_DONE_ALREADY: 'ASKER_TASK_CARD_CANCEL_TASK_ERROR_DONE',
};

/** Fee and refund, in a sentence. */
const tellOutcome =
  (task: Task, { refund, isChangedToPosted, ...result }: CancelResult): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (isChangedToPosted) return tell('CANCELED_TASK_CHANGE_TO_POSTED');
    const { sign: currency } = currencyOf(task);
    // For a visit of a subscription only the refund is told: the fee is the rest.
    const { cancelFee = refund ? paidFor(task) - refund : 0, refundIn = walletOf(task.payment?.method) } = result;
    const fee = writeMoney(Math.max(0, cancelFee), currency);
    if (!refund)
      return tell(cancelFee && !isPaid(task) ? 'TASK_CANCEL_RESULT_FROM_ZUPAY' : 'TASK_CANCEL_RESULT', {
        values: { fee },
      });
    const settings = await dispatch(settingsOf(task));
    const values = {
      fee,
      refund: writeMoney(refund, currency),
      refundIn,
      supportPhone: settings?.settingSystem?.supportPhone ?? '',
      zaloOA: SOCIAL_VINDARO_LINK.ZALO.VN,
    };
    return tell(TASK_CANCEL_RESULT_WITH_PREPAYMENT[countryOf(task)], { values });
  };

/** A cancelled visit of a weekly schedule: the others may not be wanted any more either. */
async function askToPauseSchedule(taskId: string): Promise<void> {
  const answers = { keep: 'ANSWER.KEEP', pause: 'TASK_SCHEDULE_INACTIVE_TITLE' } as const;
  if ((await ask('CANCEL_TASK_ASK_CANCEL_SCHEDULE', answers)) !== 'pause') return;
  const result = await withLoading(() => activeTaskScheduleByTaskId({ taskId, isActive: false }));
  if (!result.isSuccess) await handleError(result.error);
}

interface Cancellation {
  task: Task;
  reason: string;
  /** Somebody else is to come instead. */
  isRebooking?: boolean;
}

const cancel = ({ task, reason, isRebooking }: Cancellation): Promise<ApiResult<CancelResult>> =>
  task.subscriptionId ? cancelTaskSubscription(task._id, reason) : cancelTask(task._id, reason, isRebooking);

/**
 * Cancels, says what it cost and what comes back, and brings balance and lists up to date. Once the customer has read it,
 * resolves to whether the task is no more what it was.
 */
export const cancelBookedTask =
  (cancellation: Cancellation): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { task, reason } = cancellation;
    const result = await withLoading(() => cancel(cancellation));
    if (!result.isSuccess) {
      await tellRefusal(task._id, result.error, () => handleError(result.error, REFUSALS));
      return result.error?.code === RESULT_CANCEL_KEY.BOOKING_DONE_ALREADY;
    }
    // Who books the same once more means another visit, also where the first booking never got an answer.
    endIntents('/booking');
    const reopened = { status: TASK_STATUS.POSTED, acceptedTasker: undefined };
    changeTask(task._id, result.data.isChangedToPosted ? reopened : { status: TASK_STATUS.CANCELED });
    const { user, configSpecialPreBooking } = getState().app;
    trackingCleverTapTaskCanceled(user?.taskDone, task, reason, configSpecialPreBooking?.name);
    TrackFirebaseAnalytics.taskCanceled(task.service?._id, user?.taskDone);
    void dispatch(getUserInfo());
    // Also where nothing comes back: a fee is taken from the wallet, however the job was to be paid.
    void dispatch(getFinancialAccount());

    if (result.data.isAskingCancelSchedule) await askToPauseSchedule(task._id);
    await dispatch(tellOutcome(task, result.data));
    return true;
  };
