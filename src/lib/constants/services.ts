import type { IsoCode } from './countries.ts';
import { mirror, type ValueOf } from './mirror.ts';

// Services

/** The value is the `name` of the server's service record. */
export const SERVICES = {
  ...mirror(
    'CLEANING',
    'CLEANING_SUBSCRIPTION',
    'LAUNDRY',
    'DEEP_CLEANING',
    'HOME_COOKING',
    'HOUSE_KEEPING',
    'DISINFECTION_SERVICE',
    'ELDERLY_CARE',
    'PATIENT_CARE',
    'ELDERLY_CARE_SUBSCRIPTION',
    'CHILD_CARE',
    'CHILD_CARE_SUBSCRIPTION',
    'OFFICE_CLEANING',
    'OFFICE_CLEANING_SUBSCRIPTION',
    'WASHING_MACHINE',
    'HOME_MOVING',
    'WATER_HEATER',
    'OFFICE_CARPET_CLEANING',
    'MASSAGE',
    'INDUSTRIAL_CLEANING',
    'BEAUTY_CARE',
    'IRONING',
    'MAKEUP',
    'HAIR_STYLING',
    'NAIL',
    'PATIENT_CARE_SUBSCRIPTION',
  ),
  AIR_CONDITIONER: 'AIR_CONDITIONER_SERVICE',
  GROCERY_ASSISTANT: 'GO_MARKET',
  GROCERY_ASSISTANT_OLD: 'GO_MARKET_OLD',
  UPHOLSTERY: 'UPHOLSTERY_SERVICE',
  SOFA: 'SofaCleaning',
} as const;
export type ServiceKey = keyof typeof SERVICES;
export type ServiceName = ValueOf<typeof SERVICES>;

/** "CLEANING" for "CLEANING_SUBSCRIPTION". */
export const baseService = (name: ServiceName) => name.replace(/_SUBSCRIPTION$/, '') as ServiceName;

export const SERVICES_SUBSCRIPTION = mirror(
  'PATIENT_CARE_SUBSCRIPTION',
  'CLEANING_SUBSCRIPTION',
  'CHILD_CARE_SUBSCRIPTION',
  'ELDERLY_CARE_SUBSCRIPTION',
  'OFFICE_CLEANING_SUBSCRIPTION',
);
export type SubscriptionServiceName = ValueOf<typeof SERVICES_SUBSCRIPTION>;

// Tasks and users

/**
 * `NEW` is not paid yet, `POSTED` waits for a tasker, `WAITING_ASKER_CONFIRMATION` for the customer's choice;
 * `ACTIVE` and `INACTIVE` are the states of a weekly schedule.
 */
export const TASK_STATUS = mirror(
  'POSTED',
  'CONFIRMED',
  'WAITING_ASKER_CONFIRMATION',
  'DONE',
  'EXPIRED',
  'CANCELED',
  'ACTIVE',
  'INACTIVE',
  'NEW',
);
export type TaskStatus = ValueOf<typeof TASK_STATUS>;

/** Inks and grounds of the states; each can be read at its small size. */
export const TASK_STATUS_LIST = [
  { key: 'CANCELED', color: '#C4251B', backgroundColor: '#FFEBEB' },
  { key: 'CONFIRMED', color: '#127A3C', backgroundColor: '#EBFFEF' },
  { key: 'ACTIVE', color: '#127A3C', backgroundColor: '#EBFFEF' },
  { key: 'DONE', color: '#0062CC', backgroundColor: '#EBF4FF' },
  { key: 'EXPIRED', color: '#68686A', backgroundColor: '#F2F2F4' },
  { key: 'POSTED', color: '#9E4B12', backgroundColor: '#FBE6D7' },
  { key: 'WAITING_ASKER_CONFIRMATION', color: '#856000', backgroundColor: '#FDF8E2' },
  { key: 'INACTIVE', color: '#68686A', backgroundColor: '#F2F2F4' },
  { key: 'NEW', color: '#C4251B', backgroundColor: '#FFEBEB' },
] as const satisfies readonly { key: TaskStatus; color: string; backgroundColor: string }[];

export const USER_STATUS = mirror('ACTIVE', 'INACTIVE', 'LOCKED', 'DISABLED');
export type UserStatus = ValueOf<typeof USER_STATUS>;

// Activity tab

export const TAB_ACTIVITY = { TabUpcoming: 'Tab_Upcoming' } as const;

/** The list in which a task card is drawn. */
export const TAB_STATUS = mirror('TAB_UPCOMING', 'TAB_SCHEDULE', 'TAB_SUBSCRIPTION');

// Cancellation

export const CANCELLATION_REASON_BUSY = 'ASKER_BUSY';
export const CANCELLATION_REASON_WRONG_DATE = 'POSTED_WRONG_DATE';
export const CANCELLATION_REASON_NO_TASKER_ACCEPT = 'NO_TASKER_ACCEPT';
export const CANCELLATION_REASON_DO_NOT_NEED = 'ASKER_DONT_NEED_ANYMORE';
export const CANCELLATION_REASON_TASKER_NOT_COME = 'TASKER_NOT_COME';
export const CANCELLATION_REASON_TASKER_NOT_COME_WITH_ANNOUCEMENT = 'TASKER_NOT_COME_WITH_ANNOUCEMENT';
/** The only reason that is offered for a prepaid task that is not paid. */
export const CANCELATION_REASON_PAYMENT_FAILED = 'PAYMENT_FAILED';

export const TASK_CANCEL_RESULT_WITH_PREPAYMENT = {
  VN: 'TASK_CANCEL_RESULT_WITH_PREPAYMENT_VN',
  TH: 'TASK_CANCEL_RESULT_WITH_PREPAYMENT',
  ID: 'TASK_CANCEL_RESULT_WITH_PREPAYMENT',
  MY: 'TASK_CANCEL_RESULT_WITH_PREPAYMENT',
} as const satisfies Record<IsoCode, string>;

export const RESULT_CANCEL_KEY = mirror('WARNING_CANCEL_MORE_TASK', 'CAN_BLOCK_ACCOUNT', 'BOOKING_DONE_ALREADY');

// Booking options

export const OPTIONAL_CHOOSE_TASKER = 'ChooseTasker';
export const OPTIONAL_CHOOSE_FAV_TASKER = 'ChooseFavoriteTasker';
export const OPTIONAL_CHOOSE_PET = 'ChoosePet';
export const OPTIONAL_CHOOSE_GENDER = 'ChooseGender';

export interface BookingOption {
  optionalName: string;
  /** Glyph of the icon font. */
  icon?: string;
  /** Name of a picture. */
  image?: string;
  label: string;
}

export const OPTIONAL_BOOKING_TASK: readonly BookingOption[] = [
  { optionalName: OPTIONAL_CHOOSE_TASKER, icon: 'choose-tasker', label: 'PT1_DETAIL_OPTION_ITEM_CHOOSE_MANUAL' },
  { optionalName: OPTIONAL_CHOOSE_FAV_TASKER, icon: 'fav', label: 'PT1_DETAIL_OPTION_ITEM_FAV_TASKER' },
  { optionalName: OPTIONAL_CHOOSE_PET, icon: 'pet', label: 'PT1_DETAIL_OPTION_HAVE_PET' },
  { optionalName: OPTIONAL_CHOOSE_GENDER, image: 'iconChooseGender', label: 'BOOKING_STEP_2.CHOOSE_GENDER' },
];

export const GENDER_MALE = 'MALE';
export const GENDER_FEMALE = 'FEMALE';
export const GENDER = { male: GENDER_MALE, female: GENDER_FEMALE } as const;
export const GENDER_LIST = [GENDER_MALE, GENDER_FEMALE] as const;
export type Gender = ValueOf<typeof GENDER>;

/** Names of a service's `addons`; an apartment's add-on has the name of its `HomeType`. */
export const AddonsName = { Pet: 'PET' } as const;

export const HomeType = { Home: 'HOME', Apartment: 'APARTMENT', Villa: 'VILLA' } as const;
export type HomeType = ValueOf<typeof HomeType>;

export const OfficeType = { Office: 'OFFICE', Shop: 'SHOP' } as const;
export type OfficeType = ValueOf<typeof OfficeType>;

export interface PlaceKind {
  /** The `homeType` of an address and the translation key of its name. */
  key: HomeType | OfficeType;
  value: string;
  /** Translation keys of the field for the house number. */
  label: string;
  placeholder: string;
}

/** The first row is the default. */
export const HOUSE_TYPE: readonly [PlaceKind, ...PlaceKind[]] = [
  {
    key: HomeType.Home,
    value: 'home',
    label: 'PT1_MAP_POPUP_HOME_TYPE_HOME_DESCRIPTION_TITLE',
    placeholder: 'ENTER_HOME_NUMBER',
  },
  {
    key: HomeType.Apartment,
    value: 'apartment',
    label: 'PT1_MAP_POPUP_HOME_TYPE_APARTMENT_DESCRIPTION_TITLE',
    placeholder: 'ENTER_APARTMENT_NUMBER',
  },
  {
    key: HomeType.Villa,
    value: 'villa',
    label: 'PT1_MAP_POPUP_HOME_TYPE_HOME_DESCRIPTION_TITLE',
    placeholder: 'ENTER_HOME_NUMBER',
  },
];

/** Offered in place of `HOUSE_TYPE` for office cleaning. */
export const COMPANY_TYPE: readonly [PlaceKind, ...PlaceKind[]] = [
  {
    key: OfficeType.Office,
    value: 'office',
    label: 'PT1_MAP_POPUP_OFFICE_TYPE_DESCRIPTION_TITLE',
    placeholder: 'ENTER_OFFICE_NUMBER',
  },
  {
    key: OfficeType.Shop,
    value: 'shop',
    label: 'PT1_MAP_POPUP_HOME_TYPE_HOME_DESCRIPTION_TITLE',
    placeholder: 'ENTER_HOME_NUMBER',
  },
];

// Time limits of a booking

/** Hours of the day between which (both excluded) a task can be changed without losing its tasker. */
export const LIMIT_HOURS_TO_CHANGE_TASK_AND_KEEP_TASKER = { min: 5, max: 23 } as const;

/** Minutes of lead time of a booking when the server's settings give none. */
export const MIN_POST_TASK_TIME = 60;

/** Minutes on top of the lead time, so that the earliest start is still valid when the customer has finished. */
export const ESTIMATED_TIME_POST_TASK_MINUTES = 10;

/** Minutes before its start up to which a task can be paid again. */
export const MIN_REPAY_TASK_TIME = 60;

export const MIN_HOUR_TO_BOOK_FAV_TASKER = 6;

/** Hours before its start up to which a task can be changed once a tasker has accepted it. */
export const MIN_HOUR_TO_UPDATE_TASK = 2;

export const MIN_HOUR_TO_UPDATE_TASK_OF_SERVICES = {
  INDUSTRIAL_CLEANING: 24,
} as const satisfies Partial<Record<ServiceName, number>>;

/** Hours before its start from which a task counts as about to start. */
export const HOUR_TO_SHOW_NOTE_UPDATE_TASK = 2;

export const POSTING_LIMITS_DEFAULT = { from: '00:00:00', to: '23:59:59' } as const;

// Durations

const CLEANING_DURATIONS = [
  { duration: 2, area: '55 m²', rooms: 'DURATION_ROOMS' },
  { duration: 3, area: '85 m²', rooms: 'DURATION_ROOMS' },
  { duration: 4, area: '105 m²', rooms: 'DURATION_ROOMS' },
  { duration: 5, area: '130 m²', rooms: 'DURATION_ROOMS' },
  { duration: 6, area: '150 m²', rooms: 'DURATION_ROOMS' },
] as const;

/** Hours, the area that they suffice for, and the key of the number of rooms (`t` = hours), shortest first. */
export const DURATIONS_BY_ISO_CODE = {
  VN: CLEANING_DURATIONS,
  TH: CLEANING_DURATIONS,
  ID: CLEANING_DURATIONS,
  MY: CLEANING_DURATIONS,
} as const satisfies Record<IsoCode, readonly { duration: number; area: string; rooms: string }[]>;

export const DURATIONS_FULL_TIME = [
  { duration: 4, type: 'DURATION_HALF_DAY' },
  { duration: 8, type: 'DURATION_FULL_DAY' },
] as const;

const months = <const Months extends readonly number[]>(...durations: Months) =>
  durations.map((duration) => ({ duration })) as readonly { readonly duration: Months[number] }[];

/** Months of a subscription when the service gives no choices of its own. */
export const DEFAULT_MONTHLY_OPTIONS = {
  PATIENT_CARE_SUBSCRIPTION: months(1, 2, 3, 4),
  CLEANING_SUBSCRIPTION: months(1, 2, 3, 12),
  CHILD_CARE_SUBSCRIPTION: months(1, 2, 3, 4),
  ELDERLY_CARE_SUBSCRIPTION: months(1, 2, 3),
  OFFICE_CLEANING_SUBSCRIPTION: months(1, 2, 3, 4),
  DEFAULT: months(1, 2, 3, 4),
} as const satisfies Record<SubscriptionServiceName | 'DEFAULT', readonly { duration: number }[]>;

// Holidays

export const HOLIDAYS = [
  { day: 1, month: 1, isEverywhere: true },
  { day: 30, month: 4 },
  { day: 1, month: 5, isEverywhere: true },
  { day: 2, month: 9 },
] as const;

const lunarDays = (month: number, first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => ({
    day: first + index,
    month,
    info: `${first + index} AL`,
  }));

/** Days of the lunar calendar around the Lunar New Year. */
export const NATIONAL_HOLIDAYS: readonly { day: number; month: number; info: string }[] = [
  ...lunarDays(12, 20, 30),
  { day: 1, month: 1, info: '1/1 Tết' },
  ...lunarDays(1, 2, 10),
];

// Other

/** Booking step that the analytics record of a booking carries. */
export const TRACKING_STEP = mirror('STEP_2', 'STEP_3', 'STEP_4');
export type TrackingStep = ValueOf<typeof TRACKING_STEP>;

/** That the home tab shows beside the way to all of them. */
export const HOME_SERVICES = 7;
