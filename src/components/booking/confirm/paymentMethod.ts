import { useEffect, useRef } from 'react';
import { ISO_CODE, type IsoCode } from '@/lib/constants/countries.ts';
import { PAYMENT_METHOD, type PaymentMethod, STATUS_CARD } from '@/lib/constants/payments.ts';
import { type PaymentMethodOption, refusesCash } from '@/lib/rules/paymentDisplay';
import { setIsPreferredPaymentMethod, setPaymentMethod } from '@/state/booking/booking';
import { invoiceOf } from '@/state/booking/invoice';
import { currentPrice } from '@/state/booking/price';
import { type Order, serviceRow } from '@/state/booking/services';
import { methodWith, PaymentCardSelector } from '@/state/payments/cards';
import { FinancialAccountSelector } from '@/state/payments/wallet';
import { type AppThunk, type RootState, useAppDispatch, useAppSelector } from '@/state/store';

// How a booking is paid: by the method that the customer picked, else by the one that suits best.

/** Where the settings name no method. */
const OF_COUNTRY: Partial<Record<IsoCode, PaymentMethod>> = {
  [ISO_CODE.TH]: PAYMENT_METHOD.credit,
  [ISO_CODE.ID]: PAYMENT_METHOD.idGoPay,
};

/** What the wallet lacks for this booking; undefined while nobody knows. */
function lackOf(state: RootState): number | undefined {
  const { FMainAccount: balance } = FinancialAccountSelector.financialAccount(state) ?? {};
  const price = currentPrice(state);
  return balance === undefined || !price
    ? undefined
    : Math.max(0, price.finalCost + (price.depositMoney ?? 0) - balance);
}
const isCovered = (state: RootState): boolean => lackOf(state) === 0;

/** What the service takes. With an invoice nobody pays in cash. */
export function methodsOf(state: RootState): ReturnType<NonNullable<Order['methods']>> {
  // A deposit is paid at once.
  if (currentPrice(state)?.depositMoney) return { first: PAYMENT_METHOD.credit, only: [PAYMENT_METHOD.credit] };
  const methods = serviceRow(state.postTask.service?.name)?.order?.methods?.(state) ?? {};
  const { never = [] } = methods;
  return invoiceOf(state).requestVatInfo ? { ...methods, never: [...never, PAYMENT_METHOD.cash] } : methods;
}

const isCashRefused = (state: RootState): boolean =>
  refusesCash(state.app, state.postTask.service?.name) ||
  Boolean(methodsOf(state).never?.includes(PAYMENT_METHOD.cash));

/** Why this booking can't be paid in the chosen way, as things stand. The choice stays with the customer. */
export const problemOf = (state: RootState): 'cash' | number | null => {
  const { value } = state.postTask.paymentMethod;
  if (value === PAYMENT_METHOD.credit) return lackOf(state) || null;
  return value === PAYMENT_METHOD.cash && isCashRefused(state) ? 'cash' : null;
};

/** With a deposit, or ahead for the Lunar New Year, a booking can't be paid in every way. */
function isRefused(state: RootState): boolean {
  const { postTask, app } = state;
  const { service, paymentMethod } = postTask;
  const methods = methodsOf(state).only ?? (service?.isTet ? app.configSpecialPreBooking?.paymentMethods : undefined);
  return Boolean(methods?.length && !methods.includes(paymentMethod.value));
}

function suggest(state: RootState): PaymentMethodOption | undefined {
  const { postTask, app } = state;
  const { paymentMethod, service } = postTask;
  const wallet = { value: PAYMENT_METHOD.credit };
  if (isCovered(state)) return wallet;
  const isOpen = [PAYMENT_METHOD.cash, PAYMENT_METHOD.credit].some((method) => method === paymentMethod.value);
  if (!isOpen && !isRefused(state)) return undefined;
  const { first } = methodsOf(state);
  if (first) return { value: first };
  const card = PaymentCardSelector.cards(state).find(
    ({ isDefault, status }) => isDefault && status === STATUS_CARD.active,
  );
  if (card) return { value: PAYMENT_METHOD.card, cardInfo: card };
  if (service?.isTet) return wallet;

  const usual = app.settings?.settingSystem?.paymentMethods.bookTask?.find(({ isDefault }) => isDefault);
  const method = usual?.name ?? OF_COUNTRY[app.isoCode ?? ISO_CODE.VN] ?? PAYMENT_METHOD.cash;
  return method === PAYMENT_METHOD.cash && isCashRefused(state) ? wallet : methodWith(state, method);
}

/** The customer's own choice, which nothing replaces. */
export const choosePaymentMethod =
  (method: PaymentMethodOption): AppThunk =>
  (dispatch) => {
    dispatch(setIsPreferredPaymentMethod(true));
    dispatch(setPaymentMethod(method));
  };

/** Picks for the customer, unless a choice or a promotion has settled it in a way that is open to this booking. */
const pickPaymentMethod =
  (isOpening: boolean): AppThunk =>
  (dispatch, getState) => {
    const { isPreferredPaymentMethod, promotion } = getState().postTask;
    const isOut = isRefused(getState());
    if (isOut) dispatch(setIsPreferredPaymentMethod(false));
    else if (isPreferredPaymentMethod || promotion?.paymentMethods?.length) return;
    const method = isOpening || isOut || problemOf(getState()) ? suggest(getState()) : undefined;
    if (method) dispatch(setPaymentMethod(method));
  };

/** Picks as soon as it is known what there is to pay. From then on, only what no longer does makes room. */
export function usePaymentMethodWhenBooking(): void {
  const dispatch = useAppDispatch();
  const price = useAppSelector(currentPrice);
  const isTet = useAppSelector((state) => Boolean(state.postTask.service?.isTet));
  const isRefused = useAppSelector((state) => problemOf(state) === 'cash');
  const pickedFor = useRef<boolean | null>(null);
  useEffect(() => {
    if (!price) return;
    dispatch(pickPaymentMethod(pickedFor.current !== isTet));
    pickedFor.current = isTet;
  }, [price, isTet, isRefused, dispatch]);
}
