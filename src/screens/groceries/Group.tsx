/*
 * Shows one group of the catalogue in full, as a grid. The route says only which category and
 * group are meant; the products are loaded here with the store from the cart's slice. `Products`
 * surrounds the grid and gets all groups of the category.
 */
import { getGroceryCatalogue } from '@/api/groceries';
import { Screen } from '@/components/layout/Screen';
import { useLoaded } from '@/lib/backend/loaded';
import type { ScreenProps } from '@/lib/navigation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { CartButton } from './CartButton';
import { ProductGrid } from './ProductGrid';
import { Products } from './Products';
import { groceryCart } from './slice';

/** All products of one of the catalogue's groups. */
export default function SubCategoriesDetailScreen({ route }: ScreenProps<'SubCategoriesDetail'>) {
  const { locale } = useTranslations();
  const { categoryId, groupId } = route.params;
  const storeId = useAppSelector(groceryCart.read).placeSuperMarket?.storeId ?? '';
  const { data, ...catalogue } = useLoaded(getGroceryCatalogue, storeId, categoryId);
  // The same fallback as in the catalogue, where a group without an id is known by its translated
  // name. While loading, `data` stays undefined; a group that is not found gives an empty list
  // instead.
  const group = data?.subCategories.find(({ _id, text }) => (_id ?? getTextWithLocale(text, locale)) === groupId);
  const name = getTextWithLocale(group?.text, locale);
  return (
    <Screen title={name} action={<CartButton />} scroll={false}>
      <Products groups={data?.subCategories}>
        <ProductGrid {...catalogue} data={data && (group?.products ?? [])} shelf={name} />
      </Products>
    </Screen>
  );
}
