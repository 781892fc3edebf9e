/*
 * Checks over HTTP that money is taken, given back and listed exactly once, for top-ups, debts,
 * tips and bookings. A test signs in a customer with a known wallet, pays or books, and compares
 * the balance with the list of entries. Where a payment has a page of its own, `decide` plays the
 * payer, so the test chooses when it succeeds or fails, and how often.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { IsoCode } from '../src/lib/records/common.ts';
import type { Task } from './records.ts';
import { enterSaigon, MORNING } from './testCustomer.ts';
import { type Json, startServer } from './testServer.ts';

/**
 * Started without a moment, so the world is not reset between the tests. What one leaves behind is
 * still there in the next, and therefore each signs in with a phone number of its own.
 */
const server = await startServer();

const texts = { en: 'Cleaning', vi: 'a', ko: 'a', th: 'a', id: 'a', ms: 'a' };
/**
 * It costs less than the 100,000 in the wallets below, so a refusal there is not for want of
 * money.
 */
const debt = {
  _id: 'debt',
  serviceText: texts,
  taskInfo: { address: '1 Lê Lợi' },
  createdAt: '2027-01-01T00:00:00Z',
  cost: 90_000,
  currency: '₫',
};

async function enter(phone: string, fields: object) {
  const { token } = await server.signIn('VN', phone, fields);
  // Gives the body whatever the status, so a refusal is read from `error`.
  const ask = async (path: string, body: object = {}) => (await server.ask(`v5/${path}`, body, { token })).body;
  return {
    pay: (path: string, method: string, body: object) =>
      ask(`payment/${path}`, { isoCode: 'VN', payment: { method }, shopperIP: '203.0.113.7', ...body }),
    balance: async () => (await ask('api-asker-vn/get-financial-account')).FMainAccount,
    debts: async () => (await ask('api-asker-vn/get-outstanding-payment')).length,
    history: async () =>
      (await ask('api-asker-vn/get-financial-transaction', { page: 1, limit: 100 })).map(
        (entry: { type: string; amount: number; source: { name: string } }) => [
          entry.type,
          entry.amount,
          entry.source.name,
        ],
      ),
  };
}

/**
 * Only the path of the address is used: `/a/b` becomes `a/b/state`, without the first slash
 * because `post` adds one.
 */
const decide = (address: string, outcome: string) =>
  server.post(`${new URL(address).pathname.slice(1)}/state`, { outcome });

test('a top-up raises the balance once it is paid, and only once', async () => {
  const { pay, balance, history } = await enter('0987111001', { wallet: 10_000 });
  const { payUrl } = await pay('top-up-credit', 'MOMO', { amount: 200_000 });
  // Asking for a top-up changes nothing yet.
  assert.equal(await balance(), 10_000);
  await decide(payUrl, 'paid');
  // The same page is paid twice, and the second time must add nothing: 10,000 + 200,000 is
  // 210,000, not 410,000.
  await decide(payUrl, 'paid');
  assert.equal(await balance(), 210_000);
  const { qrString } = await pay('top-up-credit', 'VIET_QR', { amount: 300_000 });
  await decide(qrString, 'paid');
  // The newest comes first, and the page that was paid twice has left a single entry.
  assert.deepEqual(await history(), [
    ['D', 300_000, 'TOP_UP_CREDIT'],
    ['D', 200_000, 'TOP_UP_CREDIT_MOMO'],
  ]);
});

test('an amount due is paid once, on the page of its newest try or from the wallet', async () => {
  const { pay, balance, debts, history } = await enter('0987111002', { wallet: 100_000, debts: [debt] });
  const body = { outstandingPaymentId: 'debt' };
  const old = await pay('recharge-payment', 'MOMO', body);
  // A second try takes the place of the first. Paying on the old page then has no effect, and the
  // new one fails, so the debt is still there.
  const failing = await pay('recharge-payment', 'MOMO', body);
  await decide(old.payUrl, 'paid');
  await decide(failing.payUrl, 'failed');
  assert.equal(await debts(), 1);
  // This page stays open while the wallet pays the same debt; an outcome that arrives on it
  // afterwards is no longer taken.
  const left = await pay('recharge-payment', 'MOMO', body);
  await pay('recharge-payment', 'CREDIT', body);
  assert.equal(await debts(), 0);
  assert.equal((await decide(left.payUrl, 'paid')).body.outcome, undefined);
  // 100,000 - 90,000, taken once although three pages and the wallet were tried.
  assert.equal(await balance(), 10_000);
  assert.deepEqual(await history(), [['C', 90_000, 'PAY_OUTSTANDING']]);
  assert.equal((await pay('recharge-payment', 'CREDIT', body)).error.code, 'TASK_HAS_BEEN_PAYMENT');
});

test('while a card is charged for an amount due, nothing else is', async () => {
  const { pay } = await enter('0987111003', { wallet: 100_000, debts: [debt] });
  const body = { outstandingPaymentId: 'debt' };
  // Nobody decides about this charge, so it is still under way when the wallet is tried.
  await pay('recharge-payment', 'CARD', body);
  assert.equal((await pay('recharge-payment', 'CREDIT', body)).error.code, 'PAYMENT_PROCESSING');
});

test('a debt and a tip of another country are paid in its money, whoever is asked', async () => {
  const { token, userId } = await server.signIn('VN', '0987111098', {
    wallet: 500_000,
    debts: [{ ...debt, _id: 'abroad' }],
  });
  // The country picks the access key of the request, whatever country the customer is in.
  const ask = async (path: string, country: IsoCode, body: object = {}) =>
    (await server.ask(`v5/${path}`, body, { token, country })).body;
  const { _id: taskId } = (await server.control('tasks', {
    customerId: userId,
    serviceName: 'CLEANING',
    duration: 2,
    status: 'DONE',
  })) as Task;
  // From here on she is in Thailand, while the debt and the finished task are still Vietnamese.
  await ask('user-asker-vn/update-user-country', 'VN', { isoCode: 'TH' });
  const owed = { outstandingPaymentId: 'abroad', payment: { method: 'CREDIT' }, isoCode: 'TH' };
  const { currency } = await ask('payment/recharge-payment-th', 'TH', owed);
  const stars = { taskId, serviceId: 'vn-cleaning', serviceName: 'CLEANING', rate: 5, feedBack: [], tip: 20_000 };
  const where = { statusUser: 'ACTIVE', city: 'Hồ Chí Minh', country: 'VN', isFavourite: false };
  await ask('rating-th/customer-rating', 'TH', { ...stars, ...where });
  const balance = async (part: string, country: IsoCode) =>
    (await ask(`api-asker-${part}/get-financial-account`, country)).FMainAccount;
  // The debt was paid in đồng through the Thai path, and the Thai wallet has nothing: the
  // Vietnamese money did not move with her.
  assert.deepEqual([currency, await balance('th', 'TH')], ['₫', 0]);
  await ask('user-asker-th/update-user-country', 'TH', { isoCode: 'VN' });
  // Back home both sums are gone from the first wallet: 500,000 - 90,000 - 20,000 = 390,000.
  assert.equal(await balance('vn', 'VN'), 500_000 - debt.cost - 20_000);
});

test('money stays in its country: a customer who moves finds it there again, with what came back meanwhile', async () => {
  const { token, userId } = await server.signIn('VN', '0987111099', { wallet: 500_000 });
  const ask = async (path: string, country: IsoCode, body: object = {}) =>
    (await server.ask(`v5/${path}`, body, { token, country })).body;
  // Marked as paid from the start, without a booking that takes the money from the wallet. That is
  // why the refund is expected on top of the 500,000.
  const task = (await server.control('tasks', {
    customerId: userId,
    serviceName: 'CLEANING',
    duration: 2,
    status: 'POSTED',
    payment: { method: 'CREDIT', status: 'paid' },
  })) as Task;
  const balances = [];
  // The order matters: the balance abroad is read first, the task is canceled while she is still
  // there, and the refund shows only in the second round.
  for (const isoCode of ['MY', 'VN'] as const) {
    await ask('user-asker-vn/update-user-country', 'VN', { isoCode });
    const path = `api-asker-${isoCode.toLowerCase()}/get-financial-account`;
    balances.push((await ask(path, isoCode)).FMainAccount);
    if (isoCode === 'MY') await ask('cancel-task-vn/cancel-task', 'VN', { taskId: task._id, reason: 'ASKER_BUSY' });
  }
  assert.deepEqual(balances, [0, 500_000 + (task.costDetail?.finalCost ?? 0)]);
});

test('each sum is told before it is taken and after it comes back, and the wallet’s list adds up to its balance', async () => {
  // The dates below are fixed days in March 2025, so the clock has to stand before them.
  await server.setTime(MORNING);
  const { ask, book, balance, request } = await enterSaigon(server, { wallet: 20_000_000 }, '0987111005');
  const payment = { method: 'CREDIT' };
  const area = { name: 'medium', oldHomeCleaning: { serviceName: 'CLEANING', bookTaskAfterHours: 5 } };
  const place = request().taskPlace;
  const home = (more: Json = {}) => ({
    addressDetail: { address: '1 Lê Lợi', contactName: 'Mai', phone: '0911111111', taskPlace: place },
    homeType: { name: 'HOME', text: texts, type: { ...area, text: texts } },
    ...more,
  });
  const detailHomeMoving = { oldHomeDetail: home({ isCleaningRequired: true }), newHomeDetail: home() };
  const move = { serviceId: 'vn-home-moving', date: '2025-03-04T08:00:00+07:00', payment, detailHomeMoving };
  const asked = { ...request(move), timezone: 'Asia/Ho_Chi_Minh' };
  // Asked with the same request that is booked next. The balance must fall by exactly this price,
  // so the cleaning of the old home has to be in it.
  const price = await ask('pricing-vn/home-moving', { service: { _id: 'vn-home-moving' }, task: asked });

  const before = await balance();
  const { bookingId: moving } = await book(move, 'home-moving');
  assert.equal(await balance(), before - price.finalCost);
  const { bookingId: lonely } = await book({ payment, date: '2025-03-06T14:00:00+07:00' });
  // No price was asked for this one, so it is what is missing beyond the price of the move.
  const paid = before - price.finalCost - (await balance());
  await server.control('tasks', { _id: lonely, status: 'EXPIRED' });
  // Looks at the newest notification only, so it has to follow the refund directly. `\s` also
  // matches a no-break space before the ₫.
  const assertBack = async (amount: number, why: string) => {
    const [news] = await ask('api-asker-vn/get-notification-not-from-vindaro', { page: 1 });
    assert.equal(news.title, why);
    assert.match(news.description, new RegExp(`${amount.toLocaleString('en')}\\s₫ is back in zuPay`));
  };
  await assertBack(paid, 'No tasker could come');

  // A confirmed booking is canceled here, so that a fee is kept and the refund is less than the
  // price.
  await server.control('tasks', { _id: moving, status: 'CONFIRMED' });
  // Read after the other refund, so that the next difference is this refund alone.
  const owed = await balance();
  const { cancelFee, refund, refundIn } = await ask('cancel-task-vn/cancel-task', { taskId: moving, reason: 'OTHER' });
  assert.ok(cancelFee > 0);
  assert.deepEqual([await balance(), refundIn], [owed + refund, 'zuPay']);
  await assertBack(refund, 'Your booking is canceled');

  const list = await ask('api-asker-vn/get-financial-transaction', { page: 1, limit: 100 });
  // Entries of type `D` add and the others take away: a `D` of 300 and a `C` of 90 make 210. The
  // sum is added to `before` because the money she started with is no entry.
  const sum = list.reduce((all: number, { type, amount }: Json) => all + (type === 'D' ? amount : -amount), 0);
  assert.equal(await balance(), before + sum);
});
