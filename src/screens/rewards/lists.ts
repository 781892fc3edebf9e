import { getBundleVoucher, getListReward, getMyRewards, getRewardHomePage } from '@/api/rewards';
import { pages } from '@/lib/backend/answers';
import type { BundleQuery, RewardQuery } from '@/lib/records/rewards.ts';
import { kept } from '@/state/kept';

export const rewardsHome = kept('rewardsHome', getRewardHomePage);

/** The catalogue: filtered, sorted or searched. */
export const catalogue = pages(
  (page: number, limit: number, query: Pick<RewardQuery, 'filterBy' | 'sortBy'>) =>
    getListReward({ ...query, page, limit }),
  20,
);

export const ownGifts = pages(
  (page: number, limit: number, isUsed: boolean) => getMyRewards({ page, limit, ...(isUsed && { data: { isUsed } }) }),
  20,
  // A gift that was used or given away leaves the list, on whatever page it was.
  { restarts: true },
);

export const secretBoxes = pages(
  (page: number, limit: number, query: Pick<BundleQuery, 'sortBy' | 'isOnlyDealsCanBuy'> & { userId?: string }) =>
    getBundleVoucher({ ...query, page, limit }),
  10,
);
