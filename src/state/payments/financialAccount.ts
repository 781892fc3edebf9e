import type { FinancialAccount } from '@/lib/records/money.ts';
import { type FieldAction, tableSlice } from '@/state/tableSlice';

export const FINANCIAL_ACCOUNT_SET = 'FINANCIAL_ACCOUNT/SET';

export interface FinancialAccountState {
  /** As it was last loaded. */
  financial: FinancialAccount | null;
  fetchedFinancial: boolean;
}

const first: FinancialAccountState = { financial: null, fetchedFinancial: false };

export const financialAccount = tableSlice(first, {}, (state, action) =>
  action.type === FINANCIAL_ACCOUNT_SET
    ? { financial: action.payload as FinancialAccount, fetchedFinancial: true }
    : state,
);

export const setFinancialAccount = (
  account: FinancialAccount,
): FieldAction<typeof FINANCIAL_ACCOUNT_SET, FinancialAccount> => ({ type: FINANCIAL_ACCOUNT_SET, payload: account });
