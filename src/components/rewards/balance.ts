import { AppSelector, withLoading } from '@/state/app/app';
import { getUserInfo } from '@/state/session/appData';
import type { AppThunk } from '@/state/store';

/** The customer's points. Work that ends brings some while nobody looks: who seems to have too few is asked about anew. */
export const balanceFor =
  (price: number): AppThunk<Promise<number>> =>
  async (dispatch, getState) => {
    const balance = () => AppSelector.user(getState())?.point ?? 0;
    if (balance() < price) await withLoading(() => dispatch(getUserInfo()));
    return balance();
  };
