import type { AppThunk } from '@/state/store';

export const getDealOfReward = (): AppThunk<Promise<void>> => async () => {};
