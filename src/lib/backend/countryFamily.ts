import { getIsoCodeGlobal } from '@/lib/globals';
import { HAS_EXTRAS, ISO_CODE, type IsoCode } from '../constants/countries.ts';
import { homeOf, keepCountry, keysOf } from './abroad';
import { fillResponse } from './fillResponse';
import { type ApiResult, answered, failed, fetchAPI, isOutcomeUnknown, type Params } from './http';
import { fetchOnce, type Once } from './intents';
import { getIPAddress } from './ipAddress';

type Paths = Record<IsoCode, string>;
/** A country without a path has none of the operations. */
type SomePaths = Partial<Paths>;
type Countries = Record<IsoCode, boolean>;

export const inEveryCountry = (path: (part: string) => string): Paths => ({
  VN: path('vn'),
  TH: path('th'),
  ID: path('indo'),
  MY: path('my'),
});

/** For operations of what only some countries have. */
export const whereExtras = (paths: Paths): SomePaths =>
  Object.fromEntries(Object.entries(paths).filter(([country]) => HAS_EXTRAS[country as IsoCode]));

/** Where the operations of a family begin, by country. */
export const PATHS = {
  apiAsker: inEveryCountry((part) => `v5/api-asker-${part}`),
  userAsker: inEveryCountry((part) => `v5/user-asker-${part}`),
  env: inEveryCountry((part) => `v5/env-${part}`),
  pricing: inEveryCountry((part) => `v5/pricing-${part}`),
  promotion: inEveryCountry((part) => `v5/promotion-${part}`),
  updateTask: inEveryCountry((part) => `v5/update-task-${part}`),
  cancelTask: inEveryCountry((part) => `v5/cancel-task-${part}`),
  rating: inEveryCountry((part) => `v5/rating-${part}`),
  event: inEveryCountry((part) => `v5/event-${part}`),
  community: whereExtras(inEveryCountry((part) => `v5/community-${part}`)),
  booking: { ...inEveryCountry((part) => `v5/booking-${part}`), VN: 'v5/booking' },
  payment: { ...inEveryCountry((part) => `v5/payment-${part}`), VN: 'v5/payment', TH: 'v5/payment' },
} satisfies Record<string, SomePaths>;

/** Of a country that the app does not work in now. */
export const keysAbroad = (country: IsoCode) => keysOf(country, `${PATHS.env[country]}/get-asker-env`);

interface Differences<Args extends unknown[], Answer> {
  /** A country whose operation ends differently. */
  path?: Partial<Paths>;
  /** The countries that have it; all when left out. */
  only?: Countries;
  /** What is sent; the first argument itself when left out. */
  body?: (...args: Args) => Params;
  /** It books, pays, sends or takes a turn. Sent once a tap; without an answer it is looked for as this says. */
  once?: Once<Args, Answer>;
  /** For what is sent once: the same wish as before, by more or less than its arguments. */
  wish?: (...args: Args) => unknown;
  /** It takes something away: where that is gone already, what was wanted has happened. */
  removes?: true;
  /** Sent once, it may have to wait for days until it is. */
  waits?: true;
  /** It answers bookings, or a chat about one: what is asked about them later, their own country is asked. */
  keepsCountry?: boolean;
  /** Who is asked, where that is known from what is sent. */
  country?: (...args: Args) => IsoCode | undefined;
  /** Countries whose payment providers want the device's public address beside it, as `shopperIP`. */
  withIP?: Countries;
}

export interface Operation<Args extends unknown[], Answer> extends Differences<Args, Answer> {
  name: string;
  isList?: boolean;
  /** Carries the type of the answer, no value. */
  answer?: Answer;
}

type RecordName<Answer> = Answer extends readonly unknown[] ? 'take list() for what answers a list' : string;

/** One backend operation: its arguments, its answer, the end of its path, and what differs in a country. */
export const operation = <Args extends unknown[] = [], Answer = unknown>(
  name: RecordName<Answer>,
  differences: Differences<Args, Answer> = {},
): Operation<Args, Answer> => ({ name, ...differences });

/** The same for what answers a list: nothing comes as an empty one, anything else as a failure. */
export const list = <Args extends unknown[], Item>(
  name: string,
  differences: Differences<Args, Item[]> = {},
): Operation<Args, Item[]> => ({ name, isList: true, ...differences });

type Calls<Table> = {
  [Name in keyof Table]: Table[Name] extends Operation<infer Args, infer Answer>
    ? (...args: Args) => Promise<ApiResult<Answer>>
    : never;
};

const asList = (data: unknown): ApiResult =>
  Array.isArray(data) || data === null ? answered(data ?? []) : failed(NO_LIST);

const isIsoCode = (code: string): code is IsoCode => code in ISO_CODE;

const NOT_OFFERED = { code: 'NOT_OFFERED_IN_COUNTRY', message: 'Not offered in this country' };
const NOT_FOUND = { code: 'RESPONSE_NOT_FOUND', message: 'The backend has answered nothing' };
const NO_LIST = { code: 'NO_LIST', message: 'The backend has answered something else than a list' };
const NO_ADDRESS = { code: 'IP_ADDRESS_NOT_FOUND', message: 'The public address of the device is not known' };

/**
 * The functions of a family, each calling the path of the country that what is sent belongs to, else of the chosen one.
 * Where the country lacks the operation, or none is chosen, the result is a failure and nothing is sent.
 */
export function countryFamily<Table extends Record<string, Operation<never[], unknown>>>(
  paths: SomePaths,
  table: Table,
): Calls<Table> {
  const call =
    ({
      name,
      isList,
      path,
      only,
      body,
      once,
      wish,
      removes,
      waits,
      withIP,
      keepsCountry,
      ...own
    }: Operation<unknown[], unknown>) =>
    async (...args: unknown[]): Promise<ApiResult> => {
      const here = getIsoCodeGlobal();
      const params: Params = { ...(body ? body(...args) : (args[0] as Params)) };
      const country = own.country?.(...args) ?? homeOf(params) ?? here;
      const start = isIsoCode(country) && paths[country];
      if (!start || (only && !only[country])) return failed(NOT_OFFERED);
      if (country !== here) {
        const { accessKey, apiServerURL: baseUrl } = await keysAbroad(country);
        Object.assign(params, { accessKey, baseUrl });
        if (params.isoCode === here) params.isoCode = country;
      }
      const end = `${start}/${path?.[country] ?? name}`;
      const ask = async (sent: Params) => {
        let result = await (once
          ? fetchOnce(end, sent, { args, once, content: wish?.(...args), waits })
          : fetchAPI(end, sent));
        // Without an answer, asking again does no harm, and tells.
        if (removes && !once && !result.isSuccess && isOutcomeUnknown(result.error)) result = await fetchAPI(end, sent);
        if (removes && result.error?.kind === 'gone') return answered(undefined);
        if (keepsCountry) keepCountry(result.data, country);
        if (!result.isSuccess) return result;
        const data = fillResponse(result.data, start, name);
        if (data === undefined) return failed(NOT_FOUND);
        return isList ? asList(data) : answered(data);
      };
      if (!withIP?.[country]) return ask(params);
      const shopperIP = await getIPAddress();
      return shopperIP ? ask({ ...params, shopperIP }) : failed(NO_ADDRESS);
    };
  return Object.fromEntries(
    Object.entries(table).map(([name, entry]) => [name, call(entry as unknown as Operation<unknown[], unknown>)]),
  ) as Calls<Table>;
}
