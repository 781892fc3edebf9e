import { useWindowDimensions } from 'react-native';
import type { TouchableProps } from '@/components/buttons/Touchable';
import { THEME } from '@/lib/theme';
import { useGame } from './game';
import { PlateButton } from './PlateButton';

interface GameButtonProps extends Pick<TouchableProps, 'onPress' | 'disabled' | 'testID'> {
  title: string;
  /** As wide as the window; else two stand side by side. */
  isWide?: boolean;
  width?: number;
}

/** A button on the game's own plates. */
export function GameButton({ isWide, width, disabled, ...button }: GameButtonProps) {
  const { look } = useGame();
  const room = useWindowDimensions().width - 2 * THEME.MARGIN.medium2;
  const [plate, off, side, height] = isWide
    ? [look.plateWide, look.plateWideOff, room, 48]
    : [look.plate, look.plateOff, (room - 8) / 2, 44];
  return (
    <PlateButton {...button} disabled={disabled} plate={disabled ? off : plate} width={width ?? side} height={height} />
  );
}
