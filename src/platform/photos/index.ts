import type { ImagePickerOptions } from 'expo-image-picker';
import { AppState, Platform } from 'react-native';
import { keyValue } from '../keyValue';
import { within } from '../network/within';
import { randomId } from '../random/id';
import { forgetPlace } from './forgetPlace';
import type { LibraryItem, LibraryPage, Resize, ResizedPicture } from './types';

export type * from './types';

const PATIENCE = 30_000;

// Each kit is loaded when it is first used: nobody needs photos at the start.
const picker = () => import('expo-image-picker');
const library = () => import('expo-media-library/legacy');
const manipulator = () => import('expo-image-manipulator');
const files = () => import('expo-file-system');

/**
 * The album, for several photos; none when the customer leaves without one. Empty texts stand for those that can't be read,
 * and more may come than there is room for: `choosePhotos` says so.
 */
export async function pickPhotos({ limit, quality }: { limit: number; quality: number }): Promise<string[]> {
  const answer = await (await picker()).launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: true,
    selectionLimit: limit,
    orderedSelection: true,
    quality: 1,
  });
  const photos: string[] = [];
  // One at a time: a phone's memory holds few photos in full size. Older phones don't keep to the limit.
  for (const { uri } of answer.assets ?? [])
    photos.push(limit && photos.length >= limit ? '' : await compressPhoto(uri, quality).catch(() => ''));
  return photos;
}

const CAMERA_MARK = 'IS_CAMERA_OPEN';

async function openCamera(options: ImagePickerOptions) {
  const { launchCameraAsync } = await picker();
  await keyValue.write(CAMERA_MARK, 'true').catch(() => {});
  try {
    return await launchCameraAsync(options);
  } finally {
    void keyValue.remove(CAMERA_MARK).catch(() => {});
  }
}

/**
 * Android may end the app while its camera is open. At the next start, this puts the photo into the phone's album. Returns
 * whether there was one.
 */
export async function saveLostPhoto(): Promise<boolean> {
  if (Platform.OS !== 'android' || !(await keyValue.read(CAMERA_MARK))) return false;
  await keyValue.remove(CAMERA_MARK);
  const result = await (await picker()).getPendingResultAsync();
  const [photo] = (result && 'assets' in result && result.assets) || [];
  if (photo) await savePhoto(photo.uri);
  return Boolean(photo);
}

/** The same from the camera. */
export async function takePhoto({ quality }: { quality: number }): Promise<string | undefined> {
  const { assets } = await openCamera({ mediaTypes: ['images'], quality: 1 });
  return assets?.[0] && compressPhoto(assets[0].uri, quality).catch(() => '');
}

const FACE = 1080;

/** One for a round frame: the customer chooses which part of it shows. */
export async function pickFace(from: 'album' | 'camera', quality: number): Promise<string | undefined> {
  const launch = from === 'camera' ? openCamera : (await picker()).launchImageLibraryAsync;
  const { assets } = await launch({ mediaTypes: ['images'], allowsEditing: true, aspect: [1, 1], quality: 1 });
  const [photo] = assets ?? [];
  if (!photo) return undefined;
  const size = Math.min(FACE, photo.width);
  return resizePhoto({ uri: photo.uri, width: size, height: size, format: 'JPEG', quality }).then(
    ({ uri }) => uri,
    () => '',
  );
}

/** Whether the app shows the library itself; else the system's own dialog chooses, and needs no permission. */
export const hasLibrary: boolean = Platform.OS === 'ios';

/** Photos and videos together, from the system's own dialog. */
export async function chooseFiles(limit = 0): Promise<LibraryItem[]> {
  const answer = await (await picker()).launchImageLibraryAsync({
    mediaTypes: ['images', 'videos'],
    allowsMultipleSelection: true,
    selectionLimit: limit,
    quality: 1,
  });
  return (answer.assets ?? []).map(({ uri, type, fileName, fileSize, width, height, duration }) => ({
    id: uri,
    kind: type ?? 'image',
    uri,
    name: fileName ?? '',
    fileSize: fileSize ?? 0,
    width,
    height,
    duration: (duration ?? 0) / 1000,
  }));
}

export async function readLibrary(kind: 'Photos' | 'Videos', first: number, after?: string): Promise<LibraryPage> {
  const { getAssetsAsync } = await library();
  const page = await getAssetsAsync({ first, after, mediaType: kind === 'Videos' ? 'video' : 'photo' });
  const items = page.assets.map(({ id, mediaType, uri, filename, width, height, duration }) => ({
    id,
    kind: mediaType,
    uri,
    name: filename,
    fileSize: 0,
    width,
    height,
    duration,
  }));
  return { items, cursor: page.endCursor, hasMore: page.hasNextPage };
}

/** Calls back when the library may hold something else: after a visit to another app, or when more photos were allowed. */
export function onLibraryChange(listener: () => void): () => void {
  const returns = AppState.addEventListener('change', (state) => state === 'active' && listener());
  let changes: { remove(): void } | undefined;
  let hasEnded = false;
  if (Platform.OS === 'ios') {
    void library().then(({ addListener }) => {
      if (!hasEnded) changes = addListener(listener);
    });
  }
  return () => {
    hasEnded = true;
    returns.remove();
    changes?.remove();
  };
}

/** An item of the library as a file that can be read and sent, with its size. */
export async function openItem(item: LibraryItem): Promise<LibraryItem> {
  if (!hasLibrary) return item;
  const { getAssetInfoAsync } = await library();
  const { localUri } = await getAssetInfoAsync(item.id);
  // iPhones add settings to the address of a video: …/IMG_1.MOV#YnBsaXN0.
  const [uri = item.uri] = localUri?.split('#') ?? [];
  const { File } = await files();
  return { ...item, uri, fileSize: new File(uri).size };
}

/** Bytes */
export async function sizeOfFile(uri: string): Promise<number> {
  const { File } = await files();
  return new File(uri).size;
}

export async function savePhoto(uri: string): Promise<void> {
  if (Platform.OS === 'ios') return (await library()).saveToLibraryAsync(uri);
  // On Android 11 and 12 the older way wants a permission that saving no longer needs.
  await (await import('expo-media-library')).Asset.create(uri);
}

/** A picture that the app has drawn, as a temporary file. */
export async function writePhoto(bytes: Uint8Array<ArrayBuffer>): Promise<string> {
  const { File, Paths } = await files();
  const file = new File(Paths.cache, `picture-${Date.now()}.png`);
  await file.write(bytes);
  return file.uri;
}

/** Brings a picture from the network into a temporary file. */
export async function downloadPhoto(address: string): Promise<string> {
  const { File, Paths } = await files();
  const file = new File(Paths.cache, `picture-${Date.now()}.png`);
  return (await within(PATIENCE, () => File.downloadFileAsync(address, file))).uri;
}

export async function resizePhoto({ uri, width, height, format, quality }: Resize): Promise<ResizedPicture> {
  const { ImageManipulator, SaveFormat } = await manipulator();
  const original = await ImageManipulator.manipulate(uri).renderAsync();
  const scale = Math.min(width / original.width, height / original.height);
  const resized = await ImageManipulator.manipulate(original)
    .resize({ width: Math.round(original.width * scale), height: Math.round(original.height * scale) })
    .renderAsync();
  return resized.saveAsync({ format: SaveFormat[format], compress: quality });
}

/**
 * The picture drawn anew, without what the file tells beside it: where the phone was, above all. Every photo that leaves
 * the phone has gone through here.
 */
export async function compressPhoto(uri: string, quality: number): Promise<string> {
  const { ImageManipulator, SaveFormat } = await manipulator();
  const picture = await ImageManipulator.manipulate(uri).renderAsync();
  return (await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality })).uri;
}

/** Videos are sent as they are, but for the place where they were made. */
export async function compressVideo(uri: string): Promise<string> {
  const { File, Paths } = await files();
  const copy = new File(Paths.cache, `video-${randomId()}.${uri.split('.').at(-1)}`);
  await new File(uri).copy(copy);
  const film = copy.open();
  await forgetPlace(film).finally(() => film.close());
  return copy.uri;
}
