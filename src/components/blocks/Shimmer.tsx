import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';

export interface ShimmerProps {
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  radius?: number;
  /** Keeps the light still, as while the screen itself is still moving in. */
  isStill?: boolean;
  style?: StyleProp<ViewStyle>;
}

const BAND = 120;

/** A bar in place of a text or a picture that is on its way; a light passes over it. */
export function Shimmer({
  width = '100%',
  height = 14,
  radius = THEME.BORDER_RADIUS_SMALL,
  isStill,
  style,
}: ShimmerProps) {
  const isReduced = useReducedMotion();
  const [room, setRoom] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));
  const isMoving = room > 0 && !isStill && !isReduced && !ConfigHelpers.isE2ETesting;
  useEffect(() => {
    if (!isMoving) return undefined;
    const animation = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: 1200,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    animation.start();
    return () => animation.stop();
  }, [isMoving, progress]);
  return (
    <BlockView
      aria-hidden
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      style={[styles.bar, { width, height, borderRadius: radius }, style]}
    >
      {isMoving ? (
        <Animated.View
          style={[
            styles.band,
            {
              transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [-BAND, room] }) }],
            },
          ]}
        >
          <LinearGradient colors={LIGHT} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.light} />
        </Animated.View>
      ) : null}
    </BlockView>
  );
}

const LIGHT = ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 0.6)', 'rgba(255, 255, 255, 0)'] as const;

const styles = StyleSheet.create({
  bar: { overflow: 'hidden', backgroundColor: THEME.COLOR.lightGrey3 },
  band: { position: 'absolute', top: 0, bottom: 0, width: BAND },
  light: { flex: 1 },
});
