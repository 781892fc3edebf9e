import { Platform, ToastAndroid } from 'react-native';
import { ToastHelpers } from './holders';

/** A few words in the system's own notice, where it has one. */
export function showToast(text: string): void {
  if (Platform.OS === 'android') ToastAndroid.showWithGravity(text, ToastAndroid.SHORT, ToastAndroid.CENTER);
  else ToastHelpers.show({ message: text });
}
