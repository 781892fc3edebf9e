/*
 * Describes the grocery service to the app: the parameters of its screens, a loader for each
 * screen, and the order in which a booking passes them. The screens and the service's row are
 * dynamic imports, so a module is asked for when its loader is called and not when this entry is
 * read.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import type { ServiceEntry } from '@/state/booking/services';

interface Step {
  entryPoint?: TrackingScreenNames;
}

declare module '@/lib/navigation' {
  interface RouteParams {
    GroceryPurchaseMethod: Step | undefined;
    ChooseStoreMarket: Step | undefined;
    GroceryProductCartList: Step | undefined;
    GroceryProductSearch: undefined;
    /** One shelf of the store, however long it is. */
    GrocerySubCategorySearch: { subCategoryId: string; title: string };
    /** One of the groups that the catalogue shows for a category. */
    SubCategoriesDetail: { categoryId?: string; groupId: string };
    GroceryAddNewProduct: undefined;
  }
}

/**
 * The way names shared steps beside the screens loaded here. A booking by list leaves out the
 * store and the cart through skips in the service's row.
 */
export const groceries: ServiceEntry = {
  name: SERVICES.GROCERY_ASSISTANT,
  kind: 'everyday',
  screens: {
    GroceryPurchaseMethod: () => import('./PurchaseMethod'),
    ChooseStoreMarket: () => import('./ChooseStore'),
    GroceryProductCartList: () => import('./Cart'),
    GroceryProductSearch: () => import('./Search'),
    GrocerySubCategorySearch: () => import('./Shelf'),
    SubCategoriesDetail: () => import('./Group'),
    GroceryAddNewProduct: () => import('./AddProduct'),
  },
  way: [
    'ChooseAddress',
    'GroceryPurchaseMethod',
    'ChooseStoreMarket',
    'PostTaskStep2',
    'GroceryProductCartList',
    'PostTaskStep3',
    'PostTaskStep4',
  ],
  load: () => import('./service'),
};
