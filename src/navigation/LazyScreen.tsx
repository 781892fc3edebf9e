import { type ComponentType, type ReactNode, Suspense, useEffect, useState } from 'react';
import { Form } from '@/components/inputs/needs';
import { ScreenPlaceholder } from '@/components/layout/ScreenPlaceholder';
import { loadedScreen, loadScreen, type ScreenLoader } from '@/lib/navigation';
import { persistor } from '@/state/store';
import { ScreenBoundary } from './ScreenBoundary';

const components = new Map<ScreenLoader, ComponentType>();

/** The screen behind a loader; one and the same at every call, as navigators want it. */
export function lazyScreen(load: ScreenLoader): ComponentType {
  const known = components.get(load);
  if (known) return known;

  // Not React's `lazy`: that holds back for 300 ms what had to be waited for, however shortly.
  function LazyScreen(props: object) {
    const [Screen, show] = useState(() => (persistor.restoring() ? undefined : loadedScreen(load)));
    useEffect(() => {
      if (Screen) return;
      const fail = (failure: unknown) =>
        show(() => {
          throw failure;
        });
      const whole = async () => {
        const screen = await loadScreen(load);
        // Its code may have brought a slice along, which has just begun to read what was saved.
        await persistor.restoring();
        show(() => screen);
      };
      whole().catch(fail);
    }, [Screen]);
    return Screen ? <Screen {...props} /> : <ScreenPlaceholder />;
  }
  components.set(load, LazyScreen);
  return LazyScreen;
}

export const screenLayout = ({ children }: { children: ReactNode }) => (
  <ScreenBoundary>
    <Suspense fallback={<ScreenPlaceholder />}>
      <Form>{children}</Form>
    </Suspense>
  </ScreenBoundary>
);
