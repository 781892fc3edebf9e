import { AppState as Foreground } from 'react-native';
import type { Store } from 'redux';
import { keyValue } from '@/platform/keyValue';
import { deleteSecret, readSecret, writeSecret } from '@/platform/secureStore';
import {
  type AnyState,
  type KnownSlice,
  knownSlices,
  type Owner,
  onNewSlice,
  type RootState,
  STATE_RESTORED,
  whoLeft,
  withoutOwners,
} from './slice';

const SAVE_AFTER = 300;
const PREFIX = 'persist:';
/** Says in each entry whose it is, so that it can go with its owner while its slice is not loaded. */
const WHOSE = '@whose';

const atRest = (slice: KnownSlice, state: AnyState): AnyState => slice.atRest?.(state) ?? {};

const isRecord = (value: unknown): value is AnyState =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function parse(text: string | null): AnyState | undefined {
  try {
    const saved: unknown = JSON.parse(text ?? '');
    return isRecord(saved) ? saved : undefined;
  } catch {
    return undefined;
  }
}

const secretOf = (entry: string, field: string): string => `${entry.slice(PREFIX.length)}.${field}`;

async function readSecretField(entry: string, field: string, isKnown: boolean): Promise<AnyState> {
  // Without its entry it is what an earlier installation left: iPhones keep secrets when the app is removed.
  if (!isKnown) {
    await deleteSecret(secretOf(entry, field)).catch(() => {});
    return {};
  }
  const text = await readSecret(secretOf(entry, field)).catch(() => null);
  return text === null ? {} : { [field]: parse(text) };
}

/** A saved slice over today's first state, so that fields added since then are there. The first state when it is damaged. */
async function open(key: string, slice: KnownSlice, text: string | null): Promise<AnyState> {
  const { [WHOSE]: _, ...saved } = parse(text) ?? {};
  const secret = slice.secret && (await readSecretField(PREFIX + key, slice.secret, text !== null));
  const state = { ...slice.first, ...saved, ...secret };
  return { ...state, ...atRest(slice, state) };
}

async function readEntries(names: readonly string[]): Promise<readonly (readonly [string, string | null])[]> {
  try {
    return await keyValue.readMany(names);
  } catch {
    // One entry that cannot be read (too large, say) fails them all.
    return Promise.all(names.map(async (name) => [name, await keyValue.read(name).catch(() => null)] as const));
  }
}

/** An entry without those who have left. Whoever an entry without a word belongs to, it is nobody's now. */
async function forget(name: string, owners: readonly Owner[]): Promise<void> {
  const { [WHOSE]: whose, ...saved } = parse(await keyValue.read(name).catch(() => null)) ?? {};
  const slice = isRecord(whose) ? (whose as unknown as KnownSlice) : undefined;
  const kept = slice ? withoutOwners(saved, slice, owners) : {};
  if (slice?.secret && !(slice.secret in withoutOwners({ [slice.secret]: true }, slice, owners))) {
    await deleteSecret(secretOf(name, slice.secret));
  }
  if (Object.keys(kept).length === 0) await keyValue.remove(name);
  else if (Object.keys(kept).length < Object.keys(saved).length) {
    await keyValue.write(name, JSON.stringify({ ...kept, [WHOSE]: whose }));
  }
}

export interface Persistor {
  /** Reads what was saved into the store, once; slices that come later follow by themselves. Resolves in every case. */
  restoreState(): Promise<void>;
  /** As long as slices that have just come are being read; else null. */
  restoring(): Promise<void> | null;
  /** Writes what has changed at once, as before a restart. */
  flush(): Promise<void>;
}

export function createPersistor(store: Store<RootState>): Persistor {
  const stateOf = (key: string) => (store.getState() as unknown as Record<string, AnyState>)[key];
  /** The slices that were read, as they lie on the device. Others are not written. */
  const written = new Map<string, AnyState>();
  /** Whose entries have still to go. */
  const gone = new Set<Owner>();
  let started: Promise<void> | undefined;
  let isStarted = false;
  let reading: Promise<void> | null = null;
  let timer: ReturnType<typeof setTimeout> | undefined;

  // One step at a time touches the device.
  let last: Promise<void> = Promise.resolve();
  const inTurn = (step: () => Promise<void>): Promise<void> => {
    last = last.then(step).catch(() => {});
    return last;
  };

  const read = async (): Promise<void> => {
    const slices = [...knownSlices].filter(([key, { saved }]) => saved && !written.has(key));
    if (slices.length === 0) return;
    const texts = new Map(await readEntries(slices.map(([key]) => PREFIX + key)));
    const opened = await Promise.all(slices.map(([key, slice]) => open(key, slice, texts.get(PREFIX + key) ?? null)));
    const restored = slices.map(([key, slice], index) => {
      const state = opened[index] as AnyState;
      written.set(key, state);
      const newer = Object.entries(stateOf(key) ?? {}).filter(([field, value]) => value !== slice.first[field]);
      return [key, { ...slice.first, ...withoutOwners(state, slice, [...gone]), ...Object.fromEntries(newer) }];
    });
    store.dispatch({ type: STATE_RESTORED, payload: Object.fromEntries(restored) });
  };

  const hasChanged = (key: string, slice: KnownSlice): boolean => {
    const before = written.get(key);
    const state = stateOf(key);
    if (!before || !state || state === before) return false;
    const [now, then] = [atRest(slice, state), atRest(slice, before)];
    // Something may have changed that is saved although it rests.
    const isSavedAlike = (field: string) => field in now && JSON.stringify(now[field]) === JSON.stringify(then[field]);
    const fields = new Set([...Object.keys(state), ...Object.keys(before)]);
    return [...fields].some((field) => state[field] !== before[field] && !isSavedAlike(field));
  };

  const write = async (key: string, slice: KnownSlice): Promise<void> => {
    const state = stateOf(key) as AnyState;
    const before = written.get(key) as AnyState;
    written.set(key, state);
    try {
      const { of, fields, secret } = slice;
      const { [secret ?? '']: hidden, ...saved }: AnyState = { ...state, ...atRest(slice, state) };
      if (secret) {
        const name = secretOf(PREFIX + key, secret);
        await (hidden ? writeSecret(name, JSON.stringify(hidden)) : deleteSecret(name));
      }
      await keyValue.write(PREFIX + key, JSON.stringify({ ...saved, [WHOSE]: { of, fields, secret } }));
    } catch {
      // Not written, so the next round tries again.
      written.set(key, before);
    }
  };

  /** First what belongs to those who have left: whoever comes now must never find it. */
  const save = async (): Promise<void> => {
    if (gone.size > 0) {
      const owners = [...gone];
      const names = (await keyValue.names()).filter((name) => name.startsWith(PREFIX));
      const others = names.filter((name) => !written.has(name.slice(PREFIX.length)));
      await Promise.all(others.map((name) => forget(name, owners)));
      for (const owner of owners) gone.delete(owner);
    }
    await Promise.all([...knownSlices].filter((entry) => hasChanged(...entry)).map((entry) => write(...entry)));
  };

  const flush = (): Promise<void> => {
    clearTimeout(timer);
    timer = undefined;
    return isStarted ? inTurn(save) : Promise.resolve();
  };

  const readNew = (): void => {
    const own = inTurn(read).finally(() => {
      if (reading === own) reading = null;
    });
    reading = own;
  };

  const start = async (): Promise<void> => {
    onNewSlice(readNew);
    await inTurn(read);
    // Some may have come meanwhile.
    await reading;
    isStarted = true;
    let seen = store.getState();
    store.subscribe(() => {
      const now = store.getState();
      for (const owner of whoLeft(seen, now)) gone.add(owner);
      seen = now;
      timer ??= setTimeout(flush, SAVE_AFTER);
    });
    Foreground.addEventListener('change', (phase) => {
      if (phase !== 'active') void flush();
    });
  };

  return { restoreState: () => (started ??= start()), restoring: () => reading, flush };
}
