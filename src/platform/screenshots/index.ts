import { addScreenshotListener } from 'expo-screen-capture';

/** Tells each screenshot that the customer takes. Up to Android 13 only those who may see the photos hear of it. */
export function onScreenshot(listener: () => void): () => void {
  const subscription = addScreenshotListener(listener);
  return () => subscription.remove();
}
