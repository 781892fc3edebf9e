import { getFinancialAccountAPI } from '@/api/wallet';
import { latest } from '@/lib/tools/latest';
import { sameCustomer } from '@/state/app/customer';
import { customerSlice } from '@/state/reducers';
import type { AppThunk } from '@/state/store';
import { setFinancialAccount } from './financialAccount';

const loadAccount = latest(getFinancialAccountAPI);

/** Reloads the wallet. A failure leaves the last balance as it is. */
export const getFinancialAccount =
  (): AppThunk<Promise<ReturnType<typeof setFinancialAccount> | null>> => async (dispatch) => {
    const isSame = sameCustomer();
    const result = await loadAccount();
    return result?.isSuccess && isSame() ? dispatch(setFinancialAccount(result.data)) : null;
  };

const ofCustomer = customerSlice('financialAccount');

/** Nothing unless the wallet's owner is signed in. */
export const FinancialAccountSelector = {
  financialAccount: (state: Parameters<typeof ofCustomer>[0]) => ofCustomer(state).financial,
  fetchedFinancial: (state: Parameters<typeof ofCustomer>[0]) => ofCustomer(state).fetchedFinancial,
};
