import { useEffect } from 'react';
import { Platform } from 'react-native';
import { canGoBack, goBack } from '@/lib/navigation';
import { onBackKey } from '@/platform/backKey';

/** The browser's back moves through the screens, as the key of a phone does by itself. */
export function useBackKey(): void {
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    return onBackKey(() => {
      if (!canGoBack()) return false;
      goBack();
      return true;
    });
  }, []);
}
