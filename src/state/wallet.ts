/*
 * Loads nothing: both thunks resolve without dispatching, and the request for debts always fails,
 * without an error.
 */
import { type ApiResult, failed } from '@/lib/http';
import type { AppThunk } from './store';

export const getFinancialAccount = (): AppThunk<Promise<void>> => async () => {};
export const getPaymentCardList = (): AppThunk<Promise<void>> => async () => {};
export const getOutstandingPaymentDebt = async (): Promise<ApiResult<unknown[]>> => failed(null);
