/*
 * Starts a booking and asks for its place. beginBooking stores the service as the list had it, so
 * the first screens need not wait, and completeService fills in the whole record later.
 * askForPlace reads the service from the store, so it has to come after beginBooking.
 */
import { getServicesAPI } from '@/api/booking';
import { go, replaceWith } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { isPatientCareService, isPatientCareSubService } from '@/lib/rules/serviceRules';
import { resetPostTaskRelatedTask, setPostTaskRelatedTask, setService } from '@/state/booking/booking';
import { placesToChoose, routeAfterAddress, takePlace } from '@/state/booking/bookingPlace';
import type { RelatedTaskOptions } from '@/state/booking/postTask';
import type { AppThunk } from '@/state/store';

/** The catalogue holds what lists show; a booking needs the whole record. */
const completeService =
  (serviceId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const answer = await getServicesAPI({ serviceIds: [serviceId] });
    // Read after the wait, since the customer may have moved to another service meanwhile. A late
    // answer for the former one then fails the comparison of ids below, as does a failed or empty
    // answer.
    const { service } = getState().postTask;
    const [record] = answer.isSuccess ? (answer.data ?? []) : [];
    if (record?._id !== serviceId || service?._id !== serviceId) return;
    // The order matters: the fetched record overrides the list's fields, and isTet comes last so
    // that the record cannot change what the customer began.
    dispatch(setService({ ...service, ...record, isTet: service.isTet }));
  };

interface Beginning {
  isTet?: boolean;
  relatedTaskOptions?: RelatedTaskOptions;
}

export const beginBooking =
  (service: Service, { isTet = false, relatedTaskOptions }: Beginning): AppThunk =>
  (dispatch, getState) => {
    // Only a follow-up takes over from the booking before it.
    const { relatedTask } = getState().postTask;
    dispatch(
      relatedTaskOptions
        ? setPostTaskRelatedTask({ ...relatedTask, ...relatedTaskOptions })
        : resetPostTaskRelatedTask(),
    );
    dispatch(setService({ ...service, isTet }));
    // Not awaited; if it fails, the booking goes on with the list's record.
    void dispatch(completeService(service._id));
  };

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
