import { type ComponentType, type ReactNode, Suspense, useEffect, useState } from 'react';
import { ScreenPlaceholder } from '@/components/layout/ScreenPlaceholder';
import { loadedScreen, loadScreen, type ScreenLoader } from '@/lib/navigation';
import { ScreenBoundary } from './ScreenBoundary';

const components = new Map<ScreenLoader, ComponentType>();

/** The screen behind a loader; one and the same at every call, as navigators want it. */
export function lazyScreen(load: ScreenLoader): ComponentType {
  const known = components.get(load);
  if (known) return known;

  // Not React's `lazy`: that holds back for 300 ms what had to be waited for, however shortly.
  function LazyScreen(props: object) {
    const [Screen, show] = useState(() => loadedScreen(load));
    useEffect(() => {
      if (Screen) return;
      const fail = (failure: unknown) =>
        show(() => {
          throw failure;
        });
      loadScreen(load).then((screen) => show(() => screen), fail);
    }, [Screen]);
    return Screen ? <Screen {...props} /> : <ScreenPlaceholder />;
  }
  components.set(load, LazyScreen);
  return LazyScreen;
}

export const screenLayout = ({ children }: { children: ReactNode }) => (
  <ScreenBoundary>
    <Suspense fallback={<ScreenPlaceholder />}>{children}</Suspense>
  </ScreenBoundary>
);
