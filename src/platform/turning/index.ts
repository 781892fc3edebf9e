import { useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { Turn } from './types';

/** What turns something, slowly at first and at the end, and the style and ref that it needs for that. */
export function useTurning() {
  const [angle] = useState(() => new Animated.Value(0));
  const rotate = angle.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });
  const motion = useRef<Animated.CompositeAnimation>(null);
  return {
    view: { style: { transform: [{ rotate }] } },
    /** Resolves when it stands; never, when it was stopped. */
    turn: ({ from, to, duration }: Turn) =>
      new Promise<void>((resolve) => {
        angle.setValue(from);
        motion.current = Animated.timing(angle, {
          toValue: to,
          duration,
          easing: Easing.inOut(Easing.ease),
          useNativeDriver: true,
        });
        motion.current.start(({ finished }) => finished && resolve());
      }),
    stop: () => motion.current?.stop(),
  };
}
