/*
 * Drives the CleverTap kit through `engagement`, with its module mocked and the clock faked. The
 * steps build on each other: the inbox that was asked for too early is the same one that opens
 * later.
 */
import { engagement } from './index';

const mockCleverTap = {
  CleverTapInboxDidInitialize: 'opened',
  addListener: jest.fn<void, [string, () => void]>(),
  initializeInbox: jest.fn(),
  getAllInboxMessages: jest.fn((done: (failure: unknown, messages: unknown) => void) => done(null, [{ id: '1' }])),
  profileGetProperty: (_name: string, done: (failure: unknown, value: unknown) => void) => done(null, 'mai'),
  recordEvent: jest.fn(),
};
jest.mock('clevertap-react-native', () => mockCleverTap);
jest.mock('../kits', () => ({ hasKit: () => true }));

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

it('hears of events after the start, and of the inbox once that is open', async () => {
  jest.useFakeTimers();
  engagement.recordEvent('opened', { from: 'icon' });
  // Still within the two seconds that the kits leave to the start.
  await pass(500);
  expect(mockCleverTap.recordEvent).not.toHaveBeenCalled();
  await pass(2_000);
  expect(mockCleverTap.recordEvent).toHaveBeenCalledWith('opened', { from: 'icon' });

  const late = engagement.getAllInboxMessages('mai');
  // Nobody has reported the inbox as open, so the wait of `engagement` runs out and gives an empty
  // list.
  await pass(3_000);
  expect(await late).toEqual([]);

  const messages = engagement.getAllInboxMessages('mai');
  await pass(100);
  // Calls the registered listener by hand, as the service does once its inbox is ready.
  mockCleverTap.addListener.mock.calls[0]?.[1]();
  expect(await messages).toEqual([{ id: '1' }]);
  expect(mockCleverTap.initializeInbox).toHaveBeenCalledTimes(1);

  // Lan has just signed in on Mai's phone.
  expect(await engagement.getAllInboxMessages('lan')).toEqual([]);
});
