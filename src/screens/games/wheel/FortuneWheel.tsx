import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { CachedImage } from '@/components/images/CachedImage';
import { useReducedMotion } from '@/lib/device/motion';
import type { SpinResult, WheelConfig } from '@/lib/records/games.ts';

const TURN = 360;
const SPIN = 3000;
/** The customer sees where it has stopped before anything covers it. */
const LOOK = 700;
const FADE = 200;
const useNativeDriver = Platform.OS !== 'web';

/** Three whole turns and what brings the segment under the needle; the disc is drawn 5 degrees back. */
export const restOf = (segment = 0, numberOfSegments = 1): number =>
  3 * TURN + 365 - (segment * TURN) / Math.max(1, numberOfSegments);

export interface WheelHandle {
  /** Turns to the segment. Resolves when the customer has seen it; never, when the wheel has left the screen by then. */
  playAgain: (result: Pick<SpinResult, 'segment'>) => Promise<void>;
}

/** The disc that turns. Who wants less motion sees it fade to where it would have stopped. */
export function FortuneWheel({ config, side, ref }: { config: WheelConfig; side: number; ref: Ref<WheelHandle> }) {
  const isReduced = useReducedMotion();
  const [angle] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(1));
  const rest = useRef(0);
  const stop = useRef(() => {});
  useEffect(() => () => stop.current(), []);

  useImperativeHandle(ref, () => ({
    playAgain: ({ segment }) => {
      const target = restOf(segment, config.numberOfSegments);
      const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: FADE, useNativeDriver });
      const jump = Animated.timing(angle, { toValue: target, duration: 0, useNativeDriver });
      // Where it stands, without the whole turns: each spin is a long one.
      angle.setValue(rest.current % TURN);
      const turn = Animated.timing(angle, {
        toValue: target,
        duration: SPIN,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver,
      });
      rest.current = target;
      const motion = isReduced ? Animated.sequence([fade(0), jump, fade(1)]) : turn;
      return new Promise((resolve) => {
        const whole = Animated.sequence([motion, Animated.delay(LOOK)]);
        stop.current = () => whole.stop();
        whole.start(({ finished }) => finished && resolve());
      });
    },
  }));

  const rotate = angle.interpolate({ inputRange: [0, TURN], outputRange: ['0deg', `${TURN}deg`] });
  return (
    // With a depth, browsers give it a layer of its own, and turn that without drawing it anew.
    <Animated.View style={{ width: side, height: side, opacity, transform: [{ perspective: 1000 }, { rotate }] }}>
      <CachedImage source={{ uri: config.wheel }} style={{ width: side, height: side }} />
    </Animated.View>
  );
}
