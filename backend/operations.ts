/**
 * How an operation is written. One file in `api/` holds one family, under the name of the app's `src/api/` file, and
 * `api/index.ts` lists it:
 *
 *   export const settings = family('api-asker', {
 *     'get-support-city': operation({ guest: true, answer: ({ world, country }) => world.cities[country] }),
 *   });
 *
 * An entry is the end of the path. Before `answer` runs, the country is known from the path, the access key and the
 * session have been checked, somebody else's `userId` or `askerId` is refused, and the body fits its schema. What
 * `answer` returns is sent as it stands, nothing as `{}`; `refuse('CODE')` ends it with a failure of `failures.ts`.
 * State lives in the one `world` of `model.ts`.
 */
import type { z } from 'zod';
import { ISO_CODE, type Locale } from '../src/lib/constants/countries.ts';
import type { IsoCode } from '../src/lib/records/common.ts';
import type { Customer } from './customers.ts';
import type { World } from './model.ts';

export interface Question<Guest extends boolean = boolean, Body = Record<string, unknown>> {
  world: World;
  country: IsoCode;
  /** The customer of the token; only a guest operation may have none. */
  customer: Guest extends true ? Customer | undefined : Customer;
  body: Body;
  /** The token that the request came with. */
  token: string;
  /** Under which the app reaches this server. */
  address: string;
  /** Of the phone or the browser: all that is known of a guest's language. */
  spoken: Locale;
}

interface Entry<Guest extends boolean, Body> {
  /** Answers without a session too. */
  guest?: Guest;
  body?: z.ZodType<Body>;
  /** Countries that have the operation; all when left out. */
  only?: readonly IsoCode[];
  /** Another end of the path in a country; the whole path when it begins with "/". */
  path?: Partial<Record<IsoCode, string>>;
  /** Takes the access key of every country. */
  anyKey?: boolean;
  answer: (question: Question<Guest, Body>) => unknown;
}

export type Operation = Omit<Entry<boolean, unknown>, 'answer'> & {
  answer: (question: Question<boolean, unknown>) => unknown;
};

export function operation<Guest extends boolean = false, Body = Record<string, unknown>>(
  entry: Entry<Guest, Body>,
): Operation {
  return entry as unknown as Operation;
}

const COUNTRIES = Object.values(ISO_CODE);

const byCountry = (name: string, vn = `${name}-vn`): Record<IsoCode, string> => ({
  VN: `v5/${vn}`,
  TH: `v5/${name}-th`,
  ID: `v5/${name}-indo`,
  MY: `v5/${name}-my`,
});

/** The beginnings of the paths. */
const FAMILIES = {
  env: byCountry('env'),
  'api-asker': byCountry('api-asker'),
  'user-asker': byCountry('user-asker'),
  pricing: byCountry('pricing'),
  booking: byCountry('booking', 'booking'),
  payment: { VN: 'v5/payment', TH: 'v5/payment', ID: 'v5/payment-indo', MY: 'v5/payment-my' },
  promotion: byCountry('promotion'),
  'update-task': byCountry('update-task'),
  'cancel-task': byCountry('cancel-task'),
  rating: byCountry('rating'),
  event: byCountry('event'),
  community: byCountry('community'),
  'push-notification': byCountry('push-notification'),
  'accept-task': byCountry('accept-task'),
} satisfies Record<string, Record<IsoCode, string>>;

export interface Route {
  /** Its family and the end of its path, as the tables have them: alike in every country. */
  name: string;
  country: IsoCode;
  operation: Operation;
}

export type Family = ReadonlyMap<string, Route>;

export function family(name: keyof typeof FAMILIES, operations: Record<string, Operation>): Family {
  const routes = new Map<string, Route>();
  for (const [end, operation] of Object.entries(operations)) {
    for (const country of operation.only ?? COUNTRIES) {
      const own = operation.path?.[country] ?? end;
      // Thailand shares the payment paths of Vietnam and marks its operations instead.
      const mark = name === 'payment' && country === 'TH' && !operation.path?.TH ? '-th' : '';
      const path = own.startsWith('/') ? own.slice(1) : `${FAMILIES[name][country]}/${own}${mark}`;
      routes.set(path, { name: `${name}/${end}`, country, operation });
    }
  }
  return routes;
}

/** All families as one table; two operations on one path are a mistake of the tables. */
export function join(families: readonly Family[]): Family {
  const routes = new Map<string, Route>();
  for (const [path, route] of families.flatMap((entries) => [...entries])) {
    if (routes.has(path)) throw new Error(`Two operations answer ${path}`);
    routes.set(path, route);
  }
  return routes;
}
