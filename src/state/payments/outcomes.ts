import { getComboVoucherDetail, getListComboVoucherTransactionHistoriesAPI } from '@/api/comboVouchers';
import { getOutstandingPaymentDebt } from '@/api/debts';
import { cancelPrepaymentAPI } from '@/api/prepayment';
import { getTaskSubscription } from '@/api/subscriptions';
import { getTaskUpComming, getTaskWithTaskId } from '@/api/tasks';
import { getFinancialTransaction } from '@/api/wallet';
import { markStale } from '@/lib/backend/answers';
import { endIntents } from '@/lib/backend/intents';
import { PAYMENT_METHOD, readTopUpMethod, STATUS_OF_PREPAYMENT } from '@/lib/constants/payments.ts';
import { ask, closeDialogs, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { closeThose, currentScreen, go, goHome } from '@/lib/navigation';
import { currencyOf } from '@/lib/taskCountry';
import { getCurrency, getFinalCost, writeMoney } from '@/lib/tools/money';
import type { PlainKey } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import type { AppThunk } from '@/state/store';
import {
  type BegunPayment,
  begunPayment,
  begunPayments,
  changePayment,
  isPaidOnce,
  rememberPayment,
  subjectOf,
} from './begun';
import type { PaymentFlow, PaymentUse } from './gateways';
import { getFinancialAccount } from './wallet';

// How payments end. Word comes from the provider's page or app, from two sockets, and from the backend when it is asked;
// some of it late, some twice, and most of it without saying which payment it is about. All of it is handed in here, and
// only from here the customer learns of it: once for each payment, paid wins over refused, and what is under way for
// another payment goes on.

// --- Asking -----------------------------------------------------------------------------------------------------

/** `unpaid`: still open or refused. Undefined: nobody can say. */
type Standing = 'paid' | 'refused' | 'open' | 'unpaid' | undefined;

const SENSIBLE = 20;
/** The phone's and the backend's, at most. */
const CLOCKS_DIFFER_BY = 3_600_000;

/** The history names the provider where several banks and cards share one. */
const PROVIDERS: Readonly<Record<string, string>> = {
  ADYEN: PAYMENT_METHOD.card,
  VTC_PAY: PAYMENT_METHOD.bankTransfer,
};

interface TopUp {
  _id: string;
  amount: number;
  date: string;
  /** Empty where the history doesn't name the payment method. */
  method: string;
}

/** The latest first. */
async function findTopUps(): Promise<TopUp[] | undefined> {
  const { data } = await getFinancialTransaction(1, SENSIBLE);
  return data?.flatMap(({ _id, amount, date, source }) => {
    const method = readTopUpMethod(source.name);
    return method === undefined ? [] : [{ _id, amount, date, method: PROVIDERS[method] ?? method }];
  });
}

/** Whether a top-up in the history can be the result of this payment. */
const canResultFrom = (payment: BegunPayment) => (topUp: TopUp) =>
  topUp.amount === payment.amount &&
  (!topUp.method || topUp.method === payment.method) &&
  (payment.before ? !payment.before.includes(topUp._id) : Date.parse(topUp.date) > payment.since - CLOCKS_DIFFER_BY);

async function findVoucherPayments() {
  const { data } = await getListComboVoucherTransactionHistoriesAPI();
  return data && [...data].sort((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt));
}

/** What has ended by now, where a payment can only be told from others by being new. */
const ENDED: { [Use in PaymentUse]?: () => Promise<readonly { _id: string }[] | undefined> } = {
  TOPUP: findTopUps,
  COMBO_VOUCHER: async () => (await findVoucherPayments())?.filter(({ status }) => status !== 'WAITING'),
};

const QUESTIONS: Record<PaymentUse, (one: BegunPayment, all: readonly BegunPayment[]) => Promise<Standing>> = {
  async POST_TASK({ taskId = '' }) {
    const { data } = await getTaskWithTaskId(taskId);
    if (data?.payment?.status === STATUS_OF_PREPAYMENT.paid) return 'paid';
    if (data?.payment?.status === STATUS_OF_PREPAYMENT.error) return 'refused';
    return data ? 'open' : undefined;
  },
  async SUBSCRIPTION({ subscriptionId }) {
    const { data } = await getTaskSubscription();
    const status = data?.find(({ _id }) => _id === subscriptionId)?.status;
    return status && (status === 'ACTIVE' || status === 'DONE' ? 'paid' : 'unpaid');
  },
  async RECHARGE({ debtId }) {
    const { data } = await getOutstandingPaymentDebt();
    return data && (data.some(({ _id }) => _id === debtId) ? 'unpaid' : 'paid');
  },
  async TOPUP(payment, all) {
    let topUps = await findTopUps();
    if (!topUps) return undefined;
    // Each payment that is known to be paid accounts for one top-up: the earliest that fits, a named method first.
    for (const paid of all.filter(({ type, isPaid }) => type === 'TOPUP' && isPaid)) {
      const results: TopUp[] = topUps.filter(canResultFrom(paid));
      const result = results.findLast(({ method }) => method) ?? results.at(-1);
      topUps = topUps.filter((topUp) => topUp !== result);
    }
    if (!topUps.some(canResultFrom(payment))) return 'unpaid';
    // The app was offline when the payment began: a recent top-up may be this one or an earlier one.
    return payment.before ? 'paid' : undefined;
  },
  async COMBO_VOUCHER({ comboVoucherId = '', before }) {
    const [payments, { data: combo }] = await Promise.all([
      findVoucherPayments(),
      getComboVoucherDetail(comboVoucherId),
    ]);
    // Malaysia keeps no history of them.
    if (!before || !payments || !combo) return undefined;
    const own = payments.filter(({ _id, title }) => !before.includes(_id) && title.en === combo.title.en);
    if (own.some(({ status }) => status === 'PAID')) return 'paid';
    return own[0]?.status === 'FAILED' ? 'refused' : 'open';
  },
};

const askHow =
  (one: BegunPayment): AppThunk<Promise<Standing>> =>
  (_dispatch, getState) =>
    QUESTIONS[one.type](one, begunPayments(getState()));

/** A payment begins, and its outcome is news. The answer goes along to the pages on which it is paid. */
export const beginPayment =
  (flow: PaymentFlow): AppThunk<PaymentFlow & { paymentId: string }> =>
  (dispatch) => {
    const { paymentId } = dispatch(rememberPayment(flow, currentScreen()?.key));
    void ENDED[flow.type]?.().then((list) => {
      if (list) dispatch(changePayment(paymentId, { before: list.map(({ _id }) => _id) }));
    });
    return { ...flow, paymentId };
  };

// --- Telling ----------------------------------------------------------------------------------------------------

const TEXTS: Record<PaymentUse, { name: PlainKey; paid?: PlainKey; refused?: PlainKey; review?: PlainKey }> = {
  POST_TASK: { name: 'FAS_TASK' },
  COMBO_VOUCHER: { name: 'FAS_COMBO_VOUCHER' },
  TOPUP: {
    name: 'FAS_TOP_UP_CREDIT',
    paid: 'TOP_UP_PAYMENT_SUCCESS',
    refused: 'TOP_UP_PAYMENT_FAILED',
    review: 'TOP_UP_PAYMENT_IN_REVIEW',
  },
  RECHARGE: {
    name: 'FAS_PAY_OUTSTANDING',
    paid: 'OUTSTANDING_VTC_PAYMENT_SUCCESS',
    refused: 'OUTSTANDING_VTC_PAYMENT_FAILED',
    review: 'OUTSTANDING_VTC_PAYMENT_IN_REVIEW',
  },
  SUBSCRIPTION: {
    name: 'FAS_PAY_PURCHASE_ORDER',
    paid: 'SUBSCRIPTION_VTC_PAYMENT_SUCCESS',
    refused: 'SUBSCRIPTION_VTC_PAYMENT_FAILED',
    review: 'SUBSCRIPTION_VTC_PAYMENT_IN_REVIEW',
  },
};

/** What shows as unpaid may be paid by now, and the other way round. */
function refreshUnpaid(): void {
  markStale(getTaskUpComming);
  markStale(getTaskWithTaskId);
  markStale(getTaskSubscription);
  markStale(getOutstandingPaymentDebt);
}

/** Another try, with the same method or another one. */
export function payTaskAgain(taskId: string, isPaymentFailed: boolean): void {
  goHome();
  go('RepayDetail', { taskId, isPaymentFailed });
}

async function tellOfTask(taskId: string, isPaid: boolean, about: string): Promise<void> {
  if (isPaid) {
    const answer = await ask(
      'PREPAYMENT.CONTENT_PAYMENT_SUCCESS',
      { look: 'MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK' },
      {
        title: 'PREPAYMENT.PAYMENT_SUCCESS',
        picture: 'imgPaymentSuccess',
        closesAfter: 10,
        testID: 'paymentSuccess',
      },
    );
    if (answer) go('Tab_Activity', { screen: 'Tab_Upcoming' });
    return;
  }
  const answer = await ask(
    'PREPAYMENT.CONTENT_PAYMENT_FAILED',
    {
      cancel: 'FAS_CANCEL_TASK',
      later: 'PREPAYMENT.NO_THANKS',
      pay: { text: 'PREPAYMENT.REPAY', testID: 'btnPayAgain' },
    },
    { title: 'PREPAYMENT.PAYMENT_FAILED', picture: 'imgPaymentFailed', about },
  );
  if (answer === 'cancel') {
    const result = await withLoading(() => cancelPrepaymentAPI({ taskId }));
    refreshUnpaid();
    if (!result.isSuccess) await handleError(result.error);
  }
  if (answer === 'pay') payTaskAgain(taskId, true);
}

const WORDS = ['PREPAYMENT.PAYMENT_SUCCESS', 'TRANSACTION_REJECTED'] as const;
const WORDS_WITH_AMOUNT = ['PAYMENT_ARRIVED', 'PAYMENT_REFUSED'] as const;

/**
 * The customer is at something else by now: a sentence about what and how much, and nothing that leads away from there.
 * `isOneOf`: nobody knows which of several payments it is about, and none of them may be paid again for that.
 */
const tellInPassing =
  ({ type, taskId, amount, currency }: PaymentFlow, isPaid: boolean, isOneOf = false): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const task = taskId ? (await getTaskWithTaskId(taskId)).data : undefined;
    const cost = amount ?? (task && getFinalCost(task));
    const sign = task ? currencyOf(task).sign : currency || getCurrency(getState().app.settings, 2);
    const values = { amount: writeMoney(cost, sign) };
    const title = task?.service?.text ?? TEXTS[type].name;
    const [arrived, refused] = cost === undefined ? WORDS : WORDS_WITH_AMOUNT;
    const words = [isPaid ? arrived : refused, ...(isOneOf && !isPaid ? ['PAYMENT_OTHER_OPEN' as const] : [])];
    const look = taskId ? 'MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK' : undefined;
    const answer = await ask(words, { look, read: 'UNDERSTOOD' }, { title, values });
    if (answer === 'look' && taskId) go(isPaid ? 'TaskDetail' : 'RepayDetail', { taskId });
  };

const belongsTo =
  (paymentId: string) =>
  ({ params }: { params?: object }): boolean =>
    (params as PaymentFlow | undefined)?.paymentId === paymentId;

const tellOutcome =
  (one: BegunPayment, isPaid: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { type, paymentId, taskId, comboVoucherId } = one;
    const here = currentScreen();
    const isElsewhere = here && here.key !== one.from && !belongsTo(paymentId)(here);
    closeDialogs(paymentId);
    closeThose(belongsTo(paymentId));
    if (isElsewhere) return dispatch(tellInPassing(one, isPaid));
    if (taskId) return tellOfTask(taskId, isPaid, paymentId);
    if (comboVoucherId) {
      const payload = { comboVoucherId, success: isPaid };
      return go(isPaid ? 'ComboVoucherPaymentSuccess' : 'ComboVoucherPaymentFailed', { payload });
    }
    const text = TEXTS[type][isPaid ? 'paid' : 'refused'];
    if (text) await tell(text);
  };

// --- Hearing ----------------------------------------------------------------------------------------------------

/** Where each begins: the same may be paid again once its outcome is known. */
const PATHS: Record<PaymentUse, string> = {
  POST_TASK: 'prepay',
  TOPUP: 'top-up-credit',
  RECHARGE: 'recharge-payment',
  COMBO_VOUCHER: 'pay-combo-voucher',
  SUBSCRIPTION: 'subscription',
};

/** How a payment has ended. `say` is for those who tell it themselves. */
export const settlePayment =
  (paymentId: string | undefined, isPaid: boolean, say?: () => unknown): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const one = begunPayment(paymentId)(getState());
    if (!one || one.isPaid || one.isPaid === isPaid) return;
    dispatch(changePayment(one.paymentId, { isPaid, toldAt: Date.now() }));
    endIntents(PATHS[one.type], subjectOf(one) ?? one.amount);
    if (isPaid) void dispatch(getFinancialAccount());
    refreshUnpaid();
    await (say ? say() : dispatch(tellOutcome(one, isPaid)));
  };

/** Whether it has been paid meanwhile, and nobody has said so; its caller does. */
export const isPaidByNow =
  (paymentId: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const one = begunPayment(paymentId)(getState());
    const isPaid = one !== undefined && !one.isPaid && (await dispatch(askHow(one))) === 'paid';
    if (isPaid) await dispatch(settlePayment(paymentId, true, () => {}));
    return isPaid;
  };

/** The customer goes on with a payment that was refused. */
export const payOn =
  ({ paymentId = '' }: PaymentFlow): AppThunk =>
  (dispatch, getState) => {
    if (begunPayment(paymentId)(getState())?.isPaid === false)
      dispatch(changePayment(paymentId, { isPaid: undefined, isPending: false }));
  };

/** The customer has done all there is to do; the outcome follows, unless it came first. */
export const waitForOutcome =
  ({ type, paymentId = '' }: PaymentFlow, text = TEXTS[type].review): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const one = begunPayment(paymentId)(getState());
    if (!text || one?.isPaid !== undefined) return;
    closeThose(belongsTo(paymentId));
    await tell(text, { about: paymentId });
  };

/** The customer has paid, and a bank or provider has yet to approve it. Until then, forms don't offer to pay again. */
export const awaitApproval =
  (flow: PaymentFlow, text?: PlainKey): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(changePayment(flow.paymentId ?? '', { isPending: true }));
    void dispatch(getFinancialAccount());
    await dispatch(waitForOutcome(flow, text));
  };

/** What may have ended while nobody listened: of one payment, or of all. True where something has. */
export const askForOutcomes =
  (paymentId?: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isMeant = (one: BegunPayment) =>
      one.isPaid === undefined && (paymentId === undefined || one.paymentId === paymentId);
    let hasEnded = false;
    for (const one of begunPayments(getState()).filter(isMeant).reverse()) {
      const standing = await dispatch(askHow(one));
      if (standing === 'paid' || standing === 'refused') {
        hasEnded = true;
        void dispatch(settlePayment(one.paymentId, standing === 'paid'));
      }
    }
    return hasEnded;
  };

/** So long a message may repeat what the customer has been told already. */
const REPEATED_WITHIN = 60_000;

/**
 * A message. It names what was paid, or an amount at most, and never which payment: where several may be meant, the backend
 * says how things stand. False where none is meant, and the message has to speak for itself.
 */
export const hearOf =
  (news: PaymentFlow, isPaid: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const subject = subjectOf(news);
    const isFresh = ({ isPaid: was, toldAt = 0 }: BegunPayment) =>
      was === undefined || Date.now() - toldAt < REPEATED_WITHIN;
    let known = begunPayments(getState()).filter((one) => {
      if (one.type !== news.type) return false;
      if (subject !== undefined) return subjectOf(one) === subject;
      return isFresh(one) && (news.amount === undefined || one.amount === news.amount);
    });
    if (known.length === 0) {
      if (subject === undefined) return false;
      // Begun on another phone.
      known = [dispatch(rememberPayment(news))];
    }
    // Other news about money looks just like that of an unpaid amount.
    const isOther = news.type === 'RECHARGE' && isPaid;
    let isDoubtful = false;
    const isSure = subject !== undefined && isPaid && isPaidOnce(news);
    const isOnly = known.length === 1 && !known[0]?.isFurther && !isOther;
    for (const one of known.filter((other) => !other.isPaid && other.isPaid !== isPaid).reverse()) {
      const said = isPaid ? 'paid' : 'refused';
      const standing = isSure || isOnly ? said : await dispatch(askHow(one));
      // Where there is no history of what can be bought again, the message is believed.
      if (standing === said || (standing === undefined && subject !== undefined && isPaid)) {
        await dispatch(settlePayment(one.paymentId, isPaid));
        return true;
      }
      isDoubtful ||= standing !== 'open';
    }
    if (isOther && isDoubtful) return false;
    // It may as well repeat what the customer has just been told.
    const isRepeated = known.some((one) => one.isPaid === isPaid);
    if (isDoubtful && !isRepeated) await dispatch(tellInPassing(news, isPaid, true));
    return true;
  };
