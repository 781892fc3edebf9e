/** What a task tells about its work after the booking. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { IsoCode } from '../src/lib/records/common.ts';
import { type Json, startServer } from './testServer.ts';

/**
 * One server for all the tests; those that book begin by resetting its world.
 */
const server = await startServer();

/**
 * The day before the bookings below, so that they lie ahead when they are made.
 */
const MORNING = '2025-03-03T09:00:00+07:00';
/**
 * The labels are blank because the tests tell things apart by `name`.
 */
const text = { vi: '', en: '', ko: '', th: '', id: '' };
const named = (name: string, more: object = {}) => ({ name, text, ...more });

/**
 * Starts a fresh world with one signed-in customer. The reset comes before the sign-in, so no task
 * or account of an earlier test is left. `part` and `family` complete the paths, as these differ
 * by country: `booking/home-moving` for VN, `booking-th/massage` for TH.
 */
async function customer(country: IsoCode, part: string, family: string, taskPlace: Json) {
  await server.control('reset');
  await server.setTime(MORNING);
  const { user, token } = await server.signIn(country, '0900000001');
  const ask = async (path: string, body: Json = {}) => (await server.ask(`v5/${path}`, body, { country, token })).body;
  const request = { askerId: user._id, isoCode: country, address: 'Old street 1', phone: user.phone, taskPlace };
  return {
    // `job` is spread last and may replace any of the common fields.
    book: (operation: string, job: Json) =>
      ask(`${family}/${operation}`, { ...request, countryCode: user.countryCode, lat: 0, lng: 0, ...job }),
    task: (taskId: string) => ask(`api-asker-${part}/get-task-detail`, { taskId }),
    putOff: (taskId: string, newDate: string) => ask(`update-task-${part}/update-home-moving`, { taskId, newDate }),
  };
}

test('a paid move goes from step to step, with a cleaning before and after it', async () => {
  const place = { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' };
  const { book, task, putOff } = await customer('VN', 'vn', 'booking', place);
  // Both homes carry both entries. The test expects the old home to take the first and the new
  // home the second, with the hours counted from the home's own date.
  const around = {
    oldHomeCleaning: { serviceName: 'CLEANING', bookTaskAfterHours: 5 },
    newHomeCleaning: { serviceName: 'DEEP_CLEANING', bookTaskAfterHours: 6 },
  };
  const home = (name: string, taskPlace: Json) => ({
    addressDetail: { address: `${name} street 1`, contactName: name, phone: '0911111111', taskPlace },
    homeType: named('HOME', { type: named('medium', around) }),
    isCleaningRequired: true,
  });
  // `old` goes into the old home's details, not to the top of the booking: `move({ date })`
  // changes that home's date alone.
  const move = (old: Json = {}) => ({
    serviceId: 'vn-home-moving',
    date: '2025-03-04T08:00:00+07:00',
    payment: { method: 'MOMO' },
    detailHomeMoving: {
      oldHomeDetail: { ...home('Old', place), ...old },
      newHomeDetail: { ...home('New', { ...place, district: 'Thủ Đức' }), date: '2025-03-05T09:00:00+07:00' },
      furniture: [
        named('electronic', {
          quantity: 2,
          options: [named('airConditioner', { options: [named('airConditioner', { quantity: 1 })] })],
        }),
      ],
    },
  });

  // Differs from the booking that succeeds next only by the old home's date, so the refusal can
  // come from nothing else.
  const tooLate = await book('home-moving', move({ date: '2025-03-04T23:00:00+07:00' }));
  assert.equal(tooLate.error.code, 'BOOKING_DATE_INVALID');
  const { bookingId } = await book('home-moving', move());
  // Asks for the task again at each call, since the payment and the new dates change the cleanings
  // as well.
  const parts = async () => {
    const { status, relatedTasks } = await task(bookingId);
    return { status, old: relatedTasks.oldHomeMovingSubTasks[0], fresh: relatedTasks.newHomeMovingSubTasks[0] };
  };
  const unpaid = await parts();
  assert.deepEqual([unpaid.status, unpaid.old.status, unpaid.fresh.status], ['NEW', 'NEW', 'NEW']);
  // Only the move is paid for, yet both cleanings must leave NEW with it.
  await server.control('payments', { taskId: bookingId, outcome: 'paid' });
  const { status, old, fresh } = await parts();
  assert.deepEqual([status, old.status, fresh.status], ['POSTED', 'POSTED', 'POSTED']);
  // The move at 08:00 plus 5 hours puts the cleaning at 13:00. Dates are compared as moments, so
  // their spelling does not matter.
  assert.deepEqual(
    [old.service.name, Date.parse(old.date), old.duration, old.address],
    ['CLEANING', Date.parse('2025-03-04T13:00:00+07:00'), 3, 'Old street 1'],
  );
  // Contact and district must be those of the new home, not the customer's own address.
  assert.deepEqual(
    [fresh.service.name, fresh.detailDeepCleaning.areaDeepCleaning, fresh.contactName, fresh.taskPlace.district],
    ['DEEP_CLEANING', 80, 'New', 'Thủ Đức'],
  );

  // Put off by a day, the cleanings go along.
  const days = async () => {
    const { old, fresh } = await parts();
    const { newHomeDetail } = (await task(bookingId)).detailHomeMoving;
    // The UTC day equals the local one here: 08:00 at +07:00 is 01:00 UTC, and the latest, 09:00
    // plus 6 hours, is 08:00 UTC.
    return [old, fresh, newHomeDetail].map(({ date }: Json) => new Date(date).getUTCDate());
  };
  assert.deepEqual(await days(), [4, 5, 5]);
  // Only the move's date is sent; the new home's own date must shift by the same day.
  await putOff(bookingId, '2025-03-05T08:00:00+07:00');
  assert.deepEqual(await days(), [5, 6, 6]);
  // Put back, because the steps below are timed for 4 March.
  await putOff(bookingId, '2025-03-04T08:00:00+07:00');

  const steps = async (now: string) => {
    await server.setTime(`2025-03-04T${now}:00+07:00`);
    const { detailHomeMoving: move, status: state } = await task(bookingId);
    // The first letters of the statuses make one word: CCIPP is two steps completed, one in
    // progress and two pending.
    return [state, move.stepInProgress?.step, move.homeMovingProcess.map((one: Json) => one.status[0]).join('')];
  };
  // Four hours in five steps
  assert.deepEqual(await steps('07:00'), ['CONFIRMED', undefined, 'PPPPP']);
  assert.deepEqual(await steps('08:01'), ['CONFIRMED', 1, 'IPPPP']);
  // In equal shares a step takes 48 minutes. 10:00 is 120 minutes in, past the two steps that end
  // at 96 and inside the third, which lasts until 144.
  assert.deepEqual(await steps('10:00'), ['CONFIRMED', 3, 'CCIPP']);
  assert.deepEqual(await steps('12:01'), ['DONE', undefined, 'CCCCC']);
  const { removableElectronic, waitingFeeSetting } = (await task(bookingId)).detailHomeMoving;
  // The 1 is the quantity of the inner air conditioner option, not the 2 of the whole electronic
  // group.
  assert.deepEqual([removableElectronic[0].quantity, waitingFeeSetting.waitingFee], [1, 100_000]);
});

test('a couple’s massage: each gets the therapist asked for, and the price that was chosen', async () => {
  const place = { country: 'TH', city: 'Bangkok', district: 'Watthana' };
  const { book, task } = await customer('TH', 'th', 'booking-th', place);
  // The two people differ in kind, length and therapist, so a mix-up between the packages would
  // show.
  const person = (name: string, option: string, taskerGender: string) => ({
    name,
    title: text,
    thumbnail: '',
    option: named(option),
    taskerGender,
  });
  const { bookingId } = await book('massage', {
    serviceId: 'th-massage',
    date: '2025-03-04T10:00:00+07:00',
    payment: { method: 'CASH' },
    promotion: { code: 'HELLO10' },
    detailMassage: {
      type: 'SIMULTANEOUSLY',
      packages: [person('thai', '60', 'MALE'), person('oil', '120', 'FEMALE')],
    },
  });
  // A minute later the booking has its therapists, without any call that accepts it.
  await server.setTime('2025-03-03T09:01:00+07:00');
  const { acceptedTasker, detailMassage, cost, costDetail } = await task(bookingId);
  // The therapists come in the order of the packages, and the first one leads.
  assert.deepEqual(
    acceptedTasker.map(({ gender, isLeader }: Json) => [gender, isLeader]),
    [
      ['MALE', true],
      ['FEMALE', false],
    ],
  );
  const { packages } = detailMassage;
  // Position by position, each package must name the therapist accepted for it.
  assert.deepEqual(
    packages.map(({ taskerInfo }: Json) => taskerInfo.name),
    acceptedTasker.map(({ name }: Json) => name),
  );
  const prices = packages.map((single: Json) => single.costDetail.finalCost);
  // The packages add up to the price before the promotion; the code lowers only the final cost of
  // the whole, as the next check shows.
  assert.equal(prices[0] + prices[1], cost);
  assert.ok(costDetail.finalCost < cost);
});

// Needs no customer: the question is asked without signing in.
test('of the tools for nails those are marked that nobody needs', async () => {
  // The chosen type belongs to a manicure alone, so tools for feet have no use here.
  const nailType = { name: 'gel', title: text, price: 0, nailStyle: { name: 'french', title: text, price: 0 } };
  const { body } = await server.ask('v5/api-asker-vn/get-beauty-accessories', {
    serviceName: 'NAIL',
    detailNail: { packages: [{ mainServices: [{ name: 'manicure', title: text, nailType }] }] },
  });
  assert.deepEqual(
    body.filter(({ isDisabled }: Json) => isDisabled).map(({ title }: Json) => title.en),
    ['Foot bath', 'Hand cream'],
  );
  // The pictures must really be served; the address is passed as the message, so a failure names
  // the one that is missing.
  for (const { image } of body) assert.equal((await fetch(image)).status, 200, image);
});
