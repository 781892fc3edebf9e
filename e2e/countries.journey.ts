/*
 * Walks through the app in several countries: starting in each, moving an account from one to
 * another, and using bookings and debts of one country while the app stands in another. The
 * country a call went to is read from its path, such as `api-asker-vn`, and on screen from the
 * currency of the wallet. `choose` makes the change from the settings screen but does not wait for
 * its outcome, since that differs: a dialog on failure, another currency or new settings on
 * success.
 */
import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { enter, home, openTask, signIn, until } from './steps.ts';

const PHONE = '0987000222';
const PASSWORD = 'Huy12345';

const tile = ({ page }: Walk, name: string) =>
  page.getByTestId('homeServiceCLEANING').filter({ hasText: name }).waitFor();

/** From the settings screen, through the warning. */
async function choose({ page, tap }: Walk, isoCode: string): Promise<void> {
  await tap('txtCountrySelected');
  await tap(`btn${isoCode}`);
  await page.getByText('Vindaro restarts').waitFor();
  await tap('btnActionAlert1');
}

journey('first start', async (walk) => {
  const { page, control, address } = walk;
  for (const [isoCode, path] of Object.entries({ VN: 'vn', TH: 'th', ID: 'indo', MY: 'my' })) {
    await enter(walk, isoCode);
    await tile(walk, 'Home cleaning');
    const settings = await control.calls('get-all-settings');
    // Sets fold repeated calls into one. A call to another country's path, or one with another
    // status, adds a member and fails the check, and so does having no call at all.
    assert.deepEqual(
      new Set(settings.map((call) => `${call.path} ${call.status}`)),
      new Set([`v5/api-asker-${path}/get-all-settings-without-login 200`]),
    );

    await page.waitForTimeout(500);
    await page.reload();
    await tile(walk, 'Home cleaning');
    // After the reload the app is at home at once, without the country being chosen again.
    assert.equal((await walk.screen()).name, 'Tab_Home');

    // A phone that has never seen the app.
    await control.send('reset');
    // Storage belongs to the origin, so it can be cleared from the icon's address, where no app is
    // running that could write to it again.
    await page.goto(`${address}/favicon.ico`);
    await page.evaluate(() => localStorage.clear());
    await page.goto(address);
  }

  // A guest moves on without an account.
  await enter(walk, 'VN');
  await walk.tap('Tab_Account');
  await walk.tap('menuSetting');
  await choose(walk, 'ID');
  const settings = () => control.calls('indo/get-all-settings');
  // The tile reads the same in both countries; the call to the Indonesian path is what shows that
  // the change has happened.
  await until(async () => (await settings()).length);
  await tile(walk, 'Home cleaning');
  assert.deepEqual(new Set((await settings()).map(({ status }) => status)), new Set([200]));
});

journey('change of country', async (walk) => {
  const { page, control, tap } = walk;
  await control.send('customers', { isoCode: 'VN', phone: PHONE, password: PASSWORD, name: 'Huy' });
  const shown = () => page.getByTestId('txtCountrySelected').innerText();
  // Taken from the latest call to that path, or undefined if there was none.
  const tokenOf = async (path: string) => (await control.calls(path)).at(-1)?.headers.authorization;

  await enter(walk, 'VN');
  await signIn(walk, PHONE, PASSWORD);
  await tap('Tab_Account');
  await tap('menuSetting');

  // Neither a country out of reach nor an account that cannot move changes anything.
  for (const path of ['env-th/get-asker-env', 'update-user-country']) {
    await control.send('answers', { path, status: 500, body: { error: { code: 'ERROR' } } });
    await choose(walk, 'TH');
    await page.getByRole('dialog', { name: 'That didn’t work' }).getByRole('button').click();
    assert.match(await shown(), /Vietnam/);
  }
  // Two attempts, but one call: when the new country's environment cannot be had, the account is
  // not asked to move. Only the second attempt gets that far and is refused there.
  assert.equal((await control.calls('update-user-country')).length, 1);
  const former = await tokenOf('vn/get-user');
  await page.reload();
  await page.getByTestId('FMainAccount').filter({ hasText: '₫' }).waitFor();
  // The reload asks for the user anew, and with the same token: the failed attempts have not cost
  // the session.
  assert.equal(await tokenOf('vn/get-user'), former);

  // Once the account has moved the app follows, whatever else fails.
  await tap('Tab_Account');
  await tap('menuSetting');
  // Fails after the account has moved, so the app has to show the new currency in spite of it.
  await control.send('answers', { path: 'get-user', status: 500, body: { error: { code: 'ERROR' } } });
  await choose(walk, 'TH');
  await page.getByTestId('FMainAccount').filter({ hasText: '฿' }).waitFor();
  assert.notEqual(await tokenOf('th/get-user'), former);
  // The failures planted so far answer 500, so a 401 or 403 here would be a real refusal along the
  // way.
  const refused = (await control.calls('')).filter(({ status }) => status === 401 || status === 403);
  assert.deepEqual(refused, []);

  // The session dies: one word about it, and the app goes on in the same country and language.
  await tap('Tab_Account');
  await tap('menuSetting');
  await page.getByTestId('chooseLanguageHeaderButton').filter({ hasText: 'Language' }).click();
  // A language that is not the country's own, so that keeping the one cannot pass for keeping the
  // other.
  await page.getByRole('radio', { name: 'Bahasa Indonesia' }).click();
  await page.getByTestId('headerTitle').filter({ hasText: 'Pengaturan' }).waitFor();
  await page.waitForTimeout(500);
  // Two calls are refused, but one message is to appear. The pause after closing it gives a second
  // one time to show before the count.
  await control.send('answers', { path: 'get-all-settings', status: 401, body: { code: 'UNAUTHORIZED' }, times: 2 });
  await page.reload();
  await tap('unauthorizeCloseBtn');
  await page.getByTestId('homeHeaderBtnLogin').waitFor();
  await page.waitForTimeout(2500);
  assert.equal(await page.getByTestId('unauthorizeCloseBtn').filter({ visible: true }).count(), 0);
  await tap('Tab_Account');
  await tap('menuSetting');
  assert.match(await shown(), /Thailand/);
  assert.equal(await page.getByTestId('btnLogout').count(), 0);
});

journey('bookings and debts of another country', async (walk) => {
  const { page, control, tap } = walk;
  const see = (testID: string, text: string | RegExp) =>
    page.getByTestId(testID).filter({ hasText: text, visible: true }).first().waitFor();
  const write = (en: string) => ({ en, vi: en, th: en, id: en, ms: en, ko: en });
  const owed = { serviceText: write('Home cleaning'), taskInfo: { address: home.address }, createdAt: new Date() };
  const { _id: customerId } = await control.send<{ _id: string }>('customers', {
    isoCode: 'VN',
    phone: PHONE,
    password: PASSWORD,
    name: 'Huy',
    language: 'en',
    locations: [home],
    wallet: 700_000,
  });
  await control.send('world', { live: false });
  const taskPlace = { country: home.country, city: home.city, district: home.district };
  const put = (task: object) =>
    control.send<{ _id: string }>('tasks', { customerId, taskPlace, serviceName: 'CLEANING', duration: 3, ...task });
  // Rounds down to midnight UTC and adds 7 hours, which is 14:00 in Vietnam. From 10:00 there,
  // `inDays(3)` gives 14:00 three days later, whatever the minute of the start.
  const inDays = (days: number) => new Date(Math.floor(Date.now() / 86_400_000 + days) * 86_400_000 + 7 * 3_600_000);
  const paid = { payment: { method: 'CREDIT' } };
  const { _id: booked } = await put({ status: 'CONFIRMED', date: inDays(3), ...paid });
  const say = (message: string) => control.send('messages', { taskId: booked, from: 'TASKER', message });
  await say('Your bell is broken.');
  await enter(walk, 'VN');
  await signIn(walk, PHONE, PASSWORD);
  await tap('Tab_Account');
  await tap('menuSetting');
  await choose(walk, 'TH');
  await page.getByTestId('FMainAccount').filter({ hasText: '฿' }).waitFor();

  // Whoever stands at the door there is heard and answered.
  await tap('Tab_Notification');
  await tap('boxChat_0');
  await page.getByText('Your bell is broken.').waitFor();
  // Tells how many connections the Vietnamese chat server holds. Waiting for one makes sure that
  // "Hello?" is sent to an open chat and does not just come with the messages loaded at the start.
  const listening = () => control.send<{ sockets: number }>('socket', { path: 'v5/chat-server-vn', message: {} });
  await until(async () => (await listening()).sockets);
  await say('Hello?');
  await page.getByText('Hello?', { exact: true }).waitFor();
  await walk.fill('chatInput', 'My son opens.');
  await tap('btnSendMessage');
  await until(async () => (await control.calls('api-asker-vn/send-chat-message')).some(({ status }) => status === 200));
  await tap('header-back');

  // Longer, at the price there, from the wallet there; then cancelled, in the same money.
  await openTask(walk, customerId, booked);
  await tap('btnEditTask');
  await tap('btnGoToUpdateDateTime');
  await tap('chooseDuration-4');
  await see('newCost', '320,000\u00a0₫');
  await tap('btnUpdateTask');
  // 320,000 for 4 hours less these 80,000 leaves 240,000 for the 3 hours booked.
  await see('priceDifference', '80,000\u00a0₫ more is taken from zuPay');
  await tap('btnActionAlert0');
  await tap('btnBack');
  await tap('btnEditTask');
  await tap('cancelTask');
  await tap('btnConfirmCancel');
  await page.getByText(/: 20,000.₫/).waitFor();
  await tap('btnOKCancelTask');
  await tap('ASKER_BUSY');
  await see('cancelPolicy', /costs 20,000.₫/);
  await tap('btnConfirmCancelTask');
  // Refund and fee, 220,000 and 20,000, add up to 240,000, the price of the 3 hours. The dot in
  // the pattern also matches a non-breaking space before the sign.
  await page.getByText(/Refund: 220,000.₫/).waitFor();
  await tap('btnActionAlert0');

  // A debt is paid by the ways of its country.
  const debt = { ...owed, _id: 'debt', cost: 240_000, currency: 'VND' };
  // The account now belongs to Thailand while its debt is in VND, so the way to pay has to follow
  // the debt. The reload after it makes the app fetch the account anew.
  await control.send('customers', { isoCode: 'TH', countryCode: '+84', phone: PHONE, debts: [debt] });
  await page.reload();
  await see('outstandingCost', '240,000');
  await tap('chooseListPayment');
  await tap('paymentMethodMoMo');
  await tap('btnRepay');
  await until(async () => (await control.calls('v5/payment/recharge-payment')).some(({ status }) => status === 200));
});
