/*
 * Shows the QR code for a booked task's payment with its amount and remaining time, and swaps it
 * for a time-is-up panel once the countdown ends. The route's data feeds both the drawing and the
 * countdown, and the countdown also decides how leaving behaves. On the way out the outcome is
 * asked for first, then the customer, and the cancel comes last.
 */
import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useMoney } from '@/components/business/useMoney';
import { QrCode, type QrCodeHandle } from '@/components/images/QrCode';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { PaymentSocket } from '@/components/payments/PaymentSocket';
import { TimeIsUp } from '@/components/payments/TimeIsUp';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { type ScreenProps, useWayOut } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { askForOutcomes, payTaskAgain } from '@/state/payments/outcomes';
import { useAppDispatch } from '@/state/store';
import { GuidePayQRCode } from './GuidePayQRCode';
import { TimeLeft } from './PayWithQRCode';
import { codeReports, useCodeTimeLeft } from './qrPayment';
import { saveCode } from './saveCode';

/** A booked task is paid with a bank's app, mostly on this very phone. */
export default function PayWithQRCodeString({ route, navigation }: ScreenProps<'PayWithQRCodeString'>) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const write = useMoney();
  const { data, taskId, paymentId, paymentMethod } = route.params;
  const dispatch = useAppDispatch();
  const drawn = useRef<QrCodeHandle>(null);
  const [isCapture, setIsCapture] = useState(false);
  const left = useCodeTimeLeft(data);
  // Just an exact 0 counts as expired. Any other falsy value keeps the code on screen and merely
  // hides the clock.
  const isExpired = left === 0;
  const { track, cancel } = codeReports(taskId, paymentMethod);

  useWayOut(navigation, async (leave) => {
    // A truthy answer ends the handler here: no question, no cancel and no leave().
    if (await withLoading(() => dispatch(askForOutcomes(paymentId)))) return;
    // With an expired code the && stops at false, so nobody is asked, and the last line of the
    // handler cancels and leaves at once.
    const answer =
      !isExpired &&
      (await ask(
        'PREPAYMENT.CONTENT_PAYMENT_NOT_PAID',
        { leave: 'PREPAYMENT.NO_THANKS', pay: 'PREPAYMENT.REPAY' },
        { title: 'PREPAYMENT.PAYMENT_NOT_PAID', picture: 'imgPaymentFailed', about: paymentId },
      ));
    if (answer === 'pay' && taskId) payTaskAgain(taskId, false);
    // Leaving waits until cancel() has resolved. An answer that is neither 'pay' nor 'leave' keeps
    // the customer on this screen.
    if (isExpired || answer === 'leave') await cancel().then(leave);
  });

  const saveImage = async () => {
    // The ref is null while no code is drawn, and saveCode then gets undefined.
    const isSaved = await saveCode(await drawn.current?.toPicture());
    // Set after a successful save and not set back, so a later failed save leaves the guide in its
    // captured state.
    if (isSaved) setIsCapture(true);
    return isSaved;
  };

  return (
    <Screen title={t('PAYMENT.VIET_QR')} testID="payWithQRCodeString">
      <PaymentSocket paymentId={paymentId} />
      {isExpired ? (
        <TimeIsUp paymentId={paymentId} taskId={taskId} />
      ) : (
        <>
          <BlockView horizontal gap={12} margin={{ bottom: THEME.MARGIN.large2 }}>
            <QrCode ref={drawn} text={data.qrString ?? ''} size={width / 1.7} label={t('QR_CODE_LABEL')} />
            <CText bold size={28} testID="amountQRCode">
              {write(data.amount, data.currency)}
            </CText>
            {left ? <TimeLeft seconds={left} /> : null}
          </BlockView>
          <GuidePayQRCode saveImage={saveImage} isCapture={isCapture} trackTryToProcessPayment={track} />
        </>
      )}
    </Screen>
  );
}
