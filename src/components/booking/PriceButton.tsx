import type { ReactNode } from 'react';
import { PriceBar, type PriceBarProps } from './PriceBar';
import { PriceButtonAddress } from './PriceButtonAddress';

export interface PriceButtonProps
  extends Pick<PriceBarProps, 'testID' | 'onPress' | 'isUseAnimation' | 'isPricedLater'> {
  /** Directly above the button: what was chosen so far. */
  HeaderComponent?: ReactNode;
  isShowAddress?: boolean;
}

/** The bar at the lower edge of a booking step. */
export const PriceButton = ({ HeaderComponent, isShowAddress, ...props }: PriceButtonProps) => (
  <PriceBar
    {...props}
    isChangeBackgroundWhenDisabled
    header={
      <>
        {HeaderComponent}
        {isShowAddress ? <PriceButtonAddress /> : null}
      </>
    }
  />
);
