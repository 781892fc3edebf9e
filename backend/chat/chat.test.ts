/*
 * Plays out whole chats between a customer and a tasker against one started server, asking over
 * HTTP and listening on the chat socket. Most tests begin with a booking that a tasker has
 * accepted, then write, ask for changes or move the server's clock, and compare what the chat, the
 * task, the wallet and the socket say afterwards. Taskers do nothing by themselves here: they
 * answer when the clock is set forward or when a control call makes them. Messages are read newest
 * first, while socket frames pile up oldest first, so the order matters wherever the two are
 * compared.
 */
import assert from 'node:assert/strict';
import { once } from 'node:events';
import { test } from 'node:test';
import { WebSocket } from 'ws';
import { z } from 'zod';
import { TypeCustomMessage } from '../../src/lib/constants/chat.ts';
import { chatMessageSchema, conversationSchema } from '../../src/lib/records/chat.ts';
import { keys } from '../environment.ts';
import { enterSaigon, MORNING, TOMORROW } from '../testCustomer.ts';
import { type Json, startServer } from '../testServer.ts';

/**
 * One server and one clock serve all tests, so a test that depends on the hour sets it itself.
 */
const server = await startServer(MORNING);
/**
 * Late enough for a tasker to have accepted what was booked at the start; the tests that wait for
 * an answer go on to 09:02 from here.
 */
const ACCEPTED = '2025-03-03T09:01:00+07:00';

/** A customer whose booked task somebody has accepted, and what reaches her through the chat socket. */
async function chatting(booking: Json = {}, fields: Json = {}) {
  // `fields` comes after the language, so a test can override English as well as add, say, a
  // wallet.
  const mai = await enterSaigon(server, { language: 'en', ...fields });
  const { bookingId: taskId } = await mai.book(booking);
  await server.setTime(ACCEPTED);
  const { _id: chatId } = await mai.ask('api-asker-vn/get-chat-list-chat-message-v2', { taskId });
  // Listening starts only after the acceptance, so `frames` holds nothing from before and a test
  // can compare it with the chat's messages one to one.
  return { ...mai, taskId, chatId, ...(await listen(mai.user._id)) };
}

/**
 * Returns the array that the socket goes on filling: callers keep the reference and see later
 * frames in it without asking again.
 */
async function listen(userId: string) {
  const address = server.address.replace('http', 'ws');
  const socket = new WebSocket(`${address}/v5/chat-server-vn/connect?accessKey=${keys.access.VN}&userId=${userId}`);
  const frames: Json[] = [];
  socket.on('message', (data) => frames.push(JSON.parse(String(data))));
  // Without this wait a message sent right after the return could go out before the socket is
  // connected, and its frame would be missing.
  await once(socket, 'open');
  return { frames };
}

// Checks the sender's side, the socket and a second customer together, since one message must show
// up once in the first two and not at all with the third.
test('what a customer writes is kept once and answered in her language, and reaches nobody else', async () => {
  const { user, ask, chatId, taskId, frames } = await chatting();
  const { user: lan, token } = await server.signIn('VN', '0900000002');
  const others = (await listen(lan._id)).frames;

  // The phone chooses the `_id` itself; sending the same one twice stands for a retry, and it is
  // by this id that the second is recognised.
  const message = { chatId, _id: 'from-the-phone', message: 'Xin chào, mấy giờ bạn đến?' };
  await ask('api-asker-vn/send-chat-message-v2', message);
  await ask('api-asker-vn/send-chat-message-v2', message);
  // The tasker's answer is due within this minute; read earlier, the chat would hold the
  // customer's message alone.
  await server.setTime('2025-03-03T09:02:00+07:00');
  const { messages, members, taskerInfo, task } = await ask('api-asker-vn/get-chat-list-chat-message-v2', { chatId });
  assert.deepEqual(
    messages.map(({ from, message }: Json) => [from, message]),
    [
      ['TASKER', 'I’ll be there at the time we agreed. If anything changes, I’ll write.'],
      ['ASKER', message.message],
    ],
  );
  assert.deepEqual([members.map(({ _id }: Json) => _id), task._id], [[user._id, taskerInfo._id], taskId]);
  // Frames come in the order of sending, messages newest first, hence the reversal. Two frames for
  // three things sent or answered also show that the repeated message was not announced again.
  assert.deepEqual(
    frames.map(({ value, messageTo, data }) => [value, messageTo, data._id]),
    messages.toReversed().map(({ _id }: Json) => [chatId, [user._id], _id]),
  );
  assert.deepEqual(others, []);
  const foreign = await server.ask('v5/api-asker-vn/get-chat-list-chat-message-v2', { taskId }, { token });
  assert.equal(foreign.body.error.code, 'NOT_HAVE_PERMISSION');

  const [answer] = messages;
  const translated = await ask('api-asker-vn/translate-message', { chatId, messageId: answer._id, language: 'ko' });
  assert.match(translated.translatedText, /약속한 시간에/);
  // Only the other side's words are translated; her own message gets an error code instead of a
  // text.
  const own = await ask('api-asker-vn/translate-message', { chatId, messageId: message._id, language: 'ko' });
  assert.equal(own.code, 'CAN_NOT_TRANSLATE');
});

// Follows the unread count through its whole round: up with a message, to 0 on reading, and up
// again after the chat was put away.
test('a chat is unread until it is read, and comes back from the archive with the next message', async () => {
  const { ask, chatId, taskId, task } = await chatting();
  const list = async () =>
    (await ask('api-asker-vn/get-list-chat-v2', { page: 1, limit: 20 })).map((entry: Json) => [
      entry.chatId,
      entry.isRead,
      entry.lastChatMessage?.message,
    ]);
  // A picture has no text of its own, so the list falls back on the word for its kind in the
  // customer's language, here "Photo".
  await server.control('messages', { taskId, image: 'https://photos.test/key.jpg' });
  assert.deepEqual(await list(), [[chatId, false, 'Photo']]);
  assert.equal((await task(taskId)).numberOfUnreadMessages, 1);
  await ask('api-asker-vn/set-is-read-chat-message-v2', { chatId });
  assert.deepEqual(await list(), [[chatId, true, 'Photo']]);
  assert.equal((await task(taskId)).numberOfUnreadMessages, 0);

  await ask('api-asker-vn/delete-chat-message', { chatId });
  assert.deepEqual(await list(), []);
  await server.control('messages', { taskId, message: 'Hello?' });
  assert.deepEqual(await list(), [[chatId, false, 'Hello?']]);
  // The photo from before the deletion does not return with the chat: only "Hello?" is left.
  assert.equal((await ask('api-asker-vn/get-chat-list-chat-message-v2', { chatId })).messages.length, 1);
});

// `skip` counts from the newest message, so whatever arrives between two pages shifts the older
// ones. The first page holds 45 to 26; with 47 and 46 added, 22 are held, and the next pages are
// 25 to 6 and 5 to 1. Skipping only 20 would bring 27 and 26 a second time.
test('older messages come page by page, though new ones arrive meanwhile', async () => {
  const { ask, chatId, taskId } = await chatting();
  const say = async (from: number, to: number) => {
    // One after the other, because the numbers must arrive in rising order for the comparison at
    // the end.
    for (let number = from; number <= to; number += 1)
      await server.control('messages', { taskId, message: `${number}` });
  };
  await say(1, 45);
  const numbers = ({ messages }: Json) => messages.map(({ message }: Json) => Number(message));
  const held = numbers(await ask('api-asker-vn/get-chat-list-chat-message-v2', { taskId, skip: 0, limit: 20 }));
  await say(46, 47);
  held.unshift(47, 46);
  for (const length of [20, 5]) {
    const page = await ask('api-asker-vn/load-more-messages', { chatId, skip: held.length, limit: 20 });
    assert.equal(page.messages.length, length);
    held.push(...numbers(page));
  }
  assert.deepEqual(
    held,
    Array.from({ length: 47 }, (_, index) => 47 - index),
  );
});

// A finished task keeps its chat open for seven days after the end of the work. That end is no
// later than 17:00:01 on 4 March, so by 12 March reading and writing are both refused, while the
// history by task still gives the same three notices.
test('start, end and a week later: the chat closes, its history stays', async () => {
  const { ask, chatId, taskId } = await chatting();
  const open = () => ask('api-asker-vn/get-chat-list-chat-message-v2', { chatId });
  await server.setTime('2025-03-04T17:00:01+07:00');
  const keysOf = ({ messages }: Json) => messages.map(({ messageBySystem }: Json) => messageBySystem?.key);
  const said = ['GUARANTEED_TASK', 'ALERT_TASK_DONE', 'ALERT_TASK_START'];
  assert.deepEqual(keysOf(await open()), said);
  await server.setTime('2025-03-12T09:00:00+07:00');
  assert.equal((await open()).code, 'CONVERSATION_DONE');
  assert.equal(
    (await ask('api-asker-vn/send-chat-message-v2', { chatId, _id: 'late', message: 'Hi' })).code,
    'CONVERSATION_DONE',
  );
  assert.deepEqual(keysOf(await ask('api-asker-vn/get-chat-history-by-task', { taskId, version: 'v2' })), said);
});

// The wallet of 400,000 pays 240,000 for three hours, which leaves 160,000. The fourth hour adds
// 80,000, so 80,000 remains once the tasker has agreed.
test('a tasker agrees to another time; the task, the chat and the wallet say the same', async () => {
  const payment = { method: 'CREDIT' };
  const { ask, chatId, taskId, task, balance, frames } = await chatting({ payment }, { wallet: 400_000 });
  const { acceptedTasker } = await task(taskId);
  const wished = { taskId, newDuration: 4, newDate: '2025-03-05T14:00:00+07:00', action: 'UPDATE_DATE_TIME' };
  // Eight hours would add 400,000 to the 240,000 already paid; the wallet has 160,000, and the
  // amount reported is the 240,000 that is lacking.
  const tooDear = await ask('update-task-vn/asker-create-request', { ...wished, newDuration: 8 });
  assert.deepEqual([tooDear.code, tooDear.data.amount], ['NOT_ENOUGH_MONEY', 240_000]);

  await ask('update-task-vn/asker-create-request', wished);
  const [message] = (await ask('api-asker-vn/get-chat-list-chat-message-v2', { chatId })).messages;
  // While the request waits, the task carries a copy of it but keeps its old date; only a yes
  // moves it.
  const { changeRequest, date } = await task(taskId);
  assert.deepEqual(changeRequest, { ...message.requestData, messageId: message._id, type: 'UPDATE_DATE_TIME' });
  assert.deepEqual(
    [changeRequest.status, changeRequest.duration, changeRequest.extraMoney, date],
    ['WAITING', { old: 3, new: 4 }, 80_000, TOMORROW],
  );
  // Nobody answers in place of the other side.
  const own = await ask('update-task-vn/asker-approve-request', { taskId, messageId: message._id });
  assert.equal(own.code, 'NOT_HAVE_PERMISSION');

  await server.setTime('2025-03-03T09:02:00+07:00');
  const moved = await task(taskId);
  assert.deepEqual(
    [moved.status, moved.date, moved.duration, moved.changeRequest.status],
    ['CONFIRMED', wished.newDate, 4, 'APPROVED'],
  );
  // An agreed change keeps the task confirmed with the same tasker, where a change nobody agreed
  // to would send it back to `POSTED`.
  assert.deepEqual(moved.acceptedTasker, acceptedTasker);
  // A change to an old message travels as a patch with a dotted path, not as the whole message
  // again.
  assert.deepEqual(frames.at(-1).data, { _id: message._id, 'requestData.status': 'APPROVED' });
  assert.equal(await balance(), 80_000);
});

// Each refused wish is kept under the message that asked for it. Two are refused here, for 5 and 6
// March, and using the first one's `messageId` must bring 5 March, not the latest.
test('a tasker who cannot come at the new time leaves the choice to the customer', async () => {
  const { ask, chatId, taskId, task } = await chatting();
  const [tasker] = (await task(taskId)).acceptedTasker;
  await ask('update-task-vn/create-update-date-time-request', { taskId, newDate: '2025-03-05T14:00:00+07:00' });
  await server.control('requests/answer', { taskId, status: 'REJECTED' });
  const [refusal] = (await ask('api-asker-vn/get-chat-list-chat-message-v2', { chatId })).messages;
  const [another] = refusal.messageBySystem.actions;
  assert.deepEqual([another.key, (await task(taskId)).date], ['UPDATE_TASK_AND_REMOVE_TASKER', TOMORROW]);

  const { messageId } = another;
  await ask('update-task-vn/create-update-date-time-request', { taskId, newDate: '2025-03-06T14:00:00+07:00' });
  await server.control('requests/answer', { taskId, status: 'REJECTED' });
  await ask('update-task-vn/update-home-cleaning', { taskId, messageId });
  const { status, date } = await task(taskId);
  assert.deepEqual([status, date], ['POSTED', '2025-03-05T14:00:00+07:00']);
  // The choice can be taken once; a second try finds the wish gone.
  assert.equal((await ask('update-task-vn/update-home-cleaning', { taskId, messageId })).code, 'REQUEST_IS_ANSWERED');
  await server.setTime('2025-03-03T09:05:00+07:00');
  assert.notEqual((await task(taskId)).acceptedTasker[0]._id, tasker._id);
  // The chat belongs to the tasker who was removed, so it is over as soon as the task is no longer
  // theirs, although the task goes on with somebody else.
  assert.equal((await ask('api-asker-vn/get-chat-list-chat-message-v2', { chatId })).code, 'CONVERSATION_DONE');
});

// A favourite's chat hangs on no task, so it lists the waiting and the confirmed tasks with that
// tasker instead.
test('a favourite who is busy proposes another day, and comes then', async () => {
  const mai = await enterSaigon(server, { language: 'en' });
  await mai.ask('user-asker-vn/add-favourite-taskers', { taskerIds: ['vn-tasker-2'] });
  const [{ chatId }] = await mai.ask('user-asker-vn/get-favourite-taskers');
  const forceTasker = { taskerId: 'vn-tasker-2' };
  await mai.book({ forceTasker });
  // Overlaps the first booking, so the favourite can take only one of them and offers the same
  // hour on the next day for this one.
  const { bookingId: taskId } = await mai.book({ forceTasker, date: '2025-03-04T16:00:00+07:00' });
  const chat = () => mai.ask('api-asker-vn/get-chat-list-chat-message-v2', { chatId });
  assert.equal((await chat()).waitingTasksWithTasker.length, 2);

  await server.setTime(ACCEPTED);
  const [{ taskRequestData, messageBySystem }] = (await chat()).messages;
  const [proposed] = taskRequestData.taskInfo.dateOptions;
  // Compared as moments, since the same time may be written with another offset.
  assert.deepEqual(
    [Date.parse(proposed.date), messageBySystem.actions[0].key],
    [Date.parse('2025-03-05T16:00:00+07:00'), 'ACCEPT_REQUEST_CHANGE_DATE_OPTION'],
  );
  const answer = { chatId, taskId, taskerId: 'vn-tasker-2' };
  // Only a date that was proposed can be accepted; any other leaves the task as it is.
  const other = await mai.ask('update-task-vn/asker-accept-new-date-option', { ...answer, date: TOMORROW });
  assert.equal(other.code, 'DATE_OPTION_NOT_FOUND');
  await mai.ask('update-task-vn/asker-accept-new-date-option', { ...answer, date: proposed.date });
  const { status, date, acceptedTasker } = await mai.task(taskId);
  assert.deepEqual([status, date, acceptedTasker[0]._id], ['CONFIRMED', proposed.date, 'vn-tasker-2']);
  assert.equal((await chat()).confirmedTasksWithTasker.length, 2);
  const again = await mai.ask('update-task-vn/asker-accept-new-date-option', { ...answer, date: proposed.date });
  assert.equal(again.code, 'REQUEST_IS_ANSWERED');
});

// The duration asked for is the new total, not what is added: from three hours to 4 makes one
// more, for 80,000. Asking for the extra money takes nothing yet, and the second yes is refused
// before the wallet is touched again.
test('extra hours that a tasker asks for are paid once the customer agrees, and only once', async () => {
  const payment = { method: 'CREDIT' };
  const { ask, taskId, task, balance, frames } = await chatting({ payment }, { wallet: 400_000 });
  const { _id: messageId } = await server.control('requests', { taskId, type: 'INCREASE_DURATION', duration: 4 });
  assert.deepEqual(await ask('update-task-vn/get-extra-money', { taskId, messageId }), {
    extraMoney: 80_000,
    paymentMethod: 'CREDIT',
    currency: { code: 'VND', sign: '₫' },
  });
  await ask('update-task-vn/asker-approve-request', { taskId, messageId });
  const { status, duration, acceptedTasker, changeRequest } = await task(taskId);
  assert.deepEqual([status, duration, acceptedTasker.length, changeRequest.status], ['CONFIRMED', 4, 1, 'APPROVED']);
  assert.equal(await balance(), 80_000);
  assert.deepEqual(frames.at(-1).data, { _id: messageId, 'requestData.status': 'APPROVED' });
  assert.equal((await ask('update-task-vn/asker-approve-request', { taskId, messageId })).code, 'REQUEST_IS_ANSWERED');
  assert.equal(await balance(), 80_000);
});

// Guards the demo data: 21 chats and 25 notices fill a first page of 20 and leave a second, and
// one conversation must show nearly every field and kind of message the app knows.
test('the demo customer has a chat with everything in it, and lists that go on', async () => {
  const { token } = await server.signIn('VN', '0912345678');
  const ask = async (path: string, body: Json) => (await server.ask(`v5/api-asker-vn/${path}`, body, { token })).body;
  const both = async (path: string) =>
    Promise.all([1, 2].map(async (page) => (await ask(path, { page, limit: 20 })).length));
  assert.deepEqual(await both('get-list-chat-v2'), [20, 1]);
  assert.deepEqual(await both('get-notification-not-from-vindaro'), [20, 5]);

  const [done] = await ask('get-history-tasks', {});
  const conversation = await ask('get-chat-list-chat-message-v2', { taskId: done._id, limit: 50 });
  // Strict parsing fails on a field of the conversation that the schema does not name, so the
  // server cannot send one unnoticed.
  const { messages = [] } = z.strictObject(conversationSchema.shape).parse(conversation);
  assert.equal(messages.length, 45);
  const contents = new Set(messages.flatMap((message) => Object.keys(message)));
  const kinds = new Set(messages.flatMap(({ type, messageBySystem }) => [type, messageBySystem?.key]));
  // A field or kind newly added to the schema turns up here until the demo chat has an example of
  // it or the list below names it as an exception.
  const missing = [
    ...Object.keys(chatMessageSchema.shape).filter((name) => !contents.has(name)),
    ...Object.values(TypeCustomMessage).filter((type) => !kinds.has(type)),
  ];
  // Translated on demand, part of a favourite's chat, set by the app, sent when a task is cancelled.
  assert.deepEqual(missing, ['translatedText', 'taskRequestData', 'MESSAGE_MAP', 'TASK_IS_CANCELLED']);

  const question = messages.find(({ message }) => message === 'Máy hút bụi ở đâu vậy bạn?');
  const translated = { chatId: conversation._id, messageId: question?._id, language: 'en' };
  assert.match((await ask('translate-message', translated)).translatedText, /vacuum cleaner/);

  const video = messages.find((message) => message.video)?.video ?? '';
  // An MP4 file has the type of its first box, `ftyp`, in bytes 4 to 7. Status 206 shows that the
  // server honours ranges, which players need for seeking.
  const part = await fetch(video, { headers: { range: 'bytes=4-7' } });
  assert.deepEqual([part.status, await part.text()], [206, 'ftyp']);
});

test('what happened to a booking stays in the inbox until it is removed', async () => {
  const { ask, taskId } = await chatting();
  const list = () => ask('api-asker-vn/get-notification-not-from-vindaro', { page: 1, limit: 20 });
  const [notice, ...others] = await list();
  assert.deepEqual([notice.title, notice.isRead, others], ['Your booking is confirmed', false, []]);
  assert.match(notice.description, /^Home cleaning · /);
  await ask('api-asker-vn/update-status-notification', { id: notice._id });
  assert.equal((await list())[0].isRead, true);

  const { token } = await server.signIn('VN', '0900000002');
  const id = { id: notice._id };
  // The id is right but the customer is another one, so the notice must survive this call; the
  // same id from its owner removes it.
  await server.ask('v5/api-asker-vn/remove-notification-not-from-vindaro-by-id', id, { token });
  assert.equal((await list()).length, 1);
  await ask('api-asker-vn/remove-notification-not-from-vindaro-by-id', id);
  assert.deepEqual(await list(), []);

  // A finished task puts a new notice into the emptied inbox, and its link leads to the rating of
  // that very task.
  await server.control('tasks', { _id: taskId, status: 'DONE' });
  assert.equal((await list())[0].url, `Rating?taskId=${taskId}`);
});
