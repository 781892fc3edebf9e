import { createContext, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  PanResponder,
  type ViewStyle,
} from 'react-native';
import { settle } from '@/lib/device/motion';

interface Pull {
  isVisible: boolean;
  panelHeight: number;
  onPulledDown: () => void;
}

interface Release {
  dy: number;
  /** Points a millisecond. */
  vy: number;
}

const FLICK = 0.5;
const START = 6;

/** Lets a panel follow the finger downwards; far or fast enough, it leaves at the finger's own speed. */
export function usePull({ isVisible, panelHeight, onPulledDown }: Pull) {
  const [distance] = useState(() => new Animated.Value(0));
  const [release, setRelease] = useState<Release | null>(null);
  const isAtTop = useRef(true);

  // One responder for the life of the panel: a new one in the middle of a pull would lose it.
  const [{ grip, list }] = useState(() => {
    const isDown = ({ dx, dy }: { dx: number; dy: number }) => dy > START && dy > Math.abs(dx);
    const follow = {
      onPanResponderMove: (_event: unknown, { dy }: Release) => distance.setValue(Math.max(dy, 0)),
      onPanResponderRelease: (_event: unknown, { dy, vy }: Release) => setRelease({ dy, vy }),
      onPanResponderTerminate: () => setRelease({ dy: 0, vy: 0 }),
      // A row that scrolls by itself elsewhere would ask for the finger.
      onPanResponderTerminationRequest: () => false,
    };
    const onGrip = PanResponder.create({ ...follow, onMoveShouldSetPanResponder: (_event, move) => isDown(move) });
    const onList = PanResponder.create({
      ...follow,
      // Asked before the list is, which would begin to scroll.
      onMoveShouldSetPanResponderCapture: (_event, move) => isAtTop.current && isDown(move),
    });
    const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      isAtTop.current = nativeEvent.contentOffset.y <= 0;
    };
    // A flick can be too quick for the question; the list then tells of it when the finger is gone.
    const leave = ({ nativeEvent: { contentOffset, velocity } }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const speed = Math.abs(velocity?.y ?? 0);
      if (contentOffset.y <= 0 && isAtTop.current && speed > FLICK) setRelease({ dy: START, vy: speed });
    };
    return {
      grip: onGrip.panHandlers,
      list: {
        region: onList.panHandlers,
        scroll: { onScroll: scroll, onScrollEndDrag: leave, scrollEventThrottle: 16 },
      },
    };
  });

  const comeBack = useEffectEvent(() => {
    if (isVisible) settle(distance, 0).start();
  });
  const judge = useEffectEvent(({ dy, vy }: Release) => {
    const leaves = dy > panelHeight / 3 || vy > FLICK;
    settle(distance, leaves ? panelHeight : 0, vy).start(({ finished }) => finished && leaves && comeBack());
    if (leaves) onPulledDown();
  });
  useEffect(() => {
    if (release) judge(release);
  }, [release]);
  useEffect(() => {
    if (isVisible) distance.setValue(0);
  }, [isVisible, distance]);

  return { distance, grip, list };
}

export type PullableList = ReturnType<typeof usePull>['list'];

/** For a list that a panel does not scroll itself: pulled down at its top, it moves the panel. */
export const PullableListContext = createContext<PullableList | null>(null);
export const usePullableList = (): Partial<PullableList> => useContext(PullableListContext) ?? {};

// A browser would mark the text instead of pulling.
export const PULLED = { userSelect: 'none' } as ViewStyle;
