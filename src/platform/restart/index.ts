import { reloadAppAsync } from 'expo';
import { markRestart } from './mark';

/** Starts the app's logic afresh, with what was saved. */
export async function restartApp(): Promise<void> {
  await markRestart();
  await reloadAppAsync('restart');
}
