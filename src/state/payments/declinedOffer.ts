import { slice } from '@/state/slice';

interface DeclinedOfferState {
  code: string;
}

declare module '@/state/slice' {
  interface RootState {
    declinedOffer?: DeclinedOfferState;
  }
}

/** The last offer to pay in another way that the customer turned down. It is not made again at the next booking. */
export const declinedOffer = slice(
  'declinedOffer',
  { of: 'customer', saved: true },
  { code: '' },
  {
    setDeclinedOffer: 'code',
  },
);
