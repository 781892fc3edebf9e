import { within } from '../network/within';
import type { LibraryItem, LibraryPage, Resize, ResizedPicture } from './types';

export type * from './types';

const PATIENCE = 30_000;

/** The browser's file chooser; none when the customer leaves without a file. */
function choose(accept: string, options: { multiple?: boolean; capture?: string } = {}): Promise<File[]> {
  return new Promise((resolve) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple: options.multiple });
    if (options.capture) input.setAttribute('capture', options.capture);
    input.addEventListener('change', () => resolve([...(input.files ?? [])]));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });
}

/** An empty text for what the browser can't read as a photo. */
const compressFile = (file: File, quality: number): Promise<string> =>
  compressPhoto(URL.createObjectURL(file), quality).catch(() => '');

async function draw(uri: string, box?: { width: number; height: number }) {
  const image = new Image();
  image.src = uri;
  await image.decode();
  const scale = box ? Math.min(box.width / image.naturalWidth, box.height / image.naturalHeight) : 1;
  const width = Math.round(image.naturalWidth * scale);
  const height = Math.round(image.naturalHeight * scale);
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')?.drawImage(image, 0, 0, width, height);
  const save = (type: string, quality: number) =>
    new Promise<string>((resolve, reject) => {
      const finish = (blob: Blob | null) =>
        blob ? resolve(URL.createObjectURL(blob)) : reject(new Error('The picture could not be written'));
      canvas.toBlob(finish, type, quality);
    });
  return { width, height, save };
}

export const compressPhoto = async (uri: string, quality: number): Promise<string> =>
  (await draw(uri)).save('image/jpeg', quality);

export async function resizePhoto({ uri, width, height, format, quality }: Resize): Promise<ResizedPicture> {
  const picture = await draw(uri, { width, height });
  const address = await picture.save(`image/${format.toLowerCase()}`, quality);
  return { uri: address, width: picture.width, height: picture.height };
}

/** Videos are sent as they are, unless there is nothing in them. */
export async function compressVideo(uri: string): Promise<string> {
  if ((await sizeOfFile(uri)) === 0) throw new Error('The video is empty');
  return uri;
}

export async function pickPhotos({ limit, quality }: { limit: number; quality: number }): Promise<string[]> {
  const chosen = await choose('image/*', { multiple: limit !== 1 });
  return Promise.all(chosen.map((file) => compressFile(file, quality)));
}

export async function takePhoto({ quality }: { quality: number }): Promise<string | undefined> {
  const [file] = await choose('image/*', { capture: 'environment' });
  return file && compressFile(file, quality);
}

/** Browsers keep a page while it takes a photo. */
export const saveLostPhoto = async (): Promise<boolean> => false;

export const pickFace = async (from: 'album' | 'camera', quality: number): Promise<string | undefined> =>
  from === 'camera' ? takePhoto({ quality }) : (await pickPhotos({ limit: 1, quality }))[0];

/** Whether the app shows the library itself; else the system's own dialog chooses, and needs no permission. */
export const hasLibrary: boolean = false;

function measure(file: File): Promise<LibraryItem> {
  const uri = URL.createObjectURL(file);
  const item = {
    id: uri,
    kind: file.type,
    uri,
    name: file.name,
    fileSize: file.size,
    width: 0,
    height: 0,
    duration: 0,
  };
  return new Promise((resolve) => {
    const fail = () => resolve(item);
    if (file.type.startsWith('video')) {
      const video = document.createElement('video');
      video.onloadedmetadata = () =>
        resolve({ ...item, width: video.videoWidth, height: video.videoHeight, duration: video.duration });
      video.onerror = fail;
      video.src = uri;
    } else {
      const image = new Image();
      image.onload = () => resolve({ ...item, width: image.naturalWidth, height: image.naturalHeight });
      image.onerror = fail;
      image.src = uri;
    }
  });
}
export const chooseFiles = async (_limit = 0): Promise<LibraryItem[]> =>
  Promise.all((await choose('image/*,video/*', { multiple: true })).map(measure));

export const readLibrary = async (
  _kind: 'Photos' | 'Videos',
  _first: number,
  _after?: string,
): Promise<LibraryPage> => ({ items: [], hasMore: false });
export const onLibraryChange =
  (_listener: () => void): (() => void) =>
  () => {};
export const openItem = async (item: LibraryItem): Promise<LibraryItem> => item;

/** Bytes */
export const sizeOfFile = async (uri: string): Promise<number> => (await (await fetch(uri)).blob()).size;

/** Brings a picture from the network into an address of this page. */
export const downloadPhoto = (address: string): Promise<string> =>
  within(PATIENCE, async (signal) => {
    const response = await fetch(address, { signal });
    if (!response.ok) throw new Error(`Download failed: ${response.status}`);
    return URL.createObjectURL(await response.blob());
  });

/** A picture that the app has drawn, as an address of this page. */
export const writePhoto = async (bytes: Uint8Array<ArrayBuffer>): Promise<string> =>
  URL.createObjectURL(new Blob([bytes], { type: 'image/png' }));

/** The browser saves into its downloads. */
export async function savePhoto(uri: string): Promise<void> {
  const link = Object.assign(document.createElement('a'), { href: uri, download: 'vindaro.png' });
  link.click();
}
