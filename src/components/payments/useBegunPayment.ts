import { useState } from 'react';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { findAccount } from '@/state/payments/accountNumber';
import { begunPayment, pendingPayment } from '@/state/payments/begun';
import type { PaymentFlow } from '@/state/payments/gateways';
import { optionOf } from '@/state/payments/payment';
import type { PaymentStart } from '@/state/payments/startPayment';
import { useAppSelector } from '@/state/store';
import { useOutcome } from './useOutcome';

/**
 * State of a form that starts a payment. The customer chooses the method in `<ChosenMethod {...chooser} />`. While the outcome
 * of a payment is unknown, the form doesn't start it again; call `setBegun(null)` when the customer changes what is paid.
 * `paidFor` finds a payment from an earlier visit that a bank still checks, or whose account number is still valid.
 */
export function useBegunPayment(paidFor: PaymentFlow) {
  const { method: value, bank } = useAppSelector(findAccount(paidFor)) ?? {};
  const earlier = useAppSelector(pendingPayment(paidFor))?.paymentId;
  const [method, setMethod] = useState<PaymentMethodOption | null>(value ? optionOf({ method: value, bank }) : null);
  const [begun, setBegun] = useState<PaymentStart<unknown> | null>();
  const paymentId = begun && 'paymentId' in begun ? begun.paymentId : begun === undefined ? earlier : undefined;
  const { isPaid, isPending } = useAppSelector(begunPayment(paymentId)) ?? {};
  // Where no answer came, the next try looks for this one first.
  const isWaiting = isPaid === undefined && isPending === true;
  useOutcome(paymentId, isWaiting);
  const onChoose = (next: PaymentMethodOption) => {
    setMethod(next);
    setBegun(null);
  };
  return {
    method,
    // Where it was begun on this visit, a dialog has just said so.
    chooser: { method, onChoose, isPending: isWaiting && begun === undefined },
    isPaid: isPaid || begun?.state === 'paid',
    isWaiting,
    /** The customer paid on another screen, and has nothing left to do on this one. */
    isOver: isPaid || begun?.state === 'paid' || (isWaiting && begun?.state === 'opened'),
    setBegun,
  };
}
