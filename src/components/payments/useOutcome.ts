import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { askForOutcomes } from '@/state/payments/outcomes';
import { useAppDispatch } from '@/state/store';

/** Milliseconds between two questions, as messages get lost. */
const ASK_EVERY = 15_000;

/** As long as a payment is open: asks how it stands now and then, and when the customer comes back from another app. */
export function useOutcome(paymentId: string | undefined, isOpen = true): void {
  const dispatch = useAppDispatch();
  const ask = useEffectEvent(() => void dispatch(askForOutcomes(paymentId)));
  useEffect(() => {
    if (!isOpen) return undefined;
    const timer = setInterval(() => ask(), ASK_EVERY);
    const phases = AppState.addEventListener('change', (phase) => phase === 'active' && ask());
    return () => {
      clearInterval(timer);
      phases.remove();
    };
  }, [isOpen]);
}
