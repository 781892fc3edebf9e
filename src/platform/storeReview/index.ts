/**
 * Asks for a review in the store's own window, over the app. False where there is none: in the browser, on phones without
 * Google's store, in Apple's trials.
 */
export async function reviewInApp(): Promise<boolean> {
  const { isAvailableAsync, requestReview } = await import('expo-store-review');
  if (!(await isAvailableAsync())) return false;
  await requestReview();
  return true;
}
