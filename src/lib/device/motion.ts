import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, Platform } from 'react-native';

interface Setting {
  get: () => boolean;
  use: () => boolean;
}

/** What the customer has set on the device, and may set anew at any time. */
function follow(
  event: 'reduceMotionChanged' | 'screenReaderChanged',
  ask: () => Promise<boolean> | undefined,
): Setting {
  let isOn = false;
  const listeners = new Set<() => void>();
  const set = (value: boolean): void => {
    if (value === isOn) return;
    isOn = value;
    for (const listener of listeners) listener();
  };
  ask()?.then(set, () => {});
  AccessibilityInfo.addEventListener(event, set);
  const subscribe = (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  const get = () => isOn;
  return { get, use: () => useSyncExternalStore(subscribe, get, get) };
}

const reduced = follow('reduceMotionChanged', () => AccessibilityInfo.isReduceMotionEnabled());
// Browsers don't say.
const reader = follow('screenReaderChanged', () =>
  Platform.OS === 'web' ? undefined : AccessibilityInfo.isScreenReaderEnabled(),
);

/** Whether the customer asked the device for less motion: then things only fade. */
export const isReducedMotion = reduced.get;
export const useReducedMotion = reduced.use;
/** Whether a voice reads the screen: then nothing moves on under it. */
export const useScreenReader = reader.use;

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
