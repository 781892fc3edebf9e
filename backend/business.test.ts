/*
 * Plays through company accounts over the server's HTTP paths: registering, members, groups,
 * allowances and money coming back. `enter` signs somebody in and hands out an `ask` bound to that
 * person, and `company` uses it to build an active company with one group. The money tests compare
 * balances before and after each step, so their amounts are chosen to leave visible remainders.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { type Json, startServer } from './testServer.ts';

/**
 * The date is part of the expectations: the history is asked for March 2027, and the next
 * allowance is 22 days away.
 */
const server = await startServer('2027-03-10T09:00:00+07:00');

async function enter(phone: string, fields: Json = {}) {
  const { user, token } = await server.signIn('VN', phone, fields);
  // Gives back the body on success and the error otherwise, so a test reads `code` straight from a
  // refused call.
  const ask = async (path: string, body: Json = {}) => {
    // The body is spread last, so a test can replace the default product `zuBenefit` with its own.
    const own = { businessId: '', businessService: 'zuBenefit', ...body };
    // A bare name belongs to `api-asker-vn`, while a path with a slash already names its own
    // service.
    const answer = await server.ask(`v5/${path.includes('/') ? path : `api-asker-vn/${path}`}`, own, { token });
    return answer.status === 200 ? answer.body : answer.body.error;
  };
  return { id: user._id, user, ask };
}

const REQUEST = { name: 'Mai Co', email: 'mai@example.com', taxCode: '0312345678', phone: '0900000001' };

/** Somebody with an active company, and people with their own phones in one group. */
async function company(paidIn: number, amount: number, phones: string[]) {
  // The order matters: a company has to be registered before it can be activated, active before it
  // can have groups, and the group must exist before members can be put in it.
  const admin = await enter('0900000001');
  await admin.ask('create-business', REQUEST);
  await server.control('business', { customerId: admin.id, status: 'ACTIVE', paidIn });
  // `Promise.all` keeps the order, so `people[0]` belongs to the first phone.
  const people = await Promise.all(phones.map((phone) => enter(phone)));
  const { detail } = await admin.ask('create-business-level', { name: 'Office', amount });
  const memberInfos = people.map(({ id: userId, user }) => ({ userId, phone: user.phone, levelId: detail._id }));
  await admin.ask('add-members-to-business', { memberInfos });
  // A function rather than a value, so each call sees the groups as they are by then.
  const levels = () => admin.ask('list-members-by-level');
  /** All money that the company has ever had, wherever it is. */
  const everywhere = async () => {
    const wallets = await Promise.all(people.map(({ ask }) => ask('get-financial-account')));
    const { zuPay } = (await admin.ask('user-asker-vn/get-user')).business;
    // The company comes first, then the members in the order of their phones.
    return [zuPay, ...wallets.map(({ zuPayBenefit }) => zuPayBenefit)];
  };
  return { admin, people, levelIds: [detail._id], levels, everywhere };
}

test('whoever registers a company manages it, once it is active', async () => {
  const { ask, id } = await enter('0900000001');
  assert.deepEqual(await ask('create-business', REQUEST), {});
  // One person can run only one company, so the second attempt is refused even before the first is
  // active.
  assert.equal((await ask('create-business', REQUEST)).code, 'BUSINESS_ALREADY_EXISTS');
  const { business, isBusinessAdmin } = await ask('user-asker-vn/get-user');
  assert.deepEqual(
    [business.status, business.zuPay, business.numberOfMembers, isBusinessAdmin],
    ['REGISTERED', 0, 0, true],
  );
  // Managing is refused while the company is still `REGISTERED`; the same call works after the
  // activation below.
  assert.equal((await ask('list-members-by-level')).code, 'BUSINESS_NOT_ACTIVE');
  await server.control('business', { customerId: id, status: 'ACTIVE' });
  assert.equal((await ask('list-members-by-level')).balance, 0);
  // Naming a company other than one's own is refused, even for somebody who manages one.
  assert.equal((await ask('list-members-by-level', { businessId: 'company-1' })).code, 'USER_PERMISSION_DENIED');
  const stranger = await enter('0900000002');
  assert.equal((await stranger.ask('list-members-by-level')).code, 'USER_PERMISSION_DENIED');
});

test('a phone number says what it is to the company', async () => {
  const { ask } = await enter('0938000005');
  // Each phone stands at the position of the status expected for it below. The last one is the
  // manager's own.
  const phones = ['0977000000', '0938000001', '0938000006', '0938000013', '0938000005'];
  const { users } = await ask('verify-members', { phones });
  assert.deepEqual(
    users.map(({ phone, status }: Json) => [phone, status]),
    phones.map((phone, index) => [
      phone,
      ['NOT_REGISTERED', 'REGISTERED', 'IS_MEMBER', 'IS_OTHER_BUSINESS', 'IS_BUSINESS'][index],
    ]),
  );
});

test('money goes to all members of a group or to none, and what they have not spent comes back', async () => {
  // Three members at 333,333 need 999,999, which leaves 2 of the 1,000,001.
  const { admin, people, levelIds, everywhere } = await company(1_000_001, 333_333, [
    '0900000002',
    '0900000003',
    '0900000004',
  ]);
  assert.deepEqual(await admin.ask('get-total-topup-zupay', { levelIds }), {
    zuPay: 1_000_001,
    zuPayTopup: 999_999,
    remain: 2,
  });
  await admin.ask('topup-members-level', { levelIds });
  assert.deepEqual(await everywhere(), [2, 333_333, 333_333, 333_333]);
  // Another round needs 999,999 and only 2 are left, so it is refused as a whole.
  assert.equal((await admin.ask('topup-members-level', { levelIds })).code, 'BUSINESS_NOT_ENOUGH_MONEY');

  // Spending some of the allowance shows that revoking takes what is left, not what was given.
  const [buyer] = people;
  const { bookingId: taskId } = await buyer!.ask('booking/home-cleaning', {
    askerId: buyer!.id,
    serviceId: 'vn-cleaning',
    isoCode: 'VN',
    address: '212 Võ Văn Tần, Quận 3',
    phone: buyer!.user.phone,
    countryCode: '+84',
    lat: 10.7757,
    lng: 106.6889,
    taskPlace: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' },
    date: '2027-03-12T14:00:00+07:00',
    duration: 3,
    payment: { method: 'ZUPAY_BENEFIT' },
  });
  // The booking cost 240,000, and 333,333 − 240,000 = 93,333.
  assert.deepEqual(await everywhere(), [2, 93_333, 333_333, 333_333]);
  // 93,333 + 333,333 + 333,333 = 759,999 can come back, and with the 2 that stayed the company has
  // 760,001.
  const { zuPayRevoke, remain } = await admin.ask('get-total-revoke-zupay', { levelIds });
  assert.deepEqual([zuPayRevoke, remain], [759_999, 760_001]);
  await admin.ask('revoke-members-level', { levelIds });
  assert.deepEqual(await everywhere(), [760_001, 0, 0, 0]);

  const month = { month: 3, year: 2027 };
  const memberId = (await buyer!.ask('user-asker-vn/get-user')).member._id;
  // The newest entry comes first. Amounts are positive, and the type tells the direction: `D` into
  // the wallet, `C` out of it.
  const history = await buyer!.ask('list-business-member-transactions', { memberId, ...month });
  assert.deepEqual(
    history.map(({ name, type, amount, taskId: task }: Json) => [name, type, amount, task]),
    [
      ['REVOKE_ZUPAY_BY_BUSINESS', 'C', 93_333, undefined],
      ['TASK', 'C', 240_000, taskId],
      ['TOP_UP_ZUPAY_BY_BUSINESS', 'D', 333_333, undefined],
    ],
  );
  // A member cannot read the history of another member.
  const other = await people[1]!.ask('list-business-member-transactions', { memberId, ...month });
  assert.equal(other.code, 'USER_PERMISSION_DENIED');
  // Entry 1 is the paid task, and it is found at the same place again when `isReport` is checked.
  const report = {
    transactionId: history[1]._id,
    isoCode: 'VN',
    otherReport: 'Not me',
    paymentMethod: 'ZUPAY_BUSINESS',
  };
  await buyer!.ask('create-report-transaction', report);
  assert.equal((await buyer!.ask('list-business-member-transactions', { memberId, ...month }))[1].isReport, true);

  // The company's view of the same month: of the 1,000,001 paid in, 240,000 was spent, and 760,001
  // is back with the company.
  const groups = await admin.ask('list-business-transactions', month);
  assert.deepEqual(
    groups.map(({ key, totalAmount }: Json) => [key, totalAmount]),
    [
      ['TOP_UP_ZUPAY', 1_000_001],
      ['TOP_UP_MEMBER', 999_999],
      ['USED_ZUPAY_MEMBER', 240_000],
      ['REVOKE_ZUPAY_MEMBER', 759_999],
    ],
  );

  // Whoever leaves takes nothing along, not even what a cancelled booking gives back later.
  await admin.ask('remove-member-from-business', { memberId });
  // The 240,000 returns to the wallet of somebody who has left. The next `get-user` of the admin
  // collects it: 760,001 + 240,000 = 1,000,001.
  await buyer!.ask('cancel-task-vn/cancel-task', { taskId, reason: 'ASKER_BUSY' });
  assert.equal((await admin.ask('user-asker-vn/get-user')).business.zuPay, 1_000_001);
  assert.equal((await buyer!.ask('user-asker-vn/get-user')).isBenefitMember, false);
});

test('members move between groups, and a group that goes leaves them with the company', async () => {
  const { admin, levels, levelIds } = await company(0, 1, ['0900000002', '0900000003']);
  // The last entry is the group of those without one; it has no detail, hence the undefined name.
  const members = async () =>
    (await levels()).levels.map(({ detail, totalMember }: Json) => [detail?.name, totalMember]);
  assert.deepEqual(await members(), [
    ['Office', 2],
    [undefined, 0],
  ]);
  const [first] = (await levels()).levels[0].members;
  const { detail } = await admin.ask('create-business-level', { name: 'Drivers', amount: 0 });
  await admin.ask('update-member-level', { memberId: first._id, levelId: detail._id });
  assert.deepEqual(await members(), [
    ['Office', 1],
    ['Drivers', 1],
    [undefined, 0],
  ]);
  // Only the member still in Office loses the group; the one moved to Drivers is untouched.
  await admin.ask('remove-business-level', { levelId: levelIds[0] });
  assert.deepEqual(await members(), [
    ['Drivers', 1],
    [undefined, 1],
  ]);
  assert.equal((await admin.ask('create-business-level', { name: 'x', amount: -1 })).code, 'BAD_REQUEST');
});

test('on the first of the month everybody gets the allowance, if there is enough for all', async () => {
  const { admin, everywhere } = await company(500, 200, ['0900000002']);
  const setting = await admin.ask('get-business-topup-setting-info');
  // From 10 March to 1 April is 22 days, and 500 covers the 200 that is due.
  assert.deepEqual([setting.nextTime, setting.remainingDay, setting.isNotEnoughMoney], ['01/04/2027', 22, false]);
  // Three firsts go by. April and May take 200 each, which leaves 100; June needs 200, so nobody
  // gets anything.
  await server.control('world', { now: '2027-06-02T09:00:00+07:00' });
  assert.deepEqual(await everywhere(), [100, 400]);
  // `amount` is what is missing for the next round: 200 − 100 = 100.
  const { amount, isNotEnoughMoney } = await admin.ask('get-business-topup-setting-info');
  assert.deepEqual([amount, isNotEnoughMoney], [100, true]);
  // More was taken out in June than paid in.
  await server.control('business', { customerId: admin.id, paidIn: -100 });
  // Taking money out shows as a negative total, with the entry marked `C`.
  const [paidIn] = await admin.ask('list-business-transactions', { month: 6, year: 2027 });
  assert.deepEqual([paidIn.totalAmount, paidIn.transactions[0].type], [-100, 'C']);
});

test('what the first product takes on the first of the month is missing for the second, which says so', async () => {
  const { admin, people } = await company(500, 400, ['0900000002']);
  const flexible = { businessService: 'zuFlexible' };
  const { detail } = await admin.ask('create-business-level', { ...flexible, name: 'Errands', amount: 300 });
  // The same person joins a second product of the same company, with a group of its own.
  const memberInfos = people.map(({ id: userId, user }) => ({ userId, phone: user.phone, levelId: detail._id }));
  await admin.ask('add-members-to-business', { ...flexible, memberInfos });
  const settings = await Promise.all(
    [{}, flexible].map((product) => admin.ask('get-business-topup-setting-info', product)),
  );
  // The first product needs 400 of the 500 and lacks nothing. That leaves 100 for the second,
  // which needs 300 and so lacks 200.
  assert.deepEqual(
    settings.map(({ amount }) => amount),
    [0, 200],
  );
});
