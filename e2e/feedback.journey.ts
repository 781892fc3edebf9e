/*
 * Covers what a customer says after the work is done: rating it, correcting the rating, and filing
 * each kind of complaint. Bookings are created straight through the control channel with a start
 * in the past, and the same channel later changes them or reads back what was stored. Failures are
 * arranged in the same way, by queuing answers for a path before the tap that sends the request.
 * That order matters, because an answer queued too late would miss the request.
 */
import assert from 'node:assert/strict';
import path from 'node:path';
import { journey, type Walk } from './harness.ts';
import { enter } from './steps.ts';

const LAN = { isoCode: 'VN', phone: '0987000602', password: 'Lan12345', name: 'Lan', language: 'en', wallet: 50_000 };
const PHOTO = path.join(import.meta.dirname, '../assets/app/icon.png');

/**
 * Only the parts of a booking that these journeys read back. The optional ones are missing until a
 * rating or a complaint exists.
 */
type Served = {
  _id: string;
  rated?: boolean;
  rate?: { rate: number };
  askerComplaint?: { reportData: { images?: string[] } };
};

/** A customer of the country whose bookings were done this morning. */
async function served({ control }: Walk, services: readonly string[]) {
  const customerId = String((await control.send('customers', LAN))._id);
  await control.send('world', { live: false });
  // Five hours ago with a duration of two hours, so the work ended three hours ago.
  const date = new Date(Date.now() - 5 * 3_600_000).toISOString();
  const tasks: Served[] = [];
  // One after the other, so that tasks[index] belongs to services[index]; change and the
  // complaints rely on this.
  for (const [index, serviceName] of services.entries()) {
    // The leading space makes the description end like the test ids "task 0", "task 1" by which
    // the complaints find their booking.
    const description = ` ${index}`;
    const task = await control.send<Served>('tasks', {
      description,
      customerId,
      serviceName,
      date,
      duration: 2,
      status: 'CONFIRMED',
    });
    tasks.push(task);
  }
  // Without fields it changes nothing and serves as a reading: only the id is sent, and the
  // booking comes back as it is stored now.
  const change = (index: number, fields: object = {}) =>
    control.send<Served>('tasks', { _id: tasks[index]?._id, ...fields });
  return { customerId, tasks, change };
}

async function logIn({ tap, fill, page }: Walk) {
  await tap('homeHeaderBtnLogin');
  await tap('modalBtnLogin');
  await fill('signInPhone', LAN.phone);
  await fill('signInPassword', LAN.password);
  await tap('signInBtnLogin');
  // The account tab only has to exist in the page, not be visible, for the login to count as done.
  await page.getByTestId('FMainAccount').waitFor({ state: 'attached' });
}

// The first booking is rated although its answer is lost, then corrected; the second is rated
// after a failure that the customer gets to see.
journey('rating', async (walk) => {
  const { page, control, tap, fill, screen } = walk;
  const { customerId, tasks, change } = await served(walk, ['CLEANING', 'CLEANING']);
  const see = (testID: string) => page.getByTestId(testID).filter({ visible: true }).first().waitFor();
  // Also passes at once when no such element exists.
  const gone = (testID: string) =>
    page.getByTestId(testID).filter({ visible: true }).first().waitFor({ state: 'hidden' });
  const open = (navigateTo: string, taskId?: string) =>
    control.send('push', { customerId, title: 'Vindaro', body: 'Open it', data: { navigateTo, taskId }, opened: true });
  await enter(walk);
  await logIn(walk);

  // The work is over: the customer says so, and rates it. The line is cut before the answer comes.
  await open('DoneTask', tasks[0]?._id);
  await tap('btnDoneTask');
  await tap('star5');
  await tap('tip1');
  await tap('CLEAN');
  await fill('txtReview', 'The balcony looks like new');
  // Going from five stars to four changes what may be sent. The tip and the praise chosen above
  // are dropped, giving tip 0 and no badges, while the written review stays.
  await tap('star4');
  await tap('btnReasonIMPROVE_ON_TIME');
  await control.send('answers', { path: 'customer-rating', drop: true, merge: true });
  await tap('btnRating');
  await tap('btnRatingSuccess');
  const ratings = await control.calls('customer-rating');
  // The lost answer must not lead to a second rating: one request, and the customer still sees
  // success.
  assert.equal(ratings.length, 1);
  const sent = { rate: 4, feedBack: ['ON_TIME'], tip: 0, isFavourite: false, review: 'The balcony looks like new' };
  assert.partialDeepStrictEqual(ratings[0]?.body, sent);
  assert.ok(!('badges' in (ratings[0]?.body ?? {})));

  // It is corrected, once.
  await tap('Tab_Activity');
  await tap('btnTaskHistory');
  await page.getByText('Home cleaning').filter({ visible: true }).first().click();
  await tap('btnUpdatedRating');
  await tap('btnActionAlert1');
  await tap('starUpdate5');
  await tap('updateRating');
  await tap('btnActionAlert0');
  await see('lbReview');
  // The button is gone after one correction, so a second one can't be started.
  assert.equal(await page.getByTestId('btnUpdatedRating').filter({ visible: true }).count(), 0);
  // Read from the stored booking, not the screen: 4 has become 5.
  assert.equal((await change(0)).rate?.rate, 5);

  // Nothing arrives at first: everything stays as it was chosen, and is sent once.
  await change(1, { status: 'DONE' });
  // The first booking was finished by the customer in the app. This one is set to DONE from
  // outside, so the message can open the rating directly.
  await open('Rating', tasks[1]?._id);
  await tap('star5');
  await tap('tip2');
  await tap('ATTITUDE');
  const paths = ['customer-rating', 'get-task-detail'];
  // The booking's details are cut off together with the rating, and now an alert appears where the
  // first rating went through.
  for (const path of paths) await control.send('answers', { path, drop: true, times: 0 });
  await tap('btnRating');
  await see('lbMessageAlert');
  for (const path of paths) await control.send('answers', { path, merge: true, body: {}, times: 0 });
  await tap('btnActionAlert0');
  // The alert has to be gone before the rating is sent again. Stars, tip and praise are not chosen
  // anew.
  await gone('lbMessageAlert');
  await tap('btnRating');
  await tap('btnLater');
  await gone('btnRating');
  assert.equal((await screen()).name, 'TaskHistoryDetail');
  await tap('btnBack');
  await tap('btnBack');
  await tap('Tab_Home');
  await page.getByText('0 ₫').filter({ visible: true }).first().waitFor();
});

/** What is asked of each kind, in the order of the list. */
const COMPLAINTS: Record<string, readonly string[]> = {
  Skill: ['skillComplain_0'],
  Attitude: ['attitudeComplain_1'],
  DamagedProperty: ['inputDescription', 'inputValueItem', 'inputPeople', 'dateDamagedItem', 'txtContentComplain'],
  Theft: [
    'inputDescription',
    'inputValueItem',
    'inputLastSeenItem',
    'dateMissItem',
    'dateReport',
    'inputPeople',
    'txtContentComplain',
  ],
  Guaranteed: ['inputDescription', 'dateGuaranteed'],
  LaundryQuality: ['laundryQualityComplain_2'],
  Lost: ['inputDescription', 'inputValueItem', 'dateLostItem', 'txtContentComplain'],
  Other: ['inputDescription', 'txtContentComplain'],
};
/**
 * Kinds that need a booking of a certain service; the others fall back to CLEANING.
 */
const OF_SERVICE: Record<string, string> = { Guaranteed: 'WATER_HEATER', LaundryQuality: 'LAUNDRY', Lost: 'LAUNDRY' };

// Files one complaint of each kind, each on its own booking, with two photos. The loop has to end
// on the activity tab, where its next round begins.
journey('complaints', async (walk) => {
  const { page, control, tap, fill } = walk;
  const kinds = Object.keys(COMPLAINTS);
  const { tasks, change } = await served(
    walk,
    kinds.map((kind) => OF_SERVICE[kind] ?? 'CLEANING'),
  );
  // Before a complaint each booking is made done and rated, with three stars, so that no rating is
  // left to give.
  for (const index of kinds.keys()) await change(index, { status: 'DONE', rated: true, rate: { rate: 3 } });
  const field = (testID: string) => page.getByTestId(testID).filter({ visible: true }).first();
  await enter(walk);
  await logIn(walk);
  await tap('Tab_Activity');

  for (const [index, kind] of kinds.entries()) {
    await tap('btnTaskHistory');
    await tap(`task ${index}`);
    await tap('btnReport');
    await tap(`report${kind}`);
    // The name of a question decides how it is answered. One starting with "date" opens its
    // picker, one ending in a digit like skillComplain_0 is tapped, and the rest are filled in.
    // inputValueItem gets the number 1200000, while inputPeople gets "About inputPeople".
    for (const question of COMPLAINTS[kind] ?? []) {
      if (question.startsWith('date')) {
        await tap(`datePicker_${question}`);
        // Takes the last day that can still be chosen, whatever today's date is.
        await page.getByRole('dialog').getByRole('radio', { disabled: false }).last().click();
        await tap('btnOkTime');
      } else if (/_\d$/.test(question)) await tap(question);
      else await fill(question, question === 'inputValueItem' ? '1200000' : `About ${question}`);
    }
    // The wait for the file chooser has to start before the click that opens it, or the event
    // could pass unnoticed.
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      tap('addImage').then(() => page.getByRole('button', { name: 'Choose photos' }).click()),
    ]);
    await chooser.setFiles([PHOTO, PHOTO]);
    // Images count from zero, so this button stands for the second photo and shows that both were
    // added.
    await field('removeImage_1').waitFor();
    if (index === 0) {
      // One photo does not arrive: nothing is filed without it.
      await control.send('answers', { path: 'storage', status: 503 });
      await tap('btnSendComplaint');
      await tap('btnActionAlert0');
      // Tried with the first kind only. The same form is then sent again below, without choosing
      // the photos anew.
      assert.equal((await control.calls('create-complaint')).length, 0);
    }
    await tap('btnSendComplaint');
    await tap('btnActionAlert0');
    await tap('btnViewReport');
    await field('reportImage_1').waitFor();
    // Three steps back, from the report to the activity tab.
    await tap('btnBack');
    await tap('btnBack');
    await tap('btnBack');
    const { askerComplaint } = await change(index);
    // Both photos have to be in the stored complaint, also for the first kind, where the first
    // attempt failed.
    assert.equal(askerComplaint?.reportData.images?.length, 2);
  }
  // One request for each booking, so neither the failed attempt nor the repeated sending filed
  // anything twice.
  assert.equal(tasks.length, (await control.calls('create-complaint')).length);
});
