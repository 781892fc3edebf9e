/*
 * Changes what has already been booked: single tasks before and after a tasker has accepted,
 * weekly schedules, and the last booking taken as a pattern for the next. `begin` puts tasks
 * straight into the backend and signs the customer in. The `put` it returns both changes and reads
 * them, so the journeys can compare the screen with the record. Dates are counted in days from now
 * in Vietnamese time, as are the `weekdays_` buttons.
 */
import assert from 'node:assert/strict';
import type { Task } from '../backend/records.ts';
import { journey, type Walk } from './harness.ts';
import { enter, home, openTask, passIntroduction, signIn } from './steps.ts';

const ANH = { isoCode: 'VN', phone: '0987000666', password: 'Anh12345', name: 'Anh', language: 'en', wallet: 500_000 };
const write = (en: string) => ({ en, vi: en, th: en, id: en, ms: en, ko: en });
const taskPlace = { country: home.country, city: home.city, district: home.district };
const DAY = 86_400_000;
const SAIGON = 7 * 3_600_000;
/** An hour there, so many days from now. */
const inDays = (days: number, hour: number) =>
  new Date(new Date(Date.now() + SAIGON + days * DAY).setUTCHours(hour, 0, 0, 0) - SAIGON);

/** A customer who has booked something. */
async function begin(walk: Walk, ...booked: object[]) {
  const { control } = walk;
  const { _id: customerId } = await control.send<{ _id: string }>('customers', { ...ANH, locations: [home] });
  await control.send('world', { live: false });
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  // A task with an id is one the backend already has, so neither customer nor place is added. With
  // nothing but the id, it changes nothing and just returns the record.
  const put = (task: object) =>
    control.send<Task>('tasks', { ...('_id' in task ? null : { customerId, taskPlace }), ...task });
  // The answers keep the order of the arguments, so a journey can take its tasks apart by
  // position.
  const tasks = await Promise.all(booked.map(put));
  await enter(walk);
  await signIn(walk, ANH.phone, ANH.password);
  return { customerId, put, tasks };
}

const see = ({ page }: Walk, testID: string, text: string | RegExp) =>
  page.getByTestId(testID).filter({ hasText: text, visible: true }).first().waitFor();

/** Opens the page for another time. */
async function change({ tap }: Walk): Promise<void> {
  await tap('btnEditTask');
  await tap('btnGoToUpdateDateTime');
}

async function confirm({ tap }: Walk): Promise<void> {
  await tap('btnUpdateTask');
  await tap('btnConfirmChange');
}

journey('changed bookings', async (walk) => {
  const { page, control, tap, fill } = walk;
  const washing = {
    type: 'washing',
    text: write('Wash and dry'),
    dataV2: [{ type: 'washing_1', text: write('Everyday clothes'), price: 25_000, quantity: 4 }],
  };
  const { customerId, put, tasks } = await begin(
    walk,
    { serviceName: 'CLEANING', status: 'POSTED', date: inDays(3, 14), duration: 3 },
    {
      serviceName: 'LAUNDRY',
      status: 'POSTED',
      collectionDate: inDays(2, 10),
      date: inDays(3, 10),
      detailLaundry: { washing },
    },
  );
  const [cleaning, laundry] = tasks as [Task, Task];
  const newCost = () => page.getByTestId('newCost').filter({ visible: true }).innerText();

  // Four hours, and at once two on another day: the first price arrives after the second.
  await openTask(walk, customerId, cleaning._id);
  await change(walk);
  await control.send('answers', { path: 'pricing/home-cleaning', merge: true, delayMs: 2000 });
  await tap('chooseDuration-4');
  // Long enough for the price of four hours to be asked for. Without the pause, the next taps
  // could replace that request before it is sent, and no late answer would come.
  await page.waitForTimeout(600);
  await tap('weekdays_5');
  await tap('chooseDuration-2');
  const cost = await newCost();
  // By now the delayed price has arrived as well. It belongs to a choice that no longer stands and
  // mustn't replace the newer one.
  await page.waitForTimeout(2000);
  assert.equal(await newCost(), cost);
  await confirm(walk);
  await tap('btnActionAlert0');
  await see(walk, 'valueDuration', '02:00 PM – 04:00 PM');
  const changed = await put({ _id: cleaning._id, status: 'POSTED' });
  // The fifth day at the old hour of 14, for two hours: the day and the length changed, the hour
  // didn't.
  assert.deepEqual([new Date(changed.date), changed.duration], [inDays(5, 14), 2]);
  assert.match(cost, new RegExp(`^${changed.costDetail?.finalCost.toLocaleString('en')}`));

  // A note alone keeps the price.
  const priced = (await control.calls('pricing')).length;
  await tap('btnEditTaskNote');
  await fill('taskNote', 'Ring twice');
  await tap('updateTaskNote');
  await see(walk, 'taskNote', 'Ring twice');
  // No further request for a price since the count was taken, so the note was saved without
  // working out the cost again.
  assert.equal((await control.calls('pricing')).length, priced);

  // Somebody has accepted: from now on a change is a question.
  const { costDetail } = await put({ _id: cleaning._id, status: 'CONFIRMED' });
  // Accepting the task must leave the cost as it was agreed.
  assert.deepEqual(costDetail, changed.costDetail);
  const ask = async (day: string, answer: 'REJECTED' | 'APPROVED') => {
    await tap(day);
    await confirm(walk);
    await page.getByTestId('changeRequest_WAITING').filter({ visible: true }).waitFor();
    // While the question is open, the backend still has the former date. Only an approval may move
    // it.
    assert.equal((await put({ _id: cleaning._id })).date, changed.date);
    await control.send('requests/answer', { taskId: cleaning._id, status: answer });
    await page.getByTestId(`changeRequest_${answer}`).filter({ visible: true }).waitFor();
  };
  await change(walk);
  await ask('weekdays_6', 'REJECTED');
  // The answer stands in the chat, with what can be done about it.
  await tap('btnSecondary');
  await ask('weekdays_4', 'APPROVED');
  // The approved fourth day counts, not the sixth, which was refused.
  assert.deepEqual(new Date((await put({ _id: cleaning._id })).date), inDays(4, 14));

  // A later pickup takes the return along.
  await tap('header-back');
  await openTask(walk, customerId, laundry._id);
  await change(walk);
  await tap('weekdays_4');
  // Four pieces at 25,000 each; the new day doesn't change the price.
  await see(walk, 'newCost', '100,000');
  await confirm(walk);
  await tap('btnActionAlert0');
  const { date, collectionDate } = await put({ _id: laundry._id });
  // The pickup moves from the second day to the fourth, and the return from the third to the
  // fifth: the day between them is kept.
  assert.deepEqual([new Date(collectionDate!), new Date(date)], [inDays(4, 10), inDays(5, 10)]);
  // Who has accepted is asked about both.
  await put({ _id: laundry._id, status: 'CONFIRMED' });
  await change(walk);
  await tap('weekdays_5');
  await confirm(walk);
  const asked = page.getByTestId('changeRequest_WAITING').filter({ visible: true }).getByTestId('paperNew');
  // The second 10:00 in the part with the new times. One would be there for the pickup alone; two
  // mean that the return is asked about as well.
  await asked.getByText('10:00').nth(1).waitFor();
});

const confirmDialog = ({ page }: Walk, question: string, answer: string) =>
  page.getByRole('dialog', { name: question }).getByRole('button', { name: answer }).click();

journey('weekly schedules', async (walk) => {
  const { page, control, tap, fill } = walk;
  await begin(walk);
  // What differs between the two services: the day, what must be chosen before the next step, the
  // change made to the finished schedule, and the text that shows it was saved.
  const kinds = {
    IRONING: {
      day: 'weekdays_2',
      choose: async () => {},
      // Four hours from the 14:00 the schedule starts with, hence the end at 18:00 in the text
      // below.
      change: () => tap('chooseDuration-4'),
      now: '4 h, 02:00 PM – 06:00 PM',
    },
    HOME_COOKING: {
      day: 'weekdays_3',
      choose: async () => {
        await tap('raDish_0');
        await fill('dishDetail1', 'Phở');
        await fill('dishDetail2', 'Bún chả');
      },
      change: () => page.getByRole('checkbox', { name: 'Monday' }).filter({ visible: true }).click(),
      now: 'Monday, Tuesday, Friday',
    },
  };
  for (const [name, { day, choose, change: act, now }] of Object.entries(kinds)) {
    await tap('homeAllServices');
    await tap(`modalChooseService${name}`);
    await passIntroduction(walk);
    await tap('address1');
    await choose();
    await tap('btnNextStep2');
    await tap(day);
    await tap('cbWeeklyRepeater');
    await confirmDialog(walk, 'Every week, by itself', 'Repeat every week');
    await page.getByRole('checkbox', { name: 'Tuesday' }).filter({ visible: true }).click();
    await tap('btnNextStep3');
    await tap('btnSubmitPostTask');
    await tap('postTaskSuccessHomeBtn');

    await tap('Tab_Activity');
    await tap('Tab_Schedule');
    await tap('taskStatus0');
    await act();
    await tap('btnUpdateSchedule');
    // Waits for the new text on the saved schedule and, by clicking it, opens the schedule again
    // for the steps below.
    await page.getByText(now, { exact: true }).filter({ visible: true }).click();
    await tap('btnMore');
    await tap('btnStopSchedule');
    await confirmDialog(walk, 'Pause this schedule?', 'Pause the schedule');
    // The paused schedule stays in the list, so it can be opened once more and deleted.
    await see(walk, 'taskStatus0', 'Paused');
    await tap('taskStatus0');
    await tap('btnMore');
    await tap('btnCancelSchedule');
    await confirmDialog(walk, 'Delete this schedule?', 'Delete the schedule');
    // The empty list is also what the next service needs, since it taps the first schedule it
    // finds.
    await page.getByText('No weekly schedule yet').waitFor();
    await tap('Tab_Home');
  }
  // Looks back over the schedule requests of both services, so an error that the screen didn't
  // show is found here.
  assert.equal((await control.calls('task-schedule')).filter(({ status }) => status >= 400).length, 0);
});

journey('the last booking again', async (walk) => {
  const { page, control, tap, screen } = walk;
  await begin(walk, { serviceName: 'CLEANING', status: 'DONE', date: inDays(-5, 9), duration: 4, rated: true });

  // Two taps: the same weekday, the same hour, the same length.
  await tap('lastedTaskActionTxt');
  await see(walk, 'duration', '09:00 AM – 01:00 PM');
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  const [request, ...more] = await control.calls('booking/home-cleaning');
  assert.equal(more.length, 0);
  // Five days ago and in two days are a week apart, so the weekday is the same.
  assert.deepEqual(new Date(String(request?.body.date)), inDays(2, 9));
  assert.equal(request?.body.duration, 4);
  await tap('postTaskSuccessHomeBtn');

  // What she books most stands first from now on.
  await tap('homeAllServices');
  await tap('btnMyFavorites');
  await tap('btnEditFavorites');
  await tap('postTaskServiceIRONING');
  await tap('postTaskServiceCLEANING');
  // Taking ironing out again leaves cleaning in first place, and deep cleaning is added behind it.
  await tap('minus-IRONING');
  await tap('postTaskServiceDEEP_CLEANING');
  await tap('btnSaveFavorites');
  await page.getByTestId('favoriteServiceCLEANING').waitFor();
  await page.reload();
  const first = page.getByTestId(/^homeService/);
  // `evaluateAll` doesn't wait for elements: before the tiles are drawn it would return an empty
  // list.
  await first.first().waitFor();
  assert.equal((await screen()).name, 'Tab_Home');
  const names = await first.evaluateAll((tiles) => tiles.slice(0, 2).map((tile) => tile.getAttribute('data-testid')));
  assert.deepEqual(names, ['homeServiceCLEANING', 'homeServiceDEEP_CLEANING']);
});
