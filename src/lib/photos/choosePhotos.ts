import { tell } from '@/lib/dialogs/dialogs';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { translate } from '@/lib/translations';
import { pickFace, pickPhotos, saveLostPhoto, takePhoto } from '@/platform/photos';

/** From 0 to 1: enough for a phone's screen. */
export const PHOTO_QUALITY = 0.3;

export const sayMost = (max: number): void => ToastHelpers.show({ message: translate('PHOTOS.MOST', { max }) });

/** What can't be read as a photo never will be: the customer is not asked to try again. */
function readable(files: readonly string[]): string[] {
  const photos = files.filter(Boolean);
  const count = files.length - photos.length;
  if (count > 0) void tell('PHOTOS.ONLY', { values: { count } });
  return photos;
}

/** Photos from the album, as many as there is room for. What is left out is told. */
export async function choosePhotos(limit: number): Promise<string[]> {
  const picked = await pickPhotos({ limit, quality: PHOTO_QUALITY });
  const fitting = picked.slice(0, limit || undefined);
  if (fitting.length < picked.length) sayMost(limit);
  return readable(fitting);
}

const readOne = (photo: string | undefined) => (photo === undefined ? undefined : readable([photo])[0]);

/** One from the camera; nothing when the customer leaves without it. */
export const shootPhoto = async (): Promise<string | undefined> => readOne(await takePhoto({ quality: PHOTO_QUALITY }));

/** Shows where to find a photo that Android returned only after restarting the app, see `saveLostPhoto`. */
export const findLostPhoto = async (): Promise<void> => {
  if (await saveLostPhoto()) void tell('PHOTOS.SAVED');
};

/** One of somebody, cut to what shows of it. */
export const chooseFace = async (from: 'album' | 'camera'): Promise<string | undefined> =>
  readOne(await pickFace(from, PHOTO_QUALITY));
