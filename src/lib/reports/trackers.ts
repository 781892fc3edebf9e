import { Platform } from 'react-native';
import { deviceModel } from '@/lib/device/device';
import { SERVICE_TEXT_TRACKING } from '../constants/account.ts';
import { CleverTapEventName, YesNo } from '../constants/analytics.ts';
import { SERVICES } from '../constants/services.ts';
import type { User } from '../records/account.ts';
import { engagementDate, type Fields, infoText, passing, trackEventCleverTap, tracker } from './events';
import { countryName } from './profile';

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
