/*
 * Books a move from one flat to another with a cleaning at each, then follows the task until the
 * movers are at work. The form is filled screen by screen, and the one request that results is
 * compared with what was tapped. The task that the backend made of it is then checked against the
 * price shown before booking. From there on its id ties together the extra cleaning, the subtask
 * and the progress screen, so the later steps depend on the first booking.
 */
import assert from 'node:assert/strict';
import type { Task } from '../backend/records.ts';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import { journey } from './harness.ts';
import { enter, home, openTask, passIntroduction, secondHome, signIn } from './steps.ts';

const PASSWORD = 'Minh1234';
const PHONE = '0987000777';

/**
 * In milliseconds, as Date.parse counts.
 */
const HOUR = 3_600_000;

journey('a move between two flats, with a cleaning at each', async (walk) => {
  const { page, control, tap, screen } = walk;
  await control.send('world', { live: false });
  // The id is kept for openTask, which needs it further down.
  const { _id: customerId } = await control.send<{ _id: string }>('customers', {
    isoCode: 'VN',
    phone: PHONE,
    password: PASSWORD,
    locations: [home, secondHome],
    favouriteServices: ['HOME_MOVING'],
    wallet: 20_000_000,
  });
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  await enter(walk);
  await signIn(walk, PHONE, PASSWORD);
  await tap('homeServiceHOME_MOVING');
  await page.getByRole('button', { name: 'Start now' }).click();

  await tap('address1');
  await tap('movingKind_APARTMENT');
  await tap('movingArea_medium');
  await tap('movingOption_elevatorTransport');
  await tap('btnNextMoving');

  // The same test ids as on the screen before, now for the new home: its stairs set it apart from
  // the lift of the old one.
  await tap('address1');
  await tap('movingKind_APARTMENT');
  await tap('movingOption_stairsTransport');
  await tap('movingOption_stairsTransport_from3');
  await tap('btnNextMoving');

  await tap('furnitureItemBtn-0');
  // One tap on the item and one on plus make the quantity of 2 that the request is checked for.
  await tap('plusBtnFurnitureItem-0');
  await page.getByRole('button', { name: 'Add photos: Appliances' }).click();
  // The wait for the chooser begins together with the click. Begun after it, the event could
  // already have passed.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: 'Choose photos' }).click(),
  ]);
  // Not awaited yet: the wait has to start before the files are set, or a quick answer would be
  // missed.
  const stored = page.waitForResponse(/\/storage/);
  await chooser.setFiles('assets/app/favicon.png');
  await stored;
  await page.getByRole('button', { name: 'Remove: Appliances, photo 1' }).waitFor();
  await tap('optionBtnFurnitureItem-0-0');
  await tap('plusBtnOptionFurniture-0');
  await tap('btnNextMoving');

  await tap('cleaning_old');
  await tap('addOldCleanBtn');
  await tap('btnDoneCleanings');
  await tap('cleaning_new');
  await tap('addNewCleanBtn');
  await tap('cleaningArea_small');
  await tap('btnDoneCleanings');
  // The day is changed only after both cleanings are chosen, so that they have to move along with
  // it.
  await tap('weekdays_4');
  await tap('confirmChangeTimeMoving');
  await tap('btnNextMoving');

  await tap('btnNextMoving');
  await page.getByTestId('btnSubmitPostTask').waitFor();
  await tap('checkboxPolicyPostTaskHomeMoving');
  // Read before the booking, because the screen is left by it. It is compared with the costs of
  // the tasks below.
  const price = await page.getByTestId('price').innerText();
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  const [call, ...more] = await control.calls('booking/home-moving');
  assert.ok(call && more.length === 0);
  const { date, detailHomeMoving: move } = call.body as unknown as BookingRequest;
  const [old, next] = [move?.oldHomeDetail, move?.newHomeDetail];
  assert.deepEqual(
    [old, next].map((one) => [one?.addressDetail.address, one?.homeType?.name, one?.options?.map(({ name }) => name)]),
    [
      [home.address, 'APARTMENT', ['elevatorTransport']],
      [secondHome.address, 'APARTMENT', ['stairsTransport']],
    ],
  );
  // One piece of furniture with both taps and the one photo on it.
  const [appliances] = move?.furniture ?? [];
  assert.deepEqual([appliances?.name, appliances?.quantity, appliances?.images?.length], ['electronic', 2, 1]);
  // Both went along when the move was put off by a day, and wait until the movers are through.
  assert.deepEqual(
    [old, next].map((one) => Date.parse(one?.date ?? '') - Date.parse(date)),
    [4 * HOUR, 4 * HOUR],
  );
  // The screen after the booking carries the id of the new task in its parameters.
  const { params } = await screen();
  const task = await control.send<Task>('tasks', { _id: params?.taskId, status: 'POSTED' });
  // All that is booked was in the price that was read.
  const { oldHomeMovingSubTasks = [], newHomeMovingSubTasks = [] } = task.relatedTasks ?? {};
  // The move itself and one cleaning for each home make three.
  const all = [task, ...oldHomeMovingSubTasks, ...newHomeMovingSubTasks];
  assert.equal(all.length, 3);
  const sum = all.reduce((total, { costDetail }) => total + (costDetail?.finalCost ?? 0), 0);
  // The text up to the first white space is the bare amount, grouped as in English: a sum of
  // 1234567 has to read 1,234,567.
  assert.equal(price.split(/\s/)[0], sum.toLocaleString('en'));

  // What came with the move is not offered again; the new home can still have an ordinary cleaning, at its own address.
  await tap('moreServiceCLEANING');
  await passIntroduction(walk, 'btnNextStep2');
  await tap('btnNextStep2');
  await tap('weekdays_6');
  await tap('btnNextStep3');
  await page.getByTestId('shortAddressPT4').filter({ hasText: secondHome.shortAddress }).waitFor();
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  // The two cleanings of the move went out within its own request, so the first call on this path
  // is the one just booked.
  const [cleaning] = await control.calls('booking/home-cleaning');
  const { address, source } = (cleaning?.body ?? {}) as Partial<BookingRequest>;
  // The booking names the move that it came from, and takes the address of the new home, not the
  // old.
  assert.deepEqual([address, source], [secondHome.address, { from: 'HOME_MOVING', taskId: task._id }]);

  await tap('postTaskSuccessBtn');
  await tap('seeMoreBtn');
  await tap('subTaskDEEP_CLEANING');
  await page.getByTestId('valueTaskDate').waitFor();
  await openTask(walk, customerId, task._id);
  await page.getByTestId('homeTypeTxtNewHomeTask').waitFor();

  // The movers are at work.
  const steps = task.detailHomeMoving?.homeMovingProcess?.map((step, index) => ({
    ...step,
    status: index === 0 ? ('COMPLETED' as const) : index === 1 ? ('IN_PROGRESS' as const) : step.status,
  }));
  // The step in progress is the second of the same list, so both places tell the same status.
  const detailHomeMoving = { ...task.detailHomeMoving, homeMovingProcess: steps, stepInProgress: steps?.[1] };
  await control.send('tasks', { _id: task._id, status: 'CONFIRMED', detailHomeMoving });
  // Leaves the task and opens it again, now that the backend holds the new progress.
  await page.goBack();
  await openTask(walk, customerId, task._id);
  await page.getByText('Loading the truck', { exact: true }).waitFor();
  await tap('trackProgressBtn');
  await page.getByText('Done', { exact: true }).waitFor();
});
