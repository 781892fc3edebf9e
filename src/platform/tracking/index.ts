import { Platform } from 'react-native';
import { hasKit } from '../kits';

/**
 * iOS asks once whether the app may follow the customer across apps; done when its dialog has closed. Only Firebase's
 * analytics use the answer.
 */
export async function askForTracking(): Promise<void> {
  if (Platform.OS !== 'ios' || !hasKit('FIREBASE')) return;
  try {
    await (await import('expo-tracking-transparency')).requestTrackingPermissionsAsync();
  } catch {
    // Nothing depends on the answer.
  }
}
