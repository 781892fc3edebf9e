import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, Platform } from 'react-native';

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
/** Lets go of what has followed the finger: it keeps its speed, in points a millisecond, and comes to rest there. */
export const settle = (value: Animated.Value, toValue: number, speed = 0): Animated.CompositeAnimation =>
  Animated.spring(value, {
    toValue,
    velocity: 1000 * speed,
    stiffness: 300,
    damping: 35,
    mass: 1,
    overshootClamping: true,
    restDisplacementThreshold: 0.5,
    restSpeedThreshold: 5,
    useNativeDriver: Platform.OS !== 'web',
  });

export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, isReducedMotion, isReducedMotion);
