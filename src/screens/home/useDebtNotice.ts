import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { go } from '@/lib/navigation';
import { FinancialAccountSelector } from '@/state/payments/wallet';
import { useAppSelector } from '@/state/store';

// For the whole run: nobody wants to be sent there twice.
let wasSent = false;

/** A customer who owes money is led to the wallet, once. Whoever is elsewhere by then is led there on return. */
export function useDebtNotice(): void {
  const account = useAppSelector(FinancialAccountSelector.financialAccount);
  const isLoaded = useAppSelector(FinancialAccountSelector.fetchedFinancial);
  const owes = isLoaded && (account?.FMainAccount ?? 0) < 0;
  const lead = useCallback(() => {
    if (!owes || wasSent) return undefined;
    const timer = setTimeout(() => {
      wasSent = true;
      go('UserZupay');
    }, 1000);
    return () => clearTimeout(timer);
  }, [owes]);
  useFocusEffect(lead);
}
