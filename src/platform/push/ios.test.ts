/*
 * Checks push as it runs on iOS, against mocked kits. The Firebase mocks note their calls in
 * `mockSaid`, so that their order can be compared, and both tests share `hasKit`, whose answer
 * decides whether Firebase is loaded at all.
 */
import { push } from '.';

/**
 * Jest lifts `jest.mock` above the imports, and its factories may use outer variables only when
 * their names begin with `mock`.
 */
const mockSaid: string[] = [];
const mockSay = (text: string) => async () => void mockSaid.push(text);
jest.mock('expo-notifications', () => ({
  getDevicePushTokenAsync: async () => ({ data: 'ab12' }),
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: () => null,
}));
const mockInBackground = jest.fn<void, [messaging: string, handler: (message: object) => Promise<void>]>();
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => 'messaging',
  setAPNSToken: (_messaging: unknown, token: string) => mockSay(`takes ${token}`)(),
  getToken: async () => 'fcm',
  setBackgroundMessageHandler: mockInBackground,
  subscribeToTopic: (_messaging: unknown, topic: string) => mockSay(`joins ${topic}`)(),
}));
jest.mock('../kits', () => ({ hasKit: jest.fn(() => true) }));
const { hasKit } = jest.requireMock<{ hasKit: jest.Mock }>('../kits');

it('on iOS, Firebase joins topics once it knows the device; without it there are none', async () => {
  await push.subscribeToTopic('all');
  expect(mockSaid).toEqual(['takes ab12', 'joins all']);
  expect(await push.getTokens()).toEqual({ fcm: 'fcm', apn: 'ab12' });

  // The kit is asked about at each call, so a new answer counts without loading the module again.
  hasKit.mockReturnValue(false);
  mockSaid.length = 0;
  await push.subscribeToTopic('all');
  expect(mockSaid).toEqual([]);
  expect(await push.getTokens()).toEqual({ fcm: null, apn: 'ab12' });
});

it('on iOS, Firebase tells of messages that arrive in the background', async () => {
  // The test before has left this at false.
  hasKit.mockReturnValue(true);
  const onMessage = jest.fn();
  await push.listen({ onMessage, onOpened: () => {} });
  // The second argument of the registration is the handler.
  await mockInBackground.mock.calls[0]?.[1]({ data: { type: '28' } });
  expect(onMessage).toHaveBeenCalledWith({ type: '28' }, false);
});
