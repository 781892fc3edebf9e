/*
 * Follows bookings from the upcoming list into the history, takes a weekly schedule from its
 * creation to its deletion, and opens the history on a slowed processor. Each journey first puts
 * customers into the backend through control and then acts in the page; where the requests
 * themselves matter, it reads them back with control.calls. Steps lean on those before them:
 * balances, card counts and the days of the schedule are sums of what was done so far, so their
 * order matters.
 */
import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { enter, home, logOut, signIn } from './steps.ts';

/**
 * The wallet counts further down: 100,000 and a refund of 220,000 make the 320,000 that the home
 * screen has to show.
 */
const MAI = { isoCode: 'VN', phone: '0987000333', password: 'Mai12345', name: 'Mai', language: 'en', wallet: 100_000 };
const HUY = { isoCode: 'VN', phone: '0987000444', password: 'Huy12345', name: 'Huy', language: 'en' };
/**
 * The loop below puts in 499 bookings; the one cancelled before them makes it 500.
 */
const FINISHED = 500;

const cards = ({ page }: Walk) => page.locator('[data-testid^="serviceName"]:visible');

/** Scrolls to the end of the history and notes what a customer would see on the way. */
async function scrollThrough({ page }: Walk) {
  // A card stays in view for several rounds; the set counts its id once.
  const seen = new Set<string>();
  let blank = 0;
  // The wheel turns whatever lies under the mouse, so the mouse has to stand over the list first.
  await page.mouse.move(195, 500);
  // Ends after 15 rounds in a row without a new card. With 60 ms a round, a page of the history
  // has about a second to arrive before the list counts as finished.
  for (let unchanged = 0; unchanged < 15; ) {
    const shown = await page.getByTestId('scrollTaskHistory').evaluate((list) => {
      const { top, bottom } = list.getBoundingClientRect();
      const cards = [...list.querySelectorAll('[data-testid^="serviceName"]')]
        .map((name) => ({ id: name.getAttribute('data-testid'), box: name.closest('[data-testid^="task"]') }))
        .map(({ id, box }) => ({ id, ...box!.getBoundingClientRect().toJSON() }) as { id: string } & DOMRect)
        .filter((card) => card.bottom > top && card.top < bottom)
        .sort((one, other) => one.top - other.top);
      // Each start is paired with the end before it. A list from 100 to 700 with cards at 110–300
      // and 320–690 has the ends 100, 300, 690 and the starts 110, 320, 700, so the gaps are 10,
      // 20 and 10. Without a card the gap is the full height of the list.
      const ends = [top, ...cards.map((card) => card.bottom)];
      const gaps = [...cards.map((card) => card.top), bottom].map((start, index) => start - (ends[index] ?? start));
      return { ids: cards.map(({ id }) => id), gap: Math.max(...gaps) };
    });
    // The foot of the list says that more is coming.
    if (shown.gap > 110) blank += 1;
    // The size is taken before the ids go in; one new card is enough to set the count of idle
    // rounds back to 0.
    const before = seen.size;
    for (const id of shown.ids) seen.add(id);
    unchanged = seen.size > before ? 0 : unchanged + 1;
    await page.mouse.wheel(0, 700);
    await page.waitForTimeout(60);
  }
  // `blank` is the number of rounds that showed a hole, not the number of holes.
  return { seen: seen.size, blank };
}

journey('activity', async (walk) => {
  const { page, control, tap } = walk;
  const customerId = (await control.send('customers', MAI))._id;
  await control.send('customers', HUY);
  await control.send('world', { live: false });
  // What the caller gives wins over the defaults. With an `_id` the call changes a booking that
  // was put in earlier.
  const put = (task: object) =>
    control.send<{ _id: string }>('tasks', { customerId, serviceName: 'CLEANING', ...task });
  const paid = { status: 'POSTED', cost: 240_000, costDetail: { finalCost: 240_000 }, payment: { method: 'CREDIT' } };
  const first = await put({ ...paid, description: 'first' });
  const second = await put({ ...paid, description: 'second' });
  // Servers write null where there is nothing.
  const gaps = { acceptedTasker: null, pet: null, dateOptions: null };
  // Prepared before she signs in, so that the list meets the nulls when it loads.
  await control.send('answers', { path: 'get-upcoming-tasks', body: [{ ...first, ...gaps }, second] });

  await enter(walk);
  await signIn(walk, MAI.phone, MAI.password);
  await tap('Tab_Activity');
  const stateOf = (name: string, text: string) =>
    page.getByTestId(`taskStatus${name}`).filter({ hasText: text, visible: true }).waitFor();
  await stateOf('first', 'Finding a tasker');

  // A tasker accepts while Mai looks on, another one while her phone has no line.
  await page.waitForTimeout(1000);
  await put({ _id: first._id, status: 'CONFIRMED' });
  await stateOf('first', 'Confirmed');
  // Closed before the change is made: the news about the second booking can't come over the
  // connection that was open, and the app has to catch up.
  await control.send('socket', { path: 'v5/task', close: true });
  await put({ _id: second._id, status: 'CONFIRMED' });
  await stateOf('second', 'Confirmed');
  // Catching up must not list a booking twice.
  assert.equal(await cards(walk).count(), 2);

  // She cancels the first one and pays the fee for it.
  await tap('taskfirst');
  await tap('btnEditTask');
  await tap('cancelTask');
  await tap('btnConfirmCancel');
  await tap('btnOKCancelTask');
  await tap('ASKER_BUSY');
  await page.getByTestId('cancelPolicy').filter({ hasText: '20,000' }).waitFor();
  await tap('btnConfirmCancelTask');
  // 240,000 paid less the fee of 20,000 leaves 220,000.
  await page.getByRole('dialog').filter({ hasText: 'Refund: 220,000' }).getByRole('button', { name: 'Got it' }).click();
  // count() doesn't wait, so the card has to be gone before the cards are counted.
  await page.getByTestId('taskStatusfirst').waitFor({ state: 'hidden' });
  await stateOf('second', 'Confirmed');
  assert.equal(await cards(walk).count(), 1);
  const [cancelled] = await control.calls('cancel-task-vn/cancel-task');
  assert.deepEqual(cancelled?.body, { taskId: first._id, reason: 'ASKER_BUSY' });
  await tap('Tab_Home');
  await page.getByTestId('FMainAccount').filter({ hasText: '320,000' }).waitFor();

  // Years of bookings scroll by without a hole, each page asked for once.
  for (let index = 1; index < FINISHED; index++) await put({ status: 'EXPIRED', description: `h${index}` });
  await tap('Tab_Activity');
  await tap('btnTaskHistory');
  await page.getByTestId('scrollTaskHistory').waitFor();
  assert.deepEqual(await scrollThrough(walk), { seen: FINISHED, blank: 0 });
  const pages = (await control.calls('get-history-tasks')).map(({ body }) => body.page);
  // A set drops repeats and keeps the order: pages 1, 2, 2 would become 1, 2 and fail the
  // comparison.
  assert.deepEqual(pages, [...new Set(pages)]);
  await tap('btnBack');

  // Somebody else signs in: nothing of hers shows, not even while his own list is on its way.
  await logOut(walk);
  // The delay of 1.5 seconds keeps the progress bar up long enough to count the cards while his
  // list is loading.
  await control.send('answers', { path: 'get-upcoming-tasks', merge: true, delayMs: 1500 });
  await signIn(walk, HUY.phone, HUY.password);
  await tap('Tab_Activity');
  await page.getByRole('progressbar').filter({ visible: true }).first().waitFor();
  assert.equal(await cards(walk).count(), 0);
  await page.getByText('No upcoming bookings').waitFor();
  // Counted again once his answer is in, in case an older list came back with it.
  assert.equal(await cards(walk).count(), 0);
});

journey('weekly schedule', async (walk) => {
  const { page, control, tap } = walk;
  // The saved home is what the booking offers as address1 below.
  await control.send('customers', { ...MAI, locations: [home] });
  await control.send('world', { live: false });
  await enter(walk);
  await signIn(walk, MAI.phone, MAI.password);

  // The empty list leads into a booking that repeats.
  await tap('Tab_Activity');
  await tap('Tab_Schedule');
  await page.getByRole('button', { name: 'Create a schedule' }).click();
  await page.getByRole('button', { name: 'Create', exact: true }).click();
  await page.getByRole('button', { name: 'Start now' }).click();
  await tap('address1');
  await tap('chooseServies-0');
  await tap('btnNextStep2');
  await page.getByRole('checkbox', { name: 'Tuesday', checked: true }).waitFor();
  await tap('btnNextStep3');
  await tap('iconCloseModal');
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  await tap('postTaskSuccessHomeBtn');

  await tap('Tab_Activity');
  await tap('Tab_Schedule');
  // Each change builds on the one before.
  const card = (days: string) => page.getByText(days, { exact: true }).filter({ visible: true }).first();
  // What the card reads before each tap. Friday is added to Tuesday, Thursday, Saturday; then
  // Saturday is taken away, then Thursday, which leaves the Tuesday, Friday looked for after the
  // loop.
  const days = ['Tuesday, Thursday, Saturday', 'Tuesday, Thursday, Friday, Saturday', 'Tuesday, Thursday, Friday'];
  for (const [index, day] of ['Friday', 'Saturday', 'Thursday'].entries()) {
    // Finding the card proves that the last change was saved. The match has to be exact: "Tuesday,
    // Thursday, Friday" is also the beginning of the text with Saturday, which would pass for it.
    await card(days[index] ?? '').click();
    await page.getByRole('checkbox', { name: day }).filter({ visible: true }).click();
    // Somebody comes at the old time once more.
    await page.getByTestId('bookedVisit').filter({ hasText: 'Already booked' }).waitFor();
    await tap('btnUpdateSchedule');
  }
  await card('Tuesday, Friday').click();

  await tap('btnMore');
  await tap('btnStopSchedule');
  await page
    .getByRole('dialog', { name: 'Pause this schedule?' })
    .getByRole('button', { name: 'Pause the schedule' })
    .click();
  await page.getByTestId('taskStatus0').filter({ hasText: 'Paused', visible: true }).waitFor();
  await card('Tuesday, Friday').click();
  await tap('btnMore');
  await tap('btnStartSchedule');
  // What it will cost is read before it goes on.
  await page
    .getByRole('dialog', { name: 'Resume this schedule?' })
    .filter({ hasText: /Next visit: (Tue|Fri).*\s320,000\s₫/ })
    .waitFor();
  await tap('btnConfirmResume');
  await page.getByText(/^Schedule resumed\. Next visit: (Tue|Fri)/).waitFor();
  await page.getByTestId('taskStatus0').filter({ hasText: 'Active', visible: true }).waitFor();
  const changes = await control.calls('active-task-schedule');
  // One call for the pause and one for the resumption; the changes of days must not turn up among
  // them.
  assert.deepEqual(
    changes.map(({ body }) => body.isActive),
    [false, true],
  );

  await card('Tuesday, Friday').click();
  await tap('btnMore');
  await tap('btnCancelSchedule');
  await page
    .getByRole('dialog', { name: 'Delete this schedule?' })
    .getByRole('button', { name: 'Delete the schedule' })
    .click();
  await page.getByText('No weekly schedule yet').waitFor();
});

journey('the history on a slow phone', async (walk) => {
  const { page, control, tap } = walk;
  const { _id: customerId } = await control.send<{ _id: string }>('customers', { ...HUY, locations: [home] });
  await control.send('world', { live: false });
  for (const serviceName of ['CLEANING', 'DEEP_CLEANING', 'AIR_CONDITIONER_SERVICE']) {
    const done = { date: new Date(), duration: 2, status: 'DONE', rated: true, rate: { rate: 5 } };
    // The description doubles as the name in the test id, hence taskDEEP_CLEANING below.
    await control.send('tasks', { ...done, customerId, serviceName, description: serviceName });
  }
  await enter(walk);
  await signIn(walk, HUY.phone, HUY.password);
  const session = await page.context().newCDPSession(page);
  // Six times slower, by way of a DevTools session, which Chromium alone offers. It is set after
  // signing in, so that only the way to the history is slowed.
  await session.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  await tap('Tab_Activity');
  await tap('btnTaskHistory');
  await page.getByTestId('taskDEEP_CLEANING').waitFor();
});
