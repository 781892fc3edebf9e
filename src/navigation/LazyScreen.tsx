import { type ComponentType, lazy, type ReactNode, Suspense } from 'react';
import { ScreenPlaceholder } from '@/components/layout/ScreenPlaceholder';
import type { ScreenLoader } from '@/lib/navigation';

const components = new Map<ScreenLoader, ComponentType>();

/** The screen behind a loader; one and the same at every call, as navigators want it. */
export function lazyScreen(load: ScreenLoader): ComponentType {
  const known = components.get(load);
  if (known) return known;
  const component = lazy(load as () => Promise<{ default: ComponentType }>);
  components.set(load, component);
  return component;
}

export const screenLayout = ({ children }: { children: ReactNode }) => (
  <Suspense fallback={<ScreenPlaceholder />}>{children}</Suspense>
);
