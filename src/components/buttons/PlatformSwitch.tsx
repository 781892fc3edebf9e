import type { ComponentProps } from 'react';
import { Switch } from 'react-native';

export type PlatformSwitchProps = ComponentProps<typeof Switch>;
export const PlatformSwitch = Switch;
