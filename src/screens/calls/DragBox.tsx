import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { useInsets } from '@/components/layout/BlockView';
import { settle } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { useArrival } from './useArrival';

const [WIDTH, HEIGHT] = [136, 172];
const EDGE = THEME.MARGIN.medium2;
/** Kept free above and below: there are headers and tabs. */
const FREE = 50;
const START = 4;
/** How far a flick carries on, in milliseconds of its speed. */
const CARRIES = 150;

interface Move {
  dx: number;
  dy: number;
  /** Points a millisecond. */
  vx: number;
  vy: number;
}

/** A box over the app that follows the finger and comes to rest at one of the sides. */
export function DragBox({ isVisible, children }: { isVisible: boolean; children: ReactNode }) {
  const window = useWindowDimensions();
  const { top, bottom } = useInsets();
  const { isThere, style } = useArrival(isVisible, { x: window.width });
  const travel = window.width - WIDTH - 2 * EDGE;
  const band = Math.max(0, window.height - HEIGHT - (top + FREE) - (bottom + FREE));

  // From its first place, at the right below the header.
  const place = useRef({ isLeft: false, y: 0 });
  const [offset] = useState(() => new Animated.ValueXY());
  const [release, setRelease] = useState<Move | null>(null);
  const [isHeld, setHeld] = useState(false);

  // One responder for the life of the box: a new one in the middle of a move would lose it.
  const [{ panHandlers }] = useState(() => {
    const letGo = (_event: unknown, { dx, dy, vx, vy }: Move) => {
      offset.flattenOffset();
      setHeld(false);
      setRelease({ dx, dy, vx, vy });
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > START,
      onPanResponderGrant: () => {
        offset.extractOffset();
        setHeld(true);
      },
      onPanResponderMove: (_event, { dx, dy }) => offset.setValue({ x: dx, y: dy }),
      onPanResponderRelease: letGo,
      onPanResponderTerminate: letGo,
      onPanResponderTerminationRequest: () => false,
    });
  });

  const judge = useEffectEvent(({ dx, dy, vx, vy }: Move) => {
    const before = place.current;
    const way = dx + CARRIES * vx;
    const changesSides = (before.isLeft ? way : -way) > travel / 2;
    const isLeft = before.isLeft !== changesSides;
    const y = Math.min(Math.max(before.y + dy, 0), band);
    place.current = { isLeft, y };
    settle(offset.x, isLeft ? -travel : 0, vx).start();
    settle(offset.y, y, vy).start();
  });
  useEffect(() => {
    if (release) judge(release);
  }, [release]);
  // A turned phone has its sides elsewhere.
  const stay = useEffectEvent((x: number, lowest: number) =>
    offset.setValue({ x: place.current.isLeft ? x : 0, y: Math.min(place.current.y, lowest) }),
  );
  useEffect(() => stay(-travel, band), [travel, band]);

  if (!isThere) return null;
  return (
    <Animated.View
      {...panHandlers}
      pointerEvents={isVisible ? 'auto' : 'none'}
      style={[styles.place, { top: top + FREE, transform: offset.getTranslateTransform() }]}
    >
      {/* In a browser the end of a move would be a press as well. */}
      <Animated.View pointerEvents={isHeld ? 'none' : 'auto'} style={[styles.box, style]}>
        {children}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // A browser would mark the text instead of moving the box.
  place: { position: 'absolute', right: EDGE, width: WIDTH, height: HEIGHT, userSelect: 'none' } as ViewStyle,
  box: { flex: 1, borderRadius: 8, overflow: 'hidden', ...THEME.SHADOW, backgroundColor: THEME.THIRD_COLOR_1 },
});
