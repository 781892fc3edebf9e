/*
 * Registers the screens for plans with the navigation, giving the parameters of each route and a
 * loader for its component. The import calls put off loading a screen's module until its loader
 * runs.
 */
import type { ServiceName } from '@/lib/constants/services.ts';
import type { Screens } from '@/lib/navigation';
import type { GatewayRoutes } from '@/state/payments/gateways';

declare module '@/lib/navigation' {
  interface RouteParams {
    BankInfoSubscription: GatewayRoutes['BankInfoSubscription'];
    ZuPayPaymentSubscription: { serviceName?: ServiceName } | undefined;
    /** The visits of a plan. */
    SubScriptionWorkingSchedule: { subscriptionId: string };
    /** Both show what `openPlan` has opened. */
    SubscriptionPayment: undefined;
    SubscriptionUpdate: undefined;
  }
}

export const plans: Screens = {
  ZuPayPaymentSubscription: () => import('./Booked'),
  BankInfoSubscription: () => import('./BankInfo'),
  SubScriptionWorkingSchedule: {
    load: () => import('./WorkingSchedule'),
    // The screen reads subscriptionId without checking it, so parameters are made only when there
    // is one; an empty or missing id comes back as it is, not as an object.
    outside: ({ subscriptionId }) => subscriptionId && { subscriptionId },
    isPersonal: true,
  },
  SubscriptionPayment: () => import('./PayPlan'),
  SubscriptionUpdate: () => import('./ChangePlan'),
};
