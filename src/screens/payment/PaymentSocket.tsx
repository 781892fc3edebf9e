/*
 * Keeps a socket to the backend open while mounted and passes the ends of booking payments to the
 * store, drawing nothing. A message goes through readMessage to hearOf, while a return asks for
 * outcomes in general.
 */
import { useEffect, useEffectEvent } from 'react';
import { Vibration } from 'react-native';
import { openBackendSocket } from '@/lib/backend/socket';
import type { PaymentSocketMessage } from '@/lib/records/money.ts';
import { askForOutcomes, hearOf } from '@/state/payments/outcomes';
import { useAppDispatch } from '@/state/store';

const readMessage = (message: unknown): Partial<PaymentSocketMessage['data']> | null => {
  // typeof null is 'object' too, so null data passes the next line. The caller's ?? {} takes care
  // of it.
  const data = (message as { data?: unknown } | null)?.data;
  return typeof data === 'object' ? data : null;
};

/** Hears from the backend how a payment ended, while the customer is away to pay. */
export function PaymentSocket() {
  const dispatch = useAppDispatch();
  const hear = useEffectEvent((message: unknown) => {
    Vibration.vibrate(500);
    const { taskId, isPrepayTask, success } = readMessage(message) ?? {};
    if (typeof taskId !== 'string' || isPrepayTask !== true) return;
    void dispatch(hearOf({ type: 'POST_TASK', taskId }, success === true));
  });
  const ask = useEffectEvent(() => void dispatch(askForOutcomes()));
  // Opened once per mount, with close as the cleanup.
  useEffect(() => openBackendSocket('payment', { onMessage: hear, onReturn: ask }).close, []);
  return null;
}
