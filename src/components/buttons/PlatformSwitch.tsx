/*
 * Hands its props to the native Switch; an `accessibilityLabel` among them wins over `aria-label`,
 * being spread later.
 */
import type { ComponentProps } from 'react';
import { Switch } from 'react-native';

export type PlatformSwitchProps = ComponentProps<typeof Switch>;

/** React Native's own doesn't know `aria-label`. */
export const PlatformSwitch = ({ 'aria-label': label, ...props }: PlatformSwitchProps) => (
  <Switch accessibilityLabel={label} {...props} />
);
