import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Vibration } from 'react-native';
import { useCountdown } from '@/components/blocks/useCountdown';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { openBackendSocket } from '@/lib/backend/socket';
import { ask } from '@/lib/dialogs/dialogs';
import { go, goHome } from '@/lib/navigation';
import type { PaymentSocketMessage } from '@/lib/records/money.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { isNews } from '@/state/payments/outcomes';
import { type AppThunk, useAppDispatch } from '@/state/store';
import { askPaymentOutcome, payTaskAgain } from '@/state/tasks/task';

const SHOWN_FOR = 10;

/** The good news leaves by itself. */
function PopUpSuccess({ close }: { close: () => void }) {
  const { t } = useTranslations();
  // One second more, so that the 0 is seen.
  const [end] = useState(() => Date.now() + (SHOWN_FOR + 1) * 1000);
  const left = useCountdown(end) ?? 0;
  const isOver = left === 0;
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (isOver) leave();
  }, [isOver]);
  return (
    <BlockView horizontal gap={THEME.MARGIN.medium}>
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
  (taskId: string, isPaid: boolean): AppThunk<Promise<void>> =>
  async () => {
    if (!isNews(taskId, isPaid)) return;
    if (isPaid) {
      await ask<true>('PREPAYMENT.PAYMENT_SUCCESS', (close) => <PopUpSuccess close={() => close()} />, {
        testID: 'paymentSuccess',
      });
      go('Tab_Activity', { screen: 'Tab_Upcoming' });
      return;
    }
    const answer = await ask(
      'PREPAYMENT.CONTENT_PAYMENT_FAILED',
      { later: 'PREPAYMENT.NO_THANKS', pay: 'PREPAYMENT.REPAY' },
      { title: 'PREPAYMENT.PAYMENT_FAILED', picture: 'imgPaymentFailed' },
    );
    if (answer === 'later') goHome();
    if (answer === 'pay') payTaskAgain(taskId, true);
  };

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
