import type { UnknownAction } from 'redux';
import type { TrackingAction, TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { useWayBack } from '@/lib/navigation';
import { reportClick } from '@/state/booking/serviceClicks';
import { type AppThunk, useAppDispatch } from '@/state/store';

type Change = UnknownAction | AppThunk<unknown>;

export interface ServiceStep2 {
  /** Tells of the choice and stores it. */
  change: (action: TrackingAction, chosen: object, ...changes: Change[]) => void;
  next: () => void;
}

/**
 * What the second steps of all services do alike. `choices` is what the customer has chosen so far, told with every
 * step on or back; null where nothing of this is told.
 */
export function useServiceStep2(
  choices: object | null,
  onNext: () => void,
  screenName?: TrackingScreenNames,
): ServiceStep2 {
  const dispatch = useAppDispatch();
  const report = (action: TrackingAction, chosen?: object) => {
    if (choices) dispatch(reportClick(action, { ...choices, ...chosen }, screenName));
  };
  useWayBack(() => report('Back'));

  return {
    change: (action, chosen, ...changes) => {
      report(action, chosen);
      for (const change of changes) dispatch(change as AppThunk<unknown>);
    },
    next: () => {
      report('Next');
      onNext();
    },
  };
}
