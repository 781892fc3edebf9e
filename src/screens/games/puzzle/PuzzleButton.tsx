import { useWindowDimensions } from 'react-native';
import type { TouchableProps } from '@/components/buttons/Touchable';
import { THEME } from '@/lib/theme';
import { PlateButton } from '../shared/PlateButton';
import { usePuzzle } from './puzzle';

/** What the puzzle draws is no wider, also on a tablet. */
const MOST_WIDE = 430;
export const GAP = 10;

/** How wide the puzzle is on this window. */
export const usePuzzleWidth = (): number => Math.min(useWindowDimensions().width, MOST_WIDE);

interface PuzzleButtonProps extends Pick<TouchableProps, 'onPress' | 'disabled' | 'isSubmit' | 'testID'> {
  title: string;
  /** As wide as the game; else two stand side by side. */
  isWide?: boolean;
  /** Of what they stand in, where that is not the whole width. */
  room?: number;
}

/** Words on the puzzle's own plates. */
export function PuzzleButton({ isWide, room, disabled, ...button }: PuzzleButtonProps) {
  const { config } = usePuzzle();
  const whole = usePuzzleWidth() - 2 * THEME.MARGIN.medium2;
  const width = isWide ? whole : ((room ?? whole) - GAP) / 2;
  const plates = isWide
    ? [config?.buttonLargeActive, config?.buttonLargeDisable]
    : [config?.buttonMediumActive, config?.buttonMediumDisable];
  return (
    <PlateButton
      {...button}
      disabled={disabled}
      plate={plates[disabled ? 1 : 0]}
      width={width}
      height={isWide ? 52 : 46}
    />
  );
}
