import { getFinancialAccountAPI } from '@/api/wallet';
import { latest } from '@/lib/tools/latest';
import { sameCustomer } from '@/state/app/customer';
import type { AppThunk } from '@/state/store';
import { financialAccount, setFinancialAccount } from './financialAccount';

const loadAccount = latest(getFinancialAccountAPI);

/** Reloads the wallet. False when that failed; the last balance stays then. */
export const getFinancialAccount = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const isSame = sameCustomer();
  const result = await loadAccount();
  // No account is no balance: nobody has a wallet of nothing.
  if (!result?.isSuccess || !result.data) return !result;
  if (isSame()) dispatch(setFinancialAccount(result.data));
  return true;
};

export const FinancialAccountSelector = {
  financialAccount: financialAccount.select(({ financial }) => financial),
  fetchedFinancial: financialAccount.select(({ fetchedFinancial }) => fetchedFinancial),
};
