import { useEffect, useSyncExternalStore } from 'react';
import { type Icon, shapes } from '@/lib/built/icons';

let known = shapes;
let loading: Promise<void> | undefined;
const listeners = new Set<() => void>();

/** Brings the outlines that the first screens do without. */
export const loadShapes = (): Promise<void> => {
  loading ??= import('@/lib/built/moreShapes').then(
    ({ default: others }) => {
      known = { ...shapes, ...others };
      for (const listener of listeners) listener();
    },
    () => {
      loading = undefined;
    },
  );
  return loading;
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The outline of an icon; nothing for a moment where the first screens show one that they did not bring. */
export function useShape({ shape }: Icon): string {
  const path = useSyncExternalStore(subscribe, () => known[shape]);
  useEffect(() => {
    if (path === undefined) void loadShapes();
  }, [path]);
  return path ?? '';
}
