/*
 * Checks how requestPermission behaves on Android, against a phone whose answers are set by each
 * case. The mocked check and requestMultiple share one set of given permissions, so what a first
 * request obtains is found by the next. The cases therefore cover both the answer and the number
 * of dialogs it took.
 */
import { type Permission as AndroidPermission, PermissionsAndroid, Platform } from 'react-native';
import { type Permission, requestPermission } from '.';

const { ACCESS_COARSE_LOCATION, BLUETOOTH_CONNECT, RECORD_AUDIO, WRITE_EXTERNAL_STORAGE } =
  PermissionsAndroid.PERMISSIONS;

/** A phone whose customer gives these, wherever they are asked for. */
function phoneThatGives(some: readonly AndroidPermission[]) {
  // Empty at first: a listed permission counts as given only once requestMultiple has asked for
  // it.
  const given = new Set<string>();
  jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async (wanted) => given.has(wanted));
  return jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(async (wanted) => {
    for (const one of some) if (wanted.includes(one)) given.add(one);
    const answers = wanted.map((name) => [name, given.has(name) ? 'granted' : 'denied']);
    return Object.fromEntries(answers) as Awaited<ReturnType<typeof PermissionsAndroid.requestMultiple>>;
  });
}

beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'));
afterEach(() => jest.restoreAllMocks());

it.each<[Permission, version: number, given: AndroidPermission[], questions: number]>([
  ['photoLibrary', 33, [], 0],
  ['gallery', 29, [], 0],
  ['storage', 29, [WRITE_EXTERNAL_STORAGE], 1],
  ['storage', 30, [], 0],
  // A rough position will do.
  ['location', 35, [ACCESS_COARSE_LOCATION], 1],
  // Calls work without a headset.
  ['microphone', 35, [RECORD_AUDIO], 1],
])('Android opens %s in version %i to whoever gives %j', async (kind, version, given, questions) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  const ask = phoneThatGives(given);
  expect(await requestPermission(kind)).toContain('granted');
  // Now check finds the needed permission, so the count stays at 1; kinds that need none stay at
  // 0.
  expect(await requestPermission(kind)).toContain('granted');
  expect(ask).toHaveBeenCalledTimes(questions);
});

it('asks for Bluetooth headsets together with the microphone, but needs only the microphone', async () => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(31);
  const ask = phoneThatGives([BLUETOOTH_CONNECT]);
  expect(await requestPermission('microphone')).toEqual(['denied']);
  // The order matters: the last entry decides the answer, so Bluetooth alone still ends in
  // "denied".
  expect(ask).toHaveBeenCalledWith([BLUETOOTH_CONNECT, RECORD_AUDIO]);
});
