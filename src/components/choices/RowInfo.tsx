/*
 * Lays out a label beside its values. The single value and each of the items are written by the
 * same inner function, so trimming, count and text props work alike for both. A non-empty list of
 * items wins over the single value.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView, type BlockViewProps } from '../layout/BlockView';
import { CText, type CTextProps } from '../text/CText';

type Value = string | number;

export interface RowInfoProps<Item> extends Omit<BlockViewProps, 'children'> {
  label?: string;
  value?: Value | null;
  /**
   * Count of the single value; items bring their own through `itemAsQuantity`.
   */
  quantity?: number;
  /** Shown instead of `value` when there are any. */
  items?: readonly Item[] | null;
  /**
   * Without it the items are drawn with no text.
   */
  itemAsValue?: (item: Item) => Value;
  itemAsQuantity?: (item: Item) => number | undefined;
  flexLeft?: number;
  flexRight?: number;
  lineHeight?: number;
  /**
   * Reaches the single value but not the items, as does `testID`.
   */
  styleInfo?: StyleProp<TextStyle>;
  labelProps?: Partial<CTextProps>;
  /**
   * Spread last, so it overrides the line height and the style and test id of a single value.
   */
  infoProps?: Partial<CTextProps>;
}

/** A fact: what it is on the left, one or more values on the right, each with its count. */
export function RowInfo<Item>({
  label,
  value,
  quantity,
  items,
  itemAsValue,
  itemAsQuantity,
  flexLeft = 0.38,
  flexRight = 0.6,
  lineHeight = 30,
  styleInfo,
  labelProps,
  infoProps,
  testID,
  ...props
}: RowInfoProps<Item>) {
  // Writes ' Sofa ' with a count of 2 as "Sofa x2". A count of 0 or none adds nothing.
  const info = (key: number, text: Value | undefined, count?: number, more?: Partial<CTextProps>) => (
    <CText key={key} right lineHeight={lineHeight} {...more} {...infoProps}>
      {typeof text === 'string' ? text.trim() : text}
      {count ? (
        <CText bold color={THEME.SECONDARY_COLOR}>
          {` x${count}`}
        </CText>
      ) : null}
    </CText>
  );
  // Tests for truth, so null, an empty string and the number 0 all leave the right side blank.
  const single = value ? info(0, value, quantity, { style: styleInfo, testID }) : null;
  return (
    <BlockView row jBetween margin={{ vertical: THEME.MARGIN.tiny2 }} {...props}>
      {label ? (
        <CText flex={flexLeft} color={THEME.COLOR.grey} lineHeight={lineHeight} {...labelProps}>
          {label}
        </CText>
      ) : null}
      <BlockView flex={flexRight}>
        {items?.length ? items.map((item, index) => info(index, itemAsValue?.(item), itemAsQuantity?.(item))) : single}
      </BlockView>
    </BlockView>
  );
}
