import { reloadAppAsync } from 'expo';

/** Starts the app's logic afresh, with what was saved. */
export const restartApp = (): Promise<void> => reloadAppAsync('restart');
