import { getUserIdGlobal } from '@/lib/globals';
import { randomId } from '@/platform/random/id';
import { type ApiResult, fetchAPI, isOutcomeUnknown, type Params } from './http';

/** Whoever asks for the same thing later than this means it anew, even if the first answer never came. */
const REMEMBERED_FOR = 3_600_000;

/** What was sent and has no answer yet: its key, by what it was. */
const open = new Map<string, { key: string; since: number; path: string }>();

const holds = (wish: string, value: string | number): boolean =>
  wish.split(/[[\]{}:,]/).includes(JSON.stringify(value));

/** The customer's wish was sent to such a path, with this id in it, and nobody knows yet what has become of it. */
export const isUnanswered = (pathPart: string, id: string): boolean =>
  [...open].some(
    ([wish, { path }]) => path.includes(pathPart) && holds(wish, id) && holds(wish, String(getUserIdGlobal())),
  );

/**
 * The app has learned in another way what became of it, or it has been overtaken: from now on the same thing is meant anew.
 * Only what was sent to such a path, and with this id or amount in it: the others stay one wish each.
 */
export function endIntents(pathPart: string, value?: string | number): void {
  for (const [wish, { path }] of open) {
    if (path.includes(pathPart) && (value === undefined || holds(wish, value))) open.delete(wish);
  }
}

/** One wish of the customer: the same call for the same thing, until an answer arrives. */
function intentOf(path: string, content: unknown): { key: string; end: () => void } {
  const wish = JSON.stringify([getUserIdGlobal(), path, content]);
  const now = Date.now();
  for (const [other, { since }] of open) if (now - since > REMEMBERED_FOR) open.delete(other);
  const { key } = open.get(wish) ?? { key: randomId() };
  if (!open.has(wish)) open.set(wish, { key, since: now, path });
  return {
    key,
    end: () => {
      if (open.get(wish)?.key === key) open.delete(wish);
    },
  };
}

/**
 * For what must happen once however often the request arrives: it books, pays or sends. Trying the same again after no
 * answer carries the same key. `wish` tells one thing from another, where that is not all that is sent.
 */
export async function fetchOnce<T = unknown>(
  path: string,
  params: Params,
  wish: unknown = params,
  ownKey?: string,
): Promise<ApiResult<T>> {
  const intent = intentOf(path, wish);
  const result = await fetchAPI<T>(path, params, 'post', { 'Idempotency-Key': ownKey ?? intent.key });
  if (result.isSuccess || !isOutcomeUnknown(result.error)) intent.end();
  return result;
}
