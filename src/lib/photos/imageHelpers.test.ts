/*
 * Checks which picture addresses are found in a record, how paths become addresses and which
 * quality a compression gets, with the platform's compression replaced by a mock.
 */
import { compressPhoto } from '@/platform/photos';
import { GalleryType, ImageHelpers } from './imageHelpers';

jest.mock('@/platform/photos', () => ({ compressPhoto: jest.fn(async () => 'file:///small') }));

test('the pictures of a server record load ahead; empty fields and records in their place do no harm', () => {
  // The spy takes effect because `preLoadDataImage` calls `preload` through the class.
  const preload = jest.spyOn(ImageHelpers, 'preload').mockResolvedValue();
  ImageHelpers.preLoadDataImage({
    image: 'a',
    list: [{ imageUrl: 'b' }, null],
    imageUrl: null,
    more: { image: { image: 'c' } },
  });
  // Depth first, in the order of the fields: the outer `image` is a text, the inner one a record
  // to search.
  expect(preload).toHaveBeenCalledWith([{ uri: 'a' }, { uri: 'b' }, { uri: 'c' }]);
  preload.mockClear();
  // An `a` under another name is no picture.
  ImageHelpers.preLoadDataImage({ image: '', text: 'a' });
  expect(preload).not.toHaveBeenCalled();
});

test.each([
  ['/photos/a.png', 'file:///photos/a.png'],
  ['file:///photos/a.png', 'file:///photos/a.png'],
  ['blob:http://localhost/1', 'blob:http://localhost/1'],
])('%s is read as %s', (path, uri) => expect(ImageHelpers.convertPathToUri(path)).toBe(uri));

test('pictures get 80 % quality unless told otherwise', async () => {
  await ImageHelpers.compress({ type: GalleryType.image, uri: 'file:///a' });
  expect(compressPhoto).toHaveBeenCalledWith('file:///a', 0.8);
});
