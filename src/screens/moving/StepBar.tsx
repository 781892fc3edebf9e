/*
 * Draws the steps of the booking as circles joined by lines and lets the customer go back to those
 * already reached. The current step comes from the parent, while how far one may go is worked out
 * from the store. A press sets the step there, which brings the new one back in through the
 * parent. The circle of the current step carries a pulsing disc behind its icon.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { type HomeMovingStep, LIST_PROGRESS_POST_TASK_HOME_MOVING } from '@/lib/constants/serviceOptions.ts';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { firstOpenStep, openStep, postTaskHomeMoving } from './slice';
import { TITLES } from './steps';

/**
 * With the hitSlop of 5 on both sides, a circle of 34 can be pressed across 44.
 */
const SIDE = 34;

/** Grows and shrinks around the step that the customer is at. */
function Pulse() {
  // No movement where the system asks for less of it, nor in end-to-end tests, which an endless
  // animation could keep waiting.
  const isStill = useReducedMotion() || ConfigHelpers.isE2ETesting;
  // The initialiser runs once, so later renders go on with the same value and don't restart the
  // beat.
  const [size] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (isStill) return undefined;
    // One second each way, so a beat takes two, and the disc grows from 34 to about 37.4. The web
    // has no native driver for animations.
    const to = (toValue: number) =>
      Animated.timing(size, {
        toValue,
        duration: 1000,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
      });
    const beat = Animated.loop(Animated.sequence([to(1.1), to(1)]));
    beat.start();
    // Runs when the step is left or isStill changes; without it the loop would go on for a disc
    // that is gone.
    return () => beat.stop();
  }, [size, isStill]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.circle, styles.active, { transform: [{ scale: size }] }]} />
  );
}

/** How far the booking has come. What was reached can be opened again. */
export function StepBar({ current }: { current: HomeMovingStep }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The lower of the two counts. With a passStep of 4 and a first open step of 2, the bar allows
  // steps 1 and 2, although the customer had been further.
  const reached = useAppSelector((state) => Math.min(postTaskHomeMoving.read(state).passStep, firstOpenStep(state)));
  return (
    <BlockView row horizontal role="navigation" style={styles.bar}>
      {LIST_PROGRESS_POST_TASK_HOME_MOVING.map(({ step, icon }) => {
        const isActive = step === current;
        const isPassed = step <= reached;
        // The current step is tested first, since it is usually also a passed one and its icon has
        // to be white on the disc.
        const color = isActive ? THEME.COLOR.white : isPassed ? THEME.SECONDARY_COLOR : THEME.PRIMARY_COLOR;
        // All steps but the first bring the line before them and share the free width equally, so
        // the first circle stands at the left end and the last at the right.
        return (
          <BlockView key={step} row horizontal flex={step > 1 ? 1 : undefined}>
            {step > 1 ? (
              <BlockView style={styles.line}>
                <BlockView style={isPassed ? styles.solid : styles.dashed} />
              </BlockView>
            ) : null}
            <Touchable
              aria-label={t(TITLES[step])}
              aria-current={isActive ? 'step' : undefined}
              disabled={!isPassed}
              hitSlop={5}
              onPress={() => dispatch(openStep(step))}
              style={[
                styles.circle,
                { backgroundColor: isPassed ? THEME.COLOR.lightGreen1 : THEME.COLOR.lightOrange4 },
              ]}
              testID={`movingStep${step}`}
            >
              {isActive ? <Pulse /> : null}
              <BlockView zIndex={1}>
                <Icon name={icon} size={18} color={color} />
              </BlockView>
            </Touchable>
          </BlockView>
        );
      })}
    </BlockView>
  );
}

/**
 * The line is 1 high and hides what overflows, so of the dashed box, 3 high, just the top edge is
 * seen.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: THEME.MARGIN.small3 },
  circle: { alignItems: 'center', justifyContent: 'center', width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  active: { backgroundColor: THEME.PRIMARY_COLOR },
  line: { flex: 1, height: 1, overflow: 'hidden' },
  solid: { height: 1, backgroundColor: THEME.SECONDARY_COLOR },
  // Phones draw dashes only where all four edges have them; one shows.
  dashed: { height: 3, borderWidth: 1, borderStyle: 'dashed', borderColor: THEME.PRIMARY_COLOR },
});
