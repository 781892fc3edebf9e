import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { type AnimationName, animations, type Drawn, type Movement } from '@/lib/animations';
import { ConfigHelpers } from '@/lib/build';
import { useReducedMotion } from '@/lib/motion';
import { Icon } from './Icon';
import { Picture } from './Picture';

/** Along one round: where the picture is (in its own heights), how large, how far turned, how clear. */
interface Course {
  at?: number[];
  translateY?: number[];
  translateX?: number[];
  scale?: number[];
  rotate?: string[];
  opacity?: number[];
}

const COURSES: Record<Movement, Course> = {
  spin: { rotate: ['0deg', '360deg'] },
  pop: { at: [0, 0.7, 1], scale: [0, 1.1, 1] },
  pulse: { at: [0, 0.5, 1], scale: [1, 1.12, 1] },
  shake: { at: [0, 0.25, 0.75, 1], translateX: [0, -0.06, 0.06, 0] },
  swing: { at: [0, 0.25, 0.75, 1], rotate: ['0deg', '-10deg', '10deg', '0deg'] },
  hop: { at: [0, 0.5, 1], translateY: [0, -0.15, 0] },
  fall: { translateY: [-1, 1] },
  rise: { translateY: [1, 0] },
  sweep: { at: [0, 0.5, 1], translateY: [-0.5, 0.5, -0.5] },
  ripple: { scale: [0.2, 1], opacity: [1, 0] },
};

export interface AnimationProps {
  name: AnimationName;
  width?: number;
  /** Runs when all rounds are over; never for what goes on and on. */
  onFinish?: () => void;
}

/** A picture of the app that moves. With reduced motion it rests where the movement ends. */
export function Animation({ name, width: givenWidth, onFinish }: AnimationProps) {
  const { pictures, movement, duration, rounds, ...size } = animations[name];
  const width = givenWidth ?? size.width;
  const height = (width / size.width) * size.height;
  const isStill = useReducedMotion() || ConfigHelpers.isE2ETesting;
  const [round] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isStill && rounds > 0) {
      round.setValue(1);
      onFinish?.();
      return undefined;
    }
    const once = Animated.timing(round, {
      toValue: 1,
      duration,
      easing: rounds > 0 ? Easing.out(Easing.quad) : Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    const all = Animated.loop(once, { iterations: rounds || -1 });
    all.start(({ finished }) => finished && onFinish?.());
    return () => all.stop();
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new callback does not start it anew
  }, [isStill, rounds, duration, round]);

  const { at, translateX, translateY, scale, rotate, opacity } = COURSES[movement];
  const follow = <Value extends number | string>(values: Value[]) =>
    round.interpolate({ inputRange: at ?? [0, 1], outputRange: values as number[] });
  const transform = [
    ...(translateX ? [{ translateX: follow(translateX.map((part) => part * width)) }] : []),
    ...(translateY ? [{ translateY: follow(translateY.map((part) => part * height)) }] : []),
    ...(scale ? [{ scale: follow(scale) }] : []),
    ...(rotate ? [{ rotate: follow(rotate) }] : []),
  ];
  const [moving, behind] = pictures;
  return (
    <View aria-hidden style={[styles.frame, { width, height }]}>
      {behind ? <View style={styles.behind}>{draw(behind, width, height)}</View> : null}
      <Animated.View
        style={[{ transform, opacity: opacity ? follow(opacity) : 1 }, movement === 'swing' ? styles.hanging : null]}
      >
        {draw(moving, width, height)}
      </Animated.View>
    </View>
  );
}

const draw = (drawn: Drawn, width: number, height: number) =>
  'icon' in drawn ? (
    <Icon name={drawn.icon} size={Math.min(width, height)} color={drawn.color} />
  ) : (
    <Picture name={drawn.picture} width={width} height={height} />
  );

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  behind: { ...StyleSheet.absoluteFill },
  hanging: { transformOrigin: 'top' },
});
