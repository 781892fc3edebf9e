/*
 * Checks how a permission's answer reaches the caller: which statuses count as a grant, which
 * callback runs, and what the refusal dialog offers. The platform is mocked, so each test sets the
 * statuses itself and then reads or answers the dialog through the helpers for tests.
 */
import { openSettingsPage, type PermissionStatus, requestPermission } from '@/platform/permissions';
import { type PermissionCallbacks, PermissionHelpers } from './permissions';
import { answerDialog, leaveDialogs, readDialog } from './testing';

// With a settings page present, a refusal shows two buttons and not a plain notice.
jest.mock('@/platform/permissions', () => ({
  requestPermission: jest.fn(),
  hasSettingsPage: true,
  openSettingsPage: jest.fn(async () => {}),
}));

// Clearing drops the recorded calls but keeps the mocked implementations. A dialog left open would
// be read by the next test.
beforeEach(async () => {
  jest.clearAllMocks();
  await leaveDialogs();
});

const ask: Record<string, (callbacks: PermissionCallbacks) => Promise<unknown>> = {
  camera: PermissionHelpers.checkRequestCamera,
  photos: PermissionHelpers.checkRequestPhotoLibrary,
  location: PermissionHelpers.checkRequestLocation,
  microphone: PermissionHelpers.checkRequestMicrophone,
};

// One counting status among several is enough, as in the photos row with two refusals around a
// grant.
test.each<[string, PermissionStatus[], boolean]>([
  ['camera', ['granted'], true],
  ['camera', ['limited'], false],
  ['location', ['limited'], false],
  ['photos', ['limited'], true],
  ['photos', ['denied', 'granted', 'denied'], true],
  ['microphone', ['denied'], false],
])('%s with %j may be used: %s', async (kind, statuses, isGranted) => {
  jest.mocked(requestPermission).mockResolvedValue(statuses);
  const onGranted = jest.fn();
  await ask[kind]?.({ onGranted });
  expect(onGranted).toHaveBeenCalledTimes(isGranted ? 1 : 0);
  // The first entry is the message, so slicing leaves the buttons; without a dialog the list is
  // empty.
  expect(readDialog().slice(1)).toEqual(isGranted ? [] : ['[Not now]', '[Open settings]']);
});

test('a refusal is explained, with the way to the settings', async () => {
  jest.mocked(requestPermission).mockResolvedValue(['denied']);
  const onCloseNotGranted = jest.fn();
  expect(await PermissionHelpers.checkRequestStorage({ onCloseNotGranted })).toBe(false);
  // Waits one timer turn, by which time the settings were opened and the closing callback has run.
  await answerDialog('Open settings');
  expect(openSettingsPage).toHaveBeenCalledTimes(1);
  expect(onCloseNotGranted).toHaveBeenCalledTimes(1);
});
