/*
 * Walks one customer through the year end report, from having no way in to sharing the whole year.
 * The steps build on each other: the account tab first shows no banner, the remote config then
 * moves the closing time, and a reload brings up the invitation. The backend calls are counted
 * along the way, so a step that shares anything earlier changes the later counts.
 */
import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, signIn, until } from './steps.ts';

const TAM = { isoCode: 'VN', phone: '0987000847', password: 'Tam12345', name: 'Tam', language: 'en' };

journey('year end', async (walk) => {
  const { page, control, tap } = walk;
  await control.send('customers', TAM);
  await control.send('answers', {
    path: 'asker-year-end-report',
    merge: true,
    times: 9,
    body: { totalTaskDone: 23, totalTaskDuration: 112 },
  });
  // A slide counts as shown once it is not inert, so its mere presence in the page is not enough.
  const shows = (name: string) => page.locator(`[data-testid="slide_${name}"]:not([inert])`).waitFor();
  // The wait for the download begins before the tap, or a quick download would be over before
  // anyone listened.
  const share = (testID: string) => Promise.all([page.waitForEvent('download'), tap(testID)]);
  const shared = async () => (await control.calls('share-year-end-report')).length;

  // Past the time there is no way in.
  await enter(walk);
  await signIn(walk, TAM.phone, TAM.password);
  await tap('Tab_Account');
  await page.getByTestId('accountProfileHeader').waitFor();
  assert.equal(await page.getByTestId('yearEndBanner').count(), 0);
  assert.equal((await control.calls('asker-year-end-report')).length, 0);

  // With the time moved, the home tab invites at the next start.
  await control.send('remote-config', { YEAR_END_UNTIL: new Date(Date.now() + 864e5).toISOString() });
  await control.send('campaign', { isoCode: 'VN', kind: 'service' });
  await page.waitForTimeout(1500);
  // Listening starts before the page loads and is awaited further down, so an early answer is not
  // missed.
  const campaign = page.waitForResponse(/get-special-campaign/);
  await page.goto(walk.address);
  const closePopUp = page.getByRole('dialog').getByRole('button', { name: 'Close' });
  // A trial click waits until the button could be pressed but does not press it, so the invitation
  // stays open.
  await closePopUp.click({ trial: true });

  // A campaign that comes meanwhile waits for its turn.
  await campaign;
  await page.waitForTimeout(300);
  await tap('btnJoinYearEnd');
  await shows('Welcome');
  await tap('btnNextSlide');
  await shows('TotalTaskDone');
  await page.getByTestId('slide_TotalTaskDone').getByText('23', { exact: true }).waitFor();

  // Only sharing the whole year is told to the backend.
  await share('btnShareSlide');
  await tap('btnPreviousSlide');
  await shows('Welcome');
  // Seven steps from Welcome make Summary the eighth slide. The step back to Welcome above is what
  // makes the count right.
  for (const _ of [1, 2, 3, 4, 5, 6, 7]) await tap('btnNextSlide');
  await shows('Summary');
  assert.equal(await shared(), 0);
  await share('btnShareYear');
  // The download can come before the backend has noted the call, so the count is polled.
  await until(async () => (await shared()) === 1);

  await tap('btnCloseYear');
  await page.getByTestId('popupCampaignPrimaryBtn').waitFor();
  await closePopUp.click();
  await tap('Tab_Account');
  await tap('yearEndBanner');
  await shows('Welcome');
  assert.deepEqual((await walk.screen()).params, { entryPoint: 'Account' });
});
