import { Platform } from 'react-native';

/** iOS asks once whether the app may follow the customer across apps; done when its dialog has closed. */
export async function askForTracking(): Promise<void> {
  if (Platform.OS !== 'ios') return;
  try {
    await (await import('expo-tracking-transparency')).requestTrackingPermissionsAsync();
  } catch {
    // Nothing depends on the answer.
  }
}
