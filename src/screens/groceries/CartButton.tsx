/*
 * Draws the cart icon for a screen's header and opens the cart when it is pressed. The number on
 * it is counted from the cart in the store, so it changes with whatever adds or removes products,
 * and no screen has to pass it on.
 */
import { StyleSheet } from 'react-native';
import { Badge } from '@/components/choices/Badge';
import { BlockView } from '@/components/layout/BlockView';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import { count } from '@/components/services/counted';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { groceryCart } from './slice';

/** In the header: the way to the cart, and how many pieces are in it. */
export function CartButton() {
  const { t } = useTranslations();
  // The selector gives a plain number. The label reads it out, which is why the badge is hidden
  // from screen readers.
  const pieces = useAppSelector(groceryCart.select(({ cartProducts }) => count(cartProducts)));
  return (
    <BlockView>
      <HeaderIcon
        name="iconCart"
        label={`${t('GROCERY.CART')}: ${pieces}`}
        onPress={() => go('GroceryProductCartList')}
        testID="rightButtonCart"
      />
      {pieces > 0 ? <Badge value={pieces} badgeStyle={styles.count} testID="cartQuantity" aria-hidden /> : null}
    </BlockView>
  );
}

/**
 * The badge overlaps the icon and lets touches through to it.
 */
const styles = StyleSheet.create({
  count: { position: 'absolute', top: 2, right: -10, backgroundColor: THEME.PRIMARY_COLOR, pointerEvents: 'none' },
});
