/*
 * Holds the props and style tables for both generations of texts. A table maps each prop to the
 * piece of style it writes, and toViewProps applies it: CText passes FIRST_STYLE, CTextV2 passes
 * SECOND_STYLE. Spacing, alignment and underline are shared; the tables differ in how they choose
 * fonts, and only the first has the heading sizes.
 */
import type { ComponentProps } from 'react';
import type { Text, TextStyle } from 'react-native';
import { FontsFamily } from '@/lib/constants/theme.ts';
import {
  BASE_STYLE,
  type BaseStyleProps,
  type GutterValue,
  handleGutter,
  type StyleTable,
  writes,
  writesFixed,
} from '../layout/styleProps';

/**
 * The values must match the names under which loadFonts registers the files, on phones and in
 * browsers; a text with an unregistered name isn't drawn in the app's font.
 */
export const fontFamilySetup = {
  montserratMedium: 'Montserrat-Medium',
  montserratBold: 'Montserrat-Bold',
  montserratBoldItalic: 'Montserrat-Bold-Italic',
  montserratMediumItalic: 'Montserrat-Medium-Italic',
} as const;

interface TextStyleProps extends BaseStyleProps {
  padding?: GutterValue;
  margin?: GutterValue;
  /** Null leaves the platform's colour. */
  color?: string | null;
  center?: boolean;
  right?: boolean;
  left?: boolean;
  lineHeight?: number;
  backgroundColor?: string;
  size?: number;
  fontFamily?: string;
  textDecorationStyle?: TextStyle['textDecorationStyle'];
  bold?: boolean;
  underline?: boolean;
  italic?: boolean;
}

const common = {
  ...BASE_STYLE,
  padding: (value: GutterValue | undefined) => value && handleGutter('padding', value),
  margin: (value: GutterValue | undefined) => value && handleGutter('margin', value),
};
const aligned = {
  center: writesFixed({ textAlign: 'center' }),
  right: writesFixed({ textAlign: 'right' }),
  left: writesFixed({ textAlign: 'left' }),
};
const underline = writesFixed({ textDecorationLine: 'underline' });

type TextViewProps = ComponentProps<typeof Text>;

interface FirstStyleProps extends Omit<TextStyleProps, 'fontFamily'> {
  /**
   * A key of fontFamilySetup such as montserratBold, not the name of the font; the second
   * generation takes the name itself.
   */
  fontFamily?: keyof typeof fontFamilySetup;
  h1?: boolean;
  h2?: boolean;
  h3?: boolean;
  h4?: boolean;
  h5?: boolean;
  h6?: boolean;
}
export type CTextProps = FirstStyleProps & Omit<TextViewProps, keyof FirstStyleProps> & { value?: string | number };

/**
 * Here size and h1 to h6 all write fontSize, and fontFamily, bold and italic all write fontFamily.
 * For that reason italic looks at bold itself: with both set it names the bold italic file.
 */
export const FIRST_STYLE: StyleTable<FirstStyleProps> = {
  ...common,
  // A null is written as undefined, which sets no colour. The default colour in CText replaces
  // only undefined, so a null gets this far.
  color: (color) => ({ color: color ?? undefined }),
  ...aligned,
  lineHeight: writes('lineHeight'),
  backgroundColor: writes('backgroundColor'),
  size: writes('fontSize'),
  fontFamily: (key) => key && { fontFamily: fontFamilySetup[key] },
  textDecorationStyle: writes('textDecorationStyle'),
  h6: writesFixed({ fontSize: 10 }),
  h5: writesFixed({ fontSize: 14 }),
  h4: writesFixed({ fontSize: 18 }),
  h3: writesFixed({ fontSize: 22 }),
  h2: writesFixed({ fontSize: 26 }),
  h1: writesFixed({ fontSize: 30 }),
  bold: writesFixed({ fontFamily: fontFamilySetup.montserratBold, fontWeight: '600' }),
  underline,
  // iPhones don't slant a font that has a file for each style.
  italic: (value, { bold }) =>
    value && { fontFamily: fontFamilySetup[bold ? 'montserratBoldItalic' : 'montserratMediumItalic'] },
};

interface SecondStyleProps extends TextStyleProps {
  /** Wins over `bold`. */
  semiBold?: boolean;
}
export type CTextV2Props = SecondStyleProps & Omit<TextViewProps, keyof SecondStyleProps>;

/**
 * Unlike in the first table, bold changes the family without a fontWeight, and italic asks for a
 * slant instead of naming a font file; loadFonts brings in no italic Inter.
 */
export const SECOND_STYLE: StyleTable<SecondStyleProps> = {
  ...common,
  color: (color) => ({ color: color ?? undefined }),
  ...aligned,
  lineHeight: writes('lineHeight'),
  backgroundColor: writes('backgroundColor'),
  size: (size) => ({ fontSize: size }),
  fontFamily: writes('fontFamily'),
  textDecorationStyle: writes('textDecorationStyle'),
  bold: writesFixed({ fontFamily: FontsFamily.bold }),
  semiBold: writesFixed({ fontFamily: FontsFamily.semiBold }),
  underline,
  italic: writesFixed({ fontStyle: 'italic' }),
};

/** Headings belong below the title of their screen or panel, which names its own level. */
export const headingLevel = ({ role }: Pick<TextViewProps, 'role'>) => role === 'heading' && { 'aria-level': 2 };
