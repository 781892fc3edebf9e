/*
 * Plays a named drawing by running one animated value from 0 to 1 and deriving its styles from it.
 * The entry in `animations` gives drawings, movement, duration and rounds; an effect runs the
 * value, and the render maps it to opacity and transforms measured by the frame. Only the first
 * drawing moves, while a second one lies still behind it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type AnimationName, animations, type Drawn, type Movement } from '@/components/images/animations';
import { pictures } from '@/lib/built/pictures';
import { useReducedMotion } from '@/lib/device/motion';
import { Icon } from './Icon';
import { Picture } from './Picture';

export interface AnimationProps {
  name: AnimationName;
  /** The animation's own size when left out. */
  width?: number;
  height?: number;
  onEnd?: () => void;
  /** What it tells; without a label screen readers pass over it. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

type Size = { width: number; height: number };
type Steps = readonly (number | string)[];

const useNativeDriver = Platform.OS !== 'web';

/** A movement as what changes over its time, at equal steps; `height` is the frame's, `own` the picture's. */
const MOVEMENTS: Record<Movement, (frame: Size, own: Size) => Partial<Record<string, Steps>>> = {
  spin: () => ({ rotate: ['0deg', '360deg'] }),
  pop: () => ({ scale: [0, 0.7, 1.12, 1], opacity: [0, 1, 1, 1] }),
  pulse: () => ({ scale: [1, 1.12, 1] }),
  // A frame 100 wide moves the picture to 0, -6, 6, -4 and back to 0.
  shake: ({ width }) => ({ translateX: [0, -0.06, 0.06, -0.04, 0].map((part) => part * width) }),
  swing: () => ({ rotate: ['0deg', '8deg', '0deg', '-8deg', '0deg'] }),
  hop: ({ height }) => ({ translateY: [0, -0.12 * height, 0] }),
  fall: ({ height }) => ({ translateY: [-height, height] }),
  rise: ({ height }) => ({ translateY: [height, 0] }),
  // In a frame 100 high a picture of 30 goes down by 70 and up again. This counts from the upper
  // edge, which is why the frame aligns a sweep to the top.
  sweep: ({ height }, own) => ({ translateY: [0, height - own.height, 0] }),
  ripple: () => ({ scale: [0.3, 1], opacity: [1, 0] }),
};

const FADE = () => ({ opacity: [0, 1] });

function moved(time: Animated.Value, changes: Partial<Record<string, Steps>>): ViewStyle {
  // Spreads the steps evenly over the time: four of them lie at 0, 1/3, 2/3 and 1. At least two
  // are needed, since one alone would divide by zero.
  const follow = (steps: Steps) =>
    time.interpolate({
      inputRange: steps.map((_step, index) => index / (steps.length - 1)),
      outputRange: steps as number[],
    });
  // Opacity is a style of its own; whatever else changes becomes an entry in the transform list.
  const { opacity, ...transforms } = changes;
  const style = {
    ...(opacity && { opacity: follow(opacity) }),
    transform: Object.entries(transforms).map(([kind, steps = []]) => ({ [kind]: follow(steps) })),
  };
  // An animated view takes moving values where its types name still ones.
  return style as unknown as ViewStyle;
}

/**
 * The largest size that fits the frame with its proportions kept: a picture of 200 by 100 in a
 * frame of 100 by 100 is scaled by 0.5 to 100 by 50. Small pictures grow in the same way, and
 * icons are square.
 */
const sizeOf = (drawn: Drawn, frame: Size): Size => {
  if ('icon' in drawn) {
    const side = Math.min(frame.width, frame.height);
    return { width: side, height: side };
  }
  const { width, height } = pictures[drawn.picture];
  const scale = Math.min(frame.width / width, frame.height / height);
  return { width: width * scale, height: height * scale };
};

const Still = ({ drawn, size }: { drawn: Drawn; size: Size }) =>
  'icon' in drawn ? (
    <Icon name={drawn.icon} color={drawn.color} size={size.width} />
  ) : (
    <Picture name={drawn.picture} {...size} />
  );

/** One of the app's moving pictures. Who wants less motion sees it fade in. */
export function Animation({ name, width, height, onEnd, label, style, testID }: AnimationProps) {
  const { pictures: drawings, movement, duration, rounds, ...size } = animations[name];
  // Width and height fall back separately. Giving just one changes the frame's shape but doesn't
  // distort the drawing, which is fitted by `sizeOf`.
  const frame = { width: width ?? size.width, height: height ?? size.height };
  const isReduced = useReducedMotion();
  const [time] = useState(() => new Animated.Value(0));
  // Calls the latest `onEnd` without making the effect depend on it; otherwise a callback written
  // inline would restart the animation at each render.
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    // A spin needs an even speed, or it would slow down and pick up again at each full turn.
    const easing = movement === 'spin' ? Easing.linear : Easing.inOut(Easing.ease);
    // `isInteraction: false` keeps a running loop from holding back work that waits for
    // interactions to finish.
    const round = Animated.timing(time, {
      toValue: 1,
      duration: isReduced && rounds ? 200 : duration,
      easing,
      useNativeDriver,
      isInteraction: false,
    });
    // 0 rounds means without end, which `Animated.loop` writes as -1. With less motion a limited
    // number of rounds becomes one.
    const play = Animated.loop(round, { iterations: rounds === 0 ? -1 : isReduced ? 1 : rounds });
    time.setValue(0);
    play.start(({ finished }) => {
      // Stopping on unmount or before a restart also calls back, but with `finished` false, so
      // `onEnd` hears only of an animation that ran to its end.
      if (finished) end();
    });
    return () => play.stop();
  }, [time, movement, duration, rounds, isReduced]);

  const [first, behind] = drawings;
  const own = sizeOf(first, frame);
  // Both sources take the frame and the picture's size, so the fade can stand in for any movement.
  const changes = (isReduced ? FADE : MOVEMENTS[movement])(frame, own);
  return (
    <View
      testID={testID}
      style={[styles.frame, movement === 'sweep' && styles.top, frame, style]}
      {...(label ? { accessible: true, role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
    >
      {behind && (
        <View style={[StyleSheet.absoluteFill, styles.frame]}>
          <Still drawn={behind} size={sizeOf(behind, frame)} />
        </View>
      )}
      <Animated.View style={[movement === 'swing' && styles.hanging, moved(time, changes)]}>
        <Still drawn={first} size={own} />
      </Animated.View>
    </View>
  );
}

/**
 * `hanging` puts the pivot at the upper edge, so a swing moves like something hung up instead of
 * turning about its middle. The frame cuts off what leaves it, which hides a fall at its start and
 * its end.
 */
const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  top: { justifyContent: 'flex-start' },
  hanging: { transformOrigin: 'top' },
});
