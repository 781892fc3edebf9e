/*
 * Shows water drops flying in a straight line from one point to another, once, as soon as it is
 * mounted. A single clock runs from 0 to 1, and the places and opacities of all drops are read
 * from it, so nothing is drawn anew by React during the flight.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { THEME } from '@/lib/theme';

export const JET = 240;
const DROPS = [7, 10, 13, 10, 8, 6];
/** Each drop flies for this part of the time, one after the other. */
const FLIGHT = 0.6;

interface Point {
  x: number;
  y: number;
}

/** Water on its way from the pistol to what it hits. */
export function Jet({ from, to }: { from: Point; to: Point }) {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fly = Animated.timing(time, {
      toValue: 1,
      duration: JET,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
      isInteraction: false,
    });
    fly.start();
    return () => fly.stop();
  }, [time]);
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.jet]}>
      {DROPS.map((size, index) => {
        // The starts share out what one flight leaves of the time: 0.4 / 6 is about 0.067, or 16
        // ms between drops. The last drop leaves at 0.33 and lands at 0.93, some 224 ms into the
        // 240.
        const start = (index * (1 - FLIGHT)) / DROPS.length;
        const follow = (outputRange: number[]) =>
          time.interpolate({ inputRange: [start, start + FLIGHT], outputRange, extrapolate: 'clamp' });
        // Hides a drop before it leaves and after it lands; clamped places alone would leave it
        // lying at either end.
        const isFlying = time.interpolate({
          inputRange: [start, start + 0.01, start + FLIGHT - 0.01, start + FLIGHT],
          outputRange: [0, 1, 1, 0],
          extrapolate: 'clamp',
        });
        return (
          <Animated.View
            key={index}
            style={[
              styles.drop,
              {
                width: size,
                height: size,
                opacity: isFlying,
                transform: [{ translateX: follow([from.x, to.x]) }, { translateY: follow([from.y, to.y]) }],
              },
            ]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  jet: { zIndex: 99 },
  drop: { position: 'absolute', borderRadius: 8, backgroundColor: THEME.THIRD_COLOR },
});
