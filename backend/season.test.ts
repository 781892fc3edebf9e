/*
 * Runs one season from opening to closing against a started server. It opens the season for
 * Vietnam, checks the dates and settings that the app gets, books just outside and just inside the
 * limits, and compares prices on an ordinary and a festive day. The steps share one world and
 * build on each other, so their order matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { enterSaigon, MORNING } from './testCustomer.ts';
import { startServer } from './testServer.ts';

const server = await startServer();

test('a job for the Lunar New Year is booked long before, for days of the season alone, and never in cash', async () => {
  await server.control('world', { live: false, now: MORNING });
  const dates = await server.control('season', { isoCode: 'VN' });
  // Midnight in Vietnam is 17:00 UTC of the day before. The season thus runs from 3 February, 14
  // days before New Year's Day, up to the midnight that ends 26 February.
  assert.deepEqual(dates, {
    newYear: '2026-02-17',
    fromDate: '2026-02-02T17:00:00.000Z',
    toDate: '2026-02-26T17:00:00.000Z',
  });
  const { ask, request, book, task } = await enterSaigon(server, { wallet: 1_000_000 });
  const { isHaveEventConfig, services } = await ask('api-asker-vn/get-all-settings');
  assert.ok(isHaveEventConfig);
  assert.deepEqual((await ask('api-asker-vn/get-event-config')).paymentMethods, ['CREDIT', 'CARD']);
  const ahead = services.filter(({ isTet }: { isTet?: boolean }) => isTet).map(({ name }: { name: string }) => name);
  assert.ok(ahead.includes('CLEANING') && !ahead.includes('IRONING'));

  const on = (date: string) => ({ date, isTetBooking: true, payment: { method: 'CREDIT' } });
  // One day before the season begins; the answer names the first moment that can be booked.
  const early = await book(on('2026-02-02T14:00:00+07:00'));
  assert.deepEqual([early.code, early.data], ['SERVICE_NOT_STARTED', { beginDate: dates.fromDate }]);
  // 27 February is the first day after the season.
  assert.equal((await book(on('2026-02-27T14:00:00+07:00'))).code, 'BOOKING_DATE_INVALID');
  assert.equal(
    (await book({ ...on('2026-02-03T14:00:00+07:00'), payment: { method: 'CASH' } })).code,
    'TET_PAYMENT_INVALID',
  );
  const { bookingId } = await book(on('2026-02-03T14:00:00+07:00'));
  assert.equal((await task(bookingId)).isTetBooking, true);

  // While families are at home, taskers are paid more.
  const priceOn = async (date: string) => {
    const question = { service: { _id: 'vn-cleaning' }, task: { ...request({ date }), timezone: 'Asia/Ho_Chi_Minh' } };
    return (await ask('pricing-vn/home-cleaning', question)).cost;
  };
  // 5 February lies in the season but 12 days before New Year's Day, so it has the usual price. 17
  // February is the day itself.
  const [usual, festive] = [await priceOn('2026-02-05T14:00:00+07:00'), await priceOn('2026-02-17T14:00:00+07:00')];
  assert.equal(festive, usual * 1.3);

  await server.control('season', { isoCode: 'VN', isOpen: false });
  // The same day costs the usual price again once the season is closed.
  assert.equal(await priceOn('2026-02-17T14:00:00+07:00'), usual);
  assert.ok(!(await ask('api-asker-vn/get-all-settings')).isHaveEventConfig);
});
