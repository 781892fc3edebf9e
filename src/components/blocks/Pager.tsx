import { type ComponentRef, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type Animated, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useReducedMotion } from '@/lib/device/motion';
import { passBy } from '@/platform/focus';
import { BlockView } from '../layout/BlockView';

export interface PagerHandle {
  turnTo(page: number): void;
}

interface PagerProps {
  ref?: Ref<PagerHandle>;
  pages: readonly ReactNode[];
  current: number;
  onTurn: (page: number) => void;
  /** Follows the finger, in pages. */
  position?: Animated.Value;
  testID?: string;
}

/** Milliseconds that a page takes to come by itself. */
const TURN = 600;

/** Pages as wide as the window, turned by a finger, a key or a button. */
export function Pager({ ref, pages, current, onTurn, position, testID }: PagerProps) {
  const { width } = useWindowDimensions();
  const isReduced = useReducedMotion();
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const turning = useRef(0);
  useImperativeHandle(ref, () => ({
    turnTo(page) {
      // Told at once, so that two quick presses are two pages; what it passes by on its way is not.
      turning.current = Date.now() + TURN;
      onTurn(page);
      row.current?.scrollTo({ x: page * width, animated: !isReduced });
    },
  }));
  return (
    <ScrollView
      ref={row}
      horizontal
      pagingEnabled
      tabIndex={0}
      testID={testID}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      // A finger takes over.
      onScrollBeginDrag={() => {
        turning.current = 0;
      }}
      onScroll={({ nativeEvent }) => {
        const place = nativeEvent.contentOffset.x / width;
        position?.setValue(place);
        if (Math.round(place) !== current && Date.now() > turning.current) onTurn(Math.round(place));
      }}
      style={styles.fill}
    >
      {pages.map((page, index) => (
        <BlockView
          key={index}
          ref={(page) => passBy(page, index !== current)}
          width={width}
          height="100%"
          aria-hidden={index !== current}
        >
          {page}
        </BlockView>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
