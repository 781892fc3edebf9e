/*
 * Shapes what is reported about vouchers to CleverTap: presses and views go out as two kinds of
 * event through one tracker, and describe supplies the details of a pack.
 */
import {
  CleverTapEventName,
  type TrackingSubscriptionsActionName,
  type TrackingSubscriptionsEntryPoint,
  type TrackingSubscriptionsScreenName,
} from '@/lib/constants/analytics.ts';
import type { ComboVoucher, UserComboVoucher } from '@/lib/records/rewards.ts';
import { trackingCleverTapSubscription } from '@/lib/reports/trackers';

export const reportPress = (
  screenName: TrackingSubscriptionsScreenName,
  actionName: TrackingSubscriptionsActionName,
  additionalInfo?: object,
): void =>
  trackingCleverTapSubscription({ event: CleverTapEventName.ButtonClick, screenName, actionName, additionalInfo });

export const reportView = (
  screenName: TrackingSubscriptionsScreenName,
  entryPoint: TrackingSubscriptionsEntryPoint,
): void => trackingCleverTapSubscription({ event: CleverTapEventName.ScreenView, screenName, entryPoint });

/**
 * Takes the English title and content whatever language the customer reads, so one pack has one
 * name in the reports. Content may be absent.
 */
export const describe = ({ type, title, content }: ComboVoucher | UserComboVoucher) => ({
  voucherType: type,
  packageName: title.en,
  description: content?.en,
});
