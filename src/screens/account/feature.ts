import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    Tab_Account: undefined;
    Setting: undefined;
    UserProfile: undefined;
  }
}

export const account: Screens = {
  Tab_Account: () => import('./AccountTab'),
  Setting: () => import('./Setting'),
  UserProfile: () => import('./UserProfile'),
};
