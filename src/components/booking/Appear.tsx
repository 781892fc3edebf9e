import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';

interface AppearProps {
  children: ReactNode;
  /** Points that the content comes up from below; it fades in when left out. */
  rises?: number;
  duration?: number;
}

/** Brings its content in when it is first drawn. */
export function Appear({ children, rises = 0, duration = 1000 }: AppearProps) {
  const isReduced = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: ConfigHelpers.isE2ETesting ? 1 : duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start();
    return () => animation.stop();
  }, [progress, duration]);
  const moves = rises > 0 && !isReduced;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [rises, 0] });
  return (
    <Animated.View style={moves ? { transform: [{ translateY }] } : { opacity: progress }}>{children}</Animated.View>
  );
}
