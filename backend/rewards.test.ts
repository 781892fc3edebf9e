/*
 * Plays the rewards through requests to one started server: points, vouchers, boxes, shared gifts,
 * packages and referrals. Each test signs in its customers through one helper, and several move
 * the server's clock so that visits finish, sales end or packs run out. Results are mostly read
 * back with further requests instead of from the server's memory. Within a test the order counts,
 * as balances and dates build on the steps before.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { enterSaigon } from './testCustomer.ts';
import { type Json, startServer } from './testServer.ts';

/**
 * The dates in the tests count from this moment: a sale of 120 seconds, for one, is expected to
 * end at 09:02:00.
 */
const server = await startServer('2027-03-01T09:00:00+07:00');

/**
 * The fields set up the customer, such as points or wallet. A test with two customers gives one of
 * them a phone number of its own, to keep the accounts apart.
 */
async function customer(fields?: Json, phone?: string) {
  const mai = await enterSaigon(server, fields, phone);
  const { ask } = mai;
  // What a test passes comes last and wins, so it can move the visit to another day.
  const book = (more: Json = {}) => mai.book({ date: '2027-03-02T14:00:00+07:00', ...more });
  const points = async () => (await ask('user-asker-vn/get-user')).point;
  // Asks for unused gifts unless told otherwise, and keeps only their ids.
  const gifts = async (isUsed = false) =>
    (await ask('api-asker-vn/get-my-rewards-v2', { data: { isUsed } })).map(({ _id }: Json) => _id);
  // Gives the answer as it comes: a wallet payment has the package in detail, MOMO a payUrl at
  // which the payment is still to be settled, and a refusal a code.
  const pay = (comboVoucherId: string, method: string) =>
    ask('payment-vn/pay-combo-voucher-vn', { comboVoucherId, payment: { method }, shopperIP: '203.0.113.7' });
  const packages = async (more = {}) => ask('api-asker-vn/get-list-user-combo-voucher', more);
  // The helpers come after the spread, so that this book, with its default date, replaces the
  // plain one.
  return { ...mai, book, points, gifts, pay, packages };
}

// The visit brings 24 points, 490 + 24 = 514, and the voucher costs 200 of them, which leaves 314.
test('a finished task earns points, a reward spends them, and its code makes the next booking cheaper once', async () => {
  const { ask, book, points, gifts } = await customer({ point: 490 });
  await book();
  // Three hours and a second after the visit's start it counts as finished, and its points are
  // there.
  await server.setTime('2027-03-02T17:00:01+07:00');
  assert.equal(await points(), 514);
  const { currentPoint, currentRankInfo, nextRankInfo } = await ask('api-asker-vn/get-member-info');
  assert.deepEqual([currentPoint, currentRankInfo.rankName, nextRankInfo.point], [514, 'SILVER', 2000]);

  const redeem = (giftId: string) => ask('api-asker-vn/redeem-gift', { giftId });
  const { code, data: giftId, service } = await redeem('vn-voucherCleaning');
  assert.deepEqual(service, ['vn-cleaning']);
  assert.equal(await points(), 314);
  // The 314 points that are left don't reach for this one, and the refusal comes as a code.
  assert.equal((await redeem('vn-rewardCinema')).code, 'USER_NOT_ENOUGH_POINTS');
  assert.equal((await ask('user-asker-vn/get-user')).rankInfo.rankName, 'SILVER');
  assert.equal((await ask('api-asker-vn/count-new-gift-v2')).totalNewGifts, 1);

  const date = '2027-03-04T14:00:00+07:00';
  const listed = await ask('api-asker-vn/get-gift-v2', { serviceId: 'vn-cleaning', taskDate: date, taskCost: 240_000 });
  assert.deepEqual([listed[0].promotionCode, listed[0].isDisabled], [code, false]);
  // The code is good, as the list has just shown, but only for whoever redeemed it.
  const other = await customer({ point: 2000 }, '0900000002');
  assert.equal((await other.ask('user-asker-vn/get-user')).rankInfo.rankName, 'GOLD');
  assert.equal((await other.book({ date, promotion: { code } })).code, 'PROMOTION_CODE_INVALID');

  const { bookingId: taskId } = await book({ date, promotion: { code } });
  // The voucher takes 20,000 off the 240,000.
  assert.equal((await ask('api-asker-vn/get-task-detail', { taskId })).costDetail.finalCost, 220_000);
  // Booking moves the gift from the unused to the used ones; cancelling the task below moves it
  // back.
  assert.deepEqual([await gifts(), await gifts(true)], [[], [giftId]]);
  assert.equal((await book({ date, promotion: { code } })).code, 'PROMOTION_CODE_INVALID');
  await ask('cancel-task-vn/cancel-task', { taskId, reason: 'ASKER_BUSY' });
  assert.deepEqual([await gifts(), await gifts(true)], [[giftId], []]);
});

test('what costs no points is there once', async () => {
  const { ask, points } = await customer();
  const redeem = () => ask('api-asker-vn/redeem-gift', { giftId: 'vn-voucherWelcome' });
  assert.equal((await redeem()).source, 'SYSTEM');
  assert.equal((await redeem()).code, 'INCENTIVE_CAN_GET_ONCE');
  assert.equal(await points(), 0);
});

test('a sale makes rewards cheaper until it ends', async () => {
  const { ask, points } = await customer({ point: 1000 });
  const sale = () => ask('api-asker-vn/get-rewards-flash-sale');
  assert.equal((await sale()).endDate, '2027-03-01 12:00:00');
  // Replaces the running sale with one that ends two minutes from now.
  await server.control('flash-sale', { isoCode: 'VN', seconds: 120 });
  assert.equal((await sale()).endDate, '2027-03-01 09:02:00');
  await ask('api-asker-vn/redeem-gift', { giftId: 'vn-rewardCake' });
  // The cake costs 144 in the sale and 240 without it, so the second one, after the end, leaves
  // 616.
  assert.equal(await points(), 1000 - 144);
  await server.setTime('2027-03-01T09:02:01+07:00');
  assert.deepEqual(await sale(), {});
  await ask('api-asker-vn/redeem-gift', { giftId: 'vn-rewardCake' });
  assert.equal(await points(), 1000 - 144 - 240);
});

// The 360 points pay for two boxes at 180 each. Every box holds two gifts, so four gifts and no
// points remain, and the third try is refused.
test('a secret box hands out gifts for points, and only for points', async () => {
  const { user, ask, points, gifts } = await customer({ point: 360 });
  const open = () =>
    ask('api-asker-vn/redeem-bundle-voucher', { userId: user._id, bundleVoucherId: 'vn-boxBreakfast' });
  const drawn = await open();
  // Both lists are sorted because only their content matters, not their order.
  assert.deepEqual(drawn.map(({ _id }: Json) => _id).sort(), (await gifts()).sort());
  assert.equal(drawn.length, 2);
  await open();
  assert.equal((await open()).code, 'USER_NOT_ENOUGH_POINTS');
  assert.deepEqual([await points(), (await gifts()).length], [0, 4]);
  // Even the cheapest box costs 100 points, so with none left the list is empty.
  const affordable = await ask('api-asker-vn/get-list-bundle-voucher', { isOnlyDealsCanBuy: true });
  assert.deepEqual(affordable, []);
});

test('a shared gift changes hands once, and a tasker gets lucky money once', async () => {
  const friend = await customer({}, '0900000002');
  const { ask, gifts } = await customer();
  const give = (rewardId: string) => server.control('gifts', { customerId: friend.user._id, rewardId });
  // Promise.all keeps the order of the names, so each gift lands in its own variable.
  const [shared, own, money] = await Promise.all(['vn-voucherAnything', 'vn-rewardBook', 'vn-luckyMoney50'].map(give));
  // The receiver asks, and names the friend who shares.
  const take = ({ _id: giftId }: Json) => ask('api-asker-vn/share-gift', { sharedUserId: friend.user._id, giftId });
  // 50,000 of another currency would pay for everything.
  const { token } = await server.signIn('TH', '0900000003');
  const abroad = { sharedUserId: friend.user._id, giftId: shared._id };
  // This has to come before the gift is taken: afterwards it would be GIFT_NOT_FOUND in any
  // country, and the check would prove nothing.
  const refused = await server.ask('v5/api-asker-th/share-gift', abroad, { country: 'TH', token });
  assert.equal(refused.body.error?.code, 'GIFT_NOT_FOUND');
  assert.deepEqual(await take(shared), { sharedName: friend.user.name });
  assert.equal((await take(shared)).code, 'GIFT_NOT_FOUND');
  assert.equal((await take(own)).code, 'GIFT_CAN_NOT_SHARE');
  assert.deepEqual(await gifts(), [shared._id]);

  const lucky = { giftId: money._id, taskerId: 'vn-tasker-1' };
  const { taskers, promotionAmount } = await friend.ask('api-asker-vn/lixi-tasker', lucky);
  assert.deepEqual([taskers, promotionAmount], [[{ name: 'Nguyễn Thu Hà' }], 50_000]);
  assert.equal((await friend.ask('api-asker-vn/lixi-tasker', lucky)).code, 'GIFT_NOT_FOUND');
});

// The first payment is left open at MOMO while the wallet pays 99,000 of its 150,000. When MOMO
// then reports success too, there is still one package with five vouchers, and 51,000 in the
// wallet.
test('a package is paid once, however often somebody tries, and holds its vouchers', async () => {
  const { ask, pay, packages, gifts } = await customer({ wallet: 150_000 });
  const first = await pay('vn-packageCleaning', 'MOMO');
  const { detail } = await pay('vn-packageCleaning', 'CREDIT');
  assert.equal(detail._id, 'vn-packageCleaning');
  // The path of the payment page, without its leading slash, is also where its outcome is posted.
  await server.post(`${new URL(first.payUrl).pathname.slice(1)}/state`, { outcome: 'paid' });
  const held = await packages();
  assert.equal(held.length, 1);
  assert.equal((await gifts()).length, 5);
  assert.equal((await ask('api-asker-vn/get-financial-account')).FMainAccount, 51_000);
  // The remaining 51,000 don't cover another 99,000. This refusal leaves no entry in the history
  // below.
  assert.equal((await pay('vn-packageCleaning', 'CREDIT')).code, 'NOT_ENOUGH_MONEY');

  const [{ promotionCode: code }] = await ask('api-asker-vn/get-my-rewards-v2');
  const check = { promotion: { code }, askerId: '', serviceId: 'vn-cleaning', isoCode: 'VN' };
  assert.equal((await ask('promotion-vn/post-task', check)).promotion.code, code);
  const history = await ask('api-asker-vn/get-list-combo-voucher-transaction-histories');
  // The newest comes first. The late MOMO payment stands as failed although its page reported it
  // as paid.
  assert.deepEqual(
    history.map(({ status, paymentMethod }: Json) => [status, paymentMethod]),
    [
      ['PAID', 'CREDIT'],
      ['FAILED', 'MOMO'],
    ],
  );

  const free = () => ask('api-asker-vn/get-free-combo-voucher', { comboVoucherId: 'vn-packageFree' });
  assert.equal((await free()).detail._id, 'vn-packageFree');
  assert.equal((await free()).code, 'COMBO_VOUCHER_CAN_GET_ONCE');
  assert.equal(
    (await ask('api-asker-vn/get-free-combo-voucher', { comboVoucherId: detail._id })).code,
    'COMBO_VOUCHER_NOT_FREE',
  );
  assert.equal((await packages()).length, 2);
});

test('a subscription renews itself from the wallet until it is cancelled', async () => {
  const { ask, pay, packages, gifts } = await customer({ wallet: 200_000 });
  await pay('vn-packageMonthly', 'CREDIT');
  const [{ _id: userComboVoucherId }] = await packages();
  const detail = () => ask('api-asker-vn/get-user-combo-voucher-detail', { userComboVoucherId });
  // The first month is over by now, so the pack has renewed once.
  await server.setTime('2027-04-05T09:00:00+07:00');
  const { extendedHistories, vouchers, status } = await detail();
  assert.deepEqual([extendedHistories.length, vouchers[0].remainQuantity, status], [1, 4, 'ACTIVE']);
  // Four and not eight: the vouchers of the first month don't pile up with the new ones.
  assert.equal((await gifts()).length, 4);
  const news = await ask('api-asker-vn/get-notification-not-from-vindaro');
  // The amount and its currency sign are joined by a no-break space; an ordinary one would not
  // match.
  assert.ok(news.some(({ description }: Json) => description.includes('49,000\u00a0₫. Your new vouchers')));
  await ask('api-asker-vn/cancel-combo-voucher-subscription', { userComboVoucherId, reasons: [] });
  // Cancelling stops the next renewal, not the month that is already paid.
  assert.deepEqual([(await detail()).isCancelled, (await detail()).status], [true, 'ACTIVE']);
  await server.setTime('2027-05-05T09:00:00+07:00');
  assert.deepEqual([await packages(), (await packages({ isExpired: true })).length], [[], 1]);
  // Two charges of 49,000, the purchase and one renewal, leave 102,000.
  assert.equal((await ask('api-asker-vn/get-financial-account')).FMainAccount, 200_000 - 2 * 49_000);
});

// The purchase leaves 11,000 of 60,000, too little for another 49,000.
test('a pack that can’t renew is told before its day, and ends with a word', async () => {
  const { ask, pay, packages } = await customer({ wallet: 60_000 });
  await pay('vn-packageMonthly', 'CREDIT');
  const [{ expiredDate }] = await packages();
  const news = async () =>
    (await ask('api-asker-vn/get-notification-not-from-vindaro', { page: 1 })).flatMap(({ title }: Json) =>
      title.includes('saver pack') ? title : [],
    );
  const HOUR = 3_600_000;
  // Counts from the end of the pack, so negative hours lie before it.
  const hours = (after: number) => server.setTime(new Date(Date.parse(expiredDate) + after * HOUR).toISOString());
  // Customers are told two days ahead: at 49 hours there is no news yet, at 47 there is.
  await hours(-49);
  assert.deepEqual(await news(), []);
  await hours(-47);
  // The pattern spans the whole text, so it also proves that there is just one message: a second
  // title would be joined on with a comma. The comma after the weekday is optional.
  assert.match(String(await news()), /^Your saver pack renews on \w+,? \d+ \w+$/);
  await hours(1);
  // The latest news comes first, so the end of the pack stands before its warning.
  assert.equal((await news())[0], 'Your saver pack has ended');
  assert.equal((await ask('api-asker-vn/get-financial-account')).FMainAccount, 11_000);
});

// The booking alone earns nothing; the inviter's voucher comes once the visit is over.
test('who invites a friend gets a voucher with the friend’s first finished task', async () => {
  const friend = await customer({ referralCode: 'COMEALONG' }, '0900000002');
  const { book } = await customer({ friendCode: 'COMEALONG' });
  await book();
  assert.deepEqual(await friend.gifts(), []);
  await server.setTime('2027-03-02T17:00:01+07:00');
  assert.equal((await friend.gifts()).length, 1);
});
