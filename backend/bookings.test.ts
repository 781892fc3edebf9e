/*
 * Runs bookings from price to end against a real server on a clock the tests set themselves. Each
 * test enters a fresh customer, books through her helpers, moves the time or decides a payment
 * through server.control, and then reads task, balance and messages back over the API. Expected
 * sums are written out, and most follow from a three-hour job at 80,000 an hour, which is 240,000.
 * Tables such as REFUSALS, CANCELS and DEARER produce one test for each row.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { test } from 'node:test';
import { WebSocket } from 'ws';
import { keys } from './environment.ts';
import { enterSaigon, MORNING, TOMORROW } from './testCustomer.ts';
import { type Json, startServer } from './testServer.ts';

/**
 * The tests share this one server. Some move its clock past TOMORROW, so those after them count on
 * customer() to begin in the morning again.
 */
const server = await startServer(MORNING);
const customer = (fields?: Json) => enterSaigon(server, fields);

test('what was priced is booked and taken from the wallet, and a code works once', async () => {
  const { ask, request, book, task, balance } = await customer({ wallet: 1_000_000 });
  const job = { isPremium: true, requirements: [{ type: 3 }], promotion: { code: 'HELLO10' } };
  const price = await ask('pricing-vn/home-cleaning', {
    service: { _id: 'vn-cleaning' },
    task: { ...request(job), timezone: 'Asia/Ho_Chi_Minh' },
  });
  // The code takes a tenth off: 330,000 less 33,000 is 297,000.
  assert.deepEqual([price.cost, price.finalCost], [330_000, 297_000]);

  const more = { ...job, payment: { method: 'CREDIT' }, taskNote: 'The key is next door', updateTaskNoteToUser: true };
  const { bookingId } = await book(more);
  const booked = await task(bookingId);
  // costDetail.finalCost is what she pays, while cost keeps the price before the discount.
  assert.deepEqual([booked.status, booked.costDetail.finalCost, booked.cost], ['POSTED', 297_000, 330_000]);
  // 1,000,000 less the discounted 297,000; the full price would have left 670,000.
  assert.equal(await balance(), 703_000);
  const { taskNoteByServiceV3 } = await ask('user-asker-vn/get-user');
  assert.deepEqual(taskNoteByServiceV3, [{ serviceId: 'vn-cleaning', note: 'The key is next door' }]);

  // The code was used up by the booking above. The refusal must not use up a task id either, since
  // the next booking is expected to be task-2.
  assert.equal((await book(job)).code, 'PROMOTION_CODE_INVALID');
  assert.deepEqual(await book({ payment: { method: 'MOMO' } }), {
    bookingId: 'task-2',
    isPrepayment: true,
    isPaid: false,
  });
  // A task to be paid in advance waits as NEW until the provider reports the money.
  assert.equal((await task('task-2')).status, 'NEW');
});

test('the place of the very first booking is saved, and no other by itself', async () => {
  const { ask, book } = await customer();
  const saved = async () => {
    const { locations } = await ask('user-asker-vn/get-user');
    return locations.map(({ address, description, city }: Json) => [address, description, city]);
  };
  await book();
  const first = [['212 Võ Văn Tần, Quận 3', '212', 'Hồ Chí Minh']];
  assert.deepEqual(await saved(), first);
  // A second address must leave the saved list exactly as the first booking made it.
  await book({ address: '27 Trần Quang Diệu, Quận 3' });
  assert.deepEqual(await saved(), first);
});

test('the company of an invoice is kept until it is no longer wanted', async () => {
  const { ask, book } = await customer({ wallet: 1_000_000 });
  // The flag has three meanings: true saves the company, leaving it out changes nothing, and false
  // forgets it. The invoice itself is sent each time, so the flag alone makes the difference.
  const kept = async (isUpdateVatInfoToUser?: boolean) => {
    await book({ payment: { method: 'CREDIT' }, requestVatInfo: invoice, isUpdateVatInfoToUser });
    return (await ask('user-asker-vn/get-user')).vatInfo;
  };
  // The awaits in the array run one after the other, and each result builds on the one before.
  // Three bookings at 240,000 come to 720,000, which the wallet of 1,000,000 covers.
  assert.deepEqual([await kept(true), await kept(), await kept(false)], [invoice, invoice, undefined]);
});

test('a second task at the same time is noticed, however the date is written', async () => {
  const { ask, book } = await customer();
  const isTaken = (date: string) => ask('api-asker-vn/check-task-sametime', { serviceId: 'vn-cleaning', date });
  assert.equal(await isTaken(TOMORROW), false);
  const { bookingId } = await book();
  // The booking lasts from 14:00 to 17:00 in Saigon. 07:00Z is its first moment and 16:59+07:00
  // its last minute, so both clash; 10:00Z is 17:00, when it is over, and is free.
  assert.deepEqual(
    await Promise.all(['2025-03-04T07:00:00Z', '2025-03-04T16:59:00+07:00', '2025-03-04T10:00:00Z'].map(isTaken)),
    [true, true, false],
  );
  await ask('cancel-task-vn/cancel-task', { taskId: bookingId, reason: 'ASKER_BUSY' });
  // A cancelled task no longer holds its time.
  assert.equal(await isTaken(TOMORROW), false);
});

const card = { _id: 'card', type: 'visa', number: '4242', holderName: 'MAI', status: 'ACTIVE' };
const debt = { _id: 'debt', taskInfo: { address: '' }, createdAt: MORNING, cost: 1, currency: 'VND' };
const text = { vi: '', en: '', ko: '', th: '', id: '' };
/**
 * A test further up uses this, but only inside its callback, after the whole file has been
 * evaluated. REFUSALS reads card, debt and text at once, so those have to be declared before it.
 */
const invoice = { companyEmail: 'a@b.example', companyName: 'B', taxCode: '0123456789', companyAddress: 'C' };

/**
 * Each row names the expected code, what is special about the customer, and what is special about
 * the booking; an empty object leaves the defaults. A row should break one rule only, or another
 * refusal may come first. The card expires in 02/25, which is past on the test's day in March
 * 2025.
 */
const REFUSALS: [code: string, who: Json, booking: Json][] = [
  ['DATE_TIME_ERROR', {}, { date: '2025-03-03T08:00:00+07:00' }],
  ['BOOKING_DATE_INVALID', {}, { date: '2025-03-04T05:00:00+07:00' }],
  ['USER_STATUS_DISABLED', { status: 'DISABLED' }, {}],
  ['DESCRIPTION_LIMIT', {}, { description: '2'.repeat(51) }],
  ['COUNTRY_CODE_INVALID', {}, { countryCode: '+1' }],
  ['SERVICE_PAUSE', {}, { taskPlace: { country: 'VN', city: 'Cần Thơ', district: 'Ninh Kiều' } }],
  ['NOT_ENOUGH_MONEY', { wallet: 200_000 }, { payment: { method: 'CREDIT' } }],
  ['NOT_ENOUGH_ZUPAY_BUSINESS', { isFlexibleMember: true }, { payment: { method: 'ZUPAY_BUSINESS' } }],
  ['ZUPAY_DEBT', { wallet: -1 }, {}],
  ['OUTSTANDING_PAYMENT_STATUS_NEW', { debts: [{ ...debt, serviceText: text }] }, {}],
  [
    'PAYMENT_CARD_EXPIRED',
    { cards: [{ ...card, expiryMonth: '02', expiryYear: '25' }] },
    { payment: { method: 'CARD', cardId: 'card' } },
  ],
  ['PAYMENT_METHOD_NOT_ALLOWED', {}, { payment: { method: 'DANA' } }],
];

for (const [code, who, booking] of REFUSALS) {
  test(`no booking: ${code}`, async () => {
    const { ask, book } = await customer(who);
    const refused = await book(booking);
    assert.equal(refused.code, code);
    if (code === 'NOT_ENOUGH_MONEY') {
      // The amount is what is lacking: 240,000 less the 200,000 in the wallet.
      assert.deepEqual(refused.data, { amount: 40_000, currency: { code: 'VND', sign: '₫' } });
    }
    // A refused booking must leave no task behind.
    assert.deepEqual(await ask('api-asker-vn/get-upcoming-tasks'), []);
  });
}

/** 240000 from a wallet of 300000; the usual fee is 20000. */
const CANCELS: [what: string, method: string, now: string, reason: string, fee: number, balance: number][] = [
  ['nobody has accepted', 'CREDIT', '', 'ASKER_BUSY', 0, 300_000],
  ['the day before', 'CREDIT', '2025-03-03T12:00:00+07:00', 'ASKER_BUSY', 20_000, 280_000],
  ['in the last hour', 'CREDIT', '2025-03-04T13:10:00+07:00', 'ASKER_BUSY', 72_000, 228_000],
  ['nobody came', 'CREDIT', '2025-03-04T14:30:00+07:00', 'TASKER_NOT_COME', 0, 300_000],
  ['to be paid in cash', 'CASH', '2025-03-03T12:00:00+07:00', 'ASKER_BUSY', 20_000, 280_000],
  ['paid in advance', 'MOMO', '2025-03-04T13:10:00+07:00', 'ASKER_BUSY', 20_000, 520_000],
];

// Worked through for the last hour: the wallet falls from 300,000 to 60,000 at booking, the fee is
// 72,000, 168,000 comes back, and 228,000 is left. With MOMO the wallet is not touched at booking,
// so the refund of 220,000 lifts it to 520,000. With cash nothing is refunded, and the fee of
// 20,000 is taken from the 300,000.
for (const [what, method, now, reason, fee, left] of CANCELS) {
  test(`cancelled, ${what}`, async () => {
    const { ask, book, task, balance } = await customer({ wallet: 300_000 });
    const { bookingId: taskId } = await book({ payment: { method } });
    // Without this the prepaid task would still be NEW, with no money to give back.
    if (method === 'MOMO') await server.control('payments', { taskId, outcome: 'paid' });
    // Moving the clock lets a tasker accept. The row with no time stays before that, which is why
    // its cancellation is free.
    if (now) await server.setTime(now);
    const { cancelPolicy } = await ask('cancel-task-vn/check-cancel-fee', { taskId, reason, language: 'en' });
    // The amount is followed by a non-breaking space, as in the server's message; an ordinary
    // space would not match.
    const price = fee ? `costs ${fee.toLocaleString('en-US')}\u00a0₫` : 'is free';
    assert.ok(cancelPolicy.includes(`Canceling now ${price}.`), cancelPolicy);
    // From where, before the yes.
    const back = `${(240_000 - fee).toLocaleString('en-US')}\u00a0₫ goes back to zuPay.`;
    const settled = method === 'CASH' ? 'It’s taken from your zuPay wallet.' : back;
    assert.ok(cancelPolicy.includes(settled), cancelPolicy);
    const result = await ask('cancel-task-vn/cancel-task', { taskId, reason });
    // The answer splits the 240,000 into fee and refund, except for cash, where nothing had been
    // paid that could come back.
    assert.deepEqual([result.cancelFee, result.refund], [fee, method === 'CASH' ? 0 : 240_000 - fee]);
    assert.equal(await balance(), left);
    assert.deepEqual([(await task(taskId)).status, (await task(taskId)).cancellationFee], ['CANCELED', fee]);
    assert.equal((await ask('cancel-task-vn/cancel-task', { taskId, reason })).code, 'CanNotCancelTask');
    // The balance is read again after the refused second attempt, to show that the refund is not
    // paid twice.
    assert.equal(await balance(), left);
  });
}

test('a fee that the wallet lacks is told as what it leaves there', async () => {
  const { ask, book, balance } = await customer({ wallet: 10_000 });
  const { bookingId: taskId } = await book();
  await server.setTime('2025-03-03T12:00:00+07:00');
  const request = { taskId, reason: 'ASKER_BUSY' };
  const { cancelPolicy } = await ask('cancel-task-vn/check-cancel-fee', { ...request, language: 'en' });
  // The usual fee of 20,000 is more than the 10,000 there, so the message has to announce -10,000
  // before she agrees, and the cancellation then takes the wallet below zero.
  assert.match(cancelPolicy, /Your balance is then -10,000\u00a0₫/);
  await ask('cancel-task-vn/cancel-task', request);
  assert.equal(await balance(), -10_000);
});

test('a task lives to its end by itself, with one frame for each step', async () => {
  const { user, ask, book } = await customer({ cards: [{ ...card, expiryMonth: '12', expiryYear: '30' }] });
  // The socket lives at the same address as the API, with the scheme changed from http to ws.
  const address = server.address.replace('http', 'ws');
  const socket = new WebSocket(`${address}/v5/task?accessKey=${keys.access.VN}&userId=${user._id}`);
  const frames: Json[] = [];
  socket.on('message', (data) => frames.push(JSON.parse(String(data))));
  // The booking has to wait for the open connection, or the first frame, POSTED, could be missed.
  await once(socket, 'open');

  const deep = { areaDeepCleaning: 60, numberOfTaskersDeepCleaning: 2 };
  const payment = { method: 'CARD', cardId: 'card' };
  const job = { serviceId: 'vn-deep-cleaning', detailDeepCleaning: deep, payment };
  const { bookingId } = await book(job, 'deep-cleaning');
  await server.setTime('2025-03-03T09:01:00+07:00');
  const [upcoming] = await ask('api-asker-vn/get-upcoming-tasks');
  // Two taskers were asked for, and the first of them leads.
  assert.deepEqual(
    upcoming.acceptedTasker.map(({ isLeader }: Json) => isLeader),
    [true, false],
  );
  // The bank stops the card while the work goes on.
  await server.control('customers', {
    isoCode: 'VN',
    phone: user.phone,
    cards: [{ ...card, expiryMonth: '12', expiryYear: '30', status: 'DISABLED' }],
  });
  // The clock jumps past the end of the work, so the task is finished and the charge falls on a
  // card that has been disabled by now.
  await server.setTime('2025-03-04T17:00:01+07:00');

  const [toRate] = await ask('api-asker-vn/get-tasks-to-rate');
  // The work counts as done although the money is missing: the task can be rated, and the 660,000
  // turns up as a debt and in a message.
  assert.deepEqual([toRate._id, toRate.outStandingPayment], [bookingId, true]);
  assert.equal((await ask('api-asker-vn/get-outstanding-payment'))[0].cost, 660_000);
  const news = await ask('api-asker-vn/get-notification-not-from-vindaro');
  assert.ok(news.some(({ description }: Json) => description.includes('660,000\u00a0₫ is still due')));
  // The whole list is compared, so a repeated, missing or misplaced frame fails the test.
  assert.deepEqual(
    frames.map(({ value, data }) => [value, data.status]),
    ['POSTED', 'CONFIRMED', 'DONE'].map((status) => [bookingId, status]),
  );
  socket.close();
});

test('the customer chooses among those who want to come', async () => {
  const { ask, book, task } = await customer();
  // With autoChooseTasker off, those who accept are gathered as candidates, three of them here,
  // and the task waits for her choice.
  const { bookingId: taskId } = await book({ autoChooseTasker: false });
  await server.setTime('2025-03-03T09:01:00+07:00');
  const { status, acceptedTasker } = await task(taskId);
  assert.deepEqual([status, acceptedTasker.length], ['WAITING_ASKER_CONFIRMATION', 3]);
  const choose = (taskerId: string) => ask('update-task-vn/choose-tasker', { taskId, taskerId });
  // This tasker is not among the candidates, so choosing her must be refused and the task must go
  // on waiting.
  assert.equal((await choose('vn-tasker-12')).code, 'TASKER_NOT_FOUND');
  // Taking the second candidate tells a real choice from simply keeping the first.
  await choose(acceptedTasker[1]._id);
  const chosen = await task(taskId);
  assert.deepEqual([chosen.status, chosen.acceptedTasker], ['CONFIRMED', [acceptedTasker[1]]]);
});

test('a longer task costs more, is paid for and looks for a tasker again', async () => {
  const { ask, book, task, balance } = await customer({ wallet: 300_000 });
  const job = { payment: { method: 'CREDIT' }, promotion: { code: 'HELLO10' } };
  const { bookingId: taskId } = await book(job);
  await server.setTime('2025-03-03T09:01:00+07:00');
  const longer = { taskId, timezone: 'Asia/Ho_Chi_Minh', newDuration: 4 };
  const difference = async (newDuration: number) =>
    (await ask('update-task-vn/get-update-date-time-extra-money', { ...longer, newDuration })).extraMoney;
  // The tenth off applies to each length: three hours cost 216,000, four 288,000 and two 144,000.
  // The difference is 72,000 either way, negative when she gets money back.
  assert.deepEqual([await difference(4), await difference(2)], [72_000, -72_000]);
  await ask('update-task-vn/update-home-cleaning', longer);
  const { status, duration, costDetail, acceptedTasker } = await task(taskId);
  // The tasker who had accepted the shorter job is dropped, and the task is offered again.
  assert.deepEqual([status, duration, acceptedTasker], ['POSTED', 4, []]);
  // finalCost keeps the first price and newFinalCost holds the one after the change. The wallet
  // has paid both parts: 300,000 less 216,000 less 72,000 leaves 12,000.
  assert.deepEqual([costDetail.finalCost, costDetail.newFinalCost], [216_000, 288_000]);
  assert.equal(await balance(), 12_000);

  const tooLong = await ask('update-task-vn/update-home-cleaning', { ...longer, newDuration: 5 });
  // Five hours cost 360,000 after the discount, 72,000 more than four. With 12,000 in the wallet,
  // 60,000 is lacking.
  assert.deepEqual([tooLong.code, tooLong.data.amount], ['NOT_ENOUGH_MONEY', 60_000]);
  const atNight = await ask('update-task-vn/update-home-cleaning', { taskId, newDate: '2025-03-04T23:00:00+07:00' });
  assert.equal(atNight.code, 'OUT_OF_WORK_TIME');
  await ask('cancel-task-vn/cancel-task', { taskId, reason: 'ASKER_BUSY' });
  // Nobody has accepted since the change, so cancelling is free and the whole 288,000 comes back.
  // The two refused changes have cost nothing.
  assert.equal(await balance(), 300_000);
});

test('what a change adds to a job that a provider was paid for is paid in cash, and never given back', async () => {
  const { ask, book, task, balance } = await customer({ wallet: 300_000 });
  const { bookingId: taskId } = await book({ payment: { method: 'MOMO' } });
  await server.control('payments', { taskId, outcome: 'paid' });
  const change = (newDuration: number) =>
    ask('update-task-vn/update-home-cleaning', { taskId, timezone: 'Asia/Ho_Chi_Minh', newDuration });
  // Neither step touches finalCost, which stays at the 240,000 the provider received; only
  // newFinalCost grows, to 320,000 and then 400,000.
  for (const hours of [4, 5]) {
    await change(hours);
    const { costDetail } = await task(taskId);
    assert.deepEqual([costDetail.finalCost, costDetail.newFinalCost], [240_000, hours * 80_000]);
  }
  assert.equal(await balance(), 300_000);
  await change(2);
  // Two hours cost 160,000. The refund is reckoned from the 240,000 paid and not from the 400,000
  // last agreed, so 80,000 comes back.
  assert.equal(await balance(), 380_000);
  const [{ description }] = await ask('api-asker-vn/get-notification-not-from-vindaro');
  assert.match(description, /80,000\s₫ is back in zuPay/);
  const { refund } = await ask('cancel-task-vn/cancel-task', { taskId, reason: 'ASKER_BUSY' });
  // What remains of the provider's money is 240,000 less 80,000, and it goes to the wallet as
  // 160,000.
  assert.deepEqual([refund, await balance()], [160_000, 540_000]);
});

test('what is made longer before it is paid costs one price, and that is what comes back', async () => {
  const { ask, book, task, balance } = await customer();
  const { bookingId: taskId } = await book({ payment: { method: 'MOMO' }, promotion: { code: 'HELLO10' } });
  // The change comes before the payment is decided, so there is no earlier sum to set it against.
  await ask('update-task-vn/update-home-cleaning', { taskId, timezone: 'Asia/Ho_Chi_Minh', newDuration: 4 });
  await server.control('payments', { taskId, outcome: 'paid' });
  const { cost, costDetail } = await task(taskId);
  // Four hours at 80,000 less a tenth is 288,000. It replaces finalCost itself, and newFinalCost
  // stays undefined.
  assert.deepEqual([cost, costDetail.finalCost, costDetail.newFinalCost], [320_000, 288_000, undefined]);
  const { refund } = await ask('cancel-task-vn/cancel-task', { taskId, reason: 'ASKER_BUSY' });
  assert.deepEqual([refund, await balance()], [288_000, 288_000]);
});

/** 240000 in the afternoon, 264000 in the evening. */
const DEARER: [method: string, wallet: number, left: number, refusal?: string][] = [
  ['MOMO', 0, 0],
  ['CREDIT', 300_000, 36_000],
  ['CREDIT', 250_000, 10_000, 'NOT_ENOUGH_MONEY'],
];

// The later time costs 24,000 more. A wallet of 300,000 has 60,000 left after booking and 36,000
// after the change. One of 250,000 has only 10,000 left, so the change is refused. With MOMO the
// wallet stays at 0, as the difference is not taken from it.
for (const [method, wallet, left, refusal] of DEARER) {
  test(`others come at a dearer time: ${method}, ${refusal ?? 'settled as any change'}`, async () => {
    const { ask, book, task, balance } = await customer({ wallet });
    const dateOptions = [{ date: TOMORROW }, { date: TOMORROW.replace('T14', 'T18') }];
    const { bookingId: taskId } = await book({
      payment: { method },
      dateOptions,
      forceTasker: { taskerId: 'vn-tasker-3' },
    });
    if (method === 'MOMO') await server.control('payments', { taskId, outcome: 'paid' });
    // The ids of the options are given by the server, so they are read back from the task; the
    // second is the evening one.
    const { _id: dateOptionId } = (await task(taskId)).dateOptions[1];
    const answer = await ask('update-task-vn/choose-date-option', { taskId, dateOptionId });
    const { costDetail, forceTasker } = await task(taskId);
    // An accepted change has no code, which matches the refusal left out of the row.
    assert.equal(answer.code, refusal);
    // After a refusal the wanted tasker and the old price must both still be there, so that
    // nothing is half changed.
    assert.deepEqual(
      [costDetail.finalCost, costDetail.newFinalCost, Boolean(forceTasker)],
      refusal ? [240_000, undefined, true] : [240_000, 264_000, false],
    );
    assert.equal(await balance(), left);
  });
}

test('a weekly booking goes on until it is paused', async () => {
  const { ask, book } = await customer();
  // Tuesday, and from now on every Tuesday and Friday.
  const { bookingId } = await book({ weekday: [2, 5] });
  const [schedule] = await ask('api-asker-vn/get-schedule-tasks');
  assert.deepEqual([schedule.status, schedule.weeklyRepeater, schedule.request], ['ACTIVE', [2, 5], undefined]);
  // Dates are brought to UTC before comparing, so 14:00 in Saigon reads as 07:00Z whatever offset
  // the server writes.
  const dates = async () =>
    (await ask('api-asker-vn/get-upcoming-tasks')).map(({ date }: Json) => new Date(date).toISOString());

  await server.setTime('2025-03-04T20:00:00+07:00');
  // 4 March 2025 is a Tuesday. Once that visit is over, the next to show is Friday the 7th, and
  // after that Tuesday the 11th.
  assert.deepEqual(await dates(), ['2025-03-07T07:00:00.000Z']);
  await server.setTime('2025-03-07T20:00:00+07:00');
  assert.deepEqual(await dates(), ['2025-03-11T07:00:00.000Z']);
  const longer = {
    scheduleId: schedule._id,
    scheduleTime: schedule.scheduleTime,
    scheduleDuration: 4,
    weekday: [2, 5],
  };
  await ask('api-asker-vn/update-schedule-time', longer);
  const [{ costDetail }] = await ask('api-asker-vn/get-schedule-tasks');
  // The fourth hour has to show in the price of the schedule itself, not only in later visits.
  assert.ok(costDetail.finalCost > schedule.costDetail.finalCost);
  const setActive = (isActive: boolean) =>
    ask('api-asker-vn/active-task-schedule', { scheduleId: schedule._id, isActive });
  // A short pause books no visit twice.
  await setActive(false);
  await setActive(true);
  await server.setTime('2025-03-07T20:01:00+07:00');
  // Pausing and resuming within the same evening leaves Tuesday the 11th as the next visit.
  assert.deepEqual(await dates(), ['2025-03-11T07:00:00.000Z']);
  await setActive(false);
  await server.setTime('2025-03-11T20:00:00+07:00');
  // The visit of the 11th was already booked and took place, but a paused schedule adds no other
  // after it.
  assert.deepEqual(await dates(), []);

  const history = await ask('api-asker-vn/get-history-tasks', { page: 1, limit: 2 });
  assert.equal(history.length, 2);
  // The history holds the visits of 4, 7 and 11 March, latest first. With two to a page, the
  // second page has just the very first booking; a visit booked twice would show up here as well.
  const rest = await ask('api-asker-vn/get-history-tasks', { page: 2, limit: 2 });
  assert.deepEqual(
    rest.map(({ _id }: Json) => _id),
    [bookingId],
  );
});
