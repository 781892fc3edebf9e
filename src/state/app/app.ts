/*
 * Holds the app-wide state: customer, country, settings, introductions and the loading overlay.
 * Plain one-field changes come from the setter table given to `slice`; changes that depend on the
 * earlier state or touch several fields go through `special`. Work wrapped in `withLoading`
 * dispatches to the store in `storeRef` under a name of its own, and `countLoading` derives
 * `isLoading` from the names still listed. Components read through `AppSelector` and
 * `isIntroduced`.
 */
import type { UnknownAction } from 'redux';
import type { IsoCode, Locale } from '@/lib/constants/countries.ts';
import { SERVICES, type ServiceName, USER_STATUS } from '@/lib/constants/services.ts';
import { getDefaultLocaleForDevice } from '@/lib/device/deviceLocale';
import { storeRef } from '@/lib/dialogs/holders';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import type { YearEndReport } from '@/lib/records/campaigns.ts';
import type { Settings, SpecialPreBooking, SupportCity, VersionAnswer } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import { slice } from '@/state/slice';
import { AUTH_LOGOUT, AUTH_SIGN_IN } from './authSlice';

export interface GiftCode {
  giftId: string;
  /** Who shared it. */
  userId: string;
  /** A guest has been led to it: from then on it waits for the sign-in. */
  isOffered?: boolean;
}

export interface SurveyOffer {
  surveyId: string;
  reward?: unknown;
}

export type YearEndSummary = Partial<YearEndReport>;

/** What is introduced once: most services, before the first booking, and these. */
export type Introduced = ServiceName | 'COMMUNITY' | 'YEAR_END_2024';

export interface AppState {
  isLoadingGetSetting: boolean;
  /** True while somebody needs the loading overlay. */
  isLoading: boolean;
  /**
   * The names of those who need the overlay, each listed once. `isLoading` follows from this list,
   * so change both together through `countLoading`.
   */
  loadingUsers: readonly string[];
  /** As long as the app itself has not been introduced. */
  isFirstOpen: boolean;
  introduced: readonly Introduced[];
  /**
   * Null until settings are there, and again after `AUTH_SIGN_IN`; the selectors below supply
   * fallbacks for that time.
   */
  settings: Settings | null;
  isoCode: IsoCode | null;
  /**
   * Null means signed out: `isLoggedIn` tests nothing else.
   */
  user: User | null;
  locale: Locale;
  referralCode: string;
  newVersionInfo: VersionAnswer | null;
  giftCodeData: GiftCode | null;
  cites: readonly SupportCity[];
  isLoadingRefreshHome: boolean;
  isNextChooseCountry: boolean;
  isShowBageTabAccount: boolean;
  badgeTabNotificationMessage: number;
  dataYearEndSummary: YearEndSummary | null;
  /**
   * One flag per country, so a change of country does not carry the flag over.
   */
  isHadOpenExploreVindaro: Partial<Record<IsoCode, boolean>>;
  countOpenExploreVindaro: number;
  surveyData: SurveyOffer | null;
  configSpecialPreBooking: SpecialPreBooking | null;
}

const first: AppState = {
  isLoadingGetSetting: true,
  isLoading: false,
  loadingUsers: [],
  isFirstOpen: true,
  introduced: [],
  settings: null,
  isoCode: null,
  user: null,
  locale: getDefaultLocaleForDevice(),
  referralCode: '',
  newVersionInfo: null,
  giftCodeData: null,
  cites: [],
  isLoadingRefreshHome: false,
  isNextChooseCountry: false,
  isShowBageTabAccount: false,
  badgeTabNotificationMessage: 0,
  dataYearEndSummary: null,
  isHadOpenExploreVindaro: {},
  countOpenExploreVindaro: 0,
  surveyData: null,
  configSpecialPreBooking: null,
};

interface LoadingAction {
  type: 'APP_LOADING';
  payload: boolean;
  /**
   * Names the work that needs the overlay, not the customer.
   */
  user: string;
}
type SpecialAction =
  | LoadingAction
  | { type: 'APP_UPDATE_FAVORITE_SERVICE'; payload: Settings['favouriteServices'] }
  | { type: 'UPDATE_VOICE_CALL_TOKEN_V2'; payload: string }
  | { type: 'APP_INTRODUCED'; payload: Introduced }
  | { type: 'APP_OPEN_EXPLORE_VINDARO'; payload: boolean }
  | { type: 'APP_COUNT_OPEN_EXPLORE_VINDARO' }
  | { type: typeof AUTH_SIGN_IN }
  | { type: typeof AUTH_LOGOUT };

/**
 * Taking the name out before adding it again keeps it listed once, however often it asks, so a
 * single release is enough. With ['', 'work 1'], releasing 'work 1' leaves [''] and the overlay
 * stays; releasing a name that is not listed changes nothing in the list.
 */
function countLoading(state: AppState, { payload: isNeeded, user }: LoadingAction): AppState {
  const others = state.loadingUsers.filter((other) => other !== user);
  const loadingUsers = isNeeded ? [...others, user] : others;
  return { ...state, loadingUsers, isLoading: loadingUsers.length > 0 };
}

/** Whoever comes back reads these no more; the other introductions show again. */
const KNOWN_AFTER_LOGOUT = [SERVICES.PATIENT_CARE, SERVICES.ELDERLY_CARE, SERVICES.CHILD_CARE];

function special(state: AppState, anyAction: UnknownAction): AppState {
  // The cast checks nothing at run time: other actions arrive here too and must reach `default`,
  // which returns the same state object.
  const action = anyAction as SpecialAction;
  switch (action.type) {
    case 'APP_LOADING':
      return countLoading(state, action);
    case 'APP_UPDATE_FAVORITE_SERVICE':
      return { ...state, settings: { ...state.settings, favouriteServices: action.payload } as Settings };
    case 'UPDATE_VOICE_CALL_TOKEN_V2': {
      const voiceCallTokenV2 = { status: USER_STATUS.ACTIVE, token: action.payload };
      return { ...state, user: { ...state.user, voiceCallTokenV2 } as User };
    }
    case 'APP_INTRODUCED':
      // The `Set` drops a repeated introduction and keeps the order of the first ones.
      return { ...state, introduced: [...new Set([...state.introduced, action.payload])] };
    case 'APP_OPEN_EXPLORE_VINDARO': {
      // Without a country there is no key to store the flag under.
      if (!state.isoCode) return state;
      const isHadOpenExploreVindaro = { ...state.isHadOpenExploreVindaro, [state.isoCode]: action.payload };
      return { ...state, isHadOpenExploreVindaro };
    }
    case 'APP_COUNT_OPEN_EXPLORE_VINDARO':
      return { ...state, countOpenExploreVindaro: state.countOpenExploreVindaro + 1 };
    case AUTH_SIGN_IN:
      // With `user` null, `isLoggedIn` is false until a user is set again.
      return { ...state, user: null, settings: null };
    case AUTH_LOGOUT:
      // Replaces the list, it does not filter it: the three services count as introduced even for
      // somebody who had not seen them.
      return { ...state, introduced: KNOWN_AFTER_LOGOUT };
    default:
      return state;
  }
}

/**
 * In `atRest`, settings and user that are null stay null, and otherwise lose only their keys and
 * tokens. `isLoadingGetSetting` follows from the saved settings: with none it is true, as on a
 * first start; with some it is false, so they can serve at once.
 */
export const app = slice(
  'app',
  {
    of: 'session',
    saved: true,
    fields: {
      isFirstOpen: 'phone',
      isNextChooseCountry: 'phone',
      isoCode: 'phone',
      locale: 'phone',
      settings: 'country',
      cites: 'country',
      configSpecialPreBooking: 'visitor',
    },
    // An app that ended while it was loading must not start under the overlay, nor an updated one behind the notice to update.
    // Keys and tokens lie in the credential store alone, or are fetched anew.
    atRest: ({ settings, user }) => ({
      settings: settings && { ...settings, AWS3Config: undefined },
      user: user && { ...user, voiceCallToken: undefined, voiceCallTokenV2: undefined },
      isLoading: false,
      loadingUsers: [],
      isLoadingRefreshHome: false,
      isLoadingGetSetting: !settings,
      newVersionInfo: null,
    }),
  },
  first,
  {
    setLoadingSetting: 'isLoadingGetSetting',
    setLoadingRefreshHome: 'isLoadingRefreshHome',
    setFirstOpen: ['isFirstOpen', false],
    setIsoCode: 'isoCode',
    setLocaleApp: 'locale',
    setNextChooseCountry: 'isNextChooseCountry',
    setSetting: 'settings',
    updateUser: 'user',
    setReferralCode: 'referralCode',
    setGiftCodeData: 'giftCodeData',
    setNewVersionInfo: 'newVersionInfo',
    setSupportCity: 'cites',
    setBageTabAccount: 'isShowBageTabAccount',
    setBadgeTabNotificationMessage: 'badgeTabNotificationMessage',
    setDataYearEndSummary: 'dataYearEndSummary',
    setConfigSpecialPreBooking: 'configSpecialPreBooking',
    setSurveyDataAction: 'surveyData',
  },
  special,
);

export const {
  setFirstOpen,
  setIsoCode,
  setLocaleApp,
  setNextChooseCountry,
  setSetting,
  setReferralCode,
  setGiftCodeData,
  setBageTabAccount,
  setBadgeTabNotificationMessage,
  setSurveyDataAction,
} = app.actions;

/**
 * Returns the action unchanged; it is there for the types, checking against `SpecialAction` while
 * keeping the exact type of the action.
 */
const act = <Action extends SpecialAction>(action: Action): Action => action;

/** The customer has seen its introduction to the end. */
export const markIntroduced = (what: Introduced) => act({ type: 'APP_INTRODUCED', payload: what });
export const updateFavoriteService = (names: Settings['favouriteServices']) =>
  act({ type: 'APP_UPDATE_FAVORITE_SERVICE', payload: names });
export const setVoiceCallTokenV2 = (token: string) => act({ type: 'UPDATE_VOICE_CALL_TOKEN_V2', payload: token });
export const openExploreVindaro = (isOpened: boolean) => act({ type: 'APP_OPEN_EXPLORE_VINDARO', payload: isOpened });
export const countOpenExploreVindaro = () => act({ type: 'APP_COUNT_OPEN_EXPLORE_VINDARO' });

/**
 * The overlay stays while anybody needs it. Calls without a name share one: theirs to end by hand.
 * `withLoading` has a name of its own each time and cannot forget the end.
 */
export const showLoading = (isNeeded = true, user = '') => act({ type: 'APP_LOADING', payload: isNeeded, user });

/**
 * Numbers the calls, 'work 1', 'work 2' and so on, so that parallel work does not release each
 * other's overlay. Starting from 0 again after a restart does no harm, since `loadingUsers` is
 * emptied at rest.
 */
let lastWork = 0;

/** Shows the loading overlay until the work is done or has failed. */
export async function withLoading<Result>(work: Promise<Result> | (() => Promise<Result>)): Promise<Result> {
  const user = `work ${++lastWork}`;
  // Before a store is there nothing is dispatched, but the work still runs.
  storeRef.current?.dispatch(showLoading(true, user));
  try {
    // The `await` is needed: returning the bare promise would run `finally` at once and release
    // the overlay while the work goes on. Calling `work` inside the `try` also covers a function
    // that throws before it gives a promise.
    return await (typeof work === 'function' ? work() : work);
  } finally {
    storeRef.current?.dispatch(showLoading(false, user));
  }
}

/**
 * Shared fallbacks, so that a selector returns the same reference each time. A new [] or {} on
 * each call would look like a change to whoever compares by reference.
 */
const NONE: readonly never[] = [];
const EMPTY = {};

const { select } = app;

export const isIntroduced = (what: Introduced) => select(({ introduced }) => introduced.includes(what));

/**
 * `isHadOpenExploreVindaro` looks up the global country code, while the reducer writes under
 * `state.isoCode`: the flag is found only when the two agree.
 */
export const AppSelector = {
  user: select((app) => app.user),
  business: select((app) => app.user?.business),
  favouriteServices: select((app): Readonly<Settings['favouriteServices']> => app.settings?.favouriteServices ?? NONE),
  isHadOpenExploreVindaro: select((app) => app.isHadOpenExploreVindaro[getIsoCodeGlobal() as IsoCode]),
  isoCode: select((app) => app.isoCode),
  settings: select((app) => app.settings),
  currency: select((app): Partial<Settings['currency']> => app.settings?.currency ?? EMPTY),
  surveyData: select((app) => app.surveyData),
  services: select((app): readonly Service[] => app.settings?.services ?? NONE),
  isLoggedIn: select((app) => app.user !== null),
  /** While the community is in testing, only testers see it. Null as long as nobody knows. */
  isCommunityOpen: select(({ settings, user }) => {
    // No settings give null, settings without a community give false. While `isTesting` is set the
    // answer depends on the user's `isTesterCommunity`, so a guest gets false; otherwise it is
    // true for everybody.
    const community = settings?.communitySetting;
    return settings && Boolean(community && (!community.isTesting || user?.isTesterCommunity));
  }),
  isLoading: select((app) => app.isLoading),
  dataYearEndSummary: select((app): YearEndSummary => app.dataYearEndSummary ?? EMPTY),
  configSpecialPreBooking: select((app) => app.configSpecialPreBooking),
};
