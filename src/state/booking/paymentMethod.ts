import { useEffect, useRef } from 'react';
import {
  balanceOf,
  isLimitedAtTet,
  PAYMENT_METHOD,
  type PaymentMethod,
  STATUS_CARD,
  TYPE_OF_PAYMENT,
} from '@/lib/constants/payments.ts';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { type PaymentMethodOption, refusesCash } from '@/lib/rules/paymentDisplay';
import type { PlainKey } from '@/lib/translations';
import { methodWith, PaymentCardSelector } from '@/state/payments/cards';
import { FinancialAccountSelector } from '@/state/payments/wallet';
import { propose } from '@/state/slice';
import { type AppThunk, type RootState, useAppDispatch, useAppSelector } from '@/state/store';
import { setPaymentMethod } from './booking';
import { countryRow } from './countries';
import { currentPrice } from './price';
import { type Order, serviceRow } from './services';

// How a booking is paid: by the method that the customer chose, else by the one that suits best.

const { card, cash, credit, trueMoney } = PAYMENT_METHOD;

/** What decides how a job can be paid, in the making or booked. */
interface Job {
  serviceName?: string;
  /** What the service takes. */
  methods?: Order['methods'];
  isTet?: boolean;
  hasDeposit?: boolean;
}

const draftOf = (state: RootState): Job => {
  const { name: serviceName, isTet } = state.postTask.service ?? {};
  return {
    serviceName,
    methods: serviceRow(serviceName)?.order?.methods,
    isTet,
    hasDeposit: Boolean(currentPrice(state)?.depositMoney),
  };
};

type Booked = { service?: { name: string } } & Pick<Partial<Task>, 'isTetBooking'>;

export const bookedJob = ({ service, isTetBooking }: Booked, methods: Order['methods']): Job => ({
  serviceName: service?.name,
  methods,
  isTet: isTetBooking,
});

/** For the chooser; an empty whitelist admits all. */
export function listsOf({ app }: RootState, { serviceName, methods, isTet, hasDeposit }: Job) {
  const ofTet = isTet && isLimitedAtTet(serviceName) ? app.configSpecialPreBooking?.paymentMethods : undefined;
  // A deposit is paid at once.
  return { whitelist: hasDeposit ? [credit] : (ofTet ?? []), blacklist: methods?.never ?? [] };
}

/** Why a job can't be paid that way. */
function refusalOf(state: RootState, job: Job, method: PaymentMethod): PlainKey | null {
  const { whitelist, blacklist } = listsOf(state, job);
  if (method === cash && refusesCash(state.app, job.serviceName)) return 'PAYMENT_METHOD_CAN_NOT_USE';
  const isOpen = (whitelist.length === 0 || whitelist.includes(method)) && !blacklist.includes(method);
  return isOpen ? null : 'PAYMENT_METHOD_NOT_HERE';
}

/** What a wallet lacks; undefined for all else, and while nobody knows. */
function lackOf(state: RootState, method: PaymentMethod, amount: number | null | undefined): number | undefined {
  const account = balanceOf(method);
  const balances = FinancialAccountSelector.financialAccount(state);
  return account && balances && typeof amount === 'number' ? Math.max(0, amount - (balances[account] ?? 0)) : undefined;
}

/** Why a job can't be paid that way as things stand: a text, or what the wallet lacks. The choice stays with the customer. */
export const problemOf = (
  state: RootState,
  job: Job,
  method: PaymentMethod,
  amount: number | null | undefined,
): PlainKey | number | null => refusalOf(state, job, method) ?? (lackOf(state, method, amount) || null);

const amountOf = (state: RootState): number | undefined => {
  const price = currentPrice(state);
  return price ? price.finalCost + (price.depositMoney ?? 0) : undefined;
};

/** Why the current booking draft can't be paid by this method. */
export const methodRefusal = (state: RootState, method: PaymentMethod): PlainKey | null =>
  refusalOf(state, draftOf(state), method);

/** A promotion can select a method that the customer has not set up yet. */
const findMissingAccount = ({ value, cardInfo, walletInfo }: PaymentMethodOption): PlainKey | null => {
  if (value === card && !cardInfo) return 'ADD_CARD';
  return value === trueMoney && !walletInfo?.phoneNumber ? 'LINK_WALLET' : null;
};

/** The same, with the customer's own card or wallet. */
export const choiceRefusal = (state: RootState, choice = state.postTask.paymentMethod): PlainKey | null =>
  methodRefusal(state, choice.value) ?? findMissingAccount(choice);

export const draftProblem = (state: RootState) =>
  choiceRefusal(state) ?? problemOf(state, draftOf(state), state.postTask.paymentMethod.value, amountOf(state));

function suggest(state: RootState): PaymentMethodOption {
  const { settings } = state.app;
  const wallet = { value: credit };
  const { service } = state.postTask;
  const first = serviceRow(service?.name)?.order?.methods?.first;
  const cardInfo = PaymentCardSelector.cards(state).find(
    ({ isDefault, status }) => isDefault && status === STATUS_CARD.active,
  );
  const usual = settings?.settingSystem?.paymentMethods.bookTask?.find(({ isDefault }) => isDefault);
  const suiting = [
    first && { value: first },
    lackOf(state, credit, amountOf(state)) === 0 && wallet,
    cardInfo && { value: card, cardInfo },
    service?.isTet && wallet,
    methodWith(state, usual?.name ?? countryRow().method),
  ];
  return suiting.find((method) => method && !choiceRefusal(state, method)) || wallet;
}

/** Proposes as soon as it is known what there is to pay. From then on, only what no longer does makes room. */
export function usePaymentMethodWhenBooking(): void {
  const dispatch = useAppDispatch();
  const price = useAppSelector(currentPrice);
  const hasProblem = useAppSelector((state) => draftProblem(state) !== null);
  const hasProposed = useRef(false);
  useEffect(() => {
    if (!price || (hasProposed.current && !hasProblem)) return;
    hasProposed.current = true;
    dispatch(proposeMethod());
  }, [price, hasProblem, dispatch]);
}

/** Unless a code has settled it. */
const proposeMethod = (): AppThunk => (dispatch, getState) => {
  if (!getState().postTask.promotion?.paymentMethods?.length) dispatch(propose(setPaymentMethod(suggest(getState()))));
};

/** Leads to all ways to pay for the booking in the making. */
export const choosePaymentMethod = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const { paymentMethod, service } = state.postTask;
  go('PaymentMethod', {
    callback: (method) => dispatch(setPaymentMethod(method)),
    paymentMethod: { ...paymentMethod },
    type: serviceRow(service?.name)?.order?.purpose ?? TYPE_OF_PAYMENT.bookTask,
    price: currentPrice(state)?.finalCost,
    ...listsOf(state, draftOf(state)),
    entryPoint: 'ConfirmPayment',
    serviceName: service?.name,
  });
};
