import { Platform, type ViewStyle } from 'react-native';
import { SHADOWS, THEME_TOKENS } from './constants/theme.ts';

export interface SafeAreaInsets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

let safeAreaInsets: SafeAreaInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/** The insets for code that is no component; the root reports every change. */
export const setSafeAreaInsets = (insets: SafeAreaInsets): void => {
  safeAreaInsets = insets;
};
export const getSafeAreaInsets = (): SafeAreaInsets => safeAreaInsets;
export const getBottomSpace = (): number => safeAreaInsets.bottom;

/** The browser draws the shadows of iOS. */
const shadow = ({ ios, android }: { ios: ViewStyle; android: ViewStyle }): ViewStyle =>
  Platform.OS === 'android' ? android : ios;

export const THEME = {
  ...THEME_TOKENS,
  SHADOW: shadow(SHADOWS.SHADOW),
  BOTTOM_IPHONE_X: { paddingBottom: getBottomSpace() },
  SHADOW_FOOTER: shadow(SHADOWS.SHADOW_FOOTER),
  SHADOW_2: SHADOWS.SHADOW_2 as ViewStyle,
};
