import { Log } from '@/lib/reports/log';
import { deleteSecret, readSecret, writeSecret } from '@/platform/secureStore';
import type { IsoCode } from '../constants/countries.ts';
import type { PhotoStorage } from '../records/foundation.ts';

/** Everything that the app must know to reach its backend, and the session. */
export interface RemoteConfigSetting {
  BASE_URL: string;
  DECRYPT_KEY: string;
  ACCESS_KEY_ENV: Partial<Record<IsoCode, string>>;
  ENABLE_NEW_FEATURE_PUZZLE_GAME: boolean;
  ENABLE_NEW_FEATURE_WATER_GUN: boolean;
  URL_DEEP_LINK: string;
  /** Until when customers look back on their year, where that is moved. */
  YEAR_END_UNTIL: string;
  ACCESS_KEY: string | null;
  SECRET_KEY: string | null;
  AWS3: PhotoStorage | null;
  ADYEN: unknown;
  WEB_SOCKET_ENDPOINT: string | null;
  API_MAINTAIN_URL: string | null;
  API_SERVER_URL: string | null;
  MIDTRANS: unknown;
  VNPAY: { tmnCode?: string } | null;
  CONFIG_2C2P: unknown;
  LOGIN_GOOGLE: { webClientId?: string } | null;
  APP_METRICA_API_KEY: string | null;
  token: string | null;
  refreshToken: string | null;
}

/** As it lies in the store: any field may be missing. */
export type StoredConfig = Partial<RemoteConfigSetting>;

const USER_NAME = 'apiConfig';
const COPY_LIFETIME = 60_000;

// The credential store is slow, and every backend call reads the configuration.
let copy: StoredConfig = {};
let copiedAt = 0;

// Changes run one after the other: each builds on what the one before it stored.
let lastChange: Promise<unknown> = Promise.resolve();

/** The store was out of reach. What it holds, the session above all, is still there. */
let isUnread = false;
export const isSessionUnread = (): boolean => isUnread;

const keep = (config: StoredConfig): StoredConfig => {
  copy = config;
  copiedAt = Date.now();
  return config;
};

/** What is known without asking the store; empty before the first read. */
export const knownConfig = (): StoredConfig => copy;

/** Right after a phone has started, its store may need a moment. Milliseconds before each try. */
const TRIES = [0, 200, 1000];

async function readPatiently(): Promise<string | null> {
  for (const wait of isUnread ? [] : TRIES) {
    if (wait) await new Promise((done) => setTimeout(done, wait));
    const text = await readSecret(USER_NAME).catch(() => undefined);
    if (text !== undefined) return text;
  }
  isUnread = true;
  return readSecret(USER_NAME);
}

async function load(): Promise<StoredConfig> {
  const text = await readPatiently();
  isUnread = false;
  if (!text) {
    Log.consoleLog('Chưa có dữ liệu được lưu trong Keychain');
    return {};
  }
  return keep(JSON.parse(text) as StoredConfig);
}

export async function getRemoteConfigSetting(): Promise<StoredConfig> {
  if (Date.now() - copiedAt < COPY_LIFETIME) return copy;
  try {
    return await load();
  } catch (failure) {
    Log.consoleLog('Lỗi khi lấy dữ liệu từ Keychain:', failure);
    return copy;
  }
}

const listeners = new Set<() => void>();

/** Calls back whenever a configuration has been stored. Returns what ends it. */
export function onConfigChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Replaces the stored configuration by what `change` makes of the one that is stored at that moment. */
export function changeRemoteConfigSetting(change: (stored: StoredConfig) => StoredConfig): Promise<boolean> {
  const run = lastChange.then(async () => {
    try {
      const next = change(await getRemoteConfigSetting());
      // Only a new session takes the place of one that could not be read.
      if (isUnread && !next.token) {
        copy = next;
        return false;
      }
      isUnread = false;
      await writeSecret(USER_NAME, JSON.stringify(next));
      keep(next);
      for (const listener of listeners) listener();
      Log.consoleLog('Đã lưu dữ liệu vào Keychain:', { USER_NAME });
      return true;
    } catch (failure) {
      Log.consoleLog('Lỗi khi lưu dữ liệu vào Keychain:', failure);
      return false;
    }
  });
  lastChange = run;
  return run;
}

export const updateToken = async (token: string | null, refreshToken: string | null): Promise<void> => {
  await changeRemoteConfigSetting((stored) => ({ ...stored, token, refreshToken }));
};

export const removeTokenAndRefreshToken = (): Promise<boolean> =>
  isUnread
    ? removeDataFromKeychain()
    : changeRemoteConfigSetting((stored) => ({ ...stored, token: null, refreshToken: null }));

export function removeDataFromKeychain(): Promise<boolean> {
  const run = lastChange.then(async () => {
    try {
      await deleteSecret(USER_NAME);
      copy = {};
      copiedAt = 0;
      return true;
    } catch (failure) {
      Log.consoleLog('❌ Lỗi khi xóa dữ liệu khỏi Keychain:', failure);
      return false;
    }
  });
  lastChange = run;
  return run;
}
