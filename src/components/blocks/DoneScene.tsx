import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { SERVICES } from '@/lib/constants/services.ts';
import { ConfigHelpers } from '@/lib/device/build';
import { isReducedMotion } from '@/lib/device/motion';
import type { ServiceName } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { Image } from '../images/NetImage';
import { Picture } from '../images/Picture';
import { BlockView, useInsets } from '../layout/BlockView';

const WINDOW = 195;
const SUN = 108;
const REST = 41;

interface DoneSceneProps {
  service?: ServiceName;
  icon?: string;
}

/** What stands on the board: the object of the service. Broom and bucket for a clean home. */
function Things({ service, icon }: DoneSceneProps) {
  if (!icon || service === SERVICES.CLEANING) {
    return (
      <>
        <Picture name="tileCleaning" height={118} style={styles.left} />
        <Picture name="tileDeepCleaning" height={62} style={styles.right} />
      </>
    );
  }
  return (
    <>
      <Image
        source={{ uri: icon }}
        contentFit="contain"
        contentPosition="left bottom"
        style={[styles.left, styles.object]}
        alt=""
      />
      <Picture name="plant" height={62} style={styles.right} />
    </>
  );
}

/** Success: the sun rises over the sill, turns green and gets its tick. Once. */
export function DoneScene(props: DoneSceneProps) {
  const { top } = useInsets();
  const [isStill] = useState(() => ConfigHelpers.isE2ETesting || isReducedMotion());
  const [rise] = useState(() => new Animated.Value(isStill ? 1 : 0));
  const [ripen] = useState(() => new Animated.Value(isStill ? 1 : 0));
  useEffect(() => {
    if (isStill) return undefined;
    const move = (value: Animated.Value, duration: number) =>
      Animated.timing(value, {
        toValue: 1,
        duration,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: Platform.OS !== 'web',
      });
    const animation = Animated.sequence([move(rise, 600), move(ripen, 300)]);
    animation.start();
    return () => animation.stop();
  }, [isStill, rise, ripen]);

  return (
    <BlockView padding={{ top: top + 20 }} backgroundColor={THEME.COLOR.lightOrange8} aria-hidden>
      <BlockView height={WINDOW} horizontal>
        <BlockView style={styles.window}>
          <Animated.View
            style={[
              styles.sun,
              { transform: [{ translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [SUN + REST, 0] }) }] },
            ]}
          >
            <Animated.View style={[StyleSheet.absoluteFill, styles.ripe, { opacity: ripen }]}>
              <Icon bold name="check" size={80} color={THEME.COLOR.white} />
            </Animated.View>
          </Animated.View>
        </BlockView>
        <Things {...props} />
      </BlockView>
      <BlockView height={7} margin={{ bottom: 14 }} backgroundColor={THEME.COLOR.lightOrange6} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  window: {
    width: WINDOW,
    height: WINDOW,
    alignItems: 'center',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderTopLeftRadius: WINDOW / 2,
    borderTopRightRadius: WINDOW / 2,
    backgroundColor: THEME.COLOR.lightOrange,
  },
  sun: { width: SUN, height: SUN, marginBottom: REST, borderRadius: SUN / 2, backgroundColor: THEME.COLOR.yellow },
  ripe: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SUN / 2,
    backgroundColor: THEME.SECONDARY_COLOR,
  },
  left: { position: 'absolute', bottom: 0, left: 15 },
  object: { width: 108, height: 108 },
  right: { position: 'absolute', bottom: 0, right: 32 },
});
