import { useEffect } from 'react';
import { Platform } from 'react-native';
import { navigationRef } from '@/lib/navigation';
import { onBackKey } from '@/platform/backKey';

/** The browser's back moves through the screens, as the key of a phone does by itself. */
export function useBackKey(): void {
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    return onBackKey(() => {
      if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
      navigationRef.goBack();
      return true;
    });
  }, []);
}
