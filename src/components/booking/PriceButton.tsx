import type { ReactNode } from 'react';
import { PriceBar, type PriceBarProps } from './PriceBar';

export interface PriceButtonProps
  extends Pick<PriceBarProps, 'testID' | 'onPress' | 'isUseAnimation' | 'isPricedLater'> {
  /** Directly above the button: what was chosen so far. */
  HeaderComponent?: ReactNode;
}

/** The bar at the lower edge of a booking step. */
export const PriceButton = ({ HeaderComponent, ...props }: PriceButtonProps) => (
  <PriceBar {...props} isChangeBackgroundWhenDisabled header={HeaderComponent} />
);
