/*
 * Turns what the app knows about tasks, users, screens and clicks into the flat fields of named
 * analytics events. Most trackers are built by `tracker`, which pairs an event name with a
 * function from arguments to fields, or by `passing`, which gets just an event name and a type.
 * The click trackers call `trackEventCleverTap` themselves, because their parameter types depend
 * on the chosen screen and action. Shared helpers such as `taskFields`, `customerFields` and
 * `tellService` keep the same fact under the same key across events. Empty values may be left in
 * the fields, since sending drops them.
 */
import { Platform } from 'react-native';
import { platformConstant } from '@/lib/device/device';
import { SERVICE_TEXT_TRACKING } from '../constants/account.ts';
import { type TrackingScreenNames, YesNo } from '../constants/analytics.ts';
import { SERVICES } from '../constants/services.ts';
import type { User } from '../records/account.ts';
import { pick } from '../tools/objects';
import { engagementDate, type Fields, infoText, passing, trackEventCleverTap, tracker } from './events';
import { countryName } from './profile';
import type {
  BundleClicks,
  ButtonClicks,
  CommunityClicks,
  GameClicks,
  IdButton,
  PackageClicks,
  ServiceClicks,
  Tells,
} from './table';

/**
 * Anything that does not convert to a number above zero counts as new: undefined becomes NaN, null
 * becomes 0, and both fail the comparison. The string '3' gives OLD_USERS.
 */
export const getStatusUser = (taskDone?: number | string | null): 'OLD_USERS' | 'NEW_USERS' =>
  Number(taskDone) > 0 ? 'OLD_USERS' : 'NEW_USERS';

/**
 * The match is exact, and a name without an entry, or with an empty text, comes back unchanged, so
 * null stays null. 'SofaCleaning' turns into 'SOFA'.
 */
export const getServiceTextToTracking = <Name extends string | null | undefined>(name: Name): Name | string =>
  SERVICE_TEXT_TRACKING.find(({ serviceName }) => serviceName === name)?.serviceText || name;

/**
 * The element type admits undefined so that `includes` accepts the optional name in `tellService`
 * without a cast.
 */
const OF_BEAUTY: readonly (string | undefined)[] = [SERVICES.MAKEUP, SERVICES.HAIR_STYLING, SERVICES.NAIL];

/** The beauty services count as one, of three types. */
const tellService = (name?: string) =>
  OF_BEAUTY.includes(name)
    ? { serviceName: getServiceTextToTracking(SERVICES.BEAUTY_CARE), serviceType: getServiceTextToTracking(name) }
    : { serviceName: getServiceTextToTracking(name) };

/**
 * Flags become words because a bare false is dropped on sending, whereas the text 'false' arrives.
 * A length of 0 or a missing value also gives 'false'.
 */
const trueFalse = (value: unknown): string => (value ? 'true' : 'false');

/** What the trackers read of a task or of the request that books one. */
export interface TrackedTask {
  _id?: string;
  /**
   * Read when a task is posted; a cancellation takes the id from `service._id` instead.
   */
  serviceId?: string;
  subscriptionId?: string;
  service?: { _id?: string; name?: string };
  duration?: number;
  address?: string;
  taskPlace?: { district?: string; city?: string; country?: string };
  date?: string | Date | null;
  promotion?: { code?: string } | null;
  /**
   * The value reported for a posted task, while `cost` is the one reported for a cancelled task.
   */
  finalCost?: number;
  cost?: number;
  /**
   * One or more days mark the booking as a schedule; an empty list counts as none.
   */
  weekday?: readonly number[] | null;
  isPremium?: boolean;
  rebooking?: boolean;
  forceTasker?: { _id?: string } | null;
  /**
   * Decides whether the campaign's name is reported along with the task.
   */
  isTetBooking?: boolean;
}

/**
 * The part that posting and cancelling have in common. The campaign name survives only with
 * `isTetBooking` set: false with 'Tet' ends as null and is not sent, true with 'Tet' sends 'Tet'.
 * The date goes through `engagementDate`, which makes '2026-01-01T00:00:00Z' into '$D_1767225600',
 * the seconds since 1970 behind a prefix.
 */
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

/**
 * `statusUser` and `serviceName` are reported as the caller gives them, so a caller who wants the
 * status derived or the tracking text used must do that first. The cancellation below does both
 * itself.
 */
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

/**
 * The status is worked out from `taskDone`, and the count itself is not reported. The service is
 * read from the nested `service` object, its name replaced by the tracking text where one exists.
 */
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
/**
 * The three fields named in the parameter are taken out of `rest` so that they go out only in
 * their converted form: the count as a status, the address as `addressTask`, the date in the
 * engagement format.
 */
export const trackingCleverTapSubscriptionBooked = tracker(
  'mk_subscription_booked',
  ({ taskDone, address, startDate, ...rest }: SubscriptionBooked) => ({
    ...rest,
    statusUser: getStatusUser(taskDone),
    addressTask: address,
    startDate: engagementDate(startDate),
  }),
);

/**
 * Describes how far a booking got. Most of it is reported under the same key, so a field added
 * here is sent without further change to the tracker.
 */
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
/**
 * Renames `address` and `price` to the keys that the posted and cancelled events use, so that the
 * three can be compared. The rest is passed through, including `statusUser`, which the caller has
 * to work out.
 */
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
  /**
   * The first entry alone is reported: ['ON_TIME', 'POLITE'] becomes 'ON_TIME', and an empty list
   * reports nothing.
   */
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
/**
 * Picks by name instead of spreading, since callers may hand over a whole request with more in it,
 * such as a `taskId`. A new field therefore has to be added both to the type and to this list.
 */
export const trackingCleverTapRateTasker = tracker('mk_rate_tasker', ({ rate, feedBack, ...rated }: TaskerRated) => ({
  ...pick(rated, 'tip', 'review', 'campaignName', 'city', 'country', 'serviceId', 'serviceName', 'statusUser'),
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
/**
 * One number feeds two fields: `taskDone` goes out as `lifetimeCount` and also decides the status.
 * The country is put through `countryName` before it is reported.
 */
export const trackingCleverTapTaskAreaWrong = tracker(
  'mk_task_area_wrong',
  ({ taskDone, country, ...rest }: TaskAreaWrong) => ({
    ...rest,
    lifetimeCount: taskDone,
    statusUser: getStatusUser(taskDone),
    country: countryName(country),
  }),
);

/**
 * Null and undefined are allowed so that screens can report before a user is loaded.
 */
type TrackedUser = Partial<User> | null | undefined;

/**
 * Falls back when the platform constant is missing or empty: 'Apple' on iOS, an empty string
 * elsewhere.
 */
const manufacturer = (): string => platformConstant('Manufacturer') || (Platform.OS === 'ios' ? 'Apple' : '');

/**
 * Works without a user as well: the device fields are still filled and the others are undefined or
 * empty. Only the first city counts, and its country gives way to `isoCode` when it is null or
 * undefined.
 */
const customerFields = (user: TrackedUser): Fields => ({
  city: user?.cities?.[0]?.city,
  country: user?.cities?.[0]?.country ?? user?.isoCode,
  language: user?.language,
  rankName: user?.rankInfo?.rankName ?? '',
  platform: Platform.OS,
  model: platformConstant('Model'),
  manufacturer: manufacturer(),
  taskDone: user?.taskDone,
  appVersion: user?.appVersion,
});

/**
 * `params` is spread last, so a key it shares with the customer fields takes the value from the
 * click.
 */
export const trackingCleverTapButtonClick = tracker(
  'mk_button_click',
  ({ user, params }: { user?: TrackedUser; params: IdButton }) => ({ ...customerFields(user), ...params }),
);
/**
 * Shares its event name with `trackingScreenView` further down, but describes the customer and
 * device where that one tells the entry point. A change to the event's meaning touches both.
 */
export const trackingCleverTapScreenView = tracker(
  'mk_screen_view',
  ({ user, screenName, itemName }: { user?: TrackedUser; screenName: string; itemName?: string }) => ({
    screenName,
    ...customerFields(user),
    itemName,
  }),
);

// --- Events of every screen -------------------------------------------------------------------------------------

interface Tracked {
  campaignName?: string | null;
  featureName?: string;
  taskerID?: string;
}
/** In which service something happens. */
export interface TrackedService extends Tracked {
  /**
   * The key is required although its value may be undefined, so a caller cannot forget to say that
   * there is no service.
   */
  serviceName: string | undefined;
  serviceType?: string;
  isTetBooking?: boolean;
  relatedService?: string;
  relatedTaskId?: string;
}
/**
 * With the default `never`, `additionalInfo` cannot be given a value; a view that has some must
 * state its type, as `trackingServiceView` does.
 */
interface View<Info = never> {
  screenName: TrackingScreenNames;
  entryPoint: string | undefined;
  additionalInfo?: Info;
}

/**
 * Looks up the table's entry for one screen and action and yields the tuple of trailing arguments.
 * The table thus decides what a click has to tell, and the compiler checks it at the call.
 */
export type ServiceClickInfo<Screen extends keyof ServiceClicks, Action extends keyof ServiceClicks[Screen]> = Tells<
  ServiceClicks[Screen][Action],
  Pick<TrackedService, 'serviceType' | 'featureName' | 'taskerID'>
>;
/**
 * The order of the spreads settles conflicts: `more` overrides `service`, and `tellService`
 * overrides both. For a makeup click, `serviceName` becomes the text of beauty care and
 * `serviceType` that of makeup, whatever type was passed. `infoText` turns the information into
 * one string and withholds the wording of a note: { note: 'Gate code 4711' } becomes
 * '{"note":"Yes"}'.
 */
export const trackingServiceClick = <Screen extends keyof ServiceClicks, Action extends keyof ServiceClicks[Screen]>(
  { serviceName, relatedService, ...service }: TrackedService,
  screenName: Screen,
  action: Action,
  ...[info, more]: ServiceClickInfo<Screen, Action>
): void =>
  trackEventCleverTap('mk_service_click', {
    ...service,
    ...more,
    ...tellService(serviceName),
    relatedService: getServiceTextToTracking(relatedService),
    screenName,
    action,
    additionalInfo: infoText(info),
  });
/**
 * `additionalInfo` is taken out of the view first, so that its text form is what goes out and not
 * the object.
 */
export const trackingServiceView = tracker(
  'mk_service_view',
  (
    { serviceName, ...service }: TrackedService,
    { additionalInfo, ...view }: View<{ currentCustomer: 1 | 2; quantityCustomer: number }>,
  ) => ({
    ...service,
    ...tellService(serviceName),
    ...view,
    additionalInfo: infoText(additionalInfo),
  }),
);
/**
 * Information made up of empty values only, such as { a: null, b: { c: '' } }, leaves no
 * `additionalInfo` on the event at all.
 */
export const trackingScreenView = tracker(
  'mk_screen_view',
  ({
    additionalInfo,
    ...rest
  }: Tracked & { screenName: string; entryPoint: string | undefined; additionalInfo?: object | null }) => ({
    ...rest,
    additionalInfo: infoText(additionalInfo),
  }),
);

/** Clicks of a table: `about` goes with each of them. */
const clicks =
  <Table>(event: string, nameOfAction: 'action' | 'actionName', about: Fields = {}) =>
  <Screen extends keyof Table, Action extends keyof Table[Screen]>(
    screenName: Screen,
    action: Action,
    ...[info]: Tells<Table[Screen][Action]>
  ): void =>
    trackEventCleverTap(event, { ...about, screenName, [nameOfAction]: action, additionalInfo: infoText(info) });

/** `trackingButtonClick({ campaignName })('Birthday', 'Share')` */
export const trackingButtonClick = (about: Tracked & { taskName?: string } = {}) =>
  clicks<ButtonClicks>('mk_button_click', 'action', { ...about });
/**
 * Returns the function that sends; nothing is reported until that one is called with a screen and
 * an action. The action goes out as `actionName`, whereas `trackingButtonClick` uses `action`.
 */
export const trackingCleverTapGameCampaignClick = (about: { campaignName: string; taskName?: string }) =>
  clicks<GameClicks>('mk_game_campaign_click', 'actionName', about);
/** Of the savings packages. */
export const trackingPackageClick = clicks<PackageClicks>('mk_button_click', 'actionName');
/** The method has a field of its own, outside `additionalInfo`. */
export const trackingPackagePayment = tracker('mk_button_click', (paymentMethod: string) => ({
  screenName: 'Payment',
  actionName: 'ChooseThisPackage',
  paymentMethod,
}));
/** Of the packages that points buy. */
export const trackingBundleClick = clicks<BundleClicks>('mk_button_click', 'actionName', { featureName: 'Bundle' });

/**
 * The community login has three states: undefined adds no key, while false is reported as
 * `YesNo.No`, because a bare false would be dropped on sending.
 */
export const trackingCommunityView = tracker(
  'community_view',
  ({
    isLoggedInCommunity,
    ...rest
  }: Pick<View, 'screenName' | 'entryPoint'> & { profileId?: string; isLoggedInCommunity?: boolean }) => ({
    ...rest,
    ...(isLoggedInCommunity !== undefined && { isLoggedInCommunity: isLoggedInCommunity ? YesNo.Yes : YesNo.No }),
  }),
);
/**
 * A table entry here describes the whole extra argument, so it can hold fields of the event itself
 * next to `additionalInfo`. Screen and action are written after them and win over a key of the
 * same name.
 */
export const trackingCommunityClick = <
  Screen extends keyof CommunityClicks,
  Action extends keyof CommunityClicks[Screen],
>(
  screenName: Screen,
  action: Action,
  ...[told]: Tells<CommunityClicks[Screen][Action]>
): void => {
  // Actions with nothing to tell leave `told` undefined, which could not be destructured without
  // the empty object.
  const { additionalInfo, ...rest }: { additionalInfo?: object } = told ?? {};
  trackEventCleverTap('community_click', { ...rest, screenName, action, additionalInfo: infoText(additionalInfo) });
};

// --- Events of one occasion -------------------------------------------------------------------------------------

export const trackingCleverTapLogin = tracker(
  'mk_login_success',
  (loginWith: string, phone?: string, countryCode?: string) => ({ loginWith, phone, countryCode }),
);
/**
 * No mapping is supplied, so the keys in this type are the event's own keys. Renaming one changes
 * what is reported, unlike in the trackers above that translate their arguments.
 */
export const trackingCleverTapRegisterSuccess = passing<{
  registerWith: string;
  phone?: string;
  countryCode?: string;
  email?: string;
  name?: string;
  referralCode?: string;
}>('mk_register_success');
export const trackingLogout = passing<{ phone?: string; countryCode?: string; userId?: string }>('mk_logout_success');
export const trackingGeocodeLimit = passing<{ number: number }>('mk_geocode_limit');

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
/**
 * The caller supplies `platform` here; it is not filled in from `Platform.OS` as in
 * `customerFields`.
 */
export const trackingCleverTapQuickAction = passing<{ actionName: string; platform: string; loginStatus?: YesNo }>(
  'mk_quick_action',
);
/**
 * Both answers matter, and a plain false would not arrive, so the flag is sent as a word.
 */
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
/**
 * The voucher's `code` does arrive with this event, although a field of that name is removed from
 * `mk_app_inbox_used`. That exception belongs to the event name, so renaming the event could lose
 * the code.
 */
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
  /** None where only the day has changed. */
  newDuration?: number;
  serviceName?: string;
  campaignName?: string;
}>('mk_task_updated');
/**
 * The message's fields are laid flat into the event, and the status comes after them so that a
 * message with a `statusUser` of its own cannot replace it. For { note: 'Until Friday', code:
 * '48213377' } the note is sent and the code is not.
 */
export const trackingCleverTapUsedAppInbox = tracker(
  'mk_app_inbox_used',
  (taskDone: number | undefined, message: object) => ({ ...message, statusUser: getStatusUser(taskDone) }),
);
/**
 * Contributes no fields; the event carries what sending adds, such as `isLoggedIn`.
 */
export const trackingCleverTapVoteFavTasker = tracker('mk_vote_favorite_tasker', () => ({}));
