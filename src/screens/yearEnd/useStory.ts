import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { useIsForeground } from '@/lib/device/foreground';

const SLIDE = 10_000;

/** Which slide shows, and how far it has been told. The last one stays; while the app is away, nothing goes on. */
export function useStory(count: number) {
  // A new object tells the slide from its beginning, also the same one.
  const [shown, show] = useState({ index: 0 });
  const [isHeld, setHeld] = useState(false);
  const isTold = useIsForeground() && !isHeld;
  const [progress] = useState(() => new Animated.Value(0));
  const paused = useRef({ slide: shown, left: SLIDE });

  const turnTo = (index: number) => show({ index });
  const end = useEffectEvent(() => {
    if (shown.index < count - 1) turnTo(shown.index + 1);
  });
  useEffect(() => {
    if (!isTold) return undefined;
    const since = Date.now();
    const { slide, left } = paused.current;
    const duration = slide === shown ? left : SLIDE;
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
      paused.current = { slide: shown, left: Math.max(0, duration - (Date.now() - since)) };
    };
  }, [progress, shown, isTold]);

  return {
    index: shown.index,
    progress,
    turnTo,
    isHeld,
    hold: () => setHeld(true),
    release: () => setHeld(false),
  };
}
