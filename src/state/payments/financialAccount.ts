/*
 * Keeps the customer's financial account in the store: `setFinancialAccount` wraps a loaded
 * account in an action, and the slice's own reducer answers it by replacing the whole state.
 */
import type { FinancialAccount } from '@/lib/records/money.ts';
import { slice } from '@/state/slice';

export const FINANCIAL_ACCOUNT_SET = 'FINANCIAL_ACCOUNT/SET';

export interface FinancialAccountState {
  /** As it was last loaded. */
  financial: FinancialAccount | null;
  /**
   * Becomes true together with the first account that is set; no action here turns it back.
   */
  fetchedFinancial: boolean;
}

const first: FinancialAccountState = { financial: null, fetchedFinancial: false };

declare module '@/state/slice' {
  interface RootState {
    financialAccount?: FinancialAccountState;
  }
}

export const financialAccount = slice(
  'financialAccount',
  { of: 'customer', saved: true },
  first,
  {},
  (state, { type, payload }) =>
    type === FINANCIAL_ACCOUNT_SET ? { financial: payload as FinancialAccount, fetchedFinancial: true } : state,
);

export const setFinancialAccount = (account: FinancialAccount) =>
  ({ type: FINANCIAL_ACCOUNT_SET, payload: account }) as const;
