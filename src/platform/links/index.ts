import * as Linking from 'expo-linking';

/** Tells each link that opens the app or comes to it open; the one that started it once a run. Returns what ends it. */
export function listenToLinks(onLink: (url: string) => void): () => void {
  const launching = Linking.getLinkingURL();
  if (launching) {
    // Otherwise the next listener would get it again, also after a restart of the script.
    Linking.clearInitialURL();
    void Promise.resolve(launching).then(onLink);
  }
  const subscription = Linking.addEventListener('url', ({ url }) => {
    Linking.clearInitialURL();
    onLink(url);
  });
  return () => subscription.remove();
}
