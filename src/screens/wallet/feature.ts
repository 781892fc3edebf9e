/*
 * Registers the wallet's screens with the navigation: which params each takes and how its code is
 * loaded. The params are merged into the shared RouteParams type, and the table gives each name a
 * dynamic import.
 */
import type { Screens } from '@/lib/navigation';
import type { FinancialTransaction, OutstandingDebt } from '@/lib/records/money.ts';
import type { GatewayRoutes } from '@/state/payments/gateways';
import type { TrueMoneyWalletLink } from './TrueMoneyLink';

/**
 * Kept as a real array so that the names exist at run time for the check in outside; the type is
 * derived from it and cannot drift apart.
 */
const TABS = ['Tab_zuPay', 'Tab_CardList', 'Tab_Transaction'] as const;
export type WalletTab = (typeof TABS)[number];

declare module '@/lib/navigation' {
  interface RouteParams {
    UserZupay: { screen?: WalletTab } | undefined;
    /** `amount`: what the wallet lacks. `isDebtPayment`: pays what it owes instead of a chosen amount. */
    TopUp: { amount?: number; isDebtPayment?: boolean } | undefined;
    TransactionDetail: { transactionData: FinancialTransaction; titleFATransaction: string };
    OutstandingPayment: { outstanding?: readonly OutstandingDebt[] } | undefined;
    BankTransferInfo: GatewayRoutes['BankTransferInfo'];
    TrueMoneyWalletIntergrade: { callback?: (wallet: TrueMoneyWalletLink) => void } | undefined;
  }
}

export const wallet: Screens = {
  UserZupay: {
    load: () => import('./WalletScreen'),
    // Lets through just a name from the list. Anything else becomes undefined, for which
    // WalletScreen chooses its first tab.
    outside: ({ screen }) => ({ screen: TABS.find((tab) => tab === screen) }),
  },
  TopUp: { load: () => import('./TopUp'), outside: true, isPersonal: true },
  TransactionDetail: () => import('./TransactionDetail'),
  OutstandingPayment: { load: () => import('./OutstandingPayment'), outside: true, isPersonal: true },
  BankTransferInfo: () => import('./BankTransferInfo'),
  TrueMoneyWalletIntergrade: () => import('./TrueMoneyLink'),
};
