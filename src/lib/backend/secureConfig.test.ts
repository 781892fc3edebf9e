/*
 * Runs the real configuration code against a mocked store to check which changes may overwrite a
 * session that could not be read. Both tests share that module's state, so the second starts with
 * the copy the first one kept.
 */
import { readSecret, writeSecret } from '@/platform/secureStore';
import { changeRemoteConfigSetting, getRemoteConfigSetting, isSessionUnread, updateToken } from './secureConfig';

jest.mock('@/platform/secureStore', () => ({ readSecret: jest.fn(), writeSecret: jest.fn(), deleteSecret: jest.fn() }));

it('a session that cannot be read for a while is kept; only a new one takes its place', async () => {
  let stored = JSON.stringify({ BASE_URL: 'old', token: 't1', refreshToken: 'r1' });
  jest.mocked(writeSecret).mockImplementation(async (_, text) => void (stored = text));
  jest.mocked(readSecret).mockRejectedValue(new Error('locked'));
  const refresh = () =>
    changeRemoteConfigSetting((known) => ({ ...known, BASE_URL: 'new', token: known.token ?? null }));

  await refresh();
  expect([isSessionUnread(), (await getRemoteConfigSetting()).BASE_URL]).toEqual([true, 'new']);
  // The refused change replaced the copy without renewing its age, so the next read still goes to
  // the store and finds t1.
  jest.mocked(readSecret).mockImplementation(async () => stored);
  expect((await getRemoteConfigSetting()).token).toBe('t1');
  await refresh();
  expect(JSON.parse(stored)).toMatchObject({ BASE_URL: 'new', token: 't1' });
});

it('a sign-in needs no store that can be read', async () => {
  // An hour ahead, the 60-second copy has expired, so the store is asked; setTimeout stays real
  // for the 200 and 1000 ms waits between tries.
  jest.useFakeTimers({ now: Date.now() + 3_600_000, doNotFake: ['setTimeout'] });
  jest.mocked(readSecret).mockRejectedValue(new Error('broken'));
  await updateToken('t2', 'r2');
  expect(JSON.parse(jest.mocked(writeSecret).mock.lastCall?.[1] ?? '')).toMatchObject({ token: 't2' });
  expect(isSessionUnread()).toBe(false);
  jest.useRealTimers();
});
