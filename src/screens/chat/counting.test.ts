/*
 * Checks that a pushed message raises the badge only when its chat is not the one in front. The
 * handler given to the mocked `push.listen` is called by hand, with the open screen and the sender
 * changing from row to row.
 */
import { currentScreen } from '@/lib/navigation';
import { push } from '@/platform/push';
import { setBadgeTabNotificationMessage } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { listenToPushMessages } from '@/state/outside/pushMessages';
import { store } from '@/state/store';
import { chat } from './slice';

jest.mock('@/platform/push', () => ({ push: { listen: jest.fn(async () => {}), subscribeToTopic: async () => {} } }));
jest.mock('@/lib/navigation', () => ({ ...jest.requireActual('@/lib/navigation'), currentScreen: jest.fn() }));

it.each([
  ['of the open chat', 'Chat', { chatId: 'ha' }, 0],
  ['of the open chat, named by its task', 'Chat', { taskId: 'cleaning' }, 0],
  ['of another tasker', 'Chat', { chatId: 'huy' }, 1],
  ['while the chat lies beneath another screen', 'TaskDetail', { chatId: 'ha' }, 1],
])('counts a message that the customer does not see: %s', (_case, name, from, count) => {
  jest.useFakeTimers();
  listenToPushMessages();
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai' } });
  store.dispatch(setBadgeTabNotificationMessage(0));
  // Ties the chat 'ha' to the task 'cleaning', so that a message naming only the task can be
  // matched to the open chat.
  const conversation = { _id: 'ha', task: { _id: 'cleaning' }, messages: [] };
  store.dispatch(chat.actions.setChats({ ha: { conversation } } as never));
  jest.mocked(currentScreen).mockReturnValue({ name, params: { chatId: 'ha' } });
  jest.mocked(push.listen).mock.calls[0]?.[0].onMessage({ type: '28', ...from }, true);
  // Lets work behind a short timer finish, or a 0 could just mean too early.
  jest.advanceTimersByTime(300);
  expect(store.getState().app.badgeTabNotificationMessage).toBe(count);
});
