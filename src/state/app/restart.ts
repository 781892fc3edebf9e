import { restartApp } from '@/platform/restart';
import { persistor } from '@/state/store';

/** Starts the app afresh with the state as it is now. */
export async function restart(): Promise<void> {
  await persistor.flush();
  await restartApp();
}
