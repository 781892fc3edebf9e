import { type Ref, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/lib/device/motion';
import { getDialogs, onDialogs } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { onBackKey } from '@/platform/backKey';
import { holdFocus } from '@/platform/focus';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { setCovered } from '../buttons/covered';

const SUN = 72;
/** Most answers are there before; they need no veil. */
const QUICK = 250;
const useNativeDriver = Platform.OS !== 'web';

/** The sun comes up over a board and goes down again, for as long as something is awaited. */
function Sunrise() {
  const isStill = useReducedMotion();
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = (toValue: number) =>
      Animated.timing(time, { toValue, duration: 900, easing: Easing.inOut(Easing.ease), useNativeDriver });
    const day = Animated.loop(Animated.sequence([move(1), Animated.delay(150), move(0)]));
    day.start();
    return () => day.stop();
  }, [time]);
  const translateY = time.interpolate({ inputRange: [0, 1], outputRange: [SUN * 0.7, SUN * 0.28] });
  return (
    <View style={styles.scene}>
      <View style={styles.sky}>
        <Animated.View
          style={[styles.sun, isStill ? { opacity: time, marginTop: SUN * 0.28 } : { transform: [{ translateY }] }]}
        />
      </View>
      <View style={styles.board} />
    </View>
  );
}

/** Lies over its parent while that loads: what is beneath can be seen but not touched. */
export function LottieLoading({ ref }: { ref?: Ref<React.ComponentRef<typeof View>> }) {
  const { t } = useTranslations();
  const [veil] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(veil, { toValue: 1, delay: QUICK, duration: 200, useNativeDriver });
    fade.start();
    return () => fade.stop();
  }, [veil]);
  return (
    <View ref={ref} accessible role="progressbar" aria-label={t('LOADING')} tabIndex={-1} style={styles.layer}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.veil, { opacity: veil }]}>
        <Sunrise />
      </Animated.View>
    </View>
  );
}

/** The loading overlay of the whole app. Keys don't reach what is beneath either. Work that asks the customer waits. */
export function AppLoading() {
  const isLoading = useAppSelector(AppSelector.isLoading);
  const isAsking = useSyncExternalStore(onDialogs, getDialogs, getDialogs).length > 0;
  return isLoading && !isAsking ? <Overlay /> : null;
}

function Overlay() {
  const layer = useRef<React.ComponentRef<typeof View>>(null);
  useEffect(() => (layer.current ? holdFocus(layer.current, layer.current) : undefined), []);
  // Who left now would be led away from yet another screen by the answer.
  useEffect(() => onBackKey(() => true, { escape: true }), []);
  useEffect(() => {
    const timer = setTimeout(() => setCovered(true), QUICK);
    return () => {
      clearTimeout(timer);
      setCovered(false);
    };
  }, []);
  return <LottieLoading ref={layer} />;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 999 },
  veil: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255, 250, 244, 0.92)' },
  scene: { alignItems: 'center' },
  sky: { height: SUN * 0.78, width: 1.4 * SUN, alignItems: 'center', overflow: 'hidden' },
  sun: { width: SUN, height: SUN, borderRadius: SUN / 2, backgroundColor: THEME.COLOR.yellow },
  board: { width: 1.9 * SUN, height: 7, borderRadius: 4, backgroundColor: THEME.COLOR.lightOrange6 },
});
