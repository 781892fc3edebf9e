/*
 * Answers questions about a service or task by its name or status: which kind it is, which label
 * and color it gets, which texts, months and hours belong to it. The small tests made by `isOneOf`
 * take missing values, so callers can pass a field straight from a record. Lookups go through
 * constant tables and fall back to a default, an empty value or the input itself. Results are
 * mostly translation keys; where a finished text is returned, the caller hands in `t` or the
 * locale. Apart from the clock read in `getStatusTask`, the label logic depends on its arguments
 * alone.
 */
import { byCountry } from '@/lib/globals';
import type { ScreenTaking } from '@/lib/navigation';
import { getTextWithLocale, isTextKey, type TextKey, type Translate } from '@/lib/translations';
import type { TrackingScreenNames } from '../constants/analytics.ts';
import type { Locale } from '../constants/countries.ts';
import {
  ARR_QUESTION_3_STAR,
  ARR_QUESTION_3_STAR_CLEANING_TOOL,
  ARR_QUESTION_4_STAR,
  ARR_QUESTION_4_STAR_CLEANING_TOOL,
  ARR_QUESTION_5_STAR,
  type FeedbackOption,
  HOME_COOKING_3_STAR,
  HOME_COOKING_4_STAR,
  HOME_COOKING_5_STAR,
} from '../constants/feedback.ts';
import {
  DEFAULT_MONTHLY_OPTIONS,
  DURATIONS_BY_ISO_CODE,
  SERVICES,
  type ServiceKey,
  TASK_STATUS,
  TASK_STATUS_LIST,
  USER_STATUS,
} from '../constants/services.ts';
import type { LocalizedText } from '../records/common.ts';
import type { MonthDiscount } from '../records/foundation.ts';

type Maybe<Value> = Value | null | undefined;
type Test = (name: Maybe<string>) => boolean;

/**
 * Builds a test that compares exactly, case included. Null and undefined answer false instead of
 * throwing.
 */
const isOneOf =
  (...values: readonly string[]): Test =>
  (value) =>
    typeof value === 'string' && values.includes(value);

/**
 * The keys are turned into the names in `SERVICES` once, at load; the finished test expects such a
 * name, not the key.
 */
const isService = (...keys: readonly ServiceKey[]): Test => isOneOf(...keys.map((key) => SERVICES[key]));

export const isCleaningService = isService('CLEANING');
export const isIndustrialCleaning = isService('INDUSTRIAL_CLEANING');
export const isAirConditionerService = isService('AIR_CONDITIONER');
export const isIroningService = isService('IRONING');
export const isGroceryAssistantService = isService('GROCERY_ASSISTANT');
export const isMassageService = isService('MASSAGE');
/**
 * Covers the subscription as well, so both kinds get the same title and description for notes.
 */
const isChildCare = isService('CHILD_CARE', 'CHILD_CARE_SUBSCRIPTION');
const isApplianceService = isService('AIR_CONDITIONER', 'WASHING_MACHINE', 'WATER_HEATER');

/** A screen of a booking, which may hear where the customer came from. */
export type BookingStep = ScreenTaking<{ entryPoint: TrackingScreenNames } | undefined>;

export const getTextWaitingTaskerAccept = ({ serviceName }: { serviceName?: Maybe<string> }): TextKey =>
  isApplianceService(serviceName) ? 'WAITING_ENGINEER_ACCEPT' : 'WAITING_TASKER_ACCEPT';

export const getNoteTitleByService = (serviceName?: Maybe<string>): TextKey =>
  isChildCare(serviceName) ? 'CHILD_CARE_NOTE_TITLE' : 'LABEL_NOTE_FOR_TASKER';

export const getNoteDescriptionByService = (serviceName?: Maybe<string>): TextKey =>
  isChildCare(serviceName) ? 'TASK_NOTE_DESCRIPTION_CHILD_CARE' : 'TASK_NOTE_DESCRIPTION';

// States

export const isTaskPosted = isOneOf(TASK_STATUS.POSTED);
export const isTaskConfirmed = isOneOf(TASK_STATUS.CONFIRMED);
export const isTaskDone = isOneOf(TASK_STATUS.DONE);
export const isTaskExpired = isOneOf(TASK_STATUS.EXPIRED);
export const isTaskCanceled = isOneOf(TASK_STATUS.CANCELED);
/** It is the customer who decides which of the taskers comes. */
export const isChoiceDue = ({ status, autoChooseTasker }: { status?: string; autoChooseTasker?: boolean }): boolean =>
  status === TASK_STATUS.WAITING_ASKER_CONFIRMATION && !autoChooseTasker;
export const isStatusDisabled = isOneOf(USER_STATUS.DISABLED);
/**
 * Holds states of schedules and payments beside those of tasks. `getStatusTask` looks here last,
 * after the cases that need more than the status.
 */
const STATUS_LABELS: Readonly<Record<string, TextKey | undefined>> = {
  DONE: 'LABEL_DONE',
  INACTIVE: 'TASK_SCHEDULE_INACTIVE',
  ACTIVE: 'TASK_SCHEDULE_ACTIVE',
  POSTED: 'LABEL_POSTED',
  EXPIRED: 'LABEL_EXPIRED',
  CONFIRMED: 'LABEL_CONFIRMED',
  WAITING_ASKER_CONFIRMATION: 'LABEL_WAITING_ASKER_CONFIRMATION',
  CANCELED: 'LABEL_CANCELED',
  NEW: 'NOT_YET_PAYMENT',
};

interface TaskState {
  status?: Maybe<string>;
  taskDate?: Maybe<string | number | Date>;
  isTaskHaveLeader?: boolean;
}

/** The key of a state's label. A confirmed task whose start has passed is in progress. */
export function getStatusTask({ status, taskDate, isTaskHaveLeader }: TaskState): TextKey | '' | undefined {
  // A missing status gives an empty string, whereas a status without a label gives undefined at
  // the end.
  if (!status) return '';
  // Has to come before the table, which would answer `LABEL_CONFIRMED`. A confirmed task without a
  // date, or with one that can't be parsed, falls through to that label, since a comparison with
  // NaN is false.
  if (isTaskConfirmed(status) && taskDate && new Date(taskDate).getTime() < Date.now()) return 'LABEL_PROCESSING';
  if (isTaskHaveLeader && status === TASK_STATUS.WAITING_ASKER_CONFIRMATION) {
    return 'LABEL_WAITING_ASKER_CONFIRMATION_TASK_LEADER';
  }
  return STATUS_LABELS[status];
}

export function getColorStatusOfTask(status?: Maybe<string>): { color?: string; backgroundColor?: string } {
  // The empty object lets an unknown status be taken apart too; both colors are then undefined.
  const { color, backgroundColor } = TASK_STATUS_LIST.find(({ key }) => key === status) ?? {};
  return { color, backgroundColor };
}

// What the customer asked for

export interface TaskRequirement {
  type: number;
  text?: LocalizedText;
  /** Hours. */
  duration?: number;
}

const REQUIREMENT_TEXTS: Readonly<Record<number, TextKey | undefined>> = {
  1: 'REQUIREMENTS_COOKING',
  2: 'REQUIREMENTS_IRON',
  3: 'BRING_TO_TOOLS',
  4: 'REQUIREMENTS_2_SHOTS_VACCINE',
  5: 'REQUIREMENTS_NEGATIVE_TEST_COVID',
  6: 'REQUIREMENTS_CLEANING_GLASS',
  7: 'REQUIREMENTS_VACUUMING_CARPET',
  8: 'REQUIREMENTS_CLEANING_FRIDGE',
};

interface Translations {
  t: Translate;
}

/**
 * `t` comes after the locale, so a caller content with English passes undefined in its place.
 */
export function getTaskRequirements(
  requirements: Maybe<readonly TaskRequirement[]>,
  locale: Locale = 'en',
  { t }: Translations,
): string {
  // A text that comes with the requirement goes before the table. A type that neither knows gives
  // undefined, which the filter removes before joining.
  const texts = (requirements ?? []).map(({ type, text }) => {
    const key = REQUIREMENT_TEXTS[type];
    return text ? getTextWithLocale(text, locale) : key && t(key);
  });
  return texts.filter(Boolean).join(', ');
}

export const getDurationByCountry = () => byCountry(DURATIONS_BY_ISO_CODE);

export function getPetName(
  pets: Maybe<readonly { name?: string; other?: string }[]>,
  { t }: Translations,
): string | null {
  // Null tells "no pets" apart from a list of pets without usable names, which gives an empty
  // string.
  if (!pets?.length) return null;
  // A name may be a translation key or the customer's own word; a key is translated, a word stays
  // as it is. `other` steps in where the name is empty.
  return pets
    .map(({ name, other }) => (name && (isTextKey(name) ? t(name) : name)) || other)
    .filter(Boolean)
    .join(', ');
}

/**
 * One to three stars share these options. `getTextFeedback` takes the first match, so the order
 * decides if a value occurs twice.
 */
const UP_TO_3_STARS = [...ARR_QUESTION_3_STAR, ...ARR_QUESTION_3_STAR_CLEANING_TOOL, ...HOME_COOKING_3_STAR];
const FEEDBACK: Readonly<Record<number, readonly FeedbackOption[] | undefined>> = {
  1: UP_TO_3_STARS,
  2: UP_TO_3_STARS,
  3: UP_TO_3_STARS,
  4: [...ARR_QUESTION_4_STAR, ...ARR_QUESTION_4_STAR_CLEANING_TOOL, ...HOME_COOKING_4_STAR],
  5: [...ARR_QUESTION_5_STAR, ...HOME_COOKING_5_STAR],
};

/** The key of a feedback's text; the feedback itself where it has none. */
export const getTextFeedback = (stars: number, feedback: string): string =>
  FEEDBACK[stars]?.find(({ value }) => value === feedback)?.text ?? feedback;

// Subscriptions

export const getDiscountMonthByCity = (
  setting: Maybe<{ discount?: readonly { city: string; discountByMonth: MonthDiscount[] }[] }>,
  city?: Maybe<string>,
): MonthDiscount[] | null => setting?.discount?.find((row) => row.city === city)?.discountByMonth ?? null;

export function getMonthListDefaultByService({
  monthlyOptions,
  serviceName,
}: {
  monthlyOptions?: Maybe<readonly { duration: number }[]>;
  serviceName?: Maybe<string>;
}): readonly { duration: number }[] {
  // An empty list counts as none, so the defaults apply. Otherwise the caller's own array is
  // returned, not a copy.
  if (monthlyOptions?.length) return monthlyOptions;
  // The wider type lets any service name be looked up; one without a row gets `DEFAULT`.
  const defaults: Readonly<Record<string, readonly { duration: number }[] | undefined>> = DEFAULT_MONTHLY_OPTIONS;
  return defaults[serviceName ?? ''] ?? DEFAULT_MONTHLY_OPTIONS.DEFAULT;
}

// Air conditioners

export const getTypeServiceAC = <Item extends { text: LocalizedText }>(
  items: readonly Item[] = [],
  locale: Locale = 'en',
): (Item & { key: number; title: string })[] =>
  items.map((item, key) => ({ ...item, key, title: getTextWithLocale(item.text, locale) }));

/**
 * Three units take 135 minutes, or 2.25 hours, and are counted as 3.
 */
const MINUTES_A_UNIT = 45;

/** Begun hours. */
export const calculateACDuration = (units: number): number => Math.ceil((units * MINUTES_A_UNIT) / 60);

// Groceries

/** What else lies on the shelves that hold a product. */
export function getRelatedProducts<Product extends { _id: string }>(
  productId: string,
  groups: readonly { products?: readonly Product[] }[] = [],
): Product[] {
  // A map by id keeps products in the order they were first met and makes the check for repeats
  // cheap.
  const related = new Map<string, Product>();
  for (const { products = [] } of groups) {
    // A shelf without the product adds nothing, and a group without products counts as an empty
    // shelf.
    if (!products.some(({ _id }) => _id === productId)) continue;
    for (const product of products) {
      // Leaves out the product itself and keeps the first copy of one that lies on several
      // shelves.
      if (product._id !== productId && !related.has(product._id)) related.set(product._id, product);
    }
  }
  return [...related.values()];
}
