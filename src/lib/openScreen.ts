import { StackActions } from '@react-navigation/native';
import { RouteName } from '@/lib/constants/routes.ts';
import { hasScreen, navigationRef, TABS } from '@/lib/navigation';

type Open = (name: string, params?: object) => Promise<void>;

/** For names and parameters that come from data. Tells whether there is such a screen. */
export function openScreen(name: string, params?: object): boolean {
  if (!hasScreen(name)) return false;
  // A tab lies beneath all other screens.
  const isTab = (TABS as readonly string[]).includes(name);
  void (navigationRef[isTab ? 'navigate' : 'navigateTo'] as Open)(name, params);
  return true;
}

/** One of the lists of the activity tab. */
export const openActivity = (list: 'Tab_Upcoming' | 'Tab_Subscription'): boolean =>
  openScreen('Tab_Activity', { screen: list });

/** The wallet. Where a payment has begun there, its screens are over: the way leads back, not on. */
export function openWallet(): boolean {
  const { UserZupay: name } = RouteName;
  const isBeneath =
    navigationRef.isReady() && navigationRef.getRootState()?.routes.some((route) => route.name === name);
  if (!isBeneath) return openScreen(name);
  navigationRef.dispatch(StackActions.popTo(name));
  return true;
}
