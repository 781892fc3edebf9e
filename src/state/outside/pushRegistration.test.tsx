/*
 * Runs the hook against the real store with the device and the backend call mocked, and lets fake
 * time pass through a failed first report and its repeat.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { sendTokenToServer } from '@/api/device';
import { answered, failed } from '@/lib/backend/http';
import { changeRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { store } from '@/state/store';
import { usePushRegistration } from './pushRegistration';

jest.mock('@/api/device', () => ({ sendTokenToServer: jest.fn() }));
jest.mock('@/platform/push', () => ({
  push: {
    askPermission: async () => {},
    // Without an `apn` token, the other one is sent under `gcm`.
    getTokens: async () => ({ fcm: 'here', apn: null }),
    describeDevice: async () => ({}),
    createChannels: async () => {},
    setBadgeCount: async () => {},
  },
}));

it('tells the backend where the phone is reached until it has heard', async () => {
  jest.useFakeTimers();
  // Time moves inside `act` and asynchronously, so promises between the timers settle too.
  const pass = (seconds: number) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)));
  const tell = jest
    .mocked(sendTokenToServer)
    .mockResolvedValueOnce(failed(null))
    .mockResolvedValue(answered(undefined));
  // Without the address registration does not begin; without the key or the country no token is
  // sent.
  await changeRemoteConfigSetting(() => ({ API_SERVER_URL: 'https://backend.example', ACCESS_KEY: 'key' }));
  setCountryCodeToGlobal('VN');
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  await renderHook(usePushRegistration, { wrapper });
  // Past the three seconds that a guest waits, yet too early for the repeat.
  await pass(4);
  expect(tell).toHaveBeenCalledTimes(1);
  // Long enough for the repeat, and a count of two shows that success ended it.
  await pass(100);
  expect(tell).toHaveBeenCalledTimes(2);
  expect(tell).toHaveBeenLastCalledWith(expect.objectContaining({ token: { gcm: 'here' } }));
  jest.useRealTimers();
});
