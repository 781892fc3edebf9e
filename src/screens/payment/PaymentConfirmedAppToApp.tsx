/*
 * Shows the amount and the method, then sends the customer off to pay through a provider module, a
 * link to the provider's app or its web page. payOn is dispatched before the hand-over, and the
 * codes of the two listened-to providers come back through the effect and go on to hearProvider.
 * Leaving by the button closes the screen and, for one method, cancels the order as well.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { cancelShopeePayOrder } from '@/api/prepayment';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { PaymentSocket } from '@/components/payments/PaymentSocket';
import { CText } from '@/components/text/CText';
import { methodRow, PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { openUrl } from '@/lib/links';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { vnpay, zaloPay } from '@/platform/providers';
import { isPaidOnce, subjectOf } from '@/state/payments/begun';
import { payOn } from '@/state/payments/outcomes';
import { useAppDispatch } from '@/state/store';
import { hearProvider, VnpayMerchantHelper } from './providerApps';

/** The last stop before another app: what will be paid there, and how it went once the customer is back. */
export default function PaymentConfirmedAppToAppScreen({ route }: ScreenProps<'PaymentConfirmedAppToApp'>) {
  const { t } = useTranslations();
  const side = useWindowDimensions().width / 4;
  const dispatch = useAppDispatch();
  const write = useMoney();
  // The rest object is what the store actions work on: it holds paymentId and amount, among
  // others, but not the links or the provider's data.
  const { data, url, urlApp, paymentMethod, ...flow } = route.params;
  const method = methodRow(paymentMethod);
  // A booking keeps waiting for its money; a top-up is simply not made.
  const staysOpen = Boolean(subjectOf(flow)) && isPaidOnce(flow);

  // As an effect event this sees the latest flow without the listener being set up again. The
  // check also narrows paymentMethod to the two values handled here.
  const hear = useEffectEvent((code: unknown) => {
    if (paymentMethod === PAYMENT_METHOD.vnPay || paymentMethod === PAYMENT_METHOD.zaloPay) {
      void dispatch(hearProvider(paymentMethod, code, flow));
    }
  });
  // What listen returns becomes the effect's cleanup, so a listener ends when the screen unmounts
  // or the method changes. Other methods register nothing.
  useEffect(() => {
    if (paymentMethod === PAYMENT_METHOD.zaloPay) return zaloPay.listen(hear);
    return paymentMethod === PAYMENT_METHOD.vnPay ? vnpay.listen(hear) : undefined;
  }, [paymentMethod]);

  const pay = () => {
    // Goes out ahead of all the branches, so the store hears of the attempt whichever way is
    // taken, even if nothing can be opened.
    dispatch(payOn(flow));
    // When isThere is false the code falls through to the links below, and the same holds for the
    // next provider.
    if (paymentMethod === PAYMENT_METHOD.zaloPay && zaloPay.isThere) return zaloPay.pay(data.token ?? '');
    if (paymentMethod === PAYMENT_METHOD.vnPay && vnpay.isThere) {
      const texts = { title: t('TITLE_VN_PAY'), backAlert: t('BACK_TITLE_VN_PAY') };
      return VnpayMerchantHelper.show({ ...texts, paymentUrl: url ?? '' });
    }
    const showFailure = () => void tell('TOP_UP_PAYMENT_FAILED');
    // Customers without the provider's app pay on its page, if there is one.
    const openPage = () => (url ? openUrl(url, showFailure) : showFailure());
    // The fallbacks run in a chain: the app's link, then the page, then the failure message. With
    // neither urlApp nor url, the tap leads straight to the message.
    return urlApp ? openUrl(urlApp, openPage) : openPage();
  };
  // The screen closes first and the cancel is not awaited, so a slow request doesn't hold the
  // customer up.
  const leave = () => {
    goBack();
    // The order must not be paid later on.
    const requestId = paymentMethod === PAYMENT_METHOD.shopeePay && data.request_id;
    // For other methods requestId is false, and without an order id it is undefined. Both skip the
    // call.
    if (requestId) void cancelShopeePayOrder({ requestId });
  };

  // A method without a row has no icon or label to show, so the screen stays bare, without
  // buttons. The return has to stay below the hooks, which must run on each render.
  if (!method) return <Screen />;
  return (
    <Screen
      title={t('PREPAYMENT.TITLE')}
      contentStyle={styles.content}
      footer={
        <BlockView gap={12}>
          <PrimaryButton
            type="outline"
            title={t(staysOpen ? 'PAY_LATER' : 'ANSWER.NOT_NOW')}
            onPress={leave}
            testID="btnCancelToPay"
          />
          <PrimaryButton title={t('CONTINUE_TO_PAY')} onPress={pay} testID="btnContinueToPay" />
        </BlockView>
      }
      testID="paymentConfirmedAppToApp"
    >
      <PaymentSocket paymentId={flow.paymentId} />
      <Card style={styles.card}>
        <Picture name={method.icon} width={side} height={side} />
        <CText bold center size={16} testID={`amountConfirmedPayment-${method.name}`}>
          {t('DESCTIPTION_PAYMENT', { t1: t(method.label) })}{' '}
          <CText bold size={16} color={THEME.PRIMARY_COLOR}>
            {write(flow.amount, data.currency)}
          </CText>
        </CText>
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'center' },
  card: { alignItems: 'center', gap: THEME.MARGIN.medium2 },
});
