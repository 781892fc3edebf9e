/*
 * Adds the `ShareMyFriends` route, which takes no params and loads its screen on demand.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    ShareMyFriends: undefined;
  }
}

export const referral: Screens = { ShareMyFriends: { load: () => import('./Referral'), outside: true } };
