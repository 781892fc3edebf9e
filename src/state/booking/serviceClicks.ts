import type { TrackingAction, TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { trackingServiceClick } from '@/lib/reports/trackers';
import type { AppThunk } from '@/state/store';

/** Tells what the customer does in a booking step, with what is booked and why. */
export const reportClick =
  (
    action: TrackingAction,
    additionalInfo: object = {},
    screenName: TrackingScreenNames = 'DetailInformation',
    more: { featureName?: string; taskerID?: string } = {},
  ): AppThunk =>
  (_dispatch, getState) => {
    const { service, relatedTask } = getState().postTask;
    trackingServiceClick({
      screenName,
      serviceName: service?.name,
      action,
      campaignName: service?.isTet ? getState().app.configSpecialPreBooking?.name : null,
      isTetBooking: service?.isTet,
      relatedService: relatedTask?.service?.name,
      relatedTaskId: relatedTask?.relatedTaskId,
      additionalInfo,
      ...more,
    });
  };
