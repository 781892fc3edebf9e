import type { Locale } from './countries.ts';
import { mirror, numbered, type ValueOf } from './mirror.ts';
import { SERVICES } from './services.ts';
import { THEME_TOKENS } from './theme.ts';

const { COLOR, PRIMARY_COLOR, SECONDARY_COLOR } = THEME_TOKENS;

type Texts = Readonly<Record<Locale, string>>;

// Air conditioner

export const SERVICE_AC_TYPES = mirror('BUILT_IN', 'WALL');
export type AirConditionerType = ValueOf<typeof SERVICE_AC_TYPES>;

export const TYPE_AC_SERVICE = [
  { type: SERVICE_AC_TYPES.BUILT_IN, imageBackground: 'acBuiltIn' },
  { type: SERVICE_AC_TYPES.WALL, imageBackground: 'acWall' },
] as const;

/** The plain cleaning among the services of a unit, which is no extra. */
export const CLEANING_AIR_CONDITIONER = 'CLEANING';
/** Units of one kind in one booking. */
export const MAX_QUANTITY_AIR_CONDITIONER = 10;

// Washing machine

export const TYPE_WASHING_MACHINE = { topLoading: 'TOP_LOADING', frontLoading: 'FRONT_LOADING' } as const;
export type WashingMachineType = ValueOf<typeof TYPE_WASHING_MACHINE>;

// Sofa, carpet and curtain

export const SOFA_TYPE = { FABRIC_SOFA: 'fabricSofa', LEATHER_SOFA: 'leatherSofa' } as const;

/** Quantity of an item that has just been ticked. */
export const SOFA_QUANTITY_DEFAULT = 1;

/** Where curtains are washed; `title` and `contentDetail` are translation keys. */
export const SERVICE_SOFA_OPTION = [
  {
    serviceOption: 'onSite',
    title: 'CURTAIN_ON_SITE',
    icon: 'curtainOnSite',
    contentDetail: ['CURTAIN_ON_SITE_DETAIL_1', 'CURTAIN_ON_SITE_DETAIL_2'],
  },
  {
    serviceOption: 'takeAway',
    title: 'CURTAIN_TAKE_AWAY',
    icon: 'curtainTakeAway',
    contentDetail: ['CURTAIN_TAKE_AWAY_DETAIL_1', 'CURTAIN_TAKE_AWAY_DETAIL_2'],
  },
] as const;
export type SofaServiceOption = (typeof SERVICE_SOFA_OPTION)[number]['serviceOption'];

// Disinfection

/** Kinds of place; the chosen row is sent with the booking. */
export const SPACE_PROPS = [
  {
    name: 'HOME',
    icon: 'placeHomestay',
    text: { vi: 'Nhà ở', en: 'Home', th: 'บ้าน', ko: '집', id: 'Rumah', ms: 'Rumah' },
  },
  {
    name: 'OFFICE',
    icon: 'placeOffice',
    text: { vi: 'Văn phòng', en: 'Office', th: 'ออฟฟิศ', ko: '사무실', id: 'Kantor', ms: 'Pejabat' },
  },
  {
    name: 'SCHOOL',
    icon: 'placeSchool',
    text: { vi: 'Trường học', en: 'School', th: 'โรงเรียน', ko: '학교', id: 'Sekolah', ms: 'Sekolah' },
  },
] as const satisfies readonly { name: string; icon: string; text: Texts }[];
export type DisinfectionSpace = (typeof SPACE_PROPS)[number];

// Cleaning

/** The `type` of an extra in a service's `requirements`. */
export const REQUIREMENTS_TYPE = { CLEANING_TOOLS: 3, VACCINATED: 4, TEST_COVID: 5, CLEANING_GLASS: 6 } as const;

/** What the tasker brings; `label` is the translation key of the tool's name for screen readers. */
export const CLEANING_TOOLS = [
  { name: 'broom', label: 'CLEANING_TOOL_BROOM', image: 'toolBroom', isPremium: false },
  { name: 'bucket', label: 'CLEANING_TOOL_BUCKET', image: 'toolBucket', isPremium: false },
  { name: 'sponge', label: 'CLEANING_TOOL_SPONGE', image: 'toolSponge', isPremium: false },
  { name: 'gloves', label: 'CLEANING_TOOL_GLOVES', image: 'toolGloves', isPremium: false },
  { name: 'detergent', label: 'CLEANING_TOOL_DETERGENT', image: 'toolDetergent', isPremium: false },
  { name: 'soap', label: 'CLEANING_TOOL_SOAP', image: 'toolSoap', isPremium: false },
  { name: 'vacuum', label: 'CLEANING_TOOL_VACUUM', image: 'toolVacuum', isPremium: true },
  { name: 'spray', label: 'CLEANING_TOOL_SPRAY', image: 'toolSpray', isPremium: true },
] as const;

// Child care

/** Age groups; the row of group N stands at N - 1. */
export const NUMBER_CHILD_TYPES = [
  {
    type: 1,
    text: {
      vi: 'Dưới 6 tuổi',
      en: 'Under 6 years',
      th: 'ต่ำกว่า 6 ปี',
      ko: '6세 미만',
      id: 'Di bawah 6 tahun',
      ms: 'Bawah 6 tahun',
    },
  },
  {
    type: 2,
    text: {
      vi: 'Từ 6 tuổi',
      en: '6 years and older',
      th: '6 ปีขึ้นไป',
      ko: '6세 이상',
      id: '6 tahun ke atas',
      ms: '6 tahun ke atas',
    },
  },
] as const satisfies readonly { type: number; text: Texts }[];

// Home moving

export const HomeMovingProgressPostTaskType = numbered({ Step1: 1, Step2: 2, Step3: 3, Step4: 4, Step5: 5 });
export type HomeMovingStep = 1 | 2 | 3 | 4 | 5;

export const LIST_PROGRESS_POST_TASK_HOME_MOVING = [
  { step: HomeMovingProgressPostTaskType.Step1, icon: 'icLocationFill' },
  { step: HomeMovingProgressPostTaskType.Step2, icon: 'icMoving' },
  { step: HomeMovingProgressPostTaskType.Step3, icon: 'icBox' },
  { step: HomeMovingProgressPostTaskType.Step4, icon: 'icClockFill' },
] as const;

export const HOME_MOVING_CONFIG = {
  /** Width of the access road in metres. */
  widthByroad: { min: 2, max: 6, step: 0.5 },
  /** Count of one piece of furniture, and photos of it. */
  furnitureItem: { min: 0, max: 20, step: 1, maxImage: 20 },
} as const;

export const ICON_MOVING_STEP_IN_PROGRESS = [
  { step: 1, icon: 'icCratingBox' },
  { step: 2, icon: 'icMoveToCar' },
  { step: 3, icon: 'icCarMoving' },
  { step: 4, icon: 'icGetOffCar' },
  { step: 5, icon: 'icOpenBox' },
] as const;

export const STATUS_STEP_IN_PROGRESS = mirror('COMPLETED', 'IN_PROGRESS', 'PENDING');
export type MovingStepStatus = ValueOf<typeof STATUS_STEP_IN_PROGRESS>;

export interface MovingStepLook {
  status: MovingStepStatus;
  color: string;
  textStatus?: string;
  backgroundColor?: string;
  backgroundIconColor: string;
  iconColor: string;
}

export const LIST_MOVING_STEP_IN_PROGRESS: readonly MovingStepLook[] = [
  {
    status: STATUS_STEP_IN_PROGRESS.COMPLETED,
    color: SECONDARY_COLOR,
    textStatus: 'MOVING.STATUS_COMPLETED',
    backgroundColor: COLOR.lightGreen1,
    backgroundIconColor: COLOR.lightGreen1,
    iconColor: SECONDARY_COLOR,
  },
  {
    status: STATUS_STEP_IN_PROGRESS.IN_PROGRESS,
    color: PRIMARY_COLOR,
    textStatus: 'MOVING.STATUS_IN_PROGRESS',
    backgroundColor: COLOR.lightOrange4,
    backgroundIconColor: COLOR.lightOrange4,
    iconColor: COLOR.white,
  },
  {
    status: STATUS_STEP_IN_PROGRESS.PENDING,
    color: COLOR.grey,
    backgroundIconColor: COLOR.grey4,
    iconColor: COLOR.grey,
  },
];

/** Days ahead that can be chosen for a move. */
export const LIMIT_DATE_HOME_MOVING = 15;

// Industrial cleaning

/** Default start hour, hours of lead time, days ahead that can be booked. */
export const TimeSettingDefaultIC = { working: 9, minHourWorking: 24, limitDateBooking: 15 } as const;

export const MORE_SERVICES_DEFAULT_IC = [
  SERVICES.WATER_HEATER,
  SERVICES.WASHING_MACHINE,
  SERVICES.AIR_CONDITIONER,
] as const;

// Laundry

/** The `key` of a fee among the `increaseReasons` of a price. */
export const INCREASE_FEE_KEY = { EMERGENCY: 'EMERGENCY_TASK_FEE' } as const;

// Choosing the tasker

/** Hours of lead time that are explained when the customer chooses the tasker. */
export const BEFORE_HOUR_POST_TASK_CHOOSE_TASKER = 3;
