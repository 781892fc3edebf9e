/*
 * Reads configuration through Firebase and passes on its update notices, loading the kit when
 * first needed. Without the kit the export is undefined, and the importing module takes its other
 * service.
 */
import { hasKit } from '../kits';
import type { ConfigService } from './types';

const TIMEOUT = 10_000;

const load = () => import('@react-native-firebase/remote-config');

const service: ConfigService = {
  async read(minimumFetchIntervalMillis) {
    const { fetchAndActivate, getAll, getRemoteConfig } = await load();
    const config = getRemoteConfig();
    // Set before the fetch, which goes by these limits.
    config.settings = { minimumFetchIntervalMillis, fetchTimeoutMillis: TIMEOUT };
    await fetchAndActivate(config);
    return Object.fromEntries(Object.entries(getAll(config)).map(([name, value]) => [name, value.asString()]));
  },
  onUpdate(listener) {
    let isOver = false;
    let stop = () => {};
    load()
      .then(({ getRemoteConfig, onConfigUpdate }) => {
        // The listener may be ended while the kit still loads; registering then would leave nobody
        // to stop it.
        if (!isOver) {
          stop = onConfigUpdate(getRemoteConfig(), { next: listener, error: () => {}, complete: () => {} });
        }
      })
      .catch(() => {});
    return () => {
      isOver = true;
      stop();
    };
  },
};

export const firebase = hasKit('FIREBASE') ? service : undefined;
