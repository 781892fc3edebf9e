import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { type DateInput, DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import {
  resetStateWithoutServiceAndDate,
  setDateTime,
  setDuration,
  setPostTaskEntryPoint,
  setPreviousServiceId,
  setPreviousTetBooking,
} from '@/state/booking/booking';
import { getPrice } from '@/state/booking/price';
import { serviceDefinition } from '@/state/booking/serviceDefinitions';
import type { AppThunk, RootState } from '@/state/store';

/** A follow-up suggests its own day, unless the customer took too long to get here. */
function startOf({ postTask: { service, address, relatedTask }, app }: RootState): DateInput {
  const { minPostTaskTime, defaultTaskTime } = app.settings?.settingSystem ?? {};
  const timezone = DateTimeHelpers.getTimezoneByCity(address?.city);
  const earliest = PostTaskHelpers.getMinimumDatePicker({ timezone, minPostTaskTime });
  if (relatedTask?.date && new Date(relatedTask.date) >= earliest) return relatedTask.date;
  return PostTaskHelpers.getDefaultDateTime(
    { serviceName: service?.name, isTet: service?.isTet, defaultTaskTime: service?.defaultTaskTime },
    defaultTaskTime,
    address?.city,
  );
}

/**
 * Makes the booking ready for the service whose choices come next. What the customer chose for another service goes,
 * the place stays. The service's own choices do not outlive a restart, so the price is asked for what is there now.
 */
export const openStep2 = (): AppThunk => (dispatch, getState) => {
  const { service, previousServiceId, previousTetBooking, entryPoint } = getState().postTask;
  if (!service) return;
  const definition = serviceDefinition(service.name);
  const isAfterTet = previousTetBooking && !service.isTet;
  if (isAfterTet || (previousServiceId && previousServiceId !== service._id)) {
    dispatch(resetStateWithoutServiceAndDate());
    dispatch(setPostTaskEntryPoint(entryPoint));
  }
  if (definition?.reset && (isAfterTet || previousServiceId !== service._id)) dispatch(definition.reset());
  dispatch(setPreviousServiceId(service._id));
  dispatch(setPreviousTetBooking(Boolean(service.isTet)));

  if (definition?.startDuration) dispatch(setDuration(definition.startDuration(getState())));
  dispatch(setDateTime(startOf(getState())));
  void dispatch(getPrice());
};
