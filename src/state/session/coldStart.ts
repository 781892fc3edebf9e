import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { saveUserInfoToGlobal, setCountryCodeToGlobal, setLocaleGlobal } from '@/lib/globals';
import { network } from '@/platform/network';
import { persistor, store } from '@/state/store';
import { endLeftSession } from './leftSession';

/** Brings back what the last run left: the saved state, and who is signed in where. Before the first backend call. */
export async function restoreSession(): Promise<void> {
  const [{ token = null }] = await Promise.all([getRemoteConfigSetting(), persistor.restoreState()]);
  const { app, auth } = store.getState();
  setCountryCodeToGlobal(app.isoCode);
  setLocaleGlobal(app.locale);
  saveSupportCityToGlobal(app.cites);
  if (auth.userToken) saveUserInfoToGlobal({ token, userId: auth.userToken.userId });
  network.subscribe((isConnected) => {
    if (isConnected !== false) void endLeftSession();
  });
}
