import { addScreenshotListener, allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** Tells each screenshot that the customer takes. Up to Android 13 only those who may see the photos hear of it. */
export function onScreenshot(listener: () => void): () => void {
  const subscription = addScreenshotListener(listener);
  return () => subscription.remove();
}

let bars = 0;

/** Nobody can take or record what shows, until it is allowed again by what this answers with. */
export function barScreenshots(): () => void {
  const key = `bar-${++bars}`;
  preventScreenCaptureAsync(key).catch(() => {});
  return () => void allowScreenCaptureAsync(key).catch(() => {});
}
