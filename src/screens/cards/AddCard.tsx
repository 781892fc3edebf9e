import { useState } from 'react';
import { addCard, type BrowserInfo, fetchChallengeShopper } from '@/api/cards';
import { AlertHolder, type CAlertConfig } from '@/lib/dialogs/holders';
import { closeScreens } from '@/lib/navigation';
import type { CardVerificationResult } from '@/lib/records/money.ts';
import { encryptCard } from '@/platform/cards';
import { AppSelector, withLoading } from '@/state/app/app';
import { getPaymentCardList } from '@/state/payments/cards';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { CardForm } from './CardForm';
import { CardVerification } from './CardVerification';
import { type CardInput, readExpiry, typeOfCard } from './cardInput';
import { pageOf, type VerificationPage } from './verification';

const NOT_CONFIRMED = '3d-secure: Authentication failed';

const FAILED: CAlertConfig = { title: 'DIALOG_TITLE_ERROR', message: 'ADD_PAYMENT_CARD_ERROR' };

/** Why a card was not taken. What is typed stays only where it can be put right. */
const REFUSALS: Readonly<Record<string, (CAlertConfig & { keepsForm?: boolean }) | undefined>> = {
  CARD_NO_3DS: { title: 'DIALOG_TITLE_ERROR', message: 'PAYMENT_CARD_NON_3DS' },
  CARD_INVALID: { title: 'DIALOG_TITLE_INFORMATION', message: 'CARD_NUMBER_INVALID', keepsForm: true },
  NETWORK_REQUEST_FAILED: {
    title: 'DIALOG_TITLE_ERROR',
    message: 'ERROR.NETWORK_REQUEST_FAILED',
    keepsForm: true,
  },
};

/** How the bank has decided. */
const outcomeOf = ({ result, refusalReason = '' }: CardVerificationResult): CAlertConfig | null => {
  switch (result) {
    case 'SUCCESS':
      return { title: 'DIALOG_TITLE_INFORMATION', message: 'ADD_PAYMENT_CARD_SUCCESS' };
    case 'REFUSED': {
      const isKnown = !refusalReason || refusalReason === NOT_CONFIRMED;
      return {
        title: 'DIALOG_TITLE_ERROR',
        message: isKnown ? 'AUTHORISE_3D_AUTHENTICATE_FAIL' : { text: refusalReason, notUsedI18n: true },
      };
    }
    case 'ERROR':
    case 'RETRIEVE_CARD_INFO_ERROR':
      return FAILED;
    default:
      return null;
  }
};

/** A new card: typed, encrypted, and confirmed with its bank. */
export default function AddCardScreen() {
  const dispatch = useAppDispatch();
  const publicKey = useAppSelector(AppSelector.settings)?.cardPaymentConfig?.publicKey ?? '';
  const [check, setCheck] = useState<{ page: VerificationPage; transactionId?: string } | null>(null);

  const leave = () => closeScreens('AddCard');
  const tell = (alert: CAlertConfig, onClose?: () => void) =>
    AlertHolder.getAlert()?.open({ actions: [{ text: 'CLOSE' }], onClose, ...alert }, true);
  const fail = (code?: unknown) => {
    const { keepsForm, ...alert } = REFUSALS[String(code)] ?? { ...FAILED, keepsForm: false };
    tell(alert, keepsForm && !check ? undefined : leave);
  };

  const follow = (answer: CardVerificationResult) => {
    const outcome = outcomeOf(answer);
    const page = outcome ? null : pageOf(answer);
    setCheck(page && { page, transactionId: answer.transactionId });
    if (answer.result === 'SUCCESS') void dispatch(getPaymentCardList());
    if (outcome) tell(outcome, leave);
  };

  const submit = async ({ number: typed, expiry, cvv, holderName }: CardInput) => {
    const number = typed.replace(/\D/g, '');
    const validity = readExpiry(expiry);
    if (!validity) return;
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
    if (result.isSuccess) follow(result.data);
    else fail(result.error?.code);
  };

  const goOn = async (browserInfo: BrowserInfo) => {
    const transactionId = check?.transactionId;
    if (!transactionId) return fail();
    const result = await withLoading(() => fetchChallengeShopper({ transactionId, browserInfo }));
    if (result.isSuccess) follow(result.data);
    else fail(result.error?.code);
  };

  return check ? (
    <CardVerification
      // Each page begins anew.
      key={check.page.html ?? check.page.url}
      page={check.page}
      onOutcome={follow}
      onDevice={goOn}
      onFail={() => fail()}
    />
  ) : (
    <CardForm onSubmit={submit} />
  );
}
