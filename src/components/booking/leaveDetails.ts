import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { checkSupportCityAndAlert } from '@/lib/places/servedCities';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { goOn } from '@/state/booking/way';
import type { AppThunk } from '@/state/store';
import { fitStart } from './confirm/checkStart';

/** Opens the step after the details, at a start that suffices for what was chosen in them. `from` is their last screen. */
export const leaveDetails =
  (from: BookingStep = 'PostTaskStep2', entryPoint?: TrackingScreenNames): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!checkSupportCityAndAlert(getState().postTask.address?.city)) return;
    if (await dispatch(fitStart())) void dispatch(goOn(from, entryPoint));
  };
