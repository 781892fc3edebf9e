import type { UnknownAction } from 'redux';
import type { IsoCode, Locale } from '@/lib/constants/countries.ts';
import { SERVICES, USER_STATUS } from '@/lib/constants/services.ts';
import { getDefaultLocaleForDevice } from '@/lib/device/deviceLocale';
import { storeRef } from '@/lib/dialogs/holders';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import type { YearEndReport } from '@/lib/records/campaigns.ts';
import type { Settings, SpecialPreBooking, SupportCity, VersionAnswer } from '@/lib/records/foundation.ts';
import type { Service } from '@/lib/records/services.ts';
import type { Task } from '@/lib/records/task.ts';
import type { TrackingProfile } from '@/lib/reports/profile';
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

export interface AppState {
  isLoadingGetSetting: boolean;
  /** True while somebody needs the loading overlay. */
  isLoading: boolean;
  loadingUsers: readonly string[];
  isFirstOpen: boolean;
  isFirstOpenPatientCare: boolean;
  isFirstOpenElderlyCare: boolean;
  isFirstOpenDisinfection: boolean;
  isFirstOpenACService: boolean;
  isFirstOpenChildCare: boolean;
  isFirstOpenOfficeCleaning: boolean;
  isFirstOpenWashingMachine: boolean;
  isFirstOpenHomeMoving: boolean;
  isFirstOpenWaterHeater: boolean;
  isFirstOpenOfficeCarpetCleaning: boolean;
  isFirstOpenMassage: boolean;
  isFirstOpenIndustrialCleaning: boolean;
  isFirstOpenCleaningService: boolean;
  isFirstOpenIroningService: boolean;
  settings: Settings | null;
  isoCode: IsoCode | null;
  user: User | null;
  locale: Locale;
  referralCode: string;
  isSeenIntroHouseKeeping: boolean;
  dataProfileTracking: TrackingProfile | null;
  newVersionInfo: VersionAnswer | null;
  giftCodeData: GiftCode | null;
  cites: readonly SupportCity[];
  isLoadingRefreshHome: boolean;
  isNextChooseCountry: boolean;
  isShowBageTabAccount: boolean;
  badgeTabNotificationMessage: number;
  dataYearEndSummary: YearEndSummary | null;
  isHadOpenExploreVindaro: Partial<Record<IsoCode, boolean>>;
  countOpenExploreVindaro: number;
  surveyData: SurveyOffer | null;
  isFirstOpenCommunity: boolean;
  lastTaskCleaningService: Partial<Task>;
  isFirstOpenYearEnd2024: boolean;
  configSpecialPreBooking: SpecialPreBooking | null;
}

export type IntroductionFlag = Extract<keyof AppState, `isFirstOpen${string}`>;

const first: AppState = {
  isLoadingGetSetting: true,
  isLoading: false,
  loadingUsers: [],
  isFirstOpen: true,
  isFirstOpenPatientCare: true,
  isFirstOpenElderlyCare: true,
  isFirstOpenDisinfection: true,
  isFirstOpenACService: true,
  isFirstOpenChildCare: true,
  isFirstOpenOfficeCleaning: true,
  isFirstOpenWashingMachine: true,
  isFirstOpenHomeMoving: true,
  isFirstOpenWaterHeater: true,
  isFirstOpenOfficeCarpetCleaning: true,
  isFirstOpenMassage: true,
  isFirstOpenIndustrialCleaning: true,
  isFirstOpenCleaningService: true,
  isFirstOpenIroningService: true,
  settings: null,
  isoCode: null,
  user: null,
  locale: getDefaultLocaleForDevice(),
  referralCode: '',
  isSeenIntroHouseKeeping: false,
  dataProfileTracking: null,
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
  isFirstOpenCommunity: true,
  lastTaskCleaningService: {},
  isFirstOpenYearEnd2024: true,
  configSpecialPreBooking: null,
};

interface LoadingAction {
  type: 'APP_LOADING';
  payload: boolean;
  user: string;
}
type SpecialAction =
  | LoadingAction
  | { type: 'APP_UPDATE_FAVORITE_SERVICE'; payload: Settings['favouriteServices'] }
  | { type: 'UPDATE_VOICE_CALL_TOKEN_V2'; payload: string }
  | { type: 'APP_SET_SET_SEEN_INTRO_HOUSEKEEPING' }
  | { type: 'APP_INTRODUCED'; payload: IntroductionFlag }
  | { type: 'APP_OPEN_EXPLORE_VINDARO'; payload: boolean }
  | { type: 'APP_COUNT_OPEN_EXPLORE_VINDARO' }
  | { type: typeof AUTH_SIGN_IN }
  | { type: typeof AUTH_LOGOUT };

function countLoading(state: AppState, { payload: isNeeded, user }: LoadingAction): AppState {
  const others = state.loadingUsers.filter((other) => other !== user);
  const loadingUsers = isNeeded ? [...others, user] : others;
  return { ...state, loadingUsers, isLoading: loadingUsers.length > 0 };
}

function special(state: AppState, anyAction: UnknownAction): AppState {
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
      return { ...state, [action.payload]: false };
    case 'APP_SET_SET_SEEN_INTRO_HOUSEKEEPING':
      return { ...state, isSeenIntroHouseKeeping: true };
    case 'APP_OPEN_EXPLORE_VINDARO': {
      if (!state.isoCode) return state;
      const isHadOpenExploreVindaro = { ...state.isHadOpenExploreVindaro, [state.isoCode]: action.payload };
      return { ...state, isHadOpenExploreVindaro };
    }
    case 'APP_COUNT_OPEN_EXPLORE_VINDARO':
      return { ...state, countOpenExploreVindaro: state.countOpenExploreVindaro + 1 };
    case AUTH_SIGN_IN:
      return { ...state, user: null, settings: null };
    case AUTH_LOGOUT:
      return {
        ...first,
        isFirstOpen: false,
        isFirstOpenPatientCare: false,
        isFirstOpenElderlyCare: false,
        isFirstOpenChildCare: false,
        isoCode: state.isoCode,
        settings: state.settings,
        cites: state.cites,
        locale: state.locale,
        isNextChooseCountry: state.isNextChooseCountry,
      };
    default:
      return state;
  }
}

export const app = slice(
  'app',
  {
    of: 'phone',
    saved: true,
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
    setProfileTracking: 'dataProfileTracking',
    setNewVersionInfo: 'newVersionInfo',
    setSupportCity: 'cites',
    setBageTabAccount: 'isShowBageTabAccount',
    setBadgeTabNotificationMessage: 'badgeTabNotificationMessage',
    setDataYearEndSummary: 'dataYearEndSummary',
    setFirstOpenYearEnd2024: 'isFirstOpenYearEnd2024',
    setConfigSpecialPreBooking: 'configSpecialPreBooking',
    setSurveyDataAction: 'surveyData',
    setLastTaskCleaningService: 'lastTaskCleaningService',
    setFirstOpenCommunity: ['isFirstOpenCommunity', false],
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
  setProfileTracking,
  setBageTabAccount,
  setBadgeTabNotificationMessage,
  setSurveyDataAction,
  setLastTaskCleaningService,
  setFirstOpenYearEnd2024,
  setFirstOpenCommunity,
} = app.actions;

const act = <Action extends SpecialAction>(action: Action): Action => action;

/** The customer has begun with the service that this flag is about. */
export const markIntroduced = (flag: IntroductionFlag) => act({ type: 'APP_INTRODUCED', payload: flag });
export const setSeenIntroHouseKeeping = () => act({ type: 'APP_SET_SET_SEEN_INTRO_HOUSEKEEPING' });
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

let lastWork = 0;

/** Shows the loading overlay until the work is done or has failed. */
export async function withLoading<Result>(work: Promise<Result> | (() => Promise<Result>)): Promise<Result> {
  const user = `work ${++lastWork}`;
  storeRef.current?.dispatch(showLoading(true, user));
  try {
    return await (typeof work === 'function' ? work() : work);
  } finally {
    storeRef.current?.dispatch(showLoading(false, user));
  }
}

const NONE: readonly never[] = [];
const EMPTY = {};

const { select } = app;

const findService = (name: string) => (app: AppState) =>
  app.settings?.services.find((service) => service.name === name);

export const AppSelector = {
  user: select((app) => app.user),
  business: select((app) => app.user?.business),
  serviceGroup: select((app): readonly unknown[] => app.settings?.serviceGroup ?? NONE),
  favouriteServices: select((app): Readonly<Settings['favouriteServices']> => app.settings?.favouriteServices ?? NONE),
  isHadOpenExploreVindaro: select((app) => app.isHadOpenExploreVindaro[getIsoCodeGlobal() as IsoCode]),
  countOpenExploreVindaro: select((app) => app.countOpenExploreVindaro),
  isoCode: select((app) => app.isoCode),
  settings: select((app) => app.settings),
  currency: select((app): Partial<Settings['currency']> => app.settings?.currency ?? EMPTY),
  surveyData: select((app) => app.surveyData),
  services: select((app): readonly Service[] => app.settings?.services ?? NONE),
  isLoggedIn: select((app) => app.user !== null),
  settingHomeMoving: select(findService(SERVICES.HOME_MOVING)),
  settingIndustrialCleaning: select(findService(SERVICES.INDUSTRIAL_CLEANING)),
  isFirstOpenHomeMoving: select((app) => app.isFirstOpenHomeMoving),
  isSeenIntroHouseKeeping: select((app) => app.isSeenIntroHouseKeeping),
  googleMapWebServiceKey: select((app) => app.settings?.googleMapWebServiceKey),
  /** While the community is in testing, only testers see it. Null as long as nobody knows. */
  isCommunityOpen: select(({ settings, user }) => {
    const community = settings?.communitySetting;
    return settings && Boolean(community && (!community.isTesting || user?.isTesterCommunity));
  }),
  isFirstOpenCommunity: select((app) => app.isFirstOpenCommunity),
  isLoading: select((app) => app.isLoading),
  dataYearEndSummary: select((app): YearEndSummary => app.dataYearEndSummary ?? EMPTY),
  isFirstOpenYearEnd2024: select((app) => app.isFirstOpenYearEnd2024),
  configSpecialPreBooking: select((app) => app.configSpecialPreBooking),
};
