/*
 * Runs the shared remote configuration over a mocked Firebase kit; `hasKit` answers true, so that
 * Firebase is chosen as the service.
 */
import { remoteConfig } from './index';

const mockKit = {
  getRemoteConfig: () => ({}),
  fetchAndActivate: jest.fn(async () => true),
  getAll: () => ({ BASE_URL: { asString: () => 'https://api.example' }, IS_ON: { asString: () => 'true' } }),
  onConfigUpdate: jest.fn<() => void, [unknown, { next: () => void }]>(),
};
jest.mock('@react-native-firebase/remote-config', () => mockKit);
jest.mock('../kits', () => ({ hasKit: () => true }));

it('has the values of the kit, fetched anew only when they are old or have changed', async () => {
  remoteConfig.setDefaults({ BASE_URL: '', OTHER: 'own' });
  remoteConfig.setMinimumFetchInterval(60_000);
  await remoteConfig.fetchAndActivate();
  // Comes within 60,000 ms of the first fetch, so it returns without reading.
  await remoteConfig.fetchAndActivate();
  expect(mockKit.fetchAndActivate).toHaveBeenCalledTimes(1);
  // A fetched value wins over its default, a name that was not fetched falls back to it, and the
  // text 'true' counts as a set flag.
  expect([remoteConfig.text('BASE_URL'), remoteConfig.text('OTHER'), remoteConfig.flag('IS_ON')]).toEqual([
    'https://api.example',
    'own',
    true,
  ]);

  const onUpdate = jest.fn();
  remoteConfig.onUpdate(onUpdate);
  // The kit loads asynchronously, so the listener is registered a little later.
  await new Promise((resolve) => setTimeout(resolve, 0));
  mockKit.onConfigUpdate.mock.calls[0]?.[1].next();
  expect(onUpdate).toHaveBeenCalled();
  await remoteConfig.fetchAndActivate();
  expect(mockKit.fetchAndActivate).toHaveBeenCalledTimes(2);
});
