/*
 * Runs plans through the real server: booking, paying, changing, expiring, renewing, giving up and
 * being suggested by a tasker. The tests share one server whose clock they move by hand, and
 * planning() signs in a customer and hands out the calls they have in common. Amounts are compared
 * to the exact đồng, so a change in pricing or rounding shows up here.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { IsoCode } from '../../src/lib/records/common.ts';
import { enterSaigon, MORNING } from '../testCustomer.ts';
import { type Json, startServer } from '../testServer.ts';

const server = await startServer(MORNING);
/**
 * Four Wednesdays, the fewest visits checkPlan accepts where the service sets no other minimum.
 */
const DAYS = ['2025-03-05', '2025-03-12', '2025-03-19', '2025-03-26'];
const at = (hour: string) => DAYS.map((day) => `${day}T${hour}:00:00+07:00`);

/** A customer who can have her home cleaned on four Wednesdays, and what she does with that plan. */
async function planning(fields: Json = {}) {
  // The fields go to the customer, such as the wallet she starts with; what varies in a plan goes
  // to bookPlan instead.
  const mai = await enterSaigon(server, fields);
  const plan = {
    serviceId: 'vn-cleaning-subscription',
    isoCode: 'VN',
    startDate: at('09')[0],
    endDate: '2025-04-05T23:59:59+07:00',
    timezone: 'Asia/Ho_Chi_Minh',
    weekday: [3],
    schedule: at('09'),
    duration: 3,
    month: 2,
    taskPlace: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' },
    location: { lat: 10.77, lng: 106.68 },
    address: '212 Võ Văn Tần, Quận 3',
    homeType: 'HOME',
    description: '212',
  };
  // The extra fields come last and replace those of the plan, so a test can send another schedule
  // or address.
  const bookPlan = (method: string, more: Json = {}) =>
    mai.ask('booking/subscription', { ...plan, payment: { method }, ...more });
  const plans = () => mai.ask('api-asker-vn/get-subscriptions');
  const upcoming = () => mai.ask('api-asker-vn/get-upcoming-tasks');
  // Without a code the promotion is sent as empty text, and the plan keeps the one it was booked
  // with.
  const repay = (subscriptionId: string, method: string, promotionCode = '') =>
    mai.ask('payment/repay-subscription', { subscriptionId, payment: { method }, promotionCode });
  return { ...mai, plan, bookPlan, plans, upcoming, repay };
}

/** Four visits of 240000, and a twentieth less for two months. */
const PRICE = 912_000;

test('a plan is paid once, and each of its visits is a task that can be given back', async () => {
  // Enough for one plan with 100000 left over, so a second charge would show in the balance.
  const { ask, bookPlan, plans, upcoming, balance } = await planning({ wallet: PRICE + 100_000 });
  const tooFew = await bookPlan('CREDIT', { schedule: at('09').slice(1) });
  assert.equal(tooFew.code, 'NUMBER_TASK_NOT_ENOUGH');
  // An undefined field is dropped from the JSON; bookPlan then takes an empty schedule, which
  // fails the same minimum.
  assert.equal((await bookPlan('CREDIT', { schedule: undefined })).code, 'NUMBER_TASK_NOT_ENOUGH');
  assert.equal((await bookPlan('CREDIT')).data.amount, PRICE);
  // Refused before any payment is tried, so the balance below has gone down once.
  assert.equal((await bookPlan('CREDIT')).code, 'BOOKING_IS_DUPLICATE');
  assert.equal(await balance(), 100_000);

  const [{ _id: subscriptionId, status }] = await plans();
  // The visits of a plan come as one entry: the next visit, with the other three in its
  // relatedTasks. Anything in hidden would mean that they were not grouped.
  const [next, ...hidden] = await upcoming();
  const visits = [next, ...next.relatedTasks.tasks];
  assert.deepEqual([status, hidden, visits.length], ['ACTIVE', [], 4]);
  const costs = visits.map(({ costDetail }: Json) => costDetail.finalCost);
  // The shares of the visits have to add up to what was paid, or giving visits back one by one
  // would return too much or too little.
  assert.equal(
    costs.reduce((total: number, cost: number) => total + cost, 0),
    PRICE,
  );
  // The first one finds its tasker now, the last one shortly before its time.
  await server.setTime('2025-03-03T10:00:00+07:00');
  const { schedule } = await ask('api-asker-vn/get-detail-subscription-schedule', { subscriptionId });
  assert.deepEqual(
    schedule.map((visit: Json) => visit.status),
    ['CONFIRMED', 'POSTED', 'POSTED', 'POSTED'],
  );

  // The visit of 12 March. What comes back is its own share of the discounted price.
  const cancel = { taskId: visits[1]._id, reason: 'ASKER_BUSY', date: '2025-03-03T03:00:00.000Z' };
  assert.equal((await ask('cancel-task-vn/cancel-task-subscription', cancel)).refund, costs[1]);
  assert.equal(await balance(), 100_000 + costs[1]);

  // An evening costs a tenth more, whatever the plan has taken off.
  const later = { taskId: visits[2]._id, newDate: '2025-03-19T17:00:00+07:00' };
  // A tenth of the full 240000. Taken from 228000, a quarter of PRICE, it would be 22800.
  assert.deepEqual(await ask('update-task-vn/get-update-date-time-extra-money', later), { extraMoney: 24_000 });
  await ask('update-task-vn/update-home-cleaning', later);
  // The UTC date is the local one here: 09:00 and 17:00 at +07:00 are 02:00 and 10:00 UTC. The
  // canceled 12 March has left the schedule.
  const days = (await plans())[0].schedule.map((date: string) => new Date(date).getUTCDate());
  assert.deepEqual(days, [5, 19, 26]);
  assert.equal(await balance(), 100_000 + costs[1] - 24_000);

  // The last visit starts at 09:00 and takes three hours, so endInTime has its moment at 12:00:00,
  // a second earlier.
  await server.setTime('2025-03-26T12:00:01+07:00');
  assert.equal((await plans())[0].status, 'DONE');
  assert.deepEqual(await upcoming(), []);
});

test('an unpaid plan is changed, paid another way and given up', async () => {
  const { ask, bookPlan, plans, upcoming, repay, balance } = await planning({ wallet: 2_000_000 });
  // A transfer leaves the plan NEW until the money is reported. The order id is the plan's own id,
  // and the phone is the customer's, as the plan names none.
  const { data } = await bookPlan('DIRECT_TRANSFER', { promotion: { code: 'HELLO10' } });
  const [{ _id: subscriptionId, status, costDetail }] = await plans();
  assert.deepEqual(
    [status, data.orderId, data.cost, data.phone],
    ['NEW', subscriptionId, costDetail.finalCost, '0900000001'],
  );
  assert.ok(costDetail.finalCost < PRICE);
  // Visits become tasks when the plan is paid, not when it is booked.
  assert.deepEqual(await upcoming(), []);

  const change = { subscriptionId, timezone: 'Asia/Ho_Chi_Minh', newDuration: 2, pet: [] };
  await ask('update-task-vn/new-subscription', change);
  const [changed] = await plans();
  // 240000 for three hours is 80000 an hour, so four visits of two hours cost 640000 before
  // discounts.
  assert.deepEqual([changed.duration, changed.costDetail.cost], [2, 640_000]);
  // The transfer was for another plan.
  const late = await server.post('control/payments', { orderId: subscriptionId, outcome: 'paid' });
  // changePlan has closed the open payment, so a report for it finds nothing.
  assert.equal(late.status, 404);

  assert.equal((await repay(subscriptionId, 'CREDIT', 'OTHER')).code, 'SUBSCRIPTION_ALREADY_HAS_PROMOTION');
  const { amount } = await repay(subscriptionId, 'CREDIT');
  assert.equal(amount, changed.costDetail.finalCost);
  assert.equal(await balance(), 2_000_000 - amount);
  // A second try is refused and must leave the wallet alone, which the next line checks.
  assert.equal((await repay(subscriptionId, 'CREDIT')).code, 'TASK_HAS_BEEN_PAYMENT');
  assert.equal(await balance(), 2_000_000 - amount);

  await ask('api-asker-vn/cancel-subscription', { subscriptionId });
  // Nothing had been visited, so the wallet is back at its full 2000000.
  assert.deepEqual([await plans(), await upcoming(), await balance()], [[], [], 2_000_000]);
  // One word for all visits.
  const news = await ask('api-asker-vn/get-notification-not-from-vindaro', { page: 1 });
  // One message with the whole sum, not four with a share each. The space before the sign is a
  // no-break one.
  assert.deepEqual(
    news.filter(({ title }: Json) => /cancel/.test(title)).map(({ description }: Json) => description),
    [`${amount.toLocaleString('en')}\u00a0₫ is back in zuPay.`],
  );
});

test('a plan whose code was used up elsewhere can be paid without it', async () => {
  const { plan, bookPlan, plans, repay } = await planning({ wallet: 5_000_000 });
  const promotion = { code: 'HELLO10' };
  // Booked with the code but not paid, so the code is not used up yet.
  await bookPlan('MOMO', { promotion });
  // Another address, or it would count as a duplicate. The wallet pays at once, and that uses up
  // the code for both plans.
  await bookPlan('CREDIT', { promotion, address: 'Elsewhere' });
  const { _id: subscriptionId } = (await plans()).find(({ address }: Json) => address === plan.address);
  // The first try is refused to tell the customer that the discount is gone. The same request then
  // goes through at the full price.
  assert.equal((await repay(subscriptionId, 'CREDIT')).code, 'PROMOTION_CODE_INVALID');
  assert.equal((await repay(subscriptionId, 'CREDIT')).amount, PRICE);
});

test('a plan becomes active when its provider reports the money, and expires without it', async () => {
  const { ask, plan, bookPlan, plans, upcoming, repay } = await planning();
  await bookPlan('MOMO');
  await bookPlan('MOMO', { address: 'Elsewhere' });
  // bookPlan puts new plans in front, so the one booked last comes first.
  const [second, first] = await plans();
  await server.control('payments', { orderId: first._id, outcome: 'paid' });
  assert.deepEqual(
    (await plans()).map(({ status }: Json) => status),
    ['NEW', 'ACTIVE'],
  );
  assert.equal((await upcoming())[0].subscriptionId, first._id);

  // The last visit would have ended at noon the day before.
  await server.setTime('2025-03-27T09:00:00+07:00');
  assert.equal((await plans())[0].status, 'EXPIRED');
  // An expired plan cannot simply be paid: its dates are over and have to be changed first.
  assert.equal((await repay(second._id, 'MOMO')).code, 'SUBSCRIPTION_HAS_BEGUN');
  const newSchedule = ['2025-04-02', '2025-04-09', '2025-04-16', '2025-04-23'].map((day) => `${day}T09:00:00+07:00`);
  const renewal = { subscriptionId: second._id, timezone: plan.timezone, newSchedule };
  await ask('update-task-vn/update-expired-subscription', renewal);
  const [renewed] = await plans();
  assert.deepEqual([renewed.status, renewed.schedule], ['NEW', newSchedule]);
  // This provider collects the money on its own page, so the answer carries a link and the plan
  // stays NEW for now.
  assert.ok((await repay(second._id, 'MOMO')).payUrl);
});

test('a tasker suggests a plan and comes to every visit of it', async () => {
  const { user, ask, bookPlan, upcoming } = await planning({ wallet: 2_000_000 });
  const { _id } = await server.control('suggestions', { customerId: user._id, taskerId: 'vn-tasker-5' });
  const get = () => ask('api-asker-vn/get-subscription-suggestion', { subscriptionRequestId: _id });
  const { taskerId, schedule } = await get();
  // The suggestion exists, but for another tasker, and that counts as not found.
  assert.equal(
    (await bookPlan('CREDIT', { requestId: _id, forceAcceptTaskerId: 'vn-tasker-1' })).code,
    'SUBSCRIPTION_REQUEST_NOT_FOUND',
  );
  // Takes the dates the tasker proposed instead of the usual four. Booking uses up the suggestion,
  // so reading it again fails.
  await bookPlan('CREDIT', { schedule, requestId: _id, forceAcceptTaskerId: taskerId });
  assert.equal((await get()).code, 'SUBSCRIPTION_REQUEST_NOT_FOUND');
  await server.setTime('2025-03-03T10:00:00+07:00');
  assert.equal((await upcoming())[0].acceptedTasker[0]._id, 'vn-tasker-5');
});

const text = { vi: '', en: '', ko: '', th: '', id: '' };
/**
 * Age type 1 keeps childCare on the list younger6YearsBaseCost; a single child of type 2 would
 * move the whole visit to the other list.
 */
const child = { numberOfChildren: 1, detailChildren: [{ weight: 1, age: { type: 1, text } }] };
const FAMILY = { TH: 'booking-th', ID: 'booking-indo', MY: 'booking-my' };
/** Where each kind is booked; nothing: not there. */
const KINDS: [kind: string, own: Json, paths: Partial<Record<IsoCode, string>>][] = [
  ['elderly-care', {}, FAMILY],
  ['patient-care', {}, { ...FAMILY, ID: 'api-asker-indo', MY: 'api-asker-my' }],
  ['child-care', { detailChildCare: child }, FAMILY],
  [
    'office-cleaning',
    { detailOfficeCleaning: { area: 50, numberOfTaskers: 1, duration: 2 } },
    { ...FAMILY, MY: undefined },
  ],
];
const ABROAD = {
  TH: ['th', 'Bangkok', 'Watthana'],
  ID: ['indo', 'Jakarta', 'Jakarta Selatan'],
  MY: ['my', 'Kuala Lumpur', 'Bangsar'],
} as const;

for (const country of ['TH', 'ID', 'MY'] as const) {
  test(`every plan of ${country} is booked on its own path`, async () => {
    const [part, city, district] = ABROAD[country];
    const { token } = await server.signIn(country, '0900000009', { wallet: 100_000_000 });
    const ask = async (path: string, body: Json = {}) =>
      (await server.ask(`v5/${path}`, body, { country, token })).body;
    // Just the plan's fields are wanted; the customer who comes with them is not used.
    const { plan } = await planning();
    // A kind whose path is undefined is left out, which makes four plans for TH and ID and three
    // for MY.
    const wanted = KINDS.filter(([, , paths]) => paths[country]);
    for (const [kind, own, paths] of wanted) {
      const place = {
        taskPlace: { country, city, district },
        isoCode: country,
        duration: 4,
        payment: { method: 'CREDIT' },
      };
      const serviceId = `${country.toLowerCase()}-${kind}-subscription`;
      // Later spreads win: the country's place replaces the one in Saigon, then come the fields of
      // this kind. Address and times are the same for every kind, and the service alone keeps them
      // from being duplicates.
      const answer = await ask(`${paths[country]}/subscription-${kind}`, { ...plan, ...place, ...own, serviceId });
      assert.ok(answer.data?.amount > 0, `${kind}: ${JSON.stringify(answer)}`);
    }
    const upcoming = await ask(`api-asker-${part}/get-upcoming-tasks`);
    // One entry for each plan, each with three visits behind its first.
    assert.deepEqual(
      upcoming.map(({ relatedTasks }: Json) => relatedTasks.tasks.length),
      wanted.map(() => 3),
    );
  });
}
