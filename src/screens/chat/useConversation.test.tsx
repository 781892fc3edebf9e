/*
 * Tests useConversation through real navigation and the real store, with only the backend's
 * requests and its socket faked. Before each test a customer signs in and stands on TaskDetail,
 * above Home. A test then sets answer, opens a chat with look and compares the screens, the
 * requests made and the sockets left open.
 */
import './texts';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { openBackendSocket } from '@/lib/backend/socket';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { currentScreen, go, goBack } from '@/lib/navigation';
import { sleep } from '@/lib/tools/textHelpers';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { store } from '@/state/store';
import ChatHistory from './ChatHistory';
import { useConversation } from './useConversation';

// The rest of the module stays real, so that failed builds the same results as in the app.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/backend/socket', () => ({ openBackendSocket: jest.fn() }));

const success = (data: unknown): ApiResult => ({ status: 'success', isSuccess: true, data });
const chat = { _id: 'chat', taskerInfo: { _id: 'ha', name: 'Hà', avatar: '' }, members: [], messages: [] };
/**
 * Called anew for each chat request, so a test can change it midway. It has to be set before a
 * chat opens.
 */
let answer: () => ApiResult | Promise<ApiResult>;
/**
 * Sockets open now: up by one on opening, down on closing. It isn't reset between tests, so the
 * exact counts below rely on earlier screens having closed theirs.
 */
let lines = 0;
const reads = () => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.includes('set-is-read')).length;
const settle = () => act(() => sleep(0));
/**
 * The state is set before the listeners hear of it, so that one that reads AppState sees the new
 * phase. It calls whatever listeners the mock has recorded, also those of screens that are gone.
 */
const phoneIs = (phase: AppStateStatus) => {
  AppState.currentState = phase;
  return act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, tell]) => tell(phase)));
};

beforeEach(async () => {
  setCountryCodeToGlobal('VN');
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  AppState.currentState = 'active';
  jest.mocked(fetchAPI).mockReset();
  // Only loading a chat gets the test's answer; other requests, such as marking as read, succeed
  // without data.
  jest
    .mocked(fetchAPI)
    .mockImplementation((async (path = '') =>
      /get-chat-(list|history)/.test(path) ? answer() : success(null)) as never);
  // Opens at once, within the call, so no test has to wait for a connection.
  jest.mocked(openBackendSocket).mockImplementation((_subject, { onOpen }) => {
    lines += 1;
    onOpen?.();
    return { close: () => void (lines -= 1), refresh() {} } as ReturnType<typeof openBackendSocket>;
  });
  const Chat = ({ route: { params } }: { route: { params: { chatId: string } } }) => (
    <Text>{useConversation(params.chatId).conversation?._id}</Text>
  );
  await renderScreens({ Home: () => null, TaskDetail: () => null, Chat, ChatHistory }, 'Home');
  await act(() => go('TaskDetail', { taskId: 'task' }));
});
const look = async () => {
  await act(() => go('Chat', { chatId: 'chat' }));
  await settle();
};

it('says once that a chat is over, goes back to where the customer was, and leaves nothing unread', async () => {
  answer = () => failed({ code: 'CONVERSATION_DONE' });
  await look();
  // Coming back to the front gives the hook a reason to load again and fail again. Still, one
  // press must leave no alert behind.
  await phoneIs('background');
  await phoneIs('active');
  await fireEvent.press(await screen.findByTestId('btnActionAlert0'));
  await settle();
  await waitFor(() => expect(screen.queryAllByTestId('btnActionAlert0').length).toBe(0));
  expect([currentScreen()?.name, reads()]).toEqual(['TaskDetail', 1]);
});

it('stays as it was beneath another chat, with the words that have been begun', async () => {
  answer = () => success(chat);
  await look();
  answer = () => success({ ...chat, _id: 'other' });
  // Sooner, it would be a double tap.
  await act(() => sleep(500));
  await act(() => go('Chat', { chatId: 'other' }));
  // The lower chat is hidden by the one on top, and is found only with hidden elements included.
  for (const id of ['other', 'chat']) await screen.findByText(id, { includeHiddenElements: true });
});

it('looks how the task stands whenever the backend says something by itself', async () => {
  answer = () => success(chat);
  await look();
  const loads = () => jest.mocked(fetchAPI).mock.calls.filter(([path]) => path?.includes('get-chat-list')).length;
  // Speaks through the newest socket's handler. The sender doubles as the message id, so the two
  // messages differ.
  const hear = (from: string) =>
    act(async () =>
      jest.mocked(openBackendSocket).mock.lastCall?.[1].onMessage({ value: 'chat', data: { _id: from, from } }),
    );
  const before = loads();
  await hear('TASKER');
  expect(loads()).toBe(before);
  await hear('SYSTEM');
  expect(loads()).toBe(before + 1);
});

it('takes as read only what the customer looks at', async () => {
  let arrive = () => {};
  // Holds the answer back until arrive is called, which here happens after the customer has left.
  answer = () => new Promise((resolve) => (arrive = () => resolve(success(chat))));
  await look();
  await act(() => goBack());
  arrive();
  await settle();
  expect([lines, reads()]).toEqual([0, 0]);

  answer = () => success(chat);
  await look();
  const before = reads();
  await phoneIs('background');
  // In the background the socket closes and nothing more is marked as read; the front brings both
  // back.
  expect([lines, reads()]).toEqual([0, before]);
  await phoneIs('active');
  await settle();
  expect(lines).toBe(1);
  expect(reads()).toBeGreaterThan(before);
});

// ChatHistory is given a task and no chat id.
it('takes the chat of a booking that is over as read, too', async () => {
  answer = () => success(chat);
  await act(() => go('ChatHistory', { task: { _id: 'task' } }));
  await settle();
  expect(reads()).toBe(1);
});
