/*
 * Draws a row for each fee that the current price lists apart from the tasker's, with its icon,
 * its text in the chosen language and its cost after a plus sign. It takes no props and follows
 * the price in the store, so it changes when a new price arrives.
 */
import { StyleSheet } from 'react-native';
import { writeCost } from '@/components/booking/PriceBar';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';

/** What the price holds besides the tasker's work. The last one stays until the next is known. */
export function Surcharges() {
  const { locale } = useTranslations();
  const price = useAppSelector((state) => state.postTask.price);
  // Without a price or without such fees this gives undefined and no row is drawn. The fee's own
  // price is renamed, because the whole price is needed beside it to write the cost.
  return price?.excludeTaskerFee?.map(({ name, text, price: cost, icon }) => (
    <BlockView key={name} row horizontal jBetween gap={12} style={styles.box}>
      <CachedImage source={{ uri: icon }} style={styles.icon} />
      <CText flex style={MOST_OF_ROW}>
        {getTextWithLocale(text, locale)}
      </CText>
      <CText bold color={THEME.SECONDARY_COLOR}>
        +{writeCost(cost, price)}
      </CText>
    </BlockView>
  ));
}

const styles = StyleSheet.create({
  box: {
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  icon: { width: 24, height: 24 },
});
