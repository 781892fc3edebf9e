import { leaveDetails } from '@/components/booking/leaveDetails';
import { go } from '@/lib/navigation';
import type { AppThunk } from '@/state/store';
import { isForTwo, isSameForBoth, isUnfinished, type Person } from './slice';

/** From one person's massage to the other's, or to the date once both have theirs. */
export const goOnWith =
  (person: Person): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (person === 'first' && isForTwo(state) && !isSameForBoth(state)) return go('MassagePackages');
    if (!isUnfinished(state)) void dispatch(leaveDetails());
  };
