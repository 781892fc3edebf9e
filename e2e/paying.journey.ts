import assert from 'node:assert/strict';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import { journey, type Walk } from './harness.ts';
import { beginCleaning, declineOffer, enter, signIn, taps } from './steps.ts';

const PASSWORD = 'An123456';
const CUSTOMERS = {
  VN: { phone: '0987000555', city: 'Hồ Chí Minh', district: 'Quận 3', lat: 10.7865, lng: 106.6789 },
  TH: { phone: '0871000555', city: 'Bangkok', district: 'Watthana', lat: 13.7307, lng: 100.5697 },
  ID: { phone: '081110005556', city: 'Jakarta', district: 'Kebayoran Baru', lat: -6.2444, lng: 106.8006 },
};
type Country = keyof typeof CUSTOMERS;

/** Nobody in the world does anything by itself; the customer stands on the home tab. */
async function begin(walk: Walk, isoCode: Country, more: object = {}): Promise<void> {
  const { phone, ...place } = CUSTOMERS[isoCode];
  const home = {
    ...place,
    _id: 'home',
    isoCode,
    country: isoCode,
    isDefault: true,
    homeType: 'HOME',
    description: '27',
    address: `27 Long Street, ${place.district}, ${place.city}`,
    shortAddress: '27 Long Street',
  };
  await walk.control.send('customers', { isoCode, phone, password: PASSWORD, name: 'An', locations: [home], ...more });
  await walk.control.send('world', { live: false });
  await enter(walk, isoCode);
  await signIn(walk, phone, PASSWORD);
}

/** From the home tab to the last step, for the afternoon in so many days. */
async function toConfirm(walk: Walk, days = 1): Promise<void> {
  const { page, tap } = walk;
  await beginCleaning(walk);
  await tap('chooseServies-0');
  await tap('btnNextStep2');
  await tap(`weekdays_${days}`);
  await tap('btnNextStep3');
  await page.getByTestId('btnSubmitPostTask').waitFor();
}

interface Way {
  /** Chooses the method in the chooser. */
  choose: (walk: Walk) => Promise<void>;
  /** The screen that it is paid on. */
  screen: string;
  /** Gives up there. */
  leave: (walk: Walk) => Promise<void>;
  /** Pays as a customer does; else the world says so. */
  pay?: (walk: Walk) => Promise<void>;
}

/** Refused, then given up, then paid: the same booking all the time, and each outcome told once. */
async function payFor(walk: Walk, { choose, screen, leave, pay }: Way): Promise<void> {
  const { page, control, tap } = walk;
  const bookings = async () =>
    (await control.calls('home-cleaning')).filter(({ path }) => path.includes('booking')).length;
  const before = await bookings();
  const shows = () => page.getByTestId(screen).filter({ visible: true }).waitFor();
  const dialog = page.getByRole('dialog').filter({ visible: true });
  const tries = async () => (await control.calls('prepay')).length;
  /** Some ways lead over the page of the unpaid booking, where the method stays as it is. */
  const payAgain = async (button: string) => {
    const before = await tries();
    await tap(button);
    const repay = page.getByTestId('btnRepayTask').filter({ visible: true });
    // What is still good shows again, and nothing is begun.
    const isShown = () => page.getByTestId(screen).filter({ visible: true }).isVisible();
    while ((await tries()) === before && !(await isShown())) {
      // The page may be gone before the press arrives.
      await repay.click({ timeout: 500 }).catch(() => {});
      await page.waitForTimeout(200);
    }
    await shows();
  };
  await tap('choosePaymentMethod');
  await choose(walk);
  await tap('btnSubmitPostTask');
  // Some countries ask once more.
  const agree = page.getByRole('button', { name: /^(Agree and book|Book now)$/ });
  await agree.or(page.getByTestId(screen)).first().waitFor();
  if (await agree.isVisible()) await agree.click();
  await shows();
  const begun = await control.calls('prepay');
  const taskId = String(begun.at(-1)?.body.taskId);
  const status = async () => (await control.send<{ status: string }>('tasks', { _id: taskId })).status;

  await control.send('payments', { taskId, outcome: 'failed' });
  await dialog
    .getByText(/payment failed|didn’t go through/i)
    .first()
    .waitFor();
  assert.equal(await status(), 'NEW');
  await payAgain('btnPayAgain');
  await dialog.waitFor({ state: 'hidden' });

  await leave(walk);
  await page.getByTestId('btnRepay').waitFor();
  assert.equal(await status(), 'NEW');
  await payAgain('btnRepay');

  if (pay) await pay(walk);
  else await control.send('payments', { taskId, outcome: 'paid' });
  await dialog.getByText('Paid!').waitFor();
  assert.equal(await status(), 'POSTED');
  // The second way by which the app hears of it has come by now, and says nothing.
  await page.waitForTimeout(800);
  await dialog.getByRole('button').last().click();
  await page.getByText('Finding a tasker').filter({ visible: true }).first().waitFor();
  await dialog.waitFor({ state: 'hidden' });
  assert.equal(await bookings(), before + 1);
}

async function bookAgain(walk: Walk): Promise<void> {
  await walk.tap('Tab_Home');
  await toConfirm(walk, 2);
  // Turned down, it rests for one booking.
  await declineOffer(walk);
}

journey('paying in another app, and with a drawn code', async (walk) => {
  await begin(walk, 'VN');
  await toConfirm(walk);
  await declineOffer(walk);
  await payFor(walk, {
    choose: taps('paymentMethodMoMo'),
    screen: 'paymentConfirmedAppToApp',
    leave: taps('btnCancelToPay'),
    async pay({ page, tap }) {
      const opened = page.context().waitForEvent('page');
      await tap('btnContinueToPay');
      const provider = await opened;
      await provider.getByRole('button', { name: 'Pay' }).click();
      await provider.getByText('Go back to the app').waitFor();
      await provider.close();
    },
  });

  await bookAgain(walk);
  await payFor(walk, {
    choose: taps('paymentMethodVietQR'),
    screen: 'payWithQRCodeString',
    async leave({ page, tap }) {
      // A bank's app on this phone reads the code from the photos.
      const saved = page.waitForEvent('download');
      await tap('btnSaveQRCode');
      assert.equal((await saved).suggestedFilename(), 'vindaro.png');
      await tap('btnActionAlert0');
      await tap('btnBack');
      await page.getByText('You haven’t paid yet').waitFor();
      await tap('btnActionAlert0');
    },
  });
});

journey('paying with a code to scan, and on a web page', async (walk) => {
  await begin(walk, 'TH');
  await toConfirm(walk);
  await declineOffer(walk);
  await payFor(walk, { choose: taps('paymentMethodPromptPay'), screen: 'payWithQRCode', leave: taps('btnBack') });

  await bookAgain(walk);
  await payFor(walk, {
    async choose({ tap, fill }) {
      await tap('integrateTrueMoney');
      await fill('phoneNumber', '0871000555');
      await tap('btnSubmit');
    },
    screen: 'paymentWebView',
    leave: taps('btnBack'),
    pay: ({ page }) => page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click(),
  });
});

journey('paying into a virtual account', async (walk) => {
  await begin(walk, 'ID');
  await toConfirm(walk);
  await payFor(walk, { choose: taps('virtualAccount_bca'), screen: 'bankTransferInfo', leave: taps('btnBack') });
  // Once after the booking, once after the refusal: whoever looks the number up again gets the same one.
  assert.equal((await walk.control.calls('prepay')).length, 2);
});

journey('paying on a bank’s page', async (walk) => {
  const { page, control, tap, fill } = walk;
  await begin(walk, 'VN', { wallet: 50_000 });
  const balance = async () => (await page.getByTestId('walletBalance').filter({ visible: true }).innerText()).trim();
  const toPage = async () => {
    await tap('btnTopUp');
    await fill('inputTopUp', '300');
    await tap('chooseListPayment');
    await tap('paymentMethodBankTransfer');
    await tap('bank_Vietcombank');
    await tap('btnSubmitTopUp');
    await page.getByTestId('paymentWebView').waitFor();
  };
  const decide = (name: string) => page.frameLocator('iframe').getByRole('button', { name }).click();

  await tap('FMainAccount');
  await toPage();
  await decide('Refuse');
  await page
    .getByText(/payment didn’t go through|Payment failed/)
    .first()
    .waitFor();
  await tap('btnActionAlert0');
  // The form is as it was.
  await tap('btnSubmitTopUp');
  await page.getByTestId('paymentWebView').waitFor();
  await tap('btnBack');
  await page.getByTestId('topUp').waitFor();
  await tap('btnBack');
  assert.match(await balance(), /^50,000/);

  await toPage();
  await decide('Pay');
  await page.getByText('money is in your zuPay wallet').waitFor();
  await tap('btnActionAlert0');
  await page.getByTestId('walletBalance').filter({ hasText: '350,000', visible: true }).waitFor();
  assert.equal((await control.calls('top-up-credit')).length, 3);
});

journey('promotion codes', async (walk) => {
  const { page, control, tap } = walk;
  await begin(walk, 'VN');
  // One code is for the next seven days: tomorrow is the sixth of them.
  await control.send('world', { now: new Date(Date.now() - 5 * 86_400_000).toISOString() });
  await toConfirm(walk);
  await page.getByTestId('paymentPromotion').waitFor();
  // Whoever leaves without an answer is asked again.
  await page.reload();
  await toConfirm(walk);
  await declineOffer(walk);

  // The customer's own way to pay stays, whatever else changes.
  await tap('choosePaymentMethod');
  await tap('paymentMethodMoMo');
  await page.waitForTimeout(500);
  await page.reload();
  await toConfirm(walk);
  const ownWay = page.getByTestId('choosePaymentMethod').filter({ hasText: 'MoMo', visible: true });
  await ownWay.waitFor();

  const shown = async () => (await page.getByTestId('price').filter({ visible: true }).innerText()).replace(/\D/g, '');
  const full = Number(await shown());
  const costs = (price: number) =>
    page
      .getByTestId('price')
      .filter({ hasText: price.toLocaleString('en'), visible: true })
      .waitFor();
  const use = async (code: string) => {
    await tap('promotionCode');
    await tap(`promotion_${code}`);
    await page.getByTestId('txtPromotionCode').filter({ hasText: code }).waitFor();
  };

  await use('SOON20');
  await costs(full * 0.8);

  // Too late for the code: it stays, but does not count. That is said once, and asked before anything is booked.
  await tap('btnBack');
  await tap('weekdays_6');
  await page.getByRole('dialog').getByText('This promo code is for bookings').waitFor();
  await tap('btnActionAlert0');
  await tap('btnNextStep3');
  await costs(full);
  await page.getByTestId('codeProblem').waitFor();
  // What was declined is not offered again for the same booking.
  assert.equal(await page.getByTestId('paymentPromotion').count(), 0);
  await tap('btnSubmitPostTask');
  await page.getByRole('button', { name: 'Book without the code' }).waitFor();
  await tap('btnActionAlert0');

  await use('HELLO10');
  await costs(full * 0.9);
  await tap('removePromotion');
  await costs(full);
  await use('HELLO10');
  await costs(full * 0.9);
  await tap('btnSubmitPostTask');
  await page
    .getByTestId('paymentConfirmedAppToApp')
    .getByText((full * 0.9).toLocaleString('en'))
    .waitFor();

  const [call] = (await control.calls('home-cleaning')).filter(({ path }) => path.includes('booking'));
  const request = call?.body as unknown as BookingRequest;
  assert.deepEqual([request.promotion, request.payment.method], [{ code: 'HELLO10' }, 'MOMO']);
});
