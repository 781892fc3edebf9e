import * as Updates from 'expo-updates';
import { AppState } from 'react-native';
import { markRestart } from '../restart/mark';

/**
 * Looks for a newer script at each return to the foreground, and installs a fetched one at the next: nobody is torn out of
 * what they are doing. Only builds with an address and a certificate to check against have updates.
 */
export function followScriptUpdates(beforeInstall: () => Promise<void>): () => void {
  if (!Updates.isEnabled) return () => {};
  let isFetched = false;
  const subscription = AppState.addEventListener('change', async (phase) => {
    if (phase !== 'active') return;
    try {
      if (isFetched) {
        await beforeInstall();
        await markRestart();
        await Updates.reloadAsync();
      } else if ((await Updates.checkForUpdateAsync()).isAvailable) {
        isFetched = (await Updates.fetchUpdateAsync()).isNew;
      }
    } catch {
      // The script of the moment goes on; the next return asks again.
    }
  });
  return () => subscription.remove();
}
