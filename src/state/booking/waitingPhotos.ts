import { tell } from '@/lib/dialogs/dialogs';
import { uploadFile } from '@/lib/photos/uploads';
import type { UploadFile } from '@/platform/storage';
import { slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

export interface WaitingPhoto extends UploadFile {
  /** What it shows, as its file is named. */
  of: string;
  hasFailed: boolean;
}

interface WaitingPhotos {
  /** The newest first. */
  all: readonly WaitingPhoto[];
}

declare module '@/state/slice' {
  interface RootState {
    waitingPhotos?: WaitingPhotos;
  }
}

/** Furniture and rooms. */
const OF_HOMES = 'home-moving/furniture';

/** Photos of the booking that are not stored yet. They wait for another try, on whichever step the customer is. */
export const waitingPhotos = slice('waitingPhotos', { of: 'booking', saved: false }, { all: [] } as WaitingPhotos, {
  setAll: 'all',
});

export const dropPhoto =
  ({ uri }: UploadFile): AppThunk =>
  (dispatch, getState) => {
    const { all } = waitingPhotos.read(getState());
    dispatch(waitingPhotos.actions.setAll(all.filter((other) => other.uri !== uri)));
  };

/** Those that are on their way belong to something that the booking no longer has. */
export const dropAllPhotos = () => waitingPhotos.actions.setAll([]);

/** False when it has to wait. One that was taken away meanwhile, or with its booking, is not missed. */
const store =
  (photo: WaitingPhoto, onStored: (address: string) => unknown): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const address = await uploadFile(photo, OF_HOMES);
    const { all } = waitingPhotos.read(getState());
    if (!all.some(({ uri }) => uri === photo.uri)) return true;
    if (address) {
      dispatch(dropPhoto(photo));
      onStored(address);
    } else {
      const mark = (other: WaitingPhoto) => (other.uri === photo.uri ? { ...other, hasFailed: true } : other);
      dispatch(waitingPhotos.actions.setAll(all.map(mark)));
    }
    return Boolean(address);
  };

/** Each is handed over once it is stored; the customer reads how many are not. */
export const storePhotos =
  (photos: readonly WaitingPhoto[], onStored: (address: string) => unknown): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const uris = new Set(photos.map(({ uri }) => uri));
    const others = waitingPhotos.read(getState()).all.filter(({ uri }) => !uris.has(uri));
    dispatch(waitingPhotos.actions.setAll([...photos.map((photo) => ({ ...photo, hasFailed: false })), ...others]));
    const areStored = await Promise.all(photos.map((photo) => dispatch(store(photo, onStored))));
    const count = areStored.filter((isStored) => !isStored).length;
    if (count > 0) await tell('NUMBER_OF_UPLOAD_FAIL', { values: { count } });
  };
