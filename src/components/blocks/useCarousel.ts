import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type FocusEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion, useScreenReader } from '@/lib/device/motion';
import { isReachedByKeys } from '@/platform/focus';

export interface CarouselSettings {
  count: number;
  /** From the beginning of a slide to that of the next. */
  step: number;
  /** Room before the first slide. */
  edge?: number;
  /** After the last slide comes the first. */
  isEndless: boolean;
  /** Milliseconds between two moves; 0 moves only by hand. */
  pause: number;
}

const FIRST_MOVE = 1000;
const RESTED = 120;

/** Browsers rest on a slide by these, phones by `snapToInterval`. */
const snapped = (style: object) => (Platform.OS === 'web' ? (style as ViewStyle) : null);

/** The slides of a row with the copies at its ends, which are there for the eye alone. */
export const withCopies = <Slide extends { _id: string }>(slides: readonly Slide[], isEndless: boolean) =>
  (isEndless ? [...slides.slice(-1), ...slides, ...slides.slice(0, 2)] : slides).map((slide, index) => ({
    slide,
    key: `${index}${slide._id}`,
    unseen: isEndless && (index === 0 || index > slides.length) ? UNSEEN : undefined,
  }));
const UNSEEN = { 'aria-hidden': true, tabIndex: -1 } as const;

/**
 * A row of slides that follows the finger, keeps its speed and rests on one of them. An endless row has copies at its
 * ends: one that has come to rest on a copy goes on, unseen, from the slide itself.
 */
export function useCarousel({ count, step, edge = 0, isEndless, pause }: CarouselSettings) {
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const before = isEndless ? 1 : 0;
  const [place, setPlace] = useState(before);
  const isStill = useReducedMotion();
  const isRead = useScreenReader();
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const held = useRef(false);
  const offset = useRef(before * step);

  const moveTo = (target: number, animated: boolean) => row.current?.scrollTo({ x: target * step, animated });

  const settle = () => {
    if (held.current) return;
    const nearest = Math.round(offset.current / step);
    const own = isEndless ? ((nearest - before + count) % count) + before : Math.min(nearest, count - 1);
    if (own !== nearest) moveTo(own, false);
    else if (Math.abs(offset.current - nearest * step) > 1) moveTo(nearest, true);
  };
  const settleSoon = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(settle, RESTED);
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.x;
    setPlace(Math.round(offset.current / step));
    settleSoon();
  };
  useEffect(() => () => clearTimeout(rest.current), []);

  const advance = useEffectEvent(() => {
    if (held.current) return;
    const next = place + 1;
    moveTo(isEndless || next < count ? next : 0, true);
  });
  const isMoving = pause > 0 && count > 1 && !isStill && !isRead;
  useEffect(() => {
    if (!isMoving) return undefined;
    let timer = setTimeout(function move() {
      advance();
      timer = setTimeout(move, pause);
    }, FIRST_MOVE);
    return () => clearTimeout(timer);
  }, [isMoving, pause]);

  const take = () => {
    held.current = true;
  };
  const release = () => {
    held.current = false;
    settleSoon();
  };
  // On phones the row takes the finger over, and the touch ends while the finger still pulls.
  const hand =
    Platform.OS === 'web'
      ? { onTouchStart: take, onTouchEnd: release, onTouchCancel: release }
      : { onScrollBeginDrag: take, onScrollEndDrag: release };

  return {
    /** The slide that is seen, without its copies. */
    current: (place - before + count) % count,
    /** Brings a slide into the middle without a swipe. */
    show: (slide: number) => moveTo(slide + before, !isStill),
    place,
    slideStyle: snapped({ scrollSnapAlign: 'start', scrollMarginLeft: edge }),
    rowProps: {
      style: snapped({ scrollSnapType: 'x mandatory' }),
      horizontal: true,
      showsHorizontalScrollIndicator: false,
      scrollEventThrottle: 16,
      snapToInterval: step,
      decelerationRate: 'fast' as const,
      ref: row,
      onScroll,
      ...hand,
      // Nor does a slide go away from whoever is at it with the keyboard.
      onFocus: (event: FocusEvent) => {
        if (isReachedByKeys(event)) take();
      },
      onBlur: release,
      // The width is only now known, so that there is something to scroll.
      onContentSizeChange: () => moveTo(place, false),
    },
  };
}
