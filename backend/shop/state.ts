/** What customers and `/control` change about the shops. */
import { z } from 'zod';
import type { BookingRequest } from '../../src/lib/records/booking.ts';
import type { GroceryCartItem } from '../../src/lib/records/grocery.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import type { Text } from '../world/texts.ts';
import { findProduct, type Product, productsOf, shops } from './shops.ts';

/** One product by its id, or all that have this name in any language. */
export const productControlSchema = z
  .strictObject({
    productId: z.string().optional(),
    name: z.string().optional(),
    storeId: z.string().optional(),
    price: z.number().min(0).optional(),
    isSoldOut: z.boolean().optional(),
  })
  .refine(({ productId, name }) => productId || name, 'productId or name is needed');

/**
 * Both fields may be absent: without a price the shop's own one holds, and without `isSoldOut` the
 * product is there.
 */
type ShelfChange = Pick<z.infer<typeof productControlSchema>, 'price' | 'isSoldOut'>;

export interface ShopState {
  /** Paid beforehand for goods, by task. */
  deposits: Map<string, number>;
  /** Pieces by product, for each customer. */
  carts: Map<string, Map<string, number>>;
  /** What is not as the shops' own lists say, by product. */
  shelfChanges: Map<string, ShelfChange>;
}

/**
 * New maps on each call, so two worlds never share carts or changes.
 */
export const firstShopState = (): ShopState => ({ deposits: new Map(), carts: new Map(), shelfChanges: new Map() });

const isSoldOut = (world: World, productId: string) => world.shelfChanges.get(productId)?.isSoldOut ?? false;

/** At today's price. */
const today = (world: World, product: Product): Product => ({
  ...product,
  price: world.shelfChanges.get(product._id)?.price ?? product.price,
});

/**
 * Sold-out products are left out before prices are laid over. `today` makes copies, so the shop's
 * kept list stays as it was.
 */
export const onShelves = (world: World, storeId: string): Product[] =>
  [...productsOf(storeId).values()].filter(({ _id }) => !isSoldOut(world, _id)).map((one) => today(world, one));

/**
 * Picks products by id or by a name that matches in full, in one shop or in all, and notes the
 * change for each. If both are given, the id decides and the name is ignored.
 */
export function changeProducts(world: World, change: z.infer<typeof productControlSchema>) {
  const { productId, name, storeId, ...changes } = change;
  const changed = shops
    .filter(({ id }) => !storeId || id === storeId)
    .flatMap(({ id }) => [...productsOf(id).values()])
    .filter(({ _id, text }) => (productId ? _id === productId : Object.values(text).includes(name ?? '')));
  if (changed.length === 0) refuse('PRODUCT_NOT_FOUND', { status: 404 });
  // Merged with what was noted before: a price of 99,000 followed by `isSoldOut: true` leaves both
  // in force.
  for (const { _id } of changed) world.shelfChanges.set(_id, { ...world.shelfChanges.get(_id), ...changes });
  return { products: changed.map(({ _id }) => _id) };
}

// Carts: one for each customer and shop

const isOf = (storeId: string) => (productId: string) => productId.startsWith(`${storeId}/`);

/**
 * `quantity` is the new number of pieces, not one to add. Zero or less takes the product out, and
 * an id that no shop has is passed over silently.
 */
export function putInCart(world: World, customerId: string, productId: string, quantity: number) {
  // What a customer has typed in lives in the app alone.
  if (!findProduct(productId)) return;
  const cart = world.carts.get(customerId) ?? new Map<string, number>();
  world.carts.set(customerId, cart);
  // Setting a product again keeps its place in the cart; one taken out and put back goes to the
  // end.
  if (quantity > 0) cart.set(productId, quantity);
  else cart.delete(productId);
}

export function cartOf(world: World, customerId: string, storeId: string): GroceryCartItem[] {
  // One map holds a customer's products from all shops. The slash that `isOf` adds keeps
  // 'vn-nang-mai' from also matching products of 'vn-nang-mai-thao-dien'.
  const cart = [...(world.carts.get(customerId) ?? [])].filter(([productId]) => isOf(storeId)(productId));
  // Only ids and pieces are stored, so prices are those at the time of reading. Sold-out products
  // are hidden, not removed, and show again once they are back.
  return cart.flatMap(([productId, quantity]) => {
    const product = findProduct(productId);
    return product && !isSoldOut(world, productId) ? [{ ...recordOf(today(world, product)), quantity }] : [];
  });
}

/**
 * Leaves out `good` and `isOnOffer`, which are not part of the customer's record.
 */
export const recordOf = ({ _id, text, price, image, SKU }: Product) => ({
  _id,
  text,
  price,
  image,
  ...(SKU && { SKU }),
});

// Booking

const soldOut = (name: Text): Text => ({
  en: `${name.en} is sold out. Remove it from your cart to go on.`,
  vi: `${name.vi} đã hết hàng. Bạn bỏ món này khỏi giỏ để tiếp tục nhé.`,
  th: `${name.th} หมดแล้ว นำออกจากตะกร้าเพื่อทำต่อ`,
  id: `${name.id} sudah habis. Hapus dari keranjang untuk lanjut, ya.`,
  ms: `${name.ms} sudah habis. Sila keluarkan daripada troli untuk teruskan.`,
  ko: `${name.ko} 상품이 품절됐어요. 장바구니에서 빼고 계속해 주세요.`,
});

/** Nobody is sent for what the shop has no more of. */
export function checkCart(world: World, { goMarketDetail }: BookingRequest) {
  // Only the first sold-out entry is reported. A typed-in one has no shelf change and so passes.
  const missing = goMarketDetail?.shoppingCart?.find(({ _id }) => isSoldOut(world, _id));
  // The name in the message comes from the shop's list, not from what the request says.
  const product = missing && findProduct(missing._id);
  if (product) refuse('SERVICE_PAUSE', { data: { reason: soldOut(product.good.text) } });
}

/**
 * Clears the products of the booked shop, hidden sold-out ones included, and leaves those of other
 * shops. A booking without a shopping list or store changes nothing.
 */
export function emptyCart(world: World, { askerId, goMarketDetail }: BookingRequest) {
  const storeId = goMarketDetail?.shoppingCart && goMarketDetail.placeSuperMarket?.storeId;
  const cart = world.carts.get(askerId);
  if (!storeId || !cart) return;
  for (const productId of [...cart.keys()].filter(isOf(storeId))) cart.delete(productId);
}
