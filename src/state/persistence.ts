import { AppState as Foreground } from 'react-native';
import type { Store } from 'redux';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { keyValue } from '@/platform/keyValue';
import { type RootState, type SliceKey, STATE_RESTORED } from './reducers';
import { openVerification, sealVerification } from './session/signUp';

/** The slices that outlive the run, one entry each. */
export const SAVED_SLICES = [
  'app',
  'auth',
  'verifyPhoneNumberReducer',
  'financialAccount',
  'marketingCampaign',
  'qrCode',
  'notificationReducer',
  'postTaskGroceryAssistant',
  'postTaskGroceryAssistantOld',
  'postTask',
  'userRewards',
  'community',
  'tellingStory',
  'gameCampaign',
  'puzzleGame',
  'signUp',
] as const satisfies readonly SliceKey[];
type SavedSlice = (typeof SAVED_SLICES)[number];

const SAVE_AFTER = 300;

const entryOf = (key: SavedSlice): string => `persist:${key}`;

/** What rests while the app does: an app that ended while it was loading must not start under the overlay. */
export const persistTransforms: { [Key in SavedSlice]?: (slice: RootState[Key]) => Partial<RootState[Key]> } = {
  app: ({ settings }) => ({
    isLoading: false,
    loadingUsers: [],
    isLoadingRefreshHome: false,
    isLoadingGetSetting: !settings,
    // An updated app must not start behind the notice to update.
    newVersionInfo: null,
  }),
  // The splash belongs to the first start.
  auth: () => ({ isLoading: false }),
  // Nobody waits for a price any more.
  postTask: () => ({ isLoadingPrice: false }),
};

type Cipher<Slice> = Record<'seal' | 'open', (slice: Slice, key?: string) => Promise<Slice>>;

/** What of a slice is enciphered on its way to the disk and back. */
const ciphers: { [Key in SavedSlice]?: Cipher<RootState[Key]> } = {
  verifyPhoneNumberReducer: { seal: sealVerification, open: openVerification },
};

type AnySlice = Record<string, unknown>;

const resting = (key: SavedSlice, slice: AnySlice): AnySlice =>
  (persistTransforms[key] as ((slice: AnySlice) => AnySlice) | undefined)?.(slice) ?? {};

async function enciphered(way: 'seal' | 'open', key: SavedSlice, slice: AnySlice): Promise<AnySlice> {
  const cipher = ciphers[key] as Cipher<AnySlice> | undefined;
  return cipher ? cipher[way](slice, (await getRemoteConfigSetting()).DECRYPT_KEY) : slice;
}

const isRecord = (value: unknown): value is AnySlice =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A saved slice over today's first state, so that fields added since then are there. Nothing when it is damaged. */
async function restoreSlice(key: SavedSlice, text: string | null, first: AnySlice): Promise<AnySlice | undefined> {
  if (!text) return undefined;
  try {
    const saved: unknown = JSON.parse(text);
    if (!isRecord(saved)) return undefined;
    const slice = await enciphered('open', key, { ...first, ...saved });
    return { ...slice, ...resting(key, slice) };
  } catch {
    return undefined;
  }
}

async function readEntries(): Promise<readonly (readonly [string, string | null])[]> {
  const names = SAVED_SLICES.map(entryOf);
  try {
    return await keyValue.readMany(names);
  } catch {
    // One entry that cannot be read (too large, say) fails them all.
    return Promise.all(names.map(async (name) => [name, await keyValue.read(name).catch(() => null)] as const));
  }
}

export interface Persistor {
  /** Reads what was saved into the store, once. Resolves in every case. */
  restoreState(): Promise<void>;
  /** Writes what has changed at once, as before a restart. */
  flush(): Promise<void>;
}

export function createPersistor(store: Store<RootState>): Persistor {
  const first = store.getState();
  const written: Partial<RootState> = {};
  let restoring: Promise<void> | undefined;
  let isRestored = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let lastWrite: Promise<unknown> = Promise.resolve();

  const hasChanged = (key: SavedSlice): boolean => {
    const slice = store.getState()[key] as AnySlice;
    const before = written[key] as AnySlice | undefined;
    if (!before) return slice !== first[key];
    const flags = resting(key, slice);
    const fields = new Set([...Object.keys(slice), ...Object.keys(before)]);
    return [...fields].some((field) => !(field in flags) && slice[field] !== before[field]);
  };

  const writeSlice = async (key: SavedSlice): Promise<void> => {
    const slice = store.getState()[key] as AnySlice;
    const before = written[key];
    Object.assign(written, { [key]: slice });
    try {
      const saved = await enciphered('seal', key, { ...slice, ...resting(key, slice) });
      await keyValue.write(entryOf(key), JSON.stringify(saved));
    } catch {
      // Not written, so the next round tries again.
      Object.assign(written, { [key]: before });
    }
  };

  const flush = (): Promise<void> => {
    clearTimeout(timer);
    timer = undefined;
    if (!isRestored) return Promise.resolve();
    const run = lastWrite.then(async () => {
      await Promise.all(SAVED_SLICES.filter(hasChanged).map(writeSlice));
    });
    lastWrite = run;
    return run;
  };

  const restore = async (): Promise<void> => {
    const entries = new Map(await readEntries().catch(() => []));
    const slices = await Promise.all(
      SAVED_SLICES.map(async (key) => {
        const text = entries.get(entryOf(key)) ?? null;
        return [key, await restoreSlice(key, text, first[key] as unknown as AnySlice)] as const;
      }),
    );
    const restored = Object.fromEntries(slices.filter(([, slice]) => slice));
    store.dispatch({ type: STATE_RESTORED, payload: restored });
    Object.assign(written, restored);
    isRestored = true;
    store.subscribe(() => {
      timer ??= setTimeout(flush, SAVE_AFTER);
    });
    Foreground.addEventListener('change', (phase) => {
      if (phase !== 'active') void flush();
    });
  };

  return { restoreState: () => (restoring ??= restore()), flush };
}
