import type { ComponentType } from 'react';
import type { IsoCode } from '@/lib/constants/countries.ts';
import type { RouteName } from '@/lib/constants/routes.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { BookingRequest, PriceTask } from '@/lib/records/booking.ts';
import type { Task } from '@/lib/records/task.ts';
import type { TextKey } from '@/lib/translations';
import type { RootState } from './reducers';

// What the booking steps, the lists of tasks and the task's page need to know of a service. Each stage is built once and
// reads the row of the service that it shows.

/**
 * What is particular to a job. Priced and booked from one description, so that both mean the same. It wins over what the
 * booking in the making holds for every service (date, duration, extras, add-ons).
 */
export type JobDetail = Partial<Pick<PriceTask & BookingRequest, keyof PriceTask & keyof BookingRequest>>;

/** The date step. */
export interface Step3Row {
  /** Days offered from the first bookable one; 7 when left out. */
  days?: number;
  /** Hours between now and the first start, where it is more than the lead time of the settings. */
  startsAfterHours?: number;
  /** The job can be booked for every week. */
  canRepeat?: boolean;
  /** Shown under the pickers, as terms or a word of advice. */
  extra?: () => Promise<{ default: ComponentType }>;
  testIDs?: { next?: string };
}

/** What the customer reads of the job before booking, and later on the task. */
export interface FactRow<Source> {
  label: TextKey;
  /** Nothing where it does not apply; the row is left out then. */
  value: (source: Source) => string | null | undefined;
}

/** The confirm step. */
export interface Step4Row {
  facts?: readonly FactRow<RootState>[];
  /** Names the service in error reports. */
  reportLabel: string;
  /** Asks for an invoice with the company's data. */
  hasVat?: boolean;
  /** Only methods that pay in advance. */
  isWithoutCash?: boolean;
}

export interface Step2Props {
  /** Opens the date step after the shared checks. */
  onNext: () => void;
}

export interface ServiceDefinition {
  name: ServiceName;
  /** After the address; else the shared second step. */
  firstRoute?: RouteName;
  step2?: () => Promise<{ default: ComponentType<Step2Props> }>;
  /** Hours, set when the second step opens. */
  startDuration?: number;
  /** The own slice forgets its choices: another service was booked in between. */
  reset?: () => { type: string };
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
  /** On the card in lists of tasks, and on the task's page. */
  card?: readonly FactRow<Task>[];
  detail?: readonly FactRow<Task>[];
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
