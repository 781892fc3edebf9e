import { SERVICES } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { placesHere } from '@/lib/rules/people';
import { AppSelector, withLoading } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { choosePlace } from '@/state/booking/bookingPlace';
import { beginDraft } from '@/state/booking/draft';
import { loadService } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';

/** Goes on with a deep cleaning at the same place. The second step opens anew with the service. */
export const switchToDeepCleaning = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const service = AppSelector.services(state).find(({ name }) => name === SERVICES.DEEP_CLEANING);
  if (!service) return;
  try {
    await withLoading(() => loadService(service.name));
  } catch {
    return tell('ERROR.NETWORK_REQUEST_FAILED');
  }
  const { relatedTask } = state.postTask;
  void dispatch(
    beginDraft(service, { entryPoint: 'PostTaskCleaning', choices: relatedTask ? { relatedTask } : undefined }),
  );
  if (PostTaskSelector.address(state)) return;
  const [place] = placesHere(state.app.user);
  if (place) dispatch(choosePlace(place));
};
