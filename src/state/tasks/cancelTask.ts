import { activeTaskScheduleByTaskId } from '@/api/schedules';
import { cancelTask, cancelTaskSubscription } from '@/api/tasks';
import { ISO_CODE, SOCIAL_VINDARO_LINK } from '@/lib/constants/countries.ts';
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
import { AlertHolder, type CAlertConfig } from '@/lib/dialogs/holders';
import type { CancelResult, Task } from '@/lib/records/task.ts';
import { TrackFirebaseAnalytics, trackingCleverTapTaskCanceled } from '@/lib/reports/trackers';
import { isTaskConfirmed, isTaskPosted } from '@/lib/rules/serviceRules';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import type { TextKey } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { getFinancialAccount } from '@/state/payments/wallet';
import { getUserInfo } from '@/state/session/appData';
import type { AppThunk } from '@/state/store';
import { changeTask, refreshTasks } from './activity';
import { isUnpaid } from './task';

type CancelledTask = Pick<
  Task,
  '_id' | 'status' | 'date' | 'acceptedTasker' | 'isPrepayTask' | 'payment' | 'subscriptionId'
>;

/** What a customer may give as the reason; each is the key of its text, too. */
export function cancelReasons(task: CancelledTask, now = Date.now()): TextKey[] {
  if (isUnpaid(task)) return [CANCELATION_REASON_PAYMENT_FAILED];
  const reasons: TextKey[] = [
    CANCELLATION_REASON_BUSY,
    CANCELLATION_REASON_WRONG_DATE,
    CANCELLATION_REASON_DO_NOT_NEED,
  ];
  if (isTaskPosted(task.status)) reasons.push(CANCELLATION_REASON_NO_TASKER_ACCEPT);
  // Of a team somebody always comes.
  const isTeam = task.acceptedTasker?.some(({ isLeader }) => isLeader);
  if (isTaskConfirmed(task.status) && !isTeam) {
    if (Date.parse(task.date) <= now) reasons.push(CANCELLATION_REASON_TASKER_NOT_COME);
    reasons.push(CANCELLATION_REASON_TASKER_NOT_COME_WITH_ANNOUCEMENT);
  }
  return reasons;
}

const TIME_FOR_ANOTHER = 120 * 60_000;

/** Whether somebody else can still be found for a tasker who has called off. A visit of a subscription can only end. */
export const canFindAnother = (task: CancelledTask, reason: string, now = Date.now()): boolean =>
  reason === CANCELLATION_REASON_TASKER_NOT_COME_WITH_ANNOUCEMENT &&
  !task.subscriptionId &&
  Date.parse(task.date) > now + TIME_FOR_ANOTHER;

const REFUSALS: Readonly<Record<string, TextKey | undefined>> = {
  CanNotCancelTask: 'NOT_CANCEL_TASK_WITH_REASON',
  TASK_WAS_DONE: 'ASKER_TASK_CARD_CANCEL_TASK_ERROR_DONE',
  CAN_NOT_CANCEL_MORE_TASK: 'CAN_NOT_CANCEL_MORE_TASK',
  'Is-Changed-To-Posted': 'CANCELED_TASK_CHANGE_TO_POSTED',
  LimitCancelTaskSubscription: 'CAN_NOT_CANCEL_TASK',
  'Cancelled-Task-Change-To-Posted': 'CANCELED_TASK_CHANGE_TO_POSTED',
  TaskerAcceptedWhileCancel: 'NOTIFICATION_MESSAGE_TASKER_ACCEPT',
  BOOKING_DONE_ALREADY: 'ASKER_TASK_CARD_CANCEL_TASK_ERROR_DONE',
  TASK_DONE_ALREADY: 'ASKER_TASK_CARD_CANCEL_TASK_ERROR_DONE',
};

const say = (config: CAlertConfig): void =>
  AlertHolder.getAlert()?.open({ title: 'DIALOG_TITLE_INFORMATION', actions: [{ text: 'CLOSE' }], ...config }, true);

/** Fee and refund, in a sentence. */
const outcomeOf =
  (task: Task, { cancelFee, refund, refundIn = '', isChangedToPosted }: CancelResult): AppThunk<CAlertConfig> =>
  (_dispatch, getState) => {
    if (isChangedToPosted) return { message: 'CANCELED_TASK_CHANGE_TO_POSTED' };
    const { settings } = getState().app;
    const fee = formatMoney(cancelFee);
    const currency = getCurrency(settings, 2);
    if (!refund) return { message: { text: 'TASK_CANCEL_RESULT', params: { fee, currency } } };
    return {
      message: {
        text: TASK_CANCEL_RESULT_WITH_PREPAYMENT[task.isoCode ?? ISO_CODE.VN],
        params: {
          fee,
          refund: formatMoney(refund),
          currency,
          refundIn,
          supportPhone: settings?.settingSystem.supportPhone ?? '',
          zaloOA: SOCIAL_VINDARO_LINK.ZALO.VN,
        },
      },
    };
  };

/** A cancelled visit of a weekly schedule: the others may not be wanted any more either. */
function askToStopSchedule(taskId: string, goOn: () => void): void {
  let isToStop = false;
  const stop = async () => {
    const result = await withLoading(() => activeTaskScheduleByTaskId({ taskId, isActive: false }));
    if (result.isSuccess) goOn();
    else say({ title: 'DIALOG_TITLE_ERROR', message: 'ERROR_TRY_AGAIN', onClose: goOn });
  };
  say({
    message: 'CANCEL_TASK_ASK_CANCEL_SCHEDULE',
    actions: [
      { text: 'CLOSE', style: 'cancel' },
      {
        text: 'OK',
        onPress: () => {
          isToStop = true;
        },
      },
    ],
    onClose: () => (isToStop ? void stop() : goOn()),
  });
}

interface Cancellation {
  task: Task;
  reason: string;
  /** Somebody else is to come instead. */
  isRebooking?: boolean;
  /** The customer has read how it went, and the task is no more what it was. */
  onEnd: () => void;
}

/** Cancels, says what it cost and what comes back, and brings balance and lists up to date. */
export const cancelBookedTask =
  ({ task, reason, isRebooking, onEnd }: Cancellation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await withLoading(() =>
      task.subscriptionId ? cancelTaskSubscription(task._id, reason) : cancelTask(task._id, reason, isRebooking),
    );
    if (!result.isSuccess) {
      refreshTasks();
      const code = String(result.error?.code);
      const isOver = code === RESULT_CANCEL_KEY.BOOKING_DONE_ALREADY;
      say({
        title: 'DIALOG_TITLE_ERROR',
        message: REFUSALS[code] ?? 'ERROR_TRY_AGAIN',
        onClose: isOver ? onEnd : undefined,
      });
      return;
    }
    const reopened = { status: TASK_STATUS.POSTED, acceptedTasker: undefined };
    changeTask(task._id, result.data.isChangedToPosted ? reopened : { status: TASK_STATUS.CANCELED });
    const { user, configSpecialPreBooking } = getState().app;
    trackingCleverTapTaskCanceled(user?.taskDone, task, reason, configSpecialPreBooking?.name);
    TrackFirebaseAnalytics.taskCanceled(task.service._id, user?.taskDone);
    void dispatch(getUserInfo());
    if (result.data.refund) void dispatch(getFinancialAccount());

    const tellOutcome = () => say({ ...dispatch(outcomeOf(task, result.data)), onClose: onEnd });
    if (result.data.isAskingCancelSchedule) askToStopSchedule(task._id, tellOutcome);
    else tellOutcome();
  };
