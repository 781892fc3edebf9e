/*
 * Fetches the app's remote settings, asks the backend for the keys of the chosen country, stores
 * both and hands them to the component that mounts the hook. The hook gathers triggers into one
 * delayed run; `refreshSettings` then shows what is stored, fetches the remote values, uses them
 * to request and decrypt the keys, and saves the result. Runs may overlap, so counters shared by
 * the module decide which may still save, while the hook has its own counter for readiness.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { getKeyConfigSetting } from '@/api/keyConfiguration';
import {
  changeRemoteConfigSetting,
  getRemoteConfigSetting,
  knownConfig,
  type RemoteConfigSetting,
  removeDataFromKeychain,
  type StoredConfig,
} from '@/lib/backend/secureConfig';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { ConfigHelpers, isDevMode } from '@/lib/device/build';
import type { KeyConfiguration } from '@/lib/records/foundation.ts';
import { Log } from '@/lib/reports/log';
import { buildKey } from '@/platform/keys';
import { network } from '@/platform/network';
import { remoteConfig } from '@/platform/remoteConfig';
import { type RootState, useAppSelector } from '@/state/store';
import { AppSelector } from './app';

const FETCH_INTERVAL = 3_600_000;
const REMOTE_ATTEMPTS = 3;
const KEY_ATTEMPTS = 5;
const BURST = 300;

/** Where each value of a country's key configuration goes. */
const KEY_FIELDS = {
  ACCESS_KEY: 'accessKey',
  SECRET_KEY: 'secretKey',
  AWS3: 'aws3',
  ADYEN: 'adyen',
  WEB_SOCKET_ENDPOINT: 'webSocketEnpoint',
  API_MAINTAIN_URL: 'apiMaintainURL',
  API_SERVER_URL: 'apiServerURL',
  MIDTRANS: 'midTrans',
  VNPAY: 'vnpay',
  CONFIG_2C2P: 'config2c2p',
  LOGIN_GOOGLE: 'loginGoogle',
  APP_METRICA_API_KEY: 'appMetricaApiKey',
} as const satisfies Partial<Record<keyof RemoteConfigSetting, keyof KeyConfiguration>>;

async function fetchRemote(): Promise<void> {
  if (ConfigHelpers.isE2ETesting) return;
  remoteConfig.setMinimumFetchInterval(FETCH_INTERVAL);
  // The loop ends by returning or by throwing: the third failure goes to the caller, the first two
  // are followed at once by another try.
  for (let attempt = 1; ; attempt++) {
    try {
      return await remoteConfig.fetchAndActivate();
    } catch (failure) {
      if (attempt === REMOTE_ATTEMPTS) throw failure;
    }
  }
}

/**
 * A development build takes address and key from the build and starts with no access keys of its
 * own. Otherwise text that is not valid JSON throws here and ends the run, while the JSON text
 * null passes and lets the stored access keys step in.
 */
function readRemote() {
  const isDev = isDevMode();
  return {
    BASE_URL: isDev ? buildKey('SERVER_API_IP') : remoteConfig.text('BASE_URL'),
    DECRYPT_KEY: isDev ? buildKey('DECRYPT_KEY') : remoteConfig.text('DECRYPT_KEY'),
    ACCESS_KEY_ENV: (isDev ? {} : JSON.parse(remoteConfig.text('ACCESS_KEY_ENV'))) as Partial<
      Record<IsoCode, string>
    > | null,
    ENABLE_NEW_FEATURE_PUZZLE_GAME: remoteConfig.flag('ENABLE_NEW_FEATURE_PUZZLE_GAME'),
    ENABLE_NEW_FEATURE_WATER_GUN: remoteConfig.flag('ENABLE_NEW_FEATURE_WATER_GUN'),
    URL_DEEP_LINK: remoteConfig.text('URL_DEEP_LINK'),
    YEAR_END_UNTIL: remoteConfig.text('YEAR_END_UNTIL'),
  };
}

/**
 * Refuses an empty string as well as null, but lets an empty object through.
 */
const required = <Value>(name: string, value: Value | null | undefined | ''): Value => {
  if (!value) throw new Error(`${name} is required`);
  return value;
};

/**
 * Asks up to five times without a pause. A run that is dropped meanwhile leaves the loop and
 * rejects with the same error as one that has used up its tries.
 */
async function fetchKeys(
  isoCode: IsoCode,
  bootstrap: Pick<RemoteConfigSetting, 'BASE_URL' | 'DECRYPT_KEY' | 'ACCESS_KEY_ENV'>,
  isDropped: () => boolean,
): Promise<KeyConfiguration> {
  for (let attempt = 1; attempt <= KEY_ATTEMPTS && !isDropped(); attempt++) {
    const result = await getKeyConfigSetting(bootstrap.BASE_URL, bootstrap.ACCESS_KEY_ENV[isoCode], isoCode);
    const envelope = result.isSuccess && result.data.data;
    // Covers both a failed call and a successful one that brought no envelope.
    if (!envelope) continue;
    const { decryptWithHMAC } = await import('@/lib/backend/cipher');
    // An envelope that does not fit its key says nothing, so what is stored stays.
    return JSON.parse(decryptWithHMAC(envelope, bootstrap.DECRYPT_KEY) ?? '{}') as KeyConfiguration;
  }
  throw new Error(`Error when getting key config data after ${KEY_ATTEMPTS} retries`);
}

/**
 * Runs are numbered as they start, and `savedRun` is the number of the latest one to save. If run
 * 2 saves before run 1, then 2 > 1 drops run 1; if run 1 saves first, run 2 may still save after
 * it.
 */
let lastRun = 0;
let savedRun = 0;

/**
 * Learns where the backend is and with which keys to call it, and stores that. A run that the choice of another country
 * or the success of a newer run has overtaken changes nothing. Rejects when the configuration cannot be had.
 */
export async function refreshSettings(
  chosenCountry: () => IsoCode | null,
  show: (settings: StoredConfig) => void,
): Promise<void> {
  const run = ++lastRun;
  const isoCode = chosenCountry();
  // The country is read anew at each check and compared with the one from the start, so this has
  // to stay a function.
  const isDropped = () => chosenCountry() !== isoCode || savedRun > run;

  const known = await getRemoteConfigSetting();
  // What is stored can be used while the network is still being asked, and remains if the run
  // fails.
  show(known);
  remoteConfig.setDefaults({
    BASE_URL: '',
    DECRYPT_KEY: '',
    ENABLE_NEW_FEATURE_PUZZLE_GAME: ConfigHelpers.isE2ETesting,
    ENABLE_NEW_FEATURE_WATER_GUN: ConfigHelpers.isE2ETesting,
    URL_DEEP_LINK: '',
  });
  await fetchRemote();
  const remote = readRemote();

  // An empty remote text falls back to the stored one. Access keys are merged by country: stored
  // VN and TH with a remote VN give the new VN and the old TH.
  const bootstrap = {
    BASE_URL: required('BASE_URL', remote.BASE_URL || known.BASE_URL),
    DECRYPT_KEY: required('DECRYPT_KEY', remote.DECRYPT_KEY || known.DECRYPT_KEY),
    ACCESS_KEY_ENV: {
      ...known.ACCESS_KEY_ENV,
      ...required('ACCESS_KEY_ENV', remote.ACCESS_KEY_ENV ?? known.ACCESS_KEY_ENV),
    },
  };
  // Without a country there is nothing to ask for, and the empty object lets the stored keys
  // stand.
  const keys: KeyConfiguration = isoCode ? await fetchKeys(isoCode, bootstrap, isDropped) : {};

  let saved: StoredConfig | undefined;
  await changeRemoteConfigSetting((stored) => {
    // Checked here once more, since the country may have changed during the calls above. `saved`
    // then stays undefined, and nothing is shown.
    if (isDropped()) return stored;
    savedRun = run;
    // A key that is missing or empty in the answer keeps its stored value, and becomes null if
    // there is none.
    const fromKeys = Object.entries(KEY_FIELDS).map(([name, field]) => [
      name,
      keys[field] || stored[name as keyof typeof KEY_FIELDS] || null,
    ]);
    saved = {
      ...remote,
      ACCESS_KEY_ENV: remote.ACCESS_KEY_ENV ?? {},
      ...(Object.fromEntries(fromKeys) as Pick<StoredConfig, keyof typeof KEY_FIELDS>),
      // A sign-in or log-out may have happened since this run began.
      token: stored.token ?? null,
      refreshToken: stored.refreshToken ?? null,
    };
    return saved;
  });
  if (saved) show(saved);
}

export interface RemoteConfigState {
  settings: StoredConfig;
  /** The last run of the chosen country has ended, well or not. */
  isRemoteConfigReady: boolean;
  /** Starts a run; a burst of calls starts one. */
  fetchSettings: () => void;
}

/** Keeps the configuration fresh while its component is mounted. For one component, which stays for the whole run. */
export function useRemoteConfigSettings(): RemoteConfigState {
  const store = useStore<RootState>();
  const isoCode = useAppSelector(AppSelector.isoCode);
  const [settings, setSettings] = useState<StoredConfig>(knownConfig);
  /** The country whose run has ended. */
  const [readyFor, setReadyFor] = useState<IsoCode | null>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Numbers the runs of this hook, so that an older one that ends late does not report readiness
  // for a newer one.
  const newest = useRef(0);

  // Each call restarts the wait: calls at 0, 100 and 200 ms lead to one run at 500 ms. The country
  // is read when the wait is over, not when the call was made.
  const run = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(async () => {
      const chosenCountry = () => AppSelector.isoCode(store.getState());
      const startedIn = chosenCountry();
      const own = ++newest.current;
      // A failure is logged and goes no further, so the line that reports readiness is reached
      // either way.
      await refreshSettings(chosenCountry, setSettings).catch((failure) =>
        Log.remoteConfig('Fetched new settings:', failure),
      );
      if (own === newest.current) setReadyFor(startedIn);
    }, BURST);
  }, [store]);

  useEffect(() => {
    // With no country chosen the stored data is removed before the run reads it, and neither
    // updates nor the network are listened to.
    if (!isoCode) {
      void removeDataFromKeychain().then(run);
      return undefined;
    }
    run();
    if (ConfigHelpers.isE2ETesting) return undefined;
    // Null until the network first reports, so that being connected from the start does not count
    // as coming back and cause a second run.
    let wasConnected: boolean | null = null;
    const stopUpdates = remoteConfig.onUpdate(run);
    const stopNetwork = network.subscribe((isConnected) => {
      if (isConnected && wasConnected === false) run();
      wasConnected = isConnected;
    });
    return () => {
      stopUpdates();
      stopNetwork();
    };
  }, [isoCode, run]);

  // Kept apart from the effect above so that it acts on unmounting alone. It cancels a run that is
  // still waiting; one that has begun goes on.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Whoever asks for it sees that something happens.
  const fetchSettings = useCallback(() => {
    // Undefined matches neither a country nor null, which stands for a finished run without a
    // country.
    setReadyFor(undefined);
    run();
  }, [run]);

  return { settings, isRemoteConfigReady: readyFor === isoCode, fetchSettings };
}
