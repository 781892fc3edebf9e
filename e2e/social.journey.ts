import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, type Walk } from './harness.ts';

/** Opens a provider's window from the home tab and does something there. */
async function askProvider({ page, tap }: Walk, provider: string, act: (window: Page) => Promise<unknown>) {
  await tap('homeHeaderBtnLogin');
  const [window] = await Promise.all([page.waitForEvent('popup'), tap(`modalBtnSocial-${provider}`)]);
  await act(window);
  if (!window.isClosed()) await window.waitForEvent('close');
}

const choose = (name: string) => (window: Page) => window.getByRole('button', { name }).click();
const hello = ({ page }: Walk, name: string) => page.getByTestId('txtHello').filter({ hasText: name }).waitFor();

async function logOut({ tap, page }: Walk) {
  await tap('Tab_Account');
  await tap('menuSetting');
  await tap('btnLogout');
  await tap('btnActionAlert1');
  await page.getByTestId('homeHeaderBtnLogin').waitFor();
}

journey('social', async (walk) => {
  const { page, control, tap, fill } = walk;
  await tap('landingPageCountryBtn-VN');
  await tap('landingPageNextBtn');
  await tap('introPageBtn');

  // Who thinks better of it reads nothing; a refusal and a locked account are told.
  await askProvider(walk, 'google', choose('Cancel'));
  await askProvider(walk, 'apple', (window) => window.close());
  await askProvider(walk, 'facebook', choose('Let it fail'));
  await page.getByText('Try again in a moment').waitFor();
  await tap('btnActionAlert0');
  await askProvider(walk, 'google', choose('Hồ Tấn Lộc'));
  await page.getByText('This account is locked').waitFor();
  await tap('btnActionAlert0');

  for (const [index, provider] of ['google', 'facebook', 'apple'].entries()) {
    const name = `Mai ${provider}`;
    await askProvider(walk, provider, async (window) => {
      await window.getByLabel('Name').fill(name);
      await window.getByLabel('Email').fill(`mai@${provider}.example`);
      await choose('Continue')(window);
    });
    await fill('socialSignUpPhone', `098765432${index}`);
    await tap('btnSocialSignUp');
    await page.getByTestId('inputOTP').waitFor();
    const code = String((await control.calls('sms')).at(-1)?.body.code);
    await fill('inputOTP', code);
    await hello(walk, name);
    assert.equal((await walk.screen()).name, 'Tab_Home');

    await logOut(walk);
    await askProvider(walk, provider, choose(name));
    await hello(walk, name);
    await logOut(walk);
  }
  // The reports of what has failed carry no token; each begins like this.
  const reports = JSON.stringify(await control.calls('reports'));
  assert.match(reports, /error-login/);
  assert.doesNotMatch(reports, /eyJ/);
});
