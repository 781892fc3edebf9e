import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { go } from '@/lib/navigation';
import { FinancialAccountSelector } from '@/state/payments/wallet';
import { useAppSelector } from '@/state/store';

// For the whole run: nobody wants to be sent there twice.
let wasSent = false;

/** A customer who owes money is led to the wallet, once. Whoever is elsewhere by then is led there on return. */
export function useDebtNotice(): void {
  const account = useAppSelector(FinancialAccountSelector.financialAccount);
  const isLoaded = useAppSelector(FinancialAccountSelector.fetchedFinancial);
  const isFocused = useIsFocused();
  const owes = isLoaded && (account?.FMainAccount ?? 0) < 0;
  const send = useEffectEvent(() => {
    wasSent = true;
    go('UserZupay');
  });
  useEffect(() => {
    if (!owes || !isFocused || wasSent) return undefined;
    const timer = setTimeout(() => send(), 1000);
    return () => clearTimeout(timer);
  }, [owes, isFocused]);
}
