import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    Tab_Account: undefined;
    Setting: undefined;
    UserProfile: undefined;
  }
}

export const account: Screens = {
  Tab_Account: { load: () => import('./AccountTab'), outside: true },
  Setting: { load: () => import('./Setting'), outside: true },
  UserProfile: { load: () => import('./UserProfile'), outside: true },
};
