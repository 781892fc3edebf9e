/*
 * Plays payments through a running test server, from a task that waits for its money to one that
 * is posted. `unpaid` books the task and returns the calls of its customer; the tests then act as
 * the provider, through the state of a payment page or the server's controls, and read the result
 * straight from `server.world`. All tests share this one server, so tasks and customers of earlier
 * tests are still there in later ones.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { IsoCode, PaymentMethod } from '../src/lib/records/common.ts';
import { type Json, startServer } from './testServer.ts';

const server = await startServer();
await server.control('world', { live: false });

/**
 * Both tests for VN sign in with the same number.
 */
const PHONES: Record<IsoCode, string> = { VN: '0987111222', TH: '0871112223', ID: '081111222333', MY: '0121112223' };
const BEGIN: Record<IsoCode, string> = {
  VN: 'payment/prepayment-task-vn-by-task-id',
  TH: 'payment/prepayment-task-th-by-task-id',
  ID: 'payment-indo/prepay-task',
  MY: 'payment-my/prepay-task',
};

/** A booked task that waits for its payment, and the hands of its customer. */
async function unpaid(country: IsoCode, method: PaymentMethod) {
  const { token, user } = await server.signIn(country, PHONES[country]);
  const payment = { method, status: 'NEW' };
  const job = { customerId: user._id, serviceName: 'CLEANING', status: 'NEW', isPrepayTask: true, payment };
  const { _id: taskId } = (await server.control('tasks', job)) as Json;
  // `body` is spread last, so a call can replace `taskId`.
  const ask = (path: string, body: object = {}) => server.ask(`v5/${path}`, { taskId, ...body }, { country, token });
  const begin = async () => (await ask(BEGIN[country], { shopperIP: '203.0.113.7' })).body;
  // Looks the task up anew at each call, to see what the server has changed since.
  const status = () => server.world.tasks.find(({ _id }) => _id === taskId)?.status;
  return { taskId, ask, begin, status };
}

test('a task is paid once, on the page of its newest try', async () => {
  const { begin, status } = await unpaid('VN', 'MOMO');
  // Both tries are for the same task, so the second closes the first.
  const [first, second] = [await begin(), await begin()];
  // `payUrl` is a full address; dropping its first three parts, up to and including the host,
  // leaves the path that `post` takes.
  const decide = (page: string, outcome: string) =>
    server.post(`${page.split('/').slice(3).join('/')}/state`, { outcome });
  await decide(first.payUrl, 'paid');
  assert.equal(status(), 'NEW');
  await decide(second.payUrl, 'failed');
  // A refusal is final for its page: paying there afterwards changes nothing, and only a new try
  // can succeed.
  await decide(second.payUrl, 'paid');
  assert.equal(status(), 'NEW');
  const third = await begin();
  await decide(third.payUrl, 'paid');
  assert.equal(status(), 'POSTED');
  assert.equal((await begin()).error.code, 'TASK_ALREADY_PAID');
});

test('nobody else can call off a payment, its customer can', async () => {
  const { taskId, ask, begin, status } = await unpaid('TH', 'SHOPEE_PAY');
  const { request_id: requestId } = await begin();
  const other = await server.signIn('TH', '0873334445');
  const path = 'v5/payment/invalidate-shopee-pay-order';
  // The stranger knows the right `requestId`, so only the owner of the payment can make the
  // difference.
  await server.ask(path, { requestId }, { country: 'TH', token: other.token });
  assert.ok(server.world.payments.has(requestId));
  await ask('payment/invalidate-shopee-pay-order', { requestId });
  assert.ok(!server.world.payments.has(requestId));
  // Names the task instead of a try, and so still works after the try was called off.
  await server.control('payments', { taskId, outcome: 'paid' });
  assert.equal(status(), 'POSTED');
});

test('another way to pay takes the place of the first', async () => {
  const { taskId, ask, status } = await unpaid('ID', 'GO_PAY');
  const change = async (method: PaymentMethod) =>
    (
      await ask('update-task-indo/update-payment-method', {
        _id: taskId,
        askerId: server.world.tasks.at(-1)?.askerId,
        payment: { method },
      })
    ).body;
  // The refused wallet leaves the task as it was, ready for the next method.
  assert.equal((await change('CREDIT')).error.code, 'NOT_ENOUGH_MONEY');
  assert.deepEqual(await change('DANA'), { isPrepayment: true, isPaid: false });
  assert.equal(status(), 'NEW');
  // Cash needs no payment in advance, so the task is posted at once.
  assert.deepEqual(await change('CASH'), { isPrepayment: false, isPaid: false });
  assert.equal(status(), 'POSTED');
});

test('each way to pay has its price, and a wallet pays once however often it is asked', async () => {
  const { taskId, ask } = await unpaid('VN', 'SHOPEE_PAY');
  const task = () => server.world.tasks.find(({ _id }) => _id === taskId);
  const { askerId } = task() ?? {};
  const { wallet } = server.world.customers.find(({ user }) => user._id === askerId) ?? {};
  assert.ok(wallet);
  // This is the server's own object, not a copy: setting it here fills the wallet, and the last
  // line reads from it what is left.
  wallet.FMainAccount = 1_000_000;
  const cost = () => task()?.costDetail?.finalCost ?? 0;
  const change = (method: PaymentMethod) =>
    ask('update-task-vn/update-payment-method', { _id: taskId, askerId, payment: { method } });

  // The price with SHOPEE_PAY has 20,000 off, which MOMO and CREDIT don't get.
  const withOffer = cost();
  await change('MOMO');
  assert.equal(cost(), withOffer + 20_000);
  await change('SHOPEE_PAY');
  assert.equal(cost(), withOffer);
  // Two requests at once and one afterwards may take the money only once: 1,000,000 less the full
  // price, which is `withOffer` and 20,000.
  await Promise.all([change('CREDIT'), change('CREDIT')]);
  await change('CREDIT');
  assert.equal(wallet.FMainAccount, 1_000_000 - withOffer - 20_000);
});
