/*
 * Thunks that send clicks and views to the trackers, reading the service from the booking state at
 * the moment of dispatch; they change nothing in the store, and the campaign name is null unless
 * the service is a Tet one.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { ServiceClicks } from '@/lib/reports/table';
import {
  type ServiceClickInfo,
  type TrackedService,
  trackingServiceClick,
  trackingServiceView,
} from '@/lib/reports/trackers';
import type { AppThunk, RootState } from '@/state/store';

// What happens in a booking, told with what is booked and why.

const serviceOf = ({ postTask: { service }, app }: RootState): TrackedService => ({
  serviceName: service?.name,
  isTetBooking: service?.isTet,
  campaignName: service?.isTet ? app.configSpecialPreBooking?.name : null,
});

/**
 * The type parameters tie `action` to the clicks listed for that screen, and `info` to both, so a
 * wrong pairing fails to compile.
 */
export const reportClick =
  <Screen extends keyof ServiceClicks, Action extends keyof ServiceClicks[Screen]>(
    screenName: Screen,
    action: Action,
    ...info: ServiceClickInfo<Screen, Action>
  ): AppThunk =>
  (_dispatch, getState) => {
    // Without a related task both fields are undefined, and the click is still reported.
    const { relatedTask } = getState().postTask;
    const related = { relatedService: relatedTask?.service?.name, relatedTaskId: relatedTask?.relatedTaskId };
    trackingServiceClick({ ...serviceOf(getState()), ...related }, screenName, action, ...info);
  };

/** Where the customer came from is told, too: where the booking began when left out. */
export const reportView =
  (
    screenName: TrackingScreenNames,
    entryPoint?: TrackingScreenNames,
    additionalInfo?: { currentCustomer: 1 | 2; quantityCustomer: number },
  ): AppThunk =>
  (_dispatch, getState) => {
    // An entry point that is passed in wins over the stored one.
    const from = entryPoint ?? getState().postTask.entryPoint;
    trackingServiceView(serviceOf(getState()), { screenName, entryPoint: from, additionalInfo });
  };
