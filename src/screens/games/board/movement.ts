import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, type ViewStyle } from 'react-native';

/** What moves: as wide as this, and so far above the place where it may fall. */
interface Thing {
  width: number;
  depth: number;
}

/** Each at equal steps. Things stand on a board: they turn and stretch about their feet. */
type Steps = Partial<Record<'rotate' | 'scale' | 'scaleX' | 'scaleY' | 'translateY' | 'opacity', readonly number[]>>;

// It rests for a third of the time: by then the next one may begin.
const ROCKING = [0, -6, 0, 6, 0, -6, 0, 4, 0, -2, 0, 0, 0, 0, 0, 0];

const MOVEMENTS = {
  still: () => ({}),
  /** From one lower edge to the other: what turns about its middle is lifted by as much as its corner would sink. */
  tipping: ({ width }) => ({
    rotate: ROCKING,
    translateY: ROCKING.map((angle) => -(width / 2) * Math.sin((Math.abs(angle) * Math.PI) / 180)),
  }),
  /** Something inside wants out. */
  stretching: () => ({
    scaleX: [1, 1.2, 0.85, 1.12, 0.95, 1.03, 1],
    scaleY: [1, 0.8, 1.18, 0.9, 1.06, 0.97, 1],
  }),
  /** Hit by the water. */
  wobbling: () => ({ rotate: [0, 5, 0, -5, 0] }),
  /** It loses its hold. */
  falling: ({ depth }) => ({
    rotate: [0, -10, -4, 14, 36, 60, 85],
    translateY: [0, -18, -10, 0.12 * depth, 0.34 * depth, 0.64 * depth, depth],
  }),
  splashing: () => ({ scale: [0.2, 1.2, 0.95, 1], opacity: [0, 1, 1, 1] }),
  fading: () => ({ opacity: [1, 0] }),
} satisfies Record<string, (thing: Thing) => Steps>;
export type Movement = keyof typeof MOVEMENTS;

/** Milliseconds; these go on until something else happens. */
const ROUNDS: Partial<Record<Movement, number>> = { stretching: 1000, wobbling: 400 };

/** Plays a movement, from its beginning each time it is another one. */
export function useMovement(movement: Movement, duration: number, thing: Thing): ViewStyle {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    time.setValue(0);
    if (movement === 'still') return undefined;
    const round = ROUNDS[movement];
    const once = Animated.timing(time, {
      toValue: 1,
      duration: round ?? duration,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
      isInteraction: false,
    });
    const play = round ? Animated.loop(once) : once;
    play.start();
    return () => play.stop();
  }, [time, movement, duration]);

  const { opacity, ...moves }: Steps = MOVEMENTS[movement](thing);
  const follow = (steps: readonly number[], write: (step: number) => number | string = (step) => step) =>
    time.interpolate({
      inputRange: steps.map((_, index) => index / (steps.length - 1)),
      outputRange: steps.map(write) as number[],
    });
  const transform = Object.entries(moves).map(([kind, steps]) => ({
    [kind]: follow(steps, kind === 'rotate' ? (angle) => `${angle}deg` : undefined),
  }));
  // An animated view takes moving values where its types name still ones.
  return { transform, ...(opacity && { opacity: follow(opacity) }) } as unknown as ViewStyle;
}
