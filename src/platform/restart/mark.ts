import { keyValue } from '../keyValue';

const MARK = 'IS_RESTART';

export const markRestart = (): Promise<void> => keyValue.write(MARK, 'true').catch(() => {});

/** Whether the app's logic has begun anew while the app stayed open. Tells it once. */
export async function takeRestartMark(): Promise<boolean> {
  const isMarked = (await keyValue.read(MARK).catch(() => null)) !== null;
  if (isMarked) await keyValue.remove(MARK).catch(() => {});
  return isMarked;
}
