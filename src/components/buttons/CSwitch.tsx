import { useState } from 'react';
import { THEME } from '@/lib/theme';
import { PlatformSwitch, type PlatformSwitchProps } from './PlatformSwitch';

export interface CSwitchProps extends Omit<PlatformSwitchProps, 'trackColor'> {
  onValueChange?: (value: boolean) => void;
}

/** Moves at once, also where the caller takes its time; a changed `value` moves it too. */
export function CSwitch({ value, onValueChange, ...props }: CSwitchProps) {
  const given = Boolean(value);
  const [isOn, setOn] = useState(given);
  const [last, setLast] = useState(given);
  if (last !== given) {
    setLast(given);
    setOn(given);
  }
  return (
    <PlatformSwitch
      {...props}
      value={isOn}
      onValueChange={() => {
        setOn(!isOn);
        onValueChange?.(!isOn);
      }}
      trackColor={{ false: THEME.COLOR.ligthGray, true: THEME.SECONDARY_COLOR }}
      ios_backgroundColor={THEME.COLOR.grey2}
    />
  );
}
