import { type ComponentProps, use } from 'react';
import { View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { isTextLarge } from '@/lib/device/device';
import { getSafeAreaInsets, type SafeAreaInsets } from '@/lib/theme';
import {
  BASE_STYLE,
  type BaseStyleProps,
  type GutterValue,
  handleGutter,
  handleInset,
  type StyleTable,
  toViewProps,
  writes,
  writesFixed,
  writesNumber,
} from './styleProps';

interface BlockStyleProps extends BaseStyleProps {
  maxWidth?: ViewStyle['maxWidth'];
  maxHeight?: ViewStyle['maxHeight'];
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  row?: boolean;
  /** `SIDE_BY_SIDE` */
  sideBySide?: boolean;
  column?: boolean;
  shadow?: boolean;
  shadowColor?: string;
  elevation?: number;
  gap?: number;
  rowGap?: number;
  columnGap?: number;
  backgroundColor?: string;
  padding?: GutterValue;
  margin?: GutterValue;
  relative?: boolean;
  absolute?: boolean;
  positionTop?: number;
  positionLeft?: number;
  positionRight?: number;
  positionBottom?: number;
  overflow?: ViewStyle['overflow'];
  zIndex?: number;
  /** Sides that keep clear of notch and home bar. */
  inset?: keyof SafeAreaInsets | readonly (keyof SafeAreaInsets)[];
  horizontal?: boolean;
  vertical?: boolean;
  center?: boolean;
  right?: boolean;
  left?: boolean;
  jAround?: boolean;
  jBetween?: boolean;
  /** The bottom padding is the home bar's height, nothing more. */
  isEdgeBottom?: boolean;
}

export type BlockViewProps = BlockStyleProps & Omit<ComponentProps<typeof View>, keyof BlockStyleProps>;

const shadowStyle = ({ shadowColor, elevation }: BlockStyleProps): ViewStyle => ({
  shadowOffset: { width: 1, height: 2 },
  shadowOpacity: 0.04,
  shadowRadius: 15.4,
  ...(shadowColor ? { shadowColor } : null),
  elevation: elevation || 3,
});

/**
 * In the middle of a row; with large text one below the other. What fills the row grows and shrinks: phones give `flex` no
 * height in a column that is as high as its content.
 */
export const SIDE_BY_SIDE: ViewStyle = isTextLarge() ? {} : { flexDirection: 'row', alignItems: 'center' };

/** For words that fill a row with `jBetween`: where they are large, what follows them goes below. */
export const MOST_OF_ROW: ViewStyle = isTextLarge() ? { minWidth: '60%' } : {};

const BLOCK_STYLE: StyleTable<BlockStyleProps> = {
  ...BASE_STYLE,
  maxWidth: writes('maxWidth'),
  maxHeight: writes('maxHeight'),
  width: writes('width'),
  height: writes('height'),
  row: writesFixed({ flexDirection: 'row' }),
  sideBySide: (value) => value && SIDE_BY_SIDE,
  column: writesFixed({ flexDirection: 'column' }),
  shadow: (value, props) => value && shadowStyle(props),
  shadowColor: () => null,
  elevation: () => null,
  gap: writes('gap'),
  rowGap: writes('rowGap'),
  columnGap: writes('columnGap'),
  backgroundColor: writes('backgroundColor'),
  padding: (value) => value && handleGutter('padding', value),
  margin: (value) => value && handleGutter('margin', value),
  relative: writesFixed({ position: 'relative' }),
  absolute: writesFixed({ position: 'absolute' }),
  positionTop: writesNumber('top'),
  positionLeft: writesNumber('left'),
  positionRight: writesNumber('right'),
  positionBottom: writesNumber('bottom'),
  overflow: writes('overflow'),
  zIndex: writes('zIndex'),
  inset: (_value, props, insets) => handleInset(props, insets, props.padding),
  horizontal: writesFixed({ alignItems: 'center' }),
  vertical: writesFixed({ justifyContent: 'center' }),
  center: writesFixed({ justifyContent: 'center', alignItems: 'center' }),
  right: writesFixed({ alignItems: 'flex-end' }),
  left: writesFixed({ alignItems: 'flex-start' }),
  jAround: writesFixed({ justifyContent: 'space-around' }),
  // Large words that don't fit beside each other go on below.
  jBetween: (value, { row }) =>
    value && { justifyContent: 'space-between', ...(row && isTextLarge() && { flexWrap: 'wrap' }) },
  isEdgeBottom: (value, _props, insets) => value && { paddingBottom: insets.bottom },
};

export const useInsets = (): SafeAreaInsets => use(SafeAreaInsetsContext) ?? getSafeAreaInsets();

/** An equal part of what is `sideBySide`, or in a row with `jBetween`: large words take what they need. */
export const PART: ViewStyle = isTextLarge() ? { flexGrow: 1, flexShrink: 1 } : { flex: 1 };

/** On iPhones a view without words is passed by, whatever its label, unless it says that it is to be read. */
const isReadAsOne = ({ role }: BlockViewProps): true | undefined =>
  role === 'img' || role === 'progressbar' || undefined;

/** The box that every screen is made of: layout by short properties, `style` last. */
export function BlockView(props: BlockViewProps) {
  return <View accessible={isReadAsOne(props)} {...toViewProps(props, BLOCK_STYLE, useInsets())} />;
}
