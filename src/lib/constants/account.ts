import { mirror, numbered, type ValueOf } from './mirror.ts';
import { SERVICES, type ServiceName } from './services.ts';

// Sign-in and sign-up

export const LOGIN_TYPE_GOOGLE = 'google';
export const LOGIN_TYPE_FACEBOOK = 'facebook';
export const LOGIN_TYPE_APPLE = 'apple';
export const LOGIN_TYPE_PASSWORD = 'password';
/** Phone verification that brings an inactive account back. */
export const VERIFY_USER_INACTIVE = 'user-inactive';
export type SocialLoginType = typeof LOGIN_TYPE_GOOGLE | typeof LOGIN_TYPE_FACEBOOK | typeof LOGIN_TYPE_APPLE;
export type LoginType = SocialLoginType | typeof LOGIN_TYPE_PASSWORD;

/** Where a sign-in began; decides where the customer is afterwards. */
export const FROM_SCREENS = mirror(
  'SIGN_IN_SOCIAL',
  'SIGN_IN_PASSWORD',
  'SIGN_UP_PASSWORD',
  'SIGN_UP_SOCIAL',
  'SIGN_IN_AND_SIGN_UP',
  'FORGOT_PASSWORD',
  'USER_REWARDS',
);
export type FromScreen = ValueOf<typeof FROM_SCREENS>;

// Links and pushes

/** Query parameters of shared links; incoming ones are matched without regard to case. */
export const DEEP_LINK_PARAMS_NAME = {
  REFERRAL_CODE: 'referralCode',
  PROMOTION_CODE: 'promotionCode',
  GIFT_CODE_ID: 'giftId',
  GIFT_CODE_USER_ID: 'userId',
  SERVICE_ID: 'serviceId',
} as const;
/** While one of these routes is shown, the push about a new service loads the settings again. */
export const ROUTE_NAME_NOTIFICATION_TOPIC: readonly string[] = ['PostTaskServiceGroup'];

// Chat

export const TypeMessageFromSystem = {
  alertTaskStart: 'ALERT_TASK_START',
  alertTaskEnd: 'ALERT_TASK_DONE',
  alertTaskDone: 'GUARANTEED_TASK',
  bookWithFav: 'BOOK_WITH_FAV',
  welcomeFavTasker: 'WELCOME',
} as const;
export type TypeMessageFromSystem = ValueOf<typeof TypeMessageFromSystem>;

export const KeyActionMessageFromSystem = {
  updateTaskAndRemoveTasker: 'UPDATE_TASK_AND_REMOVE_TASKER',
  navigateToUpdateTaskScreen: 'NAVIGATE_TO_UPDATE_TASK_SCREEN',
} as const;
export type KeyActionMessageFromSystem = ValueOf<typeof KeyActionMessageFromSystem>;

export const ActionChatCreateRequest = { updateDateTime: 'UPDATE_DATE_TIME' } as const;

/** Longest video for chat in seconds; quality of compressed photos. */
export const GallerySettings = numbered({ maxDurationVideoChat: 90, compressImageQualityDefault: 0.8 });

// Analytics

/** Texts of the services whose server names say little; every other service is tracked under its name. */
export const SERVICE_TEXT_TRACKING: readonly { serviceName: ServiceName; serviceText: string }[] = [
  { serviceName: SERVICES.AIR_CONDITIONER, serviceText: 'AIR_CONDITIONER' },
  { serviceName: SERVICES.GROCERY_ASSISTANT, serviceText: 'GROCERY_ASSISTANT' },
  { serviceName: SERVICES.GROCERY_ASSISTANT_OLD, serviceText: 'GROCERY_ASSISTANT_OLD' },
  { serviceName: SERVICES.UPHOLSTERY, serviceText: 'UPHOLSTERY' },
  { serviceName: SERVICES.SOFA, serviceText: 'SOFA' },
];

/** How the customer left the second step of a booking. */
export const ACTION_TRACKING_CLEVERTAP = mirror('EXITED_APP', 'TAP_HEADER_BACK');
export type BookingStepAction = ValueOf<typeof ACTION_TRACKING_CLEVERTAP>;
