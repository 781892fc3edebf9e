import type { FromScreen, SocialLoginType } from '@/lib/constants/account.ts';
import type { SupplierType } from '@/lib/constants/countries.ts';
import { socialSignInRef } from '@/lib/dialogs/holders';
import type { ScreenName, Screens } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { SocialAccount } from '@/state/session/signUp';

/** What the place that asked for an account wants done once there is one; handed on from screen to screen. */
export interface AfterSignIn {
  callback?: (user: User) => void;
  routeName?: ScreenName | 'Home' | { routeName: ScreenName; screen: string };
  /** Decides how many screens the sign-in takes with it. */
  from?: FromScreen;
}

/** A number that was typed already. */
interface Typed {
  phone?: string;
  countryCode?: string;
}

declare module '@/lib/navigation' {
  interface RouteParams {
    SignIn: (AfterSignIn & Typed) | undefined;
    SignUp: AfterSignIn | undefined;
    ForgotPassword: (AfterSignIn & Typed) | undefined;
    /** Somebody whom a provider knows and the backend does not: the phone is still missing. */
    UpdateProfileSocial: AfterSignIn & { user: SocialAccount; loginType: SocialLoginType };
    VerifyPhoneNumber: (AfterSignIn & { referralCode?: string; supplier?: SupplierType }) | undefined;
  }
}

export const signIn: Screens = {
  SignIn: { load: () => import('./SignIn'), outside: true },
  SignUp: { load: () => import('./SignUp'), outside: true },
  ForgotPassword: () => import('./ForgotPassword'),
  UpdateProfileSocial: () => import('./UpdateProfileSocial'),
  VerifyPhoneNumber: () => import('./VerifyPhoneNumber'),
};

socialSignInRef.current = async (provider, { callBackLoggedIn, routeName }) => {
  const { signInWith } = await import('./signInWith');
  await signInWith(provider, { callback: callBackLoggedIn, routeName });
};
