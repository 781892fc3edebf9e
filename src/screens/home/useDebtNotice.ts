import { useEffect } from 'react';
import { RouteName } from '@/lib/constants/routes.ts';
import { hasScreen, useNavigate } from '@/lib/navigation';
import { useAppSelector } from '@/state/store';
import { FinancialAccountSelector } from '@/state/wallet';

// For the whole run: nobody wants to be sent there twice.
let wasSent = false;

/** A customer who owes money is led to the wallet, once. */
export function useDebtNotice(): void {
  const { navigate } = useNavigate();
  const account = useAppSelector(FinancialAccountSelector.financialAccount);
  const isLoaded = useAppSelector(FinancialAccountSelector.fetchedFinancial);
  const owes = isLoaded && (account?.FMainAccount ?? 0) < 0;
  useEffect(() => {
    if (!owes || wasSent || !hasScreen(RouteName.UserZupay)) return undefined;
    const timer = setTimeout(() => {
      wasSent = true;
      navigate({ screenName: RouteName.UserZupay });
    }, 1000);
    return () => clearTimeout(timer);
    // biome-ignore lint/correctness/useExhaustiveDependencies: `navigate` is a new function at each drawing
  }, [owes]);
}
