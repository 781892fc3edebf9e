import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { startServer, type TestServer } from './testServer.ts';

let server: TestServer;
before(async () => {
  server = await startServer();
});
after(() => server.close());

const texts = { en: 'Cleaning', vi: 'a', ko: 'a', th: 'a', id: 'a', ms: 'a' };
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

const decide = (address: string, outcome: string) =>
  server.post(`${new URL(address).pathname.slice(1)}/state`, { outcome });

test('a top-up raises the balance once it is paid, and only once', async () => {
  const { pay, balance, history } = await enter('0987111001', { wallet: 10_000 });
  const { payUrl } = await pay('top-up-credit', 'MOMO', { amount: 200_000 });
  assert.equal(await balance(), 10_000);
  await decide(payUrl, 'paid');
  await decide(payUrl, 'paid');
  assert.equal(await balance(), 210_000);
  assert.deepEqual(await history(), [['D', 200_000, 'TOP_UP_CREDIT_MOMO']]);
});

test('an amount due is paid once, on the page of its newest try or from the wallet', async () => {
  const { pay, balance, debts, history } = await enter('0987111002', { wallet: 100_000, debts: [debt] });
  const body = { outstandingPaymentId: 'debt' };
  const old = await pay('recharge-payment', 'MOMO', body);
  const failing = await pay('recharge-payment', 'MOMO', body);
  await decide(old.payUrl, 'paid');
  await decide(failing.payUrl, 'failed');
  assert.equal(await debts(), 1);
  await pay('recharge-payment', 'CREDIT', body);
  assert.equal(await debts(), 0);
  assert.equal(await balance(), 10_000);
  assert.deepEqual(await history(), [['C', 90_000, 'PAY_OUTSTANDING']]);
  assert.equal((await pay('recharge-payment', 'CREDIT', body)).error.code, 'TASK_HAS_BEEN_PAYMENT');
});

test('while a card is charged for an amount due, nothing else is', async () => {
  const { pay } = await enter('0987111003', { wallet: 100_000, debts: [debt] });
  const body = { outstandingPaymentId: 'debt' };
  await pay('recharge-payment', 'CARD', body);
  assert.equal((await pay('recharge-payment', 'CREDIT', body)).error.code, 'PAYMENT_PROCESSING');
});
