import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Spinner } from '../blocks/Spinner';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView, SIDE_BY_SIDE, useInsets } from '../layout/BlockView';
import { useBarLayout } from '../layout/bars';
import { CText } from '../text/CText';
import { PriceBefore } from '../text/PriceBefore';
import { Appear } from './Appear';
import { useToldPrice } from './useToldPrice';

export interface PriceFrameProps {
  onPress?: () => unknown;
  testID?: string;
  /** "Next" when left out. */
  label?: string;
  /** Nothing as long as something is missing: the button is there, and leads to it. */
  price?: string;
  /** What it would have cost. */
  struck?: string;
  /** Follows the price: for one visit, a month. */
  unit?: ReactNode;
  isLoading?: boolean;
  isDisabled?: boolean;
  /** False where the screen itself says what is missing. */
  isSubmit?: boolean;
  /** Whether the customer sees that it is disabled. */
  isGreyWhenDisabled?: boolean;
  /** Comes up from the lower edge. */
  isUseAnimation?: boolean;
  /** Above the button, below the price. */
  header?: ReactNode;
  notes?: ReactNode;
  style?: StyleProp<ViewStyle>;
  IDPrice?: string;
  IDOriginPrice?: string;
}

const HEIGHT = 120;

/** The bar of a booking: what it costs, and the way on. All of it is one button. */
export function PriceFrame({
  onPress,
  testID,
  label,
  price,
  struck,
  unit,
  isLoading = false,
  isDisabled = false,
  isSubmit = true,
  isGreyWhenDisabled = false,
  isUseAnimation = false,
  header,
  notes,
  style,
  IDPrice = 'lbPrice',
  IDOriginPrice = 'lbOriginPrice',
}: PriceFrameProps) {
  const { t } = useTranslations();
  const { bottom } = useInsets();
  const onLayout = useBarLayout();
  useToldPrice(isLoading ? undefined : price);
  const isGrey = isDisabled && isGreyWhenDisabled;
  const bar = (
    <BlockView onLayout={onLayout} style={[styles.bar, { paddingBottom: bottom || THEME.MARGIN.medium }, style]}>
      {header}
      <Touchable
        isSubmit={isSubmit}
        onPress={onPress}
        disabled={isDisabled}
        busy={isLoading}
        style={styles.button}
        testID={testID}
      >
        {isLoading || price ? (
          <BlockView flexGrow flexShrink style={styles.price}>
            {isLoading ? (
              <Spinner style={styles.spinner} />
            ) : (
              <Appear>
                {struck ? <PriceBefore price={struck} testID={IDOriginPrice} /> : null}
                <BlockView row style={styles.amount}>
                  <CText bold size={THEME.FONT_SIZE.large2} numberOfLines={1} adjustsFontSizeToFit testID={IDPrice}>
                    {price}
                  </CText>
                  {unit}
                </BlockView>
              </Appear>
            )}
          </BlockView>
        ) : null}
        <BlockView
          center
          flexGrow={!isLoading && !price}
          style={[styles.next, isGrey && { backgroundColor: THEME.BORDER_LIGTH_GRAY }]}
        >
          <CText bold size={THEME.FONT_SIZE.medium2} color={THEME.COLOR.white} numberOfLines={1}>
            {label ?? t('NEXT')}
          </CText>
          <Icon bold name="arrow-right" size={18} color={THEME.COLOR.white} />
        </BlockView>
      </Touchable>
      {notes}
    </BlockView>
  );
  return isUseAnimation ? <Appear rises={HEIGHT}>{bar}</Appear> : bar;
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium2,
    backgroundColor: THEME.COLOR.white,
    ...THEME.SHADOW_FOOTER,
  },
  button: { ...SIDE_BY_SIDE, gap: THEME.MARGIN.small3 },
  price: { minWidth: 0 },
  // On small phones the unit stands below: a price is never cut.
  amount: { flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
  spinner: { alignSelf: 'flex-start' },
  next: {
    flexDirection: 'row',
    gap: THEME.MARGIN.small3,
    minWidth: 148,
    minHeight: 56,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.SECONDARY_COLOR,
  },
});
