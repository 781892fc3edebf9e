/*
 * Checks that the chat list fetches again when the unread count in the store departs from what the
 * list shows.
 */
import './texts';
import { act, screen, waitFor } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { answered, fetchAPI } from '@/lib/backend/http';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { setBadgeTabNotificationMessage } from '@/state/app/app';
import { store } from '@/state/store';
import { ConversationList } from './ConversationList';

// Everything but `fetchAPI` stays real, so `answered` still builds a proper result.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

it('shows a chat as read that was read while the list was on its way', async () => {
  setCountryCodeToGlobal('VN');
  let isRead = false;
  // `isRead` is looked up at each call, so changing the variable changes the next answer.
  jest.mocked(fetchAPI).mockImplementation((async () => answered([{ chatId: 'ha', taskId: 'task', isRead }])) as never);
  await renderScreens({ Tab_Notification: ConversationList });
  await screen.findByTestId('badge_0');
  isRead = true;
  // The list itself has set the count to 1; 0 contradicts it and makes the list look again.
  await act(async () => store.dispatch(setBadgeTabNotificationMessage(0)));
  await waitFor(() => expect(screen.queryAllByTestId('badge_0')).toHaveLength(0));
});
