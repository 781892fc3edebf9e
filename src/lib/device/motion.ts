import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let reduced = false;
const listeners = new Set<() => void>();

const set = (value: boolean): void => {
  if (value === reduced) return;
  reduced = value;
  for (const listener of listeners) listener();
};

AccessibilityInfo.isReduceMotionEnabled()?.then(set, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', set);

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** Whether the customer asked the device for less motion: then things only fade. */
export const isReducedMotion = (): boolean => reduced;
export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, isReducedMotion, isReducedMotion);
