import { Platform } from 'react-native';
import { tell } from '@/lib/dialogs/dialogs';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { compressPhoto, compressVideo, downloadPhoto, savePhoto } from '@/platform/photos';
import { GallerySettings } from '../constants/account.ts';

export const GalleryType = { video: 'video/mp4', image: 'image/png' } as const;
export type GalleryKind = (typeof GalleryType)[keyof typeof GalleryType];

export interface ImageSource {
  uri: string;
}

const LOCAL = 'file://';
// The system's and the browser's own addresses of a file; a scheme in front would break them.
const HAS_SCHEME = /^(blob|data|content|ph):/i;

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** Every picture address in a record, depth first. */
function findPictures(data: unknown): ImageSource[] {
  if (!isRecord(data)) return [];
  return Object.entries(data).flatMap(([name, value]) => {
    const isPicture = (name === 'image' || name === 'imageUrl') && typeof value === 'string';
    if (isPicture) return value ? [{ uri: value }] : [];
    return findPictures(value);
  });
}

/** What the app does with pictures besides showing them. */
export class ImageHelpers {
  static async preload(sources: readonly ImageSource[]): Promise<void> {
    const { Image } = await import('expo-image');
    await Image.prefetch(sources.map(({ uri }) => uri));
  }

  static isImageLocal(path?: string | null): boolean {
    return Boolean(path?.startsWith(LOCAL));
  }

  static convertPathToUri(path: string): string {
    return ImageHelpers.isImageLocal(path) || HAS_SCHEME.test(path) ? path : LOCAL + path;
  }

  /** Loads the pictures of a server record before a screen needs them. */
  static preLoadDataImage(data: unknown): void {
    const sources = findPictures(data);
    if (sources.length > 0) ImageHelpers.preload(sources).catch(() => {});
  }

  /** Tells the customer how it went, and the caller whether the picture is there. */
  static async saveImageToPhotoLibrary(path?: string): Promise<boolean> {
    if (!path) return false;
    if (Platform.OS === 'android' && !(await PermissionHelpers.checkRequestStorage())) return false;
    if (!(await PermissionHelpers.checkRequestPhotoLibrary())) return false;
    try {
      await savePhoto(/^https?:/i.test(path) ? await downloadPhoto(path) : path);
      void tell('SAVE_IMAGE_SUCCESS');
      return true;
    } catch {
      void tell('ERROR_TRY_AGAIN');
      return false;
    }
  }

  static getNameFromPath(path?: string): string {
    return path?.split('/').at(-1) ?? '';
  }

  /** The address of a smaller file; an empty text when there is none. */
  static async compress({
    type,
    uri,
    quality = GallerySettings.compressImageQualityDefault,
  }: {
    type: GalleryKind;
    uri?: string;
    quality?: number;
  }): Promise<string> {
    if (!uri) return '';
    return type === GalleryType.video ? compressVideo(uri) : compressPhoto(uri, quality);
  }
}
