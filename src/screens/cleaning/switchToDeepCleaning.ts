/*
 * Looks up the deep cleaning among the services of the settings, loads its code behind the loading
 * state and then begins a draft with it. The draft comes after the load because screens need the
 * row of its service.
 */
import { SERVICES } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { placesHere } from '@/lib/rules/people';
import { AppSelector, withLoading } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { choosePlace } from '@/state/booking/bookingPlace';
import { beginDraft } from '@/state/booking/draft';
import { loadService } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';

/** Continues the booking as a deep cleaning with the same tasker and place. The second step opens again with that service. */
export const switchToDeepCleaning = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Read before the wait, this state still holds the old booking after the new draft has begun.
  const state = getState();
  const service = AppSelector.services(state).find(({ name }) => name === SERVICES.DEEP_CLEANING);
  if (!service) return;
  try {
    await withLoading(() => loadService(service.name));
  } catch {
    // The booking so far stays as it was, since no draft has begun yet.
    return tell('ERROR.NETWORK_REQUEST_FAILED');
  }
  const { relatedTask, forceTasker, service: before } = state.postTask;
  const isTet = Boolean(before?.isTet && service.isTet);
  void dispatch(beginDraft(service, { entryPoint: 'PostTaskCleaning', isTet, choices: { relatedTask, forceTasker } }));
  // Without an address so far, the first place of the customer here is taken, if there is one.
  if (PostTaskSelector.address(state)) return;
  const [place] = placesHere(state.app.user);
  if (place) dispatch(choosePlace(place));
};
