import { useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, Platform } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';

const DURATION = ConfigHelpers.isE2ETesting ? 0 : 300;

/** Milliseconds a letter. */
const READING = 60;

/** Something that shows itself, stays a while and goes. What comes next takes its place and its time anew. */
export function useNotice<Content>(stay: number, delay = 0) {
  const [content, setContent] = useState<Content | null>(null);
  const [progress] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const fade = (toValue: number, wait: number, done?: () => void) =>
    Animated.timing(progress, {
      toValue,
      delay: wait,
      duration: DURATION,
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => finished && done?.());
  const hide = () => {
    clearTimeout(timer.current);
    fade(0, 0, () => setContent(null));
  };
  /** `words`: a long text is given the time to read it. */
  const show = (next: Content, words = '') => {
    clearTimeout(timer.current);
    timer.current = setTimeout(hide, Math.max(stay, READING * words.length));
    setContent(next);
    fade(1, delay);
    // Elsewhere, screen readers notice the change by themselves.
    if (Platform.OS === 'ios' && words) AccessibilityInfo.announceForAccessibility(words);
  };
  return { content, progress, show, hide };
}
