/*
 * Looks for a cheaper way to pay when it mounts and, if there is one, opens a dialog with it. The
 * search fetches the promotion, waits for the price and then checks the offer against the
 * settings, the draft and the offers already declined. Agreeing sets the payment method together
 * with the code of the offer, for one wallet perhaps only after a visit to the linking screen.
 * Saying no stores the code, which the next search reads.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { methodRow, PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { go, goBack } from '@/lib/navigation';
import type { PaymentMethodSetting } from '@/lib/records/foundation.ts';
import type { PaymentMethodPromotion } from '@/lib/records/money.ts';
import { getPaymentFromSetting, type PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { setPaymentMethod, setPromotionPaymentMethod } from '@/state/booking/booking';
import { getPromotionPaymentMethod } from '@/state/booking/bookingChanges';
import { methodRefusal } from '@/state/booking/paymentMethod';
import { settlePrice } from '@/state/booking/price';
import { PaymentCardSelector } from '@/state/payments/cards';
import { declinedOffer } from '@/state/payments/declinedOffer';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { Picture } from '../../images/Picture';
import { BlockView } from '../../layout/BlockView';
import { CModal, type ModalHandle } from '../../panels/CModal';
import { CText } from '../../text/CText';

const { setDeclinedOffer } = declinedOffer.actions;

type Wallet = NonNullable<PaymentMethodOption['walletInfo']>;

/** What paying in another way would save; null where it would not, or the customer has it already. */
const findOffer = (): AppThunk<Promise<PaymentMethodPromotion | null>> => async (dispatch, getState) => {
  // Only the first promotion is looked at. Where none comes back, `offer` is undefined and the
  // result is null.
  const [offer] = (await dispatch(getPromotionPaymentMethod())) ?? [];
  // With a deposit only the wallet is open, and the price says whether there is one.
  await dispatch(settlePrice());
  // Read after both waits, so that the checks see the settled price and a payment method that was
  // changed in the meantime.
  const { postTask, app } = getState();
  const { paymentMethod, promotion } = postTask;
  const isOffered = getPaymentFromSetting<PaymentMethodSetting>(
    app.settings,
    'settingSystem.paymentMethods.bookTask',
  ).some(({ name }) => name === offer?.applyFor && !methodRefusal(getState(), name));
  // The code of a booking counts, not that of its payment method.
  const isNew =
    offer?.code !== paymentMethod.promotionPaymentMethodCode && offer?.code !== declinedOffer.read(getState()).code;
  // A promotion code already on the draft rules the offer out, even if the method is open and the
  // offer is new.
  const isOfUse = isOffered && isNew && !promotion;
  return (isOfUse && offer) || null;
};

/** Offers, when the last step opens, to pay in a way that costs less. Whoever says no is not asked again for this booking. */
export function PaymentMethodOffer() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const modal = useRef<ModalHandle>(null);
  const [offer, setOffer] = useState<PaymentMethodPromotion | null>(null);
  const currency = useAppSelector(({ app }) => app.settings?.currency.sign);
  const wallet = useAppSelector(PaymentCardSelector.trueMoneyWallet);
  const method = methodRow(offer?.applyFor);
  const link = 'TrueMoneyWalletIntergrade';

  // As an effect event it stays out of the dependencies below, so the search does not start again
  // with each render. The dialog is mounted from the start, with or without an offer, so its ref
  // can be opened here.
  const show = useEffectEvent((found: PaymentMethodPromotion | null) => {
    if (!found) return;
    setOffer(found);
    modal.current?.open();
  });
  useEffect(() => {
    // Turns false on leaving, so that an answer which arrives late opens nothing.
    let isHere = true;
    void dispatch(findOffer()).then((found) => isHere && show(found));
    return () => {
      isHere = false;
      // The promotion is cleared from the store along with the part that shows it.
      dispatch(setPromotionPaymentMethod(null));
    };
  }, [dispatch]);

  // Does nothing without an offer. The code goes in last, so `more` cannot replace it; the search
  // compares this code and does not bring up an offer that has been taken.
  const take = (more: Partial<PaymentMethodOption> = {}) =>
    offer && dispatch(setPaymentMethod({ value: offer.applyFor, ...more, promotionPaymentMethodCode: offer.code }));
  // Copies just these fields, and sets `isSave` only where it is true; otherwise the key is
  // absent, not false.
  const takeWith = ({ phoneNumber, countryCode, isSave }: Wallet) =>
    take({ walletInfo: { phoneNumber, countryCode, ...(isSave && { isSave: true }) } });

  // Most methods can be set at once, but TrueMoney needs a phone number. A wallet that has one is
  // used directly; otherwise the linking screen opens with a callback, and the method changes only
  // when that is called. Leaving the screen without linking keeps the old method.
  const accept = () => {
    if (offer?.applyFor !== PAYMENT_METHOD.trueMoney) take();
    else if (wallet?.phoneNumber) takeWith(wallet);
    else {
      const callback = (linked: Wallet) => {
        takeWith(linked);
        goBack();
      };
      go(link, { callback });
    }
  };

  // A percentage is stored as a fraction: 0.15 becomes 15%. Rounding is needed because 0.07 * 100
  // gives 7.000000000000001. Every other type is written as an amount of money. Until there is an
  // offer the value is 0.
  const { type, value = 0 } = offer?.value ?? {};
  const amount = type === 'PERCENTAGE' ? `${Math.round(value * 100)}%` : writeMoney(value, currency ?? '');
  return (
    <CModal
      ref={modal}
      position="center"
      title={t('PROMOTION_PAYMENT_TITLE')}
      closeModalAction={() => offer && dispatch(setDeclinedOffer(offer.code))}
      actions={[{ text: t('ANSWER.SWITCH'), onPress: accept, testID: 'acceptPaymentPromotion' }]}
    >
      <BlockView horizontal gap={THEME.MARGIN.medium2}>
        <Picture name="imgPromotionPayment" />
        <CText center size={16} testID="paymentPromotion">
          {t('PROMOTION_PAYMENT_CONTENT_1')}{' '}
          <CText bold size={16} color={THEME.PRIMARY_COLOR}>
            {amount}
          </CText>
          {method ? ` ${t('PROMOTION_PAYMENT_CONTENT_2', { t: t(method.label) })}` : null}
        </CText>
      </BlockView>
    </CModal>
  );
}
