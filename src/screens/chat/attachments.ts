import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { type GalleryFile, galleryModalRef } from '@/lib/dialogs/holders';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { GalleryType, ImageHelpers } from '@/lib/photos/imageHelpers';
import { uploadFile } from '@/lib/photos/uploads';
import { takePhoto } from '@/platform/photos';
import { getCurrentLocation, isRefused } from '@/platform/position';
import { randomId } from '@/platform/random/id';
import { withLoading } from '@/state/app/app';
import type { Content } from './slice';

type File = Pick<GalleryFile, 'uri' | 'name' | 'type'> & { duration?: number };
type Send = (content: Content) => void;

const QUALITY = 0.3;
const MOST = 4;

async function upload({ uri, name, type, duration = 0 }: File): Promise<Content | undefined> {
  const { AWS3: storage } = await getRemoteConfigSetting();
  if (!storage) return undefined;
  const stored = { ...storage, keyPrefix: `${storage.keyPrefix}asker-chat/` };
  const link = await uploadFile({ uri, type, name: `${randomId()}-${name}` }, stored).catch(() => undefined);
  if (!link) return undefined;
  if (type === GalleryType.image) return { image: link };
  return { video: link, videoSummary: { link, duration: Math.ceil(duration) } };
}

/** One message for each file. Those that could not be stored are told of, the others are sent. */
async function sendFiles(files: readonly File[], send: Send): Promise<void> {
  const contents = await withLoading(() => Promise.all(files.map(upload)));
  for (const content of contents) if (content) send(content);
  const count = contents.filter((content) => !content).length;
  if (count > 0) await tell('NUMBER_OF_UPLOAD_FAIL', { values: { count } });
}

async function takeAndSend(send: Send): Promise<void> {
  // Leaving without a photo and a camera that fails are the same here.
  const uri = await takePhoto({ quality: QUALITY }).catch(() => undefined);
  if (uri) await sendFiles([{ uri, name: ImageHelpers.getNameFromPath(uri), type: GalleryType.image }], send);
}

export const sendFromCamera = (send: Send) =>
  PermissionHelpers.checkRequestCamera({ onGranted: () => void takeAndSend(send) });

export async function sendFromGallery(send: Send): Promise<void> {
  const files = await galleryModalRef.current?.open({ maxFiles: MOST, compressImageQuality: QUALITY });
  if (files?.length) await sendFiles(files, send);
}

export async function sendPosition(name: string, send: Send): Promise<void> {
  try {
    const location = await withLoading(getCurrentLocation);
    const answer = await ask(
      'MODAL_CONFIRM_SHARE_LOCATION_TITLE',
      { close: 'CLOSE', send: { text: 'SUBMIT', testID: 'btnSendLocation' } },
      { values: { name } },
    );
    if (answer === 'send') send({ location });
  } catch (failure) {
    if (isRefused(failure)) PermissionHelpers.explainRefusal('location');
    else await tell('GPS_NOT_FOUND');
  }
}
