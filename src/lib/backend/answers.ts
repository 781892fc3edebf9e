import type { QueryClient } from '@tanstack/react-query';
import { getAudience } from '@/lib/globals';
import { keepAlike } from '@/lib/tools/objects';
import type { ApiResult } from './http';

// What `useLoaded` and `usePages` show, for code that changes it: sockets, thunks, other screens. The start loads this file,
// so what keeps the answers comes with the first screen that needs it.

/** A backend call as the families of `src/api` have them. Null where there was nothing to ask, for want of a customer. */
export interface Call<Args extends unknown[], Data> {
  (...args: Args): Promise<ApiResult<Data> | null>;
  /** Where its last answer outlives the run: see `kept` in `src/state`. */
  keeper?: Keeper;
}

export interface Keeper {
  read: (key: Key) => Answer<unknown> | undefined;
  write: (key: Key, answer: Answer<unknown>) => void;
}

/** What every list shows has an id; where the backend names it otherwise, the call adds it. */
export interface Identified {
  _id: string;
}

export interface Paging<Cursor, Item> {
  size: number;
  /** What to ask for when these are there: the date of the last one, how many they are. */
  after: (shown: readonly Item[]) => Cursor;
  /** For lists whose pages may be short without being the last. */
  untilEmpty?: boolean;
}

/** A list that comes in pages. Called as it is, it answers the first. */
export interface Paged<Args extends unknown[], Item> extends Call<Args, readonly Item[]> {
  after: (shown: readonly Item[]) => unknown;
  page: Call<[cursor: unknown, ...args: Args], readonly Item[]>;
  /** Customers who come back to the list find its first page only, because entries of further pages may be gone. */
  restarts?: boolean;
  isLast: (page: readonly Item[]) => boolean;
}

/**
 * Says once how a call is paged; it takes what names the page, the size, and then what else it wants. Pages are numbered
 * from 1 unless told otherwise:
 *
 *     const history = pages(getHistoryTask, 10);
 *     const comments = pages(getComments, { size: 20, after: (shown) => shown.at(-1)?.createdAt });
 */
export function pages<Cursor, Args extends unknown[], Item>(
  call: Call<[cursor: Cursor, size: number, ...args: Args], Item[]>,
  paging: Paging<Cursor, Item> | (number extends Cursor ? number : never),
  options: Pick<Paged<Args, Item>, 'restarts'> = {},
): Paged<Args, Item> {
  const numbered = (size: number): Paging<unknown, Item> => ({
    size,
    // Whole pages only: one that has lost a row is asked for again, so that nothing is skipped.
    after: ({ length }) => Math.floor(length / size) + 1,
  });
  const { size, after, untilEmpty } = typeof paging === 'number' ? numbered(paging) : paging;
  const page = (cursor: unknown, ...args: Args) => call(cursor as Cursor, size, ...args);
  return Object.assign((...args: Args) => page(after([]), ...args), {
    after,
    page,
    isLast: ({ length }: readonly Item[]) => length < (untilEmpty ? 1 : size),
    ...options,
  });
}

export interface Answer<Data> {
  data: Data;
  /** Of a list: there are no further pages. */
  isAll?: boolean;
}

/** Where the answers are, once a screen has asked for one. */
export const answers: { client: QueryClient | null } = { client: null };

const numbers = new Map<unknown, number>();
const SENSIBLE = 1000;

/** Begins with whom the answer is for: what one customer has loaded is never shown to another. */
export type Key = readonly [audience: string, call: number | undefined, ...args: unknown[]];

export function keyOf(call: unknown, args: readonly unknown[]): Key {
  if (!numbers.has(call)) numbers.set(call, numbers.size);
  // One that is made anew at each drawing would load for ever.
  if (numbers.size > SENSIBLE) throw new Error('useLoaded and usePages take a function of a module');
  return [getAudience(), numbers.get(call), ...args];
}

type Change = (data: never) => unknown;

/** Changes whose outcome is still open. They lie over every answer until then, also over one that knows nothing of them. */
const open = new Set<{ key: readonly unknown[]; change: Change }>();

const isWithin = (key: readonly unknown[], other: readonly unknown[]): boolean =>
  other.every((part, index) => JSON.stringify(part) === JSON.stringify(key[index]));

export const withOpenChanges = <Data>(key: readonly unknown[], data: Data): Data =>
  [...open].reduce((shown, { key: other, change }) => {
    return isWithin(key, other) ? keepAlike(shown, change(shown as never) as Data) : shown;
  }, data);

function redraw(key: readonly unknown[], change: Change = (data) => data): void {
  for (const query of answers.client?.getQueryCache().findAll({ queryKey: key }) ?? []) {
    const answer = query.state.data as Answer<never> | undefined;
    if (answer) query.setState({ data: { ...answer, data: keepAlike(answer.data, change(answer.data)) } });
  }
}

/** The leading arguments of a call: without the last ones, all that it has answered for the others is meant. */
export type Leading<Args extends unknown[]> = Args extends [infer First, ...infer Rest]
  ? [] | [First, ...Leading<Rest>]
  : [];

/**
 * Changes what is shown of a call, on every screen at once. With `work` it shows at once and is taken back should that fail:
 *
 *     changeLoaded(messages, [chatId], (shown) => [message, ...shown]);
 *     const result = await changeLoaded(cards, [], (shown) => shown.filter(isOther), () => removeCard(id));
 */
export function changeLoaded<Args extends unknown[], Data>(
  call: Call<Args, Data>,
  args: Leading<Args>,
  change: (shown: Data) => Data,
): void;
export function changeLoaded<Args extends unknown[], Data, Result extends ApiResult>(
  call: Call<Args, Data>,
  args: Leading<Args>,
  change: (shown: Data) => Data,
  work: () => Promise<Result>,
): Promise<Result>;
export function changeLoaded(
  call: unknown,
  args: readonly unknown[],
  change: Change,
  work?: () => Promise<ApiResult>,
): Promise<ApiResult> | void {
  const key = keyOf(call, args);
  const settle = () => {
    redraw(key, change);
    // What is on its way may have been written before.
    for (const query of answers.client?.getQueryCache().findAll({ queryKey: key, fetchStatus: 'fetching' }) ?? []) {
      void query.cancel({ silent: true });
      query.fetch().catch(() => {});
    }
  };
  if (!work) return void settle();
  const entry = { key, change };
  open.add(entry);
  redraw(key);
  return work()
    .finally(() => {
      open.delete(entry);
      redraw(key);
    })
    .then((result) => {
      if (result.isSuccess) settle();
      return result;
    });
}

/** What a call has answered is no more how things are: what shows loads anew, the rest when it is next looked at. */
export const markStale = <Args extends unknown[]>(call: Call<Args, unknown>, ...args: Leading<Args>): void =>
  void answers.client?.invalidateQueries({ queryKey: keyOf(call, args) });

/** Something has turned out to be other than it shows, and nobody knows what else. */
export const markAllStale = (): void => void answers.client?.invalidateQueries();
