import { NavigationContext } from '@react-navigation/native';
import { focusManager, hashKey, onlineManager, QueryClient, useQuery } from '@tanstack/react-query';
import { use, useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { getAudience, onAudienceChange } from '@/lib/globals';
import type { ApiError } from '@/lib/records/foundation.ts';
import { keepAlike } from '@/lib/tools/objects';
import { network } from '@/platform/network';
import { type Answer, answers, type Call, type Identified, keyOf, type Paged, withOpenChanges } from './answers';
import type { ApiResult } from './http';

export interface Loaded<Data> {
  /** Undefined until the first answer; the last one when a later load fails. */
  data: Data | undefined;
  /** The last load has failed: what `data` holds is older. */
  hasFailed: boolean;
  error: ApiError | null;
  /** Loads anew, as after a pull or "Try again"; ends with the answer, whatever it is. */
  load: () => Promise<unknown>;
}

export interface LoadedPages<Item> extends Loaded<readonly Item[]> {
  /** Null when all is there. */
  more: { load: () => Promise<unknown>; isLoading: boolean; hasFailed: boolean } | null;
}

// Given to each hook, so that no provider stands at the root and the start stays as light as it is.
const client = new QueryClient({
  // Offline, a call fails as any other; otherwise it would wait without a word.
  defaultOptions: {
    queries: { networkMode: 'always', refetchOnReconnect: true, retry: false, structuralSharing: keepAlike },
  },
});
focusManager.setEventListener((tell) => {
  const { remove } = AppState.addEventListener('change', (phase) => tell(phase === 'active'));
  return remove;
});
onlineManager.setEventListener((tell) => network.subscribe((isConnected) => tell(isConnected ?? true)));
client.mount(); // else it hears of neither
answers.client = client;

async function read<Data>(answer: Promise<ApiResult<Data> | null>): Promise<Data> {
  const result = await answer;
  if (!result?.isSuccess) throw result?.error ?? {};
  return result.data;
}

/** `before` yields what is there at that moment. */
type Ask<Data> = (before: () => Answer<Data> | undefined) => Promise<Answer<Data>>;

function useAnswer<Data>(call: Call<never, Data> | null, args: readonly unknown[], ask: Ask<Data>, staleTime = 0) {
  useSyncExternalStore(onAudienceChange, getAudience);
  const key = keyOf(call, args);
  const keeper = call?.keeper;
  const screen = use(NavigationContext);
  const query = useQuery<Answer<Data>, ApiError>(
    {
      queryKey: key,
      queryFn: () => {
        // Whoever it was for has just left: the answer would be another's.
        if (key[0] !== getAudience()) throw {};
        return ask(() => client.getQueryData(key));
      },
      // Beneath another screen it stays as it is. Sheets and dialogs belong to no screen: whoever has opened one looks at it.
      enabled: () => call !== null && (screen?.isFocused() ?? true),
      staleTime,
      initialData: () => keeper?.read(key) as Answer<Data> | undefined,
      initialDataUpdatedAt: 0,
    },
    client,
  );
  // What is read here is what draws the screen anew when it changes.
  const { data: answer, isError, errorUpdateCount, error, refetch } = query;
  const comeBack = useEffectEvent(() => {
    const isOld = isError || client.getQueryCache().find({ queryKey: key })?.isStaleByTime(staleTime);
    if (call !== null && isOld) void refetch({ cancelRefetch: false });
  });
  useEffect(() => screen?.addListener('focus', () => comeBack()), [screen]);
  const keep = useEffectEvent(() => answer && keeper?.write(key, answer));
  useEffect(() => void keep(), [answer]);
  const loaded: Loaded<Data> = {
    data: answer && withOpenChanges(key, answer.data),
    // A further try shows its outcome, not that it has begun.
    hasFailed: answer ? isError : errorUpdateCount > 0,
    error,
    load: async () => call !== null && refetch(),
  };
  return { key, answer, loaded, query };
}

/**
 * What a call answers. It is there at once where it was seen before, and loads anew when the customer comes back to the
 * screen or to the app, and when the line returns. Null in place of the call: there is nothing to ask for yet.
 *
 *     const { data, hasFailed, load } = useLoaded(getTaskWithTaskId, taskId);
 */
export function useLoaded<Args extends unknown[], Data>(call: Call<Args, Data> | null, ...args: Args): Loaded<Data> {
  return useAnswer<Data>(call, args, async () => ({ data: await read(call!(...args)) })).loaded;
}

const MINUTE = 60_000;

/** The same for what the operator changes, not the customer: who comes back within a minute finds what was there. */
export function useOffered<Args extends unknown[], Data>(call: Call<Args, Data> | null, ...args: Args): Loaded<Data> {
  return useAnswer<Data>(call, args, async () => ({ data: await read(call!(...args)) }), MINUTE).loaded;
}

/** The same for what is agreed to, such as a price: it is there when the newest answer is, and no earlier one counts. */
export function useNewest<Args extends unknown[], Data>(call: Call<Args, Data> | null, ...args: Args): Loaded<Data> {
  const { loaded, query } = useAnswer<Data>(call, args, async () => ({ data: await read(call!(...args)) }));
  return query.isFetching || query.isError ? { ...loaded, data: undefined } : loaded;
}

/** When that was last answered: it changes with each answer, be it the same. */
export const useAnsweredAt = <Args extends unknown[]>(call: Call<Args, unknown>, ...args: Args): number =>
  useQuery({ queryKey: keyOf(call, args), enabled: false }, client).dataUpdatedAt;

const idsOf = (items: readonly Identified[]) => new Set(items.map(({ _id }) => _id));

/** The first page anew, and what came after it: whoever comes back to a list finds the place again. */
export function renew<Item extends Identified>(
  first: readonly Item[],
  before: readonly Item[],
): readonly Item[] | null {
  const known = idsOf(before);
  const last = first.findLast(({ _id }) => known.has(_id));
  // With nothing in common, nobody knows what lies between them.
  if (!last) return null;
  const ids = idsOf(first);
  const rest = before.slice(before.findIndex(({ _id }) => _id === last._id) + 1);
  return [...first, ...rest.filter(({ _id }) => !ids.has(_id))];
}

/** `useLoaded` for a list that comes in pages: see `pages`. */
export function usePages<Args extends unknown[], Item extends Identified>(
  call: Paged<Args, Item> | null,
  ...args: Args
): LoadedPages<Item> {
  const isPulled = useRef(false);
  const { key, answer, loaded } = useAnswer<readonly Item[]>(call, args, async (before) => {
    const first = await read(call!(...args));
    const isAll = call!.isLast(first);
    const known = isAll || isPulled.current || call!.restarts ? undefined : before();
    const data = known && renew(first, known.data);
    return data ? { data, isAll: known.isAll } : { data: first, isAll };
  });

  const next = useQuery(
    {
      queryKey: ['next', ...key],
      queryFn: async () => {
        const shown = () => client.getQueryData<Answer<readonly Item[]>>(key)?.data ?? [];
        const cursor = call!.after(shown());
        const page = await read(call!.page(cursor, ...args));
        // Of a list that has begun anew meanwhile, this is not the next page.
        if (hashKey([cursor]) !== hashKey([call!.after(shown())])) return null;
        const ids = idsOf(shown());
        const data = [...shown(), ...page.filter(({ _id }) => !ids.has(_id))];
        client.setQueryData(key, { data, isAll: call!.isLast(page) });
        return null;
      },
      enabled: false,
    },
    client,
  );
  return {
    ...loaded,
    load: async () => {
      isPulled.current = true;
      await loaded.load();
      isPulled.current = false;
      await client.resetQueries({ queryKey: ['next', ...key] });
    },
    more:
      !answer || answer.isAll
        ? null
        : {
            load: () => next.refetch({ cancelRefetch: false }),
            isLoading: next.isFetching,
            hasFailed: next.isError,
          },
  };
}
