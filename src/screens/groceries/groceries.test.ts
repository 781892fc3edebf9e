/*
 * Runs the cart, the written list and the booking requests built from them against a fresh store,
 * with the grocery API mocked. Each test starts from shopping(), which signs a customer in, sets
 * service, address and time, and chooses the store 'sun'; it then dispatches thunks and reads the
 * slices back. Changes to the cart reach the API through one promise chain in the slice, so a test
 * that looks at those calls first lets the pending promises run.
 */
import { getShoppingCart, updateShoppingCart } from '@/api/groceries';
import { getDialogs } from '@/lib/dialogs/dialogs';
import { setCountryCodeToGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import type { GroceryStore } from '@/lib/records/grocery.ts';
import type { Service } from '@/lib/records/services.ts';
import { app } from '@/state/app/app';
import { AUTH_LOGOUT, AUTH_SIGN_IN } from '@/state/app/authSlice';
import { setAddress, setDateTime, setService, setServicesToPostTask } from '@/state/booking/booking';
import { beginDraft, endDraft } from '@/state/booking/draft';
import { buildBookingRequest, buildPriceRequest } from '@/state/booking/jobRequest';
import { goodsOf } from '@/state/booking/price';
import { putServices } from '@/state/booking/testing';
import { createStore } from '@/state/store';
import row from './service';
import {
  addToList,
  changeQuantity,
  chooseStore,
  emptyBookedCart,
  followPrices,
  groceryCart,
  groceryList,
  setEstimatedAmount,
  setQuantity,
  setTyped,
  takeServerCart,
  typeProducts,
} from './slice';

// Jest lifts this above the imports, so the slice gets the mocked calls as well.
jest.mock('@/api/groceries');
const told = jest.mocked(updateShoppingCart);
const kept = jest.mocked(getShoppingCart);

const text = { en: 'Mangoes' } as never;
const mangoes = { _id: 'sun/mangoes', text, price: 20 };
const eggs = { _id: 'sun/eggs', text, price: 15 };
const store = (_id: string) => ({ _id, text, address: '1 Sun Street' }) as GroceryStore;

/** A signed-in customer in a store of her city. */
async function shopping(flow: 'GO_MARKET' | 'GO_MARKET_OLD' = 'GO_MARKET') {
  setCountryCodeToGlobal('VN');
  const state = createStore();
  state.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  state.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai', phone: '0912345678', countryCode: '+84' } as User));
  // Small bounds in place of the slice's own 100,000 to 3,000,000. The amounts for the list below
  // stand on and just beside them.
  const estimatedAmountConfig = { min: 100, max: 3000, estimatedAmount: [200] };
  state.dispatch(setService({ _id: 'groceries', name: 'GO_MARKET', estimatedAmountConfig } as unknown as Service));
  state.dispatch(setAddress({ address: '1 Sun Street', lat: 10.7, lng: 106.7, country: 'VN', city: 'Hồ Chí Minh' }));
  state.dispatch(setDateTime('2030-03-04T14:00:00+07:00'));
  // This choice separates cart from list in the tests; the service set above is GO_MARKET in both.
  state.dispatch(setServicesToPostTask(flow));
  // The cart is still empty, so no dialog opens. With goods from another store in it, this would
  // wait for an answer.
  await state.dispatch(chooseStore(store('sun')));
  return state;
}
type Store = Awaited<ReturnType<typeof shopping>>;
const cartOf = (state: Store) =>
  groceryCart.read(state.getState()).cartProducts.map(({ _id, quantity }) => [_id, quantity]);

beforeAll(() => putServices({ GO_MARKET: row }));
beforeEach(() => {
  told.mockReset().mockResolvedValue({ isSuccess: true } as never);
  kept.mockReset();
});

it('holds each product once, and tells the backend of every change in its order', async () => {
  const state = await shopping();
  // Each dispatch reads the quantity that the one before has stored, and tells the backend the new
  // total, not the step: 1, 2, 3, then 2.
  for (const by of [1, 1, 1, -1] as const) state.dispatch(changeQuantity(mangoes, by));
  state.dispatch(setQuantity(eggs, 1));
  expect(cartOf(state)).toEqual([
    ['sun/mangoes', 2],
    ['sun/eggs', 1],
  ]);
  // 2 × 20 + 1 × 15.
  expect(goodsOf(state.getState())).toBe(55);
  // From 1 down to 0: the product leaves the cart, and the 0 is told to the backend too.
  state.dispatch(changeQuantity(eggs, -1));
  expect(cartOf(state)).toEqual([['sun/mangoes', 2]]);
  // Each call waits in the chain for the one before. setImmediate comes after the pending promise
  // callbacks, so all six have been made by then.
  await new Promise(setImmediate);
  expect(told.mock.calls.map(([, quantity]) => quantity)).toEqual([1, 2, 3, 2, 1, 0]);
});

it('begins anew in another store, if the customer wants that', async () => {
  const state = await shopping();
  state.dispatch(setQuantity(mangoes, 2));
  // The same store again raises no question, although the cart is not empty.
  await state.dispatch(chooseStore(store('sun')));
  const answer = async (chosen: string) => {
    // The thunk runs as far as its question before it hands back the promise, so the newest dialog
    // is the right one to answer. Awaiting it here would wait for an answer that is given only in
    // the next line.
    const choosing = state.dispatch(chooseStore(store('moon')));
    getDialogs().at(-1)?.answer(chosen);
    return [await choosing, cartOf(state).length, groceryCart.read(state.getState()).placeSuperMarket?.storeId];
  };
  // The 1 counts lines of the cart, not pieces: two mangoes are one line.
  expect(await answer('keep')).toEqual([false, 1, 'sun']);
  expect(await answer('change')).toEqual([true, 0, 'moon']);
});

// The second column acts between the request and its answer, the third is the cart afterwards. The
// backend's copy is taken whole only if customer and store are still those of the start and the
// cart is still empty.
it.each([
  ['into an empty cart', () => {}, [['sun/eggs', 4]]],
  [
    'not over what was chosen meanwhile',
    (state: Store) => state.dispatch(setQuantity(mangoes, 1)),
    [['sun/mangoes', 1]],
  ],
  ['not into that of another store', (state: Store) => state.dispatch(chooseStore(store('moon'))), []],
  ['not after a log-out', (state: Store) => state.dispatch({ type: AUTH_LOGOUT }), []],
])('takes what the backend has kept %s', async (_case, meanwhile, expected) => {
  const state = await shopping();
  let answer: (products: object) => void = () => {};
  // Keeps the answer open until the test gives it, by taking the promise's own resolver.
  kept.mockReturnValue(new Promise((resolve) => (answer = resolve as never)));
  const taking = state.dispatch(takeServerCart());
  // takeServerCart waits for the told changes before it asks. This lets it reach its request, so
  // that what happens meanwhile really falls between request and answer.
  await new Promise(setImmediate);
  await meanwhile(state);
  // With mangoes in the cart this serves as a price list only. It names no mangoes, so nothing
  // changes.
  answer({ isSuccess: true, data: { _id: 'cart', products: [{ ...eggs, quantity: 4 }] } });
  await taking;
  expect(cartOf(state)).toEqual(expected);
});

it('asks what the store asks now, on this phone and from its shelves', async () => {
  const state = await shopping();
  state.dispatch(setQuantity(mangoes, 2));
  state.dispatch(setQuantity(eggs, 1));
  kept.mockResolvedValue({
    isSuccess: true,
    data: { _id: 'cart', products: [{ ...mangoes, price: 30, quantity: 9 }] },
  } as never);
  await state.dispatch(takeServerCart());
  // The price of 30 is taken but not the quantity of 9: 2 × 30 + 15.
  expect(goodsOf(state.getState())).toBe(75);
  state.dispatch(followPrices([{ ...eggs, price: 10 }]));
  // Mangoes are not among these prices and keep theirs: 2 × 30 + 10.
  expect(goodsOf(state.getState())).toBe(70);
  expect(cartOf(state)).toEqual([
    ['sun/mangoes', 2],
    ['sun/eggs', 1],
  ]);
});

it('makes a product of each line of a pasted list', async () => {
  const state = await shopping('GO_MARKET_OLD');
  // The two finished lines are trimmed and the blank one is dropped. Bread has no line break after
  // it, so it stays in the field.
  state.dispatch(typeProducts('Eggs\n\n Two liters of milk \nBread'));
  const { productListBuy, typed } = groceryList.read(state.getState());
  expect([productListBuy, typed]).toEqual([['Eggs', 'Two liters of milk'], 'Bread']);
});

// Both bounds belong to the range: 100 and 3000 pass, 99 and 3001 do not. 0 is the amount before
// anyone has said one.
it.each([
  [0, false],
  [99, false],
  [100, true],
  [3000, true],
  [3001, false],
])('a list for %i has a price and can be booked: %s', async (amount, isComplete) => {
  const state = await shopping('GO_MARKET_OLD');
  state.dispatch(setEstimatedAmount(amount));
  // Even a fitting amount gives no price while nothing is wanted.
  expect(buildPriceRequest(state.getState())).toBeNull();
  state.dispatch(setTyped('Apples'));
  state.dispatch(addToList());
  // What still stands in the field is wanted, too.
  state.dispatch(setTyped('Milk '));
  expect(buildPriceRequest(state.getState()) !== null).toBe(isComplete);
  expect(buildBookingRequest(state.getState())?.task.goMarketDetail).toEqual(
    isComplete ? { distance: 0, listBuy: 'Apples\nMilk', estimatedAmount: amount } : undefined,
  );
});

it('keeps cart, list and store until the products are booked, and nothing for the next customer', async () => {
  const state = await shopping();
  const seen = () => [
    cartOf(state).length,
    groceryCart.read(state.getState()).placeSuperMarket?.storeId,
    groceryList.read(state.getState()).productListBuy,
  ];
  state.dispatch(setQuantity(mangoes, 1));
  state.dispatch(setTyped('Apples'));
  state.dispatch(addToList());
  // Another service is begun.
  state.dispatch(beginDraft({ _id: 'cleaning', name: 'CLEANING' } as Service, { entryPoint: 'Home' }));
  expect(seen()).toEqual([1, 'sun', ['Apples']]);
  // Whether the booking was by list is read from the draft, so this comes before the draft ends.
  state.dispatch(emptyBookedCart());
  state.dispatch(endDraft());
  // Only the cart is emptied. The store and the list stay until the log-out below.
  expect(seen()).toEqual([0, 'sun', ['Apples']]);
  await new Promise(setImmediate);
  expect(told).toHaveBeenLastCalledWith('sun/mangoes', 0);
  state.dispatch({ type: AUTH_LOGOUT });
  expect(seen()).toEqual([0, undefined, []]);
});
