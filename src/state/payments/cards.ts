import type { UnknownAction } from 'redux';
import { getPaymentCardListAPI, removePaymentCard, setPaymentCardDefault } from '@/api/cards';
import type { ApiResult } from '@/lib/backend/http';
import { methodRow, PAYMENT_METHOD, type PaymentMethod, STATUS_CARD } from '@/lib/constants/payments.ts';
import { getUserIdGlobal } from '@/lib/globals';
import type { PaymentCardList } from '@/lib/records/money.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { latest } from '@/lib/tools/latest';
import { sameCustomer } from '@/state/app/customer';
import type { AppThunk, RootState } from '@/state/store';
import { paymentCard, REMOVE_PAYMENT_CARD_SUCCESS, SET_PAYMENT_CARD_DEFAULT } from './paymentCard';

const { setLoading, setPaymentCard } = paymentCard.actions;

/** Shows that the cards are worked on until the work is done; others may still be at theirs. */
let working = 0;
const whileLoading =
  <Result>(work: () => Promise<Result>): AppThunk<Promise<Result>> =>
  async (dispatch) => {
    working += 1;
    dispatch(setLoading());
    try {
      return await work();
    } finally {
      working -= 1;
      if (working === 0) dispatch(setLoading(false));
    }
  };

const loadList = latest(getPaymentCardListAPI);

/** Reloads the cards, and what comes with them. False when that failed; the last list stays then. */
export const getPaymentCardList = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  if (!getUserIdGlobal()) return true;
  const isSame = sameCustomer();
  const result = await dispatch(whileLoading(loadList));
  if (result?.isSuccess && isSame()) dispatch(setPaymentCard(result.data));
  return result?.isSuccess !== false;
};

/** The list follows, for the backend takes the mark from the card that had it. */
export const setCardDefault =
  (cardId: string, isDefault = false): AppThunk<Promise<ApiResult>> =>
  async (dispatch) => {
    const result = await dispatch(whileLoading(() => setPaymentCardDefault(cardId, isDefault)));
    if (result.isSuccess) {
      dispatch({ type: SET_PAYMENT_CARD_DEFAULT, payload: { cardId, isDefault } } satisfies UnknownAction);
      await dispatch(getPaymentCardList());
    }
    return result;
  };

export const removeCard =
  (cardId: string): AppThunk<Promise<ApiResult>> =>
  async (dispatch) => {
    const result = await dispatch(whileLoading(() => removePaymentCard({ cardId })));
    if (result.isSuccess) dispatch({ type: REMOVE_PAYMENT_CARD_SUCCESS, payload: { cardId } } satisfies UnknownAction);
    return result;
  };

const NONE: PaymentCardList['cards'] = [];

export const PaymentCardSelector = {
  isLoading: paymentCard.select(({ isLoading }) => isLoading),
  cards: paymentCard.select(({ paymentCardList: { cards = NONE } }) => cards),
  trueMoneyWallet: paymentCard.select(({ paymentCardList }) => paymentCardList.trueMoneyWallet),
};

/** A method as if the customer had just chosen it: with the card, the linked wallet or the bank that it needs. */
export function methodWith(state: RootState, method: PaymentMethod | undefined): PaymentMethodOption | undefined {
  if (!method || !methodRow(method)) return undefined;
  const cards = PaymentCardSelector.cards(state).filter(({ status }) => status === STATUS_CARD.active);
  const bookTask = state.app.settings?.settingSystem?.paymentMethods.bookTask;
  const needs: { [Method in PaymentMethod]?: Partial<PaymentMethodOption> } = {
    [PAYMENT_METHOD.card]: { cardInfo: cards.find(({ isDefault }) => isDefault) ?? cards[0] },
    [PAYMENT_METHOD.trueMoney]: { walletInfo: PaymentCardSelector.trueMoneyWallet(state) },
    [PAYMENT_METHOD.virtualAccount]: { bank: bookTask?.find(({ name }) => name === method)?.banks?.[0]?.name },
  };
  return { value: method, ...needs[method] };
}
