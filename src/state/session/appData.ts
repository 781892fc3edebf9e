import { getOutstandingPaymentDebt } from '@/api/debts';
import { getConfigSpecialPreBookingAPI, getNewVersion, getSettingSystem, getSupportCityAPI } from '@/api/settings';
import { getTaskDone } from '@/api/tasks';
import { getUser, updateLastOnline, updateUserCountry } from '@/api/user';
import { updateVoiceCallToken } from '@/api/voiceCalls';
import { type ApiResult, onSessionEnded } from '@/lib/backend/http';
import { createRetry } from '@/lib/backend/retry';
import { isSessionUnread, updateToken } from '@/lib/backend/secureConfig';
import { FROM_SCREENS, type FromScreen } from '@/lib/constants/account.ts';
import { API_ERROR_CODE } from '@/lib/constants/api.ts';
import type { Locale } from '@/lib/constants/countries.ts';
import { OPTION_RATING } from '@/lib/constants/feedback.ts';
import { USER_STATUS } from '@/lib/constants/services.ts';
import { ConfigHelpers } from '@/lib/device/build';
import { tell } from '@/lib/dialogs/dialogs';
import { ModalHelpers, storeRef } from '@/lib/dialogs/holders';
import { getCitiesGlobal, getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import { beginAnew, closeScreens, currentScreen, go, goHome, isOpen } from '@/lib/navigation';
import type { Location, User } from '@/lib/records/account.ts';
import { TrackFirebaseAnalytics } from '@/lib/reports/firebase';
import { type TrackingProfile, updateUserCleverTap } from '@/lib/reports/profile';
import { sleep } from '@/lib/tools/textHelpers';
import { app, setIsoCode, showLoading, withLoading } from '@/state/app/app';
import { sameCustomer } from '@/state/app/customer';
import { getDealOfReward } from '@/state/app/rewards';
import { getCallToken } from '@/state/app/voiceCalls';
import { resumeBooking } from '@/state/booking/leftBooking';
import { getPaymentCardList } from '@/state/payments/cards';
import { getFinancialAccount } from '@/state/payments/wallet';
import type { AppThunk, RootState } from '@/state/store';
import { isLeaving, logoutOnly } from './auth';
import { saveLanguage } from './language';

type SignedIn = (user: User) => unknown;

// --- The end of a session ---------------------------------------------------------------------------------------

let isEnding = false;
let isOffered = false;

function offerSignIn(): void {
  if (!isOffered) ModalHelpers.showLogin();
  isOffered = true;
}

/** The backend no longer knows the session: says so once, however many calls have failed, and goes on signed out. */
export const unauthorize = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (isEnding || isLeaving()) return;
  // Calls that went out without the session say nothing about it. The next start may find it; a sign-in helps at once.
  if (isSessionUnread()) return offerSignIn();
  isEnding = true;
  try {
    await sleep(2000);
    if (!getState().auth.userToken || isLeaving()) return;
    void tell('HOME_SCREEN.NOT_AUTHENTICATED', {
      button: { text: 'UNDERSTOOD', testID: 'unauthorizeCloseBtn' },
    });
    await dispatch(logoutOnly());
    // The screens above show what was the customer's own.
    goHome();
    void dispatch(getSetting());
    void dispatch(getSupportCity());
    void dispatch(getDealOfReward());
  } finally {
    isEnding = false;
  }
};

onSessionEnded(() => storeRef.current?.dispatch(unauthorize()));

// --- Settings and cities ----------------------------------------------------------------------------------------

/** Country and customer of an answer; where they have changed meanwhile, it is about something else. */
const moment = (): string => `${getIsoCodeGlobal()} ${getUserIdGlobal()}`;

/** Loads the server settings. Those that are there already go on being shown meanwhile. */
export const getSetting = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const asked = moment();
  dispatch(app.actions.setLoadingSetting(!getState().app.settings));
  const result = await getSettingSystem().finally(() => dispatch(app.actions.setLoadingSetting(false)));
  if (asked !== moment()) return;
  if (result.isSuccess) {
    dispatch(app.actions.setSetting(result.data));
    if (result.data.isHaveEventConfig) void dispatch(getConfigSpecialPreBooking());
    else dispatch(app.actions.setConfigSpecialPreBooking(null));
  }
};

const citiesRetry = createRetry(2000);

/** Loads the served cities. As long as none are known, every address would be refused: then they are asked for again. */
export const getSupportCity = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isoCode = getIsoCodeGlobal();
  const result = await getSupportCityAPI();
  if (isoCode !== getIsoCodeGlobal()) return;
  if (result.isSuccess) dispatch(app.actions.setSupportCity(result.data));
  if (result.isSuccess || getCitiesGlobal().length > 0) citiesRetry.end();
  else citiesRetry.later(() => dispatch(getSupportCity()));
};

export const getConfigSpecialPreBooking = (): AppThunk<Promise<void>> => async (dispatch) => {
  const result = await getConfigSpecialPreBookingAPI();
  if (!result.isSuccess || !result.data) return;
  dispatch(app.actions.setConfigSpecialPreBooking(result.data));
  const { ImageHelpers } = await import('@/lib/photos/imageHelpers');
  ImageHelpers.preLoadDataImage(result.data.appConfig.cacheImages);
};

export const checkCompareVersionApp = (): AppThunk<Promise<void>> => async (dispatch) => {
  const result = await getNewVersion();
  if (result.isSuccess) dispatch(app.actions.setNewVersionInfo(result.data));
};

// --- The customer -----------------------------------------------------------------------------------------------

const withoutEmpty = (texts: readonly (string | undefined)[]): string[] =>
  texts.filter((text) => text !== undefined && text !== '') as string[];

function profileOf(user: User, bookingAddress: Partial<Location> | undefined): TrackingProfile {
  const places = user.locations?.length ? user.locations : bookingAddress ? [bookingAddress] : [];
  return {
    _id: user._id,
    name: user.name,
    phone: user.phone,
    email: user.email ?? user.emails?.[0]?.address ?? null,
    address: withoutEmpty(places.map(({ address }) => address)),
    city: withoutEmpty(places.map(({ city }) => city)),
    point: user.point ?? null,
    rankName: user.rankInfo?.rankName ?? null,
    language: user.language,
    countryCode: user.countryCode,
    avatar: user.avatar ?? null,
    createdAt: user.createdAt ?? null,
    isoCode: user.isoCode,
    taskDone: user.taskDone ?? null,
    firstPostedTask: user.firstPostedTask ?? null,
    lastPostedTask: user.lastPostedTask ?? null,
    appVersion: user.appVersion ?? null,
    referralCode: user.referralCode ?? null,
    friendCode: user.friendCode ?? null,
  };
}

const bookingAddress = (state: RootState): Partial<Location> | undefined =>
  (state.postTask as { address?: Partial<Location> }).address;

/** Loads the signed-in customer; resolves to nothing where nobody is signed in (any more). */
export const getUserInfo =
  (callback?: SignedIn): AppThunk<Promise<ApiResult<User | null> | undefined>> =>
  async (dispatch, getState) => {
    if (!getUserIdGlobal()) return undefined;
    const isSame = sameCustomer();
    const result = await getUser();
    if (!isSame()) return undefined;
    const user = result.isSuccess ? result.data : null;
    if (user?._id && user.status !== USER_STATUS.LOCKED) {
      // The token for calls may have come while this was on its way.
      const { voiceCallTokenV2 = getState().app.user?.voiceCallTokenV2 } = user;
      dispatch(app.actions.updateUser({ ...user, voiceCallTokenV2 }));
      void updateUserCleverTap(profileOf(user, bookingAddress(getState())));
      void callback?.(user);
    } else if (result.isSuccess || result.error?.code === API_ERROR_CODE.USER_NOT_FOUND) {
      void dispatch(unauthorize());
    }
    return result;
  };

/** The country and the language chosen here are the customer's from now on. */
const alignCustomer =
  (user: User, locale: Locale): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSame = sameCustomer();
    const isoCode = getIsoCodeGlobal();
    if (isoCode && user.isoCode !== isoCode) {
      const result = await updateUserCountry(isoCode);
      const { token, refreshToken } = (result.isSuccess && result.data) || {};
      if (token && refreshToken && isSame()) await updateToken(token, refreshToken);
      if (result.isSuccess && isSame()) {
        dispatch(app.actions.updateUser({ ...user, isoCode }));
        // What was loaded meanwhile may still be the money of the other country.
        void dispatch(getFinancialAccount());
        void dispatch(getPaymentCardList());
      }
    }
    if (user.language !== locale && isSame()) await saveLanguage(locale);
    if (isSame()) dispatch(setIsoCode(isoCode || user.isoCode));
  };

const provideCallTokens =
  (user: User): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!user.voiceCallToken) void updateVoiceCallToken();
    if (!user.voiceCallTokenV2?.token && !ConfigHelpers.isE2ETesting) await dispatch(getCallToken());
  };

async function askForDebtsAndRating(settingRating: string | undefined, user: User | null): Promise<void> {
  const isSame = sameCustomer();
  if (!isSame()) return;
  const debts = await getOutstandingPaymentDebt();
  if (!isSame()) return;
  // A refused booking may have led there meanwhile.
  if (debts.isSuccess && debts.data.length && !isOpen('OutstandingPayment')) {
    go('OutstandingPayment', { outstanding: debts.data });
  }
  if (settingRating !== OPTION_RATING.NEVER) {
    const tasks = await getTaskDone();
    const task = tasks.isSuccess && isSame() ? tasks.data[0] : undefined;
    // Whoever is busy with something else by now is asked another time.
    if (!task || currentScreen()?.name !== 'Tab_Home') return;
    TrackFirebaseAnalytics.rateTaskUser(user?.taskDone ?? 0);
    go('Rating', { taskId: task._id });
  }
}

// --- The loading sequences --------------------------------------------------------------------------------------

export interface InitData {
  locale: Locale;
  callbackSignIn?: SignedIn;
}

/** Loads what a signed-in customer sees first. Resolves when settings and customer are there. */
export const initDataApp =
  ({ locale, callbackSignIn }: InitData): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { user: knownUser, settings } = getState().app;
    await dispatch(getSetting());
    void dispatch(getSupportCity());
    void dispatch(getFinancialAccount());
    void dispatch(getPaymentCardList());
    if (getUserIdGlobal()) void updateLastOnline();
    await dispatch(
      getUserInfo(async (user) => {
        // None of these may keep the customer from where the sign-in was asked for.
        await dispatch(alignCustomer(user, locale)).catch(() => {});
        await dispatch(provideCallTokens(user)).catch(() => {});
        callbackSignIn?.(user);
      }),
    );
    setTimeout(() => void askForDebtsAndRating(settings?.settingRating, knownUser), 1000);
  };

interface SignInCompletion {
  locale: Locale;
  from?: FromScreen;
  callback?: SignedIn;
}

/** After a sign-in from any of these the customer goes on where it was asked for. */
const LEADS_BACK: readonly (FromScreen | undefined)[] = [
  FROM_SCREENS.SIGN_IN_SOCIAL,
  FROM_SCREENS.SIGN_IN_PASSWORD,
  FROM_SCREENS.SIGN_UP_PASSWORD,
  FROM_SCREENS.SIGN_UP_SOCIAL,
  FROM_SCREENS.SIGN_IN_AND_SIGN_UP,
  FROM_SCREENS.FORGOT_PASSWORD,
];

/** After every sign-in and sign-up: loads the customer's data, then leads back to where the sign-in was asked for. */
export const updateDataAfterSignIn =
  ({ callback, from, locale }: SignInCompletion): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const leadsBack = LEADS_BACK.includes(from);
    const callbackSignIn = leadsBack ? callback : undefined;
    try {
      await withLoading(() => dispatch(initDataApp({ locale, callbackSignIn })));
    } finally {
      // The screens raise the overlay when the sign-in begins and leave its end to this.
      dispatch(showLoading(false));
      if (leadsBack) closeScreens('SignIn', 'SignUp', 'ForgotPassword', 'VerifyPhoneNumber', 'UpdateProfileSocial');
      else beginAnew();
      await dispatch(resumeBooking()).catch(() => {});
    }
  };

/** The pull on the home tab. */
export const refreshHomeData = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(app.actions.setLoadingRefreshHome(true));
  try {
    await Promise.all([
      dispatch(getSetting()),
      dispatch(getSupportCity()),
      dispatch(getUserInfo()),
      dispatch(getFinancialAccount()),
      dispatch(getDealOfReward()),
    ]);
  } finally {
    dispatch(app.actions.setLoadingRefreshHome(false));
  }
};
