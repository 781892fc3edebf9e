/*
 * Keeps the recent reward searches in the store and works out the next list, eight texts at most.
 */
import { slice } from '@/state/slice';

interface UserRewardsState {
  /** What was searched for, the newest first. */
  listSearchOfReward: readonly string[];
}

declare module '@/state/slice' {
  interface RootState {
    userRewards?: UserRewardsState;
  }
}

export const userRewards = slice(
  'userRewards',
  { of: 'visitor', saved: true },
  { listSearchOfReward: [] },
  { setListSearch: 'listSearchOfReward' },
);

const MOST = 8;

/**
 * A repeated search moves to the front in its new spelling: "Tea" added to "Spa", "tea" gives
 * "Tea", "Spa".
 */
export const withSearch = (texts: readonly string[], text: string): readonly string[] =>
  [text, ...texts.filter((other) => other.toLowerCase() !== text.toLowerCase())].slice(0, MOST);
