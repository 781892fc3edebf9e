import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(listener: () => void): () => void {
  const changes = AppState.addEventListener('change', listener);
  return () => changes.remove();
}

/** Whether the customer looks at the app, not at another one. */
export const useIsForeground = (): boolean => useSyncExternalStore(subscribe, () => AppState.currentState === 'active');
