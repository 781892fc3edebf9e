import type { FileHandle } from 'expo-file-system';
import { Platform } from 'react-native';
import { forgetPlace } from './forgetPlace';

// Whatever the phone hands over tells where it was; only what has been drawn anew does not.
const mockPhoto = (uri: string) => ({ uri, type: 'image', width: 4, height: 3 });
const mockPicker = {
  launchImageLibraryAsync: async () => ({
    assets: [mockPhoto('file:///a with place'), mockPhoto('file:///b with place')],
  }),
  launchCameraAsync: async () => ({ assets: [mockPhoto('file:///shot with place')] }),
};
jest.mock('expo-image-picker', () => mockPicker);
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: (uri: string) => ({
      renderAsync: async () => ({
        ...mockPhoto(uri),
        saveAsync: async ({ compress }: { compress: number }) => ({ uri: uri.replace('with place', `at ${compress}`) }),
      }),
    }),
  },
}));

afterEach(() => jest.restoreAllMocks());

it.each(['ios', 'android'] as const)('on %s, no photo keeps the place where it was taken', async (system) => {
  jest.replaceProperty(Platform, 'OS', system);
  jest.resetModules();
  const { pickFace, pickPhotos, takePhoto } = require('.') as typeof import('.');
  expect(await pickPhotos({ limit: 0, quality: 0.3 })).toEqual(['file:///a at 0.3', 'file:///b at 0.3']);
  expect(await takePhoto({ quality: 0.3 })).toBe('file:///shot at 0.3');
  expect(await pickFace('camera', 0.3)).toBe('file:///shot at 0.3');
});

it.each([
  ['+10.7626+106.6602+003.000/', '+00.0000+000.0000+000.000/'],
  ['+10.7626+106.6602/', '+00.0000+000.0000/'],
  ['-06.1754+106.8272CRSWGS_84/', '-00.0000+000.0000CRSWGS_84/'],
])('a film that says %s says %s, and is the same otherwise', async (place, nowhere) => {
  const box = (kind: string, content: string) => {
    const length = Buffer.alloc(4);
    length.writeUInt32BE(8 + content.length);
    return Buffer.concat([length, Buffer.from(kind + content, 'latin1')]);
  };
  const filmAt = (text: string) =>
    // What was filmed is no text, whatever it looks like.
    Buffer.concat([
      box('ftyp', 'qt  0000'),
      box('mdat', `\xff${place}\0`),
      box('moov', `mvhd\xe9\0udta\xa9xyz${text}+12`),
    ]);
  const bytes = filmAt(place);
  const film = {
    size: bytes.length,
    offset: 0,
    async readBytes(length: number) {
      return Uint8Array.from(bytes.subarray(this.offset, this.offset + length));
    },
    async writeBytes(content: Uint8Array) {
      bytes.set(content, this.offset);
    },
  };
  await forgetPlace(film as unknown as FileHandle);
  expect(bytes.toString('latin1')).toBe(filmAt(nowhere).toString('latin1'));
});
