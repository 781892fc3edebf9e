import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { downloadPhoto } from '@/platform/photos';
import { share, sharePictureFile } from '@/platform/sharing';
import { type PicturedView, viewPicture } from '@/platform/viewPicture';

interface PictureToShare {
  /** A finished picture from the network. */
  address?: string;
  /** Else what shows in this view (it needs `collapsable={false}`), or on the whole screen. */
  view?: PicturedView | null;
  message?: string;
  /** Asks for the photo library before the screen is drawn, and explains a refusal. */
  needsLibrary?: boolean;
}

/**
 * Shares a picture. Answers whether the customer went through with it, and never rejects: what cannot be drawn is
 * shared by its message alone, where it has one.
 */
export async function sharePicture({ address, view, message, needsLibrary }: PictureToShare): Promise<boolean> {
  if (needsLibrary && !address && !(await PermissionHelpers.checkRequestPhotoLibrary())) return false;
  try {
    const file = await (address ? downloadPhoto(address) : viewPicture(view)).catch(() => null);
    if (file) return await sharePictureFile({ file, message });
    return message && !address ? await share({ message }) : false;
  } catch {
    return false;
  }
}
