/*
 * Lists the stores and lets the customer pick the one to shop at. The pick goes into the cart's
 * slice, from which the catalogue later reads it, and then the booking moves on. Loading, failure
 * and the list itself are left to `ListPage`, which gets the whole result of `useStores`. Where
 * there are no stores, the page says that the city is not served.
 */
import { Skeleton } from '@/components/blocks/skeletons';
import { StepScreen } from '@/components/booking/StepScreen';
import { ListPage } from '@/components/loaded/ListPage';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import { CText } from '@/components/text/CText';
import type { GroceryStore } from '@/lib/records/grocery.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { StoreRow } from './StoreRow';
import { chooseStore, groceryCart } from './slice';
import { useStores } from './useStores';

/** Where the tasker shops. */
export default function ChooseStoreMarketScreen() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const service = useAppSelector(PostTaskSelector.service);
  const { placeSuperMarket } = useAppSelector(groceryCart.read);
  // The order matters: the next step reads the store from the slice, so it must be chosen first.
  // `chooseStore` answers whether it was; on a falsy answer the customer stays on this list and
  // the booking does not move on.
  const choose = async (store: GroceryStore) => {
    if (await dispatch(chooseStore(store))) await dispatch(goOn('ChooseStoreMarket'));
  };
  return (
    <StepScreen title={getTextWithLocale(service.text, locale)} progress={2} scroll={false}>
      <ListPage
        {...useStores()}
        isPlain
        header={
          <CText bold role="heading" size={THEME.FONT_SIZE.big} margin={{ vertical: 8 }}>
            {t('STORE_NEAR_MY_LOCATION')}
          </CText>
        }
        skeleton={<Skeleton shape="cards" />}
        empty={<NotSupportCityPage />}
        renderItem={({ item }) => (
          <StoreRow store={item} isChosen={item._id === placeSuperMarket?.storeId} onPress={() => choose(item)} />
        )}
      />
    </StepScreen>
  );
}
