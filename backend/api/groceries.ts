/*
 * Lets customers find a grocery store, browse and search its shelves, and keep a cart. Browsing is
 * open to guests, but the cart operations need a customer, because a cart is found by user and
 * store. Products come from onShelves for one store, are narrowed by shelf, category or search,
 * and are turned into records by recordOf as the last step. The narrowing therefore works on the
 * inner products, whose good still carries its shelf and category.
 */
import {
  groceryCartChangeSchema,
  groceryCategoriesRequestSchema,
  groceryFindRequestSchema,
  groceryStoreIdSchema,
  groceryStoresRequestSchema,
} from '../../src/lib/records/grocery.ts';
import { wayBetween } from '../maps.ts';
import { family, operation } from '../operations.ts';
import { shelves } from '../shop/goods.ts';
import { search } from '../shop/search.ts';
import { type Product, shops, storeOf } from '../shop/shops.ts';
import { cartOf, onShelves, putInCart, recordOf } from '../shop/state.ts';
import { t } from '../world/texts.ts';

const notInMalaysia = { only: ['VN', 'TH', 'ID'] } as const;

/** Kilometres that a tasker goes for somebody's shopping. */
const FURTHEST = 15;

const OFFERS = t('On offer', 'Đang giảm giá', 'กำลังลดราคา', 'Sedang diskon', 'Tawaran hari ini', '할인 중');

/**
 * The order here is the order in which the app receives the popular shelves.
 */
const POPULAR = ['fruit', 'greens', 'eggs', 'poultry', 'rice', 'instant', 'milk', 'water', 'laundry'];

/**
 * Keeps the order of the products, on which grocery-popular-products relies when it takes the
 * first one for its picture.
 */
const on = (products: readonly Product[], shelfId: string) => products.filter(({ good }) => good.shelf === shelfId);

/** Shelf by shelf; what is on offer stands once more at the end. */
function groupsOf(products: readonly Product[], categoryId: string) {
  // Both the shelves and the offers are drawn from this list, so an offer from another category
  // cannot slip in.
  const own = products.filter(({ good }) => good.category === categoryId);
  const groups = shelves
    .filter(({ category }) => category === categoryId)
    .map(({ id, text }) => ({ _id: id, text, products: on(own, id) }));
  // The id is built from the category, so the offers of two categories do not share one: fruit
  // would give fruit-offers.
  const offers = { _id: `${categoryId}-offers`, text: OFFERS, products: own.filter(({ isOnOffer }) => isOnOffer) };
  // Empty groups are dropped before the products are turned into records, so a category without
  // offers has no offers group at all.
  return [...groups, offers]
    .filter((group) => group.products.length > 0)
    .map((group) => ({ ...group, products: group.products.map(recordOf) }));
}

export const groceries = family('api-asker', {
  'get-grocery-stores': operation({
    ...notInMalaysia,
    guest: true,
    body: groceryStoresRequestSchema,
    answer({ country, body: { taskPlace } }) {
      const { city, lat, lng } = taskPlace;
      // Country and city must both match exactly; a shop across the city border is not listed,
      // however near it is.
      const near = shops.filter((shop) => shop.country === country && shop.city === city);
      // The test is for undefined, so a coordinate of 0 still counts. Without a full position the
      // shops come back with no distance, neither filtered nor sorted.
      if (lat === undefined || lng === undefined) return near.map((shop) => storeOf(shop));
      // Distances are rounded to one decimal before the limit is applied. A way of 15.04 km
      // becomes 15 and stays, while 15.06 km becomes 15.1 and drops out. The nearest shop comes
      // first.
      return near
        .map((shop) => storeOf(shop, Math.round(wayBetween(shop, { lat, lng }) * 10) / 10))
        .filter(({ distance = 0 }) => distance <= FURTHEST)
        .sort((a, b) => (a.distance ?? 0) - (b.distance ?? 0));
    },
  }),
  'grocery-get-categories': operation({
    ...notInMalaysia,
    guest: true,
    body: groceryCategoriesRequestSchema,
    answer({ world, body: { storeId, categoryId } }) {
      const products = onShelves(world, storeId);
      // A shelf without a category of its own is a top-level category. It is shown only if the
      // store has at least one product in it.
      const categories = shelves
        .filter(({ id, category }) => !category && products.some(({ good }) => good.category === id))
        .map(({ id, text }) => ({ _id: id, text }));
      // If the app names no category, the first one that has products is opened.
      return { categories, subCategories: groupsOf(products, categoryId ?? categories[0]?._id ?? '') };
    },
  }),
  'grocery-popular-products': operation({
    ...notInMalaysia,
    guest: true,
    body: groceryStoreIdSchema,
    answer({ world, body }) {
      const products = onShelves(world, body.storeId);
      // A popular shelf that is unknown, or empty in this store, yields an empty array, which
      // flatMap removes, so the answer can be shorter than the list.
      return POPULAR.flatMap((shelfId) => {
        const shelf = shelves.find(({ id }) => id === shelfId);
        const [first] = on(products, shelfId);
        return shelf && first ? [{ _id: shelfId, text: shelf.text, image: first.image }] : [];
      });
    },
  }),
  'grocery-find-product': operation({
    ...notInMalaysia,
    guest: true,
    body: groceryFindRequestSchema,
    answer({ world, country, body: { storeId, subCategoryId, text = '', language, page, limit } }) {
      const products = onShelves(world, storeId);
      // A shelf id takes precedence, and the search text is then ignored.
      const found = subCategoryId ? on(products, subCategoryId) : search(products, text, country, language);
      // Pages count from 1: page 2 with a limit of 20 takes the entries 20 to 39. A page past the
      // end is an empty list.
      return found.slice((page - 1) * limit, page * limit).map(recordOf);
    },
  }),
  'grocery-get-shopping-cart': operation({
    ...notInMalaysia,
    body: groceryStoreIdSchema,
    // The id is put together from user and store, so it stays the same between calls.
    answer: ({ world, customer: { user }, body: { storeId } }) => ({
      _id: `cart-${user._id}-${storeId}`,
      products: cartOf(world, user._id, storeId),
    }),
  }),
  'grocery-update-shopping-cart': operation({
    ...notInMalaysia,
    body: groceryCartChangeSchema,
    answer({ world, customer: { user }, body: { productId, quantity } }) {
      putInCart(world, user._id, productId, quantity);
    },
  }),
});
