import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Vibration } from 'react-native';
import { useCountdown } from '@/components/blocks/useCountdown';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { openBackendSocket } from '@/lib/backend/socket';
import { AlertHolder } from '@/lib/dialogs/holders';
import { go, goHome } from '@/lib/navigation';
import type { PaymentSocketMessage } from '@/lib/records/money.ts';
import { THEME } from '@/lib/theme';
import { translate, useTranslations } from '@/lib/translations';
import { isNews } from '@/state/payments/outcomes';
import { type AppThunk, useAppDispatch } from '@/state/store';
import { askPaymentOutcome, payTaskAgain } from '@/state/tasks/task';

const SHOWN_FOR = 10;

/** The good news leaves by itself. */
function PopUpSuccess() {
  const { t } = useTranslations();
  // One second more, so that the 0 is seen.
  const [end] = useState(() => Date.now() + (SHOWN_FOR + 1) * 1000);
  const left = useCountdown(end) ?? 0;
  const close = () => AlertHolder.alert?.close();
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) close();
  }, [isOver]);
  return (
    <BlockView horizontal padding={THEME.MARGIN.medium2} gap={THEME.MARGIN.medium}>
      <Picture name="imgPaymentSuccess" width={160} height={160} />
      <CText center>{t('PREPAYMENT.CONTENT_PAYMENT_SUCCESS')}</CText>
      <CText center italic size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
        {t('PREPAYMENT.AUTO_CLOSE_ALERT', { t: Math.max(0, left - 1) })}
      </CText>
      <PrimaryButton title={t('MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK')} onPress={close} style={styles.button} />
    </BlockView>
  );
}

/** Tells the customer whether a booked task is paid, unless it has been told. */
export const tellTaskPayment =
  (taskId: string, isPaid: boolean): AppThunk =>
  () => {
    if (!isNews(taskId, isPaid)) return;
    if (isPaid) {
      const onClose = () => go('Tab_Activity', { screen: 'Tab_Upcoming' });
      AlertHolder.alert?.open({
        title: translate('PREPAYMENT.PAYMENT_SUCCESS'),
        message: <PopUpSuccess />,
        onClose,
        testID: 'paymentSuccess',
      });
      return;
    }
    AlertHolder.alert?.open({
      title: translate('PREPAYMENT.PAYMENT_FAILED'),
      message: <PaymentTrouble text={translate('PREPAYMENT.CONTENT_PAYMENT_FAILED')} />,
      actions: [
        { text: translate('CLOSE'), style: 'cancel', onPress: () => goHome() },
        { text: translate('PREPAYMENT.REPAY'), onPress: () => payTaskAgain(taskId, true) },
      ],
    });
  };

export const PaymentTrouble = ({ text }: { text: string }) => (
  <BlockView horizontal padding={{ horizontal: THEME.MARGIN.medium2, top: THEME.MARGIN.medium }} gap={16}>
    <Picture name="imgPaymentFailed" width={160} height={160} />
    <CText center>{text}</CText>
  </BlockView>
);

const readMessage = (message: unknown): Partial<PaymentSocketMessage['data']> | null => {
  const data = (message as { data?: unknown } | null)?.data;
  return typeof data === 'object' ? data : null;
};

/** Hears from the backend how a payment ended, while the customer is away to pay. */
export function PaymentSocket({ taskId }: { taskId?: string }) {
  const dispatch = useAppDispatch();
  const hear = useEffectEvent((message: unknown) => {
    Vibration.vibrate(500);
    const data = readMessage(message);
    if (typeof data?.taskId === 'string' && data.isPrepayTask === true) {
      dispatch(tellTaskPayment(data.taskId, data.success === true));
    }
  });
  // What was told while the line was down is asked for.
  const ask = useEffectEvent(async () => {
    const isPaid = taskId ? await askPaymentOutcome(taskId) : undefined;
    if (taskId && isPaid !== undefined) dispatch(tellTaskPayment(taskId, isPaid));
  });
  useEffect(() => {
    const { close } = openBackendSocket('payment', { onMessage: hear, onReturn: () => void ask() });
    return close;
  }, []);
  return null;
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch' } });
