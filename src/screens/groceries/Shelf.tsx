/*
 * Shows the products of one sub-category in a grid, page by page, with the cart button in the
 * header. The route brings the sub-category and its title, and the cart's state brings the store.
 * The title serves both as heading and as the grid's shelf.
 */
import { Screen } from '@/components/layout/Screen';
import { usePages } from '@/lib/backend/loaded';
import type { ScreenProps } from '@/lib/navigation';
import { useAppSelector } from '@/state/store';
import { CartButton } from './CartButton';
import { ProductGrid } from './ProductGrid';
import { Products } from './Products';
import { findProducts } from './search';
import { groceryCart } from './slice';

/** One shelf of the store. */
export default function GrocerySubCategorySearchScreen({ route }: ScreenProps<'GrocerySubCategorySearch'>) {
  const { subCategoryId, title } = route.params;
  const storeId = useAppSelector(groceryCart.read).placeSuperMarket?.storeId ?? '';
  return (
    <Screen title={title} action={<CartButton />} scroll={false}>
      <Products>
        <ProductGrid {...usePages(findProducts, { storeId, subCategoryId })} shelf={title} />
      </Products>
    </Screen>
  );
}
