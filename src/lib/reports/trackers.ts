import { Platform } from 'react-native';
import { getVersionAppName } from '@/lib/device/build';
import { deviceModel } from '@/lib/device/device';
import { getUserIdGlobal } from '@/lib/globals';
import { removeNullValues } from '@/lib/tools/objects';
import { analytics, appMetrica, crashReports, engagement } from '@/platform/analytics';
import { buildKey } from '@/platform/keys';
import { keyValue } from '@/platform/keyValue';
import { randomId } from '@/platform/random/id';
import { SERVICE_TEXT_TRACKING } from '../constants/account.ts';
import {
  CleverTapEventName,
  trackingSubscriptionsEntryPoint as EntryPoint,
  trackingSubscriptionsScreenName as VoucherScreen,
  YesNo,
} from '../constants/analytics.ts';
import type { IsoCode, Locale } from '../constants/countries.ts';
import { TypeDetailScreenSavingsPackage } from '../constants/feedback.ts';
import { RouteName } from '../constants/routes.ts';
import { SERVICES } from '../constants/services.ts';
import { LIST_SCREEN_POST_TASK, MODE_ENV } from '../constants/theme.ts';
import type { User } from '../records/account.ts';
import { codesOf, redact } from './redact';

// What the app tells the analytics services. Recording is a side path: nobody waits for it and it never fails a caller.

type Fields = Record<string, unknown>;

const isProduction = (): boolean => buildKey('MODE') === MODE_ENV.MODE_PROD;

const truthy = (fields: Fields): Fields =>
  Object.fromEntries(Object.entries(redact(fields) as Fields).filter(([, value]) => value));

const pick = (fields: object, names: readonly string[]): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => names.includes(name)));

// --- The second analytics service -------------------------------------------------------------------------------

let isReady = false;

/** Events go there once the key configuration has brought its key. */
export function startAppMetrica(key: string): void {
  appMetrica.activate(key);
  isReady = true;
}
export const isAppMetricaReady = (): boolean => isReady;
export const clearAppMetricaProfile = (): void => appMetrica.clearUserProfileId();

const TASK = ['serviceId', 'serviceName', 'country', 'city', 'statusUser'];

/** The events that it gets, each with the only properties that it gets. */
export const listEventAppmetrica: Readonly<Record<string, readonly string[]>> = {
  mk_register_success: ['phone', 'registerWith', 'referralCode', 'countryCode'],
  mk_login_success: ['loginWith', 'phone', 'countryCode'],
  mk_task_abandoned: [...TASK, 'isLoggedIn', 'step', 'action'],
  mk_task_post_success: [...TASK, 'promotionCode'],
  mk_task_canceled: [...TASK, 'promotionCode', 'reasonCancel'],
  mk_rate_tasker: [...TASK, 'feedBack', 'star'],
  mk_logout_success: ['phone', 'countryCode', 'userId'],
};

const listed = (event: string | null | undefined): readonly string[] | undefined =>
  event && Object.hasOwn(listEventAppmetrica, event.toLowerCase())
    ? listEventAppmetrica[event.toLowerCase()]
    : undefined;

export const checkEventAppmetrica = (event: string | null | undefined): boolean => listed(event) !== undefined;

export function filterParamsAppmetrica(event?: string | null, properties?: Fields | null): Fields | null {
  const names = listed(event);
  return names && properties ? pick(properties, names) : null;
}

// --- Events -----------------------------------------------------------------------------------------------------

export function trackEventCleverTap(event: string, properties: Fields = {}): void {
  if (!isProduction()) return;
  try {
    const kept = truthy(properties);
    engagement.recordEvent(event, { ...kept, isLoggedIn: getUserIdGlobal() ? YesNo.Yes : YesNo.No });
    if (isReady && checkEventAppmetrica(event)) {
      appMetrica.reportEvent(event, filterParamsAppmetrica(event, kept) ?? {});
    }
  } catch {
    // See above: nobody's concern.
  }
}

/** A tracker: its event and what becomes of its arguments. */
const tracker =
  <Args extends unknown[]>(event: string, map: (...args: Args) => Fields) =>
  (...args: Args): void =>
    trackEventCleverTap(event, map(...args));

/** A tracker whose record goes out as it comes. */
const passing = <Properties extends object>(event: string) =>
  tracker(event, (properties: Properties) => properties as Fields);

const engagementDate = (date: string | Date | number | null | undefined): string | null => {
  const time = date ? new Date(date).getTime() : Number.NaN;
  return Number.isNaN(time) ? null : `$D_${Math.floor(time / 1000)}`;
};

export const getStatusUser = (taskDone?: number | string | null): 'OLD_USERS' | 'NEW_USERS' =>
  Number(taskDone) > 0 ? 'OLD_USERS' : 'NEW_USERS';

export const getServiceTextToTracking = <Name extends string | null | undefined>(name: Name): Name | string =>
  SERVICE_TEXT_TRACKING.find(({ serviceName }) => serviceName === name)?.serviceText || name;

const OF_BEAUTY: readonly (string | undefined)[] = [SERVICES.MAKEUP, SERVICES.HAIR_STYLING, SERVICES.NAIL];

/** The beauty services count as one, of three types. */
const tellService = (name?: string) =>
  OF_BEAUTY.includes(name)
    ? { serviceName: getServiceTextToTracking(SERVICES.BEAUTY_CARE), serviceType: getServiceTextToTracking(name) }
    : { serviceName: getServiceTextToTracking(name) };

const trueFalse = (value: unknown): string => (value ? 'true' : 'false');

const COUNTRY_NAMES: Readonly<Record<IsoCode, string>> = {
  VN: 'Vietnam',
  TH: 'Thailand',
  ID: 'Indonesia',
  MY: 'Malaysia',
};
const countryName = (isoCode: string | null | undefined): string | undefined => COUNTRY_NAMES[isoCode as IsoCode];

const LANGUAGE_NAMES: Readonly<Record<Locale, string>> = {
  vi: 'Vietnamese',
  en: 'English',
  th: 'Thai',
  ko: 'Korean',
  id: 'Indonesian',
  ms: 'Malay',
};
const languageName = (locale: string | null | undefined): string | undefined => LANGUAGE_NAMES[locale as Locale];

/** What the trackers read of a task or of the request that books one. */
export interface TrackedTask {
  _id?: string;
  serviceId?: string;
  subscriptionId?: string;
  service?: { _id?: string; name?: string };
  duration?: number;
  address?: string;
  taskPlace?: { district?: string; city?: string; country?: string };
  date?: string | Date | null;
  promotion?: { code?: string } | null;
  finalCost?: number;
  cost?: number;
  weekday?: readonly number[] | null;
  isPremium?: boolean;
  rebooking?: boolean;
  forceTasker?: { _id?: string } | null;
  isTetBooking?: boolean;
}

const taskFields = (task: TrackedTask, campaignName: string | null | undefined): Fields => ({
  duration: task.duration,
  addressTask: task.address,
  district: task.taskPlace?.district,
  city: task.taskPlace?.city,
  country: task.taskPlace?.country,
  date: engagementDate(task.date),
  promotionCode: task.promotion?.code ?? '',
  isTetBooking: task.isTetBooking,
  campaignName: (task.isTetBooking && campaignName) || null,
});

export const trackingCleverTapTaskPostSuccess = tracker(
  'mk_task_post_success',
  (
    customer: { lifetimeCount?: number; statusUser?: string },
    task: TrackedTask,
    serviceName: string,
    campaignName?: string | null,
  ) => ({
    ...taskFields(task, campaignName),
    serviceId: task.serviceId,
    lifetimeCount: customer.lifetimeCount,
    statusUser: customer.statusUser,
    serviceName,
    taskValue: task.finalCost ?? '',
    isSchedule: trueFalse(task.weekday?.length),
    isPremium: trueFalse(task.isPremium),
    rebooking: trueFalse(task.rebooking),
    forceTaskerId: task.forceTasker?._id,
  }),
);

export const trackingCleverTapTaskCanceled = tracker(
  'mk_task_canceled',
  (taskDone: number | undefined, task: TrackedTask, reasonCancel: string, campaignName?: string | null) => ({
    ...taskFields(task, campaignName),
    statusUser: getStatusUser(taskDone),
    serviceName: getServiceTextToTracking(task.service?.name),
    serviceId: task.service?._id,
    subscriptionId: task.subscriptionId,
    taskValue: task.cost ?? '',
    reasonCancel,
  }),
);

interface SubscriptionBooked {
  taskDone?: number;
  serviceName?: string;
  address?: string;
  startDate?: string | Date;
  idCampaign?: string;
  nameCampaign?: string;
}
export const trackingCleverTapSubscriptionBooked = tracker(
  'mk_subscription_booked',
  ({ taskDone, address, startDate, ...rest }: SubscriptionBooked) => ({
    ...rest,
    statusUser: getStatusUser(taskDone),
    addressTask: address,
    startDate: engagementDate(startDate),
  }),
);

export interface TaskAbandoned {
  action?: string;
  step?: string | number;
  statusUser?: string;
  serviceId?: string;
  serviceName?: string;
  address?: string;
  district?: string;
  city?: string;
  country?: string;
  price?: number;
  duration?: number;
  promotionCode?: string;
  isTetBooking?: boolean;
  date?: string | Date | null;
  isLoggedIn?: unknown;
}
export const trackingCleverTapTaskAbandoned = tracker(
  'mk_task_abandoned',
  ({ address, price, date, ...rest }: TaskAbandoned) => ({
    ...rest,
    addressTask: address,
    taskValue: price,
    date: engagementDate(date),
  }),
);

interface TaskerRated {
  rate?: number;
  feedBack?: readonly string[];
  tip?: number;
  review?: string;
  campaignName?: string | null;
  city?: string;
  country?: string;
  serviceId?: string;
  serviceName?: string;
  statusUser?: string;
}
export const trackingCleverTapRateTasker = tracker('mk_rate_tasker', ({ rate, feedBack, ...rest }: TaskerRated) => ({
  ...rest,
  star: rate,
  feedBack: feedBack?.[0],
}));

interface TaskAreaWrong {
  taskDone?: number;
  serviceName?: string;
  serviceId?: string;
  address?: string;
  district?: string;
  city?: string;
  country?: string;
}
export const trackingCleverTapTaskAreaWrong = tracker(
  'mk_task_area_wrong',
  ({ taskDone, country, ...rest }: TaskAreaWrong) => ({
    ...rest,
    lifetimeCount: taskDone,
    statusUser: getStatusUser(taskDone),
    country: countryName(country),
  }),
);

type TrackedUser = Partial<User> | null | undefined;

const manufacturer = (): string => {
  const constants: object = Platform.constants ?? {};
  if ('Manufacturer' in constants && typeof constants.Manufacturer === 'string') return constants.Manufacturer;
  return Platform.OS === 'ios' ? 'Apple' : '';
};

const customerFields = (user: TrackedUser): Fields => ({
  city: user?.cities?.[0]?.city,
  country: user?.cities?.[0]?.country ?? user?.isoCode,
  language: user?.language,
  rankName: user?.rankInfo?.rankName ?? '',
  platform: Platform.OS,
  model: deviceModel(),
  manufacturer: manufacturer(),
  taskDone: user?.taskDone,
  appVersion: user?.appVersion,
});

export const trackingCleverTapButtonClick = tracker(
  CleverTapEventName.ButtonClick,
  ({ user, params }: { user?: TrackedUser; params?: object }) => ({ ...customerFields(user), ...params }),
);
export const trackingCleverTapScreenView = tracker(
  CleverTapEventName.ScreenView,
  ({ user, screenName, itemName }: { user?: TrackedUser; screenName: string; itemName?: string }) => ({
    screenName,
    ...customerFields(user),
    itemName,
  }),
);

// --- Events of every screen -------------------------------------------------------------------------------------

const infoText = (info: object | null | undefined): string | null => {
  const cleaned = info && removeNullValues(redact(info) as object);
  return cleaned && Object.keys(cleaned).length > 0 ? JSON.stringify(cleaned) : null;
};

interface Tracked {
  campaignName?: string | null;
  screenName?: string;
  entryPoint?: string;
  featureName?: string;
  taskerID?: string;
  additionalInfo?: object | null;
}
interface ServiceView extends Tracked {
  serviceName?: string;
  serviceType?: string;
  isTetBooking?: boolean;
}
interface ServiceClick extends ServiceView {
  relatedService?: string;
  relatedTaskId?: string;
  action?: string;
  paymentMethod?: string;
}

export const trackingServiceClick = tracker(
  CleverTapEventName.ServiceClick,
  ({ serviceName, relatedService, additionalInfo, ...rest }: ServiceClick) => ({
    ...rest,
    ...tellService(serviceName),
    relatedService: getServiceTextToTracking(relatedService),
    additionalInfo: infoText(additionalInfo),
  }),
);
export const trackingServiceView = tracker(
  CleverTapEventName.ServiceView,
  ({ serviceName, additionalInfo, ...rest }: ServiceView) => ({
    ...rest,
    ...tellService(serviceName),
    additionalInfo: infoText(additionalInfo),
  }),
);
export const trackingScreenView = tracker(
  CleverTapEventName.ScreenView,
  ({ additionalInfo, ...rest }: Tracked & { serviceName?: string }) => ({
    ...rest,
    additionalInfo: infoText(additionalInfo),
  }),
);
export const trackingButtonClick = tracker(
  CleverTapEventName.ButtonClick,
  ({ additionalInfo, ...rest }: Tracked & { action?: string; taskName?: string; actionName?: string }) => ({
    ...rest,
    additionalInfo: infoText(additionalInfo),
  }),
);

interface CommunityView {
  screenName?: string;
  entryPoint?: string;
  profileId?: string;
  isLoggedInCommunity?: boolean;
}
interface CommunityClick extends CommunityView {
  action?: string;
  destination?: string;
  additionalInfo?: object | null;
  sortOption?: string;
  filterPostTag?: string;
  item?: string;
  postId?: string;
  tab?: string;
}
const inCommunity = (isLoggedIn: boolean | undefined): Fields =>
  typeof isLoggedIn === 'boolean' ? { isLoggedInCommunity: isLoggedIn ? YesNo.Yes : YesNo.No } : {};

export const trackingCommunityView = tracker(
  CleverTapEventName.CommunityView,
  ({ isLoggedInCommunity, ...rest }: CommunityView) => ({ ...rest, ...inCommunity(isLoggedInCommunity) }),
);
export const trackingCommunityClick = tracker(
  CleverTapEventName.CommunityClick,
  ({ isLoggedInCommunity, additionalInfo, ...rest }: CommunityClick) => ({
    ...rest,
    additionalInfo: infoText(additionalInfo),
    ...inCommunity(isLoggedInCommunity),
  }),
);

// --- Events of one occasion -------------------------------------------------------------------------------------

export const trackingCleverTapLogin = tracker(
  'mk_login_success',
  (loginWith: string, phone?: string, countryCode?: string) => ({ loginWith, phone, countryCode }),
);
export const trackingCleverTapRegisterSuccess = passing<{
  registerWith: string;
  phone?: string;
  countryCode?: string;
  email?: string;
  name?: string;
  referralCode?: string;
}>('mk_register_success');
export const trackingLogout = passing<{ phone?: string; countryCode?: string; userId?: string }>('mk_logout_success');
export const trackingGeocodeLimit = passing<{ number: number }>(CleverTapEventName.GeocodeLimit);

interface VoucherEvent {
  event: CleverTapEventName;
  screenName?: string;
  actionName?: string;
  entryPoint?: string;
  additionalInfo?: object | null;
}
export const trackingCleverTapSubscription = ({ event, additionalInfo, ...rest }: VoucherEvent): void =>
  trackEventCleverTap(event, { ...rest, additionalInfo: infoText(additionalInfo) });

interface GameClick {
  campaignName?: string;
  screenName: string;
  actionName: string;
  taskName?: string;
  additionalInfo?: object;
}
export const trackingCleverTapGameCampaignClick = tracker(
  'mk_game_campaign_click',
  ({ additionalInfo, ...rest }: GameClick) => ({ ...rest, additionalInfo: infoText(additionalInfo) }),
);
export const trackingCleverTapGameCampaignView = passing<{
  campaignName?: string;
  screenName: string;
  entryPoint?: string;
}>('mk_game_campaign_view');
export const trackingCleverTapChatClick = passing<{
  screenName: string;
  featureName?: string;
  actionName: string;
  taskerID?: string;
}>('mk_chat_click');
export const trackingCleverTapChatView = passing<{
  screenName: string;
  featureName?: string;
  entryPoint?: string;
  taskerID?: string;
}>('mk_chat_view');
export const trackingCleverTapQuickAction = passing<{ actionName: string; platform: string; loginStatus?: YesNo }>(
  'mk_quick_action',
);
export const trackingCleverTapReviewStore = tracker('mk_review_store', (isReviewing: boolean) => ({
  isReviewing: isReviewing ? YesNo.Yes : YesNo.No,
}));
export const trackingCleverTapBannerInAppClick = passing<{
  idBanner: string;
  titleBanner?: string;
  bannerPosition: number | string;
}>('mk_banner_click');
export const trackingCleverTapButtonShareRefrralClicked = passing<{ phone?: string; referralCode?: string }>(
  'mk_share_referral_click',
);
export const trackingCleverTapByComboVoucherAbandoned = passing<{
  statusUser?: string;
  step?: string;
  comboName?: string;
  comboId?: string;
  comboCost?: number;
  comboPrice?: number;
}>('mk_combo_voucher_abandoned');
export const trackingCleverTapCategoryClicked = passing<{ rankName?: string; categoryName: string }>(
  'mk_reward_category_click',
);
export const trackingCleverTapRewardClicked = passing<{ rewardName?: string; rankName?: string; idReward: string }>(
  'mk_reward_click',
);
export const trackingCleverTapRedeemSuccess = passing<{
  pointNumber?: number;
  rankName?: string;
  rewardName?: string;
  from?: string;
  idReward: string;
  code?: string;
}>('mk_redeem_success');
export const trackingCleverTapChooseHomeType = passing<{ homeType: string; serviceName?: string }>(
  'mk_choose_home_type',
);
export const trackingCleverTapPopupView = passing<{ idCampaign: string; namePopUp?: string }>('mk_popup_view');
export const trackingCleverTapPopupClicked = passing<{ idCampaign: string; positionClick: string | number }>(
  'mk_popup_click',
);
export const trackingCleverTapTaskUpdated = passing<{
  newDuration: number;
  serviceName?: string;
  campaignName?: string;
}>('mk_task_updated');
export const trackingCleverTapUsedAppInbox = tracker(
  'mk_app_inbox_used',
  (taskDone: number | undefined, message: object) => ({ ...message, statusUser: getStatusUser(taskDone) }),
);
export const trackingCleverTapVoteFavTasker = tracker('mk_vote_favorite_tasker', () => ({}));

// --- The customer's profile -------------------------------------------------------------------------------------

/** What the analytics services learn of the signed-in customer. */
export interface TrackingProfile {
  _id: string | null;
  name: string | null;
  phone: string | null;
  email: string | null;
  address: readonly string[];
  city: readonly string[];
  point: number | null;
  rankName: string | null;
  language: Locale | null;
  countryCode: string | null;
  avatar: string | null;
  createdAt: string | null;
  isoCode: IsoCode | null;
  taskDone: number | null;
  firstPostedTask: string | null;
  lastPostedTask: string | null;
  appVersion: string | null;
  referralCode: string | null;
  friendCode: string | null;
}

const INSTALLATION = 'installationId';

/** Tells installations apart, not people: made here, gone with the app. */
async function installationId(): Promise<string> {
  const known = await keyValue.read(INSTALLATION);
  if (known) return known;
  const id = randomId();
  await keyValue.write(INSTALLATION, id);
  return id;
}

const engagementProfile = (profile: TrackingProfile, deviceId: string): Fields => ({
  Identity: profile._id,
  UUID: deviceId,
  UserId: profile._id,
  Name: profile.name,
  Phone: `${profile.countryCode ?? ''}${(profile.phone ?? '').replace(/^0/, '')}`,
  Email: profile.email,
  Photo: profile.avatar,
  Address: [...new Set(profile.address)],
  City: [...new Set(profile.city)],
  Platform: Platform.OS,
  AppVersion: getVersionAppName(),
  'Referral code': profile.referralCode,
  'Friend code': profile.friendCode,
  'Number of orders till date': profile.taskDone,
  'Preferred language': languageName(profile.language),
  'Loyalty Status': profile.rankName,
  'Loyalty points': profile.point,
  'Registration start date': engagementDate(profile.createdAt),
  'First order date': engagementDate(profile.firstPostedTask),
  'Recent order date': engagementDate(profile.lastPostedTask),
  'MSG-email': true,
  'MSG-push': true,
  'MSG-sms': true,
  Country: countryName(profile.isoCode),
  'Acquistion type': 'Mobile app',
});

export async function updateUserCleverTap(profile: TrackingProfile): Promise<void> {
  if (!isProduction() || !profile._id) return;
  try {
    const kept = truthy(engagementProfile(profile, await installationId()));
    engagement.enablePersonalization();
    if ((await engagement.getIdentity()) === profile._id) engagement.updateProfile(kept);
    else engagement.login({ ...kept, Identity: profile._id });
    if (!isReady) return;
    appMetrica.reportUserProfile({
      userName: kept.Name ?? '',
      service_country: kept.Country,
      preferred_language: kept['Preferred language'],
      userId: kept.UserId,
    });
  } catch {
    // Nobody's concern.
  }
}

const updateProfile = (fields: Fields): void => {
  if (isProduction()) engagement.updateProfile(fields);
};
export const updateLanguageTracking = (locale?: Locale | null): void => {
  if (locale) updateProfile({ 'Preferred language': languageName(locale) });
};
export const updateCountryTracking = (isoCode: IsoCode): void => updateProfile({ Country: countryName(isoCode) });
export const updatePlansTracking = (hasPlan: boolean): void => updateProfile({ usingSubscription: String(hasPlan) });

// --- Changes of screen ------------------------------------------------------------------------------------------

interface ScreenChange {
  /** The screen before. */
  entryPoint?: string;
  screenName: string;
  params?: Fields;
}

/** What the savings packages record of a screen: its name there and where the customer came from. */
const VOUCHER_SCREENS: Partial<Record<string, (change: ScreenChange) => [screen: string, from?: string] | undefined>> =
  {
    [RouteName.PaymentSavingsPackage]: () => [VoucherScreen.Payment, EntryPoint.DetailMyVoucher],
    [RouteName.MyVoucher]: () => [RouteName.MyVoucher, EntryPoint.DetailMyVoucher],
    [RouteName.VoucherHistory]: () => [RouteName.VoucherHistory, EntryPoint.DetailOldVoucher],
    [RouteName.ReasonForCancel]: () => [RouteName.ReasonForCancel, EntryPoint.DetailVoucherCancel],
    [RouteName.TransactionHistory]: ({ entryPoint }) => [RouteName.TransactionHistory, entryPoint],
    [RouteName.DetailTransactionHistory]: ({ entryPoint }) => [RouteName.DetailTransactionHistory, entryPoint],
    [RouteName.PaymentMethod]: ({ params }) =>
      params?.isSubscription ? [RouteName.PaymentMethod, EntryPoint.Payment] : undefined,
    [RouteName.ListVoucher]: ({ entryPoint }) => [RouteName.ListVoucher, entryPoint?.replace(/^Tab_/, '')],
    [RouteName.DetailSavingsPackage]: ({ entryPoint, params }) => {
      if (params?.typeDetailScreen === TypeDetailScreenSavingsPackage.MyComboAndSubscription) {
        return [VoucherScreen.DetailMyVoucher, entryPoint];
      }
      return params?.typeDetailScreen === TypeDetailScreenSavingsPackage.ExpiredComboAndSubscription
        ? [VoucherScreen.DetailOldVoucher, entryPoint]
        : undefined;
    },
  };

export function trackingScreen(change: ScreenChange): void {
  if (change.screenName === RouteName.UserRewards && change.entryPoint === RouteName.BundleVoucherDetail) {
    trackingButtonClick({ featureName: 'Bundle', screenName: VoucherScreen.DetailNewVoucher, actionName: 'Back' });
    return;
  }
  const [screenName, entryPoint] = VOUCHER_SCREENS[change.screenName]?.(change) ?? [];
  if (screenName) trackingCleverTapSubscription({ event: CleverTapEventName.ScreenView, screenName, entryPoint });
}

// --- The general analytics service ------------------------------------------------------------------------------

const NAME = {
  LOGIN_SUCCESS: 'login_success',
  REGISTER_SUCCESS: 'register_success',
  TASK_POST_SUCCESS_NEW_USER: 'task_post_success_new_user',
  TASK_POST_SUCCESS_OLD_USER: 'task_post_success_old_user',
  TASK_CANCELED_NEW: 'task_canceled_new',
  TASK_CANCELED_OLD: 'task_canceled_old',
  TASK_EXPIRED_NEW: 'task_expired_new',
  TASK_EXPIRED_OLD: 'task_expired_old',
  RATE_TASK_NEW_USER: 'rate_task_new_user',
  RATE_TASK_OLD_USER: 'rate_task_old_user',
  SCREEN_VIEW: 'screen_view',
  REDEEM_SUCCESS: 'redeem_success',
} as const;

const log = (name: string, parameters: Fields = {}): void => analytics.logEvent(name, redact(parameters) as Fields);

const byCustomer = (newCustomer: string, returning: string) => (taskDone: number | null | undefined) =>
  taskDone ? returning : newCustomer;
const taskPosted = byCustomer(NAME.TASK_POST_SUCCESS_NEW_USER, NAME.TASK_POST_SUCCESS_OLD_USER);
const taskCanceled = byCustomer(NAME.TASK_CANCELED_NEW, NAME.TASK_CANCELED_OLD);
const taskRated = byCustomer(NAME.RATE_TASK_NEW_USER, NAME.RATE_TASK_OLD_USER);

export const TrackFirebaseAnalytics = {
  NAME,
  screenView(screenName: string, serviceId?: string): void {
    const isBooking = serviceId && LIST_SCREEN_POST_TASK.some((name) => name === screenName);
    log(NAME.SCREEN_VIEW, isBooking ? { screenName, serviceId, userId: getUserIdGlobal() } : { screenName });
  },
  loginSuccess: (phone?: string) => log(NAME.LOGIN_SUCCESS, { phone }),
  registerSuccess: (phone?: string) => log(NAME.REGISTER_SUCCESS, { phone }),
  taskPostSuccess: (serviceId?: string, taskDone?: number) => log(taskPosted(taskDone), { serviceId }),
  taskCanceled: (serviceId?: string, taskDone?: number) => log(taskCanceled(taskDone), { serviceId }),
  rateTaskUser: (taskDone?: number) => log(taskRated(taskDone)),
  redeemSuccess: ({ incentiveId }: { incentiveId: string }) => log(NAME.REDEEM_SUCCESS, { incentiveId }),
};

// --- Crashes ----------------------------------------------------------------------------------------------------

export const logToCrashReports = (text: string): void => crashReports.log(text);
export const reportCrash = (failure: unknown): void =>
  crashReports.record(failure instanceof Error ? failure : new Error(JSON.stringify(codesOf(failure))));
