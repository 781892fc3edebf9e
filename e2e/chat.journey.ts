/*
 * Walks a signed-in customer through chats in a browser, in three journeys: reading a long talk,
 * sending and answering, and clearing chats and notifications away. `control` puts customers,
 * bookings and messages into the backend, plants failures for coming calls and tells afterwards
 * which calls arrived. The first two journeys start from `chatting`, which signs in but leaves the
 * chat closed until `open` is called. As `count()` takes what is there at that moment, a wait
 * often has to stand before it.
 */
import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import { journey, type Walk } from './harness.ts';
import { enter, home, openTask, signIn, until } from './steps.ts';

const MAI = {
  isoCode: 'VN',
  phone: '0987000801',
  password: 'Mai12345',
  name: 'Mai',
  locations: [home],
  language: 'en',
};

/** A customer whose cleaning somebody has accepted, in the chat about it. */
async function chatting(walk: Walk) {
  const { page, control, tap } = walk;
  // The order matters: the booking needs the customer's id, messages need the booking's, and
  // signing in needs the account.
  const { _id: customerId } = await control.send<{ _id: string }>('customers', MAI);
  const cleaning = { customerId, serviceName: 'CLEANING', status: 'CONFIRMED', duration: 3 };
  const { _id: taskId } = await control.send<{ _id: string }>('tasks', cleaning);
  const say = (message: string, from = 'TASKER') => control.send('messages', { taskId, from, message });
  await enter(walk);
  await signIn(walk, MAI.phone, MAI.password);
  // Left to the journey to call, so that messages can be put in, or the list of chats looked at,
  // beforehand.
  const open = async () => {
    await openTask(walk, customerId, taskId);
    await tap('btnChat');
    await page.getByTestId('chatInput').waitFor();
  };
  return { taskId, say, open };
}

journey('a long talk opens at its end and keeps its place while older messages join', async (walk) => {
  const { page, control } = walk;
  const { say, open } = await chatting(walk);
  // Every fourth message is longer (4 % 4 is 0, so the longer ending is taken). Rows thus differ
  // in height, and keeping the place cannot rest on one fixed height.
  for (let number = 1; number <= 130; number++) {
    await say(`No. ${number}${number % 4 ? '' : ', which takes more than one line to say and to read'}`);
  }
  await open();
  // The `\b` keeps No. 1 from matching No. 10 or No. 130 as well.
  const said = (number: number) => page.getByText(new RegExp(`^No\\. ${number}\\b`));
  await said(130).waitFor();

  /** Where the rows stand that show, by their ids. */
  const places = () =>
    page.getByTestId(/^message_/).evaluateAll((rows) =>
      rows.flatMap((row) => {
        // Only rows wholly between 160 and 780 pixels count; the others give an empty list, which
        // `flatMap` drops.
        const { top, bottom } = row.getBoundingClientRect();
        return top > 160 && bottom < 780 ? [[row.getAttribute('data-testid'), top] as const] : [];
      }),
    );
  // The wheel turns what lies under the pointer, so the pointer has to be over the talk first.
  await page.mouse.move(200, 450);
  // Each round scrolls up by 200 pixels, so a row seen at 300 has to be at 500 afterwards, give or
  // take 2, even if older messages have joined above it meanwhile. The loop ends once No. 1 is
  // drawn.
  while (!(await said(1).count())) {
    const before = new Map(await places());
    await page.mouse.wheel(0, -200);
    await page.waitForTimeout(150);
    // Rows that came into view in this round have no former place and are left out.
    const moves = (await places()).flatMap(([id, top]) => (before.has(id) ? [top - (before.get(id) ?? 0)] : []));
    // With no row to compare, the check of the distances below would pass on an empty list.
    assert.ok(moves.length > 0, 'What was being read has left the screen');
    // At the very top the way ends sooner.
    if (!(await said(1).count()))
      assert.deepEqual(
        moves.filter((move) => Math.abs(move - 200) > 2),
        [],
      );
  }
  assert.ok((await control.calls('load-more-messages')).length >= 6);
  // This counts rows in the document, on screen or not: of 130 messages read through, fewer than
  // 60 may be drawn.
  const rows = await page.getByTestId(/^message_/).count();
  assert.ok(rows < 60, `${rows} messages are drawn at once`);

  // Also where the last message is taller than the screen.
  await walk.tap('header-back');
  await say('Milk, eggs and rice\n'.repeat(60));
  await open();
  const endOf = (one: Locator) => one.evaluate((drawn) => drawn.getBoundingClientRect().bottom);
  // A smaller bottom edge is higher up, so the end of the message has to lie above the lower edge
  // of the input. Opened at its beginning, 60 lines would reach far below. It is asked repeatedly,
  // as the list may still be settling.
  await until(async () => (await endOf(page.getByText(/^Milk/))) < (await endOf(page.getByTestId('chatInput'))));
});

journey(
  'words that got lost are sent again, are translated, and a yes to one hour more changes the booking once',
  async (walk) => {
    const { page, control, tap, fill } = walk;
    const { taskId, say, open } = await chatting(walk);
    await tap('Tab_Notification');
    await page.getByTestId('boxChat_0').waitFor();
    // Said while the list is open and the chat is not, so that the badge has to appear on a list
    // already drawn.
    await say('Mình đến rồi.');
    await page.getByTestId('badge_0').waitFor();
    await open();
    // Planted before sending and for one call only: the first try fails, and the second goes
    // through.
    await control.send('answers', { path: 'send-chat-message', status: 500, times: 1 });
    await fill('chatInput', 'Could you do the balcony too?');
    await tap('btnSendMessage');
    await tap('btnSendAgain');
    await page.getByTestId('btnSendAgain').waitFor({ state: 'detached' });
    // The message sent again takes the place of the failed one; a second copy would make this 2.
    assert.equal(await page.getByText('Could you do the balcony too?').count(), 1);

    // The line breaks, and comes back by itself.
    await control.send('socket', { path: 'v5/chat-server-vn/connect', close: true });
    // Seeing the sign come before seeing it go proves that the break was noticed; waiting only for
    // its absence could pass too early.
    await page.getByTestId('chatConnecting').waitFor();
    await page.getByTestId('chatConnecting').waitFor({ state: 'detached' });
    await say('Được chứ.');
    await tap('btnTranslate_Được chứ.');
    await page.getByText('No problem.').waitFor();

    // The booking was made for 3 hours, so this asks for one more; the page of the booking has to
    // say 4 h in the end.
    await control.send('requests', { taskId, type: 'INCREASE_DURATION', duration: 4 });
    await tap('approveIncreaseDurationBtn');
    await tap('btnConfirmAnswer');
    await page.getByTestId('request_APPROVED').waitFor();
    assert.equal((await control.calls('asker-approve-request')).length, 1);
    await tap('chatTask');
    await page
      .getByText(/^4 h, /)
      .filter({ visible: true })
      .first()
      .waitFor();
  },
);

journey('chats are put away, a favourite is reminded, and notifications are read and emptied', async (walk) => {
  const { page, control, tap } = walk;
  const action = { hasLinks: true, links: [{ text: 'Book a cleaning', kv: { screenName: 'Tab_Activity' } }] };
  const letter = { title: { text: 'A clean start' }, message: { text: 'Begin the **new year** well.' }, action };
  // In seconds, and a minute ahead of now; further down this letter is expected in first place, as
  // `notification_0`.
  const date = Math.floor(Date.now() / 1000) + 60;
  await control.send('letters', { letters: [{ id: 'start', _id: 'start', date, msg: { content: [letter] } }] });
  await enter(walk);
  await signIn(walk, '0912345678', 'Vindaro123');
  await page.getByTestId('badgeTabMessage').waitFor();
  await tap('Tab_Notification');
  // A warranty is told of by itself, once.
  await tap('btnActionAlert0');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  const options = page.getByTestId(/^btnOptionsChat_/);
  // Kept before archiving, because `last()` is looked up anew at each use and would mean another
  // chat once this one is gone.
  const label = (await options.last().getAttribute('aria-label')) ?? '';
  await options.last().click();
  await tap('btnArchiveConversation');
  await tap('confirmArchiveConversationBtn');
  await page.getByLabel(label, { exact: true }).waitFor({ state: 'detached' });

  // Of the first favourite three bookings are known, two of them still to be answered.
  await page.getByText('Booking request').first().click();
  await tap('btnSeeListChat');
  assert.equal(await page.getByTestId(/^taskConfirmedByTasker_/).count(), 3);
  await tap('btnSeeListChat');
  await page.getByTestId('btnPrimary').filter({ hasText: 'Remind' }).last().click();
  await page.getByTestId('taskRequest_SENT_NOTI').waitFor();
  await tap('header-back');

  await tap('tabNotification');
  const read = () => control.calls('update-status-notification');
  // Earlier steps may have made such calls already, so only the difference is checked: two
  // notifications are opened below, and one call may come of it.
  const before = (await read()).length;
  await page.getByTestId('lbMessageTitle0').filter({ hasText: 'A clean start' }).waitFor();
  await tap('notification_0');
  await tap('btnUsedGift');
  await page.getByTestId('btnTaskHistory').waitFor();
  await page.getByTestId('Tab_Notification').filter({ visible: true }).last().click();
  await tap('tabNotification');
  await tap('notification_1');
  await page.getByTestId('txtTitleDetailIncentive').waitFor();
  assert.equal((await read()).length, before + 1);
  await tap('btnBack');
  // Only the first attempt to empty the list is refused. The notification has to be there still
  // after that, and the same steps then succeed.
  await control.send('answers', { path: 'remove-notification-user', status: 500, times: 1 });
  const removeAll = async () => {
    await tap('btnRemoveAllNotify');
    await tap('btnConfirmRemoveAll');
  };
  await removeAll();
  await page.getByRole('button', { name: 'Got it' }).click();
  assert.equal(await page.getByTestId('notification_0').count(), 1);
  await removeAll();
  await page.getByTestId('notification_0').waitFor({ state: 'detached' });
});
