import { getFinancialAccountAPI } from '@/api/wallet';
import { latest } from '@/lib/tools/latest';
import { sameCustomer } from '@/state/app/customer';
import type { AppThunk } from '@/state/store';
import { financialAccount, setFinancialAccount } from './financialAccount';

const loadAccount = latest(getFinancialAccountAPI);

/** Reloads the wallet. A failure leaves the last balance as it is. */
export const getFinancialAccount =
  (): AppThunk<Promise<ReturnType<typeof setFinancialAccount> | null>> => async (dispatch) => {
    const isSame = sameCustomer();
    const result = await loadAccount();
    return result?.isSuccess && isSame() ? dispatch(setFinancialAccount(result.data)) : null;
  };

export const FinancialAccountSelector = {
  financialAccount: financialAccount.select(({ financial }) => financial),
  fetchedFinancial: financialAccount.select(({ fetchedFinancial }) => fetchedFinancial),
};
