import { useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';

const FIRST_HEIGHT = 112;

/** Slides away as the customer reads on, and comes back with the first move up. */
export function useSlidingHeader() {
  const [height, setHeight] = useState(FIRST_HEIGHT);
  const [shift] = useState(() => new Animated.Value(0));
  const now = useRef({ y: 0, shownAt: 0, isShown: true });
  const slide = (isShown: boolean) => {
    now.current.isShown = isShown;
    Animated.timing(shift, {
      toValue: isShown ? 0 : 1,
      duration: 300,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  };
  const follow = (y: number) => {
    const { y: before, shownAt, isShown } = now.current;
    now.current.y = y;
    // No finger is that fast: the list has made room for something above.
    if (Math.abs(y - before) > height) now.current.shownAt = y;
    else if (y > height && isShown && (shownAt < y || shownAt > y + height)) slide(false);
    else if (!isShown && (y < before || y <= 0)) {
      now.current.shownAt = y;
      slide(true);
    }
  };
  const style = {
    opacity: shift.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
    transform: [{ translateY: shift.interpolate({ inputRange: [0, 1], outputRange: [0, -height] }) }],
  };
  const isNearTop = () => now.current.y < 5 * height;
  return { height, setHeight, follow, style, isNearTop, show: () => slide(true) };
}
