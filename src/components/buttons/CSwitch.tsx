import { THEME } from '@/lib/theme';
import { useFollowing } from '../inputs/useFollowing';
import { PlatformSwitch, type PlatformSwitchProps } from './PlatformSwitch';

export interface CSwitchProps extends Omit<PlatformSwitchProps, 'trackColor'> {
  onValueChange?: (value: boolean) => void;
}

/** Moves at once, also where the caller takes its time; a changed `value` moves it too. */
export function CSwitch({ value, onValueChange, ...props }: CSwitchProps) {
  const [isOn, setOn] = useFollowing(Boolean(value));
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
