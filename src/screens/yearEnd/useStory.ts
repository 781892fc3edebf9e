import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

const SLIDE = 10_000;

/** Which slide shows, and how far it has been told. The last one stays. */
export function useStory(count: number) {
  // A new object tells the slide from its beginning, also the same one.
  const [shown, show] = useState({ index: 0 });
  const [isHeld, setHeld] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const left = useRef(SLIDE);
  const since = useRef(0);

  const turnTo = (index: number) => {
    left.current = SLIDE;
    show({ index });
  };
  const end = useEffectEvent(() => {
    if (shown.index < count - 1) turnTo(shown.index + 1);
  });
  useEffect(() => {
    if (isHeld) return undefined;
    since.current = Date.now();
    const duration = left.current;
    progress.setValue(1 - duration / SLIDE);
    const telling = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver: Platform.OS !== 'web',
    });
    telling.start();
    const timer = setTimeout(end, duration);
    return () => {
      telling.stop();
      clearTimeout(timer);
    };
  }, [progress, shown, isHeld]);

  return {
    index: shown.index,
    progress,
    turnTo,
    isHeld,
    hold: () => {
      left.current = Math.max(0, left.current - (Date.now() - since.current));
      setHeld(true);
    },
    release: () => setHeld(false),
  };
}
