import { ImageHelpers } from '@/lib/photos/imageHelpers';
import { fromBase64 } from '@/lib/tools/base64';
import { writePhoto } from '@/platform/photos';

/** Into the customer's photos, where a bank's app reads it: from its address, or as it was drawn. */
export async function saveCode(picture: string | undefined): Promise<boolean> {
  if (!picture) return false;
  return ImageHelpers.saveImageToPhotoLibrary(
    /^https?:/i.test(picture) ? picture : await writePhoto(new Uint8Array(fromBase64(picture))),
  );
}
