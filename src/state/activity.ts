import { type ApiResult, failed } from '@/lib/http';
import type { AppThunk } from './store';

/** The finished tasks that still wait for a rating. */
export const getTaskDone = async (): Promise<ApiResult<{ _id: string }[]>> => failed(null);

/** Reloads the customer's subscriptions. */
export const getDataSubscription = (): AppThunk<Promise<void>> => async () => {};
