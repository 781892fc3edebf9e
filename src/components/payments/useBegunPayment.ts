import { useState } from 'react';
import { outcomeOf } from '@/state/payments/begun';
import type { PaymentStart } from '@/state/payments/startPayment';
import { useAppSelector } from '@/state/store';

/**
 * For the form on which a payment begins. As long as it waits for word, the same is not paid again; `setBegun(null)` once
 * the customer chooses anew.
 */
export function useBegunPayment() {
  const [begun, setBegun] = useState<PaymentStart<unknown> | null>(null);
  const isPaid = useAppSelector(outcomeOf(begun && 'paymentId' in begun ? begun.paymentId : undefined));
  const isWaiting = isPaid === undefined && (begun?.state === 'charging' || begun?.state === 'unknown');
  return { isPaid: isPaid || begun?.state === 'paid', isWaiting, setBegun };
}
