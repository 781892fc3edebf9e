/*
 * Draws a checkbox, a radio button and a switch from their props alone, with no press handlers.
 * The first two choose icon, ring, dot and colours directly from `checked`. The switch also keeps
 * an animated offset, which an effect moves to its new resting place whenever `value` changes.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ConfigHelpers } from '@/lib/device/build';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';

// Marks that show a state and take no touch: the row around them decides.

export interface FakeMarkProps {
  checked?: boolean;
  size?: number;
  color?: string;
  colorChecked?: string;
  style?: StyleProp<ViewStyle>;
}

export const FakeCheckbox = ({
  checked,
  size = 20,
  color = THEME.COLOR.grey,
  colorChecked = THEME.PRIMARY_COLOR,
  style,
}: FakeMarkProps) => (
  <Icon
    name={checked ? 'icCheckBoxChecked' : 'icCheckBox'}
    size={size}
    color={checked ? colorChecked : color}
    style={style}
  />
);

export function FakeRadio({
  checked,
  disable,
  size = 20,
  color = THEME.COLOR.grey,
  colorChecked = THEME.PRIMARY_COLOR,
  style,
}: FakeMarkProps & { disable?: boolean }) {
  // `disable` wins over `checked` here but touches the ring alone: a disabled, checked radio is a
  // grey ring around a dot in `colorChecked`.
  const ring = disable ? THEME.COLOR.grey : checked ? colorChecked : color;
  return (
    <BlockView round={size} padding={2} border={{ width: 2, color: ring }} style={style}>
      {checked ? <BlockView flex radius={size} backgroundColor={colorChecked} /> : null}
    </BlockView>
  );
}

const TRACK = { width: 50, height: 30 };
const KNOB = 26;
const EDGE = 2;

/** As `CSwitch` looks. */
export function FakeSwitch({ value = false, testID }: { value?: boolean; testID?: string }) {
  // What the knob can travel inside the padding: 50 - 26 - 2 * 2 = 20 when on, 0 when off.
  const rest = value ? TRACK.width - KNOB - 2 * EDGE : 0;
  // Starts at the resting place, so a switch first shown as on doesn't slide there.
  const [offset] = useState(() => new Animated.Value(rest));
  useEffect(() => {
    const animation = Animated.timing(offset, {
      toValue: rest,
      duration: ConfigHelpers.isE2ETesting ? 0 : 150,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start();
    // A value flipped back midway stops this run, and the next one sets out from where the knob
    // is.
    return () => animation.stop();
  }, [offset, rest]);
  return (
    <BlockView
      pointerEvents="none"
      style={[styles.track, { backgroundColor: value ? THEME.SECONDARY_COLOR : THEME.COLOR.ligthGray }]}
      testID={testID}
    >
      <Animated.View style={[styles.knob, { transform: [{ translateX: offset }] }]} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  track: { ...TRACK, padding: EDGE, borderRadius: TRACK.height / 2 },
  knob: { width: KNOB, height: KNOB, borderRadius: KNOB / 2, backgroundColor: THEME.COLOR.white },
});
