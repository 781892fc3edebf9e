import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { network } from '@/platform/network';
import { restoreDraftsWithPages } from '@/state/booking/otherDrafts';
import { persistor, store } from '@/state/store';
import { endLeftSession } from './leftSession';

/** Brings back what the last run left: the saved state, and who is signed in where. Before the first backend call. */
export async function restoreSession(): Promise<void> {
  await Promise.all([getRemoteConfigSetting(), persistor.restoreState()]);
  setCountryCodeToGlobal(store.getState().app.isoCode);
  store.dispatch(restoreDraftsWithPages());
  network.subscribe((isConnected) => {
    if (isConnected !== false) void endLeftSession();
  });
}
