/** What a customer does once the work is over. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { qrPng } from './providers.ts';
import { enterSaigon, MORNING } from './testCustomer.ts';
import { type Json, startServer } from './testServer.ts';

/**
 * The tests share this one server with its clock and records. Top-level tests of one file run one
 * after another, so the times that one test sets don't cut into another that is still running.
 */
const server = await startServer(MORNING);

/** A cleaning from 14:00 to 17:00 on the next day that is over. */
async function served(fields: Json = {}, booking: Json = {}) {
  // `fields` shape the customer, `booking` the job; either may stay empty.
  const mai = await enterSaigon(server, fields);
  const { bookingId: taskId } = await mai.book(booking);
  // One second past the end of the booking. A `booking` with later hours would not be over yet at
  // this time.
  await server.setTime('2025-03-04T17:00:01+07:00');
  const [tasker] = (await mai.task(taskId)).acceptedTasker;
  return { ...mai, taskId, tasker };
}

test('a rating counts once: the tip, the review, and the tasker among the favourites', async () => {
  const { ask, task, taskId, tasker, balance } = await served({ wallet: 50_000 });
  // The tasker is put on the black list first, so that the empty list further down shows that a
  // rating with `isFavourite` takes them off it.
  await ask('user-asker-vn/add-black-list-tasker', { taskerIds: [tasker._id] });
  const rating = {
    taskId,
    serviceId: 'vn-cleaning',
    serviceName: 'CLEANING',
    statusUser: 'ACTIVE',
    city: 'Hồ Chí Minh',
    country: 'VN',
    rate: 5,
    isFavourite: true,
    feedBack: [],
    badges: ['CLEAN'],
    review: 'Spotless',
  };
  const rate = (tip: number) => ask('rating-vn/customer-rating', { ...rating, tip });
  // A tip of 60,000 is more than the 50,000 in the wallet. The refusal must leave the task
  // unrated, or the next call would fail as well.
  assert.equal((await rate(60_000)).code, 'BALANCE_NOT_ENOUGH');
  await rate(20_000);
  assert.equal((await rate(20_000)).code, 'TASK_CANNOT_BE_RATED');
  // 50,000 less one tip of 20,000: neither the refused tip nor the repeated rating took anything.
  assert.equal(await balance(), 30_000);

  const profile = await ask('user-asker-vn/get-tasker-reviews', { taskerId: tasker._id });
  assert.deepEqual([profile.reviews[0], profile.isFavouriteTasker], ['Spotless', true]);
  assert.equal((await task(taskId)).acceptedTasker[0].isFavouriteTasker, true);
  assert.deepEqual(await ask('user-asker-vn/get-black-list-tasker'), []);
  const [favourite] = await ask('user-asker-vn/get-favourite-taskers');
  // The times are compared as instants, so the server may write them in another zone. 14:00 is
  // when the booking began, not when it was rated.
  assert.deepEqual(
    [favourite._id, Date.parse(favourite.lastPostedTask)],
    [tasker._id, Date.parse('2025-03-04T14:00+07:00')],
  );
});

test('a complaint stands on the booking that it is about', async () => {
  const { ask, book, task, taskId } = await served();
  const text = { vi: 'Khác', en: 'Other', ko: '기타', th: 'อื่นๆ', id: 'Lainnya' };
  const complaint = { taskId, type: 'Other', reason: text, reportData: { detailDescription: 'A cup is missing' } };
  await ask('api-asker-vn/create-complaint', complaint);
  const { askerComplaint } = await task(taskId);
  assert.equal(askerComplaint.reportData.detailDescription, 'A cup is missing');
  assert.equal((await ask('api-asker-vn/create-complaint', complaint)).code, 'COMPLAINT_EXISTS');
  // The clock stands at 17:00:01 on 4 March, so this second booking, on the 5th, is still to come.
  const { bookingId } = await book({ date: '2025-03-05T14:00:00+07:00' });
  const early = await ask('api-asker-vn/create-complaint', { ...complaint, taskId: bookingId });
  assert.equal(early.code, 'TASK_IS_NOT_DONE');
});

test('one vote for one favourite, and its points', async () => {
  const { ask, tasker } = await served();
  const vote = (taskerId: string) => ask('api-asker-vn/vote-tasker', { taskerId });
  // Having done the work is not enough: the tasker isn't among the favourites yet.
  assert.equal((await vote(tasker._id)).code, 'TASKER_NOT_FOUND');
  // Two favourites are needed to show that the limit holds for the customer: the second vote below
  // is refused although it goes to somebody else.
  await ask('user-asker-vn/add-favourite-taskers', { taskerIds: [tasker._id, 'vn-tasker-9'] });
  const { listFavTasker } = await ask('api-asker-vn/get-taskers-for-vote');
  assert.equal(listFavTasker.length, 2);
  const { point } = await ask('user-asker-vn/get-user');
  assert.equal((await vote(tasker._id)).reward.en, '20 zuPoint');
  assert.equal((await vote('vn-tasker-9')).code, 'ALREADY_VOTED');
  assert.equal((await ask('user-asker-vn/get-user')).point, point + 20);
  // After the vote, the answer names the chosen tasker and nothing else. The empty rest proves
  // that the list to choose from is gone.
  const { taskerVoted, ...others } = await ask('api-asker-vn/get-taskers-for-vote');
  assert.deepEqual([taskerVoted._id, others], [tasker._id, {}]);
});

test('the list of an industrial cleaning is ticked while the work goes on', async () => {
  const mai = await enterSaigon(server);
  const named = (name: string) => ({ name, text: { vi: name, en: name, ko: name, th: name, id: name } });
  const detailIndustrialCleaning = {
    homeType: { ...named('HOME'), type: { ...named('house'), area: { customArea: 100 } } },
    services: [{ ...named('floorBurnishing'), customArea: 50 }],
  };
  const job = { serviceId: 'vn-industrial-cleaning', detailIndustrialCleaning, taskNote: 'The garage too' };
  const { bookingId: taskId } = await mai.book(job, 'industrial-cleaning');
  // Writes the list as one digit per entry, 1 for ticked, so that a single comparison shows both
  // the number of entries and their order. Each reading also checks that the customer's note is
  // the last entry.
  const ticks = async () => {
    const { todoList } = await mai.ask('api-asker-vn/get-task-checklist', { taskId });
    assert.equal(todoList.at(-1).content, 'The garage too');
    return todoList.map(({ status }: Json) => Number(status)).join('');
  };
  assert.equal(await ticks(), '00000');
  await server.setTime('2025-03-04T16:00:00+07:00');
  // At 16:00 the first two of the five entries are ticked, from the top down; by 19:00 all five
  // are.
  assert.equal(await ticks(), '11000');
  await server.setTime('2025-03-04T19:00:00+07:00');
  assert.equal(await ticks(), '11111');
});

test('the tasker at the door shows the code of this very task', async () => {
  const { taskId, tasker } = await served();
  const picture = async (id: string) => fetch(`${server.address}/control/tasker-code?taskId=${id}`);
  const code = Buffer.from(await (await picture(taskId)).arrayBuffer());
  // Compared byte for byte with a picture drawn here from both ids, so a code for another task or
  // another tasker would not pass.
  assert.ok(code.equals(qrPng(`T-${taskId}-W-${tasker._id}`)));
  assert.equal((await picture('unknown')).status, 404);
});

test('who asks for another tasker gets another one, at the same price', async () => {
  // The wallet holds just the price of this booking. The balance of 0 at the end thus means that
  // the change of tasker neither paid money back nor took it twice.
  const mai = await enterSaigon(server, { wallet: 240_000 });
  const forceTasker = { taskerId: 'vn-tasker-5' };
  const { bookingId: taskId } = await mai.book({ forceTasker, payment: { method: 'CREDIT' } });
  await server.setTime('2025-03-03T09:01:00+07:00');
  assert.equal((await mai.task(taskId)).acceptedTasker[0]._id, 'vn-tasker-5');
  const cancel = { taskId, reason: 'TASKER_NOT_COME', isRebooking: true };
  // With `isRebooking` the task isn't cancelled but offered again under the same id, which is why
  // the same `taskId` is read below.
  assert.deepEqual(await mai.ask('cancel-task-vn/cancel-task', cancel), { isChangedToPosted: true });
  await server.setTime('2025-03-03T09:05:00+07:00');
  const { status, acceptedTasker } = await mai.task(taskId);
  assert.equal(status, 'CONFIRMED');
  assert.notEqual(acceptedTasker[0]._id, 'vn-tasker-5');
  assert.equal(await mai.balance(), 0);
});
