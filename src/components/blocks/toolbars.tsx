/*
 * Holds two kinds of screen header. `Toolbar` is fixed and draws its own `BackButton`. The folding
 * one starts with `useToolbar`, which owns a single scroll value: its `onScrollWithToolbar` and
 * `toolbarHeight` go to `AnimScrollView` or `AnimFlatList`, and its `toolbarAnimProps` to the
 * header that moves. All of these have to come from the same call, or the header follows a value
 * that no list feeds.
 */
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { type ComponentProps, type ReactElement, type ReactNode, useMemo, useState } from 'react';
import {
  Animated,
  Platform,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { Colors, HIT_SLOP } from '@/lib/constants/theme.ts';
import { DeviceHelper } from '@/lib/device/device';
import { goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView, useInsets } from '../layout/BlockView';
import { SizedBox } from '../layout/boxes';
import { CText } from '../text/CText';

export interface BackButtonProps {
  testID?: string;
  color?: string;
  colorIcon?: string;
  sizeIcon?: number;
  style?: StyleProp<ViewStyle>;
  /** One screen back when left out. */
  onPress?: () => void;
}

/**
 * The size is the default of `sizeIcon`; the arrow itself cannot be changed from outside.
 */
const PLATFORM_ARROW: { name: IconName; size: number } = DeviceHelper.isAndroid
  ? { name: 'icBackAndroid', size: 25 }
  : { name: 'iconBack', size: 28 };

/**
 * Defaults fill in for `undefined` too, which `Toolbar` relies on when it passes on an `onGoBack`
 * that was left out. `style` comes after `color` and can override the background.
 */
export function BackButton({
  testID,
  color = THEME.COLOR.white,
  colorIcon = THEME.COLOR.black,
  sizeIcon = PLATFORM_ARROW.size,
  style,
  onPress = goBack,
}: BackButtonProps) {
  const { t } = useTranslations();
  return (
    <Touchable
      aria-label={t('BTN_BACK')}
      testID={testID}
      hitSlop={HIT_SLOP.M}
      onPress={onPress}
      style={[{ backgroundColor: color }, style]}
    >
      <Icon name={PLATFORM_ARROW.name} size={sizeIcon} color={colorIcon} />
    </Touchable>
  );
}

export interface ToolbarProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** In place of the title. */
  headerTitle?: ReactNode;
  /** In place of the back button. */
  left?: ReactNode;
  right?: ReactNode;
  /**
   * Hides the built-in button only; a `left` is drawn all the same.
   */
  isHideBackButton?: boolean;
  onGoBack?: () => void;
  /**
   * Spread last over the back button, so an `onPress` in here wins over `onGoBack`, and a `color`
   * over `backgroundColor`.
   */
  propsBackButton?: BackButtonProps;
  backgroundColor?: string;
  isNoShadow?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The header that screens of the first generation draw themselves. */
export function Toolbar({
  title,
  titleStyle,
  headerTitle,
  left,
  right,
  isHideBackButton,
  onGoBack,
  propsBackButton,
  backgroundColor = THEME.COLOR.white,
  isNoShadow,
  style,
}: ToolbarProps) {
  const { top } = useInsets();
  const back = isHideBackButton ? null : <BackButton color={backgroundColor} onPress={onGoBack} {...propsBackButton} />;
  return (
    <BlockView
      row
      horizontal
      zIndex={1}
      backgroundColor={backgroundColor}
      padding={{ top: top ? top + 8 : 16, bottom: 16, horizontal: 16 }}
      style={[isNoShadow ? null : styles.shadow, style]}
    >
      {left ?? back}
      {headerTitle ?? (
        <CText
          bold
          flex
          role="heading"
          numberOfLines={1}
          size={THEME.FONT_SIZE.large2}
          margin={{ horizontal: 16 }}
          style={titleStyle}
        >
          {title}
        </CText>
      )}
      {right}
    </BlockView>
  );
}

const TITLE_HEIGHT = 32;
const SPACING = THEME.MARGIN.small2;
/**
 * How far the content scrolls until the header is fully folded, and also how far the header moves
 * up.
 */
const TRAVEL = TITLE_HEIGHT + SPACING;

/**
 * Distance from the top edge to the header's content. An inset of 24 gives 40 on Android and 32
 * elsewhere; without an inset it is 16.
 */
const useStatusBarHeight = (): number => {
  const { top } = useInsets();
  return top ? top + (DeviceHelper.isAndroid ? 16 : 8) : 16;
};

/** Numbers and movements of the header that folds as the content scrolls. Called once a screen. */
export function useToolbar() {
  const statusBarHeight = useStatusBarHeight();
  // Made once by the initializer and kept for the life of the screen. A new `Animated.Value` in
  // each render would start at 0 again and cut the header off from the scrolling.
  const [scroll] = useState(() => {
    const y = new Animated.Value(0);
    // Maps the way from 0 to `TRAVEL` onto the given range: halfway, `opacityBorder` is 0.5. The
    // clamp holds the ends, so neither a pull beyond the top nor a long scroll moves the header
    // further.
    const follow = (outputRange: [number, number]) =>
      y.interpolate({ inputRange: [0, TRAVEL], outputRange, extrapolate: 'clamp' });
    // The native driver handles transforms and opacity but no layout, so a height or margin must
    // not be driven by this value. The web runs it in JavaScript.
    return {
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { y } } }], { useNativeDriver: Platform.OS !== 'web' }),
      motion: {
        translateY: follow([0, -TRAVEL]),
        titleTranslateX: follow([0, TRAVEL + THEME.MARGIN.tiny]),
        opacityBorder: follow([1, 0]),
      },
    };
  });
  // Stays the same object until the inset changes, so a memoized header is not redrawn for
  // nothing.
  const toolbarAnimProps = useMemo(
    () => ({
      ...scroll.motion,
      titleHeight: TITLE_HEIGHT,
      statusBarHeight,
      spacing: SPACING,
      totalTranslate: TRAVEL,
    }),
    [scroll, statusBarHeight],
  );
  // The full height counts two rows of title and spacing. Folding takes away `TRAVEL`, one such
  // row, and leaves the status bar part and the other row.
  return {
    statusBarHeight,
    toolbarHeight: statusBarHeight + 2 * TITLE_HEIGHT + 2 * SPACING,
    onScrollWithToolbar: scroll.onScroll,
    toolbarAnimProps,
  };
}

/** Floats beside the folded title. */
export function BackButtonV2({
  testID,
  colorIcon = Colors.gray03,
  sizeIcon = 20,
  style,
  containerStyle,
  onPress = goBack,
}: Omit<BackButtonProps, 'color'> & { containerStyle?: StyleProp<ViewStyle> }) {
  const { t } = useTranslations();
  // The same offset as in `useToolbar`, which keeps the button level with the header on each
  // platform.
  const top = useStatusBarHeight();
  return (
    <BlockView absolute left positionLeft={16} positionTop={top} zIndex={999} style={containerStyle}>
      <Touchable
        aria-label={t('BTN_BACK')}
        testID={testID}
        hitSlop={HIT_SLOP.M}
        onPress={onPress}
        style={[styles.round, style]}
      >
        <Icon bold name="iconBack" size={sizeIcon} color={colorIcon} />
      </Touchable>
    </BlockView>
  );
}

/**
 * Spread before the caller's props, which can override it. A throttle of 16 milliseconds reports
 * the scroll about once a frame at 60 frames a second.
 */
const UNDER_TOOLBAR = {
  showsVerticalScrollIndicator: false,
  showsHorizontalScrollIndicator: false,
  scrollEventThrottle: 16,
};

/**
 * `onScroll` is narrowed to an `Animated.event`, the kind that `useToolbar` returns; a plain
 * function does not belong here.
 */
type AnimScrollViewProps = Omit<ComponentProps<typeof ScrollView>, 'style' | 'onScroll'> & {
  toolbarHeight: number;
  onScroll?: ReturnType<typeof Animated.event>;
};

/** Leaves room for the folding header and tells it how far the content has moved. */
export const AnimScrollView = ({ toolbarHeight, children, ...props }: AnimScrollViewProps) => (
  <Animated.ScrollView {...UNDER_TOOLBAR} {...props}>
    <SizedBox height={toolbarHeight} />
    {children}
  </Animated.ScrollView>
);

type AnimFlatListProps<Item> = Omit<FlashListProps<Item>, 'style' | 'onScroll'> & {
  toolbarHeight: number;
  onScroll?: ReturnType<typeof Animated.event>;
};
/**
 * The wrapper loses the type parameter of `FlashList`, and the cast brings `Item` back for
 * callers. `toolbarHeight` is left out because `AnimFlatList` uses it up for the room at the top.
 */
const AnimatedList = Animated.createAnimatedComponent(FlashList) as unknown as <Item>(
  props: Omit<AnimFlatListProps<Item>, 'toolbarHeight'>,
) => ReactElement;

/** The same for long lists. A list header of the caller's takes the place of the room. */
export const AnimFlatList = <Item,>({ toolbarHeight, ...props }: AnimFlatListProps<Item>) => (
  <AnimatedList {...UNDER_TOOLBAR} ListHeaderComponent={<SizedBox height={toolbarHeight} />} {...props} />
);

/**
 * The `shadow` properties work on iOS, while Android draws from `elevation`. `round` is a circle
 * because 16 is half of 32.
 */
const styles = StyleSheet.create({
  shadow: {
    shadowColor: '#888888',
    shadowOpacity: 0.15,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 0 },
    elevation: 1,
  },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: Colors.gray07,
  },
});
