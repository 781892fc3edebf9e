import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, Suspense, use, useCallback, useState, useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

function Held({ until, children }: { until: Promise<never> | null; children: ReactNode }) {
  if (until) use(until);
  return children;
}

/**
 * Holds a list as it is while another screen covers it. A browser gives what it does not show no size, and a list whose
 * rows have no height draws all of them.
 */
export function Still({ children }: { children: ReactNode }) {
  const screen = use(NavigationContext);
  const follow = useCallback(
    (tell: () => void) => {
      const ends = (['focus', 'blur'] as const).map((event) => screen?.addListener(event, tell));
      return () => {
        for (const end of ends) end?.();
      };
    },
    [screen],
  );
  const isShown = useSyncExternalStore(follow, () => screen?.isFocused() ?? true);
  const [never] = useState(() => new Promise<never>(() => {}));
  return (
    <Suspense fallback={null}>
      <Held until={Platform.OS === 'web' && !isShown ? never : null}>{children}</Held>
    </Suspense>
  );
}
