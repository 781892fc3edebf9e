/*
 * Sizes and dresses the wheel's buttons with plates from the campaign's config, then leaves the
 * drawing to PlateButton.
 */
import { useWindowDimensions } from 'react-native';
import type { WheelConfig } from '@/lib/records/games.ts';
import { PlateButton, type PlateButtonProps } from '../shared/PlateButton';

interface WheelButtonProps extends Omit<PlateButtonProps, 'plate' | 'color' | 'width' | 'height'> {
  config: WheelConfig;
  /** Beside the one that spins. */
  isSecondary?: boolean;
}

/** Two stand side by side. */
export function useWheelButtonSize() {
  // At a window width of 390 each button is 180 by 60, which leaves 30 for the gap between two and
  // the outer edges.
  const width = useWindowDimensions().width / 2 - 15;
  return { width, height: width / 3 };
}

/** Words on the wheel's own plates. */
export function WheelButton({ config, isSecondary, ...button }: WheelButtonProps) {
  const size = useWheelButtonSize();
  const ground = isSecondary
    ? { plate: config.secondaryBackgroundButton, color: config.secondaryColor }
    : { plate: config.primaryBackgroundButton };
  // Ground and size come last, so they win over what the caller passes.
  return <PlateButton {...button} {...ground} {...size} />;
}
