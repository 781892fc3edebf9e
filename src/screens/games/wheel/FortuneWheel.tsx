import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { CachedImage } from '@/components/images/CachedImage';
import { useReducedMotion } from '@/lib/device/motion';
import type { SpinResult, WheelConfig } from '@/lib/records/games.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { useIsHere } from '@/lib/tools/useIsHere';
import { useTurning } from '@/platform/turning';

const TURN = 360;
const SPIN = 3000;
/** The customer sees where it has stopped before anything covers it. */
const LOOK = 700;
const FADE = 200;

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
  const { view, turn, stop } = useTurning();
  const [opacity] = useState(() => new Animated.Value(1));
  const rest = useRef(0);
  const isHere = useIsHere();
  const leave = useRef(stop);
  useEffect(() => {
    const { current: stopTurning } = leave;
    return () => stopTurning();
  }, []);

  const fade = (toValue: number) =>
    new Promise<void>((resolve) => {
      const useNativeDriver = Platform.OS !== 'web';
      Animated.timing(opacity, { toValue, duration: FADE, useNativeDriver }).start(() => resolve());
    });
  useImperativeHandle(ref, () => ({
    async playAgain({ segment }) {
      const to = restOf(segment, config.numberOfSegments);
      // From where it stands, without the whole turns: each spin is a long one.
      const from = rest.current % TURN;
      rest.current = to;
      if (isReduced) {
        await fade(0);
        await turn({ from: to, to, duration: 0 });
        await fade(1);
      } else await turn({ from, to, duration: SPIN });
      await sleep(LOOK);
      if (!isHere.current) await new Promise(() => {});
    },
  }));

  return (
    <Animated.View style={{ opacity }}>
      <Animated.View {...view}>
        <CachedImage source={{ uri: config.wheel }} style={{ width: side, height: side }} />
      </Animated.View>
    </Animated.View>
  );
}
