import { useEffect, useEffectEvent } from 'react';
import { Vibration } from 'react-native';
import { openBackendSocket } from '@/lib/backend/socket';
import type { PaymentSocketMessage } from '@/lib/records/money.ts';
import { askForOutcomes, hearOf } from '@/state/payments/outcomes';
import { useAppDispatch } from '@/state/store';
import { useOutcome } from './useOutcome';

const readMessage = (message: unknown): Partial<PaymentSocketMessage['data']> | null => {
  const data = (message as { data?: unknown } | null)?.data;
  return typeof data === 'object' ? data : null;
};

/**
 * Hears from the backend how a payment has ended, while the customer is away to pay. It asks by itself as well, also when
 * the page is left.
 */
export function PaymentSocket({ paymentId }: { paymentId?: string }) {
  const dispatch = useAppDispatch();
  const hear = useEffectEvent((message: unknown) => {
    Vibration.vibrate(500);
    const { taskId, isPrepayTask, success } = readMessage(message) ?? {};
    if (typeof taskId !== 'string' || isPrepayTask !== true) return;
    void dispatch(hearOf({ type: 'POST_TASK', taskId }, success === true));
  });
  const ask = useEffectEvent(() => void dispatch(askForOutcomes(paymentId)));
  useEffect(() => openBackendSocket('payment', { onMessage: hear, onReturn: ask }).close, []);
  useOutcome(paymentId);
  useEffect(() => () => ask(), []);
  return null;
}
