/*
 * Searches a store's products by name and shows popular shelves while there is nothing to search
 * for. The text runs through two states: what is typed, and what is wanted, which follows after a
 * pause or at once on submit. Only the wanted text mounts the results, so typing alone sends no
 * request. A popular shelf opens on a screen of its own, and a bar leads to adding a product by
 * hand.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { findPopularProductGrocery } from '@/api/groceries';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { CTextInput } from '@/components/inputs/CTextInput';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { useLoaded, usePages } from '@/lib/backend/loaded';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { CartButton } from './CartButton';
import { ProductGrid } from './ProductGrid';
import { Products } from './Products';
import { findProducts } from './search';
import { groceryCart } from './slice';

/** Nobody is asked at each letter. */
const PAUSE = 2000;

/** Shelves that many customers open. */
function Popular({ storeId }: { storeId: string }) {
  const { t, locale } = useTranslations();
  // Without data the default is an empty array and nothing is drawn, so this part shows neither a
  // skeleton nor an error.
  const { data = [] } = useLoaded(findPopularProductGrocery, storeId);
  if (data.length === 0) return null;
  return (
    <KeyboardAware style={styles.fill} contentContainerStyle={styles.popular}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('GROCERY_POPULAR_SEARCH_TITLE')}
      </CText>
      {data.map(({ _id, text, image }) => {
        // Handed over as a route parameter as well, so the shelf's screen has its heading without
        // loading it.
        const title = getTextWithLocale(text, locale);
        return (
          <Touchable
            key={_id}
            onPress={() => go('GrocerySubCategorySearch', { subCategoryId: _id, title })}
            style={styles.row}
            testID={`popular_${title}`}
          >
            {image ? <FastImage source={{ uri: image }} style={styles.picture} /> : null}
            <CText flex numberOfLines={1}>
              {title}
            </CText>
            <Icon bold name="caret-right" size={16} color={THEME.COLOR.black3} />
          </Touchable>
        );
      })}
    </KeyboardAware>
  );
}

/**
 * Mounted with the wanted text as its key, so each new search starts from a fresh component and
 * not from the pages of the one before. No `groups` are given to Products, which therefore loads
 * the store's catalogue to find related products.
 */
function Found({ storeId, text }: { storeId: string; text: string }) {
  const { locale } = useTranslations();
  const found = usePages(findProducts, { storeId, text, language: locale });
  return (
    <Products>
      <ProductGrid {...found} />
    </Products>
  );
}

/** Looks for products by name. What the store lacks can be written into the cart. */
export default function GroceryProductSearchScreen() {
  const { t } = useTranslations();
  const storeId = useAppSelector(groceryCart.read).placeSuperMarket?.storeId ?? '';
  const [typed, type] = useState('');
  // The text being searched for. Empty means that the popular shelves are shown.
  const [wanted, look] = useState('');
  // Spaces at the ends do not count: going from "milk" to "milk " leaves this the same, so the
  // effect does not run again and the pause is not restarted.
  const text = typed.trim();
  // Each change of the text clears the timer before it. Typing "mi" and, a second later, "milk"
  // looks for "milk" alone, two seconds after the last letter. An emptied field waits 0 ms, so old
  // results do not linger for the length of the pause.
  useEffect(() => {
    const timer = setTimeout(() => look(text), text ? PAUSE : 0);
    return () => clearTimeout(timer);
  }, [text]);
  // Skips the pause. A timer still running is left alone: it later sets the same text, which React
  // takes as no change, and if the text has changed by then the effect has already cleared it.
  const search = () => {
    Keyboard.dismiss();
    look(text);
  };
  return (
    <Screen
      title={t('GROCERY.SEARCH')}
      action={<CartButton />}
      scroll={false}
      bar={
        <Touchable onPress={() => go('GroceryAddNewProduct')} style={styles.add} testID="addProductManual">
          <Icon bold name="icPlus2" size={20} color={THEME.SECONDARY_COLOR} />
          <CText bold flexShrink color={THEME.SECONDARY_COLOR}>
            {t('GROCERY_SEARCH_ADD_NEW_PRODUCT')}
          </CText>
        </Touchable>
      }
    >
      <CTextInput
        autoFocus
        value={typed}
        onChangeText={type}
        onSubmitEditing={search}
        returnKeyType="search"
        placeholder={t('GROCERY_INPUT_SEARCH_PLACE_HOLDER')}
        rightIcon={
          <Touchable aria-label={t('SEARCH')} onPress={search} style={styles.icon}>
            <Icon name="iconSearch" size={20} />
          </Touchable>
        }
        testID="grocerySearch"
      />
      {wanted ? <Found key={wanted} storeId={storeId} text={wanted} /> : <Popular storeId={storeId} />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  popular: { paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  picture: { width: 40, height: 40, borderRadius: 8, backgroundColor: THEME.COLOR.lightOrange2 },
  icon: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
});
