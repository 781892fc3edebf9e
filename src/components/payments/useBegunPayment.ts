import { useState } from 'react';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { begunPayment } from '@/state/payments/begun';
import type { PaymentStart } from '@/state/payments/startPayment';
import { useAppSelector } from '@/state/store';
import { useOutcome } from './useOutcome';

/**
 * For the form on which a payment begins: `method` is chosen in `<ChosenMethod {...chooser} />`. As long as it waits for
 * word, the same is not paid again; `setBegun(null)` once the customer chooses anew what is paid.
 */
export function useBegunPayment() {
  const [method, setMethod] = useState<PaymentMethodOption | null>(null);
  const [begun, setBegun] = useState<PaymentStart<unknown> | null>(null);
  const paymentId = begun && 'paymentId' in begun ? begun.paymentId : undefined;
  const { isPaid } = useAppSelector(begunPayment(paymentId)) ?? {};
  // Where no answer came, the next try looks for this one first.
  const isWaiting = isPaid === undefined && begun?.state === 'charging';
  useOutcome(paymentId, isWaiting);
  const onChoose = (next: PaymentMethodOption) => {
    setMethod(next);
    setBegun(null);
  };
  return { method, chooser: { method, onChoose }, isPaid: isPaid || begun?.state === 'paid', isWaiting, setBegun };
}
