import { type ApiResult, answered, failed } from '@/lib/backend/http';
import { type AppThunk, store } from './store';

/**
 * For `useLoaded`, where the answer itself belongs into the store because the start or every booking reads it there. The
 * thunk says whether it has come:
 *
 *     const loadWallet = inStore(getFinancialAccount);
 *     const { hasFailed, load } = useLoaded(loadWallet);
 */
export const inStore = (load: () => AppThunk<Promise<boolean>>) => async (): Promise<ApiResult<boolean>> =>
  (await store.dispatch(load())) ? answered(true) : failed(null);
