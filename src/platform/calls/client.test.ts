/*
 * Tests the call client between two mocks: the socket to the call service and the line that
 * carries the sound. The tests speak for the service with `hear` and `tell`, and for the line with
 * `onChange`, then look at the state of the call and at the frames the client has sent. Fake
 * timers let its waiting times pass at once.
 */
import type { FromCallService, PhoneCall, ToCallService } from '@/lib/records/calls.ts';
import type { SocketOptions } from '../socket';
import { openCalls } from '.';
import type { LineOptions } from './line';
import type { CallClient } from './types';

/**
 * With `isOpen` false, `send` answers false and keeps no frame, so `said` holds just what would
 * have reached the service.
 */
const mockSocket = {
  isOpen: true,
  said: [] as ToCallService[],
  options: undefined as unknown as SocketOptions,
  reopen: jest.fn(),
};
jest.mock('../socket', () => ({
  openSocket: (options: SocketOptions) => {
    mockSocket.options = options;
    const send = (frame: ToCallService) => mockSocket.isOpen && Boolean(mockSocket.said.push(frame));
    return { send, reopen: mockSocket.reopen, refresh() {}, close() {} };
  },
}));
/**
 * Serves for every line that is opened; `options` are those of the latest.
 */
const mockLine = {
  options: undefined as unknown as LineOptions,
  receive: jest.fn(),
  renew: jest.fn(),
  mute: jest.fn(),
  close: jest.fn(),
};
jest.mock('./line', () => ({
  openLine: (options: LineOptions) => {
    mockLine.options = options;
    return mockLine;
  },
}));
jest.mock('../push', () => ({ push: { getTokens: async () => ({ fcm: null, apn: null }) } }));
jest.mock('../keys', () => ({ buildKey: () => 'http://calls' }));

const [me, tasker] = [
  { id: 'me', name: 'Lan' },
  { id: 'tasker', name: 'Hoa' },
];
const hear = (frame: FromCallService) => mockSocket.options.onMessage(frame);
/**
 * A call from the tasker to this customer unless told otherwise. `more` goes beside the call in
 * the frame, not into it.
 */
const tell = (call: Partial<PhoneCall>, more: { isElsewhere?: boolean } = {}) =>
  hear({ kind: 'call', call: { id: 'c1', from: tasker, to: me, ...call }, ...more });
const said = (kind: ToCallService['kind']) => mockSocket.said.filter((frame) => frame.kind === kind).length;
const AT = '2027-01-01T10:00:00Z';

let client: CallClient;
const state = () => client.getCalls()[0]?.state;
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  client = openCalls({ user: me, token: 'token', tones: { ringback: 1, busy: 2 } }) as CallClient;
  // Comes after the client is opened, so each test starts with an open socket and an empty list of
  // frames.
  Object.assign(mockSocket, { isOpen: true, said: [] });
});
afterEach(() => {
  client.close();
  jest.useRealTimers();
});

/**
 * Takes an incoming call all the way: it rings, is joined here, starts, gets its relays, and the
 * line reports sound.
 */
function talk(): void {
  tell({});
  client.join('c1');
  tell({ startedAt: AT });
  hear({ kind: 'connect', id: 'c1', relays: [] });
  mockLine.options.onChange('connected');
}

test('the customer’s call rings once the service knows it, and is told as the tasker takes or refuses it', () => {
  mockSocket.isOpen = false;
  const id = client.start(tasker);
  expect(state()).toBe('joining');
  mockSocket.isOpen = true;
  // The start could not be sent while the socket was closed, so the client makes up for it at the
  // welcome.
  hear({ kind: 'welcome', calls: [] });
  expect(mockSocket.said).toContainEqual({ kind: 'start', id, to: 'tasker' });
  tell({ id, from: me, to: tasker });
  expect(state()).toBe('ringing');
  tell({ id, from: me, to: tasker, endedAt: AT, endedBy: 'tasker' });
  expect(client.getCalls()).toMatchObject([{ state: 'left', isCreatedByMe: true, endedBy: 'tasker' }]);
});

test('another phone that answers silences this one', () => {
  tell({});
  expect(state()).toBe('ringing');
  tell({ startedAt: AT }, { isElsewhere: true });
  expect(state()).toBe('left');
  // An `end` from here would hang up the call that the other phone has just taken.
  expect(said('end')).toBe(0);
});

test('a call that has ended while the line was down rings no longer; one that nobody ends stops by itself', () => {
  tell({});
  // The welcome names the calls that are still on, and `c1` is not among them.
  hear({ kind: 'welcome', calls: [] });
  expect(state()).toBe('left');
  tell({ id: 'c2' });
  expect(client.getCalls()).toMatchObject([{ id: 'c2', state: 'ringing' }]);
  jest.advanceTimersByTime(35_000);
  expect(state()).toBe('left');
});

test('a call that never reaches the service has found no connection, which is not the tasker’s doing', () => {
  mockSocket.isOpen = false;
  client.start(tasker);
  jest.advanceTimersByTime(35_000);
  expect(state()).toBe('reconnectionFailed');
  mockSocket.isOpen = true;
  // The call was given up, so a late connection must not start it and ring the tasker after all.
  hear({ kind: 'welcome', calls: [] });
  expect(mockSocket.said).toEqual([]);
});

test('a call that was on when the app was closed ends, and is told as it went', async () => {
  mockSocket.isOpen = false;
  // Both are asked for while the socket is closed, so their `end` frames wait for the welcome. The
  // service then answers the first with its record and refuses the second, which gives `null`.
  const recalled = [client.recall('c1'), client.recall('c2')];
  mockSocket.isOpen = true;
  hear({ kind: 'welcome', calls: [] });
  expect(mockSocket.said).toEqual(['c1', 'c2'].map((id) => ({ kind: 'end', id })));
  const ended = { from: me, to: tasker, startedAt: AT, endedAt: AT, endedBy: 'me' };
  tell(ended, { isElsewhere: true });
  hear({ kind: 'refused', id: 'c2' });
  expect(await Promise.all(recalled)).toEqual([{ id: 'c1', ...ended }, null]);
  // Recalled calls are only looked up and do not appear among the current ones.
  expect(client.getCalls()).toEqual([]);
});

test('a call that was answered while the line was down gets its sound once it is back', () => {
  const id = client.start(tasker);
  const call = { id, from: me, to: tasker };
  tell(call);
  mockSocket.said = [];
  hear({ kind: 'welcome', calls: [{ ...call, startedAt: AT }] });
  // The caller joins by itself, as the call has started in the meantime.
  expect(mockSocket.said).toEqual([{ kind: 'join', id }]);

  tell({ id: 'c2' });
  client.join('c2');
  mockSocket.said = [];
  // Here the customer had already accepted, so the start is enough to join again without another
  // tap.
  hear({ kind: 'welcome', calls: [{ id: 'c2', from: tasker, to: me, startedAt: AT }] });
  expect(mockSocket.said).toEqual([{ kind: 'join', id: 'c2' }]);
});

test('when the sound goes, a new way is asked for until there is one', () => {
  talk();
  expect(state()).toBe('joined');
  mockSocket.said = [];
  mockLine.options.onChange('broken');
  // The first request goes out at once, without waiting for the interval.
  expect([state(), said('join')]).toEqual(['reconnecting', 1]);
  hear({ kind: 'connect', id: 'c1', relays: [] });
  // The relays go to the line that exists, which is renewed and not opened a second time.
  expect(mockLine.renew).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(5_000);
  expect(said('join')).toBe(2);
  // The service is silent: the line to it may be dead as well.
  jest.advanceTimersByTime(5_000);
  expect(mockSocket.reopen).toHaveBeenCalledTimes(1);
  mockLine.options.onChange('connected');
  expect(state()).toBe('joined');
  jest.advanceTimersByTime(60_000);
  // Still two: the silent stretch reopened the socket in place of a third request, and the
  // restored sound stopped the asking.
  expect(said('join')).toBe(2);
});

test('a call whose sound stays away is over, and the service hears of it', () => {
  talk();
  mockLine.options.onChange('broken');
  // Nobody answers the requests for a new way, so within these 40 seconds the client gives up,
  // sends one `end` and closes the line.
  jest.advanceTimersByTime(40_000);
  expect([state(), said('end'), mockLine.close.mock.calls.length]).toEqual(['reconnectionFailed', 1, 1]);
});

test('hanging up without a line is told to the service as soon as there is one', () => {
  talk();
  mockSocket.isOpen = false;
  client.end('c1');
  // The customer sees the call as over at once, although the service has not heard of it yet.
  expect(client.getCalls()).toMatchObject([{ state: 'left', endedBy: 'me' }]);
  mockSocket.isOpen = true;
  // The service still takes the call for a running one. The client must not join it again, and
  // sends the `end` it owes.
  hear({ kind: 'welcome', calls: [{ id: 'c1', from: tasker, to: me, startedAt: AT }] });
  expect([state(), said('end')]).toEqual(['left', 1]);
});
