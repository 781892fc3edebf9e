/*
 * Tests weekly schedules through the server's own endpoints: what each visit costs, when it is
 * booked and paid, and what the customer is told. weekly books a cleaning and returns helpers that
 * ask the server afresh on each call. The tests then move the server's clock and look at the visit
 * that comes next. Times are set for Saigon at +07:00, while the visits that the schedule books
 * come back in UTC, so 07:00Z is 14:00 there.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { enterSaigon, MORNING } from './testCustomer.ts';
import { type Json, startServer } from './testServer.ts';

/**
 * Shared by the tests, clock included; one of them goes as far as September and the next one is in
 * March again.
 */
const server = await startServer(MORNING);
const card = {
  _id: 'card',
  type: 'visa',
  number: '4242',
  holderName: 'MAI',
  status: 'ACTIVE',
  expiryMonth: '12',
  expiryYear: '30',
};

/** A cleaning for 240,000 each Tuesday, the first one tomorrow. */
async function weekly(payment: Json, fields: Json = {}) {
  // The fields shape the customer, such as the wallet or the cards. In weekday, 2 is Tuesday and 3
  // Wednesday.
  const customer = await enterSaigon(server, fields);
  const { ask, book } = customer;
  const { bookingId } = await book({ payment, weekday: [2] });
  const schedule = async () => (await ask('api-asker-vn/get-schedule-tasks'))[0];
  return {
    ...customer,
    bookingId,
    schedule,
    next: async () => (await ask('api-asker-vn/get-upcoming-tasks'))[0],
    // Keeps only titles about coming visits, so that other notifications don't disturb the counts.
    news: async () =>
      (await ask('api-asker-vn/get-notification-not-from-vindaro', { page: 1 }))
        .map(({ title }: Json) => title)
        .filter((title: string) => /next visit|No visit/.test(title)),
    pay: (taskId: string, way: Json) =>
      ask('update-task-vn/update-payment-method', { _id: taskId, askerId: customer.user._id, payment: way }),
    change: async (more: Json) => {
      // The endpoint gets time and duration with each change, so the present ones are read first
      // and sent along; more comes last and overrides them. The weekday is not read: unless more
      // names it, the schedule goes back to Tuesday.
      const { _id: scheduleId, scheduleTime, scheduleDuration } = await schedule();
      return ask('api-asker-vn/update-schedule-time', {
        scheduleId,
        scheduleTime,
        scheduleDuration,
        weekday: [2],
        ...more,
      });
    },
  };
}

test('an offer that counts once is not on the card of what repeats, and each visit costs what that shows', async () => {
  const { bookingId, task, schedule, next, change } = await weekly({ method: 'SHOPEE_PAY' });
  // The first booking has 20,000 off, once; the schedule shows the full 240,000 that repeats.
  assert.equal((await task(bookingId)).costDetail.finalCost, 220_000);
  assert.equal((await schedule()).costDetail.finalCost, 240_000);
  await change({ scheduleDuration: 5 });
  assert.equal((await schedule()).costDetail.finalCost, 400_000);
  await server.control('payments', { taskId: bookingId, outcome: 'paid' });
  await server.setTime('2025-03-04T20:00:00+07:00');
  // The visit booked after the change costs what the schedule shows, not what the first booking
  // did.
  assert.equal((await next()).costDetail.finalCost, 400_000);
});

/**
 * Three ways in which the first visit can be paid and a later one can't. A wallet of 240,000
 * covers exactly one visit, and a card that expires in 03/25 is no longer good in April. The last
 * column is the payment status that the waiting visit shows.
 */
const CANT_BE_TAKEN: [what: string, payment: Json, fields: Json, status: string][] = [
  ['the wallet is empty', { method: 'CREDIT' }, { wallet: 240_000 }, 'ERROR'],
  [
    'the card has expired',
    { method: 'CARD', cardId: 'card' },
    { cards: [{ ...card, expiryMonth: '03', expiryYear: '25' }] },
    'ERROR',
  ],
  ['it is paid ahead', { method: 'MOMO' }, {}, 'NEW'],
];

for (const [what, payment, fields, status] of CANT_BE_TAKEN) {
  test(`a visit waits for its customer, who is told in time: ${what}`, async () => {
    const { bookingId, next, news, pay } = await weekly(payment, fields);
    // NEW marks the method that is paid ahead; its first booking has to be reported as paid.
    if (status === 'NEW') await server.control('payments', { taskId: bookingId, outcome: 'paid' });
    // A Tuesday evening, when that day's visit is over and the one on 15 April is next.
    await server.setTime('2025-04-08T20:00:00+07:00');
    const visit = await next();
    assert.deepEqual([visit.date, visit.status, visit.payment.status], ['2025-04-15T07:00:00Z', 'NEW', status]);
    const before = await news();
    assert.equal(before[0], 'Your next visit isn’t paid yet');
    await server.setTime('2025-04-13T20:00:00+07:00');
    // Two days before the visit there is one more reminder. It is counted from before, as earlier
    // weeks can have left news too.
    assert.equal((await news()).length, before.length + 1);
    // Another way to pay releases the waiting visit, and the schedule goes on a week later.
    await pay(visit._id, { method: 'CASH' });
    assert.equal((await next()).status, 'POSTED');
    await server.setTime('2025-04-15T20:00:00+07:00');
    assert.equal((await next()).date, '2025-04-22T07:00:00Z');
  });
}

test('a dearer day is told ahead, and costs nothing without a yes', async () => {
  // The wallet is full, so the visit waits because of its price and not for want of money.
  const { ask, next, news, pay, balance, schedule } = await weekly({ method: 'CREDIT' }, { wallet: 10_000_000 });
  // The next Tuesday is a holiday.
  await server.setTime('2025-08-26T20:00:00+07:00');
  const [visit, before] = [await next(), await balance()];
  // 312,000 is 240,000 and 30% more. NEW means that it waits for a yes; the schedule itself keeps
  // its usual price.
  assert.deepEqual([visit.status, visit.costDetail.finalCost], ['NEW', 312_000]);
  assert.deepEqual(await news(), ['Your next visit costs more']);
  assert.equal((await schedule()).costDetail.finalCost, 240_000);
  await pay(visit._id, { method: 'CREDIT' });
  // The balance drops by 312,000 only with the yes. The visit after it has the usual price again,
  // so it is confirmed and paid without asking.
  assert.deepEqual([(await next()).status, await balance()], ['POSTED', before - 312_000]);
  await server.setTime('2025-09-02T20:00:00+07:00');
  assert.deepEqual([(await next()).status, await balance()], ['CONFIRMED', before - 312_000 - 240_000]);
  const inbox = await ask('api-asker-vn/get-notification-not-from-vindaro');
  // Comma and "Sept" are optional, since the way a date is written depends on the runtime's
  // language data.
  assert.ok(inbox.some(({ description }: Json) => /Next visit: Tue,? 9 Sept?, 240,000/.test(description)));
});

test('what moves to the next weekday stays where it is booked, then comes on the new one, once a day', async () => {
  const { change, next, ask, balance, schedule } = await weekly({ method: 'CREDIT' }, { wallet: 10_000_000 });
  const { scheduleTime } = await schedule();
  // Adds Wednesday and moves the time from 14:00 to 16:00. The visit already booked keeps its old
  // time.
  await change({ weekday: [2, 3], scheduleTime: scheduleTime.replace('T14', 'T16') });
  assert.equal((await next()).date, scheduleTime);
  // Two hours later on the same Tuesday would be a second visit.
  await server.setTime('2025-03-04T20:00:00+07:00');
  // Wednesday at 16:00 in Saigon.
  assert.equal((await next()).date, '2025-03-05T09:00:00Z');

  const { _id: scheduleId } = await schedule();
  const before = await balance();
  await ask('api-asker-vn/active-task-schedule', { scheduleId, isActive: false });
  await server.setTime('2025-03-12T20:00:00+07:00');
  // While the schedule is paused, a week goes by and nothing is booked or charged.
  assert.equal(await balance(), before);
  await ask('api-asker-vn/active-task-schedule', { scheduleId, isActive: true });
  // Its next visit is booked a moment later.
  await server.setTime('2025-03-12T20:00:01+07:00');
  // Wednesday's time has passed by then, so Tuesday the 18th is next, and only that one visit is
  // charged: the paused week is not made up for.
  assert.deepEqual([(await next()).date, await balance()], ['2025-03-18T09:00:00Z', before - 240_000]);
});

test('a card stays as long as a weekly schedule is paid with it', async () => {
  const { ask, bookingId, change, schedule } = await weekly({ method: 'CARD', cardId: 'card' }, { cards: [card] });
  const remove = () => ask('payment/disable-card', { cardId: 'card' });
  // With the booking done, only the schedule still needs the card.
  await server.control('tasks', { _id: bookingId, status: 'DONE' });
  const { code, data } = await remove();
  const { _id: scheduleId, service } = await schedule();
  assert.deepEqual([code, data], ['CARD_IN_USE', { scheduleId, serviceText: service.text }]);
  // A card that the customer doesn't have is refused, and the schedule stays on the old one until
  // it changes to cash. After that the card can go, and the answer has no error code.
  assert.equal((await change({ payment: { method: 'CARD', cardId: 'other' } })).code, 'PAYMENT_CARD_EXPIRED');
  await change({ payment: { method: 'CASH' } });
  assert.equal((await schedule()).payment.method, 'CASH');
  assert.equal((await remove()).code, undefined);
});
