import type { Service } from '@/lib/records/services.ts';
import { type ServiceKind, serviceEntry } from '@/state/booking/services';
import type { PlainKey } from '@/texts/types';

const KINDS: readonly (readonly [ServiceKind, PlainKey])[] = [
  ['cleaning', 'EXPLORE.CLEAN_HOME'],
  ['everyday', 'EXPLORE.EVERY_DAY'],
  ['care', 'EXPLORE.CARE'],
  ['more', 'EXPLORE.MORE'],
];

export interface Kind {
  title: PlainKey;
  services: Service[];
}

/** What is offered, by what it is for. What the app does not know yet comes last. */
export const sortByKind = (offered: readonly Service[]): Kind[] =>
  KINDS.map(([kind, title]) => ({
    title,
    services: offered.filter(({ name }) => (serviceEntry(name)?.kind ?? 'more') === kind),
  })).filter(({ services }) => services.length > 0);
