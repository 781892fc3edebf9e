/*
 * Reads the inbox, the community and the deals once with a working line, then cuts the requests
 * under /api/, loads the app again and expects the same reading to succeed with the same number of
 * notices. The first reading has to come before the cut, as it leaves behind what the second one
 * shows. After the log-out, the browser's store is searched for the customer's id.
 */
import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, logOut, signIn } from './steps.ts';

const LETTER = {
  id: 'spring',
  // As iPhones get it.
  _id: 'spring',
  date: Math.floor(Date.now() / 1000) - 60,
  msg: { content: [{ title: { text: 'Spring is here' }, message: { text: 'Windows, too.' } }] },
};

journey('what was seen last is there after a restart without a line, until the log-out', async (walk) => {
  const { page, control, tap } = walk;
  const see = (testID: string | RegExp) => page.getByTestId(testID).filter({ visible: true }).first();
  const letter = page.getByText('Spring is here').filter({ visible: true });
  await control.send('letters', { letters: [LETTER] });
  await enter(walk);

  // Guests read it too.
  await tap('Tab_Notification');
  await tap('tabNotification');
  await letter.waitFor();
  await tap('Tab_Home');
  await signIn(walk, '0912345678', 'Vindaro123');
  // The inbox has a warranty to tell of.
  await tap('btnActionAlert0');

  /** Lists draw their rows in several steps. */
  const countNotices = async () => {
    const rows = page.getByTestId(/^notification_/);
    // Two equal counts half a second apart end the loop. Zero never does, so a list that is still
    // empty keeps it waiting.
    for (let before = 0; ; await page.waitForTimeout(500)) {
      const count = await rows.count();
      if (count > 0 && count === before) return count;
      before = count;
    }
  };
  const read = async () => {
    await tap('Tab_Notification');
    await tap('tabNotification');
    await letter.waitFor();
    const notices = await countNotices();
    await tap('TabCommunity');
    await see(/^post_/).waitFor();
    await tap('Tab_Home');
    await tap('seeMoreDeals');
    await see('seeMoreUserRewardFLASH_SALE').waitFor();
    return notices;
  };
  const notices = await read();
  assert.ok(notices > 1);

  // The engagement service has forgotten its message.
  await control.send('letters', { letters: [] });
  // Cut before the page loads, so that no early request slips through and fills the lists anew.
  await page.route('**/api/**', (route) => route.abort());
  await page.goto(walk.address);
  assert.equal(await read(), notices);

  await page.unroute('**/api/**');
  await tap('header-back');
  await logOut(walk);
  const kept = await page.evaluate(() => JSON.stringify(localStorage));
  // The store is searched as one string, so the id is found under whatever key it may lie.
  assert.ok(!kept.includes('vn-customer-1'));
});
