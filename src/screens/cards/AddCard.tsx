/*
 * Takes a new card through a loop that ends with the bank's decision. The typed card is encrypted
 * and sent; the answer goes to follow, which either shows the bank's next page or tells the result
 * and closes the screen. A page comes back with an outcome, which enters follow again, or with the
 * device's data, which goOn sends for the next answer. What is drawn hangs on check: null is the
 * form, anything else the bank's page. The typed text is held here, so it is still there when the
 * customer returns from that page.
 */
import { useEffect, useState } from 'react';
import { addCard, type BrowserInfo, fetchChallengeShopper } from '@/api/cards';
import { API_ERROR_CODE } from '@/lib/constants/api.ts';
import { STATUS_CARD } from '@/lib/constants/payments.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError, type Refusals } from '@/lib/dialogs/errors';
import { closeScreens } from '@/lib/navigation';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { CardVerificationResult } from '@/lib/records/money.ts';
import { expiryOf } from '@/lib/rules/paymentDisplay';
import { encryptCard } from '@/platform/cards';
import { hideFromRecentApps } from '@/platform/screenshots';
import { AppSelector, withLoading } from '@/state/app/app';
import { getPaymentCardList, PaymentCardSelector } from '@/state/payments/cards';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { CardForm, NO_CARD } from './CardForm';
import { CardVerification } from './CardVerification';
import { type CardInput, readExpiry, typeOfCard } from './cardInput';
import { pageOf, type VerificationPage, wordsFor } from './verification';

/** Why a card was not taken. */
const REFUSALS: Refusals = {
  CARD_NO_3DS: 'PAYMENT_CARD_NON_3DS',
  CARD_INVALID: 'CARD_NUMBER_INVALID',
};
/** What is typed stays where it can be put right. */
const KEEPS_FORM: readonly unknown[] = [
  'CARD_INVALID',
  API_ERROR_CODE.NETWORK_REQUEST_FAILED,
  API_ERROR_CODE.UNAUTHORIZED,
];

/** A new card: typed, encrypted, and confirmed with its bank. */
export default function AddCardScreen() {
  const dispatch = useAppDispatch();
  const publicKey = useAppSelector(AppSelector.settings)?.cardPaymentConfig?.publicKey ?? '';
  const [check, setCheck] = useState<{ page: VerificationPage; transactionId?: string } | null>(null);
  /** It leaves with the screen, and to the backend only encrypted. */
  const [typed, type] = useState(NO_CARD);
  const cards = useAppSelector(PaymentCardSelector.cards);
  useEffect(hideFromRecentApps, []);

  const leave = () => closeScreens('AddCard');
  // Without an error, as when encryption throws, the general message is told and the form stays.
  // CARD_INVALID has its own words and stays too; CARD_NO_3DS has its own words but leaves.
  const fail = async (error?: ApiError | null) => {
    const code = error?.code;
    if (REFUSALS[String(code)] || KEEPS_FORM.includes(code)) await handleError(error, REFUSALS);
    else await tell('ADD_PAYMENT_CARD_ERROR');
    setCheck(null);
    if (error && !KEEPS_FORM.includes(code)) leave();
  };

  const follow = async (answer: CardVerificationResult) => {
    const words = wordsFor(answer);
    const page = words ? null : pageOf(answer);
    // Where there are words, page is null, so the bank's page is gone before the message shows. An
    // answer with neither words nor page also ends at the form.
    setCheck(page && { page, transactionId: answer.transactionId });
    if (answer.result === 'SUCCESS') void dispatch(getPaymentCardList());
    if (!words) return;
    await tell(words);
    leave();
  };

  const submit = async ({ expiry, cvv, holderName, ...card }: CardInput) => {
    const number = card.number.replace(/\D/g, '');
    const validity = readExpiry(expiry);
    if (!validity) return;
    // Compared by what a saved card shows: 4111 1111 1111 1111 counts as known if an active Visa
    // card has 1111 and the same expiry.
    const isSaved = cards.some(
      (saved) =>
        saved.status === STATUS_CARD.active &&
        saved.number === number.slice(-4) &&
        saved.type === typeOfCard(number) &&
        expiryOf(saved) === expiryOf(validity),
    );
    // Any answer but add stops here, with the form as it was.
    if (isSaved && (await ask('ADD_CARD.KNOWN', { back: 'BTN_BACK', add: 'ADD_CARD' })) !== 'add') return;
    let encryptedCard: string;
    try {
      encryptedCard = encryptCard({ number, cvv }, publicKey);
    } catch {
      return fail();
    }
    const request = {
      encryptedCard,
      holderName: holderName.trim(),
      number: number.slice(-4),
      type: typeOfCard(number),
      ...validity,
    };
    const result = await withLoading(() => addCard(request));
    if (result.isSuccess) await follow(result.data);
    else await fail(result.error);
  };

  const goOn = async (browserInfo: BrowserInfo) => {
    // The id comes from the answer that opened this page; without it the device's data can't be
    // tied to the card.
    const transactionId = check?.transactionId;
    if (!transactionId) return fail();
    const result = await withLoading(() => fetchChallengeShopper({ transactionId, browserInfo }));
    if (result.isSuccess) await follow(result.data);
    else await fail(result.error);
  };

  return check ? (
    <CardVerification
      // Each page begins anew.
      key={check.page.html ?? check.page.url}
      page={check.page}
      onOutcome={follow}
      onDevice={goOn}
      onFail={() => fail()}
      onBack={() => setCheck(null)}
    />
  ) : (
    <CardForm card={typed} onChange={type} onSubmit={submit} />
  );
}
