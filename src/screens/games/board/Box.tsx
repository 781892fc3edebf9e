/*
 * Draws one box in its frame, with an optional splash over it, and turns the movement it is told
 * into animated styles for both. It keeps no record of being opened: the parent changes the
 * movement.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { useReducedMotion } from '@/lib/device/motion';
import { type Movement, useMovement } from './movement';

interface BoxProps {
  image: string;
  frame: { left: number; top: number; width: number; height: number; zIndex: number };
  movement: Movement;
  duration: number;
  /** How far it may fall. */
  depth: number;
  /** Comes over a box that is hit, and goes when it falls. */
  splash?: string;
  label: string;
  onPress: () => unknown;
  testID: string;
}

/** Stands on its board until it is opened. */
export function Box({ image, frame, movement, duration, depth, splash, label, onPress, testID }: BoxProps) {
  const isStill = useReducedMotion();
  const thing = { width: frame.width, depth };
  // For people who ask for reduced motion a falling box only fades, and any other movement becomes
  // standing still.
  const quiet = movement === 'falling' ? 'fading' : 'still';
  const moved = useMovement(isStill ? quiet : movement, duration, thing);
  // The hook runs even without a splash, since hooks may not be conditional. The splash fades as
  // the box falls, whatever the motion setting, and takes 300 whatever the box's own duration.
  const splashed = useMovement(
    movement === 'falling' ? 'fading' : isStill || !splash ? 'still' : 'splashing',
    300,
    thing,
  );
  return (
    <View style={[styles.place, frame]}>
      <Touchable aria-label={label} onPress={onPress} testID={testID} style={StyleSheet.absoluteFill}>
        <Animated.View style={[StyleSheet.absoluteFill, movement !== 'falling' && styles.standing, moved]}>
          <CachedImage source={{ uri: image }} style={StyleSheet.absoluteFill} />
        </Animated.View>
      </Touchable>
      {splash ? (
        <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, splashed]}>
          <CachedImage source={{ uri: splash }} style={StyleSheet.absoluteFill} />
        </Animated.View>
      ) : null}
    </View>
  );
}

/**
 * Transforms pivot on the foot of the box while it stands; a falling box drops this and turns
 * about its centre.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute' },
  standing: { transformOrigin: 'bottom' },
});
