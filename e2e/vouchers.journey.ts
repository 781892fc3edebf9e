/*
 * Buys combo vouchers through the app's own screens while the control channel plays the payment
 * provider, moves the clock and records the calls the app makes. One journey per country walks
 * through its payment methods, failing each payment once before it succeeds. Two more journeys pay
 * from the wallet: a pack that must be charged once, and a subscription that must end without a
 * renewal. They begin by creating a customer and signing in, and the wallet journeys then open the
 * packs from the account tab.
 */
import assert from 'node:assert/strict';
import type { User } from '../src/lib/records/account.ts';
import { journey, type Walk } from './harness.ts';
import { bookWithGift, enter, home, signIn } from './steps.ts';

const PASSWORD = 'Linh1234';
/**
 * Only the customer in VN has a saved place; the journey that makes a booking runs there.
 */
const CUSTOMERS = {
  VN: { phone: '0987000555', locations: [home] },
  TH: { phone: '0871000555' },
  ID: { phone: '081110005556' },
  MY: { phone: '0123000555' },
};
type Country = keyof typeof CUSTOMERS;

const visa = { type: 'visa', number: '4821', holderName: 'LINH', expiryMonth: '12', expiryYear: '2039' };
/**
 * The _id ends up in the test id of the card, so 'visa' is tapped as card_visa.
 */
const cards = [{ _id: 'visa', ...visa, isDefault: true, status: 'ACTIVE' }];

async function begin(walk: Walk, isoCode: Country, wallet = 0): Promise<User> {
  const customer = { isoCode, ...CUSTOMERS[isoCode], password: PASSWORD, name: 'Linh', cards, wallet };
  // The account has to exist before the sign-in below, which uses the same phone and password.
  const user = await walk.control.send<User>('customers', customer);
  await walk.control.send('world', { live: false });
  await enter(walk, isoCode);
  await signIn(walk, CUSTOMERS[isoCode].phone, PASSWORD);
  return user;
}

/**
 * Playwright refuses to wait on a locator with several matches, so hidden ones are filtered out
 * and the first visible one is taken.
 */
const shown = ({ page }: Walk, testID: string) => page.getByTestId(testID).filter({ visible: true }).first();

/** From the page of what is for sale to the provider, or to the outcome. */
async function pay({ tap, fill }: Walk, ...method: string[]): Promise<void> {
  await tap('chooseThisVoucherBtn');
  await tap('btnChoosePaymentMethod');
  for (const step of method) {
    // A step with '=' is typed and one without is tapped: 'phoneNumber=0871000555' fills
    // phoneNumber, while 'btnSubmit' has no text and is pressed.
    const [id = '', text] = step.split('=');
    await (text ? fill(id, text) : tap(id));
  }
  await tap('paymentCombo');
}

const APP = 'paymentConfirmedAppToApp';
/**
 * The first entry of each row is the screen that has to appear after paying; the rest are the
 * steps handed to pay. The Record type makes a country without a list a type error.
 */
const WAYS: Record<Country, readonly (readonly [screen: string, ...method: string[]])[]> = {
  VN: [
    [APP, 'paymentMethodMoMo'],
    [APP, 'paymentMethodZaloPay'],
    [APP, 'paymentMethodShopeePay'],
    [APP, 'paymentMethodVNPay'],
  ],
  TH: [
    ['payWithQRCode', 'paymentMethodPromptPay'],
    [APP, 'paymentMethodShopeePay'],
    ['paymentWebView', 'integrateTrueMoney', 'phoneNumber=0871000555', 'btnSubmit'],
  ],
  ID: [
    [APP, 'paymentMethodGoPay'],
    [APP, 'paymentMethodDANA'],
    ['payWithQRCode', 'paymentMethodQRIS'],
    ['bankTransferInfo', 'virtualAccount_bca'],
  ],
  MY: [[APP, 'paymentMethodShopeePay']],
};

for (const isoCode of ['VN', 'TH', 'ID', 'MY'] as const) {
  journey(`the same vouchers bought by every way to pay: ${isoCode}`, async (walk) => {
    const { page, control, tap } = walk;
    const { _id: customerId } = await begin(walk, isoCode);
    const comboVoucherId = `${isoCode.toLowerCase()}-packageCleaning`;
    // The payment is named by voucher and customer, as in 'vn-packageCleaning' followed by the
    // customer's id. The name stays the same for every method, so outcomes must be sent one at a
    // time, each after its own payment has begun.
    const settle = (outcome: 'paid' | 'failed') =>
      control.send('payments', { taskId: `${comboVoucherId} ${customerId}`, outcome });
    const data = { navigateTo: 'ComboVoucherDetail', comboVoucherId };
    await control.send('push', { customerId, title: 'Cheaper together', body: 'Have a look', data, opened: true });

    const ways = WAYS[isoCode];
    for (const [screen, ...method] of ways) {
      await pay(walk, ...method);
      await shown(walk, screen).waitFor();
      await settle('failed');
      await shown(walk, 'comboNotPaid').waitFor();
      await tap('btnPayAgain');
      // No method is chosen again here: the one that failed has to be still selected for the same
      // screen to come back.
      await tap('paymentCombo');
      await shown(walk, screen).waitFor();
      await settle('paid');
      await shown(walk, 'comboPaid').waitFor();
      // The next round of pay starts with chooseThisVoucherBtn, so going back has to end on the
      // voucher's page.
      await tap('btnBack');
    }
    // A saved card opens no provider screen, only a notice that the payment is under way. It comes
    // last because btnSeeGift leaves the voucher's page.
    await pay(walk, 'card_visa');
    await page.getByText('Your payment is on its way').waitFor();
    await settle('paid');
    await shown(walk, 'comboPaid').waitFor();
    await tap('btnSeeGift');
    await shown(walk, 'myReward_0').waitFor();
    // Each method in the list pays twice, once failing and once succeeding, and the card pays
    // once. Four methods in VN make 2 * 4 + 1 = 9 calls, the single one in MY makes 3.
    assert.equal((await control.calls('pay-combo-voucher')).length, 2 * ways.length + 1);
  });
}

/** The packs that are for sale, and one of them. */
async function toPack({ tap }: Walk, index: number): Promise<void> {
  // Index 0 is the pack used up booking by booking, index 1 the one that renews.
  await tap('Tab_Account');
  await tap('menuSavingsPackage');
  await tap(`item-${index}`);
}

journey('a pack is paid from the wallet once, although the answer gets lost, and used in a booking', async (walk) => {
  const { page, control, tap } = walk;
  // Enough for one.
  await begin(walk, 'VN', 100_000);
  await toPack(walk, 0);
  await tap('chooseThisVoucherBtn');
  await tap('btnChoosePaymentMethod');
  await tap('paymentMethodZupay');
  // Must be set before the button is pressed. The lost answer and the double click below are two
  // separate chances to buy the pack a second time.
  await control.send('answers', { path: 'pay-combo-voucher', merge: true, drop: true, times: 1 });
  await page.getByTestId('paymentCombo').dblclick();
  await tap('btnSeeGift');
  const own = page.getByTestId('listOwnPackages').getByTestId(/^item-/);
  // count() does not wait, so the list has to show something before it is counted.
  await own.first().waitFor();
  assert.equal(await own.count(), 1);

  await own.first().click();
  await shown(walk, 'quantityPromotion0').filter({ hasText: '5/5' }).waitFor();
  await tap('btnUsePackage');
  await tap('myReward_0');
  await bookWithGift(walk);
  await tap('postTaskSuccessHomeBtn');

  await tap('Tab_Account');
  await tap('menuSavingsPackage');
  await tap('myVoucherSavingsPackageTab');
  await own.first().click();
  // The booking took one use: 5/5 before it, 4/5 now.
  await shown(walk, 'quantityPromotion0').filter({ hasText: '4/5' }).waitFor();
  await tap('btnBack');
  await tap('historyBtn');
  await shown(walk, 'item_history_transaction_0').filter({ hasText: 'Paid' }).waitFor();
  assert.equal(await page.getByTestId(/^item_history_transaction_/).count(), 1);
});

journey('a subscription that is cancelled lasts until its end, and is not paid again', async (walk) => {
  const { page, control, tap } = walk;
  // Far more than the 49,000 of a renewal, so a missing second payment cannot be put down to an
  // empty wallet.
  await begin(walk, 'VN', 500_000);
  await toPack(walk, 1);
  await tap('chooseThisVoucherBtn');
  await tap('btnChoosePaymentMethod');
  await tap('paymentMethodZupay');
  await shown(walk, 'renewal')
    .filter({ hasText: /^Renews (every 30 days )?for 49,000/ })
    .waitFor();
  await tap('paymentCombo');
  await tap('btnSeeGift');
  const own = page.getByTestId('listOwnPackages').getByTestId('item-0');
  await own.filter({ hasText: 'Renews on' }).click();
  await tap('btnPackageOptions');
  await tap('btnCancelSubscription');
  await tap('btnActionAlert0');
  await tap('reason_0');
  await tap('btnConfirmCancelPackage');
  await page.getByText('It won’t renew').waitFor();
  await tap('btnActionAlert0');
  await shown(walk, 'btnUsePackage').waitFor();

  // Days are counted from the real present, not from the last shift: after(31) following after(29)
  // is day 31, not day 60.
  const after = (days: number) =>
    control.send('world', { live: true, now: new Date(Date.now() + days * 86_400_000).toISOString() });
  // The period is 30 days, so day 29 is still inside it and day 31 is past its end.
  await after(29);
  await tap('btnBack');
  await own.filter({ hasText: 'Valid until' }).waitFor();
  await after(31);
  await tap('historyBtn');
  await tap('tabSavingsPackageHistoryExpired');
  await shown(walk, 'listExpiredPackages').getByTestId('item-0').filter({ hasText: 'Expired on' }).waitFor();
  await tap('tabSavingsPackageHistory');
  await shown(walk, 'item_history_transaction_0').waitFor();
  // Still the first payment alone, although the day of renewal has gone by.
  assert.equal(await page.getByTestId(/^item_history_transaction_/).count(), 1);
});
