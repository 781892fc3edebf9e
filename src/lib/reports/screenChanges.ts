import { TypeDetailScreenSavingsPackage } from '../constants/promotions.ts';
import { RouteName } from '../constants/routes.ts';
import type { Fields } from './events';
import { trackingBundleClick, trackingScreenView } from './trackers';

interface ScreenChange {
  /** The screen before. */
  entryPoint?: string;
  screenName: string;
  params?: Fields;
}

/** What a screen with tabs opens with. */
const FIRST_TABS: Partial<Record<string, string>> = {
  [RouteName.SavingsPackage]: RouteName.ListVoucher,
  [RouteName.TabActivity]: 'Tab_Upcoming',
  Tab_Notification: 'Tab_Chat',
  [RouteName.UserZupay]: 'Tab_zuPay',
};
/** Each tab counts as a screen. */
export const nameOfScreen = ({ name, params }: { name: string; params?: Fields }): string =>
  typeof params?.screen === 'string' ? params.screen : (FIRST_TABS[name] ?? name);

/** What the savings packages record of a screen: its name there and where the customer came from. */
const VOUCHER_SCREENS: Partial<Record<string, (change: ScreenChange) => [screen: string, from?: string] | undefined>> =
  {
    [RouteName.PaymentSavingsPackage]: () => ['Payment', 'DetailMyVoucher'],
    [RouteName.MyVoucher]: () => [RouteName.MyVoucher, 'DetailMyVoucher'],
    [RouteName.VoucherHistory]: () => [RouteName.VoucherHistory, 'DetailOldVoucher'],
    [RouteName.ReasonForCancel]: () => [RouteName.ReasonForCancel, 'DetailVoucherCancel'],
    [RouteName.TransactionHistory]: ({ entryPoint }) => [RouteName.TransactionHistory, entryPoint],
    [RouteName.DetailTransactionHistory]: ({ entryPoint }) => [RouteName.DetailTransactionHistory, entryPoint],
    [RouteName.PaymentMethod]: ({ params }) =>
      params?.isSubscription ? [RouteName.PaymentMethod, 'Payment'] : undefined,
    [RouteName.ListVoucher]: ({ entryPoint }) => [RouteName.ListVoucher, entryPoint?.replace(/^Tab_/, '')],
    [RouteName.DetailSavingsPackage]: ({ entryPoint, params }) => {
      if (params?.typeDetailScreen === TypeDetailScreenSavingsPackage.MyComboAndSubscription) {
        return ['DetailMyVoucher', entryPoint];
      }
      return params?.typeDetailScreen === TypeDetailScreenSavingsPackage.ExpiredComboAndSubscription
        ? ['DetailOldVoucher', entryPoint]
        : undefined;
    },
  };

export function trackingScreen(change: ScreenChange): void {
  if (change.screenName === RouteName.UserRewards && change.entryPoint === RouteName.BundleVoucherDetail) {
    trackingBundleClick('DetailNewVoucher', 'Back');
    return;
  }
  const [screenName, entryPoint] = VOUCHER_SCREENS[change.screenName]?.(change) ?? [];
  if (screenName) trackingScreenView({ screenName, entryPoint });
}
