import { go, replaceWith } from '@/lib/navigation';
import { isPatientCareService, isPatientCareSubService } from '@/lib/rules/serviceRules';
import { placesToChoose, routeAfterAddress, takePlace } from '@/state/booking/bookingPlace';
import type { AppThunk } from '@/state/store';

/** The first question, where should we come: from the customer's places, or from the map for whoever has none. */
export const askForPlace = (): AppThunk => (dispatch, getState) => {
  const { postTask, app } = getState();
  const name = postTask.service?.name;
  const isInHospital = isPatientCareService(name) || isPatientCareSubService(name);
  const hasPlace = placesToChoose(app.user, postTask).length > 0 || Boolean(postTask.relatedTask?.address?.address);
  if (hasPlace || isInHospital) return replaceWith('ChooseAddress');
  replaceWith('Map', {
    next: () => go(routeAfterAddress(name), { entryPoint: 'Map' }),
    callback: (place) => dispatch(takePlace(place)),
  });
};
