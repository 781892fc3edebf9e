/*
 * Supplies a thunk that resolves at once and dispatches nothing.
 */
import type { AppThunk } from './store';

export const getDealOfReward = (): AppThunk<Promise<void>> => async () => {};
