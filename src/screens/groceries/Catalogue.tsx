/*
 * Lets the customer look through one store's products by category and put them in the cart. The
 * chosen store, kept in the cart's slice, decides everything below the header: its catalogue is
 * loaded, its server cart is taken over, and its groups are drawn as rows of cards. Choosing
 * another store in the panel changes the slice, and the shelves start afresh. The cards change the
 * cart by themselves; the page only reads it for the price bar. The search, the groups and the
 * cart have screens of their own.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getGroceryCatalogue } from '@/api/groceries';
import { Shimmer } from '@/components/blocks/Shimmer';
import { PriceFrame } from '@/components/booking/PriceFrame';
import { StepScreen } from '@/components/booking/StepScreen';
import { Touchable } from '@/components/buttons/Touchable';
import { PillTabs } from '@/components/choices/PillTabs';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { Search } from '@/components/inputs/Search';
import { BlockView } from '@/components/layout/BlockView';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { tell } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { draftStreet } from '@/state/booking/bookingPlace';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { CartButton } from './CartButton';
import { ProductRow } from './ProductCard';
import { Products } from './Products';
import { StoreRow } from './StoreRow';
import { chooseStore, costOf, followPrices, groceryCart, takeServerCart } from './slice';
import { useStores } from './useStores';

/** The store that is open, and the way to others. */
function StoreHeader() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Opens and closes the panel by hand, so that no state is needed for it.
  const chooser = useRef<ModalHandle>(null);
  const { placeSuperMarket: store } = useAppSelector(groceryCart.read);
  const stores = useStores().data ?? [];
  // The slice's store is used for its name and address, while the picture is looked up in the list
  // of stores. Until that list is there, or if the store is not in it, the header stands without a
  // picture.
  const image = stores.find(({ _id }) => _id === store?.storeId)?.image;
  // This has to come after the hooks, which must run in the same order at every drawing.
  if (!store) return null;
  return (
    <>
      <Touchable onPress={() => chooser.current?.open()} style={styles.store} testID="chooseStore">
        {image ? <FastImage source={{ uri: image }} style={styles.picture} /> : null}
        <BlockView flex gap={2}>
          <BlockView row horizontal gap={12}>
            <CText bold flexShrink size={THEME.FONT_SIZE.medium2} numberOfLines={1}>
              {getTextWithLocale(store.text, locale)}
            </CText>
            <CText flexShrink bold color={THEME.SECONDARY_COLOR}>
              {t('ANSWER.CHANGE')}
            </CText>
          </BlockView>
          <BlockView row horizontal gap={4}>
            <Icon name="map-pin-fill" size={16} color={THEME.PRIMARY_COLOR} />
            <CText flex size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1}>
              {store.address}
            </CText>
          </BlockView>
        </BlockView>
      </Touchable>
      <CModal ref={chooser} title={t('STORE_NEAR_MY_LOCATION')}>
        {stores.map((one) => (
          <StoreRow
            key={one._id}
            store={one}
            isChosen={one._id === store.storeId}
            onPress={() => {
              // The panel closes at once and does not wait for the change of store.
              chooser.current?.close();
              return dispatch(chooseStore(one));
            }}
          />
        ))}
      </CModal>
    </>
  );
}

/**
 * Grey shapes in the place of two groups with three cards each, while a category loads. The row
 * may run over the edge, so what does not fit is cut off.
 */
const GroupsOnTheirWay = () => (
  <BlockView gap={THEME.MARGIN.large2} padding={{ top: THEME.MARGIN.large2 }}>
    {[0, 1].map((group) => (
      <BlockView key={group} gap={12}>
        <Shimmer width="40%" height={20} />
        <BlockView row gap={12} overflow="hidden">
          {[0, 1, 2].map((product) => (
            <Shimmer key={product} width={130} height={190} radius={THEME.BORDER_RADIUS_MS} />
          ))}
        </BlockView>
      </BlockView>
    ))}
  </BlockView>
);

/**
 * The tabs and groups of one store. The parent gives it the store's id as key, so with another
 * store it is mounted anew and the category chosen in the old one is forgotten.
 */
function Shelves({ storeId }: { storeId: string }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const [categoryId, open] = useState<string>();
  // Two requests on purpose: the one without a category feeds the tabs and the other the groups.
  // The tabs therefore stay in place while a newly chosen category is on its way. Before any
  // choice both ask for the same thing.
  const all = useLoaded(getGroceryCatalogue, storeId, undefined);
  const shown = useLoaded(getGroceryCatalogue, storeId, categoryId);
  // Each catalogue that arrives is handed to the cart with the products of all its groups in one
  // flat list. Groups of 3 and 5 products make a list of 8; while nothing is loaded the list is
  // empty.
  useEffect(() => {
    dispatch(followPrices(shown.data?.subCategories.flatMap(({ products }) => products) ?? []));
  }, [shown.data, dispatch]);
  // `PillTabs` is told the chosen tab by `name`, but the state holds the id. So the chosen id is
  // looked up among the tabs below, and with none chosen the first tab is marked.
  const tabs = (all.data?.categories ?? []).map(({ _id, text }) => {
    const title = getTextWithLocale(text, locale);
    return { id: _id, title, name: `chooseCategory_${title}` };
  });
  return (
    <Products groups={shown.data?.subCategories}>
      {tabs.length > 0 ? (
        <BlockView gap={12}>
          <CText bold role="heading" size={THEME.FONT_SIZE.large}>
            {t('POST_TASK_GROCERY_ASSISTANT_CATEGORIES')}
          </CText>
          <PillTabs
            tabs={tabs}
            chosen={(tabs.find(({ id }) => id === categoryId) ?? tabs[0])?.name ?? ''}
            onChoose={({ id }) => open(id)}
          />
        </BlockView>
      ) : null}
      <LoadedPage {...shown} skeleton={<GroupsOnTheirWay />}>
        {({ subCategories }) =>
          subCategories.map(({ _id, text, products }) => {
            const name = getTextWithLocale(text, locale);
            // A group may come without an id, and then its name in the current language serves as
            // one. The group's own screen finds it by the same rule, so the two must change
            // together.
            const groupId = _id ?? name;
            return (
              <BlockView key={groupId} padding={{ top: THEME.MARGIN.large2 }}>
                <BlockView row horizontal jBetween gap={12}>
                  <CText bold flexShrink role="heading" size={THEME.FONT_SIZE.large}>
                    {name}
                  </CText>
                  <Touchable
                    aria-label={`${t('SEE_MORE')}: ${name}`}
                    onPress={() => go('SubCategoriesDetail', { categoryId, groupId })}
                    style={styles.more}
                    testID={`seeMoreCategories_${name}`}
                  >
                    <CText bold color={THEME.SECONDARY_COLOR}>
                      {t('SEE_MORE')}
                    </CText>
                  </Touchable>
                </BlockView>
                <ProductRow products={products} shelf={name} />
              </BlockView>
            );
          })
        }
      </LoadedPage>
    </Products>
  );
}

/** The store's shelves; what is taken from them lies in the cart. */
export function Catalogue({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const street = useAppSelector(draftStreet);
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  const { placeSuperMarket, cartProducts } = useAppSelector(groceryCart.read);
  const storeId = placeSuperMarket?.storeId;

  // The note is shown once for each mounting. Nothing waits for it to be closed.
  useEffect(() => {
    void tell('GROCERY_NOTE_POST_TASK_CONTENT', { picture: 'imgGroceryNote' });
  }, []);
  // Runs when the page opens with a store and again whenever the store changes. Without a store
  // there is no cart to ask for.
  useEffect(() => {
    if (storeId) void dispatch(takeServerCart());
  }, [storeId, dispatch]);

  return (
    <StepScreen
      lead={t('GROCERY_ASSISTANT_DELIVERY_TO')}
      title={street}
      action={<CartButton />}
      progress={2}
      bar={
        cartProducts.length > 0 ? (
          <PriceFrame
            price={writeMoney(costOf(cartProducts), currency)}
            label={t('GROCERY.VIEW_CART')}
            onPress={onNext}
            testID="btnViewCart"
          />
        ) : undefined
      }
      testID="scrollCatalogue"
    >
      <StoreHeader />
      <Touchable aria-label={t('GROCERY_INPUT_SEARCH_PLACE_HOLDER')} onPress={() => go('GroceryProductSearch')}>
        <BlockView style={styles.search} aria-hidden>
          <Search editable={false} pointerEvents="none" />
        </BlockView>
      </Touchable>
      {storeId ? <Shelves key={storeId} storeId={storeId} /> : null}
    </StepScreen>
  );
}

/**
 * The negative margins let the search reach beyond the page's own padding. The link to a whole
 * group is at least 44 high, so that its short text is easy to hit.
 */
const styles = StyleSheet.create({
  store: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, marginTop: -8 },
  picture: { width: 48, height: 48, borderRadius: 12 },
  search: { marginHorizontal: -THEME.MARGIN.medium2, marginVertical: 8, pointerEvents: 'none' },
  more: { justifyContent: 'center', minHeight: 44 },
});
