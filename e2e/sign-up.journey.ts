import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { findPlace, logOut } from './steps.ts';

const PHONE = '0987654321';
const PASSWORD = 'Mai12345';

const helloMai = ({ page }: Walk) => page.getByTestId('txtHello').filter({ hasText: 'Hello Trần Mai' }).waitFor();

journey('sign-up', async (walk) => {
  const { page, control, tap, fill } = walk;
  await tap('landingPageCountryBtn-VN');
  await tap('landingPageNextBtn');
  await tap('introPageBtn');

  // A new customer on a bad line, who has a booking ready and leaves the app to look for the code.
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  await tap('homeServiceCLEANING');
  await page.getByRole('button', { name: 'Start now' }).click();
  await findPlace(walk);
  await tap('chooseServies-0');
  await tap('btnNextStep2');
  await tap('weekdays_2');
  await tap('btnNextStep3');
  const chosen = await page.getByTestId('onService').innerText();
  await tap('btnSubmitPostTask');
  await tap('ModalBtnSignUp');
  await page.getByTestId('signUpName').waitFor();
  // The phone ends the app while she looks up her e-mail address.
  await page.waitForTimeout(500);
  await page.reload();
  await tap('homeHeaderBtnLogin');
  await tap('ModalBtnSignUp');
  await fill('signUpName', 'Trần Mai');
  await fill('signUpEmail', 'mai@vindaro.example');
  await fill('signUpPhone', PHONE.replace('1', '2'));
  await tap('checkboxPolicy');
  await tap('btnSignup');
  // No code will come to a wrong number. All that was typed is there to be corrected.
  await tap('cancelVerify');
  await fill('signUpPhone', PHONE);
  await tap('btnSignup');
  await page.getByTestId('inputOTP').waitFor();
  await page.waitForTimeout(500);
  await page.reload();
  await page.getByText(`(+84) ${PHONE}`).waitFor();

  const message = (await control.calls('sms')).at(-1);
  const code = String(message?.body.code);
  await fill('inputOTP', code === '000000' ? '111111' : '000000');
  await tap('btnActionAlert0');
  await fill('inputOTP', code);
  await fill('inputPassword', PASSWORD);
  await tap('btnSetPassword');
  // The booking is as it was, and only has to be confirmed.
  assert.equal(await page.getByTestId('onService').innerText(), chosen);
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  await tap('postTaskSuccessHomeBtn');
  await helloMai(walk);

  const [proof] = await control.calls('set-password');
  assert.ok(proof?.body.activationToken);
  assert.doesNotMatch(JSON.stringify(await control.calls('')), new RegExp(PASSWORD));

  // Mai logs out; her password opens the account again.
  await logOut(walk);
  await tap('homeHeaderBtnLogin');
  await tap('modalBtnLogin');
  await fill('signInPhone', PHONE.slice(1));
  await fill('signInPassword', 'Mai54321');
  await tap('signInBtnLogin');
  await page.getByText('don’t match').waitFor();
  await tap('btnActionAlert0');
  await fill('signInPassword', PASSWORD);
  await tap('signInBtnLogin');
  await helloMai(walk);
  assert.equal((await walk.screen()).name, 'Tab_Home');
});
