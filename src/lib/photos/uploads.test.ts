/** @jest-environment ./scripts/test/networkEnvironment.js */
import { changeRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { answerDialog, leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal } from '@/lib/globals';
import { type Backend, startBackend } from '../../../scripts/test/localBackend';
import { patiently, upLoadImages, uploadFile } from './uploads';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use only outer variables whose
 * names begin with `mock`. The keys are looked up at each call, so they can be filled in later.
 */
const mockKeys: Record<string, string> = {};
jest.mock('@/platform/keys', () => ({ buildKey: (name: string) => mockKeys[name] ?? '' }));
/**
 * The phone's files by address. Reading one that is not listed rejects, as for a deleted photo.
 */
const mockDisk: Record<string, Uint8Array> = {};
jest.mock('expo-file-system', () => ({
  File: function (uri: string) {
    return { bytes: async () => mockDisk[uri] ?? Promise.reject(new Error('There is no such file')) };
  },
}));

interface Sent {
  method: string;
  headers: [string, string][];
}

/**
 * Requests go the way they go on phones: React Native's forms through Expo's `fetch`, as the packages have them. Only the
 * last step, the phone's own network, is played by Node.
 */
function sendAsPhone(): void {
  const { SharedObject, modules } = globalThis.expo;
  class NativeResponse extends SharedObject {
    answer?: Response;
    get status() {
      return this.answer?.status;
    }
    text = () => this.answer?.text();
  }
  class NativeRequest extends SharedObject {
    response: NativeResponse;
    constructor(response: NativeResponse) {
      super();
      this.response = response;
    }
    cancel() {}
    async start(url: string, { method, headers }: Sent, body: Uint8Array<ArrayBuffer>) {
      this.response.answer = await globalThis.nodeFetch?.(url, { method, headers, body });
    }
  }
  // The native module has to be in place before `expo/fetch` is required below, since that looks
  // it up while loading.
  Object.assign(modules, { ExpoFetchModule: { NativeRequest, NativeResponse } });
  globalThis.FormData = require('react-native/Libraries/Network/FormData').default;
  jest.requireActual('expo/src/winter/FormData').installFormDataPatch(globalThis.FormData);
  globalThis.fetch = require('expo/fetch').fetch;
}

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
  // Takes the place of the bucket's own address in `addressOf`; the port is known only once the
  // backend runs.
  mockKeys.STORAGE_URL = `${backend.address}/storage`;
  sendAsPhone();
  const AWS3 = { keyPrefix: 'photos/', bucket: 'photos', region: 'asia', accessKey: 'a', secretKey: 's' };
  await changeRemoteConfigSetting(() => ({ AWS3 }));
  // Country and customer become part of the folder, here `uploadImage/VN/lan`.
  saveUserInfoToGlobal({ userId: 'lan', isoCode: 'VN' });
});
afterAll(() => backend.stop());

const photo = (name: string) => ({ uri: `file:///photos/${name}`, name, type: 'image/png' });

test('photos of the phone are stored as they are; those that fail are missing, and the customer hears of it', async () => {
  mockDisk['file:///photos/refused.png'] = Uint8Array.of(1);
  // Bytes such as 137 and 255 are not valid UTF-8 here, so a detour through text would change the
  // file and show below.
  mockDisk['file:///photos/a.png'] = Uint8Array.of(137, 80, 78, 71, 13, 10, 0, 255);
  mockDisk['file:///photos/ảnh 2.png'] = Uint8Array.of(2);
  await backend.control('answers', { path: 'storage', status: 503 });

  // Two of four fail: one meets the 503, and `deleted.png` is not on the disk. The other two keep
  // their order.
  const stored = await upLoadImages(['refused.png', 'a.png', 'deleted.png', 'ảnh 2.png'].map(photo), 'complaint');
  expect(stored).toEqual([
    `${backend.address}/storage/photos/uploadImage/VN/lan/complaint/a.png`,
    `${backend.address}/storage/photos/uploadImage/VN/lan/complaint/${encodeURIComponent('ảnh 2.png')}`,
  ]);
  // Read with Node's own `fetch`, since the global one now goes through Expo.
  const kept = await globalThis.nodeFetch!(stored[0]!);
  expect(kept.headers.get('content-type')).toBe('image/png');
  expect([...new Uint8Array(await kept.arrayBuffer())]).toEqual([137, 80, 78, 71, 13, 10, 0, 255]);
  expect(readDialog()[0]).toContain('2 files couldn’t be uploaded');

  // The first dialog has to go, or the check for an empty one below would find it.
  await leaveDialogs();
  const count = (await backend.calls('storage')).length;
  // The address is remembered by the file's `uri`, so the second attempt makes no request and the
  // count of calls stays the same.
  expect(await upLoadImages([photo('a.png')], 'complaint')).toEqual(stored.slice(0, 1));
  expect([readDialog(), (await backend.calls('storage')).length]).toEqual([[], count]);
});

test('a storage that does not answer is given up', async () => {
  mockDisk['file:///photos/slow.png'] = Uint8Array.of(1);
  await backend.control('answers', { path: 'storage', delayMs: 2_000 });
  // These three stay real so that promises and Node's network go on while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const address = uploadFile(photo('slow.png'), 'avatar');
  // One turn of the event loop lets `uploadFile` get past the settings and start its timer;
  // advancing the clock earlier would miss it.
  await new Promise((resolve) => setImmediate(resolve));
  // Exactly the patience for a photo; a film would be given five minutes.
  jest.advanceTimersByTime(30_000);
  jest.useRealTimers();
  expect(await address).toBeUndefined();
});

it('is waited for as long as the customer wants', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  // This upload never settles, so only the customer's answer can end the wait.
  const end = patiently(new Promise(() => {}));
  // Past the 8,000 ms after which the question appears.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(readDialog()[0]).toBe('Your photos are taking longer than usual.');
  await answerDialog('Stop');
  expect(await end).toBeUndefined();
  jest.useRealTimers();
});
