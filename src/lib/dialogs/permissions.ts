import type { TextKey } from '@/lib/translations';
import {
  hasSettingsPage,
  openSettingsPage,
  type Permission,
  type PermissionStatus,
  requestPermission,
} from '@/platform/permissions';
import { Alert, AlertHolder } from './holders';

export { requestStoragePermission } from '@/platform/permissions';

export interface PermissionCallbacks {
  onGranted?: () => void;
  /** Runs once when the dialog that explains the refusal has closed. */
  onCloseNotGranted?: () => void;
}

interface Row {
  counts: readonly PermissionStatus[];
  title: TextKey;
  message: TextKey;
  isSheet?: boolean;
}

const ROWS: Record<Permission, Row> = {
  camera: {
    counts: ['granted'],
    title: 'DIALOG_TITLE_INFORMATION',
    message: 'PERMISSION.OPEN_SETTING_CAMERA_DES',
  },
  photoLibrary: {
    counts: ['granted', 'limited'],
    title: 'DIALOG_TITLE_INFORMATION',
    message: 'PERMISSION.OPEN_SETTING_LIBRARY_DES',
  },
  storage: {
    counts: ['granted', 'limited'],
    title: 'PERMISSION.WRITE_EXTERNAL_STORAGE_TITLE',
    message: 'PERMISSION.WRITE_EXTERNAL_STORAGE_CONTENT',
  },
  location: { counts: ['granted'], title: 'DIALOG_TITLE_INFORMATION', message: 'SERVICE_REQUEST_GPS' },
  microphone: {
    counts: ['granted', 'limited'],
    title: 'DIALOG_TITLE_INFORMATION',
    message: 'PERMISSION.MICROPHONE_CONTENT',
    isSheet: true,
  },
};

function explainRefusal({ title, message, isSheet }: Row, onClose?: () => void): void {
  const actions: { text: TextKey; style?: 'cancel'; onPress?: () => void }[] = [{ text: 'CLOSE', style: 'cancel' }];
  if (hasSettingsPage) actions.push({ text: 'PERMISSION.OPEN_SETTING', onPress: openSettingsPage });
  if (isSheet) {
    Alert.alert.open({
      title: (t) => t(title),
      message: (t) => t(message),
      actions: actions.map((action) => ({ ...action, text: (t) => t(action.text) })),
      onClose,
    });
  } else {
    AlertHolder.alert?.open({ title, message, actions, onClose }, true);
  }
}

async function checkRequest(kind: Permission, { onGranted, onCloseNotGranted }: PermissionCallbacks): Promise<boolean> {
  const row = ROWS[kind];
  const isGranted = (await requestPermission(kind)).some((status) => row.counts.includes(status));
  if (isGranted) onGranted?.();
  else explainRefusal(row, onCloseNotGranted);
  return isGranted;
}

/** Asks before the app uses a device, and explains why when the customer has refused. */
export class PermissionHelpers {
  /** For a refusal that showed in another way: says what is missing and leads to the settings. */
  static explainRefusal(kind: Permission): void {
    explainRefusal(ROWS[kind]);
  }
  static async checkRequestCamera(callbacks: PermissionCallbacks = {}): Promise<void> {
    await checkRequest('camera', callbacks);
  }
  static async checkRequestPhotoLibrary(callbacks: PermissionCallbacks = {}): Promise<void> {
    await checkRequest('photoLibrary', callbacks);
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
