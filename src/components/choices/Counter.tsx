/*
 * Draws a stepper whose owner holds the count: each press passes the next number to `onChange`.
 * `button` draws either sign from the number it leads to and whether it is off, and the limits are
 * worked into those two arguments. Both signs jump over the numbers between `from` and `least`.
 */
import { StyleSheet } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { textScale } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface CounterProps {
  /** What is counted, for screen readers. */
  name: string;
  quantity: number;
  /**
   * Gets the new number, not the difference.
   */
  onChange: (quantity: number) => void;
  /** The smallest number, 0 when left out. */
  from?: number;
  /**
   * Plus is off from this number on. Left out, it is infinity, so plus stays on.
   */
  most?: number;
  /** The first number after 0, where nobody comes for fewer. Minus leads from it back to 0. */
  least?: number;
  /** What a press adds, 1 when left out. */
  step?: number;
  /** Stands alone and fills its row. */
  isWide?: boolean;
  testIDs?: { minus?: string; plus?: string; count?: string };
}

/**
 * `satisfies` checks icons and labels but keeps the exact keys, so `keyof typeof SIGNS` is just
 * `minus` or `plus`.
 */
const SIGNS = {
  minus: { icon: 'minus', label: 'STEPPER.LESS' },
  plus: { icon: 'icPlus2', label: 'STEPPER.MORE' },
} satisfies Record<string, { icon: IconName; label: TextKey }>;

/** Minus, how many, plus. */
export function Counter({
  name,
  quantity,
  onChange,
  from = 0,
  most = Number.POSITIVE_INFINITY,
  least = 1,
  step = 1,
  isWide = false,
  testIDs = {},
}: CounterProps) {
  const { t } = useTranslations();
  // Decides colors and weight only; whether minus can be pressed depends on `from`.
  const isAny = quantity > 0;
  const ink = isAny ? THEME.PRIMARY_COLOR : THEME.COLOR.black;
  // `next` is worked out while rendering, so a press counts from the `quantity` last drawn.
  const button = (sign: keyof typeof SIGNS, next: number, isOff: boolean) => (
    <Touchable
      testID={testIDs[sign]}
      aria-label={`${t(SIGNS[sign].label)}: ${name}`}
      disabled={isOff}
      hitSlop={PADDING}
      onPress={() => onChange(next)}
      style={[styles.button, !isOff && styles.on]}
    >
      <Icon bold name={SIGNS[sign].icon} size={16} color={isOff ? THEME.COLOR.ligthGray : ink} />
    </Touchable>
  );
  // With `least` 3, minus leads from 4 to 3, and from 3 to `from`, since 2 would be too few. Plus
  // leads from 0 to `Math.max(1, 3)`, which is 3, and then to 4. With `from` 2 minus is off at 2.
  return (
    <BlockView row horizontal jBetween style={[styles.bar, isWide && styles.wide, isAny && styles.any]}>
      {button('minus', quantity - step < least ? from : quantity - step, quantity <= from)}
      <CText
        center
        bold={isAny}
        size={isWide ? THEME.FONT_SIZE.large2 : THEME.FONT_SIZE.medium2}
        color={isAny ? THEME.COLOR.black : THEME.COLOR.black3}
        testID={testIDs.count}
        aria-live="polite"
      >
        {quantity}
      </CText>
      {button('plus', Math.max(quantity + step, least), quantity >= most)}
    </BlockView>
  );
}

/**
 * Serves as `hitSlop` too, so the buttons can be pressed up to the edge of a bar that is not wide:
 * 36 and twice 4 make its height of 44.
 */
const PADDING = 4;

/**
 * In the width, 72 is the two buttons of 36, which keep their size; the 52 for the count and the
 * padding grows with the text.
 */
const styles = StyleSheet.create({
  bar: {
    width: 72 + 52 * textScale(),
    minHeight: 44,
    padding: PADDING,
    borderRadius: 8,
    backgroundColor: THEME.COLOR.grey2,
  },
  wide: { width: '100%', minHeight: 56, padding: 10 },
  any: { backgroundColor: THEME.COLOR.lightOrange },
  button: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: 5 },
  on: { backgroundColor: THEME.COLOR.white },
});
