import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { byCountry, getIsoCodeGlobal } from '@/lib/globals';
import type { AddCardRequest, CardVerificationResult, PaymentCardList } from '@/lib/records/money.ts';

export const { getPaymentCardListAPI, setPaymentCardDefault } = countryFamily(PATHS.apiAsker, {
  getPaymentCardListAPI: operation<[], PaymentCardList>('get-list-payment', {
    body: () => ({ isoCode: getIsoCodeGlobal() }),
  }),
  setPaymentCardDefault: operation<[cardId: string, isDefault?: boolean], unknown>('set-payment-card-default', {
    body: (cardId, isDefault = false) => ({ cardId, isDefault }),
  }),
});

/** What the browser of the device tells about itself; the card's bank weighs the risk by it. */
export interface BrowserInfo {
  userAgent: string;
  colorDepth: number;
  screenHeight: number;
  screenWidth: number;
  timeZoneOffset: number;
  language: string;
  javaEnabled: boolean;
  javaScriptEnabled: true;
  acceptHeader: string;
}

/** What the card provider of a country wants to know besides. */
const BESIDE_CARD: Record<IsoCode, object> = { VN: {}, TH: {}, ID: { isoCode: 'ID' }, MY: {} };

export const { removePaymentCard, addCard, fetchChallengeShopper } = countryFamily(PATHS.payment, {
  removePaymentCard: operation<[{ cardId: string }], unknown>('disable-card', {
    path: { TH: 'disable-card-th' },
    removes: true,
  }),
  /** Hands a card to the country's card provider; the answer says how its owner has to confirm it. */
  addCard: operation<[AddCardRequest], CardVerificationResult>('integrate-card', {
    path: { TH: 'integrate-card-2c2p', MY: 'integrate-card-2c2p' },
    body: (card) => ({ ...card, ...byCountry(BESIDE_CARD) }),
    once: 'harmless',
    wish: ({ encryptedCard: _, ...card }) => card,
    withIP: { VN: false, TH: false, ID: true, MY: false },
  }),
  fetchChallengeShopper: operation<[{ transactionId: string; browserInfo: BrowserInfo }], CardVerificationResult>(
    'adyen-get-challenge-shopper',
    { only: { VN: true, TH: false, ID: false, MY: false } },
  ),
});
