import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { askProvider, choose, enter, findPlace, joinWith, logOut } from './steps.ts';

const hello = ({ page }: Walk, name: string) => page.getByTestId('txtHello').filter({ hasText: name }).waitFor();

/** The phone that every account has, and the code that proves it. */
async function provePhone({ page, control, tap, fill }: Walk, phone: string) {
  await fill('socialSignUpPhone', phone);
  await tap('btnSocialSignUp');
  await page.getByTestId('inputOTP').waitFor();
  await fill('inputOTP', String((await control.calls('sms')).at(-1)?.body.code));
}

journey('social', async (walk) => {
  const { page, control, tap } = walk;
  await enter(walk);
  const ask = async (...way: [provider: string, act: Parameters<typeof askProvider>[2]]) => {
    await tap('homeHeaderBtnLogin');
    await askProvider(walk, ...way);
  };

  // Who thinks better of it reads nothing; a refusal and a locked account are told.
  await ask('google', choose('Cancel'));
  await ask('apple', (window) => window.close());
  await ask('facebook', choose('Let it fail'));
  await page.getByText('Try again in a moment').waitFor();
  await tap('btnActionAlert0');
  await ask('google', choose('Hồ Tấn Lộc'));
  await page.getByText('This account is locked').waitFor();
  await tap('btnActionAlert0');

  for (const [index, provider] of ['google', 'facebook', 'apple'].entries()) {
    const name = `Mai ${provider}`;
    await ask(provider, joinWith(name));
    await provePhone(walk, `098765432${index}`);
    await hello(walk, provider);
    assert.equal((await walk.screen()).name, 'Tab_Home');
    await logOut(walk);
    await ask(provider, choose(name));
    await hello(walk, provider);
    await logOut(walk);
  }

  // A guest who joins at the last step of a booking has booked.
  await tap('homeServiceCLEANING');
  await page.getByRole('button', { name: 'Start now' }).click();
  await findPlace(walk);
  await tap('chooseServies-0');
  await tap('btnNextStep2');
  await tap('weekdays_1');
  await tap('btnNextStep3');
  await tap('btnSubmitPostTask');
  await askProvider(walk, 'google', joinWith('Lan'));
  await provePhone(walk, '0987654329');
  await page.getByText('It’s booked').waitFor();

  // The reports of what has failed carry no token; each begins like this.
  const reports = JSON.stringify(await control.calls('reports'));
  assert.match(reports, /error-login/);
  assert.doesNotMatch(reports, /eyJ/);
});
