import { buildKey } from '../keys';
import { within } from '../network/within';
import { openSocket } from '../socket';
import { firebase } from './firebase';
import type { ConfigService, Values } from './types';

const TIMEOUT = 10_000;

const byAddress: ConfigService = {
  read: () =>
    within(TIMEOUT, async (signal) => {
      const response = await fetch(buildKey('REMOTE_CONFIG_URL'), { signal });
      const values: unknown = response.ok ? await response.json() : null;
      if (typeof values !== 'object' || values === null || Array.isArray(values)) throw new Error('No configuration');
      return values as Values;
    }),
  onUpdate(listener) {
    const address = buildKey('REMOTE_CONFIG_URL').replace(/^http/, 'ws');
    if (!address) return () => {};
    return openSocket({ address: async () => `${address}/events`, onMessage: listener }).close;
  },
};

const service = firebase ?? byAddress;

let defaults: Values = {};
let fetched: Values = {};
let fetchedAt = Number.NEGATIVE_INFINITY;
let minimumInterval = 0;

const valueOf = (name: string): unknown => fetched[name] ?? defaults[name];

/** Values that the operator changes without a release. The last good ones stay until newer ones are there. */
export const remoteConfig = {
  setDefaults(values: Values): void {
    defaults = values;
  },
  /** Values younger than this are not fetched again, unless the service has said that they changed. */
  setMinimumFetchInterval(milliseconds: number): void {
    minimumInterval = milliseconds;
  },
  async fetchAndActivate(): Promise<void> {
    if (Date.now() - fetchedAt < minimumInterval) return;
    fetched = await service.read(minimumInterval);
    fetchedAt = Date.now();
  },
  text(name: string): string {
    const value = valueOf(name);
    return typeof value === 'string' ? value : '';
  },
  flag: (name: string): boolean => valueOf(name) === true || valueOf(name) === 'true',
  /** Calls back whenever the service has new values to fetch. Returns what ends it. */
  onUpdate: (listener: () => void): (() => void) =>
    service.onUpdate(() => {
      fetchedAt = Number.NEGATIVE_INFINITY;
      listener();
    }),
};
