/*
 * Turns a change of screen into an event for the savings packages and lets other screens pass
 * unrecorded. `nameOfScreen` finds the tab or screen that a route shows. `trackingScreen` looks a
 * name up in a table of functions, which answer with the name to record and the screen before, or
 * with nothing.
 */
import { TypeDetailScreenSavingsPackage } from '../constants/promotions.ts';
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
  SavingsPackage: 'ListVoucher',
  Tab_Activity: 'Tab_Upcoming',
  Tab_Notification: 'Tab_Chat',
  UserZupay: 'Tab_zuPay',
};
/** Each tab counts as a screen. */
export const nameOfScreen = ({ name, params }: { name: string; params?: Fields }): string =>
  typeof params?.screen === 'string' ? params.screen : (FIRST_TABS[name] ?? name);

/** What the savings packages record of a screen: its name there and where the customer came from. */
const VOUCHER_SCREENS: Partial<Record<string, (change: ScreenChange) => [screen: string, from?: string] | undefined>> =
  {
    PaymentSavingsPackage: () => ['Payment', 'DetailMyVoucher'],
    MyVoucher: () => ['MyVoucher', 'DetailMyVoucher'],
    VoucherHistory: () => ['VoucherHistory', 'DetailOldVoucher'],
    ReasonForCancel: () => ['ReasonForCancel', 'DetailVoucherCancel'],
    TransactionHistory: ({ entryPoint }) => ['TransactionHistory', entryPoint],
    DetailTransactionHistory: ({ entryPoint }) => ['DetailTransactionHistory', entryPoint],
    // Choosing a payment method counts only when it is for a subscription.
    PaymentMethod: ({ params }) => (params?.isSubscription ? ['PaymentMethod', 'Payment'] : undefined),
    // 'Tab_Activity' is recorded as 'Activity'; a missing entry point stays missing.
    ListVoucher: ({ entryPoint }) => ['ListVoucher', entryPoint?.replace(/^Tab_/, '')],
    // One screen goes by two names, depending on whether the package is current or expired. Any
    // other type records nothing.
    DetailSavingsPackage: ({ entryPoint, params }) => {
      if (params?.typeDetailScreen === TypeDetailScreenSavingsPackage.MyComboAndSubscription) {
        return ['DetailMyVoucher', entryPoint];
      }
      return params?.typeDetailScreen === TypeDetailScreenSavingsPackage.ExpiredComboAndSubscription
        ? ['DetailOldVoucher', entryPoint]
        : undefined;
    },
  };

export function trackingScreen(change: ScreenChange): void {
  // Going back from a bundle's details is told as a click, not as a view, so this case returns
  // before the table is asked.
  if (change.screenName === 'UserRewards' && change.entryPoint === 'BundleVoucherDetail') {
    trackingBundleClick('DetailNewVoucher', 'Back');
    return;
  }
  // A screen without an entry and an entry that answers undefined both end in the empty list,
  // which leaves no name to record.
  const [screenName, entryPoint] = VOUCHER_SCREENS[change.screenName]?.(change) ?? [];
  if (screenName) trackingScreenView({ screenName, entryPoint });
}
