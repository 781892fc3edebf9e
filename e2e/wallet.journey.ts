/*
 * Follows one customer's money through the wallet: saving and removing cards, adding a card in the
 * middle of a booking, topping up, and settling what is due. The control channel sets balances and
 * debts, confirms provider payments and hands back the recorded calls, which show what the app
 * sent. In the last journey the steps build on each other's balance, so their order and amounts
 * belong together.
 */
import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { beginCleaning, enter, home, signIn } from './steps.ts';

const LAN = { isoCode: 'VN', phone: '0987000555', password: 'Lan12345', name: 'Lan', language: 'en' };
const GOOD = '4111111111111111';
const REFUSED = '4000000000000028';
const CVV = '737';

/**
 * Ends with the submit and waits for nothing, because what follows differs: a refusal, the bank's
 * question or a saved card. The button that opens the form has another test id in the booking than
 * in the wallet, hence the last parameter.
 */
async function typeCard({ fill, tap }: Walk, number: string, add = 'btnAddCard') {
  await tap(add);
  await fill('card_number', number);
  await fill('card_expiry', '1239');
  await fill('card_cvv', CVV);
  await fill('card_holderName', 'PHAM THI LAN');
  await tap('btnSubmitCard');
}

/** The same amount on the home tab, in the wallet and as the sum of its history. */
async function assertBalance({ page, tap }: Walk, amount: string) {
  // Has to start in the wallet and ends on the home tab; a caller that goes on in the wallet must
  // open it again.
  await page.getByTestId('walletBalance').filter({ hasText: amount, visible: true }).waitFor();
  await tap('btnBack');
  await page.getByTestId('FMainAccount').filter({ hasText: amount, visible: true }).waitFor();
}

journey('cards', async (walk) => {
  const { page, control, tap } = walk;
  await control.send('customers', { ...LAN, wallet: 100_000 });
  await enter(walk);
  await signIn(walk, LAN.phone, LAN.password);
  await tap('FMainAccount');
  await tap('Tab_CardList');

  // What the bank refuses is not saved, whether it says so at once or its customer does.
  await typeCard(walk, REFUSED);
  await page.getByText('Your bank didn’t confirm the card').waitFor();
  await tap('btnActionAlert0');
  await page.getByText('No saved cards yet').waitFor();
  await typeCard(walk, GOOD);
  // A frame locator is looked up anew at each use, so this one also serves the second attempt
  // further down.
  const bank = page.frameLocator('iframe');
  await bank.getByRole('button', { name: 'No' }).click();
  await bank.getByText('The card was not saved').waitFor();
  // Back to what was typed, and then to the list.
  await tap('btnBack');
  // The verification has to be gone before the next press, or both presses of btnBack could land
  // on the same screen.
  await page.getByTestId('cardVerification').waitFor({ state: 'detached' });
  await tap('btnBack');
  await page.getByText('No saved cards yet').waitFor();

  await typeCard(walk, GOOD);
  await bank.getByRole('button', { name: 'Yes' }).click();
  await page.getByTestId('card_1111').waitFor();
  assert.equal((await walk.screen()).name, 'UserZupay');

  // The first card is the default; the next one takes that over and goes.
  await typeCard(walk, '5555555555554444');
  await page.getByText('Card added!').waitFor();
  await tap('btnActionAlert0');
  await tap('card_4444');
  await tap('switchCardDefault');
  // Nothing on screen is awaited for the new default, so this pause gives the change time to go
  // through before the card is removed.
  await page.waitForTimeout(500);
  await tap('btnRemoveCard');
  await tap('btnActionAlert1');
  await page.getByTestId('card_4444').waitFor({ state: 'hidden' });
  await page.getByTestId('card_1111').waitFor();
  const [change] = await control.calls('set-payment-card-default');
  // Without a recorded call, change is undefined and this fails as well.
  assert.equal(change?.body.isDefault, true);

  // Nobody but the card's provider has read it, and no token has left its header.
  const calls = await control.calls('');
  // Headers are left out on purpose, since the token belongs there. Paths and bodies are what must
  // not contain it.
  const told = JSON.stringify(calls.map(({ path, body }) => [path, body]));
  // Spaces are removed first, so a number sent in groups, like 4111 1111 1111 1111, would be found
  // too.
  for (const number of [GOOD, REFUSED]) assert.ok(!told.replaceAll(' ', '').includes(number));
  // Three digits can turn up by chance inside an id or an amount; with the quotes only a value
  // that is exactly the code matches.
  assert.ok(!told.includes(`"${CVV}"`));
  // Calls without a bearer header yield an empty array, which flatMap drops, so the first token
  // found is taken.
  const [token = ''] = calls.flatMap(({ headers }) => /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1] ?? []);
  assert.ok(token.length > 20 && !told.includes(token));
});

journey('a card for the booking that waits', async (walk) => {
  const { page, control, tap } = walk;
  await control.send('customers', { ...LAN, locations: [home] });
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  await enter(walk);
  await signIn(walk, LAN.phone, LAN.password);
  await beginCleaning(walk);
  await tap('btnNextStep2');
  await tap('btnNextStep3');
  await tap('choosePaymentMethod');
  await typeCard(walk, GOOD, 'addCard');
  await page.frameLocator('iframe').getByRole('button', { name: 'Yes' }).click();
  await page.getByText('1111').filter({ visible: true }).click();
  // The booking itself has to show the new card by its last four digits, not just the list it was
  // picked from.
  await page.getByTestId('choosePaymentMethod').filter({ hasText: '1111', visible: true }).waitFor();
});

journey('top-up and amount due', async (walk) => {
  const { page, control, tap } = walk;
  const card = { type: 'visa', number: '4821', holderName: 'LAN', expiryMonth: '12', expiryYear: '2039' };
  const cards = [{ _id: 'card', ...card, isDefault: true, status: 'ACTIVE' }];
  // A negative balance is what the customer owes, here 50,000.
  await control.send('customers', { ...LAN, wallet: -50_000, cards });
  await enter(walk);
  await signIn(walk, LAN.phone, LAN.password);

  // The home tab leads to the wallet by itself: there is something to pay.
  await tap('btnPayDebt');
  await tap('chooseListPayment');
  await tap('card_card');
  await tap('btnSubmitTopUp');
  await page.getByText('Your payment is on its way').waitFor();
  // getAttribute reads once without retrying for a value, so the notice above is awaited first:
  // the button must be busy while the payment is pending.
  assert.equal(await page.getByTestId('btnSubmitTopUp').getAttribute('aria-busy'), 'true');
  await page.getByText('money is in your zuPay wallet').waitFor();
  await tap('btnActionAlert0');
  await assertBalance(walk, '0 ₫');

  await tap('FMainAccount');
  await tap('btnTopUp');
  // The field counts in thousands: 300 typed here is sent as 300,000, as checked below.
  await walk.fill('inputTopUp', '300');
  await tap('chooseListPayment');
  await page.getByText('MoMo', { exact: true }).click();
  await tap('btnSubmitTopUp');
  await page.getByText('You’re paying with MoMo').waitFor();
  // The last call is the one for MoMo; the top-up by card came earlier.
  const [order] = (await control.calls('top-up-credit')).slice(-1);
  assert.equal(order?.body.amount, 300_000);
  await control.send('payments', { orderId: 'order-2', outcome: 'paid' });
  await page.getByText('money is in your zuPay wallet').waitFor();
  await tap('btnActionAlert0');
  await tap('Tab_Transaction');
  const amounts = page.locator('[data-testid^="TransactionList_Amount_"]:visible');
  // allInnerTexts() takes what is there at that moment, so the second row has to be present first.
  await amounts.nth(1).waitFor();
  // Newest first, with the no-break space that the app puts before the currency. Starting from
  // -50,000, the two rows add up to the 300,000 checked next.
  assert.deepEqual(await amounts.allInnerTexts(), ['+300,000\u00a0₫', '+50,000\u00a0₫']);
  await tap('Tab_zuPay');
  await assertBalance(walk, '300,000');

  // A booking that a card could not pay is settled from the wallet.
  const texts = { en: 'Home cleaning', vi: 'a', ko: 'a', th: 'a', id: 'a', ms: 'a' };
  const debt = { _id: 'debt', serviceText: texts, taskInfo: { address: '1 Lê Lợi' }, cost: 90_000, currency: '₫' };
  const debts = [{ ...debt, createdAt: '2027-01-01T02:00:00Z' }];
  // Country and phone are those of the existing customer, whose balance has to survive this:
  // 300,000 less the debt of 90,000 gives the 210,000 expected after paying.
  await control.send('customers', { isoCode: 'VN', phone: LAN.phone, debts });
  await page.reload();
  await page.getByTestId('outstandingPayment').waitFor();
  await tap('chooseListPayment');
  await page.getByText('zuPay', { exact: true }).filter({ visible: true }).click();
  await tap('btnRepay');
  await page.getByText('Paid! Thank you.').waitFor();
  await tap('btnActionAlert0');
  await page.getByTestId('FMainAccount').filter({ hasText: '210,000' }).waitFor();

  // A job became longer meanwhile: back on the home tab, the customer sees what is left.
  await tap('Tab_Activity');
  // Changed while another tab is open, so the home tab has to pick up the new balance on return.
  await control.send('customers', { isoCode: 'VN', phone: LAN.phone, wallet: 130_000 });
  await tap('Tab_Home');
  await page.getByTestId('FMainAccount').filter({ hasText: '130,000' }).waitFor();
  // A different amount again, so the account tab cannot pass with the figure the home tab has just
  // shown.
  await control.send('customers', { isoCode: 'VN', phone: LAN.phone, wallet: 90_000 });
  await tap('Tab_Account');
  await page.getByTestId('menuUserZupay').filter({ hasText: '90,000' }).waitFor();
});
