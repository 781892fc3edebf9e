import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { until } from './steps.ts';

const PHONE = '0987000111';
const PASSWORD = 'Lan12345';
const CODE = 'LAN2027';
/** Opened notifications wait a moment, so that the last of several wins. */
const ROUTED = 2_500;

const onScreen = ({ page }: Walk, name: string) =>
  page.waitForFunction(
    (wanted) => (globalThis as { __navigation?: { name: string } }).__navigation?.name === wanted,
    name,
  );

journey('outside', async (walk) => {
  const { page, control, tap, fill, address } = walk;
  const customer = { isoCode: 'VN', phone: PHONE, password: PASSWORD, name: 'Lê Lan', language: 'en', wallet: 50_000 };
  const { _id: customerId } = await control.send('customers', customer);
  const push = (data: object, opened = true) =>
    control.send('push', { customerId, title: 'Vindaro', body: 'News', data, opened });
  const tell = (value: number, data: object) =>
    control.send('socket', { path: 'v5/notification', message: { messageTo: [customerId], value, data } });

  // A friend's link opens a new installation, and later the app of a guest.
  await control.send('link', { url: `https://vindaro.example/app?referralCode=${CODE}` });
  await tap('landingPageCountryBtn-VN');
  await tap('landingPageNextBtn');
  await tap('introPageBtn');
  await page.getByTestId('homeHeaderBtnLogin').waitFor();
  await control.send('link', { url: 'https://vindaro.example/app?referralCode=%3Cscript%3E' });
  await control.send('link', { url: 'not a link' });
  await page.waitForTimeout(500);
  assert.equal((await walk.screen()).name, 'Tab_Home');
  await tap('homeHeaderBtnLogin');
  await tap('ModalBtnSignUp');
  assert.equal(await page.getByTestId('signUpReferralCode').inputValue(), CODE);
  await control.send('link', { url: 'vindaro://app?promotionCode=TET27' });
  await until(async () => (await page.getByTestId('signUpReferralCode').last().inputValue()) === 'TET27');

  await page.reload();
  await tap('homeHeaderBtnLogin');
  await tap('modalBtnLogin');
  await fill('signInPhone', PHONE.slice(1));
  await fill('signInPassword', PASSWORD);
  await tap('signInBtnLogin');
  await page.getByTestId('txtHello').filter({ hasText: 'Lan' }).waitFor();
  await until(async () => (await push({}, false)).devices === 1);

  // Pushes lead to the screens that they name, and nowhere when they are wrong.
  for (const navigateTo of ['Nowhere', 'VTCPayWebview']) {
    await push({ navigateTo });
    await page.waitForTimeout(ROUTED);
  }
  await push({ navigateTo: 'WebviewDetail', url: 'javascript:alert(1)' });
  await page.waitForTimeout(ROUTED);
  assert.equal((await walk.screen()).name, 'Tab_Home');
  await push({ navigateTo: 'IntroOfficeCleaning' });
  await push({ navigateTo: 'Setting' });
  await onScreen(walk, 'Setting');
  // Opened once: one step back is the home tab.
  await page.waitForTimeout(ROUTED);
  await tap('btnBack');
  await onScreen(walk, 'Tab_Home');

  // The next one is opened while no app runs. It leads on once.
  await page.goto('about:blank');
  await until(async () => (await push({ navigateTo: 'Setting' })).devices === 0);
  await page.goto(address);
  await onScreen(walk, 'Setting');
  await page.waitForTimeout(ROUTED);
  await tap('btnBack');
  await onScreen(walk, 'Tab_Home');
  await page.reload();
  await page.getByTestId('txtHello').waitFor();
  await page.waitForTimeout(ROUTED);
  assert.equal((await walk.screen()).name, 'Tab_Home');

  // News of the wallet come over the socket; those that make no sense pass by.
  const topUp = {
    title: { en: 'Money is in' },
    content: { en: 'Your zuPay has grown.' },
    topUpValue: 20_000,
    success: true,
  };
  await control.send('customers', { ...customer, wallet: 70_000 });
  await control.send('socket', { path: 'v5/notification', message: 'nonsense' });
  await control.send('socket', {
    path: 'v5/notification',
    message: { messageTo: ['somebody'], value: 29, data: topUp },
  });
  await until(async () => (await tell(29, topUp)).sockets);
  await page.getByText('Your zuPay has grown.').waitFor();
  await page.getByText('70,000').first().waitFor();
  await tap('btnActionAlert0');

  // What the socket would have told while it was down is there when it is back.
  await control.send('customers', { ...customer, wallet: 90_000 });
  await control.send('socket', { path: 'v5/notification', close: true });
  await page.getByText('90,000').filter({ visible: true }).first().waitFor();
  await until(async () => (await tell(34, { title: { en: 'Your tasker' }, content: { en: 'On the way' } })).sockets);
  await page.getByTestId('banner').filter({ hasText: 'On the way' }).waitFor();
});
