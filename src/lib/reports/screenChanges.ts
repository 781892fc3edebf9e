import {
  CleverTapEventName,
  trackingSubscriptionsEntryPoint as EntryPoint,
  trackingSubscriptionsScreenName as VoucherScreen,
} from '../constants/analytics.ts';
import { TypeDetailScreenSavingsPackage } from '../constants/promotions.ts';
import { RouteName } from '../constants/routes.ts';
import type { Fields } from './events';
import { trackingButtonClick, trackingCleverTapSubscription } from './trackers';

interface ScreenChange {
  /** The screen before. */
  entryPoint?: string;
  screenName: string;
  params?: Fields;
}

/** What the savings packages record of a screen: its name there and where the customer came from. */
const VOUCHER_SCREENS: Partial<Record<string, (change: ScreenChange) => [screen: string, from?: string] | undefined>> =
  {
    [RouteName.PaymentSavingsPackage]: () => [VoucherScreen.Payment, EntryPoint.DetailMyVoucher],
    [RouteName.MyVoucher]: () => [RouteName.MyVoucher, EntryPoint.DetailMyVoucher],
    [RouteName.VoucherHistory]: () => [RouteName.VoucherHistory, EntryPoint.DetailOldVoucher],
    [RouteName.ReasonForCancel]: () => [RouteName.ReasonForCancel, EntryPoint.DetailVoucherCancel],
    [RouteName.TransactionHistory]: ({ entryPoint }) => [RouteName.TransactionHistory, entryPoint],
    [RouteName.DetailTransactionHistory]: ({ entryPoint }) => [RouteName.DetailTransactionHistory, entryPoint],
    [RouteName.PaymentMethod]: ({ params }) =>
      params?.isSubscription ? [RouteName.PaymentMethod, EntryPoint.Payment] : undefined,
    [RouteName.ListVoucher]: ({ entryPoint }) => [RouteName.ListVoucher, entryPoint?.replace(/^Tab_/, '')],
    [RouteName.DetailSavingsPackage]: ({ entryPoint, params }) => {
      if (params?.typeDetailScreen === TypeDetailScreenSavingsPackage.MyComboAndSubscription) {
        return [VoucherScreen.DetailMyVoucher, entryPoint];
      }
      return params?.typeDetailScreen === TypeDetailScreenSavingsPackage.ExpiredComboAndSubscription
        ? [VoucherScreen.DetailOldVoucher, entryPoint]
        : undefined;
    },
  };

export function trackingScreen(change: ScreenChange): void {
  if (change.screenName === RouteName.UserRewards && change.entryPoint === RouteName.BundleVoucherDetail) {
    trackingButtonClick({ featureName: 'Bundle', screenName: VoucherScreen.DetailNewVoucher, actionName: 'Back' });
    return;
  }
  const [screenName, entryPoint] = VOUCHER_SCREENS[change.screenName]?.(change) ?? [];
  if (screenName) trackingCleverTapSubscription({ event: CleverTapEventName.ScreenView, screenName, entryPoint });
}
