import { useSyncExternalStore } from 'react';

let isCovered = false;
const listeners = new Set<() => void>();

/** The loading overlay says so: while it lies over the app it turns alone, and busy buttons beneath stand still. */
export function setCovered(value: boolean): void {
  isCovered = value;
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
export const useCovered = (): boolean =>
  useSyncExternalStore(
    subscribe,
    () => isCovered,
    () => isCovered,
  );
