import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';

/** The customer leaves the app for a moment. */
const comeBack = ({ page }: Walk) =>
  page.evaluate(async () => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => state });
      Object.defineProperty(document, 'hidden', { configurable: true, get: () => state === 'hidden' });
      document.dispatchEvent(new Event('visibilitychange'));
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  });

journey('forced update and maintenance', async (walk) => {
  const { page, control, tap } = walk;
  const home = page.getByTestId('homeServiceCLEANING');
  const again = page.getByRole('button', { name: 'Try again' });
  const always = (path: string, body: object) => control.send('answers', { path, status: 200, body, times: 0 });

  await tap('landingPageCountryBtn-VN');
  await tap('landingPageNextBtn');
  await tap('introPageBtn');
  await home.waitFor();

  // An old version can do nothing but update, until the backend takes it again.
  const version = 'check-compare-version-app';
  await always(version, { isShow: true, isForce: true, link: 'https://vindaro.example/store' });
  await page.reload();
  await page.getByTestId('btnUpdateNow').waitFor();
  await home.waitFor({ state: 'detached' });
  await always(version, { isShow: false, isForce: false, link: '' });
  await comeBack(walk);
  await home.waitFor();

  // Maintenance covers everything, and ends by itself or when asked: the customer goes on where it began.
  await home.click();
  await page.getByTestId('btnBack').filter({ visible: true }).first().waitFor();
  const { name } = await walk.screen();
  await always('maintenance', { isAllSystem: true });
  await comeBack(walk);
  await again.waitFor();
  await again.click();
  await page.waitForTimeout(500);
  await again.waitFor();
  await always('maintenance', { isAllSystem: false });
  await again.click();
  await again.waitFor({ state: 'detached' });
  assert.equal((await walk.screen()).name, name);
});
