import type { UnknownAction } from 'redux';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { type Gender, SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import type { Place } from '@/lib/places/place';
import type { DateChoice, PriceResult } from '@/lib/records/booking.ts';
import type { HomeType, Pet, VatInfo } from '@/lib/records/common.ts';
import type { MovingHomeDetail } from '@/lib/records/details.ts';
import type { PaymentMethodPromotion, Promotion } from '@/lib/records/money.ts';
import type { Addon, Service } from '@/lib/records/services.ts';
import type { Tasker } from '@/lib/records/task.ts';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { REMOVE_PAYMENT_CARD_SUCCESS } from '@/state/payments/paymentCard';
import { slice } from '@/state/slice';

/** What a follow-up is booked with: the place, and for a move whether it is the old or the new home. */
export interface RelatedTaskOptions {
  address?: Place;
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
  /** Tells this draft from others. */
  draftNumber: number;
  /** Names the entry point, see `getDraftKey`. */
  draftKey: string | null;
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
  /** The last answer. What it is worth now, `price.ts` knows. */
  price: PriceResult | null;
  /** The question that `price` answers, or that is under way. */
  pricedFor: string | null;
  promotion: Promotion | null;
  homeType: HomeType | '';
  homeNumber: string;
  gender: Gender | '';
  address: Place | null;
  service: Service | null;
  isLoadingPrice: boolean;
  isEnableSchedule: boolean;
  paymentMethod: PaymentMethodOption;
  promotionPaymentMethod: readonly PaymentMethodPromotion[] | null;
  postTaskService: GroceryFlow | null;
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
  /** Which of the choices are the customer's own, as "postTask.date"; see `slice.ts`. */
  chosen: readonly string[];
}

const CHOICES = [
  'date',
  'duration',
  'note',
  'paymentMethod',
  'schedule',
] as const satisfies readonly (keyof PostTaskState)[];
export type Choice = (typeof CHOICES)[number];

const first: PostTaskState = {
  draftNumber: 0,
  draftKey: null,
  duration: 0,
  pet: null,
  isFavouriteTasker: true,
  isAutoChooseTasker: true,
  date: null,
  schedule: [],
  note: '',
  isApplyNoteForAllTask: false,
  price: null,
  pricedFor: null,
  promotion: null,
  homeType: '',
  homeNumber: '',
  gender: '',
  address: null,
  service: null,
  isLoadingPrice: false,
  isEnableSchedule: false,
  paymentMethod: { value: PAYMENT_METHOD.cash },
  promotionPaymentMethod: [],
  postTaskService: null,
  vatInfo: {},
  isUpdateVatInfoToUser: false,
  forceTasker: {},
  dateOptions: [],
  addons: [],
  entryPoint: 'Home',
  relatedTask: null,
  chosen: [],
};

/** The whole of the next draft; what it leaves out is as in a new one. */
export const DRAFT_BEGUN = 'POST_TASK_RESET_ALL_STATE';
export const POST_TASK_SET_PRICE = 'POST_TASK_SET_PRICE';
export const POST_TASK_SET_LOADING_PRICE = 'POST_TASK_SET_LOADING_PRICE';

function special(state: PostTaskState, { type, payload, question }: UnknownAction): PostTaskState {
  const pricedFor = question as PostTaskState['pricedFor'];
  if (type === POST_TASK_SET_LOADING_PRICE) return { ...state, isLoadingPrice: payload as boolean, pricedFor };
  if (type === POST_TASK_SET_PRICE) {
    return { ...state, price: payload as PostTaskState['price'], isLoadingPrice: false, pricedFor };
  }
  const { cardInfo } = state.paymentMethod;
  if (type === REMOVE_PAYMENT_CARD_SUCCESS && cardInfo?._id === (payload as { cardId: string }).cardId) {
    return { ...state, paymentMethod: { value: PAYMENT_METHOD.card } };
  }
  if (type === DRAFT_BEGUN) return { ...first, ...(payload as Partial<PostTaskState>) };
  return type === 'POST_TASK_RESET_FORCE_TASKER' ? { ...state, forceTasker: {}, dateOptions: [] } : state;
}

/**
 * Identifies the entry point of a booking draft: the service, whether it is for the Lunar New Year, and everything that was
 * fixed before the first step, such as a tasker, weekdays or a promotion.
 */
export const getDraftKey = (serviceId: string, isTet = false, fixed: object = {}): string =>
  JSON.stringify([serviceId, isTet, fixed]);

/** The booking in the making: what all services have in common. */
export const postTask = slice(
  'postTask',
  {
    of: 'booking',
    saved: true,
    choices: CHOICES,
    // A price is asked anew in every run.
    atRest: () => ({ isLoadingPrice: false, pricedFor: null }),
  },
  first,
  {
    setDuration: 'duration',
    setService: 'service',
    setFavoriteTasker: 'isFavouriteTasker',
    setAutoChooseTasker: 'isAutoChooseTasker',
    setPet: 'pet',
    setAddress: 'address',
    setHomeType: 'homeType',
    setHomeNumber: 'homeNumber',
    setDate: 'date',
    setEnabledSchedule: 'isEnableSchedule',
    setSchedule: 'schedule',
    setNoteForAllTask: 'isApplyNoteForAllTask',
    setNote: 'note',
    setPaymentMethod: 'paymentMethod',
    setPromotion: 'promotion',
    setPromotionPaymentMethod: 'promotionPaymentMethod',
    setServicesToPostTask: 'postTaskService',
    setVatInfo: 'vatInfo',
    setSaveVatInfoToUser: 'isUpdateVatInfoToUser',
    setGender: 'gender',
    setForceTasker: 'forceTasker',
    setDateOptions: 'dateOptions',
    setAddons: 'addons',
    setPostTaskEntryPoint: 'entryPoint',
    setPostTaskRelatedTask: 'relatedTask',
    setDraftKey: 'draftKey',
  },
  special,
);
export const { setDraftKey } = postTask.actions;
