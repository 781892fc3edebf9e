import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { PassingLight } from './PassingLight';

export interface ShimmerProps {
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  radius?: number;
  /** Keeps the light still, as while the screen itself is still moving in. */
  isStill?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A bar in place of a text or a picture that is on its way; a light passes over it. */
export function Shimmer({
  width = '100%',
  height = 14,
  radius = THEME.BORDER_RADIUS_SMALL,
  isStill,
  style,
}: ShimmerProps) {
  const isMoving = !useReducedMotion() && !isStill && !ConfigHelpers.isE2ETesting;
  return (
    <BlockView aria-hidden style={[styles.bar, { width, height, borderRadius: radius }, style]}>
      {isMoving ? <PassingLight colors={LIGHT} /> : null}
    </BlockView>
  );
}

const LIGHT = ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 0.6)', 'rgba(255, 255, 255, 0)'] as const;

const styles = StyleSheet.create({
  bar: { overflow: 'hidden', backgroundColor: THEME.COLOR.lightGrey3 },
});
