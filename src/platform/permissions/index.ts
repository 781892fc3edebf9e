import { type Permission as AndroidPermission, Linking, PermissionsAndroid, Platform } from 'react-native';

/** `gallery`: the app itself shows what is in the photo library. */
export type Permission = 'camera' | 'photoLibrary' | 'gallery' | 'storage' | 'location' | 'microphone';
export type PermissionStatus = 'granted' | 'limited' | 'denied';

const {
  ACCESS_COARSE_LOCATION,
  ACCESS_FINE_LOCATION,
  BLUETOOTH_CONNECT,
  CAMERA,
  RECORD_AUDIO,
  WRITE_EXTERNAL_STORAGE,
} = PermissionsAndroid.PERMISSIONS;

/** From here on Android lets every app add its own pictures, and refuses the old permission to all. */
const FREE_TO_SAVE_SINCE = 30;
/** From here on Android keeps Bluetooth headsets from apps without this permission. */
const HEADSETS_GUARDED_SINCE = 31;

/** The last one is needed. The others are requested with it, and the app works without them. */
const androidPermissions = (kind: Permission): AndroidPermission[] => {
  switch (kind) {
    case 'camera':
      return [CAMERA];
    // The system's own dialog chooses photos and videos, and gives the app only these.
    case 'photoLibrary':
    case 'gallery':
      return [];
    case 'storage':
      return Number(Platform.Version) < FREE_TO_SAVE_SINCE ? [WRITE_EXTERNAL_STORAGE] : [];
    // Without the second, the question for the first is not shown.
    case 'location':
      return [ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION];
    case 'microphone':
      return Number(Platform.Version) < HEADSETS_GUARDED_SINCE ? [RECORD_AUDIO] : [BLUETOOTH_CONNECT, RECORD_AUDIO];
  }
};

interface Answer {
  granted: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}
const photos = async (): Promise<Answer> => (await import('expo-image-picker')).requestMediaLibraryPermissionsAsync();

const IOS: Record<Permission, () => Promise<Answer>> = {
  camera: async () => (await import('expo-image-picker')).requestCameraPermissionsAsync(),
  photoLibrary: photos,
  gallery: photos,
  storage: photos,
  location: async () => (await import('expo-location')).requestForegroundPermissionsAsync(),
  microphone: async () => (await import('expo-audio')).requestRecordingPermissionsAsync(),
};

/** Asks the customer where the system still lets us, and answers with what it says of each permission of the kind. */
export async function requestPermission(kind: Permission): Promise<PermissionStatus[]> {
  if (Platform.OS === 'android') {
    const wanted = androidPermissions(kind);
    const needed = wanted.at(-1);
    // Customers who have shared an approximate location are not asked for more.
    if (!needed || (await PermissionsAndroid.check(needed))) return ['granted'];
    const answers = await PermissionsAndroid.requestMultiple(wanted);
    return [answers[needed] === PermissionsAndroid.RESULTS.GRANTED ? 'granted' : 'denied'];
  }
  const answer = await IOS[kind]();
  if (answer.accessPrivileges === 'limited') return ['limited'];
  return [answer.granted ? 'granted' : 'denied'];
}

/** Whether pictures can be written to the phone's storage. */
export async function requestStoragePermission(): Promise<boolean> {
  if (Platform.OS !== 'android' || Platform.Version >= FREE_TO_SAVE_SINCE) return true;
  try {
    const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE, {
      title: 'Image Download Permission',
      message: 'Your permission is required to save images to your device',
      buttonNegative: 'Cancel',
      buttonPositive: 'OK',
    });
    return answer === PermissionsAndroid.RESULTS.GRANTED;
  } catch {
    return false;
  }
}

/** Whether the app has a page in the system's settings. */
export const hasSettingsPage: boolean = true;
export const openSettingsPage = (): Promise<void> => Linking.openSettings();
