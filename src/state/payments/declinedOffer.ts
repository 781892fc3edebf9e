import { slice } from '@/state/slice';

interface DeclinedOfferState {
  code: string;
}

declare module '@/state/slice' {
  interface RootState {
    declinedOffer?: DeclinedOfferState;
  }
}

/** The offer to pay in another way that the customer turned down. It rests for this booking, and is made at the next one. */
export const declinedOffer = slice(
  'declinedOffer',
  { of: 'booking', saved: true },
  { code: '' },
  {
    setDeclinedOffer: 'code',
  },
);
