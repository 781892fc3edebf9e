import { markStale } from '@/lib/backend/answers';
import type { AppThunk } from '@/state/store';

/** The deals and the flash sale of the home tab load anew. */
export const getDealOfReward = (): AppThunk<Promise<void>> => async () => {
  const { getRewardsFlashSaleService, getSpecialIncentive } = await import('@/api/rewards');
  markStale(getSpecialIncentive);
  markStale(getRewardsFlashSaleService);
};
