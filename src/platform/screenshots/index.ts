import {
  addScreenshotListener,
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { Platform } from 'react-native';

/** Tells each screenshot that the customer takes. Up to Android 13 apps only hear of it that may see all photos. */
export function onScreenshot(listener: () => void): () => void {
  const subscription = addScreenshotListener(listener);
  return () => subscription.remove();
}

/** Keeps what is on the screen out of the list of recent apps, until the returned function is called. */
export function hideFromRecentApps(): () => void {
  const [hide, show] =
    Platform.OS === 'ios'
      ? [() => enableAppSwitcherProtectionAsync(1), disableAppSwitcherProtectionAsync]
      : [preventScreenCaptureAsync, allowScreenCaptureAsync];
  void hide().catch(() => {});
  return () => void show().catch(() => {});
}
