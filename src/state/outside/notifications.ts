/*
 * Turns the backend's notification messages into what the customer sees. A raw message is first
 * checked and narrowed to known fields. One that reports a payment goes to `hearOf` and is shown
 * here only if that does not take it; other messages show at once, as a dialog or as a banner that
 * leads to a screen when tapped. Survey messages only reach the store. `catchUp` instead reloads
 * data without needing a message.
 */
import { Vibration } from 'react-native';
import { MESSAGES } from '@/lib/constants/messages.ts';
import { ask, closeDialogs, tell } from '@/lib/dialogs/dialogs';
import { DropDownHolder } from '@/lib/dialogs/holders';
import { closeScreens, go, goBackTo } from '@/lib/navigation';
import { isNews } from '@/lib/news';
import type { NotificationSocketMessage } from '@/lib/records/shell.ts';
import { isRecord } from '@/lib/tools/objects';
import { getTextWithLocale, translate } from '@/lib/translations';
import { setSurveyDataAction } from '@/state/app/app';
import { getPaymentCardList } from '@/state/payments/cards';
import type { PaymentFlow } from '@/state/payments/gateways';
import { hearOf } from '@/state/payments/outcomes';
import { getFinancialAccount } from '@/state/payments/wallet';
import { getUserInfo } from '@/state/session/appData';
import { logout } from '@/state/session/auth';
import type { AppThunk } from '@/state/store';
import { refreshPlans } from '@/state/tasks/activity';

type Data = NonNullable<NotificationSocketMessage['data']>;

interface Notification {
  type: number;
  data: Data;
}

/**
 * Nothing is converted: a `topUpValue` of 50 stays, while '50' becomes undefined and is dropped.
 */
const as = (type: string) => (value: unknown) => (typeof value === type ? value : undefined);
/** What a record has in words; nothing without any. */
function asTexts(value: unknown): unknown {
  // Empty texts go too: { en: 'Paid', vi: '' } becomes { en: 'Paid' }, and { vi: '' } becomes
  // undefined, so the default content can step in.
  const texts = isRecord(value) ? Object.entries(value).filter(([, text]) => text && typeof text === 'string') : [];
  return texts.length > 0 ? Object.fromEntries(texts) : undefined;
}

/**
 * The type demands a reader for each key of `Data`, so a new field does not compile until it has
 * one. Fields without a reader never get through.
 */
const FIELDS: Readonly<Record<keyof Data, (value: unknown) => unknown>> = {
  taskId: as('string'),
  isPrepayTask: as('boolean'),
  success: as('boolean'),
  comboVoucherId: as('string'),
  cardId: as('string'),
  subscriptionId: as('string'),
  topUpValue: as('number'),
  title: asTexts,
  content: asTexts,
  reward: (value) => (isRecord(value) ? value : undefined),
  data: asTexts,
};

/** The message if it is one and meant for this customer, with what its fields have of the kind that they should be. */
function readNotification(message: unknown, userId: string | undefined): Notification | null {
  if (!userId || !isRecord(message) || !isRecord(message.data)) return null;
  const { messageTo, value, data } = message;
  // A string has `includes` as well and would match on a mere part of it, so only a list counts.
  if (!Array.isArray(messageTo) || !messageTo.includes(userId)) return null;
  const fields = Object.entries(FIELDS).map(([name, read]) => [name, read(data[name])]);
  // A value that is no number becomes NaN, which equals no type; the message is then handled by
  // its fields alone. Unfit fields are left out altogether.
  return { type: Number(value), data: Object.fromEntries(fields.filter(([, field]) => field !== undefined)) };
}

const isAlert = ({ type, data }: Notification): boolean =>
  type === MESSAGES.WALLET.type ||
  type === MESSAGES.BLOCKED.type ||
  (type === MESSAGES.PREPAYMENT.type && Boolean(data.taskId && data.isPrepayTask));

/** To the screen of the event. */
function navigateFromSocketMessage({ type, data }: Notification): void {
  // The order decides. A prepaid task has a `taskId` too, so it must be asked for before the plain
  // task, and a wallet message with a `cardId` leads to the cards. Where nothing fits, the
  // customer stays put.
  if (data.taskId && data.isPrepayTask) go('Tab_Activity', { screen: 'Tab_Upcoming' });
  else if (data.taskId) go('TaskDetail', { taskId: data.taskId });
  else if (type === MESSAGES.SUBSCRIPTION.type || data.subscriptionId)
    go('Tab_Activity', { screen: 'Tab_Subscription' });
  else if (data.cardId) goBackTo('UserZupay', { screen: 'Tab_CardList' });
  else if (type === MESSAGES.WALLET.type) goBackTo('UserZupay');
}

const VIBRATION = 500;

const showAlert =
  (notification: Notification): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { type, data } = notification;
    const { taskId, subscriptionId, topUpValue, title } = data;
    // Compared with undefined, so an amount of 0 still counts as a top-up.
    const { content = topUpValue === undefined ? 'MESSAGE_FROM_VINDARO' : 'NOTIFICATION_MESSAGE_ADD_MONEY' } = data;
    closeDialogs();
    // With nothing to open, the message is only told, and the log-out of a blocked customer waits
    // until `tell` is done.
    if (topUpValue === undefined && !taskId && !subscriptionId) {
      await tell(content, { title });
      if (type === MESSAGES.BLOCKED.type) await dispatch(logout());
    } else if (await ask(content, { read: 'UNDERSTOOD' }, { title })) {
      navigateFromSocketMessage(notification);
    }
  };

const show =
  (notification: Notification): AppThunk =>
  (dispatch) => {
    const { type, data } = notification;
    // It is read out as it shows.
    isNews('notice', data.taskId ?? '');
    if (data.cardId) {
      // Back to where it was added: the cards, or a booking that waits to be paid.
      closeScreens('AddCard');
      void dispatch(getPaymentCardList());
    }
    if (data.subscriptionId) {
      closeDialogs();
      refreshPlans();
    }
    // An alert replaces the banner and its vibration. It starts after the dialogs were closed
    // above, which would otherwise close it again.
    if (isAlert(notification)) return void dispatch(showAlert(notification));
    // An empty text falls back to the general title as well, which `??` would not do.
    const title = getTextWithLocale(data.title) || translate('MESSAGE_FROM_VINDARO');
    const text = getTextWithLocale(data.content);
    const onTap = () => navigateFromSocketMessage(notification);
    DropDownHolder.getDropDown()?.alertWithType('success', title, text, { onTap, taskId: data.taskId, type });
    Vibration.vibrate(VIBRATION);
  };

/** What a message tells of a payment. It never says which one: that is found out in `outcomes.ts`. */
function newsOf({ type, data }: Notification): PaymentFlow | undefined {
  // The first match wins: a wallet message with a `comboVoucherId` is a COMBO_VOUCHER. Without
  // one, a `topUpValue` of 100 makes it a TOPUP with amount 100, and no value a RECHARGE.
  // Undefined means that no payment is known from it.
  const { taskId, comboVoucherId, subscriptionId, topUpValue: amount } = data;
  if (taskId && data.isPrepayTask) return { type: 'POST_TASK', taskId };
  if (subscriptionId || type === MESSAGES.SUBSCRIPTION.type) return { type: 'SUBSCRIPTION', subscriptionId };
  if (comboVoucherId) return { type: 'COMBO_VOUCHER', comboVoucherId };
  if (type !== MESSAGES.WALLET.type) return undefined;
  return amount === undefined ? { type: 'RECHARGE' } : { type: 'TOPUP', amount };
}

const showOutcome =
  (notification: Notification, isPaid: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const news = newsOf(notification);
    // Without news `hearOf` is not asked at all, and the message shows like any other.
    if (!news || !(await dispatch(hearOf(news, isPaid)))) dispatch(show(notification));
  };

/** Answers to what the backend tells a customer while the app is open. */
export const handleSocketMessage =
  (message: unknown): AppThunk =>
  (dispatch, getState) => {
    // The customer is read anew for each message, so after a change of account it is measured
    // against the present one.
    const notification = readNotification(message, getState().app.user?._id);
    if (!notification) return;
    const { type, data } = notification;
    // Comes before the branches, so the account is reloaded whether the payment succeeded, failed
    // or is not mentioned.
    if (type === MESSAGES.WALLET.type) void dispatch(getFinancialAccount());
    if (type === MESSAGES.SURVEY.type) {
      // A survey without an id is dropped and not shown.
      const surveyId = data.data?.surveyId;
      if (surveyId) dispatch(setSurveyDataAction({ surveyId, reward: data.reward }));
    } else if (data.success === undefined && !data.comboVoucherId) {
      dispatch(show(notification));
    } else {
      // Messages about vouchers always report a payment. If `success` is missing, it failed, because servers leave out `false`.
      void dispatch(showOutcome(notification, data.success === true));
    }
  };

/** What the backend may have told while nobody listened. */
export const catchUp = (): AppThunk => (dispatch) => {
  // None of these waits for another, so a slow answer holds up nothing else.
  void dispatch(getUserInfo());
  void dispatch(getFinancialAccount());
  void dispatch(getPaymentCardList());
  refreshPlans();
};
