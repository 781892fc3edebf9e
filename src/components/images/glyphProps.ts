import type { StyleProp, ViewStyle } from 'react-native';

export interface GlyphProps {
  path: string;
  side: number;
  ink: string;
  /** Of the line around the filled shape; none at 0. */
  lineWidth: number;
  label?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
