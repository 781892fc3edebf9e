/*
 * One customer shares an invitation, a friend signs up through it on the same device, and both
 * find a reward. Each stage feeds the next: the copied message yields the link, the link fills in
 * the code at sign-up, and the friend's finished booking must exist before the sender signs in
 * again to look.
 */
import assert from 'node:assert/strict';
import type { Task } from '../backend/records.ts';
import { journey } from './harness.ts';
import { enter, logOut, signIn } from './steps.ts';

const LINH = { isoCode: 'VN', phone: '0987000777', password: 'Linh1234', name: 'Linh', referralCode: 'LINH27' };
const PASSWORD = 'Khoa1234';

journey(
  'a shared invitation brings a gift to the friend, and one to who has sent it',
  async (walk) => {
    const { page, control, tap, fill } = walk;
    await control.send('customers', LINH);
    await control.send('world', { live: false });
    await enter(walk);
    await signIn(walk, LINH.phone, LINH.password);
    await tap('Tab_Account');
    await tap('menuShareMyFriends');
    await page.getByTestId('referralCode').filter({ hasText: 'LINH27' }).waitFor();
    await tap('btnShareReferral');
    // Copying takes a moment, so the clipboard is read for good only once the code is in it.
    await page.waitForFunction(async () => (await navigator.clipboard.readText()).includes('LINH27'));
    await page.getByText('Copied. Paste it').waitFor();
    const message = await page.evaluate(() => navigator.clipboard.readText());
    assert.match(message, /LINH27 .*50,000\s₫/);
    // The link is expected on the last line of the message; text added below it would be opened
    // instead.
    const link = message.split('\n').at(-1);
    await tap('btnBack');
    await logOut(walk);

    await page.getByTestId('homeHeaderBtnLogin').waitFor();
    await control.send('link', { url: link });
    await fill('signUpName', 'Khoa');
    await fill('signUpPhone', '0987000778');
    assert.equal(await page.getByTestId('signUpReferralCode').inputValue(), 'LINH27');
    await tap('checkboxPolicy');
    await tap('btnSignup');
    await page.getByTestId('inputOTP').waitFor();
    // Takes the first text message of the whole journey, so no earlier step may cause one.
    const [sms] = await control.calls('sms');
    await fill('inputOTP', String(sms?.body.code));
    await fill('inputPassword', PASSWORD);
    await tap('btnSetPassword');
    await page.getByTestId('txtHello').filter({ hasText: 'Khoa' }).waitFor();
    await tap('Tab_Account');
    await tap('menuMyRewards');
    await page.getByTestId('myReward_0').waitFor();
    await tap('btnBack');
    await logOut(walk);

    // Khoa's first booking is done: it thanks Linh.
    const customerId = (await control.calls('')).findLast(({ body }) => body.userId)?.body.userId;
    // The id comes from the latest call that carries a user, so it must be read before the sender
    // signs in again.
    const task = await control.send<Task>('tasks', { customerId, serviceName: 'CLEANING' });
    await control.send('tasks', { _id: task._id, status: 'DONE' });
    await signIn(walk, LINH.phone, LINH.password);
    await tap('Tab_Account');
    await tap('menuMyRewards');
    await page.getByTestId('myReward_0').waitFor();
    await tap('btnBack');
    await tap('menuShareMyFriends');
    // The wheel scrolls what lies under the pointer, hence the hover first.
    await page.getByTestId('referralGifts').hover();
    await page.mouse.wheel(0, 5000);
    await page.getByTestId('friend_0').filter({ hasText: '0778' }).getByLabel('Has booked').waitFor();
  },
  { permissions: ['clipboard-read', 'clipboard-write'] },
);
