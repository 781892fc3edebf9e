import { checkSupportCityAndAlert } from '@/lib/places/servedCities';
import { goOn } from '@/state/booking/way';
import type { AppThunk } from '@/state/store';
import { fitStart } from './confirm/checkStart';

/** From the second step to the next, whichever of its screens was the last: at a time that suffices for the choices. */
export const leaveDetails = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!checkSupportCityAndAlert(getState().postTask.address?.city)) return;
  if (await dispatch(fitStart())) void dispatch(goOn('PostTaskStep2'));
};
