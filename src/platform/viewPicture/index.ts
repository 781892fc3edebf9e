import type { PicturedView } from './types';

export type { PicturedView } from './types';

/** What shows in a view, or on the whole screen, as a temporary PNG file. Rejects when it cannot be drawn. */
export async function viewPicture(view?: PicturedView | null): Promise<string> {
  const { captureRef, captureScreen } = await import('react-native-view-shot');
  const file = await (view ? captureRef(view) : captureScreen());
  // iPhones answer with a bare path.
  return file.startsWith('/') ? `file://${file}` : file;
}
