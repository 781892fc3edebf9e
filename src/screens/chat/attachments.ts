/*
 * Collects a photo, files from the gallery or the current position, and hands each to the caller's
 * `send` as the content of one message. Backing out on the way sends nothing.
 */
import { ask, tell } from '@/lib/dialogs/dialogs';
import { galleryModalRef } from '@/lib/dialogs/holders';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { PHOTO_QUALITY, shootPhoto } from '@/lib/photos/choosePhotos';
import { GalleryType, ImageHelpers } from '@/lib/photos/imageHelpers';
import { getCurrentLocation, isRefused } from '@/platform/position';
import { withLoading } from '@/state/app/app';
import { type Content, contentOf, type LocalFile } from './slice';

type Send = (content: Content) => void;

/**
 * Holds for one visit to the gallery, which therefore gives at most four messages.
 */
const MOST = 4;

/** One message for each file. It shows at once, and waits like words where it can't be stored yet. */
function sendFiles(files: readonly LocalFile[], send: Send): void {
  for (const file of files) send({ ...contentOf(file, file.uri), file });
}

async function takeAndSend(send: Send): Promise<void> {
  // Leaving without a photo and a camera that fails are the same here.
  const uri = await shootPhoto().catch(() => undefined);
  if (uri) sendFiles([{ uri, name: ImageHelpers.getNameFromPath(uri), type: GalleryType.image }], send);
}

/**
 * The camera opens only from `onGranted`, so without the permission nothing is shot.
 */
export const sendFromCamera = (send: Send) =>
  PermissionHelpers.checkRequestCamera({ onGranted: () => void takeAndSend(send) });

export async function sendFromGallery(send: Send): Promise<void> {
  // Where no gallery is mounted, the ref is empty and the result is undefined, which sends
  // nothing.
  const files = await galleryModalRef.current?.open({ maxFiles: MOST, compressImageQuality: PHOTO_QUALITY });
  if (files) sendFiles(files, send);
}

export async function sendPosition(name: string, send: Send): Promise<void> {
  try {
    // The position is found before the question, so a failure shows up first. It still goes out
    // only after 'send'.
    const location = await withLoading(getCurrentLocation);
    const answer = await ask(
      'MODAL_CONFIRM_SHARE_LOCATION_TITLE',
      { close: 'CLOSE', send: { text: 'SUBMIT', testID: 'btnSendLocation' } },
      { values: { name } },
    );
    if (answer === 'send') send({ location });
  } catch (failure) {
    // A refused permission gets its own explanation; any other failure counts as a position that
    // was not found.
    if (isRefused(failure)) void PermissionHelpers.explainRefusal('location');
    else await tell('GPS_NOT_FOUND');
  }
}
