/*
 * Takes a customer from a tap on a provider's button to the next screen. The provider's entry in
 * the table names the tracked button and turns the identity it yields into the matching login
 * call. The waiting part runs under the loading state and hands back a function for what must
 * follow it, either the profile screen or an explanation, and that function is called once the
 * loading has ended. One module variable holds the attempt under way, so a second one can't start
 * beside it.
 */
import { loginWithApple, loginWithFacebook, loginWithGoogle } from '@/api/login';
import type { ApiResult } from '@/lib/backend/http';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { FROM_SCREENS, type SocialLoginType } from '@/lib/constants/account.ts';
import { getIsoCodeGlobal, getLocaleGlobal } from '@/lib/globals';
import { go } from '@/lib/navigation';
import type { SocialSignInAnswer } from '@/lib/records/account.ts';
import type { ApiError } from '@/lib/records/foundation.ts';
import { TrackFirebaseAnalytics } from '@/lib/reports/firebase';
import { CHANNEL_SLACK_NAME } from '@/lib/reports/reports';
import { trackingCleverTapButtonClick, trackingCleverTapLogin } from '@/lib/reports/trackers';
import { socialSignIn } from '@/platform/socialSignIn';
import type { SocialIdentity } from '@/platform/socialSignIn/types';
import { withLoading } from '@/state/app/app';
import { store } from '@/state/store';
import type { AfterSignIn } from './feature';
import { showRefusal } from './refusals';
import { reportFailure } from './reports';
import { completeSignIn } from './useSignIn';

/**
 * In milliseconds: 365 × 86,400,000 = 31,536,000,000, added to the present time as the expiry sent
 * for Apple.
 */
const YEAR = 365 * 86_400_000;
/** For whom the provider tells no name. */
const NAMELESS = 'Guest';

interface Way {
  buttonId: `btn_LandingPageSignInWith${'Apple' | 'Facebook' | 'Google'}`;
  logIn: (identity: SocialIdentity) => Promise<ApiResult<SocialSignInAnswer>>;
}

const WAYS: Readonly<Record<SocialLoginType, Way>> = {
  apple: {
    buttonId: 'btn_LandingPageSignInWithApple',
    // An empty name becomes the nameless one as well as a missing one, because of `||`; the
    // default for the email only replaces undefined.
    logIn: ({ id, token, nonce, authorizationCode, name, email = null }) =>
      loginWithApple({
        accessToken: token,
        expirationTime: Date.now() + YEAR,
        name: name || NAMELESS,
        avatar: null,
        email,
        id,
        nonce,
        authorizationCode,
      }),
  },
  facebook: {
    buttonId: 'btn_LandingPageSignInWithFacebook',
    // The two kinds of token go under different names: with an expiry it is an access token,
    // without one an authentication token.
    logIn: ({ token, expirationTime }) =>
      loginWithFacebook(expirationTime ? { accessToken: token, expirationTime } : { authenticationToken: token }),
  },
  google: {
    buttonId: 'btn_LandingPageSignInWithGoogle',
    logIn: ({ token }) => loginWithGoogle({ idToken: token }),
  },
};

/** The provider's reasons are shown as they came. */
const explain = (error: ApiError | null) =>
  showRefusal({ ...(error?.message && { errorText: { en: error.message } }), ...error });

/** Resolves to what is left to do once the app waits no longer. */
async function attempt(provider: SocialLoginType, after: AfterSignIn): Promise<(() => unknown) | undefined> {
  const { buttonId, logIn } = WAYS[provider];
  const report = (error: unknown) =>
    reportFailure(`Login error with ${provider}`, CHANNEL_SLACK_NAME.SIGN_IN_SOCIAL_ERROR, error);
  trackingCleverTapButtonClick({
    user: { isoCode: getIsoCodeGlobal() || undefined, language: getLocaleGlobal() },
    params: { buttonId },
  });
  try {
    const { LOGIN_GOOGLE } = await getRemoteConfigSetting();
    const identity = await socialSignIn[provider]?.({ webClientId: LOGIN_GOOGLE?.webClientId });
    // Without an identity there is nothing to log in with, so the attempt ends with no report and
    // no message.
    if (!identity) return undefined;
    const result = await logIn(identity);
    if (!result.isSuccess) {
      report(result.error);
      // Returned, not called, so that the message comes after the loading state.
      return () => explain(result.error);
    }
    const { isNewUser, phone, countryCode, ...session } = result.data;
    // A new customer is not signed in here: the session only travels in the screen's parameters,
    // and the store is left untouched.
    if (isNewUser) {
      const { name, avatar = null, email = null } = identity;
      const user = { ...session, name: name || NAMELESS, avatar, email };
      return () => go('UpdateProfileSocial', { ...after, user, loginType: provider });
    }
    trackingCleverTapLogin(provider, phone, countryCode);
    TrackFirebaseAnalytics.loginSuccess(phone ?? '');
    // `from` stands after the spread, so it replaces the one that the caller passed.
    await store.dispatch(completeSignIn(session, { ...after, from: FROM_SCREENS.SIGN_IN_SOCIAL }));
    return undefined;
  } catch (failure) {
    report(failure);
    return () => explain(null);
  }
}

/**
 * Shared by all providers: while Apple is running, a tap on Google returns at once without
 * waiting.
 */
let running: Promise<unknown> | undefined;

/** Signs in with an account of another service, or goes on to what a new customer still has to say. */
export async function signInWith(provider: SocialLoginType, after: AfterSignIn): Promise<void> {
  if (running) return;
  running = withLoading(() => attempt(provider, after)).then((goOn) => goOn?.());
  // Cleared after a rejection too; otherwise every later call would stop at the check above.
  await running.finally(() => {
    running = undefined;
  });
}
