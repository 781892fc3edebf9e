import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { TRACKING_STEP, type TrackingStep } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { go, goBack, replaceWith } from '@/lib/navigation';
import type { BookingStep } from '@/lib/rules/serviceRules';
import type { AppThunk } from '@/state/store';
import { placesToChoose, takePlace } from './bookingPlace';
import { setStepPostTask } from './dataTracking';
import { reportView } from './serviceClicks';
import { loadService, serviceEntry, serviceRow } from './services';

const TOLD: { [Step in BookingStep]?: TrackingStep } = {
  PostTaskStep3: TRACKING_STEP.STEP_3,
  PostTaskStep4: TRACKING_STEP.STEP_4,
  PostTaskStep4Subscription: TRACKING_STEP.STEP_4,
};

/** Whoever has no account, or no place yet, shows one on the map. The booking goes on from there. */
export const findOnMap =
  (open: typeof go = go, entryPoint: TrackingScreenNames = 'Map'): AppThunk =>
  (dispatch, getState) => {
    const { ask, told = entryPoint } = serviceRow(getState().postTask.service?.name)?.address ?? {};
    open('Map', {
      next: async () => {
        if (!ask || (await dispatch(ask()))) await dispatch(goOn('ChooseAddress', told));
      },
      callback: (place) => dispatch(takePlace(place)),
    });
  };

/**
 * Leads to the step that follows this one on the way of the service; without one, to the first, in place of the screen
 * that the booking began on.
 */
export const goOn =
  (
    from?: BookingStep,
    entryPoint?: TrackingScreenNames,
    open: typeof go = from ? go : replaceWith,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const name = getState().postTask.service?.name;
    const { way = [] } = serviceEntry(name) ?? {};
    const ahead = way.slice(from ? way.indexOf(from) + 1 : 0);
    if (ahead.length === 0) return goBack();
    try {
      await loadService(name);
    } catch {
      await tell('ERROR.NETWORK_REQUEST_FAILED');
      return from ? undefined : goBack();
    }
    const { postTask, app } = getState();
    const idle = serviceRow(name)?.skips?.(getState()) ?? [];
    const step = ahead.find((one) => !idle.includes(one));
    if (!step) return goBack();
    const told = TOLD[step];
    if (told) dispatch(setStepPostTask(told));
    const { places, needsAccount } = serviceRow(name)?.address ?? {};
    const hasPlace = placesToChoose(app.user, postTask).length > 0 || Boolean(postTask.relatedTask?.address?.address);
    // Only that step saves a new ward, and asks guests to sign in.
    const isAsked = hasPlace || needsAccount || places;
    if (step !== 'ChooseAddress' || isAsked) return open(step, entryPoint && { entryPoint });
    if (serviceRow(name)?.order?.pricedWithoutAddress) dispatch(reportView('ListOfPlaces', entryPoint));
    dispatch(findOnMap(open, entryPoint));
  };
