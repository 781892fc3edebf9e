import { getComboVoucherDetail, getListComboVoucherTransactionHistoriesAPI } from '@/api/comboVouchers';
import { getOutstandingPaymentDebt } from '@/api/debts';
import { cancelPrepaymentAPI } from '@/api/prepayment';
import { getTaskSubscription } from '@/api/subscriptions';
import { getTaskWithTaskId } from '@/api/tasks';
import { getFinancialTransaction } from '@/api/wallet';
import { markStale } from '@/lib/backend/answers';
import { endIntents } from '@/lib/backend/intents';
import { STATUS_OF_PREPAYMENT } from '@/lib/constants/payments.ts';
import { ask, closeDialogs, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { closeScreens, currentScreen, go, goHome, type ScreenName } from '@/lib/navigation';
import type { PlainKey } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { sameCustomer } from '@/state/app/customer';
import type { AppThunk } from '@/state/store';
import { PAYMENT_SCREENS, type PaymentFlow, type PaymentUse } from './gateways';
import { getFinancialAccount } from './wallet';

// How payments end. Word comes from the provider's page or app, from two sockets, and from the backend when it is asked
// after the line was down; some of it late, some twice. All of it is handed in here, and only from here the customer
// learns of it: once for each try to pay, and paid wins over refused.

interface Try {
  flow: PaymentFlow;
  /** What had ended before: this one is none of these. Null where nobody can say. */
  before?: Promise<readonly string[] | null>;
  /** There was another one before: what is told late may be about that. */
  isFurther: boolean;
  since: number;
  isPaid?: boolean;
  toldAt?: number;
  /** A screen has told it, so a message of the backend will repeat it until then. */
  repeatedUntil?: number;
  isTheirs: () => boolean;
}

let tries: readonly Try[] = [];
const SENSIBLE = 20;
const REPEATED_WITHIN = 60_000;

/** Money for the wallet has none. */
const idOf = ({ taskId, comboVoucherId, subscriptionId, debtId }: PaymentFlow): string | undefined =>
  taskId ?? comboVoucherId ?? subscriptionId ?? debtId;

/** Where each begins: the same may be paid again once its outcome is known. */
const PATHS: Record<PaymentUse, string> = {
  POST_TASK: 'prepay',
  TOPUP: 'top-up-credit',
  RECHARGE: 'recharge-payment',
  COMBO_VOUCHER: 'pay-combo-voucher',
  SUBSCRIPTION: 'subscription',
};

/** Vouchers can be bought again; what is paid otherwise stays paid. */
const isPaidOnce = ({ type }: PaymentFlow): boolean => type !== 'COMBO_VOUCHER';

const triesFor = (flow: PaymentFlow): readonly Try[] =>
  tries.filter((one) => one.isTheirs() && one.flow.type === flow.type && idOf(one.flow) === idOf(flow));

/** Those that are there by now; null where nobody can say. */
async function findTopUps(): Promise<readonly { _id: string; amount: number }[] | null> {
  const { data } = await getFinancialTransaction(1, SENSIBLE);
  return data?.filter(({ type, source }) => type === 'D' && source.name.startsWith('TOP_UP')) ?? null;
}

async function findVoucherPayments() {
  const { data } = await getListComboVoucherTransactionHistoriesAPI();
  return data ? [...data].sort((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt)) : null;
}

/** What has ended by now, where a payment can only be told from others by being new. */
const ENDED: { [Use in PaymentUse]?: () => Promise<readonly { _id: string }[] | null | undefined> } = {
  TOPUP: findTopUps,
  COMBO_VOUCHER: async () => (await findVoucherPayments())?.filter(({ status }) => status !== 'WAITING'),
};

/** Asks the backend. Undefined: it is still open, or nobody can say. `said` is what a message claims. */
const QUESTIONS: { [Use in PaymentUse]?: (one: Try, said?: boolean) => Promise<boolean | undefined> } = {
  async POST_TASK({ flow: { taskId = '' } }) {
    const { data } = await getTaskWithTaskId(taskId);
    if (data?.payment?.status === STATUS_OF_PREPAYMENT.paid) return true;
    return data?.payment?.status === STATUS_OF_PREPAYMENT.error ? false : undefined;
  },
  async SUBSCRIPTION({ flow }) {
    const { data } = await getTaskSubscription();
    const status = data?.find(({ _id }) => _id === flow.subscriptionId)?.status;
    return status === 'ACTIVE' || status === 'DONE' || undefined;
  },
  async RECHARGE({ flow }) {
    const { data } = await getOutstandingPaymentDebt();
    return data?.every(({ _id }) => _id !== flow.debtId) || undefined;
  },
  async TOPUP({ flow: { amount }, before, since }) {
    const [known, now] = [await before, await findTopUps()];
    if (!known || !now) return undefined;
    const arrived = now.filter((one) => one.amount === amount && !known.includes(one._id));
    // The same amount may have been tried with several providers, and paid with one of them.
    const told = tries.filter(({ flow, isPaid, toldAt = 0 }) => {
      return flow.type === 'TOPUP' && flow.amount === amount && isPaid && toldAt >= since;
    });
    return arrived.length > told.length || undefined;
  },
  async COMBO_VOUCHER({ flow: { comboVoucherId = '' }, before }, said) {
    const [known, payments, { data: combo }] = await Promise.all([
      before,
      findVoucherPayments(),
      getComboVoucherDetail(comboVoucherId),
    ]);
    // Malaysia keeps no history of them.
    if (!known || !payments || !combo) return said;
    const own = payments.filter(({ _id, title }) => !known.includes(_id) && title.en === combo.title.en);
    if (own.some(({ status }) => status === 'PAID')) return true;
    return own[0]?.status === 'FAILED' ? false : undefined;
  },
};

/** A payment begins, and its outcome is news. Returns what takes it back. */
export function expectOutcome(flow: PaymentFlow): () => void {
  const earlier = idOf(flow) ? triesFor(flow) : [];
  if (isPaidOnce(flow) && earlier.some(({ isPaid }) => isPaid)) return () => {};
  const before = ENDED[flow.type]?.().then((list) => list?.map(({ _id }) => _id) ?? null);
  const one: Try = { flow, before, isFurther: earlier.length > 0, since: Date.now(), isTheirs: sameCustomer() };
  tries = [...tries.filter((other) => !earlier.includes(other)), one].slice(-SENSIBLE);
  return () => {
    tries = tries.filter((other) => other !== one);
  };
}

/** The customer goes on with a payment that was refused. */
export function expectAgain(flow: PaymentFlow): void {
  const last = triesFor(flow).at(-1);
  if (last?.isPaid === false) last.isPaid = undefined;
}

// --- Telling ----------------------------------------------------------------------------------------------------

const TEXTS: { [Use in PaymentUse]?: Record<'paid' | 'refused' | 'review', PlainKey> } = {
  TOPUP: {
    paid: 'TOP_UP_PAYMENT_SUCCESS',
    refused: 'TOP_UP_PAYMENT_FAILED',
    review: 'TOP_UP_PAYMENT_IN_REVIEW',
  },
  RECHARGE: {
    paid: 'OUTSTANDING_VTC_PAYMENT_SUCCESS',
    refused: 'OUTSTANDING_VTC_PAYMENT_FAILED',
    review: 'OUTSTANDING_VTC_PAYMENT_IN_REVIEW',
  },
  SUBSCRIPTION: {
    paid: 'SUBSCRIPTION_VTC_PAYMENT_SUCCESS',
    refused: 'SUBSCRIPTION_VTC_PAYMENT_FAILED',
    review: 'SUBSCRIPTION_VTC_PAYMENT_IN_REVIEW',
  },
};

/** The screens of this payment have nothing more to say. Those of another one stay. */
export function leavePayment({ type, paymentId }: PaymentFlow): void {
  const { name, params } = currentScreen() ?? {};
  const own: readonly ScreenName[] = type === 'TOPUP' ? [...PAYMENT_SCREENS, 'TopUp'] : PAYMENT_SCREENS;
  const isShown = own.some((screen) => screen === name) && (params as PaymentFlow | undefined)?.paymentId === paymentId;
  if (isShown) closeScreens(...own);
}

/** Another try, with the same method or another one. */
export function payTaskAgain(taskId: string, isPaymentFailed: boolean): void {
  goHome();
  go('RepayDetail', { taskId, isPaymentFailed });
}

async function cancelUnpaid(taskId: string): Promise<void> {
  goHome();
  const result = await withLoading(() => cancelPrepaymentAPI({ taskId }));
  if (!result.isSuccess) await handleError(result.error);
}

async function tellOfTask(taskId: string, isPaid: boolean): Promise<void> {
  if (isPaid) {
    await tell('PREPAYMENT.CONTENT_PAYMENT_SUCCESS', {
      title: 'PREPAYMENT.PAYMENT_SUCCESS',
      picture: 'imgPaymentSuccess',
      button: 'MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK',
      closesAfter: 10,
      testID: 'paymentSuccess',
    });
    return go('Tab_Activity', { screen: 'Tab_Upcoming' });
  }
  const answer = await ask(
    'PREPAYMENT.CONTENT_PAYMENT_FAILED',
    {
      cancel: 'FAS_CANCEL_TASK',
      later: 'PREPAYMENT.NO_THANKS',
      pay: { text: 'PREPAYMENT.REPAY', testID: 'btnPayAgain' },
    },
    { title: 'PREPAYMENT.PAYMENT_FAILED', picture: 'imgPaymentFailed' },
  );
  if (answer === 'cancel') await cancelUnpaid(taskId);
  if (answer === 'later') goHome();
  if (answer === 'pay') payTaskAgain(taskId, true);
}

function leadOn({ type }: PaymentFlow): void {
  if (type !== 'SUBSCRIPTION') return;
  markStale(getTaskSubscription);
  go('Tab_Activity', { screen: 'Tab_Subscription' });
}

export const tellOutcome =
  (flow: PaymentFlow, isPaid: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { type, taskId, comboVoucherId } = flow;
    closeDialogs();
    leavePayment(flow);
    if (taskId) return tellOfTask(taskId, isPaid);
    if (isPaid) void dispatch(getFinancialAccount());
    if (comboVoucherId) {
      const payload = { comboVoucherId, success: isPaid };
      return go(isPaid ? 'ComboVoucherPaymentSuccess' : 'ComboVoucherPaymentFailed', { payload });
    }
    const texts = TEXTS[type];
    if (texts) await tell(texts[isPaid ? 'paid' : 'refused']);
    leadOn(flow);
  };

// --- Hearing ----------------------------------------------------------------------------------------------------

/** In place of the usual words, where the screen stays or another one opens. */
type Say = (isPaid: boolean) => unknown;

const settle =
  (one: Try, isPaid: boolean, say?: Say): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (one.isPaid || one.isPaid === isPaid) return;
    Object.assign(one, { isPaid, toldAt: Date.now() });
    endIntents(PATHS[one.flow.type], idOf(one.flow) ?? one.flow.amount);
    await (say ? say(isPaid) : dispatch(tellOutcome(one.flow, isPaid)));
  };

/** The customer has done all there is to do; the outcome follows. */
export async function waitForOutcome(flow: PaymentFlow, text = TEXTS[flow.type]?.review): Promise<void> {
  if (!text || triesFor(flow).at(-1)?.isPaid !== undefined) return;
  leavePayment(flow);
  await tell(text);
  leadOn(flow);
}

/** The screen on which the customer pays has heard how it ended. */
export const hearFromProvider =
  (flow: PaymentFlow, isPaid: boolean, say?: Say): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!triesFor(flow).length) expectOutcome(flow);
    const own = triesFor(flow).at(-1);
    if (!own) return;
    if (own.isPaid === undefined) own.repeatedUntil = Date.now() + REPEATED_WITHIN;
    await dispatch(settle(own, isPaid, say));
  };

/** A message about something that has an id. Where it may be about an earlier try, the backend says how things stand. */
export const hearOf =
  (flow: PaymentFlow, isSaidPaid: boolean, say?: Say): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!triesFor(flow).length) expectOutcome(flow);
    const own = triesFor(flow).at(-1);
    if (!own) return;
    const isSure = !own.isFurther || (isSaidPaid && isPaidOnce(flow));
    const isPaid = isSure ? isSaidPaid : await QUESTIONS[flow.type]?.(own, isSaidPaid);
    if (isPaid !== undefined) await dispatch(settle(own, isPaid, say));
  };

/**
 * A message that does not name what is paid, an amount at most. False where no payment of this run is meant, and the
 * message has to speak for itself.
 */
export const hearOfSome =
  (type: PaymentUse, isPaid: boolean, amount?: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const fitting = tries.filter(({ flow, isTheirs }) => isTheirs() && flow.type === type && flow.amount === amount);
    const repeated = fitting.find((one) => one.isPaid === isPaid && (one.repeatedUntil ?? 0) > Date.now());
    if (repeated) {
      repeated.repeatedUntil = undefined;
      return true;
    }
    const open = fitting.filter((one) => one.isPaid === undefined);
    // Of several tries nobody knows which one was refused: the first, most likely, which the customer has left.
    const [first] = open;
    if (!isPaid && first && open.length > 1) {
      first.isPaid = false;
      return true;
    }
    const possible = isPaid ? [...open].reverse().concat(fitting.filter((one) => one.isPaid === false)) : open;
    for (const one of possible) {
      // Other news about money looks just like that of an unpaid amount.
      if (isPaid && type === 'RECHARGE' && !(await QUESTIONS.RECHARGE?.(one))) continue;
      await dispatch(settle(one, isPaid));
      return true;
    }
    return false;
  };

/** What may have ended while nobody listened. */
export const askForOutcomes = (): AppThunk<Promise<void>> => async (dispatch) => {
  for (const one of tries.filter(({ isPaid, isTheirs }) => isPaid === undefined && isTheirs())) {
    const isPaid = await QUESTIONS[one.flow.type]?.(one);
    if (isPaid !== undefined) await dispatch(settle(one, isPaid));
  }
};
