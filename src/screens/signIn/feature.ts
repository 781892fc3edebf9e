import type { FromScreen } from '@/lib/constants/account.ts';
import type { SupplierType } from '@/lib/constants/countries.ts';
import type { RouteName } from '@/lib/constants/routes.ts';
import type { Screens } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';

/** What the place that asked for an account wants done once there is one; handed on from screen to screen. */
export interface AfterSignIn {
  callback?: (user: User) => void;
  routeName?: RouteName | { routeName: RouteName; screen: string };
  /** Decides how many screens the sign-in takes with it. */
  from?: FromScreen;
}

declare module '@/lib/navigation' {
  interface RouteParams {
    SignIn: AfterSignIn | undefined;
    SignUp: AfterSignIn | undefined;
    ForgotPassword: (AfterSignIn & { phone?: string; countryCode?: string }) | undefined;
    VerifyPhoneNumber: (AfterSignIn & { referralCode?: string; supplier?: SupplierType }) | undefined;
  }
}

export const signIn: Screens = {
  SignIn: { load: () => import('./SignIn'), outside: true },
  SignUp: { load: () => import('./SignUp'), outside: true },
  ForgotPassword: () => import('./ForgotPassword'),
  VerifyPhoneNumber: () => import('./VerifyPhoneNumber'),
};
