/** @jest-environment ./scripts/test/networkEnvironment.js */
import { type Backend, startBackend } from '../../../scripts/test/localBackend';
import { upLoadImages } from './uploads';

const mockKeys: Record<string, string> = {};
jest.mock('@/platform/keys', () => ({ buildKey: (name: string) => mockKeys[name] ?? '' }));
jest.mock('@/platform/storage', () => ({
  appendFile: async (form: FormData, field: string, { uri, name, type }: { uri: string; name: string; type: string }) =>
    form.append(field, new Blob([uri], { type }), name),
}));

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
  mockKeys.STORAGE_URL = `${backend.address}/storage`;
});
afterAll(() => backend.stop());

test('answers with the addresses of what was stored, in order, without the photo that failed', async () => {
  const storage = { keyPrefix: 'chat/', bucket: 'photos', region: 'asia', accessKey: 'a', secretKey: 's' };
  const files = ['a', 'b', 'c'].map((name) => ({ uri: `content of ${name}`, name: `${name}.png`, type: 'image/png' }));
  await backend.control('answers', { path: 'storage', status: 503 });
  const stored = await upLoadImages(files, storage);
  expect(stored).toEqual([`${backend.address}/storage/chat/b.png`, `${backend.address}/storage/chat/c.png`]);
  expect(await (await fetch(stored[0]!)).text()).toBe('content of b');
});
