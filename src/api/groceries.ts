/*
 * Offers the grocery part of the app as typed calls: finding stores near a place, browsing and
 * searching the products of a store, and reading or changing its shopping cart. Most take plain
 * arguments, which the `body` functions arrange into the fields that the backend expects.
 */
import { countryFamily, list, operation, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import type {
  GroceryCart,
  GroceryCatalogue,
  GroceryFindRequest,
  GroceryPopular,
  GroceryProduct,
  GroceryStore,
  GroceryStoresRequest,
} from '@/lib/records/grocery.ts';

/**
 * In `groceryFindProduct` the page and limit are written after `wanted` is spread, so they win
 * over fields of the same name in it.
 */
export const {
  getStoreGrocery,
  getGroceryCatalogue,
  findPopularProductGrocery,
  groceryFindProduct,
  getShoppingCart,
  updateShoppingCart,
} = countryFamily(whereExtras(PATHS.apiAsker), {
  /** Those that a tasker can reach from there, the nearest first. */
  getStoreGrocery: list<[taskPlace: GroceryStoresRequest['taskPlace']], GroceryStore>('get-grocery-stores', {
    body: (taskPlace) => ({ taskPlace }),
  }),
  /** All categories of a store, and the shelves of one of them: of the first when none is named. */
  getGroceryCatalogue: operation<[storeId: string, categoryId: string | undefined], GroceryCatalogue>(
    'grocery-get-categories',
    { body: (storeId, categoryId) => ({ storeId, categoryId }) },
  ),
  findPopularProductGrocery: list<[storeId: string], GroceryPopular>('grocery-popular-products', {
    body: (storeId) => ({ storeId }),
  }),
  groceryFindProduct: list<
    [page: number, limit: number, wanted: Omit<GroceryFindRequest, 'page' | 'limit'>],
    GroceryProduct
  >('grocery-find-product', { body: (page, limit, wanted) => ({ ...wanted, page, limit }) }),
  getShoppingCart: operation<[storeId: string], GroceryCart>('grocery-get-shopping-cart', {
    body: (storeId) => ({ storeId }),
  }),
  updateShoppingCart: operation<[productId: string, quantity: number]>('grocery-update-shopping-cart', {
    // Callers pass the total wanted and not the difference: going from 2 pieces to 3 passes 3.
    body: (productId, quantity) => ({ productId, action: 'SET', quantity }),
  }),
});
