/*
 * Asks the platform for a permission, decides by a table whether the answer is enough, and
 * explains a refusal in a dialog. The public methods pass a fixed kind and the caller's callbacks
 * to one shared check, which looks up the row for that kind. The same row gives the message if the
 * request fails, so the rule and its explanation stay together.
 */
import type { PlainKey } from '@/lib/translations';
import {
  hasSettingsPage,
  openSettingsPage,
  type Permission,
  type PermissionStatus,
  requestPermission,
} from '@/platform/permissions';
import { ask, tell } from './dialogs';

export { requestStoragePermission } from '@/platform/permissions';

export interface PermissionCallbacks {
  onGranted?: () => void;
  /** Runs once when the dialog that explains the refusal has closed. */
  onCloseNotGranted?: () => void;
}

interface Row {
  /**
   * Statuses that are enough for the app's use; one match suffices.
   */
  counts: readonly PermissionStatus[];
  message: PlainKey;
}

const LIBRARY: Row = { counts: ['granted', 'limited'], message: 'PERMISSION.OPEN_SETTING_LIBRARY_DES' };

/**
 * Typed by Permission, so a new kind does not compile until it has a row here. A limited answer
 * passes for storage but not for the camera.
 */
const ROWS: Record<Permission, Row> = {
  camera: { counts: ['granted'], message: 'PERMISSION.OPEN_SETTING_CAMERA_DES' },
  photoLibrary: LIBRARY,
  gallery: LIBRARY,
  storage: { counts: ['granted', 'limited'], message: 'PERMISSION.WRITE_EXTERNAL_STORAGE_CONTENT' },
  location: { counts: ['granted'], message: 'SERVICE_REQUEST_GPS' },
  microphone: { counts: ['granted', 'limited'], message: 'PERMISSION.MICROPHONE_CONTENT' },
};

async function explainRefusal({ message }: Row): Promise<void> {
  // Without a settings page there is nothing to choose, so the message is only told.
  if (!hasSettingsPage) return tell(message);
  const answer = await ask(message, { later: 'ANSWER.NOT_NOW', settings: 'PERMISSION.OPEN_SETTING' });
  // Any other answer than the settings button ends here without a further step.
  if (answer === 'settings') await openSettingsPage();
}

/**
 * On a refusal the dialog is not awaited: the result is false while it is still open, and
 * onCloseNotGranted follows later. On a grant, onGranted runs before the promise resolves.
 */
async function checkRequest(kind: Permission, { onGranted, onCloseNotGranted }: PermissionCallbacks): Promise<boolean> {
  const row = ROWS[kind];
  // An empty list of statuses counts as a refusal.
  const isGranted = (await requestPermission(kind)).some((status) => row.counts.includes(status));
  if (isGranted) onGranted?.();
  else void explainRefusal(row).then(onCloseNotGranted);
  return isGranted;
}

/** Asks before the app uses a device, and explains why when the customer has refused. */
export class PermissionHelpers {
  /** For a refusal that showed in another way: says what is missing and leads to the settings. */
  static explainRefusal(kind: Permission): Promise<void> {
    return explainRefusal(ROWS[kind]);
  }
  /**
   * The outcome is not returned here, so callers learn of it through the callbacks alone.
   */
  static async checkRequestCamera(callbacks: PermissionCallbacks = {}): Promise<void> {
    await checkRequest('camera', callbacks);
  }
  static checkRequestPhotoLibrary(callbacks: PermissionCallbacks = {}): Promise<boolean> {
    return checkRequest('photoLibrary', callbacks);
  }
  static checkRequestGallery(callbacks: PermissionCallbacks = {}): Promise<boolean> {
    return checkRequest('gallery', callbacks);
  }
  static checkRequestStorage(callbacks: PermissionCallbacks = {}): Promise<boolean> {
    return checkRequest('storage', callbacks);
  }
  static async checkRequestLocation(callbacks: PermissionCallbacks = {}): Promise<void> {
    await checkRequest('location', callbacks);
  }
  static checkRequestMicrophone(callbacks: PermissionCallbacks = {}): Promise<boolean> {
    return checkRequest('microphone', callbacks);
  }
}
