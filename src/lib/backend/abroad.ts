import type { IsoCode } from '../constants/countries.ts';
import type { KeyConfiguration } from '../records/foundation.ts';
import { fetchAPI, type Params } from './http';
import { getRemoteConfigSetting } from './secureConfig';

// A booking belongs to the country where it was made: the servers there know its price, its fees and who comes. The
// customer may have moved on, and the app too.

/** By the id of a booking, of what repeats it, or of the chat about it. */
const homes = new Map<unknown, IsoCode>();

/** Of requests and answers alike. */
const NAMES = ['taskId', 'chatId', 'scheduleId', 'subscriptionId', '_id'] as const;

const isRecord = (entry: unknown): entry is Params => typeof entry === 'object' && entry !== null;

/** Of the booking that a record is about; nothing where it is about none, or about one that was never seen. */
export const homeOf = (record: Params): IsoCode | undefined =>
  [...NAMES.map((name) => record[name]), isRecord(record.task) && record.task._id]
    .map((id) => homes.get(id))
    .find(Boolean);

/** Remembers where each of these belongs; `country`: whose server has told of them. */
export function keepCountry(answer: unknown, country: IsoCode): void {
  for (const record of [answer].flat().filter(isRecord)) {
    const home = (record.isoCode as IsoCode | '' | undefined) || homeOf(record) || country;
    for (const name of NAMES) if (record[name]) homes.set(record[name], home);
    keepCountry([record.task, ...Object.values(record.relatedTasks ?? {})].flat(), home);
  }
}

async function askKeys(country: IsoCode, path: string): Promise<KeyConfiguration> {
  const { BASE_URL: baseUrl, ACCESS_KEY_ENV, DECRYPT_KEY } = await getRemoteConfigSetting();
  const { data } = await fetchAPI<{ data?: string }>(path, { baseUrl, accessKey: ACCESS_KEY_ENV?.[country] });
  const { decryptWithHMAC } = await import('./cipher');
  const keys = JSON.parse(decryptWithHMAC(data?.data, DECRYPT_KEY) ?? '{}') as KeyConfiguration;
  // The next one to ask tries again.
  if (!keys.accessKey) known.delete(country);
  return keys;
}

const known = new Map<IsoCode, Promise<KeyConfiguration>>();

/** Where another country's servers are, and what lets a request in. `path`: where that country tells its keys. */
export function keysOf(country: IsoCode, path: string): Promise<KeyConfiguration> {
  const keys = known.get(country) ?? askKeys(country, path);
  known.set(country, keys);
  return keys;
}
