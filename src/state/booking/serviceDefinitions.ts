import type { ComponentType } from 'react';
import type { IconName } from '@/lib/built/icons';
import type { IsoCode } from '@/lib/constants/countries.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { BookingRequest, PriceTask } from '@/lib/records/booking.ts';
import type { Task } from '@/lib/records/task.ts';
import type { BookingStep } from '@/lib/rules/serviceRules';
import type { Translate } from '@/lib/translations';
import type { RootState } from '@/state/slice';

// What the booking steps, the lists of tasks and the task's page need to know of a service. Each stage is built once and
// reads the row of the service that it shows.

/**
 * What is particular to a job. Priced and booked from one description, so that both mean the same. It wins over what the
 * booking in the making holds for every service (date, duration, extras, add-ons).
 */
export type JobDetail = Partial<Pick<PriceTask & BookingRequest, keyof PriceTask & keyof BookingRequest>>;

/** The date step: what differs from one start on one of the next seven days, with a note on the same screen. */
export interface Step3Row {
  /** Days offered, where neither the service's record nor a booking before this one says otherwise. */
  days?: number;
  /** Hours between now and the first start, where it is more than the lead time of the settings. */
  startsAfterHours?: number;
  /** The job can be booked for every week. */
  canRepeat?: boolean;
  /** Keeps the plain days also while bookings for the Lunar New Year are open. */
  hasNoTetDates?: boolean;
  /** The note has a dialog of its own after "Next", or a screen. */
  note?: 'dialog' | 'screen';
  /** The terms that the law of Thailand wants to be read. */
  hasTerms?: boolean;
  /** Shown under the pickers: a second date, what follows from the first. */
  extra?: () => Promise<{ default: ComponentType }>;
  /** Which taps on "Next" are counted: each, or only one that leads on. */
  counts?: 'steps' | 'nothing';
  testIDs?: { next?: string };
}

/** One thing that the customer reads about a job, before booking and later on the task. */
export interface Fact {
  label: string;
  value: string;
  testID?: string;
  /** Stands over the facts that follow: a machine over what is done to it. */
  isTitle?: boolean;
}

/** Finished texts in their order. What does not apply is null. */
export type Facts<Source> = (source: Source) => readonly (Fact | null)[];

export interface Step4ExtraProps {
  /** Nothing is booked while the customer has to do something here first. */
  setBlocked: (isBlocked: boolean) => void;
}

/** The confirm step: what differs from place, time, facts, note, payment and the one button. */
export interface Step4Row {
  facts?: Facts<RootState>;
  /** Names the service in error reports. */
  reportLabel: string;
  /** The customer reads when the job begins, not when it ends. */
  isOpenEnded?: boolean;
  /** Books at once also where the country has a last question. */
  isNotAskedAgain?: boolean;
  /** Only methods that pay in advance. */
  isWithoutCash?: boolean;
  /** A booking for the Lunar New Year can become an ordinary one, if it is no more than these days ahead. */
  leavesTet?: { days: number; paysInCash?: boolean };
  /** The terms that the law of Thailand wants to be read. */
  hasTerms?: boolean;
  /** Between the facts and the payment: an invoice, an agreement. */
  extra?: () => Promise<{ default: ComponentType<Step4ExtraProps> }>;
}

/** Lines that the cards of most services have, each in its usual form. */
export type CommonCardLine = 'premium' | 'date' | 'duration' | 'price' | 'weekdays' | 'payment' | 'address' | 'pet';

/** A line of the service's own; left out where it has no text. */
export interface OwnCardLine {
  icon: IconName;
  text: (task: Task, t: Translate) => string | null | undefined;
  testID?: string;
}

/** The card of a booked task, in lists. */
export interface ServiceCard {
  /** From top to bottom. */
  lines: readonly (CommonCardLine | OwnCardLine)[];
  /** Its frame sets visits of a schedule or a subscription apart from single ones. */
  marksOrigin?: boolean;
  /** A team comes, led by one of them. */
  hasLeader?: boolean;
}

/** Lines that the pages of most tasks have, each in its usual form. */
export type CommonDetailLine = 'time' | 'duration' | 'premium' | 'extras' | 'pets' | 'gender';

/** What was booked, on the task's own page. */
export interface ServiceDetail {
  /** From top to bottom. */
  lines: readonly (CommonDetailLine | Facts<Task>)[];
  /** Folded away as long as only a favourite tasker is asked: what counts then is whether that one comes. */
  folds?: boolean;
  testIDs?: { duration?: string };
}

export interface Step2Props {
  /** Opens the date step after the shared checks. */
  onNext: () => void;
}

export interface ServiceDefinition {
  name: ServiceName;
  /** After the address; else the shared second step. */
  firstRoute?: BookingStep;
  step2?: () => Promise<{ default: ComponentType<Step2Props> }>;
  /** Hours, set when the second step opens; on top of them come those of the extras that are still chosen. */
  startDuration?: (state: RootState) => number;
  step3?: Step3Row;
  step4?: Step4Row;
  /** Null while the choice is not complete: then there is neither a price nor a booking. */
  describeJob: (state: RootState) => JobDetail | null;
  /** The ends of the paths. Null in a country that does not offer it. */
  price: string | null;
  /** `date`: written on the clock of the job's city, or in UTC. */
  booking: { path: string; date: 'city' | 'utc' } | null;
  /** The server says how long the job takes. */
  isDurationPriced?: boolean;
  /** The card of a home cleaning when left out. */
  card?: ServiceCard;
  /** On the task's page: what a home cleaning tells when left out. */
  detail?: ServiceDetail;
  /** What differs in a country. */
  variants?: Partial<Record<IsoCode, Partial<Omit<ServiceDefinition, 'name' | 'variants'>>>>;
}

const definitions = new Map<string, ServiceDefinition>();

/** Called once at start with the services of every feature. */
export const registerServices = (services: readonly ServiceDefinition[]): void => {
  for (const service of services) definitions.set(service.name, service);
};

/** How a service is booked in the chosen country; nothing for those that can't be booked in the app yet. */
export function serviceDefinition(name: string | undefined): ServiceDefinition | undefined {
  const definition = name === undefined ? undefined : definitions.get(name);
  const country = getIsoCodeGlobal();
  const variant = country && definition?.variants?.[country];
  return definition && variant ? { ...definition, ...variant } : definition;
}
