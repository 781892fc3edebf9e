import { Dimensions, LayoutAnimation, PixelRatio, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { isReducedMotion } from './motion';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';

const { width: WIDTH, height: HEIGHT } = Dimensions.get('window');

/** What layouts ask of the device; fixed when the app starts. */
export class DeviceHelper {
  static readonly WINDOW = {
    WIDTH,
    HEIGHT,
    STATUS_BAR_HEIGHT: StatusBar.currentHeight ?? initialWindowMetrics?.insets.top ?? 0,
  } as const;
  static readonly isAndroid = isAndroid;
  static readonly isIos = isIOS;
  static readonly isAndroid15 = isAndroid && Platform.Version === 35;
  static readonly HEADER_ICON_HEIGHT = 24;
}

/** What the platform says of the device without being asked: Android does, browsers have no constants at all. */
export const platformConstant = (name: 'Model' | 'Manufacturer'): string => {
  const constants = Platform.constants as Partial<Record<string, unknown>> | undefined;
  const value = constants?.[name];
  return typeof value === 'string' ? value : '';
};

export const isTablet = (): boolean =>
  Platform.OS === 'ios' ? Platform.isPad : isAndroid && Math.min(WIDTH, HEIGHT) >= 600;

const DEVICE_CLASSES: Partial<Record<string, Record<string, string>>> = {
  ios: {
    '896x414': 'IPHONEXSMAX',
    '812x375': 'IPHONEXS',
    '1024x768': 'IPADAIR',
    '1366x1024': 'IPADPRO129GEN1',
    '1112x834': 'IPADPRO105',
    '1194x834': 'IPADPRO11',
  },
  android: { '592x384': 'ANDROID_384_592', '592x360': 'ANDROID_360_592' },
};

const askTextScale = () => Math.max(1, PixelRatio.getFontScale());
let currentTextScale = askTextScale();
// Every drawing needs it, and iPhones change it while the app runs.
Dimensions.addEventListener('change', () => {
  currentTextScale = askTextScale();
});

/** How much larger than drawn the customer has asked the phone to write. */
export const textScale = (): number => currentTextScale;

/** Whether words that stand side by side in the drawings need the whole width. */
export const isTextLarge = (): boolean => textScale() > 1.35;

/** Class of the device by the size of its window. */
export function checkiOSDevice(): string {
  const { width, height } = Dimensions.get('window');
  return DEVICE_CLASSES[Platform.OS]?.[`${height}x${width}`] ?? (isIOS ? 'IPHONE' : 'ANDROID');
}

const DESIGN_WIDTH = 390;
// Small phones shrink a little, tablets don't blow everything up.
const SCALE = Math.min(Math.max(WIDTH / DESIGN_WIDTH, 0.9), 1.15);

/** A size of the drawings on this device's screen. */
export const normalize = (size: number): number => PixelRatio.roundToNearestPixel(size * SCALE);

export const NORMALIZE_SIZE = {
  SIZE_2: 2,
  SIZE_4: 4,
  SIZE_8: 8,
  SIZE_12: 12,
  SIZE_16: 16,
  SIZE_20: 20,
  SIZE_24: 24,
  SIZE_28: 28,
  SIZE_32: 32,
  SIZE_46: 46,
} as const;

export class AnimationHelpers {
  /** Lets the next change of layout move instead of jump. */
  static runLayoutAnimation(easing: keyof typeof LayoutAnimation.Types = 'easeInEaseOut', duration = 200): void {
    if (Platform.OS === 'web' || isReducedMotion()) return;
    LayoutAnimation.configureNext(LayoutAnimation.create(duration, easing, 'opacity'));
  }
}
