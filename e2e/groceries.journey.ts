/*
 * Walks a grocery order from an empty cart to the booked task, and follows its money all the way.
 * The cart is filled in one store, lost by changing to another, filled again from the shelf, a
 * search and the customer's own words, and then kept over a reload. The total read before that
 * reload is the measure for the later screens, the request that the backend received and the
 * balance left in the wallet.
 */
import assert from 'node:assert/strict';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import { journey, type Walk } from './harness.ts';
import { enter, home, passIntroduction, signIn, taps } from './steps.ts';

/** The amount that stands there. */
const read = async ({ page }: Walk, testID: string): Promise<number> =>
  Number((await page.getByTestId(testID).filter({ visible: true }).first().innerText()).replace(/\D/g, ''));

/**
 * Needed twice, since the reload leads back to the home tab.
 */
const openStores = async (walk: Walk) => {
  await walk.tap('homeServiceGO_MARKET');
  await passIntroduction(walk);
  await taps('address1', 'groceryAssistantV3')(walk);
};

/**
 * Waits until the dialog is gone, as it would otherwise catch the next tap.
 */
const understand = async ({ page }: Walk) => {
  await page.getByRole('button', { name: 'Got it' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
};

journey('groceries', async (walk) => {
  const { page, control, tap, fill } = walk;
  await control.send('world', { live: false });
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  const customer = { isoCode: 'VN', phone: '0987000555', password: 'Minh1234', wallet: 2_000_000 };
  await control.send('customers', { ...customer, locations: [home], favouriteServices: ['GO_MARKET'] });
  await enter(walk);
  await signIn(walk, customer.phone, customer.password);

  // What lies in one store's cart does not come along to another.
  await openStores(walk);
  await tap('store_vn-ben-suong');
  await understand(walk);
  await page
    .getByTestId(/^add_Fruit_/)
    .first()
    .click();
  await tap('chooseStore');
  await tap('store_vn-nang-mai');
  // Confirms the change of store. The cart button has to vanish after it, which shows that the
  // first store's fruit is gone.
  await tap('btnActionAlert1');
  await page.getByTestId('btnViewCart').waitFor({ state: 'detached' });
  // The space before the g is a non-breaking one and part of the test id; an ordinary space would
  // find nothing.
  await tap('add_Fruit_Mangoes, 500\u00a0g');
  await tap('btnIncreaseMangoes, 500\u00a0g');

  // A search that has failed can be repeated; the answer to an older one does not come between.
  await page.getByRole('button', { name: 'Search for a product' }).first().click();
  await control.send('answers', { path: 'grocery-find-product', status: 500, body: {}, times: 1 });
  await fill('grocerySearch', 'milk');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Try again' }).click();
  const found = (name: RegExp) => page.getByTestId(name).filter({ visible: true }).first();
  await found(/^add__.*milk/i).waitFor();
  // Only the search for rice is slowed, by 2000 ms, so the eggs are there first. The wait of 2200
  // ms below lets the late answer arrive before the egg is tapped: had it replaced the list, the
  // tap would fail.
  await control.send('answers', { path: 'grocery-find-product', delayMs: 2000, times: 1 });
  await fill('grocerySearch', 'rice');
  await page.keyboard.press('Enter');
  await fill('grocerySearch', 'eggs');
  await page.keyboard.press('Enter');
  const egg = page
    .getByTestId(/^add__.*eggs/i)
    .filter({ visible: true })
    .first();
  await egg.waitFor();
  await page.waitForTimeout(2200);
  await egg.click();
  await fill('grocerySearch', '');
  await tap('popular_Fruit');
  // The 2 is the quantity chosen before the search, so searching has left the cart alone.
  await page.getByTestId('add_Fruit_Mangoes, 500\u00a0g').filter({ hasText: '2', visible: true }).waitFor();
  await tap('btnBack');

  // A product in the customer's own words, dear enough for a deposit.
  await tap('addProductManual');
  await fill('inputName', 'Olive oil, 3 l');
  await fill('inputPrice', '1450k');
  await tap('btnAddOwnProduct');
  // Counted from 0, this is the eggs, between the mangoes and the oil. The request below therefore
  // holds two products.
  await tap('deleteProduct1');
  // Read after the last change to the cart, because everything below is compared with it.
  const goods = await read(walk, 'costTotal');

  // The cart outlives the run.
  await page.waitForTimeout(500);
  await page.reload();
  await openStores(walk);
  await tap('store_vn-nang-mai');
  await understand(walk);
  await tap('btnViewCart');
  assert.equal(await read(walk, 'costTotal'), goods);
  await tap('btnContinueCart');
  await page.getByText(/needs a deposit/).waitFor();
  await understand(walk);
  const fee = await read(walk, 'feeBuy');
  // The fee comes on top of the goods: the price is the sum of both, here and on the next screen.
  assert.deepEqual([await read(walk, 'moneyGoMarket'), await read(walk, 'lbPrice')], [goods, fee + goods]);
  await tap('btnNextStep3');
  await page.getByTestId('choosePaymentMethod').filter({ hasText: 'zuPay' }).waitFor();
  assert.equal(await read(walk, 'price'), fee + goods);
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();

  // Exactly one booking may have arrived; a second one would land in the rest.
  const [call, ...more] = await control.calls('booking/grocery-assistant-v3');
  assert.ok(call && more.length === 0);
  const { goMarketDetail } = call.body as unknown as BookingRequest;
  const cart = goMarketDetail?.shoppingCart ?? [];
  assert.deepEqual(
    cart.map(({ text, quantity }) => [text.en, quantity]),
    [
      ['Mangoes, 500\u00a0g', 2],
      ['Olive oil, 3 l', 1],
    ],
  );
  // Mangoes count twice here, so a total that ignored the quantity would not match.
  assert.equal(
    cart.reduce((sum, { price, quantity }) => sum + price * quantity, 0),
    goods,
  );
  await tap('postTaskSuccessBtn');
  await tap('task0');
  assert.deepEqual([await read(walk, 'goods'), await read(walk, 'finalCost')], [goods, fee + goods]);
  await tap('btnBack');
  await tap('Tab_Home');
  // The wallet pays the fee and the goods, each once.
  assert.equal(await read(walk, 'FMainAccount'), customer.wallet - fee - goods);
});
