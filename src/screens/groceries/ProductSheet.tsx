/*
 * Shows one product in a modal, lets the customer choose a quantity and sends it to the cart. The
 * number stays in local state until the button is pressed; then it is dispatched and the sheet
 * closes. A tap on a related product goes out through `onShow`, and the product that comes back as
 * a prop replaces the content.
 */
import { type Ref, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Counter } from '@/components/choices/Counter';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import type { GroceryProduct, GrocerySubCategory } from '@/lib/records/grocery.ts';
import { getRelatedProducts } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ProductRow } from './ProductCard';
import { quantityOf, setQuantity } from './slice';

interface ContentProps {
  product: GroceryProduct;
  groups: readonly GrocerySubCategory[];
  /**
   * Called with a tapped related product. The sheet is not closed here, so the caller only has to
   * hand the new product back for it to be swapped in place.
   */
  onShow: (product: GroceryProduct) => void;
  onDone: () => void;
}

function Content({ product, groups, onShow, onDone }: ContentProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  const inCart = useAppSelector(quantityOf(product._id));
  // Begins with the number in the cart, or with 1 where there is none: 3 gives 3, while 0 || 1
  // gives 1. The value is taken on mount only, so the key on the product's id is needed; without
  // it, the quantity chosen for one product would carry over to the next. The counter goes down to
  // 0 only for a product already in the cart.
  const [quantity, choose] = useState(inCart || 1);
  const related = getRelatedProducts(product._id, groups);
  const name = getTextWithLocale(product.text, locale);
  // Sends the chosen total, not the difference: with 2 in the cart and 5 chosen, 5 is dispatched.
  const put = () => {
    dispatch(setQuantity(product, quantity));
    onDone();
  };
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <BlockView center gap={6}>
        <FastImage source={{ uri: product.image }} style={styles.picture} />
        <CText bold center size={THEME.FONT_SIZE.medium2} numberOfLines={2} testID="productName">
          {name}
        </CText>
        <CText bold size={THEME.FONT_SIZE.large2} testID="productPrice">
          {writeMoney(product.price, currency)}
        </CText>
      </BlockView>
      <BlockView row horizontal gap={12}>
        <Counter
          name={name}
          quantity={quantity}
          from={inCart > 0 ? 0 : 1}
          onChange={choose}
          testIDs={{ minus: 'minusProduct', plus: 'plusProduct', count: 'quantityProduct' }}
        />
        <PrimaryButton
          flex={1}
          title={t(inCart > 0 ? 'GROCERY.CHANGE_CART' : 'GROCERY_ADD_TO_CART')}
          onPress={put}
          testID="addCart"
        />
      </BlockView>
      {related.length > 0 ? (
        <BlockView gap={12}>
          <CText bold role="heading" size={THEME.FONT_SIZE.large}>
            {t('GROCERY_RELATED_PRODUCTS')}
          </CText>
          <ProductRow products={related} shelf={t('GROCERY_RELATED_PRODUCTS')} onPress={onShow} />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

interface ProductSheetProps extends Pick<ContentProps, 'groups' | 'onShow'> {
  /**
   * An object ref, since closing reads `ref.current` at the moment of the press.
   */
  ref: React.RefObject<ModalHandle | null>;
  /**
   * Null until a product is picked. The modal is rendered even then, without content, so its
   * handle can be there before the first product is shown.
   */
  product: GroceryProduct | null;
}

/** One product, how many of it, and what lies beside it. */
export const ProductSheet = ({ ref, product, ...props }: ProductSheetProps) => (
  <CModal ref={ref as Ref<ModalHandle>} label={getTextWithLocale(product?.text)}>
    {product ? <Content key={product._id} {...props} product={product} onDone={() => ref.current?.close()} /> : null}
  </CModal>
);

const styles = StyleSheet.create({
  picture: { width: 156, height: 156, borderRadius: THEME.BORDER_RADIUS_MS, backgroundColor: THEME.COLOR.lightOrange2 },
});
