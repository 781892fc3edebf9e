import { Vibration } from 'react-native';
import { cancelPrepaymentAPI } from '@/api/prepayment';
import { TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { ask, closeDialogs, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { DropDownHolder } from '@/lib/dialogs/holders';
import { closeScreens, currentScreen, go, goBackTo, goHome, type ScreenName } from '@/lib/navigation';
import type { NotificationSocketMessage } from '@/lib/records/shell.ts';
import { getTextWithLocale, translate } from '@/lib/translations';
import { setSurveyDataAction, withLoading } from '@/state/app/app';
import { getPaymentCardList } from '@/state/payments/cards';
import { PAYMENT_SCREENS } from '@/state/payments/gateways';
import { isNews, OWN_MONEY } from '@/state/payments/outcomes';
import { handlePrepayment } from '@/state/payments/prepayment';
import { getFinancialAccount } from '@/state/payments/wallet';
import { getUserInfo } from '@/state/session/appData';
import { logout } from '@/state/session/auth';
import type { AppThunk } from '@/state/store';
import { getDataSubscription } from '@/state/tasks/activity';

/** What a message is about, by the number that it comes with. */
export const NOTIFICATION_SOCKET_TYPE = {
  BLOCKED: 7,
  PREPAYMENT: TYPE_OF_PAYMENT.PREPAYMENT,
  FINANCIAL: 29,
  SURVEY: 31,
  TASK: 34,
  COMBO_VOUCHER: 35,
  SUBSCRIPTION: 36,
} as const;

type Data = NonNullable<NotificationSocketMessage['data']>;

interface Notification {
  type: number;
  data: Data;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const is = (type: string) => (value: unknown) => typeof value === type;
const isTexts = (value: unknown) => isRecord(value) && Object.values(value).every(is('string'));

const FIELDS: Readonly<Record<keyof Data, (value: unknown) => boolean>> = {
  taskId: is('string'),
  isPrepayTask: is('boolean'),
  success: is('boolean'),
  comboVoucherId: is('string'),
  cardId: is('string'),
  subscriptionId: is('string'),
  topUpValue: is('number'),
  title: isTexts,
  content: isTexts,
  reward: isRecord,
  data: isTexts,
};

/** The message if it is one and meant for this customer. Fields of another kind than they should be are left out. */
function readNotification(message: unknown, userId: string | undefined): Notification | null {
  if (!userId || !isRecord(message) || !isRecord(message.data)) return null;
  const { messageTo, value, data } = message;
  if (!Array.isArray(messageTo) || !messageTo.includes(userId)) return null;
  const sound = Object.entries(FIELDS).filter(([name, isSound]) => isSound(data[name]));
  return { type: Number(value), data: Object.fromEntries(sound.map(([name]) => [name, data[name]])) };
}

const isPrepaymentResult = ({ type, data }: Notification): boolean =>
  type === NOTIFICATION_SOCKET_TYPE.PREPAYMENT && Boolean(data.taskId && data.isPrepayTask);

const isAlert = (notification: Notification): boolean =>
  notification.type === NOTIFICATION_SOCKET_TYPE.FINANCIAL ||
  notification.type === NOTIFICATION_SOCKET_TYPE.BLOCKED ||
  isPrepaymentResult(notification);

/** The screen on which the customer has paid, or another socket, may have told it before. */
function isToldPayment({ type, data }: Notification): boolean {
  const { success, comboVoucherId, taskId, topUpValue } = data;
  if (success === undefined) return false;
  const ofTask = type === NOTIFICATION_SOCKET_TYPE.PREPAYMENT ? taskId : undefined;
  const id = comboVoucherId ?? ofTask ?? (topUpValue === undefined ? undefined : OWN_MONEY);
  return id !== undefined && !isNews(id, success);
}

/** To the screen of the event. */
function navigateFromSocketMessage({ type, data }: Notification): void {
  if (data.taskId && data.isPrepayTask) go('Tab_Activity', { screen: 'Tab_Upcoming' });
  else if (data.taskId) go('TaskDetail', { taskId: data.taskId });
  else if (type === NOTIFICATION_SOCKET_TYPE.SUBSCRIPTION || data.subscriptionId)
    go('Tab_Activity', { screen: 'Tab_Subscription' });
  else if (type === NOTIFICATION_SOCKET_TYPE.FINANCIAL) goBackTo('UserZupay');
}

async function cancelPrepayment(taskId: string): Promise<void> {
  goHome();
  const result = await withLoading(() => cancelPrepaymentAPI({ taskId }));
  if (!result.isSuccess) await handleError(result.error);
}

/** The screens of a payment have nothing more to say once its outcome is there. */
function leavePayment({ success, topUpValue }: Data): void {
  if (success === undefined) return;
  const screens: ScreenName[] = [...PAYMENT_SCREENS, ...(topUpValue === undefined ? [] : (['TopUp'] as const))];
  if (screens.some((name) => name === currentScreen()?.name)) closeScreens(...screens);
}

const VIBRATION = 500;

const showAlert =
  (notification: Notification): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { type, data } = notification;
    const { taskId, subscriptionId, topUpValue, title, content = {} } = data;
    closeDialogs();
    if (topUpValue === undefined && !taskId && !subscriptionId) {
      await tell(content, { title });
      if (type === NOTIFICATION_SOCKET_TYPE.BLOCKED) await dispatch(logout());
      return;
    }
    leavePayment(data);
    if (!taskId || !data.isPrepayTask || data.success !== false) {
      if (await ask(content, { read: 'UNDERSTOOD' }, { title })) navigateFromSocketMessage(notification);
      return;
    }
    const answers = { cancel: 'CANCEL_PAYMENT', pay: 'OUTSTANDING_PAYMENT_REPAY_LABEL' } as const;
    const answer = await ask(content, answers, { title });
    if (answer === 'cancel') await cancelPrepayment(taskId);
    if (answer === 'pay') await dispatch(handlePrepayment(taskId));
  };

/** Answers to what the backend tells a customer while the app is open. */
export const handleSocketMessage =
  (message: unknown): AppThunk =>
  (dispatch, getState) => {
    const notification = readNotification(message, getState().app.user?._id);
    if (!notification) return;
    const { type, data } = notification;
    if (type === NOTIFICATION_SOCKET_TYPE.FINANCIAL) void dispatch(getFinancialAccount());
    if (isToldPayment(notification)) return;

    if (data.comboVoucherId) {
      go(data.success ? 'ComboVoucherPaymentSuccess' : 'ComboVoucherPaymentFailed', { payload: data });
    }
    if (data.cardId) {
      go('Tab_Account');
      go('UserZupay', { screen: 'Tab_CardList' });
    }
    if (data.subscriptionId) {
      closeDialogs();
      void dispatch(getDataSubscription());
    }
    if (type === NOTIFICATION_SOCKET_TYPE.SURVEY) {
      const surveyId = data.data?.surveyId;
      if (surveyId) dispatch(setSurveyDataAction({ surveyId, reward: data.reward }));
      return;
    }

    if (isAlert(notification)) {
      void dispatch(showAlert(notification));
      return;
    }
    const title = getTextWithLocale(data.title) || translate('MESSAGE_FROM_VINDARO');
    const text = getTextWithLocale(data.content);
    const onTap = () => navigateFromSocketMessage(notification);
    DropDownHolder.getDropDown()?.alertWithType('success', title, text, { onTap, taskId: data.taskId, type });
    Vibration.vibrate(VIBRATION);
  };

/** What the backend may have told while nobody listened. */
export const catchUp = (): AppThunk => (dispatch) => {
  void dispatch(getUserInfo());
  void dispatch(getFinancialAccount());
  void dispatch(getPaymentCardList());
  void dispatch(getDataSubscription());
};
