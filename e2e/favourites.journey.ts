/*
 * Follows favourite taskers through the app: adding and blocking them, booking one of them by
 * name, and what happens when she doesn't answer. Both journeys sign in with the same account and
 * switch the live world off, so no tasker accepts by herself while the steps run. Requests
 * recorded by the control channel show what was really sent.
 */
import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { enter, signIn } from './steps.ts';

/** The first free hour of the day that shows: which one it is hangs on the day of the week. */
const firstSlot = ({ page }: Walk) =>
  page
    .getByTestId(/^slot_/)
    .filter({ visible: true })
    .first();

// The steps build on each other: the favourites list leads to a booking with two possible times,
// the waiting booking is opened to others, and the same booking is then moved.
journey('favourites', async (walk) => {
  const { page, control, tap } = walk;
  // Only visible matches count, since a test id can also be found on elements that are not
  // showing.
  const shown = (testID: string) => page.getByTestId(testID).filter({ visible: true });
  const see = (testID: string) => shown(testID).first().waitFor();
  // Taskers answer when the journey says so.
  await control.send('world', { live: false });
  await enter(walk);
  await signIn(walk, '0912345678', 'Vindaro123');

  // One who has worked here becomes a favourite, another one must not come again.
  await tap('Tab_Account');
  await tap('menuFavoriteListTasker');
  await tap('btnAddFavTasker');
  await page.getByRole('dialog').getByRole('checkbox').first().click();
  await tap('btnAddTasker');
  // The button disappears once the choice is taken, so the requests are counted only after that.
  await shown('btnAddTasker').waitFor({ state: 'hidden' });
  assert.equal((await control.calls('add-favourite-taskers')).length, 1);
  await tap('btnBack');
  await tap('menuBlackListTasker');
  await tap('btnAddBlackList');
  await page.getByRole('dialog').getByRole('checkbox').first().click();
  await tap('btnAddTasker');
  await page.getByRole('button', { name: /^Unblock/ }).click();
  // Unblocking the tasker just added has to leave the list empty.
  await see('blackListEmpty');
  await tap('btnBack');

  // A booking for a favourite, who may choose from two of her free hours.
  await tap('menuFavoriteListTasker');
  // Counts from zero, so this is the second favourite; the request checked below has to name
  // vn-tasker-2.
  await tap('btnBookTasker_1');
  await tap('btnBookBowAlert');
  await page.getByRole('button', { name: 'Start now' }).click();
  await tap('address1');
  await tap('chooseServies-0');
  await tap('btnNextStep2');
  await tap('btnDayAfter');
  await firstSlot(walk).click();
  await tap('btnConfirmSchedule');
  await tap('btnNextStep3');
  await page.getByTestId('iconCloseModal').filter({ visible: true }).click();
  await tap('btnSubmitPostTask');
  await tap('postTaskSuccessBtn');
  const [booking] = await control.calls('booking');
  const sent = booking?.body as { dateOptions: object[] } | undefined;
  // isResent is false because nobody else was allowed to come. The other journey ticks
  // checkOthersMayCome and expects true.
  assert.partialDeepStrictEqual(sent, { forceTasker: { taskerId: 'vn-tasker-2', isResent: false } });
  assert.equal(sent?.dateOptions.length, 2);

  // She does not answer: anybody may come, at the second of these times. Then it is moved to another day.
  const waiting = page.getByText(/^Waiting for .* to accept$/).filter({ visible: true });
  await waiting.first().click();
  await see('btnSendToOthers');
  await tap('btnSendToOthers');
  // Also counted from zero: this is the second of the two dateOptions checked above.
  await tap('dateOption_1');
  await tap('btnUseDateOption');
  await tap('btnConfirmSend');
  await tap('btnActionAlert0');
  // Waiting for the button to go makes sure that the answer was handled before the request is
  // counted and the booking is edited.
  await shown('btnSendToOthers').waitFor({ state: 'hidden' });
  assert.equal((await control.calls('choose-date-option')).length, 1);
  await tap('btnEditTask');
  await tap('btnGoToUpdateDateTime');
  await tap('weekdays_5');
  await tap('btnUpdateTask');
  await tap('btnConfirmChange');
  await tap('btnActionAlert0');
  assert.equal((await control.calls('update-home-cleaning')).length, 1);
});

// Here the customer agrees in advance that others may come, so the permission travels with the
// booking itself and needs no second request later.
journey('a favourite is asked to look after a child, and others if she cannot come', async (walk) => {
  const { page, control, tap, fill } = walk;
  await control.send('world', { live: false });
  await enter(walk);
  await signIn(walk, '0912345678', 'Vindaro123');
  await tap('Tab_Account');
  await tap('menuFavoriteListTasker');
  await tap('btnBookTasker_0');
  await tap('taskerServiceCHILD_CARE');
  await tap('btnBookBowAlert');
  await page.getByRole('button', { name: 'Start now' }).click();
  await tap('address1');
  await tap('numType1_ageType1');
  await tap('duration4');
  await tap('btnNextStep2');
  await tap('btnDayAfter');
  await firstSlot(walk).click();
  await tap('btnConfirmSchedule');
  await tap('btnNextStep3');
  await fill('taskNote', 'Minh likes to draw.');
  await tap('btnNextNote');
  await tap('iconCloseModal');
  await tap('checkConditions');
  await tap('btnSubmitPostTask');
  // Appears after the booking is submitted; this tick is what turns isResent to true in the
  // request.
  await tap('checkOthersMayCome');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByText('It’s booked').waitFor();
  const [booking] = await control.calls('booking/child-care');
  assert.partialDeepStrictEqual(booking?.body, { forceTasker: { isResent: true } });
});
