/*
 * Maps the account routes to functions that import their screens, so a screen's code is loaded on
 * demand. The declaration merged into the navigation module holds the same names, all without
 * parameters, and must be kept in step with the map.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    Tab_Account: undefined;
    Setting: undefined;
    UserProfile: undefined;
    EditAccount: undefined;
    DeleteAccount: undefined;
    HelpCenter: undefined;
    AboutUs: undefined;
    ApplicationInfo: undefined;
  }
}

export const account: Screens = {
  Tab_Account: { load: () => import('./AccountTab'), outside: true },
  Setting: { load: () => import('./Setting'), outside: true },
  UserProfile: { load: () => import('./UserProfile'), outside: true },
  EditAccount: { load: () => import('./EditAccount'), outside: true },
  DeleteAccount: () => import('./DeleteAccount'),
  HelpCenter: { load: () => import('./HelpCenter'), outside: true },
  AboutUs: { load: () => import('./AboutUs'), outside: true },
  ApplicationInfo: { load: () => import('./ApplicationInfo'), outside: true },
};
