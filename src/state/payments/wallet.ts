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
  if (result?.isSuccess && isSame()) dispatch(setFinancialAccount(result.data));
  return result?.isSuccess !== false;
};

export const FinancialAccountSelector = {
  financialAccount: financialAccount.select(({ financial }) => financial),
  fetchedFinancial: financialAccount.select(({ fetchedFinancial }) => fetchedFinancial),
};
