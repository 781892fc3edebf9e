/*
 * Slides a bottom bar in and out along `translateY`, between 0 when visible and `heightContent`
 * when not. The bar stays mounted while hidden, so props keep touches and screen readers off it.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import type { BlockViewProps } from '../layout/BlockView';
import { BottomView } from '../layout/boxes';

export interface AnimBottomViewProps extends BlockViewProps {
  isVisible?: boolean;
  /** How far the bar slides. */
  heightContent?: number;
  duration?: number;
}

/** A footer that slides in when it has something to offer. */
export function AnimBottomView({ isVisible, heightContent = 200, duration = 400, ...props }: AnimBottomViewProps) {
  // `heightContent` must be at least the bar's height: at 200 a bar of 240 would leave 40 showing.
  const target = isVisible ? 0 : heightContent;
  // Starts at its target, so the first render shows no slide.
  const [offset] = useState(() => new Animated.Value(target));
  useEffect(() => {
    const animation = Animated.timing(offset, {
      toValue: target,
      duration: ConfigHelpers.isE2ETesting ? 0 : duration,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start();
    // A change midway stops the old slide, and the next goes on from where it stood.
    return () => animation.stop();
  }, [offset, target, duration]);

  return (
    <Animated.View
      aria-hidden={!isVisible}
      pointerEvents={isVisible ? 'auto' : 'none'}
      style={[styles.bar, { transform: [{ translateY: offset }] }]}
    >
      <BottomView {...props} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 99 } });
