import { getUserIdGlobal } from '@/lib/globals';
import { keyValue } from '@/platform/keyValue';
import { randomId } from '@/platform/random/id';
import { digest } from './digest';
import { type ApiResult, fetchAPI, isOutcomeUnknown, type Params } from './http';

// What the customer wants done once: booked, paid, sent. Until its answer arrives it stays one wish, however often it is
// sent, and also after a restart of the app.

/** Whoever asks for the same thing later than this means it anew, even if the first answer never came. */
export const REMEMBERED_FOR = 3_600_000;

interface Wish {
  key: string;
  since: number;
  path: string;
  customer: string | null;
  /** The ids and the amount that are sent: by these it is found again. */
  about: readonly unknown[];
  /** Of all of it. The request itself never lies on the device. */
  digest: string;
}

const ENTRY = 'openWishes';

/** What was sent and has no answer yet. */
let open: readonly Wish[] = [];

const isFresh = ({ since }: Wish): boolean => Date.now() - since < REMEMBERED_FOR;

const restored = keyValue
  .read(ENTRY)
  .then((text) => {
    open = [...(JSON.parse(text ?? '[]') as Wish[]), ...open].filter(isFresh);
  })
  .catch(() => {});

async function save(wishes: readonly Wish[]): Promise<void> {
  open = wishes;
  await keyValue.write(ENTRY, JSON.stringify(open)).catch(() => {});
}

async function end(isOver: (wish: Wish) => boolean): Promise<void> {
  if (open.some(isOver)) await save(open.filter((wish) => !isOver(wish)));
}

const isAbout = ({ path, about }: Wish, pathPart: string, value?: string | number): boolean =>
  path.includes(pathPart) && (value === undefined || about.includes(value));

/** The customer's wish was sent to such a path, with this id in it, and nobody knows yet what has become of it. */
export async function isUnanswered(pathPart: string, id: string): Promise<boolean> {
  await restored;
  return open.some((wish) => wish.customer === getUserIdGlobal() && isAbout(wish, pathPart, id));
}

/**
 * The app has learned in another way what became of it, or it has been overtaken: from now on the same thing is meant anew.
 * Only what was sent to such a path, and with this id or amount in it: the others stay one wish each.
 */
export const endIntents = (pathPart: string, value?: string | number): void =>
  void restored.then(() => end((wish) => isAbout(wish, pathPart, value)));

/** Whoever ticks the same groups in another order wants the same. */
const asSet = (_name: string, value: unknown): unknown =>
  Array.isArray(value) ? value.map((one) => JSON.stringify(one, asSet)).sort() : value;

const aboutOf = (params: Params): readonly unknown[] =>
  Object.entries(params).flatMap(([name, value]) => (/^_id$|Id$|^amount$/.test(name) ? [value] : []));

/** It lies on the device before it is sent. */
async function wishFor(path: string, params: Params, content: unknown): Promise<Wish> {
  await restored;
  const customer = getUserIdGlobal();
  // Arguments have their places, unlike the lists in them.
  const whole = digest(JSON.stringify({ customer, path, content: { ...(content as object) } }, asSet));
  const fresh = open.filter(isFresh);
  const known = fresh.find((wish) => wish.digest === whole);
  if (known) return known;
  const wish = { key: randomId(), since: Date.now(), path, customer, about: aboutOf(params), digest: whole };
  await save([...fresh, wish]);
  return wish;
}

/**
 * For what must happen once however often the request arrives: it books, pays or sends. Trying the same again after no
 * answer carries the same key. `content` tells one thing from another, where that is not all that is sent.
 */
export async function fetchOnce<T = unknown>(
  path: string,
  params: Params,
  content: unknown = params,
  ownKey?: string,
): Promise<ApiResult<T>> {
  const { key } = await wishFor(path, params, content);
  const result = await fetchAPI<T>(path, params, 'post', { 'Idempotency-Key': ownKey ?? key });
  if (result.isSuccess || !isOutcomeUnknown(result.error)) await end((wish) => wish.key === key);
  return result;
}
