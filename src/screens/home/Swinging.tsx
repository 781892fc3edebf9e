/*
 * Wraps its children in a view that is driven by two animated values, one for the scale and one
 * for the angle. The effect plays them in order: the scale once, then swing and pause in an
 * endless loop.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { useReducedMotion } from '@/lib/device/motion';

/** How large what swings is. */
export const DISC = 44;

const useNativeDriver = Platform.OS !== 'web';

interface SwingingProps {
  children: ReactNode;
  /** Milliseconds between two swings. */
  pause: number;
}

/** Pops up, then asks for attention now and then. With less motion it just stands there. */
export function Swinging({ children, pause }: SwingingProps) {
  const isStill = useReducedMotion();
  // Held in state, so that each render works on the same two values.
  const [size] = useState(() => new Animated.Value(0));
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isStill) {
      size.setValue(1);
      return undefined;
    }
    const swing = Animated.timing(turn, { toValue: 1, duration: 1000, easing: Easing.linear, useNativeDriver });
    // The back easing carries the scale beyond 1 before it settles there.
    const motion = Animated.sequence([
      Animated.timing(size, { toValue: 1, duration: 1000, easing: Easing.out(Easing.back(2)), useNativeDriver }),
      Animated.loop(Animated.sequence([swing, Animated.delay(pause)])),
    ]);
    motion.start();
    // Without this the loop would go on after unmounting, or run beside a new one.
    return () => motion.stop();
  }, [isStill, pause, size, turn]);
  // Each leg takes 200 ms: at 300 ms `turn` is 0.3, halfway from 15 to -10, so 2.5 degrees. Both
  // ends are 0, so the loop starts over without a jump.
  const rotate = turn.interpolate({
    inputRange: [0, 0.2, 0.4, 0.6, 0.8, 1],
    outputRange: ['0deg', '15deg', '-10deg', '5deg', '-5deg', '0deg'],
  });
  return <Animated.View style={{ transform: [{ scale: size }, { rotate }] }}>{children}</Animated.View>;
}
