/*
 * Drives the chat slice through the real store and checks what it keeps, sends and shows. The
 * backend is a table of answers by the last part of the path, filled before each test with a chat
 * of 45 messages and changed by the tests as they go. Messages are made from numbers, a higher one
 * being later, so a list of numbers tells which were kept and in what order. Promises that are
 * held back or never settle stand for a slow line, and tests leave those calls without await until
 * the moment in between has been looked at.
 */
import './texts';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { changeRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { getDialogs } from '@/lib/dialogs/dialogs';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { uploadFile } from '@/lib/photos/uploads';
import type { ChatMessage } from '@/lib/records/chat.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { keyValue } from '@/platform/keyValue';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { persistor, store } from '@/state/store';
import { linesOf } from './lines';
import {
  chat,
  getConversation,
  knownChat,
  loadMoreMessage,
  markRead,
  receiveChatMessage,
  sendAgain,
  sendMessage,
} from './slice';

// Only fetchAPI is replaced. The rest of the module stays real, so failed gives the same results
// here as in the app.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

// Storing a photo gives no address by default. A test that needs one sets it for a single call.
jest.mock('@/lib/photos/uploads', () => ({ uploadFile: jest.fn(async () => undefined) }));

type Answer = (body: Record<string, unknown>) => ApiResult | Promise<ApiResult>;
/**
 * The keys are the last parts of paths, such as get-task-detail. An entry can be replaced in the
 * middle of a test, and the next request gets the new one.
 */
let answers: Record<string, Answer>;
const success = (data: unknown): ApiResult => ({ status: 'success', isSuccess: true, data });

/**
 * The number becomes the id, the text and the minute, so message(2) is m2, sent at 02:02 UTC.
 * Above 59 Date.UTC carries over into the hours: 90 is 03:30, and the order still holds.
 */
const message = (number: number, more: Partial<ChatMessage> = {}): ChatMessage => ({
  _id: `m${number}`,
  createdAt: new Date(Date.UTC(2027, 0, 4, 2, number)).toISOString(),
  from: 'TASKER',
  userId: 'ha',
  message: `${number}`,
  ...more,
});
/** From this one back to the first, a page at most. */
const pageFrom = (newest: number) =>
  Array.from({ length: Math.min(20, newest) }, (_, index) => message(newest - index));
/**
 * Messages stand newest first, 20 at most: 45 gives 45 down to 26, and 3 gives 3, 2, 1.
 */
const conversation = (newest: number, _id = 'chat') =>
  success({ _id, taskerInfo: { _id: 'ha', name: 'Hà', avatar: '' }, members: [], messages: pageFrom(newest) });

const state = () => chat.read(store.getState());
const open = (chatId = 'chat') => knownChat(state(), { chatId });
const numbers = () => open()?.conversation.messages.map((one) => Number(one.message));
/**
 * The full list down to the first message: upTo(3) is 3, 2, 1.
 */
const upTo = (newest: number) => Array.from({ length: newest }, (_, index) => newest - index);

// Each test signs in as another customer and empties chats and outbox, since the store is shared
// by all of them. The user's id is mai, which the tests use for the customer's own messages and
// for whom a frame is meant for.
beforeEach(() => {
  setCountryCodeToGlobal('VN');
  const userId = `customer ${Math.random()}`;
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId } });
  store.dispatch(app.actions.updateUser({ _id: 'mai' } as never));
  store.dispatch(chat.actions.setChats({}));
  store.dispatch(chat.actions.setOutbox([]));
  answers = { 'get-chat-list-chat-message-v2': () => conversation(45) };
  // A path without an entry comes back as failed with the code NO instead of throwing, so a test
  // names only the requests that matter to it.
  jest
    .mocked(fetchAPI)
    .mockImplementation(
      (async (path = '', body: Record<string, unknown> = {}) =>
        (await answers[path.split('/').at(-1) ?? '']?.(body)) ?? failed({ code: 'NO' })) as never,
    );
});

it('goes back page by page, and keeps that when the newest page is loaded anew', async () => {
  await store.dispatch(getConversation({ chatId: 'chat' }));
  // With 20 messages known, 45 - 20 = 25 gives 25 down to 6, making 40. The next page starts at 5
  // and is shorter than 20, which is how the beginning is known.
  answers['load-more-messages'] = ({ skip }) => success({ messages: pageFrom(45 - Number(skip)) });
  await store.dispatch(loadMoreMessage('chat'));
  expect([numbers()?.length, open()?.loadEarlier]).toEqual([40, true]);
  await store.dispatch(loadMoreMessage('chat'));
  expect([numbers(), open()?.loadEarlier]).toEqual([upTo(45), false]);

  // The new page runs from 48 to 29 and overlaps the 45 already there, so both are joined without
  // a gap or a double.
  answers['get-chat-list-chat-message-v2'] = () => conversation(48);
  await store.dispatch(getConversation({ chatId: 'chat' }));
  expect([numbers(), open()?.loadEarlier]).toEqual([upTo(48), false]);

  // So much was said meanwhile that nobody knows what lies between.
  answers['get-chat-list-chat-message-v2'] = () => conversation(90);
  // This page ends at 71 while the newest known one was 48. The old messages are dropped, and
  // loading earlier ones is possible again.
  await store.dispatch(getConversation({ chatId: 'chat' }));
  expect([numbers()?.at(-1), open()?.loadEarlier]).toEqual([71, true]);
});

it('keeps each chat up to date, whichever shows and however slow the line is', async () => {
  // Becomes the resolver once the slow chat is asked for, so the test decides when that answer
  // comes: after the quick chat has been loaded.
  let answerFirst = (_: ApiResult) => {};
  answers['get-chat-list-chat-message-v2'] = ({ chatId }) =>
    chatId === 'slow' ? new Promise((resolve) => (answerFirst = resolve)) : conversation(3, 'quick');
  const slow = store.dispatch(getConversation({ chatId: 'slow' }));
  await store.dispatch(getConversation({ chatId: 'quick' }));
  answerFirst(conversation(9, 'slow'));
  await slow;
  expect(['slow', 'quick'].map((chatId) => open(chatId)?.conversation.messages.length)).toEqual([9, 3]);

  // Words written in the one while the other one shows, and an answer to them.
  answers['send-chat-message-v2'] = () => success(null);
  // An answer without data is enough for a sent message; the chat keeps the customer's words, and
  // the tasker's message 10 goes above them.
  await store.dispatch(sendMessage('slow', { message: 'Mine' }));
  store.dispatch(receiveChatMessage({ value: 'slow', data: message(10) }));
  expect(
    open('slow')
      ?.conversation.messages.slice(0, 2)
      .map((one) => one.message),
  ).toEqual(['10', 'Mine']);
});

it('lets nothing wait behind another chat, and takes what the backend has for sent', async () => {
  answers['get-chat-list-chat-message-v2'] = ({ chatId }) => conversation(1, String(chatId));
  // The send in the stuck chat never ends. If all chats shared one queue, the awaited send to the
  // other chat would never end either.
  answers['send-chat-message-v2'] = ({ chatId }) =>
    chatId === 'stuck' ? new Promise(() => {}) : failed({ code: 'NETWORK' });
  void store.dispatch(sendMessage('stuck', { message: 'One' }));
  await store.dispatch(sendMessage('chat', { message: 'Two' }));
  const lost = state().outbox.find(({ chatId }) => chatId === 'chat');
  expect(lost?.hasFailed).toBe(true);

  // The page holds a message with the id of the failed one. So it did arrive, and it has to leave
  // the outbox, while that of the stuck chat stays.
  answers['get-chat-list-chat-message-v2'] = () =>
    success({ _id: 'chat', taskerInfo: {}, members: [], messages: [message(2, { _id: lost?._id })] });
  await store.dispatch(getConversation({ chatId: 'chat' }));
  expect(state().outbox.map(({ chatId }) => chatId)).toEqual(['stuck']);
});

it('keeps over a restart what could not be sent', async () => {
  answers['send-chat-message-v2'] = () => new Promise(() => {});
  // The saved state is read first, so that it can't replace what the test is about to send.
  await persistor.restoreState();
  void store.dispatch(sendMessage('other', { message: 'One' }));
  await persistor.flush();
  const saved = JSON.parse((await keyValue.read('persist:chat')) ?? '{}');
  // Still being sent in memory, the message is saved as failed: no send goes on after a restart,
  // and it has to be offered again. The chats themselves are saved empty.
  expect(saved).toMatchObject({ chats: {}, outbox: [{ message: 'One', hasFailed: true }] });
});

// The same empty answer has two meanings. For earlier messages it is a success that ends the
// paging; for a conversation it is a failure with its own code.
it('takes an empty answer for a chat that is not there yet, or for its beginning', async () => {
  await store.dispatch(getConversation({ chatId: 'chat' }));
  answers['load-more-messages'] = () => success(null);
  expect([await store.dispatch(loadMoreMessage('chat')), open()?.loadEarlier]).toEqual([true, false]);
  answers['get-chat-list-chat-message-v2'] = () => success(null);
  expect(await store.dispatch(getConversation({ taskId: 'task' }))).toMatchObject({
    isSuccess: false,
    error: { code: 'CAN_NOT_GET_LIST_CHAT' },
  });
});

it('knows the booking that it was opened for, also where the backend names neither that nor who comes', async () => {
  const booked = { _id: 'task', status: 'CONFIRMED', acceptedTasker: [{ _id: 'ha', name: 'Hà' }] };
  answers['get-chat-list-chat-message-v2'] = () => success({ _id: 'chat' });
  answers['get-task-detail'] = ({ taskId }) => success({ ...booked, _id: taskId });
  answers['get-list-chat-v2'] = () => success([{ chatId: 'chat', taskId: 'task' }]);
  for (const which of [{ taskId: 'task' }, { chatId: 'chat' }]) {
    // Emptied for each round, or the second would find the chat that the first one had loaded.
    // Opened by chat id, only the chat list ties it to the task, and the tasker's name comes from
    // acceptedTasker.
    store.dispatch(chat.actions.setChats({}));
    await store.dispatch(getConversation(which));
    expect(knownChat(state(), which)?.conversation).toMatchObject({ task: booked, taskerInfo: { name: 'Hà' } });
  }
});

it('keeps what arrives while the newest page is on its way', async () => {
  answers['get-chat-list-chat-message-v2'] = () => conversation(2);
  await store.dispatch(getConversation({ chatId: 'chat' }));
  // Not awaited, so that message 3 comes in before the page, which knows only 2 and 1. Putting the
  // page in place of the list would lose it.
  const again = store.dispatch(getConversation({ chatId: 'chat' }));
  store.dispatch(receiveChatMessage({ value: 'chat', data: message(3) }));
  await again;
  expect(numbers()).toEqual([3, 2, 1]);
});

it('takes from the socket what is for this chat and this customer', async () => {
  answers['get-chat-list-chat-message-v2'] = () => conversation(1);
  await store.dispatch(getConversation({ chatId: 'chat' }));
  // The frame is spread last, so it can name another chat than the usual one.
  const hear = (frame: object) => store.dispatch(receiveChatMessage({ value: 'chat', ...frame }));
  const action = 'UPDATE_CHAT_MESSAGE';

  // Refused are a frame for a chat that isn't loaded, one meant for nobody, one meant for somebody
  // else and one without data.
  for (const frame of [
    { data: message(2), value: 'another' },
    { data: message(2), messageTo: [] },
    { data: message(2), messageTo: ['huy'] },
    {},
  ]) {
    expect(hear(frame)).toBeNull();
  }
  hear({ data: { _id: 'unknown', message: 'No bubble comes of this' }, action });
  expect(numbers()).toEqual([1]);

  const request = message(2, { type: 'INCREASE_DURATION', requestData: { status: 'WAITING' } });
  // The same message heard twice is answered with the chat id both times but stands in the list
  // once.
  for (const _ of ['first', 'again']) expect(hear({ data: request, messageTo: ['mai'] })).toBe('chat');
  // A key with a dot reaches into the message, so only the status of the request changes. A path
  // through __proto__ must not reach the prototype that all objects share, which the last check
  // reads from a new object.
  hear({ data: { _id: 'm2', 'requestData.status': 'APPROVED', '__proto__.stolen': true }, action });
  expect(open()?.conversation.messages).toEqual([{ ...request, requestData: { status: 'APPROVED' } }, message(1)]);
  expect({}).not.toHaveProperty('stolen');
});

it('knows from the last message that the task is canceled', () => {
  const task = { _id: 'task', status: 'CONFIRMED' };
  const conversation = { _id: 'chat', task, messages: [] };
  // Set directly, as only the conversation with its task matters here. No request for the task
  // follows: the status changes by the message alone.
  store.dispatch(chat.actions.setChats({ chat: { conversation } } as never));
  store.dispatch(
    receiveChatMessage({ value: 'chat', data: message(1, { from: 'SYSTEM', type: 'TASK_IS_CANCELLED' }) }),
  );
  expect(open()?.conversation.task?.status).toBe('CANCELED');
});

it('keeps what could not be sent, marked, and sends it again as the same message', async () => {
  answers['get-chat-list-chat-message-v2'] = () => conversation(1);
  await store.dispatch(getConversation({ chatId: 'chat' }));
  const sent: unknown[] = [];
  let isDown = true;
  answers['send-chat-message-v2'] = async ({ _id, message: text }) => {
    // One takes longer than Two, so if both went out at once, Two would be noted first. The order
    // in sent therefore shows that the second waits for the first.
    await sleep(text === 'One' ? 20 : 0);
    if (isDown) return failed({ code: 'NETWORK' });
    sent.push([_id, text]);
    return success(null);
  };
  await store.dispatch(sendMessage('chat', { message: 'One' }));
  const [lost] = state().outbox;
  expect(lost).toMatchObject({ message: 'One', hasFailed: true });

  isDown = false;
  // Both are started without waiting, so the lines can be looked at while they are under way. One
  // has lost its mark of failure, and null stands for a line without such a mark.
  const work = [store.dispatch(sendAgain(lost!)), store.dispatch(sendMessage('chat', { message: 'Two' }))];
  expect(
    linesOf(open()!.conversation, state().outbox).map((line) => [
      line.message.message,
      line.outgoing?.hasFailed ?? null,
    ]),
  ).toEqual([
    ['1', null],
    ['One', false],
    ['Two', null],
  ]);
  await Promise.all(work);
  // One goes out under the id that it had when it failed, so the backend can tell that it is the
  // same message.
  expect(sent).toEqual([
    [lost?._id, 'One'],
    [expect.any(String), 'Two'],
  ]);
  expect([state().outbox, open()?.conversation.messages.map((one) => one.message)]).toEqual([[], ['Two', 'One', '1']]);
});

it('keeps a photo that can’t be stored, and sends it once it can', async () => {
  await changeRemoteConfigSetting(() => ({
    AWS3: { keyPrefix: 'a/', bucket: '', region: '', accessKey: '', secretKey: '' },
  }));
  await store.dispatch(getConversation({ chatId: 'chat' }));
  const sent = jest.fn(() => success(null));
  answers['send-chat-message-v2'] = sent;
  const file = { uri: 'file:///one.png', name: 'one.png', type: 'image/png' } as const;
  await store.dispatch(sendMessage('chat', { image: file.uri, file }));
  const [waiting] = state().outbox;
  // The outbox keeps the photo's local address, and the send request isn't made at all while there
  // is no stored one.
  expect([waiting, sent.mock.calls]).toEqual([expect.objectContaining({ image: file.uri, hasFailed: true }), []]);
  jest.mocked(uploadFile).mockResolvedValueOnce('https://stored/one.png');
  await store.dispatch(sendAgain(waiting!));
  // What is sent has the stored address in place of the local one, the id from the first attempt,
  // and no file.
  const arrived = { _id: waiting?._id, chatId: 'chat', image: 'https://stored/one.png' };
  expect([state().outbox, sent.mock.calls]).toEqual([[], [[arrived]]]);
});

it('sends words while a photo written before them is still on its way to the storage', async () => {
  const sent: unknown[] = [];
  answers['send-chat-message-v2'] = ({ message: words, image }) => success(sent.push(words ?? image));
  // Holds the upload back until the test calls it. The words have to be sent before that, and the
  // photo follows once its address is there.
  let arrive = (_address: string) => {};
  jest.mocked(uploadFile).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  const file = { uri: 'file:///two.png', name: 'two.png', type: 'image/png' } as const;
  const photo = store.dispatch(sendMessage('chat', { image: file.uri, file }));
  await store.dispatch(sendMessage('chat', { message: 'I’m coming down' }));
  expect(sent).toEqual(['I’m coming down']);
  arrive('https://stored/two.png');
  await photo;
  expect(sent).toEqual(['I’m coming down', 'https://stored/two.png']);
});

it('says once that nothing can be written any more in a chat that is over', async () => {
  await store.dispatch(getConversation({ chatId: 'chat' }));
  answers['send-chat-message-v2'] = () => failed({ code: 'CONVERSATION_DONE' });
  // Both photos are refused for the same reason, yet one dialog appears. They stay in the outbox,
  // and the chat is marked as over.
  const photos = ['one', 'two'].map((image) => store.dispatch(sendMessage('chat', { image })));
  await Promise.all(photos);
  expect(readDialog()[0]).toContain('This chat has ended');
  expect([getDialogs().length, state().outbox.length, open()?.isOver]).toEqual([1, 2, true]);
  await leaveDialogs();
});

it('takes a chat that has been read out of what the tab of the messages counts', async () => {
  answers['set-is-read-chat-message-v2'] = () => success(null);
  // One chat is read and one isn't. The count starts at 2, so the 1 at the end shows that it has
  // changed.
  answers['get-list-chat-v2'] = () => success([true, false].map((isRead) => ({ chatId: `${isRead}`, isRead })));
  store.dispatch(app.actions.setBadgeTabNotificationMessage(2));
  await store.dispatch(markRead('chat'));
  expect(store.getState().app.badgeTabNotificationMessage).toBe(1);
});

it('sends nothing for whoever has logged out while it waited', async () => {
  const sent: unknown[] = [];
  answers['send-chat-message-v2'] = async (body) => {
    sent.push(body.message);
    await sleep(10);
    return success(null);
  };
  const work = ['One', 'Two'].map((text) => store.dispatch(sendMessage('chat', { message: text })));
  // After 5 ms One has gone out and its answer, due at 10, is still open, while Two waits behind
  // it. Signing in as somebody else then empties the outbox, and Two is never sent.
  await sleep(5);
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'the next customer' } });
  await Promise.all(work);
  expect([sent, state().outbox]).toEqual([['One'], []]);
});

it('says each day once, and ends a run where somebody else or another day begins', () => {
  // Dates without a zone are read as local time, so midnight falls between 23:59 and 00:01
  // wherever the test runs.
  const at = (date: string, more: Partial<ChatMessage> = {}) =>
    message(0, { _id: date, createdAt: new Date(date).toISOString(), ...more });
  const mine = { from: 'ASKER', userId: 'mai' } as const;
  const messages = [
    at('2027-01-04T23:58'),
    at('2027-01-04T23:59'),
    at('2027-01-05T00:01'),
    at('2027-01-05T00:02', mine),
    at('2027-01-05T00:03', mine),
  ].toReversed();
  const lines = linesOf({ _id: 'chat', taskerInfo: { _id: 'ha', name: 'Hà', avatar: '' }, members: [], messages }, []);
  // Each row is new day, first of run, last of run, oldest first. The run ends at 23:59 though the
  // same tasker goes on at 00:01; at 00:02 the customer begins a run without a new day.
  expect(
    lines.map(({ isNewDay, isFirstOfRun, isLastOfRun }) => [isNewDay, isFirstOfRun, isLastOfRun].map(Number)),
  ).toEqual([
    [1, 1, 0],
    [0, 0, 1],
    [1, 1, 1],
    [0, 1, 0],
    [0, 0, 1],
  ]);
});
