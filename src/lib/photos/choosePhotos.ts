import { tell } from '@/lib/dialogs/dialogs';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { translate } from '@/lib/translations';
import { pickPhotos } from '@/platform/photos';

export const sayMost = (max: number): void => ToastHelpers.show({ message: translate('PHOTOS.MOST', { max }) });

/** Photos from the album, as many as there is room for. What is left out is told. */
export async function choosePhotos(limit: number, quality: number): Promise<string[]> {
  const picked = await pickPhotos({ limit, quality });
  const fitting = picked.slice(0, limit || undefined);
  const photos = fitting.filter(Boolean);
  if (fitting.length < picked.length) sayMost(limit);
  const count = fitting.length - photos.length;
  if (count > 0) void tell('NUMBER_OF_UPLOAD_FAIL', { values: { count } });
  return photos;
}
