/*
 * Plays calls from the first request or ring to the note in the chat, with the app's own store and
 * components, while the call service, the api and the permission question are mocked. The test
 * takes the part of the service: put sets the list of calls and tells the listeners, wait moves
 * the fake clock, press taps a button. A press changes no call by itself, since the mocked client
 * only records it, so the next state has to be put. The tests share one store, and beforeEach sets
 * its user again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { sendCallChatMessage } from '@/api/chat';
import { updateVoiceCallTokenV2 } from '@/api/voiceCalls';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { tell } from '@/lib/dialogs/dialogs';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal } from '@/lib/globals';
import type { User } from '@/lib/records/account.ts';
import { LocalizationContext, translate } from '@/lib/translations';
import type { Call, CallClient } from '@/platform/calls';
import { requestPermission } from '@/platform/permissions';
import { app } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { VoiceCallHelpers } from '@/state/app/voiceCalls';
import { store } from '@/state/store';
import { timeText } from './callingState';
import { callNote } from './slice';
import VoiceCallV2 from './VoiceCallV2';

jest.mock('@/api/chat', () => ({ sendCallChatMessage: jest.fn() }));
jest.mock('@/api/voiceCalls', () => ({ updateVoiceCallTokenV2: jest.fn() }));
jest.mock('@/platform/keys', () => ({ buildKey: () => 'http://calls' }));
jest.mock('@/platform/permissions', () => ({ requestPermission: jest.fn() }));

const [me, hoa, tu] = [
  { id: 'me', name: 'Lan' },
  { id: 'hoa', name: 'Hoa' },
  { id: 'tu', name: 'Tu' },
] as const;

/** The line to the call service, which the test plays. */
const mockLine = {
  calls: [] as readonly Call[],
  listeners: new Set<() => void>(),
  client: {
    // Reads the field at each call, so the client sees what put has set last, and the same array
    // until then.
    getCalls: () => mockLine.calls,
    subscribe(listener: () => void) {
      mockLine.listeners.add(listener);
      return () => mockLine.listeners.delete(listener);
    },
    start: jest.fn(),
    join: jest.fn(),
    end: jest.fn(),
    close: jest.fn(),
    setMuted: jest.fn(),
    recall: jest.fn(),
    forgetPushes: jest.fn(),
  } as unknown as CallClient,
};
// Jest moves this above the imports. It accepts mockLine inside because of the name's beginning,
// and the arrow function reads it only when a client is opened, after it has been set.
jest.mock('@/platform/calls', () => ({
  ...jest.requireActual('@/platform/calls'),
  openCalls: () => mockLine.client,
}));

/**
 * Replaces the whole list: a call that isn't named again is gone, and nothing carries over from
 * the put before. What is left out falls back to an incoming call c1 from Hoa that rings;
 * isCreatedByMe turns the two sides round. The listeners are told last, when the new list is in
 * place.
 */
const put = (...calls: Partial<Call>[]) =>
  act(async () => {
    mockLine.calls = calls.map((call) => ({
      id: 'c1',
      state: 'ringing',
      isCreatedByMe: false,
      createdBy: call.isCreatedByMe ? me : hoa,
      to: call.isCreatedByMe ? hoa : me,
      ...call,
    }));
    for (const listener of mockLine.listeners) listener();
  });
/**
 * The asynchronous form lets promises settle between the timers, so wait(0) is enough for work
 * that waits for no time.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));

const lan = { _id: 'me', name: 'Lan', voiceCallTokenV2: { status: 'ACTIVE', token: 'token' } } as unknown as User;
const open = () =>
  render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <GlobalHolders calls={<VoiceCallV2 user={lan} token="token" />} />
      </LocalizationContext>
    </Provider>,
  );

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but not the answers that mocks were given, so the permission is
  // granted anew below; otherwise a denial from one test would last into the next.
  jest.clearAllMocks();
  mockLine.calls = [];
  jest.mocked(mockLine.client.start).mockReturnValue('c1');
  jest.mocked(requestPermission).mockResolvedValue(['granted']);
  saveUserInfoToGlobal({ userId: 'me' });
  store.dispatch(app.actions.updateUser(lan));
});
afterEach(async () => {
  await leaveDialogs();
  jest.useRealTimers();
});

const own = { isCreatedByMe: true } as const;
const startedAt = new Date();
// The steps follow after joining and ringing. For the first three, endedBy alone makes the
// difference: Hoa's id reads as declined, none as no answer, the customer's own as ended. The chat
// knows fewer cases than the screen, so a call that was lost after 75 seconds is noted as a
// success.
test.each<[name: string, steps: Partial<Call>[], shown: string, status: string, duration: number]>([
  ['refused', [{ state: 'left', endedBy: 'hoa' }], 'Call declined', 'SUCCESS', 0],
  ['not answered', [{ state: 'left' }], 'No answer', 'MISSED', 0],
  ['given up', [{ state: 'left', endedBy: 'me' }], 'Call ended', 'MISSED', 0],
  ['held', [{ state: 'joined' }, { state: 'reconnecting' }, { state: 'left' }], 'Call ended', 'SUCCESS', 75],
  ['lost', [{ state: 'joined' }, { state: 'reconnectionFailed' }], 'The connection was lost', 'SUCCESS', 75],
])('a call that was %s is noted in its chat once', async (_name, steps, shown, status, duration) => {
  await open();
  await act(() => VoiceCallHelpers.call({ aliasTo: { _id: 'hoa', name: 'Hoa' }, chatId: 'chat' }));
  await put({ ...own, state: 'joining' });
  await put(own);
  expect(screen.getByTestId('callStatus')).toHaveTextContent('Ringing…');
  for (const [index, step] of steps.entries()) {
    await put({ ...own, ...(duration && { startedAt }), ...step });
    // Runs once, after the first step, and only for calls that were joined. The 600 ms on top show
    // that begun seconds are dropped: 75.6 reads 01:15.
    if (!index && duration) await wait(75_600);
  }
  expect(screen.getByTestId('callStatus')).toHaveTextContent(shown);
  if (duration) expect(screen.getByTestId('callTime')).toHaveTextContent('01:15');
  // The ended call comes a second time, now with endedAt. It must not lead to a second note, which
  // the comparison with exactly one recorded call proves.
  await put({ ...own, ...steps.at(-1), endedAt: new Date() });
  await wait(2_000);
  expect(screen.queryByTestId('callFull')).toBeNull();
  const note = { chatId: 'chat', taskId: undefined, from: 'ASKER', status, duration };
  expect(jest.mocked(sendCallChatMessage).mock.calls).toEqual([[note]]);
});

test('a call that has reached nobody leaves no trace in the chat', async () => {
  await open();
  await act(() => VoiceCallHelpers.call({ aliasTo: { _id: 'hoa', name: 'Hoa' }, chatId: 'chat' }));
  // Goes from joining straight to the failure. Without a ringing in between the other side was
  // never reached, so no note may stay open either.
  await put({ ...own, state: 'joining' });
  await put({ ...own, state: 'reconnectionFailed' });
  expect(screen.getByTestId('callStatus')).toHaveTextContent('The connection was lost');
  expect(callNote.read(store.getState()).open).toBeNull();
  expect(sendCallChatMessage).not.toHaveBeenCalled();
});

test('a call that the closing of the app has cut off is noted at the next start', async () => {
  const [startedAt, endedAt] = ['2027-01-01T10:00:00Z', '2027-01-01T10:01:15Z'];
  // The client has no calls here, so c0 can't be one of this session, and its times have to come
  // from recall: from 10:00:00 to 10:01:15 is 75 seconds.
  jest.mocked(mockLine.client.recall).mockResolvedValue({ id: 'c0', from: me, to: hoa, startedAt, endedAt });
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'me', token: 't' } });
  store.dispatch(callNote.actions.setOpenNote({ id: 'c0', taskId: 'task' }));
  await open();
  await wait(0);
  const note = { chatId: undefined, taskId: 'task', from: 'ASKER', status: 'SUCCESS', duration: 75 };
  expect(jest.mocked(sendCallChatMessage).mock.calls).toEqual([[note]]);
  expect(callNote.read(store.getState()).open).toBeNull();
});

test('a call is in reach of screen readers while a question is open', async () => {
  await open();
  // Not awaited: the dialog has to stay open while the call comes in.
  await act(async () => void tell('ERROR.NETWORK_REQUEST_FAILED'));
  await put({});
  // The query by role passes over what is hidden from screen readers, so it would fail if the
  // dialog hid the call behind it.
  expect(screen.getByRole('button', { name: 'Accept' })).toBeOnTheScreen();
});

test('who rings during a call waits for its end; an unanswered one leaves with its banner', async () => {
  await open();
  await put({});
  await press('btnAcceptCall');
  await put({ state: 'joined', startedAt });
  // Has no state of its own, so put lets it ring.
  const second = { id: 'c2', createdBy: tu };
  await put(second, { state: 'joined', startedAt });
  // Gives a wrong banner time to appear before its absence is checked.
  await wait(400);
  expect(screen.queryByTestId('callBanner')).toBeNull();
  // A call to Tu while one is on only brings the running one up; start stays untouched.
  await act(() => VoiceCallHelpers.call({ aliasTo: { _id: 'tu', name: 'Tu' } }));
  expect(mockLine.client.start).not.toHaveBeenCalled();

  await put(second, { state: 'left', startedAt });
  // Long enough for the ended call to be read and to leave; only then does the second one get its
  // turn.
  await wait(2_000);
  expect(screen.getByTestId('callBanner')).toHaveTextContent(/^Tu/);
  await put({ ...second, state: 'left' });
  // Shorter than the second for which an end can be read: the banner goes as soon as nobody is
  // asked any more. As this call was never taken, no small box may take the banner's place.
  await wait(400);
  expect(screen.queryByTestId('callBanner')).toBeNull();
  expect(screen.queryByTestId('callSmall')).toBeNull();
});

test('without a microphone nobody is called, and a call goes on ringing', async () => {
  jest.mocked(requestPermission).mockResolvedValue(['denied']);
  await open();
  await act(() => VoiceCallHelpers.call({ aliasTo: { _id: 'hoa', name: 'Hoa' } }));
  expect(readDialog()[0]).toContain('microphone');
  await leaveDialogs();
  // Lets the first dialog go, so that the next reading finds the one that accepting brings up.
  await wait(500);
  await put({});
  await press('btnAcceptCall');
  expect(readDialog()[0]).toContain('microphone');
  const { start, join, end } = mockLine.client;
  // That end is untouched matters too: a refused microphone must not hang up on the caller.
  for (const step of [start, join, end]) expect(step).not.toHaveBeenCalled();
});

test('a customer without a token gets one when they call; failing that, they read that calls aren’t possible', async () => {
  store.dispatch(app.actions.updateUser({ ...lan, voiceCallTokenV2: { status: 'ACTIVE', token: '' } }));
  jest.mocked(updateVoiceCallTokenV2).mockResolvedValue({ status: 'error', isSuccess: false, error: null } as never);
  void VoiceCallHelpers.call({ aliasTo: { _id: 'hoa', name: 'Hoa' } });
  await wait(0);
  expect(readDialog()[0]).toContain('Calls aren’t possible');
  await leaveDialogs();

  jest.mocked(updateVoiceCallTokenV2).mockResolvedValue({ status: 'success', isSuccess: true, data: 'new' } as never);
  // Kept and not awaited yet: makeCall comes from VoiceCallV2, which isn't mounted before open.
  // The new token is in the store by then, and the waiting call goes through once the component
  // has offered itself.
  const call = VoiceCallHelpers.call({ aliasTo: { _id: 'hoa', name: 'Hoa' } });
  await wait(0);
  expect(store.getState().app.user?.voiceCallTokenV2?.token).toBe('new');
  await open();
  await act(() => call);
  expect(mockLine.client.start).toHaveBeenCalledWith({ id: 'hoa', name: 'Hoa', image: undefined });
});

test('a tap on a call’s notification shows it in full, however late the app is there', async () => {
  // Asked for before anything is mounted. The id is then kept as the one to show in full, and
  // takes effect when put brings a call with that id.
  void VoiceCallHelpers.openCall('c1');
  await open();
  await put({});
  expect(screen.getByTestId('callFull')).toHaveTextContent(/Hoa.*Incoming call/);
});

// The steps at which the form changes: hours appear from 3600 on, without a leading zero, and may
// take two digits.
test.each([
  [0, '00:00'],
  [75, '01:15'],
  [3_600, '1:00:00'],
  [36_000, '10:00:00'],
])('%d seconds read %s', (seconds, text) => expect(timeText(seconds)).toBe(text));
