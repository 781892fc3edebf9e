/*
 * Keeps a customer's payment cards in the store, with a flag for loading. A loaded list replaces
 * the old one whole, while the two exported action types change single cards in it, found by
 * `_id`. Other actions that reach the last function leave the state as it is.
 */
import type { PaymentCardList } from '@/lib/records/money.ts';
import { slice } from '@/state/slice';

export const SET_PAYMENT_CARD_DEFAULT = 'SET_PAYMENT_CARD_DEFAULT';
export const REMOVE_PAYMENT_CARD_SUCCESS = 'REMOVE_PAYMENT_CARD_SUCCESS';

interface DefaultCard {
  cardId: string;
  isDefault: boolean;
}

export interface PaymentCardState {
  isLoading: boolean;
  /** As it was last loaded; empty until then. */
  paymentCardList: Partial<PaymentCardList>;
}

const first: PaymentCardState = { isLoading: false, paymentCardList: {} };

/**
 * Changes the cards and keeps the list's other fields. Before the first load there are no `cards`:
 * the list is then returned as it is, and `change` isn't called.
 */
const withCards = (
  { paymentCardList: list }: PaymentCardState,
  change: (cards: PaymentCardList['cards']) => PaymentCardList['cards'],
) => ({ paymentCardList: list.cards ? { ...list, cards: change(list.cards) } : list });

declare module '@/state/slice' {
  interface RootState {
    paymentCard?: PaymentCardState;
  }
}

/** Saved cards and linked wallets: never written to the device. */
export const paymentCard = slice(
  'paymentCard',
  { of: 'customer', saved: false },
  first,
  {
    setLoading: ['isLoading', true],
    setPaymentCard: 'paymentCardList',
  },
  (state, { type, payload }) => {
    if (type === SET_PAYMENT_CARD_DEFAULT) {
      const { cardId, isDefault } = payload as DefaultCard;
      const mark = (cards: PaymentCardList['cards']) =>
        cards.map((card) => (card._id === cardId ? { ...card, isDefault } : card));
      return { ...state, ...withCards(state, mark) };
    }
    if (type === REMOVE_PAYMENT_CARD_SUCCESS) {
      const { cardId } = payload as DefaultCard;
      // An id that isn't in the list removes nothing.
      return { ...state, ...withCards(state, (cards) => cards.filter(({ _id }) => _id !== cardId)) };
    }
    return state;
  },
);
