import { getShoppingCart, updateShoppingCart } from '@/api/groceries';
import { put } from '@/components/services/counted';
import { SERVICES } from '@/lib/constants/services.ts';
import { ask } from '@/lib/dialogs/dialogs';
import type { GoMarketDetail } from '@/lib/records/details.ts';
import type { GroceryCartItem, GroceryStore, PlaceSuperMarket } from '@/lib/records/grocery.ts';
import { sumArray } from '@/lib/tools/money';
import { removeKeysInObject } from '@/lib/tools/objects';
import type { JobDetail } from '@/state/booking/services';
import { type RootState, slice } from '@/state/slice';
import type { AppThunk } from '@/state/store';

// Two ways to the same goods: a cart that is filled in a store's catalogue, and a written list with a limit for the money.

interface CartState {
  placeSuperMarket: PlaceSuperMarket | null;
  cartProducts: readonly GroceryCartItem[];
}

interface ListState {
  /** Stays after the booking: much of it is bought again. */
  productListBuy: readonly string[];
  /** Still stands in the field, and is wanted as much. */
  typed: string;
  /** What the goods may cost; 0 until it is said. */
  estimatedAmount: number;
}

declare module '@/state/slice' {
  interface RootState {
    postTaskGroceryAssistant?: CartState;
    postTaskGroceryAssistantOld?: ListState;
  }
}

export const groceryCart = slice(
  'postTaskGroceryAssistant',
  // A cart outlives the draft: products stay in it until they are booked or removed, or another store is chosen.
  { of: 'visitor', saved: true },
  { placeSuperMarket: null, cartProducts: [] },
  {
    setStore: 'placeSuperMarket',
    setCart: 'cartProducts',
  },
);
const { setStore, setCart } = groceryCart.actions;

export const groceryList = slice(
  'postTaskGroceryAssistantOld',
  { of: 'booking', saved: true, fields: { productListBuy: 'visitor' } },
  { productListBuy: [], typed: '', estimatedAmount: 0 },
  {
    setProductListBuy: 'productListBuy',
    setTyped: 'typed',
    // The blank belongs to it.
    setEstimatedAmount: 'estimatedAmount',
  },
);
export const { setProductListBuy, setTyped, setEstimatedAmount } = groceryList.actions;

type State = Pick<RootState, 'postTask' | 'postTaskGroceryAssistant' | 'postTaskGroceryAssistantOld'>;

export const isByList = ({ postTask }: Pick<State, 'postTask'>): boolean =>
  postTask.postTaskService === SERVICES.GROCERY_ASSISTANT_OLD;

// --- The cart ---------------------------------------------------------------------------------------------------

const byId = ({ _id }: { _id: string }): string => _id;

export const costOf = (products: readonly Pick<GroceryCartItem, 'price' | 'quantity'>[] = []): number =>
  sumArray(products.map(({ price, quantity }) => price * quantity));

export const quantityOf =
  (productId: string) =>
  (state: Partial<RootState>): number =>
    groceryCart.read(state).cartProducts.find(({ _id }) => _id === productId)?.quantity ?? 0;

let telling: Promise<unknown> = Promise.resolve();

/** The backend keeps a copy, for the customer's next phone. One change after the other, so that the last one holds. */
const tellServer =
  (productId: string, quantity: number): AppThunk =>
  (_dispatch, getState) => {
    const customer = getState().auth.userToken?.userId;
    if (!customer) return;
    telling = telling.then(() =>
      getState().auth.userToken?.userId === customer ? updateShoppingCart(productId, quantity) : undefined,
    );
  };

/** So many of it from now on; 0 takes it out. */
export const setQuantity =
  (product: Omit<GroceryCartItem, 'quantity'>, quantity: number): AppThunk =>
  (dispatch, getState) => {
    const { cartProducts } = groceryCart.read(getState());
    dispatch(setCart(put(cartProducts, byId, { ...product, quantity: Math.max(0, quantity) })));
    dispatch(tellServer(product._id, Math.max(0, quantity)));
  };

/** However fast the taps come, each of them counts. */
export const changeQuantity =
  (product: Omit<GroceryCartItem, 'quantity'>, by: 1 | -1): AppThunk =>
  (dispatch, getState) =>
    dispatch(setQuantity(product, quantityOf(product._id)(getState()) + by));

const emptyCart = (): AppThunk => (dispatch, getState) => {
  for (const { _id } of groceryCart.read(getState()).cartProducts) dispatch(tellServer(_id, 0));
  dispatch(setCart([]));
};

/** What was ordered from the cart is no longer in it, here and on the customer's other phones. */
export const emptyBookedCart = (): AppThunk => (dispatch, getState) => {
  if (!isByList(getState())) dispatch(emptyCart());
};

/** Each store has its own goods, so another one begins with an empty cart. False when the customer stays. */
export const chooseStore =
  ({ _id: storeId, text, type, address }: GroceryStore): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { placeSuperMarket, cartProducts } = groceryCart.read(getState());
    if (placeSuperMarket?.storeId !== storeId && cartProducts.length > 0) {
      const answers = { keep: 'ANSWER.KEEP', change: 'ANSWER.CHANGE' } as const;
      const answer = await ask('MODAL_CONFIRM_CHANGE_STORE_CONTENT', answers, {
        title: 'MODAL_CONFIRM_CHANGE_STORE_TITLE',
        picture: 'imgStoreChange',
      });
      if (answer !== 'change') return false;
      dispatch(emptyCart());
    }
    dispatch(setStore({ storeId, text, ...(type && { type }), address }));
    return true;
  };

/** What lies in the cart costs what the store asks now, however long ago it was put there. */
export const followPrices =
  (products: readonly Pick<GroceryCartItem, '_id' | 'price'>[]): AppThunk =>
  (dispatch, getState) => {
    const prices = new Map(products.map(({ _id, price }) => [_id, price]));
    const { cartProducts } = groceryCart.read(getState());
    const isNew = ({ _id, price }: GroceryCartItem) => (prices.get(_id) ?? price) !== price;
    if (!cartProducts.some(isNew)) return;
    dispatch(setCart(cartProducts.map((one) => ({ ...one, price: prices.get(one._id) ?? one.price }))));
  };

/** What the customer has put into it on another phone. What is in this one's stays, at today's prices. */
export const takeServerCart = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const read = () => [getState().auth.userToken?.userId, groceryCart.read(getState()).placeSuperMarket?.storeId];
  const [customer, storeId] = read();
  if (!customer || !storeId) return;
  await telling;
  const { data } = await getShoppingCart(storeId);
  const [customerNow, storeNow] = read();
  if (!data?.products.length || customerNow !== customer || storeNow !== storeId) return;
  const isEmpty = groceryCart.read(getState()).cartProducts.length === 0;
  dispatch(isEmpty ? setCart(data.products) : followPrices(data.products));
};

// --- The list ---------------------------------------------------------------------------------------------------

const wantedIn = ({ productListBuy, typed }: ListState): readonly string[] =>
  typed.trim() ? [...productListBuy, typed.trim()] : productListBuy;

/** Each finished line becomes a product, so a pasted list is taken over whole. The last line stays in the field. */
export const typeProducts =
  (text: string): AppThunk =>
  (dispatch, getState) => {
    const lines = text.split('\n');
    const typed = lines.pop() ?? '';
    const finished = lines.map((line) => line.trim()).filter(Boolean);
    if (finished.length > 0) {
      dispatch(setProductListBuy([...groceryList.read(getState()).productListBuy, ...finished]));
    }
    dispatch(setTyped(typed));
  };

/** What was typed takes its line. */
export const addToList = (): AppThunk => (dispatch, getState) => {
  dispatch(setProductListBuy(wantedIn(groceryList.read(getState()))));
  dispatch(setTyped(''));
};

export const takeFromList =
  (place: number): AppThunk =>
  (dispatch, getState) =>
    void dispatch(setProductListBuy(groceryList.read(getState()).productListBuy.toSpliced(place, 1)));

/** Where the service does not say what a tasker may be sent with. */
const BOUNDS = { min: 100_000, max: 3_000_000 };

export function boundsOf({ postTask: { service } }: Pick<State, 'postTask'>): typeof BOUNDS {
  const { min, max } = service?.estimatedAmountConfig ?? {};
  return { min: min || BOUNDS.min, max: max || BOUNDS.max };
}

// --- The job ----------------------------------------------------------------------------------------------------

const HOURS = 1;
export const startDuration = (): number => HOURS;

/** Null as long as there is nothing to buy, or nobody has said for how much. */
export function detailOf(state: State): GoMarketDetail | null {
  if (isByList(state)) {
    const list = groceryList.read(state);
    const { estimatedAmount } = list;
    const products = wantedIn(list);
    const { min, max } = boundsOf(state);
    const isComplete = products.length > 0 && estimatedAmount >= min && estimatedAmount <= max;
    return isComplete ? { distance: 0, listBuy: products.join('\n'), estimatedAmount } : null;
  }
  const { placeSuperMarket, cartProducts } = groceryCart.read(state);
  if (!placeSuperMarket || cartProducts.length === 0) return null;
  return { placeSuperMarket, distance: 0, shoppingCart: [...cartProducts] };
}

export const goodsIn = (detail: GoMarketDetail | null | undefined): number =>
  detail?.shoppingCart ? costOf(detail.shoppingCart) : (detail?.estimatedAmount ?? 0);

export function describeGroceries(state: State): JobDetail | null {
  const goMarketDetail = detailOf(state);
  return goMarketDetail && { duration: HOURS, goMarketDetail };
}

/** What stands on the list costs nothing by itself. */
export const withoutWords = ({ goMarketDetail }: JobDetail): JobDetail => ({
  goMarketDetail: removeKeysInObject(goMarketDetail, ['listBuy']),
});
