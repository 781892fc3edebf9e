import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { wantsContrast } from '@/platform/contrast';
import { Colors, THEME_TOKENS } from '../constants/theme.ts';

const { PRIMARY_COLOR, SECONDARY_COLOR, COLOR } = THEME_TOKENS;

/** Stand in for the colours that are too light for words, and too light to have white words on them. */
const STRONGER: Readonly<Record<string, string>> = {
  [PRIMARY_COLOR]: Colors.primary800,
  [SECONDARY_COLOR]: '#0F7A3C',
  [Colors.secondary]: Colors.secondary700,
  [COLOR.red]: '#C4271D',
  [COLOR.grey]: COLOR.black3,
};

/** A colour, as strong as the customer has asked the device for. */
export const strong = <Color>(color: Color): Color | string =>
  typeof color === 'string' && wantsContrast() ? (STRONGER[color] ?? color) : color;

/** The same for all colours of a style. */
export const withContrast = <Given extends StyleProp<ViewStyle>>(style: Given): Given =>
  wantsContrast()
    ? (Object.fromEntries(
        Object.entries(StyleSheet.flatten(style) ?? {}).map(([name, value]) => [name, strong(value)]),
      ) as Given)
    : style;
