import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useReducedMotion } from '@/lib/device/motion';

export interface CarouselSettings {
  count: number;
  /** From the beginning of a slide to that of the next. */
  step: number;
  /** After the last slide comes the first. */
  isEndless: boolean;
  /** Milliseconds between two moves; 0 moves only by hand. */
  pause: number;
}

const FIRST_MOVE = 1000;
const RESTED = 120;

/**
 * A row of slides that rests on one of them. An endless row has copies at its ends: one that has come to rest on a copy
 * goes on, unseen, from the slide itself.
 */
export function useCarousel({ count, step, isEndless, pause }: CarouselSettings) {
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const before = isEndless ? 1 : 0;
  const [place, setPlace] = useState(before);
  const isStill = useReducedMotion();
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const held = useRef(false);

  const moveTo = (target: number, animated: boolean) => row.current?.scrollTo({ x: target * step, animated });

  const settle = (offset: number) => {
    if (held.current) return;
    const nearest = Math.round(offset / step);
    const own = isEndless ? ((nearest - before + count) % count) + before : Math.min(nearest, count - 1);
    if (own !== nearest) moveTo(own, false);
    else if (Math.abs(offset - nearest * step) > 1) moveTo(nearest, true);
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.x;
    setPlace(Math.round(offset / step));
    clearTimeout(rest.current);
    rest.current = setTimeout(() => settle(offset), RESTED);
  };
  useEffect(() => () => clearTimeout(rest.current), []);

  const advance = useEffectEvent(() => {
    if (held.current) return;
    const next = place + 1;
    moveTo(isEndless || next < count ? next : 0, true);
  });
  const isMoving = pause > 0 && count > 1 && !isStill;
  useEffect(() => {
    if (!isMoving) return undefined;
    let timer = setTimeout(function move() {
      advance();
      timer = setTimeout(move, pause);
    }, FIRST_MOVE);
    return () => clearTimeout(timer);
  }, [isMoving, pause]);

  const hold = (isHeld: boolean) => () => {
    held.current = isHeld;
  };

  return {
    /** The slide that is seen, without its copies. */
    current: (place - before + count) % count,
    place,
    rowProps: {
      horizontal: true,
      showsHorizontalScrollIndicator: false,
      scrollEventThrottle: 16,
      snapToInterval: step,
      decelerationRate: 'fast' as const,
      ref: row,
      onScroll,
      onTouchStart: hold(true),
      onTouchEnd: hold(false),
      onTouchCancel: hold(false),
      // The width is only now known, so that there is something to scroll.
      onContentSizeChange: () => moveTo(place, false),
    },
  };
}
