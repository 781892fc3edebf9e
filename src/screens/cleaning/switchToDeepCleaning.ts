import { SERVICES } from '@/lib/constants/services.ts';
import { placesHere } from '@/lib/rules/people';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { choosePlace } from '@/state/booking/bookingPlace';
import { beginDraft } from '@/state/booking/draft';
import type { AppThunk } from '@/state/store';

/** Goes on with a deep cleaning at the same place. The second step opens anew with the service. */
export const switchToDeepCleaning = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const service = AppSelector.services(state).find(({ name }) => name === SERVICES.DEEP_CLEANING);
  if (!service) return;
  const { relatedTask } = state.postTask;
  dispatch(beginDraft(service, { entryPoint: 'PostTaskCleaning', choices: { relatedTask } }));
  if (PostTaskSelector.address(state)) return;
  const [place] = placesHere(state.app.user);
  if (place) dispatch(choosePlace(place));
};
