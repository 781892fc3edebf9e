import type { IsoCode } from '../constants/countries.ts';
import type { KeyConfiguration } from '../records/foundation.ts';
import { fetchAPI, type Params } from './http';
import { getRemoteConfigSetting } from './secureConfig';

// A booking belongs to the country where it was made: the servers there know its price, its fees and who comes. The
// customer may have moved on, and the app too.

/** By the id of a booking, of what repeats it, or of the chat about it. */
const homes = new Map<unknown, IsoCode>();

interface Kept {
  _id: string;
  isoCode?: IsoCode;
  scheduleId?: string;
  subscriptionId?: string;
  relatedTasks?: Record<string, unknown>;
}

const isKept = (entry: unknown): entry is Kept => typeof entry === 'object' && entry !== null && '_id' in entry;

/** Remembers where each of these belongs; `country`: whose server has told of them. */
export function keepCountry(answer: unknown, country: IsoCode): void {
  for (const { _id, scheduleId, subscriptionId, isoCode = country, relatedTasks = {} } of [answer]
    .flat()
    .filter(isKept)) {
    for (const id of [_id, scheduleId, subscriptionId]) if (id) homes.set(id, isoCode);
    keepCountry(Object.values(relatedTasks).flat(), isoCode);
  }
}

/** Of the booking that a request is about; nothing where it is about none, or about one that was never seen. */
export const homeOf = ({ taskId, chatId, scheduleId, subscriptionId, _id, task }: Params): IsoCode | undefined =>
  [taskId, chatId, scheduleId, subscriptionId, _id, isKept(task) && task._id].map((id) => homes.get(id)).find(Boolean);

async function askAccess(country: IsoCode, path: string): Promise<Params> {
  const { BASE_URL: baseUrl, ACCESS_KEY_ENV, DECRYPT_KEY } = await getRemoteConfigSetting();
  const { data } = await fetchAPI<{ data?: string }>(path, { baseUrl, accessKey: ACCESS_KEY_ENV?.[country] });
  const { decryptWithHMAC } = await import('./cipher');
  const keys = JSON.parse(decryptWithHMAC(data?.data, DECRYPT_KEY) ?? '{}') as KeyConfiguration;
  // The next one to ask tries again.
  if (!keys.accessKey) accesses.delete(country);
  return { accessKey: keys.accessKey, baseUrl: keys.apiServerURL };
}

const accesses = new Map<IsoCode, Promise<Params>>();

/** What a request needs to be let in at another country's servers. `path`: where that country tells its keys. */
export function accessTo(country: IsoCode, path: string): Promise<Params> {
  const access = accesses.get(country) ?? askAccess(country, path);
  accesses.set(country, access);
  return access;
}
