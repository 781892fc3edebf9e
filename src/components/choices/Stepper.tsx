/*
 * Draws a row of minus, count and plus in one of several fixed looks. The caller supplies the
 * count, a handler for each button and whether that button is disabled; a press calls the handler,
 * and the number changes when the caller passes a new count. Sizes and colours come from the table
 * of looks, and icon and spoken label of a button from the table of signs.
 */
import { type Insets, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import { DeviceHelper } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface ButtonPaint {
  ground?: string;
  icon: string;
  /**
   * Colour of a border one wide; without it the button has none.
   */
  frame?: string;
}

/** What the rows with minus, count and plus differ in. */
interface StepperLook {
  row?: ViewStyle;
  /**
   * Width and height of a button.
   */
  side: number;
  radius: number;
  iconSize: number;
  on: ButtonPaint;
  off: ButtonPaint;
  countSize: number;
  /**
   * Style meant for the count, beside its font size.
   */
  count?: ViewStyle;
  /** Of the minus; the plus mirrors it. */
  hitSlop: Insets;
}

const { COLOR } = THEME;

/**
 * `satisfies` checks each entry while keeping the names as they are, so `look` accepts exactly
 * these keys. The card's buttons are measured once at load: on a window 360 wide they are 36 each.
 */
export const STEPPER_LOOKS = {
  card: {
    row: { padding: 10, borderRadius: 8, backgroundColor: COLOR.grey2 },
    side: Math.round(DeviceHelper.WINDOW.WIDTH / 10),
    radius: 8,
    iconSize: 12,
    on: { ground: COLOR.white, icon: COLOR.black2 },
    off: { ground: THEME.BORDER_LIGTH_GRAY, icon: COLOR.black2 },
    countSize: THEME.FONT_SIZE.large,
    hitSlop: HIT_SLOP.S,
  },
  field: {
    row: { padding: 8, borderRadius: 8, minWidth: 160, backgroundColor: THEME.BORDER_COLOR },
    side: 32,
    radius: 4,
    iconSize: 20,
    on: { ground: COLOR.white, icon: COLOR.black },
    off: { ground: COLOR.lightGrey4, icon: COLOR.white },
    countSize: THEME.FONT_SIZE.large2,
    hitSlop: HIT_SLOP.M,
  },
  spinner: {
    side: 40,
    radius: 15,
    iconSize: 18,
    on: { ground: COLOR.lightOrange2, icon: THEME.PRIMARY_COLOR, frame: COLOR.lightOrange2 },
    off: { icon: COLOR.grey, frame: THEME.BORDER_COLOR },
    countSize: THEME.FONT_SIZE.medium2,
    hitSlop: HIT_SLOP.S,
  },
} satisfies Record<string, StepperLook>;

/**
 * Checked against the icon names and text keys, so a misspelt one fails to compile.
 */
const SIGNS = {
  minus: { icon: 'minus', label: 'STEPPER.LESS' },
  plus: { icon: 'icPlus2', label: 'STEPPER.MORE' },
} satisfies Record<string, { icon: IconName; label: TextKey }>;

/**
 * What the caller settles for one button.
 */
interface Side {
  onPress: () => void;
  /**
   * Also switches the button to the `off` paint.
   */
  disabled?: boolean;
  testID?: string;
  iconTestID?: string;
}

export interface StepperProps {
  look: keyof typeof STEPPER_LOOKS;
  /**
   * Shown as it is given; nothing is clamped here.
   */
  count: number;
  /**
   * Written after the count in a size of its own.
   */
  unit?: string;
  /** What is counted, for screen readers. */
  name?: string;
  minus: Side;
  plus: Side;
  countTestID?: string;
  /**
   * Comes after the row style of the look and so wins over it.
   */
  style?: StyleProp<ViewStyle>;
}

/** Minus, count, plus. Who owns the count, and its bounds, is the caller's matter. */
export function Stepper({ look: lookName, count, unit, name, minus, plus, countTestID, style }: StepperProps) {
  const { t } = useTranslations();
  // Widened to the interface so that optional parts can be read from every look; the spinner, for
  // one, has no `row`.
  const look: StepperLook = STEPPER_LOOKS[lookName];
  // Called as a function and not rendered as a component: a component type made anew on each draw
  // would make React remount both buttons.
  const button = (sign: keyof typeof SIGNS, { onPress, disabled = false, testID, iconTestID }: Side) => {
    const paint = disabled ? look.off : look.on;
    // Without a name the label is the verb alone, which would not tell several steppers on one
    // screen apart.
    const verb = t(SIGNS[sign].label);
    return (
      <Touchable
        testID={testID}
        aria-label={name ? `${verb}: ${name}` : verb}
        disabled={disabled}
        hitSlop={look.hitSlop}
        onPress={onPress}
        style={[
          styles.button,
          { width: look.side, height: look.side, borderRadius: look.radius, backgroundColor: paint.ground },
          paint.frame ? { borderWidth: 1, borderColor: paint.frame } : null,
        ]}
      >
        <Icon bold name={SIGNS[sign].icon} size={look.iconSize} color={paint.icon} testID={iconTestID} />
      </Touchable>
    );
  };
  return (
    <BlockView row horizontal style={[look.row, style]}>
      {button('minus', minus)}
      <CText bold center size={look.countSize} testID={countTestID} aria-live="polite" style={styles.count}>
        {count}
        {unit ? <CText size={THEME.FONT_SIZE.medium2}> {unit}</CText> : null}
      </CText>
      {button('plus', plus)}
    </BlockView>
  );
}

/**
 * The minimum width keeps the buttons in place when the count goes from 9 to 10, and growing lets
 * the count take up the spare room of a wide row.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  count: { flexGrow: 1, minWidth: 36 },
});
