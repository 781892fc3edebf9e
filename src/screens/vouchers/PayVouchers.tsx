/*
 * The summary and payment page for two routes, which differ in the request they send and in how
 * the outcome is told. Pressing the button runs `submit`: it builds the payment from the chosen
 * method, lets `startPayment` send it, and then acts on the returned state. A refusal ends here or
 * in `outcome.refused`, a completed payment goes to `outcome.paid`, and any other state is only
 * handed to `setBegun`.
 */
import './texts';
import { useEffect } from 'react';
import { payComboVoucher, payComboVoucherAPI } from '@/api/comboVouchers';
import { TotalRow } from '@/components/booking/TotalRow';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Needed } from '@/components/inputs/needs';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { ChosenMethod } from '@/components/payments/ChosenMethod';
import { useBegunPayment } from '@/components/payments/useBegunPayment';
import { CText } from '@/components/text/CText';
import { canRenew, TYPE_OF_PAYMENT } from '@/lib/constants/payments.ts';
import { TRACKING_STEP } from '@/lib/constants/services.ts';
import { handleError, reasonOf } from '@/lib/dialogs/errors';
import { goBack, preloadScreens, type ScreenProps } from '@/lib/navigation';
import { trackingPackagePayment } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { setIsByComboVoucher, setStepByComboVoucher } from '@/state/booking/dataTracking';
import { purchasePaymentOf } from '@/state/payments/payment';
import { startPayment } from '@/state/payments/startPayment';
import { useAppDispatch } from '@/state/store';
import { bundleOutcome, packageOutcome } from './outcome';
import { KindChip, VoucherRows } from './parts';

/**
 * Keyed by route name, so that the request and its outcome are always chosen together. A further
 * route for this page needs an entry here.
 */
const KINDS = {
  ComboVoucherConfirmed: { pay: payComboVoucher, outcome: bundleOutcome },
  PaymentSavingsPackage: { pay: payComboVoucherAPI, outcome: packageOutcome },
};

/** What is bought, and how it is paid. */
export default function PayVouchers({ route }: ScreenProps<'ComboVoucherConfirmed' | 'PaymentSavingsPackage'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const write = useMoney();
  const { payload: combo } = route.params;
  // Decides the wording of the renewal line: with 30 days it names the period and the price, with
  // 0 or none it uses the text for renewal without a period. The line appears only for a
  // subscription with a method chosen, and a method that can't renew gets a different text.
  const { numberOfDayDueDate: count } = combo;
  const price = write(combo.price, combo.currency.sign);
  const { pay, outcome } = KINDS[route.name];
  const isBundle = route.name === 'ComboVoucherConfirmed';
  const { method, chooser, isWaiting, setBegun } = useBegunPayment({
    type: 'COMBO_VOUCHER',
    comboVoucherId: combo._id,
  });

  // The outcome has to be told without a line, too.
  useEffect(() => void preloadScreens(['Success', 'ComboVoucherPaymentFailed']), []);
  // Only the bundle route records this step. The other route reports the payment method when the
  // button is pressed instead.
  useEffect(() => {
    if (isBundle) dispatch(setStepByComboVoucher(TRACKING_STEP.STEP_3));
  }, [dispatch, isBundle]);

  const submit = async () => {
    // Nothing is sent or reported without a method; the `Needed` around the picker holds the
    // message for this case.
    if (!method) return;
    if (!isBundle) trackingPackagePayment(method.value);
    // A missing price becomes 0 in the record of the payment, as it does for the struck price in
    // the footer. There a cost of 100 against a price of 80 is struck through, while a cost equal
    // to the price isn't shown.
    const { _id: comboVoucherId, price: amount = 0 } = combo;
    const payment = purchasePaymentOf(method);
    // Describes the purchase to `startPayment`, next to the request itself. `as const` keeps
    // `type` a literal instead of widening it to a string.
    const paid = { type: 'COMBO_VOUCHER', comboVoucherId, payment, amount, currency: combo.currency.sign } as const;
    const start = await dispatch(startPayment(() => pay({ comboVoucherId, payment }), paid));
    if (start.state === 'refused') {
      const { error } = start;
      // Two kinds of refusal part here. One that is neither `signedOut` nor carries a reason
      // counts as a failed payment and goes to `outcome.refused`. The rest are handled as errors,
      // after which this page is left.
      if (error?.kind !== 'signedOut' && !reasonOf(error)) return outcome.refused(error);
      // Not the payment has failed: there is nothing to buy here any more.
      await handleError(error);
      return goBack();
    }
    // Handed over before the state is tested, so the hook learns of a payment that has begun but
    // isn't paid yet. Returning first would leave it without one.
    setBegun(start);
    if (start.state !== 'paid') return;
    dispatch(setIsByComboVoucher(true));
    // The pack in the answer is preferred; the one from the route stands in when the answer has no
    // `detail`.
    outcome.paid(start.data.detail ?? combo);
  };

  return (
    <Screen
      title={t('PAYMENT_SUMMARY')}
      backgroundColor={THEME.BG_COLOR}
      footer={
        <>
          <TotalRow
            price={price}
            struck={combo.cost > (combo.price ?? 0) ? write(combo.cost, combo.currency.sign) : undefined}
            onRetry={() => {}}
            testID="totalCombo"
          />
          <PrimaryButton title={t('PAYMENT_TOP_UP')} isSubmit busy={isWaiting} onPress={submit} testID="paymentCombo" />
        </>
      }
    >
      <Card style={{ gap: 8 }}>
        <KindChip type={combo.type} />
        <CText bold size={18}>
          {getTextWithLocale(combo.title, locale)}
        </CText>
        {combo.vouchers.length > 0 ? <VoucherRows vouchers={combo.vouchers} currency={combo.currency} /> : null}
      </Card>
      <CText
        bold
        role="heading"
        size={THEME.FONT_SIZE.large}
        margin={{ top: THEME.MARGIN.large2, bottom: THEME.MARGIN.small3 }}
      >
        {t('PAYMENT_METHOD_TITLE')}
      </CText>
      <Needed text={!method && t('CHOICE_IS_REQUIRED')}>
        <ChosenMethod
          {...chooser}
          type={TYPE_OF_PAYMENT.comboVoucher}
          isSubscription={!isBundle}
          price={combo.price}
          testID="btnChoosePaymentMethod"
        />
      </Needed>
      {combo.type === 'SUBSCRIPTION' && method ? (
        <CText color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.small3 }} testID="renewal">
          {canRenew(method.value)
            ? t(count ? 'VOUCHERS.RENEWS_FOR' : 'VOUCHERS.RENEWS', { count, t: price })
            : t('VOUCHERS.MAY_NOT_RENEW')}
        </CText>
      ) : null}
    </Screen>
  );
}
