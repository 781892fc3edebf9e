import { openSettingsPage, type PermissionStatus, requestPermission } from '@/platform/permissions';
import { AlertHolder, alertRef, type CAlertConfig } from './holders';
import { type PermissionCallbacks, PermissionHelpers } from './permissions';

jest.mock('@/platform/permissions', () => ({
  requestPermission: jest.fn(),
  hasSettingsPage: true,
  openSettingsPage: jest.fn(async () => {}),
}));

const openAlert = jest.fn<void, [CAlertConfig]>();
const openSheet = jest.fn();
AlertHolder.setAlert({ open: openAlert, close: () => {} });
alertRef.current = { open: openSheet, close: () => {} };
beforeEach(() => jest.clearAllMocks());

const ask: Record<string, (callbacks: PermissionCallbacks) => Promise<unknown>> = {
  camera: PermissionHelpers.checkRequestCamera,
  photos: PermissionHelpers.checkRequestPhotoLibrary,
  location: PermissionHelpers.checkRequestLocation,
  microphone: PermissionHelpers.checkRequestMicrophone,
};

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
  expect(openAlert.mock.calls.length + openSheet.mock.calls.length).toBe(isGranted ? 0 : 1);
});

test('a refusal is explained, with the way to the settings', async () => {
  jest.mocked(requestPermission).mockResolvedValue(['denied']);
  const onCloseNotGranted = jest.fn();
  expect(await PermissionHelpers.checkRequestStorage({ onCloseNotGranted })).toBe(false);
  const { actions, onClose } = openAlert.mock.lastCall?.[0] ?? {};
  actions?.[1]?.onPress?.();
  expect(openSettingsPage).toHaveBeenCalledTimes(1);
  onClose?.();
  expect(onCloseNotGranted).toHaveBeenCalledTimes(1);
});
