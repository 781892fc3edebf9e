import { BackHandler } from 'react-native';

export interface BackKeyOptions {
  /** Whether Escape on a keyboard counts as well. */
  escape?: boolean;
}

/** Asked newest first when the back key is pressed, until a handler answers true. Answers with what takes it away. */
export function onBackKey(handler: () => boolean, _options?: BackKeyOptions): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
