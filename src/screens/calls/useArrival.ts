/*
 * Slides and fades an element in and out with one progress value, 0 when away and 1 when in place.
 * A separate state keeps the element mounted until its way out has ended.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';

export const ARRIVES_IN = ConfigHelpers.isE2ETesting ? 0 : 300;

interface From {
  /** Points from its place. */
  x?: number;
  y?: number;
}

/** Something that slides into its place while it is needed, and back where it came from. */
export function useArrival(isShown: boolean, { x = 0, y = 0 }: From) {
  const isReduced = useReducedMotion();
  const [isThere, setThere] = useState(isShown);
  // Set while rendering, so that the element is mounted before the effect starts to move it.
  if (isShown && !isThere) setThere(true);
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = Animated.timing(progress, {
      toValue: isShown ? 1 : 0,
      duration: ARRIVES_IN,
      useNativeDriver: Platform.OS !== 'web',
    });
    // A stopped animation ends with `finished` false, so showing it again midway does not unmount
    // it.
    move.start(({ finished }) => finished && !isShown && setThere(false));
    return () => move.stop();
  }, [isShown, progress]);

  // With `from` = -500, a progress of 0.5 gives -250.
  const way = (from: number) => progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  return {
    isThere,
    style: { opacity: progress, transform: isReduced ? [] : [{ translateX: way(x) }, { translateY: way(y) }] },
  };
}
