import type { UnknownAction } from 'redux';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { PAYMENT_METHOD, PAYMENT_METHOD_LIST } from '@/lib/constants/payments.ts';
import { type Gender, SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import type { Location } from '@/lib/records/account.ts';
import type { DateChoice, PriceResult } from '@/lib/records/booking.ts';
import type { HomeType, Pet, VatInfo } from '@/lib/records/common.ts';
import type { MovingHomeDetail } from '@/lib/records/details.ts';
import type { PaymentMethodPromotion, Promotion } from '@/lib/records/money.ts';
import type { Addon, Service, ServiceRequirement } from '@/lib/records/services.ts';
import type { Tasker } from '@/lib/records/task.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { slice } from '@/state/slice';

/** What a follow-up is booked with: the place, and for a move whether it is the old or the new home. */
export interface RelatedTaskOptions {
  address?: Partial<Location>;
  type?: string;
}

/** The booking just made, as long as others follow it. */
export interface RelatedTask extends RelatedTaskOptions {
  /** The booking that began the chain. */
  relatedTaskId?: string;
  service?: { _id?: string; name: ServiceName };
  date?: string;
  /** How many days a follow-up can choose from. */
  limitDate?: number;
  servicesPosted?: readonly { name: ServiceName; relatedTaskOptions?: Pick<RelatedTaskOptions, 'type'> }[];
  oldHomeDetail?: MovingHomeDetail;
  newHomeDetail?: MovingHomeDetail;
}

export type GroceryFlow = typeof SERVICES.GROCERY_ASSISTANT | typeof SERVICES.GROCERY_ASSISTANT_OLD;

export interface PostTaskState {
  /** Hours; parts of an hour are possible. */
  duration: number;
  pet: readonly Pet[] | null;
  isFavouriteTasker: boolean;
  isAutoChooseTasker: boolean;
  /** With an offset. Whoever reads it turns to the clock of the address's city. */
  date: string | null;
  /** Weekdays on which the job repeats, 0 is Sunday. */
  schedule: readonly number[];
  note: string;
  isApplyNoteForAllTask: boolean;
  price: PriceResult | null;
  promotion: Promotion | null;
  homeType: HomeType | '';
  homeNumber: string;
  gender: Gender | '';
  address: Partial<Location> | null;
  service: Service | null;
  isLoadingPrice: boolean;
  isEnableSchedule: boolean;
  paymentMethod: PaymentMethodOption;
  /** Whose options these are: another service's second step begins anew. */
  previousServiceId: string | null;
  previousTetBooking: boolean;
  promotionPaymentMethod: readonly PaymentMethodPromotion[] | null;
  postTaskService: GroceryFlow | null;
  addOnService: readonly ServiceRequirement[];
  vatInfo: Partial<VatInfo>;
  isUpdateVatInfoToUser: boolean;
  /** The one favourite whom the customer asks. */
  forceTasker: Partial<Tasker> & { isResent?: boolean };
  /** Further starts that the favourite may choose from. */
  dateOptions: readonly DateChoice[];
  addons: readonly Addon[];
  /** Where the booking was started. */
  entryPoint: TrackingScreenNames;
  relatedTask: RelatedTask | null;
  /** The customer picked the payment method; no default replaces it. */
  isPreferredPaymentMethod: boolean;
}

const first: PostTaskState = {
  duration: 0,
  pet: null,
  isFavouriteTasker: true,
  isAutoChooseTasker: true,
  date: null,
  schedule: [],
  note: '',
  isApplyNoteForAllTask: false,
  price: null,
  promotion: null,
  homeType: '',
  homeNumber: '',
  gender: '',
  address: null,
  service: null,
  isLoadingPrice: false,
  isEnableSchedule: false,
  paymentMethod: PAYMENT_METHOD_LIST.find(({ value }) => value === PAYMENT_METHOD.cash) as PaymentMethodOption,
  previousServiceId: null,
  previousTetBooking: false,
  promotionPaymentMethod: [],
  postTaskService: null,
  addOnService: [],
  vatInfo: {},
  isUpdateVatInfoToUser: false,
  forceTasker: {},
  dateOptions: [],
  addons: [],
  entryPoint: 'Home',
  relatedTask: null,
  isPreferredPaymentMethod: false,
};

const PLACE = ['address', 'homeType', 'homeNumber', 'relatedTask'] as const;

/** What each way of beginning anew keeps. */
const KEPT: Record<string, readonly (keyof PostTaskState)[] | undefined> = {
  POST_TASK_RESET_FULL_STATE: ['relatedTask'],
  POST_TASK_RESET_ALL_STATE: PLACE,
  POST_TASK_RESET_STATE_WITHOUT_SERVICE: [...PLACE, 'service'],
  POST_TASK_RESET_STATE_WITHOUT_SERVICE_AND_DATE: [...PLACE, 'service', 'date', 'forceTasker'],
};

/** The other way round: what is emptied, with all else kept. */
const EMPTIED: Record<string, readonly (keyof PostTaskState)[] | undefined> = {
  RESET_STATE_TO_POST_TASK: ['duration', 'promotion', 'price'],
  POST_TASK_RESET_FORCE_TASKER: ['forceTasker', 'dateOptions'],
  POST_TASK_RESET_RELATED_TASK: ['relatedTask'],
};

/** Whether a new booking begins: what was booked from the former choices no longer concerns it. */
export const beginsAnew = (type: string): boolean =>
  Object.hasOwn(KEPT, type) || type === 'RESET_STATE_TO_POST_TASK' || type === 'POST_TASK_SET_SERVICE';

const pick = (state: PostTaskState, fields: readonly (keyof PostTaskState)[]): Partial<PostTaskState> =>
  Object.fromEntries(fields.map((field) => [field, state[field]]));

function special(state: PostTaskState, { type, payload }: UnknownAction): PostTaskState {
  if (type === 'POST_TASK_SET_PRICE') {
    return { ...state, price: payload as PostTaskState['price'], isLoadingPrice: false };
  }
  const kept = KEPT[type];
  if (kept) return { ...first, ...pick(state, kept) };
  const emptied = EMPTIED[type];
  return emptied ? { ...state, ...pick(first, emptied) } : state;
}

/** The booking in the making: what all services have in common. */
export const postTask = slice(
  'postTask',
  // Nobody waits for a price any more.
  { of: 'booking', saved: true, atRest: () => ({ isLoadingPrice: false }) },
  first,
  {
    setDuration: ['duration', 'POST_TASK_SET_DURATION'],
    setService: ['service', 'POST_TASK_SET_SERVICE'],
    setFavoriteTasker: ['isFavouriteTasker', 'POST_TASK_SET_FAV_TASKER'],
    setAutoChooseTasker: ['isAutoChooseTasker', 'POST_TASK_SET_AUTO_CHOOSE_TASKER'],
    setPet: ['pet', 'POST_TASK_SET_PET'],
    setAddress: ['address', 'POST_TASK_SET_ADDRESS'],
    setHomeType: ['homeType', 'POST_TASK_SET_HOME_TYPE'],
    setHomeNumber: ['homeNumber', 'POST_TASK_SET_HOME_NUMBER'],
    setLoadingPrice: ['isLoadingPrice', 'POST_TASK_SET_LOADING_PRICE'],
    setDate: ['date', 'POST_TASK_SET_DATE_TIME'],
    setEnabledSchedule: ['isEnableSchedule', 'POST_TASK_ENABLED_SCHEDULE'],
    setSchedule: ['schedule', 'POST_TASK_SET_SCHEDULE'],
    setNoteForAllTask: ['isApplyNoteForAllTask', 'POST_TASK_SET_NOTE_FOR_ALL_TASK'],
    setNote: ['note', 'POST_TASK_SET_NOTE'],
    setPaymentMethod: ['paymentMethod', 'POST_TASK_SET_PAYMENT_METHOD'],
    _setPromotion: ['promotion', 'POST_TASK_SET_PROMOTION'],
    setPreviousServiceId: ['previousServiceId', 'POST_TASK_SET_PREVIOUS_SERVICE_ID'],
    setPreviousTetBooking: ['previousTetBooking', 'POST_TASK_SET_PREVIOUS_TET_BOOKING'],
    setPromotionPaymentMethod: ['promotionPaymentMethod', 'POST_TASK_SET_PROMOTION_PAYMENT_METHOD'],
    setServicesToPostTask: ['postTaskService', 'POST_TASK_SET_SERVICES_TO_POST_TASK'],
    setAddOnService: ['addOnService', 'POST_TASK_ADD_ON_SERVICE'],
    setVatInfo: ['vatInfo', 'POST_TASK_SET_VAT_INFO'],
    setSaveVatInfoToUser: ['isUpdateVatInfoToUser', 'POST_TASK_SET_SAVE_VAT_INFO_TO_USER'],
    setGender: ['gender', 'POST_TASK_SET_GENDER'],
    setForceTasker: ['forceTasker', 'POST_TASK_SET_FORCE_TASKER'],
    setDateOptions: ['dateOptions', 'POST_TASK_SET_DATE_OPTIONS'],
    setAddons: ['addons', 'POST_TASK_SET_ADDONS'],
    setPostTaskEntryPoint: ['entryPoint', 'POST_TASK_SET_ENTRY_POINT'],
    setPostTaskRelatedTask: ['relatedTask', 'POST_TASK_SET_RELATED_TASK'],
    setIsPreferredPaymentMethod: ['isPreferredPaymentMethod', 'POST_TASK_IS_PREFERRED_PAYMENT_METHOD'],
  },
  special,
);
