import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter } from './steps.ts';

const PAGE = `<button onclick="parent.postMessage('{}', '*')">Done</button>
  <script>try { parent.document.body.remove() } catch {}</script>`;

journey('pages of the web', async (walk) => {
  const { page, tap } = walk;
  await page.route('https://vindaro.example/**', (route) => route.fulfill({ contentType: 'text/html', body: PAGE }));
  await enter(walk);
  await tap('homeHeaderBtnLogin');
  await tap('ModalBtnSignUp');
  await page.getByText('Terms of use').click();
  const done = page.frameLocator('iframe').getByRole('button', { name: 'Done' });
  await done.waitFor();

  // Only the page itself is heard, and it cannot reach into the app.
  await page.evaluate(() => window.postMessage('{}', '*'));
  await page.waitForTimeout(300);
  assert.equal((await walk.screen()).name, 'WebviewDetail');
  await done.click();
  await page.getByTestId('webviewDetail').waitFor({ state: 'detached' });
  assert.equal((await walk.screen()).name, 'SignUp');
});

journey(
  'wide window',
  async ({ page }) => {
    const app = page.frameLocator('iframe');
    // A part of the app that can't be fetched comes with the next try.
    await page.route('**/Intro-*.js', (route) => route.abort(), { times: 1 });
    await app.getByTestId('landingPageCountryBtn-VN').click();
    await app.getByTestId('landingPageNextBtn').click();
    await app.getByRole('button', { name: 'Try again' }).click();
    await app.getByTestId('introPageBtn').click();
    // Keys and backend reach the app in its frame, which is as wide as a phone.
    await app.getByTestId('homeServiceCLEANING').waitFor();
    assert.equal(await app.locator('html').evaluate(() => window.innerWidth), 430);
  },
  { viewport: { width: 1280, height: 800 } },
);
