import type { PrepaymentResult } from '@/lib/records/money.ts';
import { randomId } from '@/platform/random/id';
import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';
import type { PaymentFlow } from './gateways';

// The payments that the customer has begun. Each is one of its own: two of the same amount, or a second try for the same
// booking, are told apart. They outlive the run, as phones close the app while its customer pays in another one.

export interface BegunPayment extends PaymentFlow {
  paymentId: string;
  since: number;
  /** The screen on which it was begun. */
  from?: string;
  /** What had ended before, where a payment is only known by being new. Missing where nobody could say. */
  before?: readonly string[];
  /** There was another one for the same thing: what is told late may be about that. */
  isFurther?: boolean;
  /** The account that the customer was given to pay into, and when its number ends. */
  account?: { answer: PrepaymentResult; until: number };
  /** The customer has done everything: a card is being charged, or a bank checks the payment. */
  isPending?: boolean;
  /** How it has ended, and when the customer was told. */
  isPaid?: boolean;
  toldAt?: number;
}

interface PaymentsState {
  begun: readonly BegunPayment[];
}

declare module '@/state/slice' {
  interface RootState {
    payments?: PaymentsState;
  }
}

const payments = slice('payments', { of: 'customer', saved: true }, { begun: [] }, { setBegun: 'begun' });

const SENSIBLE = 20;
const DAY = 86_400_000;

const isCurrent = ({ since, account }: BegunPayment): boolean =>
  Date.now() < Math.max(since + DAY, account?.until ?? 0);

/** Payments without an outcome, the newest last. They expire after a day, or when their account number does. */
export const begunPayments = (state: Parameters<typeof payments.read>[0]): readonly BegunPayment[] =>
  payments.read(state).begun.filter(isCurrent);

export const begunPayment =
  (paymentId: string | undefined) =>
  (state: Parameters<typeof payments.read>[0]): BegunPayment | undefined =>
    begunPayments(state).find((one) => one.paymentId === paymentId);

/** What is paid for. Money for the wallet has none. */
export const subjectOf = ({ taskId, comboVoucherId, subscriptionId, debtId }: PaymentFlow): string | undefined =>
  taskId ?? comboVoucherId ?? subscriptionId ?? debtId;

/** Whether a payment is for the same thing. The amount counts only where the flow has one; how it is paid never does. */
export const isForSame = (payment: PaymentFlow, flow: PaymentFlow): boolean =>
  payment.type === flow.type &&
  subjectOf(payment) === subjectOf(flow) &&
  (flow.amount === undefined || payment.amount === flow.amount);

/** Vouchers can be bought again; what is paid otherwise stays paid. */
export const isPaidOnce = ({ type }: PaymentFlow): boolean => type !== 'COMBO_VOUCHER';

/** The latest payment for the same thing that a bank is charging or checking. */
export const pendingPayment =
  (flow: PaymentFlow) =>
  (state: Parameters<typeof payments.read>[0]): BegunPayment | undefined =>
    begunPayments(state).findLast((one) => one.isPending && one.isPaid === undefined && isForSame(one, flow));

export const changePayment =
  (paymentId: string, changes: Partial<BegunPayment>): AppThunk =>
  (dispatch, getState) => {
    const change = (one: BegunPayment) => (one.paymentId === paymentId ? { ...one, ...changes } : one);
    dispatch(payments.actions.setBegun(begunPayments(getState()).map(change)));
  };

/** A new try takes the place of the last one for the same thing, which can no longer be paid. */
export const rememberPayment =
  (flow: PaymentFlow, from?: string): AppThunk<BegunPayment> =>
  (dispatch, getState) => {
    const all = begunPayments(getState());
    const subject = subjectOf(flow);
    const earlier = all.filter((one) => subject !== undefined && one.type === flow.type && subjectOf(one) === subject);
    const paid = earlier.find(({ isPaid }) => isPaid && isPaidOnce(flow));
    if (paid) return paid;
    const one: BegunPayment = {
      ...flow,
      paymentId: randomId(),
      since: Date.now(),
      from,
      isFurther: earlier.length > 0,
    };
    dispatch(payments.actions.setBegun([...all.filter((other) => !earlier.includes(other)), one].slice(-SENSIBLE)));
    return one;
  };

/** Nothing was taken, and nobody will tell of it. */
export const forgetPayment =
  (paymentId: string): AppThunk =>
  (dispatch, getState) => {
    const others = begunPayments(getState()).filter((one) => one.isPaid || one.paymentId !== paymentId);
    dispatch(payments.actions.setBegun(others));
  };
