import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { enter, signIn, until } from './steps.ts';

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
    assert.deepEqual(
      new Set(settings.map((call) => `${call.path} ${call.status}`)),
      new Set([`v5/api-asker-${path}/get-all-settings-without-login 200`]),
    );

    await page.waitForTimeout(500);
    await page.reload();
    await tile(walk, 'Home cleaning');
    assert.equal((await walk.screen()).name, 'Tab_Home');

    // A phone that has never seen the app.
    await control.send('reset');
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
  await until(async () => (await settings()).length);
  await tile(walk, 'Home cleaning');
  assert.deepEqual(new Set((await settings()).map(({ status }) => status)), new Set([200]));
});

journey('change of country', async (walk) => {
  const { page, control, tap } = walk;
  await control.send('customers', { isoCode: 'VN', phone: PHONE, password: PASSWORD, name: 'Huy' });
  const shown = () => page.getByTestId('txtCountrySelected').innerText();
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
  assert.equal((await control.calls('update-user-country')).length, 1);
  const former = await tokenOf('vn/get-user');
  await page.reload();
  await page.getByTestId('FMainAccount').filter({ hasText: '₫' }).waitFor();
  assert.equal(await tokenOf('vn/get-user'), former);

  // Once the account has moved the app follows, whatever else fails.
  await tap('Tab_Account');
  await tap('menuSetting');
  await control.send('answers', { path: 'get-user', status: 500, body: { error: { code: 'ERROR' } } });
  await choose(walk, 'TH');
  await page.getByTestId('FMainAccount').filter({ hasText: '฿' }).waitFor();
  assert.notEqual(await tokenOf('th/get-user'), former);
  const refused = (await control.calls('-th/')).filter(({ status }) => status === 401 || status === 403);
  assert.deepEqual(refused, []);

  // The session dies: one word about it, and the app goes on in the same country and language.
  await tap('Tab_Account');
  await tap('menuSetting');
  await page.getByTestId('chooseLanguageHeaderButton').filter({ hasText: 'Language' }).click();
  await page.getByRole('radio', { name: 'Bahasa Indonesia' }).click();
  await page.getByTestId('headerTitle').filter({ hasText: 'Pengaturan' }).waitFor();
  await page.waitForTimeout(500);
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
