/*
 * Tells how a payment for a pack has ended, with one component for the success and the failure
 * route. The payload may hold the whole pack, only its id, or nothing, and the pack's title and
 * price appear once known. After success the paying pages are closed; after failure they are what
 * the customer is led back to, if one is still open.
 */
import './texts';
import { useEffect } from 'react';
import { getComboVoucherDetail } from '@/api/comboVouchers';
import { BlockView } from '@/components/layout/BlockView';
import { MessageScreen } from '@/components/layout/MessageScreen';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { closeScreens, go, goBack, goHome, isOpen, type ScreenProps } from '@/lib/navigation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { setIsByComboVoucher } from '@/state/booking/dataTracking';
import { useAppDispatch } from '@/state/store';
import { TwoWays, toBook } from './outcome';
import { Price } from './parts';

const PAYING = ['ComboVoucherConfirmed', 'PaymentSavingsPackage'] as const;

/** Back to where another way to pay can be chosen. */
function toPaying(): boolean {
  // False means that nothing was closed, and the caller has to find another way. If a paying page
  // is open, closing this one is enough to uncover it.
  if (!PAYING.some(isOpen)) return false;
  closeScreens('ComboVoucherPaymentFailed');
  return true;
}

/** How the payment for vouchers has ended, whenever word of it comes. */
export default function PaymentOutcome({
  route,
}: ScreenProps<'ComboVoucherPaymentSuccess' | 'ComboVoucherPaymentFailed'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { payload } = route.params;
  const isPaid = route.name === 'ComboVoucherPaymentSuccess';
  // A payload with `_id` is taken as the pack itself and is shown without a request.
  const given = payload && '_id' in payload ? payload : undefined;
  const id = given?._id ?? (payload && 'comboVoucherId' in payload ? payload.comboVoucherId : undefined);
  // The hook has to run on every render, so its loader is null when the pack is given or there is
  // no id to ask for.
  const loaded = useLoaded(given || !id ? null : getComboVoucherDetail, id ?? '');
  const combo = given ?? loaded.data;

  useEffect(() => {
    if (!isPaid) return;
    dispatch(setIsByComboVoucher(true));
    // Nobody comes back to pay for it once more.
    closeScreens(...PAYING);
  }, [dispatch, isPaid]);

  const payAgain = () => {
    if (toPaying()) return;
    // Home comes first, so that it lies beneath the detail page. Without an id the customer stays
    // at home.
    goHome();
    if (id) go('ComboVoucherDetail', { payload: { _id: id } });
  };
  const close = () => {
    // After success `toPaying` isn't called at all. After failure it is tried first, and `goBack`
    // runs only if no paying page was open, so the two never both move the customer.
    if (isPaid || !toPaying()) goBack();
  };
  const toVouchers = () => {
    goHome();
    go('MyRewards');
  };
  return (
    <MessageScreen
      picture={isPaid ? 'imgPaymentSuccess' : 'imgPaymentFailed'}
      heading={t(isPaid ? 'PAYMENT_SUCCESS_COMBO_VOUCHER' : 'PAYMENT_FAILD_COMBO_VOUCHER')}
      onBack={close}
      footer={
        isPaid ? (
          <TwoWays
            first={toBook}
            second={{ text: 'PAYMENT_SAVINGS_PACKAGE.SEE_VOUCHER', onPress: toVouchers, testID: 'btnSeeGift' }}
          />
        ) : (
          <TwoWays
            first={{ text: 'PAYMENT_SAVINGS_PACKAGE.REPAY', onPress: payAgain, testID: 'btnPayAgain' }}
            second={{ text: 'CLOSE', onPress: close, testID: 'btnClosePayment' }}
          />
        )
      }
      testID={isPaid ? 'comboPaid' : 'comboNotPaid'}
    >
      <CText center size={16}>
        {t(isPaid ? 'PAYMENT_SUCCESS_DESCRIPTION_COMBO_VOUCHER' : 'PAYMENT_FAILD_DESCRIPTION_COMBO_VOUCHER')}
      </CText>
      {combo ? (
        <BlockView horizontal gap={4}>
          <CText bold center size={16}>
            {getTextWithLocale(combo.title, locale)}
          </CText>
          <Price {...combo} />
        </BlockView>
      ) : null}
    </MessageScreen>
  );
}
