import type { StyleProp, ViewStyle } from 'react-native';

export const MINUTE_STEP = 5;

export interface TimeWheelProps {
  value: Date;
  /** With the time that stands there; nothing when the customer has left without one. */
  onChange: (time?: Date) => void;
  timezone: string;
  minimumDate?: Date;
  maximumDate?: Date;
  style?: StyleProp<ViewStyle>;
}
