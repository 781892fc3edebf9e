import { ask } from '@/lib/dialogs/dialogs';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { chooseFace } from '@/lib/photos/choosePhotos';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import type { PlainKey } from '@/lib/translations';

/** A face, from the album or the camera. */
export async function askForFace(words: PlainKey, onChoose: (uri: string) => void): Promise<void> {
  const take = async (get: () => Promise<string | undefined>) => {
    // Leaving without a photo and a picker that fails are the same to who asked.
    const path = await get().catch(() => undefined);
    if (path) onChoose(ImageHelpers.convertPathToUri(path));
  };
  const way = await ask(words, { album: 'ALBUM', camera: 'TAKE_A_PHOTO' });
  if (way === 'camera') {
    await PermissionHelpers.checkRequestCamera({ onGranted: () => void take(() => chooseFace(way)) });
  } else if (way === 'album') {
    await PermissionHelpers.checkRequestPhotoLibrary({ onGranted: () => void take(() => chooseFace(way)) });
  }
}
