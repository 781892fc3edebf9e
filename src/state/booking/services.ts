import { type ComponentType, use, useEffect, useEffectEvent, useState } from 'react';
import type { UnknownAction } from 'redux';
import type { ApiResult } from '@/lib/backend/http';
import type { IconName } from '@/lib/built/icons';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { IsoCode, Locale } from '@/lib/constants/countries.ts';
import type { BadgeOption, FeedbackOption, TypeReport } from '@/lib/constants/feedback.ts';
import type { PaymentMethod, PaymentPurpose } from '@/lib/constants/payments.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { byCountry } from '@/lib/globals';
import { registerScreens, type Screens, type ScreenTaking } from '@/lib/navigation';
import type { Location, User } from '@/lib/records/account.ts';
import type { BookingRequest, PriceRequest, PriceResult, PriceTask, ServiceReference } from '@/lib/records/booking.ts';
import type { PartialLocalizedText } from '@/lib/records/common.ts';
import type { JobRecord } from '@/lib/records/details.ts';
import type { SubscriptionPackage } from '@/lib/records/plans.ts';
import type { Service } from '@/lib/records/services.ts';
import type { Task } from '@/lib/records/task.ts';
import type { PlanChoices, ServiceClicks } from '@/lib/reports/table';
import type { BookingStep } from '@/lib/rules/serviceRules';
import type { Translate } from '@/lib/translations';
import type { RootState } from '@/state/slice';
import { type AppThunk, persistor } from '@/state/store';
import type { PlainKey, TextKey } from '@/texts/types';
import type { RelatedTask, RelatedTaskOptions } from './postTask';

// What the booking steps, the lists of tasks and the task's page need to know of a service. Each stage is built once and
// reads the row of the service that it shows. The start knows the entries; a row comes with all else that is the
// service's own, its texts, choices and screens:
//
//     screens/laundry/feature.ts   export const laundry: ServiceEntry = { name, kind, way: USUAL_WAY, load: () => import('./service') };
//     screens/laundry/service.ts   import './texts'; const row: ServiceRow = { … }; export default row;
//     features.ts                  one line

/** Loaded when it is to be drawn. */
type Part<Props = object> = () => Promise<{ default: ComponentType<Props> }>;

// --- Ordering ---------------------------------------------------------------------------------------------------

/**
 * What is particular to a job. Priced and booked from one description, so that both mean the same. It wins over what the
 * booking in the making holds for every service (date, duration, extras, add-ons).
 */
export type JobDetail = Partial<Pick<PriceTask & BookingRequest, keyof PriceTask & keyof BookingRequest>> & {
  /** All visits, where more than one is bought at once. */
  plan?: PlanDetail;
};

/** The visits of a plan, from the first to the last. */
export type PlanDetail = Pick<
  SubscriptionPackage,
  'schedule' | 'month' | 'weekday' | 'startDate' | 'endDate' | 'isEco' | 'pet'
>;

/** Asks what a job costs in a way of its own. */
type AskPrice = (
  request: PriceRequest & { task: { plan?: PlanDetail } },
  serviceName: string,
) => Promise<ApiResult<PriceResult>>;

export interface Order {
  /** Null while the choice is not complete: then there is neither a price nor a booking. */
  describeJob: (state: RootState) => JobDetail | null;
  /** Where a booked one keeps it: it is priced by this when it changes, and booked by it as a plan. */
  record: readonly (keyof JobRecord)[];
  /** Part of the choice is still missing, such as what the second of two people wants. It has a price, but isn't booked. */
  isUnfinished?: (state: RootState) => boolean;
  /** Of that, what the price depends on, where the customer also says what costs nothing: names, a taste. */
  pricedBy?: (job: JobDetail, state: RootState) => JobDetail;
  /** The end of the path. Null in a country that does not offer it. */
  price: string | AskPrice | null;
  /** `date`: on the clock of the job's city, with the zone's name beside it or without, or in UTC. */
  booking: {
    /** By what is ordered, where that leads to different ones. */
    path: string | ((job: BookingRequest) => string);
    date: 'city' | 'cityWithoutZone' | 'utc';
    /** Lists that go out also where nothing is in them. */
    lists?: readonly ('dateOptions' | 'weekday')[];
  } | null;
  /** The start that the second step opens with, where it is not the usual one. */
  start?: (state: RootState) => string;
  /** No start that was chosen stays before this moment; now when left out. */
  earliest?: (state: RootState) => string;
  /** Pets cost as much as the add-on of that name. Other services take them for free. */
  hasPetFee?: boolean;
  /** Hours, set when the second step opens; on top of them come those of the extras that are still chosen. */
  startDuration?: (state: RootState) => number;
  /** The server says how long the job takes. */
  isDurationPriced?: boolean;
  /** The place is asked for after the choices, and costs nothing. */
  pricedWithoutAddress?: boolean;
  /** Paid beside the service, for things that are bought. */
  goods?: (state: RootState) => number;
  /** Whose methods the settings list for it; those of a booking when left out. */
  purpose?: PaymentPurpose;
  /** How it is paid: the first choice, and those that never fit. */
  methods?: { first?: PaymentMethod; never?: readonly PaymentMethod[] };
  /** The choices of a job that was done before, for one more like it. Without it a booked job can't be booked again, nor a plan renewed. */
  again?: (task: Task) => AppThunk;
  /** The booking has moved to where the clocks differ: `move` keeps the hour of its own dates. */
  otherClock?: (move: (date: string) => string) => AppThunk;
  /** Runs as soon as the task exists, while the draft still holds its choices. */
  onBooked?: () => AppThunk;
  /** A refused booking is explained in the server's text, where there is one. */
  prefersServerText?: boolean;
  /** What other services need of this booking once it is made, where they follow from it. */
  chain?: (state: RootState) => Omit<RelatedTask, 'relatedTaskId' | 'service'>;
}

// --- The steps of a booking -------------------------------------------------------------------------------------

/** The question where to come, as far as the service asks it in its own way. */
export interface AddressRow {
  title?: PlainKey;
  /** In place of the places that the customer has saved. */
  places?: (user: User | null) => readonly Partial<Location>[];
  /** Where a new one is added. */
  add?: 'AddNewLocation' | 'AddNewLocationChildCare' | 'AddNewLocationHospital';
  /** Guests sign in first. */
  needsAccount?: boolean;
  /** What can stand there; homes when left out. `any`: it is not asked. */
  kinds?: 'offices' | 'wards' | 'any';
  /** It stays in sight above the price of the second step, where it can be changed. */
  isKeptInSight?: boolean;
  /** Asked once a place is chosen; false when the customer turns back. */
  ask?: () => AppThunk<Promise<boolean>>;
  /** What reports of the next step call this one. */
  told?: 'ListOfPlaces';
}

export interface Step2Props {
  /** Goes on after the shared checks. */
  onNext: () => void;
}

export interface PlanChoicesProps {
  /** It begins with the question of the whole step, as for a single job. */
  isFirst?: boolean;
  /** Tells of a choice and stores it. */
  change: (told: AppThunk, ...changes: (UnknownAction | AppThunk<unknown>)[]) => void;
}

/** The date step: what differs from one start on one of the next seven days, with a note on the same screen. */
export interface Step3Row {
  /** Days offered, where neither the service's record nor a booking before this one says otherwise. */
  days?: number;
  /** Hours between now and the first start, where it is more than the lead time of the settings. */
  startsAfterHours?: number;
  /** Days between today and the start that is proposed, one when left out. */
  daysAhead?: number;
  /** Also one at a weekend, when most are at home. */
  proposesWeekends?: boolean;
  /** Hour of the day that is proposed where the service's record names none. */
  usualHour?: number;
  /** The customer chooses when it is done, and reads when the tasker comes for that. */
  isChosenByEnd?: boolean;
  /** The job can be booked for every week. */
  canRepeat?: boolean;
  /** Says on which days many people book. */
  marksPeaks?: boolean;
  /** Keeps the plain days also while bookings for the Lunar New Year are open. */
  hasNoTetDates?: boolean;
  /** The note has a dialog of its own after "Next". Where the service's way has the screen for it, none is shown here. */
  note?: 'dialog';
  /** The terms that the law of Thailand wants to be read. */
  hasTerms?: boolean;
  /** Stands over the pickers. */
  question?: PlainKey;
  /** What happens at the chosen time, where it is not simply the start. */
  time?: PlainKey;
  /** Under the pickers: a second date, what follows from the first. */
  extra?: Part;
  /** In place of the plain change of the start, where other times follow it. */
  pick?: (date: string) => AppThunk;
  /** A question at "Next" whose answer changes how long the job takes. False where the customer turns back. */
  ask?: () => AppThunk<Promise<boolean>>;
  /** Shows why the customer can't continue, and returns true then. Runs at "Next", after the checks of the start. */
  refuse?: () => AppThunk<boolean>;
  /** Reports say whether it repeats, not on which days. */
  tellsWhether?: boolean;
  /** Which taps on "Next" are counted: each, or only one that leads on. */
  counts?: 'steps' | 'nothing';
  testIDs?: { next?: string; time?: string };
}

/** One thing that the customer reads about a job, before booking and later on the task. */
export interface Fact {
  label: string;
  value: string;
  testID?: string;
  /** Stands over the facts that follow: a machine over what is done to it. */
  isTitle?: boolean;
  /** The address of one that stands beside a title. */
  picture?: string;
  /** What the customer wrote, not what was chosen. */
  isQuoted?: boolean;
}

/** Finished texts in their order. What does not apply is null. */
export type Facts<Source> = (source: Source) => readonly (Fact | null)[];

/** Something longer that opens over the screen. */
export interface Reading {
  title: PlainKey;
  /** The sentence that stands out before the others. */
  lead?: PlainKey | PartialLocalizedText;
  /** Ours, or those that come from the server. */
  texts: readonly (PlainKey | PartialLocalizedText)[];
  /** Each text is a point of its own. */
  isList?: boolean;
}

/** The confirm step: what differs from place, time, facts, note, payment and the one button. */
export interface Step4Row {
  facts?: Facts<RootState>;
  /** Names the service in error reports; its own name when left out. */
  reportLabel?: string;
  /** What reports say of it, in place of the contact and the payment. */
  told?: (state: RootState) => ServiceClicks['ConfirmPayment']['Next'];
  /** In place of the address and who is met there. */
  place?: Part;
  /** In place of the day and the hours. */
  time?: Facts<RootState>;
  /** The customer reads when the job begins, not when it ends. */
  isOpenEnded?: boolean;
  /** Whoever signs in at the button reads first whom the tasker will call; the next tap books. */
  isReadAfterSignIn?: boolean;
  /** Books at once also where the country has a last question. */
  isNotAskedAgain?: boolean;
  /** A last question of the service's own; false when the customer turns back. */
  ask?: () => AppThunk<Promise<boolean>>;
  /** In place of the usual booking of one task. */
  book?: () => AppThunk<Promise<void>>;
  /** What the button says then. */
  button?: PlainKey;
  /** A booking for the Lunar New Year can become an ordinary one, if it is no more than these days ahead. */
  leavesTet?: { days: number; paysInCash?: boolean };
  /** The terms that the law of Thailand wants to be read. */
  hasTerms?: boolean;
  /** A company may want an invoice; `priced`: it can have one while there is tax in the price. */
  hasVat?: boolean | 'priced';
  /** Stands under the total. */
  priceNote?: (state: RootState) => PlainKey | undefined;
  /** What the price is made of. Where the tasker picks one of several starts, it always stands there. */
  hasPriceDetail?: boolean;
  /** Terms of the service's own, without which nothing is booked. */
  policy?: {
    terms: (state: RootState) => Reading;
    /** How the customer agrees, and the words in it that open the terms, where that is not said as usual. */
    words?: { sentence: TextKey; terms: PlainKey };
    testID: string;
  };
  /** A dialog tells that it is booked, in place of the page with further services. */
  isToldInDialog?: boolean;
  /** Between the facts and the payment: a question, a list. */
  extra?: Part;
}

// --- Once it is booked ------------------------------------------------------------------------------------------

/** A line of a card. Those that most services have stand in `components/tasks/lines`. */
export interface Line {
  /** Lines without one go on with what the line above began. */
  icon?: IconName;
  /** The icon has a colour that means something. */
  isIconColored?: boolean;
  text: string;
  color?: string;
  isBold?: boolean;
  testID?: string;
}

export interface LineContext {
  t: Translate;
  locale: Locale;
  index: number;
  /** The record stands for every week, not for one day. */
  isSchedule?: boolean;
}

export type CardLine = (task: Task, context: LineContext) => readonly Line[];

/** The card of a booked task, in lists. */
export interface ServiceCard {
  /** From top to bottom. */
  lines: readonly CardLine[];
  /** Sets visits of a schedule or a plan apart from single ones, and shows the others of them. */
  marksOrigin?: boolean;
  /** A team comes, led by one of them. */
  hasLeader?: boolean;
  /** At the foot: other jobs that were booked with it. */
  below?: Part<{ task: Task; isHistory?: boolean }>;
}

/** Lines that the pages of most tasks have, each in its usual form. */
export type CommonDetailLine = 'time' | 'duration' | 'premium' | 'extras' | 'pets' | 'gender';

/** What was booked, on the task's own page. */
export interface ServiceDetail {
  /** In place of the one day, wherever there is little room: somebody comes more than once. */
  days?: Facts<Task>;
  /** From top to bottom. */
  lines: readonly (CommonDetailLine | Facts<Task>)[];
  /** Folded away as long as only a favourite tasker is asked: what counts then is whether that one comes. */
  folds?: boolean;
  /** Over the facts: how far the work has come. */
  state?: Part<{ task: Task }>;
  /** Under the facts, where words do not do. */
  block?: Part<{ task: Task }>;
  /** In place of the one address. */
  place?: Part<{ task: Task }>;
  /** Paid beside the service, for things that are bought. */
  goods?: (task: Task) => number;
  testIDs?: { duration?: string };
}

/** A service that goes with a booking. */
export interface FollowUp {
  service: Service;
  options: RelatedTaskOptions;
  /** Tells two offers of one service apart. */
  note?: TextKey;
}

/** What is suggested after a booking, until all of it is booked. */
export interface FollowUps {
  introduction: TextKey;
  /** The bookings that follow know the first one. */
  isRemembered?: boolean;
  offers: (state: RootState, chain: RelatedTask) => readonly FollowUp[];
}

// --- Changing it ------------------------------------------------------------------------------------------------

export interface LengthsProps {
  /** The booked job, or the one that a schedule repeats. */
  task: Partial<Task>;
  /** Hours. */
  duration: number;
  onChange: (duration: number) => unknown;
}

/** One of the times of a job. */
export interface TimeRow {
  field: 'date' | 'collectionDate';
  /** Stands over its day. */
  question: PlainKey;
  /** What happens then. */
  time: PlainKey;
}

/** What a customer can change about a booked job, beside the note. */
export interface ChangeRow {
  /** The end of the path. */
  path: string;
  /** Its taskers are asked in a newer way. */
  isAskedInChat?: boolean;
  /** In their order, where there is more than the start. */
  times?: readonly TimeRow[];
  /** Hours between them at least, where the job is done. */
  hoursBetween?: (service: Service | undefined, city: string | undefined) => number;
  /** It takes as long as it was booked for when left out. */
  lengths?: Part<LengthsProps>;
}

/** What can be changed about a job that repeats every week, beside its weekdays and its hour. */
export type ScheduleRow = Pick<ChangeRow, 'lengths'>;

// --- Afterwards -------------------------------------------------------------------------------------------------

type Span = { hours: number } | { days: number };

/** What can go wrong with a job. Anything else can always be told. */
export interface ComplaintRow {
  kinds?: readonly TypeReport[];
  /** What was done badly, in words to choose from. */
  skills?: readonly PlainKey[];
  attitudes?: readonly PlainKey[];
  /** How long after the job it is taken, where not as usual. */
  within?: { [Kind in TypeReport]?: Span };
  /** Nobody was in the home meanwhile. */
  isDoneElsewhere?: boolean;
}

/** What is particular to the rating of a service. */
export interface RatingRow {
  /** By the number of stars, before the usual ones. */
  first?: Partial<Record<3 | 4 | 5, readonly FeedbackOption[]>>;
  /** Reasons that don't apply. */
  without?: readonly string[];
  badges?: readonly BadgeOption[];
  hasNoTip?: boolean;
  /** A team comes, and is rated as one. */
  isTeam?: boolean;
}

// --- The service ------------------------------------------------------------------------------------------------

type IntroductionScreen = ScreenTaking<{ isHideButton: boolean; entryPoint: TrackingScreenNames }>;

export interface ServiceRow {
  /** Left out where nothing is booked any more, and old tasks are still shown. */
  order?: Order;
  address?: AddressRow;
  /** The customer's last job stands below the places, ready to be booked once more, with other hours where it has some. */
  rebooking?: Pick<ChangeRow, 'lengths'>;
  /** Steps of its way that have nothing to ask now. */
  skips?: (state: RootState) => readonly BookingStep[];
  step2?: Part<Step2Props>;
  /** Of a plan: what is done at each visit. Its days are asked for around it. */
  choices?: Part<PlanChoicesProps>;
  /** And what reports say of that, beside the days and the hours. */
  toldChoices?: (state: RootState) => PlanChoices;
  /** Read again from the second step, where it is not the one of the first time; null where there is nothing to read. */
  introduction?: IntroductionScreen | null;
  /** That tap is counted. */
  isReadingCounted?: boolean;
  /** The service's own name stands over the second step, in place of the address. */
  isNamedInStep2?: boolean;
  /** The fewest characters of a note that has a page of its own; 10 when left out. */
  shortestNote?: number;
  /** What a note for the tasker may say, where it is less about the home than about the job. */
  noteExample?: PlainKey;
  /** Under the price of every step. */
  priceNotes?: Part<{ price: PriceResult }>;
  /** The usual date step when left out. */
  step3?: Step3Row;
  step4?: Step4Row;
  /** Whether the customer has read in this run how it is booked for the Lunar New Year. */
  tetIntroduction?: { isRead: (state: RootState) => boolean; markRead: () => { type: string } };
  /** The card of a home cleaning when left out. */
  card?: ServiceCard;
  /** On the task's page: what a home cleaning tells when left out. */
  detail?: ServiceDetail;
  /** Null where a booked job stays as it is. */
  change: ChangeRow | null;
  schedule?: ScheduleRow;
  complaint: ComplaintRow;
  rating?: RatingRow;
  /** On the page after the booking, in place of the services that the catalogue relates to this one. */
  followUps?: FollowUps;
  /** The same, drawn in a way of its own. */
  more?: Part<{ relatedTask: RelatedTask }>;
  /** What a country has of its own; null where all is as above. */
  countries?: Record<IsoCode, Partial<ServiceRow> | null>;
}

export type ServiceKind = 'cleaning' | 'everyday' | 'care' | 'more';

/** All that the start knows. */
export interface ServiceEntry {
  name: ServiceName;
  /** Among which it stands where all services are listed. */
  kind: ServiceKind;
  /** Stands below its name where another service has the same. */
  subName?: PlainKey;
  /** Introduces the service before the first booking. */
  introduction?: IntroductionScreen;
  /** Plans of the same job, whose visits are drawn by this row. They are booked by an entry of their own. */
  covers?: readonly ServiceName[];
  screens?: Screens;
  /** The steps of its booking, in order. Empty: it can't be booked. */
  way: readonly BookingStep[];
  load: () => Promise<{ default: ServiceRow }>;
}

export const USUAL_WAY: readonly BookingStep[] = ['ChooseAddress', 'PostTaskStep2', 'PostTaskStep3', 'PostTaskStep4'];

/** Of a plan, once it is known where. */
export const PLAN_WAY: readonly BookingStep[] = ['PostTaskStep2', 'Note', 'PostTaskStep4Subscription'];

let entries = new Map<string, ServiceEntry>();
const covering = new Map<string, ServiceEntry>();
const rows = new Map<ServiceEntry, ServiceRow>();
const loads = new Map<ServiceEntry, Promise<ServiceRow>>();

/** Called once at start with the services of every feature. */
export function registerServices(services: readonly ServiceEntry[]): void {
  entries = new Map(services.map((entry) => [entry.name, entry]));
  covering.clear();
  for (const entry of services) {
    for (const name of entry.covers ?? []) covering.set(name, entry);
    if (entry.screens) registerScreens(entry.screens);
  }
}

/** Nothing for a service that the app does not know yet. */
export const serviceEntry = (name: string | undefined): ServiceEntry | undefined =>
  name === undefined ? undefined : entries.get(name);

function load(entry: ServiceEntry): Promise<ServiceRow> {
  const known = loads.get(entry);
  if (known) return known;
  const loading = entry.load().then(async ({ default: row }) => {
    // What was chosen in the last run comes with it.
    await persistor.restoring();
    rows.set(entry, row);
    return row;
  });
  loads.set(entry, loading);
  // The next one to ask tries again.
  loading.catch(() => loads.delete(entry));
  return loading;
}

const whole = new WeakMap<Partial<ServiceRow>, ServiceRow>();

/** In the app's country before the booking, in the task's afterwards. */
function read(entry: ServiceEntry | undefined, isoCode?: IsoCode): ServiceRow | undefined {
  const row = entry && rows.get(entry);
  const own = row?.countries && byCountry(row.countries, isoCode);
  if (!own) return row;
  const known = whole.get(own) ?? { ...row, ...own };
  whole.set(own, known);
  return known;
}

/** Rejects where the code can't be had; nothing for a service that the app does not know. */
export async function loadService(name: string | undefined): Promise<ServiceRow | undefined> {
  const entry = serviceEntry(name);
  if (entry) await load(entry);
  return read(entry);
}

/** Whether the app can book a service to the end. */
export const isBookable = (name: string | undefined): boolean => Boolean(serviceEntry(name)?.way.length);

/** How a service is booked in the chosen country. It is there once `loadService` has been waited for. */
export const serviceRow = (name: string | undefined): ServiceRow | undefined => read(serviceEntry(name));

/** Of the job that a service does: that of a plan is the one of its visits. */
export const jobEntry = (name = ''): ServiceEntry | undefined => covering.get(name) ?? entries.get(name);

/** How a booked task is priced when it changes: one visit of a plan costs what a single job does. */
export async function loadTaskOrder(name = ''): Promise<Order | undefined> {
  const entry = jobEntry(name);
  if (entry) await load(entry);
  return read(entry)?.order;
}

type Booked = Pick<Task, 'isoCode'> & { service?: Pick<ServiceReference, 'name'> };

/** Of a booked task, outside the screens. Nothing where the code can't be had. */
export async function loadTaskRow(task: Booked): Promise<ServiceRow | undefined> {
  const entry = jobEntry(task.service?.name);
  if (entry) await load(entry).catch(() => undefined);
  return read(entry, task.isoCode);
}

const NOT_LOADED = Symbol('not loaded');
const waits = new Map<ServiceEntry, Promise<ServiceRow | typeof NOT_LOADED>>();

function useRow(entry: ServiceEntry | undefined, isoCode?: IsoCode): ServiceRow | undefined {
  if (entry && !rows.has(entry) && !waits.has(entry)) {
    waits.set(
      entry,
      load(entry).catch(() => NOT_LOADED as typeof NOT_LOADED),
    );
  }
  // Also once it is there: React draws what has waited again, and counts on the same steps.
  const wait = entry && waits.get(entry);
  if (wait) use(wait);
  return read(entry, isoCode);
}

/** Suspends until the code of the service is there; nothing where that can't be had. */
export const useServiceRow = (name: string | undefined) => useRow(serviceEntry(name));

/**
 * Whether a task can be drawn without suspending. React shows what has suspended only 300 ms after the placeholder, so
 * lists wait for this instead.
 */
export function useIsTaskRowReady(task: Booked): boolean {
  const entry = jobEntry(task.service?.name);
  const isLoaded = !entry || rows.has(entry);
  const [triedEntry, setTriedEntry] = useState<ServiceEntry>();
  const loadRow = useEffectEvent(() => loadTaskRow(task).then(() => setTriedEntry(entry)));
  useEffect(() => {
    if (!isLoaded) void loadRow();
  }, [isLoaded, entry]);
  return isLoaded || triedEntry === entry;
}

/** How a booked task is shown. Suspends likewise; without its row the task is shown in the usual way. */
export const useTaskRow = (task: Booked) => useRow(jobEntry(task.service?.name), task.isoCode);
