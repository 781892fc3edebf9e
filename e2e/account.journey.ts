import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, signIn } from './steps.ts';

// A neighbour: nothing is booked that would keep the account.
const PHONE = '0938000001';
const PHOTO = {
  name: 'me.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
    'base64',
  ),
};

journey('account', async (walk) => {
  const { page, control, tap, fill } = walk;
  page.on('filechooser', (chooser) => void chooser.setFiles([PHOTO]));
  await enter(walk);
  await signIn(walk, PHONE, 'Vindaro123');

  // Another face, name and address; the address is confirmed by a mail.
  await tap('Tab_Account');
  await tap('accountProfileHeader');
  await tap('editAccount');
  await tap('btnChangeAvatar');
  await tap('btnActionAlert0');
  await fill('inputFullName', 'Mai Linh');
  await fill('inputEmail', 'mai@example.com');
  await page.waitForTimeout(1000);
  await tap('btnSaveAccount');
  await page.getByText('Mai Linh').filter({ visible: true }).first().waitFor();
  const [saved] = await control.calls('update-profile');
  assert.equal(saved?.body.email, 'mai@example.com');
  assert.match(String(saved?.body.avatar), /^http/);
  await tap('editAccount');
  await tap('btnVerifyEmail');
  assert.equal((await control.calls('emails')).length, 1);
  await tap('btnActionAlert0');
  await tap('btnBack');
  await tap('btnBack');

  await tap('btnFeedback');
  await tap('APP');
  await fill('textInputFeedback', 'Easy to find what I need.');
  await tap('btnSubmitFeedback');
  await page.getByText('Thank you!').waitFor();
  await tap('btnActionAlert0');

  // The account goes, and its owner reads so, though the answer gets lost. Nothing of theirs stays on the phone, and the
  // number is free again.
  await tap('menuDeleteAccount');
  await control.send('answers', { path: 'delete-account', drop: true, merge: true });
  await tap('nextDeleteAccount');
  await tap('deleteReason0');
  await tap('btnDeleteForGood');
  await page.getByText('Your account is deleted').waitFor();
  await tap('btnActionAlert0');
  await page.getByTestId('homeHeaderBtnLogin').waitFor();
  const kept = await page.evaluate(() => JSON.stringify(localStorage));
  assert.doesNotMatch(kept, /Mai Linh|mai@example|938000001/);
  await tap('homeHeaderBtnLogin');
  await tap('ModalBtnSignUp');
  await fill('signUpName', 'Mai Linh');
  await fill('signUpPhone', PHONE);
  await tap('checkboxPolicy');
  await tap('btnSignup');
  await page.getByTestId('inputOTP').waitFor();
});
