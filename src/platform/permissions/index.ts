import { type Permission as AndroidPermission, Linking, PermissionsAndroid, Platform } from 'react-native';

/** `gallery`: the app itself shows what is in the photo library. */
export type Permission = 'camera' | 'photoLibrary' | 'gallery' | 'storage' | 'location' | 'microphone';
export type PermissionStatus = 'granted' | 'limited' | 'denied';

const {
  ACCESS_COARSE_LOCATION,
  ACCESS_FINE_LOCATION,
  CAMERA,
  READ_EXTERNAL_STORAGE,
  READ_MEDIA_IMAGES,
  READ_MEDIA_VIDEO,
  READ_MEDIA_VISUAL_USER_SELECTED,
  RECORD_AUDIO,
  WRITE_EXTERNAL_STORAGE,
} = PermissionsAndroid.PERMISSIONS;

// Which of them a phone knows depends on its Android: all are asked for, one will do. Up to Android 12 the photo library
// opens to those only who may also write to the storage.
const LIBRARY = [
  READ_EXTERNAL_STORAGE,
  WRITE_EXTERNAL_STORAGE,
  READ_MEDIA_IMAGES,
  READ_MEDIA_VIDEO,
  READ_MEDIA_VISUAL_USER_SELECTED,
];
const ANDROID: Record<Permission, AndroidPermission[]> = {
  camera: [CAMERA],
  photoLibrary: LIBRARY,
  gallery: LIBRARY,
  storage: [READ_MEDIA_IMAGES, WRITE_EXTERNAL_STORAGE, READ_MEDIA_VISUAL_USER_SELECTED],
  // Without the second, the question for the first is not shown.
  location: [ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION],
  microphone: [RECORD_AUDIO],
};

/** Some photos, a rough position: whoever has given these is not asked for more. Only the gallery needs all photos. */
const ENOUGH: Partial<Record<Permission, AndroidPermission>> = {
  photoLibrary: READ_MEDIA_VISUAL_USER_SELECTED,
  storage: READ_MEDIA_VISUAL_USER_SELECTED,
  location: ACCESS_COARSE_LOCATION,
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
    const enough = ENOUGH[kind];
    if (enough && (await PermissionsAndroid.check(enough))) return ['granted'];
    const answers = await PermissionsAndroid.requestMultiple(ANDROID[kind]);
    return Object.values(answers).map((answer) =>
      answer === PermissionsAndroid.RESULTS.GRANTED ? 'granted' : 'denied',
    );
  }
  const answer = await IOS[kind]();
  if (answer.accessPrivileges === 'limited') return ['limited'];
  return [answer.granted ? 'granted' : 'denied'];
}

// From here on Android lets every app add its own pictures and refuses the old permission to all.
const FREE_TO_SAVE_SINCE = 30;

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
export const hasSettingsPage = true;
export const openSettingsPage = (): Promise<void> => Linking.openSettings();
