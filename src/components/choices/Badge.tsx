/*
 * Draws a red mark in one of two shapes, and `isEmpty` decides both the style and the content. A
 * value is written into a bubble; without one the dot holds an `UnseenText` in its place.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { textScale } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { translate } from '@/lib/translations';
import { BlockView, type BlockViewProps } from '../layout/BlockView';
import { CText } from '../text/CText';
import { UnseenText } from '../text/UnseenText';

export interface BadgeProps extends Omit<BlockViewProps, 'style' | 'children'> {
  value?: string | number | null;
  badgeStyle?: StyleProp<ViewStyle>;
}

/**
 * Zero is a value: `0 ?? ''` stays 0, which is not `''`, so a count of 0 is drawn in a bubble.
 */
const isEmpty = (value: BadgeProps['value']): value is '' | null | undefined => (value ?? '') === '';

/** A red bubble with a count; without one a red dot. */
export const Badge = ({ value, badgeStyle, ...props }: BadgeProps) => (
  <BlockView center {...props} style={[isEmpty(value) ? styles.dot : styles.bubble, badgeStyle]}>
    {isEmpty(value) ? (
      <UnseenText>{translate('HAS_NEWS')}</UnseenText>
    ) : (
      <CText bold center size={THEME.FONT_SIZE.tiny} color={THEME.COLOR.white}>
        {value}
      </CText>
    )}
  </BlockView>
);

/**
 * Grows with the text, so that the digits fit. At a scale of 1 the bubble is 18 high with corners
 * of 9, and longer values widen it.
 */
const SIDE = 18 * textScale();

const styles = StyleSheet.create({
  dot: { width: 10, height: 10, borderRadius: 10, backgroundColor: THEME.COLOR.red },
  bubble: {
    alignSelf: 'center',
    minWidth: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    paddingHorizontal: 5,
    backgroundColor: THEME.COLOR.red,
  },
});
