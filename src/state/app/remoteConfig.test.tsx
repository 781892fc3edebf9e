/*
 * Drives the settings hook through a real store, with the key request, the network and the remote
 * values replaced. The steps build on each other: a run without a country, then a country with its
 * answer held back, then the loss and return of the network. The number of key requests shows how
 * many runs got that far.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { getKeyConfigSetting } from '@/api/keyConfiguration';
import { encryptWithHMAC } from '@/lib/backend/cipher';
import { network } from '@/platform/network';
import { remoteConfig } from '@/platform/remoteConfig';
import { createStore } from '@/state/store';
import { setIsoCode } from './app';
import { useRemoteConfigSettings } from './remoteConfig';

jest.mock('@/api/keyConfiguration');
// Hands back an empty unsubscribe function for the hook's clean-up; the mock's record of calls
// later gives the test the hook's listener.
jest.mock('@/platform/network', () => ({ network: { subscribe: jest.fn(() => () => {}) } }));
const askForKeys = jest.mocked(getKeyConfigSetting);

const VALUES: Record<string, string> = {
  BASE_URL: 'https://a.example',
  DECRYPT_KEY: 'key',
  ACCESS_KEY_ENV: '{"VN":"vn"}',
};

it('runs once for a burst, again when the country is chosen and when the network is back', async () => {
  jest.spyOn(remoteConfig, 'fetchAndActivate').mockResolvedValue();
  jest.spyOn(remoteConfig, 'text').mockImplementation((name) => VALUES[name] ?? '');
  // Encrypted with the same key that `DECRYPT_KEY` yields above, or the hook would read no values
  // from it.
  const data = encryptWithHMAC('{"accessKey":"for-vn","apiServerURL":"https://b.example"}', 'key');
  const keys = { status: 'success', isSuccess: true, data: { data } } as const;
  askForKeys.mockResolvedValue(keys);

  const store = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = await renderHook(useRemoteConfigSettings, { wrapper });
  await waitFor(() => expect(result.current.isRemoteConfigReady).toBe(true));
  expect(result.current.settings).toMatchObject({ BASE_URL: 'https://a.example', ACCESS_KEY: null });
  expect(askForKeys).not.toHaveBeenCalled();

  // Holds back the next answer alone, so that the state in between can be seen; later requests get
  // `keys` at once again.
  let answer = (_result: Awaited<ReturnType<typeof askForKeys>>) => {};
  askForKeys.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await act(async () => void store.dispatch(setIsoCode('VN')));
  await act(async () => [1, 2, 3].forEach(result.current.fetchSettings));
  // What is ready without a country is not ready for this one.
  await waitFor(() => expect(askForKeys).toHaveBeenCalled());
  expect(result.current.isRemoteConfigReady).toBe(false);
  await act(async () => answer(keys));
  await waitFor(() => expect(result.current.isRemoteConfigReady).toBe(true));
  expect(result.current.settings.ACCESS_KEY).toBe('for-vn');
  expect(askForKeys.mock.calls).toEqual([['https://a.example', 'vn', 'VN']]);

  const hear = jest.mocked(network.subscribe).mock.calls[0]?.[0];
  // The first true is no return, as nothing was lost before it; only the step from false to true
  // starts a run, which makes two requests in all.
  for (const isConnected of [true, false, true]) hear?.(isConnected);
  await waitFor(() => expect(askForKeys).toHaveBeenCalledTimes(2));
});
