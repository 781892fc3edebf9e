import { compressPhoto, resizePhoto } from '@/platform/photos';
import { GalleryType, ImageHelpers } from './imageHelpers';

jest.mock('@/platform/photos', () => ({
  compressPhoto: jest.fn(async () => 'file:///small'),
  resizePhoto: jest.fn(async () => ({})),
}));

test('the pictures of a server record load ahead; empty fields and records in their place do no harm', () => {
  const preload = jest.spyOn(ImageHelpers, 'preload').mockResolvedValue();
  ImageHelpers.preLoadDataImage({
    image: 'a',
    list: [{ imageUrl: 'b' }, null],
    imageUrl: null,
    more: { image: { image: 'c' } },
  });
  expect(preload).toHaveBeenCalledWith([{ uri: 'a' }, { uri: 'b' }, { uri: 'c' }]);
  preload.mockClear();
  ImageHelpers.preLoadDataImage({ image: '', text: 'a' });
  expect(preload).not.toHaveBeenCalled();
});

test.each([
  ['/photos/a.png', 'file:///photos/a.png'],
  ['file:///photos/a.png', 'file:///photos/a.png'],
  ['blob:http://localhost/1', 'blob:http://localhost/1'],
])('%s is read as %s', (path, uri) => expect(ImageHelpers.convertPathToUri(path)).toBe(uri));

test('pictures get half their size and 80 % quality unless told otherwise', async () => {
  await ImageHelpers.resizeImage({ path: '/a', width: 1000, height: 800 });
  expect(resizePhoto).toHaveBeenCalledWith({ uri: 'file:///a', width: 500, height: 400, format: 'JPEG', quality: 0.5 });
  await ImageHelpers.compress({ type: GalleryType.image, uri: 'file:///a' });
  expect(compressPhoto).toHaveBeenCalledWith('file:///a', 0.8);
});
