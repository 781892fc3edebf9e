/**
 * Holds the app's fixed look as plain constant objects: colours, font sizes, spacing, corner
 * radii, shadows, font names and touch margins. The private records COLOR, FONT_SIZE and MARGIN
 * leave the module only inside THEME_TOKENS; the other exports stand alone. Two palettes exist
 * side by side, COLOR and Colors, and they share some names but not the values: black is #383838
 * in the first and #000000 in the second. `as const` gives the values literal, read-only types, so
 * assigning to one fails at compile time.
 */
const PRIMARY_COLOR = '#FF8228';
/**
 * COLOR.green and COLOR.darkGreen repeat this value as text, so a change here does not reach them.
 */
const SECONDARY_COLOR = '#1BB55C';

/**
 * Numbers in the names tell shades apart but give no order of brightness: pure black is black5,
 * not black. shadowColor carries its opacity in the last two digits: 0A is 10 of 255, about 0.04.
 */
const COLOR = {
  white: '#FFFFFF',
  black: '#383838',
  black2: '#464646',
  black3: '#50555C',
  black4: '#040930',
  black5: '#000000',
  red: '#FF3B30',
  red1: '#EB493D',
  red2: '#FFEBEB',
  grey: '#878787',
  grey2: '#F2F2F4',
  grey3: '#F8F8F8',
  grey4: '#E5E5E5',
  orange: '#FFCC00',
  orange2: '#FEF6CB',
  orange3: '#F7B500',
  orange4: '#FFCDA8',
  orange5: '#FB6D14',
  lightOrange: '#FFE8D8',
  lightOrange2: '#FFF4EC',
  lightOrange3: '#FFF6EF',
  lightOrange4: '#FFF1E8',
  lightOrange5: '#FFDDC5',
  lightOrange6: '#FDCAA5',
  lightOrange7: '#DDCAB3',
  lightOrange8: '#FFFAF4',
  blue: '#007AFF',
  green: '#1BB55C',
  darkGreen: '#1BB55C',
  lightGreen1: '#EBFFEF',
  lightGreen: '#F3FBFF',
  ligthGray: '#BEBEBE',
  lightGrey2: '#F5F5F5',
  lightGrey3: '#EBEBEB',
  lightGrey4: '#D8D8D8',
  lightGrey5: '#C3C3C3',
  yellow: '#FFB847',
  greenBackground: '#EBFFEF',
  yellow1: '#FDF8E2',
  transparent: 'transparent',
  shadowColor: '#8888880A',
} as const;

/**
 * A size name means something else here than in MARGIN: small is 12 as a font size but 10 as a
 * margin.
 */
const FONT_SIZE = {
  tiny: 10,
  small: 12,
  medium: 14,
  medium2: 16,
  large: 18,
  large2: 20,
  big: 24,
  big_2: 28,
  colossal: 30,
} as const;

/**
 * The suffix does not rank the steps: tiny2 is 4, below tiny with 5, while tiny3 is 6. Look up the
 * number before swapping one for another.
 */
const MARGIN = {
  zero: 0,
  tiny: 5,
  tiny2: 4,
  tiny3: 6,
  small: 10,
  small2: 8,
  small3: 12,
  medium: 15,
  medium2: 16,
  large: 20,
  large2: 24,
  large3: 28,
  big: 24,
  colossal: 30,
  colossal2: 32,
  colossal3: 36,
  colossal4: 40,
  colossal5: 52,
} as const;

/** The part of the theme that is the same on every device; shadows and insets are added by the app's theme. */
export const THEME_TOKENS = {
  PRIMARY_COLOR,
  SECONDARY_COLOR,
  THIRD_COLOR: '#9fa8da',
  THIRD_COLOR_1: '#3E4989',
  THIRD_COLOR_2: '#B2C0E3',
  PLUM_COLOR: '#440A0A',
  BG_COLOR: '#FAFAFA',
  BG_COLOR2: '#F8F8F8',
  BORDER_COLOR: '#EBEBED',
  BORDER_LIGTH_GRAY: '#D3D3D3',
  PADDING_CONTENT: 15,
  UNDERLAY_COLOR: '#F2F2F4',
  BORDER_RADIUS_SMALL: 5,
  BORDER_RADIUS: 8,
  BORDER_RADIUS_MS: 15,
  BORDER_RADIUS_MEDIUM: 20,
  BORDER_RADIUS_XXL: 60,
  FONT_SIZE,
  COLOR,
  MARGIN,
  SLIDER: { minimum: '#31A1AA', maximum: '#EBEBED' },
} as const;

/** Shadow records by platform; `SHADOW_2` serves both. */
export const SHADOWS = {
  SHADOW: {
    ios: { shadowColor: '#888888', shadowOpacity: 0.2, shadowRadius: 2, shadowOffset: { height: 2, width: 1 } },
    android: { elevation: 2 },
  },
  SHADOW_FOOTER: {
    ios: {
      shadowColor: 'rgba(109, 109, 109, 0.25)',
      backgroundColor: 'white',
      shadowOpacity: 1,
      shadowRadius: 5,
      shadowOffset: { width: 0, height: 1 },
    },
    android: { elevation: 2 },
  },
  SHADOW_2: {
    shadowColor: 'rgba(136, 136, 136, 0.04)',
    shadowOffset: { width: 1, height: 2 },
    shadowOpacity: 0.04,
    shadowRadius: 15.4,
    elevation: 4,
  },
} as const;

/** Palette of the screens of the second design generation. */
export const Colors = {
  primary: '#ff8228',
  secondary: '#DD617D',
  background: '#F9F9FA',
  error: '#F23D3D',
  success: '#56DC4C',
  warning: '#FFB02A',
  info: '#2AB6FB',
  white: '#FFFFFF',
  black: '#000000',

  primary50: '#fff3ea',
  primary100: '#ffd8bc',
  primary200: '#ffc69c',
  primary300: '#ffab6f',
  primary400: '#ff9b53',
  primary600: '#e87624',
  primary700: '#b55c1c',
  primary800: '#8c4816',
  primary900: '#6b3711',

  secondary50: '#FFF6F9',
  secondary100: '#FFF0F3',
  secondary200: '#F3D0D8',
  secondary300: '#54DBCF',
  secondary400: '#33D4C5',
  secondary600: '#C95872',
  secondary700: '#9D4559',
  secondary800: '#006F65',
  secondary900: '#00544D',

  gray07: '#F3F3F3',
  gray06: '#ECECEC',
  gray05: '#C0C5C9',
  gray04: '#78818A',
  gray03: '#354351',
  gray02: '#26303A',
  gray01: '#161C22',

  error50: '#FEECEC',
  success50: '#EEFCED',
  success500: '#56DC4C',
  warning50: '#FFF7EA',
  info50: '#EAF8FF',
} as const;

export const FontsFamily = { regular: 'Inter-Regular', bold: 'Inter-Bold', semiBold: 'Inter-SemiBold' } as const;

/**
 * The type parameter keeps the number literal, so slop(5) is typed as four sides of 5. The points
 * count on both sides: slop(10) makes a 24-point icon respond over 44 by 44.
 */
const slop = <const Points extends number>(points: Points) =>
  ({ top: points, bottom: points, right: points, left: points }) as const;

/** Extra touch area around small buttons and icons. */
export const HIT_SLOP = { S: slop(5), M: slop(10), L: slop(15), XL: slop(20), XXL: slop(25) } as const;
