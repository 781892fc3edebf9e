import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, joinCommunity, signIn } from './steps.ts';

/** Photos of one colour each, as a phone's album has them. */
const photos = ['FF8228', '1BB55C', '3E4989', 'DD617D'].map((color) => ({
  name: `${color}.svg`,
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="80" height="60"><rect width="80" height="60" fill="#${color}"/></svg>`,
  ),
}));

journey('community', async (walk) => {
  const { page, control, tap, fill } = walk;
  const shown = (testID: string) => page.getByTestId(testID).filter({ visible: true });
  const see = (testID: string) => shown(testID).first().waitFor();
  const post = (text: string) => page.locator('[data-testid^="post_"]').filter({ visible: true, hasText: text });
  page.on('filechooser', (chooser) => void chooser.setFiles(photos));
  const write = async (text: string) => {
    await tap('btnWritePost');
    await fill('inputPost', text);
    await tap('btnAddHashtag');
    await tap('pick_homes');
    await tap('btnConfirmHashtags');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  await control.send('world', { live: false });
  await enter(walk);
  await signIn(walk, '0912345678', 'Vindaro123');
  const customerId = 'vn-customer-1';
  await control.send('community/member', { customerId, isMember: false });

  // Whoever turns round at the door is back where they came from.
  await tap('Tab_Activity');
  await tap('TabCommunity');
  await see('btnNextIntro');
  await tap('header-back');
  await see('btnTaskHistory');

  // A newcomer says what they like to read, accepts the rules, and is a member.
  await tap('TabCommunity');
  await joinCommunity(walk);
  await see('btnWritePost');
  assert.deepEqual((await control.calls('insert-user'))[0]?.body, { favouriteTagIds: ['homes'] });

  // The line is cut while a post with photos is on its way, and another one is written meanwhile.
  await write('Every jar has a name now.');
  await tap('btnPhotos');
  await see('photo_3');
  await tap('btnTheme');
  await page.context().setOffline(true);
  await tap('btnSendPost');
  await see('btnSendAgain');
  await write('It took one rainy Sunday.');
  await tap('btnSendPost');
  await post('It took one rainy Sunday.').getByTestId('btnSendAgain').waitFor();
  await page.context().setOffline(false);
  for (const text of ['Every jar has a name now.', 'It took one rainy Sunday.']) {
    await post(text).getByTestId('btnSendAgain').click();
    // Nothing lies over it any more: it has arrived.
    await post(text).getByRole('status').waitFor({ state: 'detached' });
  }
  const arrived = (await control.calls('create-post')).filter(({ status }) => status === 200);
  assert.deepEqual(
    arrived.map(({ body }) => [body.content, (body.images as unknown[]).length, Boolean(body.postTheme)]),
    [
      ['Every jar has a name now.', 4, true],
      ['It took one rainy Sunday.', 0, false],
    ],
  );

  // Somebody likes and answers the latest one; the news leads there.
  await control.send('community/deeds', { customerId, by: 'vn-vindaro', like: true, comment: 'Wonderful!' });
  await tap('btnNotifications');
  await page.getByRole('button', { name: 'Vindaro commented on your post.' }).click();
  await page.getByText('Wonderful!').filter({ visible: true }).waitFor();
  await fill('inputComment', 'Thank you!');
  await tap('btnSendComment');
  await page.getByText('Thank you!').filter({ visible: true }).waitFor();

  // It is changed, and then it goes, with its page.
  await tap('btnOptions');
  await tap('option_edit');
  await fill('inputPost', 'It took two rainy Sundays.');
  await tap('btnSendPost');
  await page.getByText('It took two rainy Sundays.').filter({ visible: true }).first().waitFor();
  await tap('btnOptions');
  await tap('option_delete');
  await tap('btnDeletePost');
  await tap('btnBack');
  await see('btnWritePost');
  await post('It took two rainy Sundays.').waitFor({ state: 'detached' });
  assert.equal(await post('Every jar has a name now.').count(), 1);

  // Further down, a post is opened and left again: the feed stands where it was, and has not drawn all its rows meanwhile.
  const rows = page.locator('[data-testid^="post_"]');
  await post('Every jar has a name now.').hover();
  for (let turn = 0; turn < 15; turn++) {
    await page.mouse.wheel(0, 3000);
    await page.waitForTimeout(150);
  }
  const middle = () =>
    page.evaluate(() => {
      const row = document.elementFromPoint(195, 400)?.closest<HTMLElement>('[data-testid^="post_"]');
      return [row?.dataset.testid, Math.round(row?.getBoundingClientRect().top ?? 0)];
    });
  // At once after the last movement, which the browser has not told of yet.
  await shown('listNewsFeed').evaluate((list) => list.scrollBy(0, 60));
  const place = await middle();
  // A photo would open by itself.
  const [x, y] = await page.evaluate(() => {
    const words = [...document.querySelectorAll('[data-testid="postBody"]')].map((one) => one.getBoundingClientRect());
    const { left = 0, top = 0 } = words.find((one) => one.top > 160 && one.bottom < 760) ?? {};
    return [left + 30, top + 10] as const;
  });
  await page.mouse.click(x, y);
  await see('postPage');
  await page.waitForTimeout(500);
  assert.ok((await rows.count()) < 40);
  await tap('btnBack');
  await see('newsFeed');
  assert.deepEqual(await middle(), place);

  // So it does after a look at another tab; its own leads up.
  await tap('Tab_Home');
  await see('homeServiceCLEANING');
  await tap('TabCommunity');
  await see('newsFeed');
  await page.waitForTimeout(500);
  assert.deepEqual(await middle(), place);
  await tap('TabCommunity');
  await see('btnWritePost');
});
