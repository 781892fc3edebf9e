import { type Permission as AndroidPermission, PermissionsAndroid, Platform } from 'react-native';
import { type Permission, requestPermission } from '.';

const { ACCESS_COARSE_LOCATION, READ_MEDIA_VISUAL_USER_SELECTED } = PermissionsAndroid.PERMISSIONS;

/** A phone whose customer gives this one alone, wherever it is asked for. */
function phoneThatGives(one: AndroidPermission) {
  const given = new Set<string>();
  jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async (wanted) => given.has(wanted));
  return jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(async (wanted) => {
    if (wanted.includes(one)) given.add(one);
    const answers = wanted.map((name) => [name, given.has(name) ? 'granted' : 'denied']);
    return Object.fromEntries(answers) as Awaited<ReturnType<typeof PermissionsAndroid.requestMultiple>>;
  });
}

beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'));
afterEach(() => jest.restoreAllMocks());

it.each<[Permission, AndroidPermission, questions: number]>([
  ['photoLibrary', READ_MEDIA_VISUAL_USER_SELECTED, 1],
  ['storage', READ_MEDIA_VISUAL_USER_SELECTED, 1],
  // There the customer may want to add some.
  ['gallery', READ_MEDIA_VISUAL_USER_SELECTED, 2],
  ['location', ACCESS_COARSE_LOCATION, 1],
])('Android opens %s to whoever gives %s alone', async (kind, one, questions) => {
  const ask = phoneThatGives(one);
  expect(await requestPermission(kind)).toContain('granted');
  expect(await requestPermission(kind)).toContain('granted');
  expect(ask).toHaveBeenCalledTimes(questions);
});
