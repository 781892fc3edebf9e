/*
 * Checks that places are gone from photos and films, and that a photo left behind by the camera is
 * recovered. The photo tests load the module afresh over mocked kits, whose file names show
 * whether a picture was redrawn. The film test builds small files out of boxes, lets forgetPlace
 * change them through a handle in memory, and compares every byte.
 */
import type { FileHandle } from 'expo-file-system';
import { Platform } from 'react-native';
import { forgetPlace } from './forgetPlace';

// Whatever the phone hands over tells where it was; only what has been drawn anew does not.
const mockPhoto = (uri: string) => ({ uri, type: 'image', width: 4, height: 3 });
const mockCamera = jest.fn(async () => ({ assets: [mockPhoto('file:///shot with place')] }));
const mockPicker = {
  launchImageLibraryAsync: async () => ({
    assets: [mockPhoto('file:///a with place'), mockPhoto('file:///b with place')],
  }),
  launchCameraAsync: () => mockCamera(),
  getPendingResultAsync: async () => ({ assets: [mockPhoto('file:///lost')] }),
};
const mockCreate = jest.fn();
// Jest lifts these calls above the constants and lets them use outer names that begin with "mock";
// each factory runs only when its kit is first loaded.
jest.mock('expo-media-library', () => ({ Asset: { create: mockCreate } }));
jest.mock('expo-image-picker', () => mockPicker);
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate(photo: string | { uri: string }) {
      const uri = typeof photo === 'string' ? photo : photo.uri;
      // The new name proves both the redrawing and the quality: "a with place" saved at 0.3
      // becomes "a at 0.3".
      const saveAsync = async ({ compress }: { compress: number }) => ({
        uri: uri.replace('with place', `at ${compress}`),
      });
      // A rendered picture keeps its uri, because resizePhoto hands it back to manipulate for the
      // second step.
      const context = { resize: () => context, renderAsync: async () => ({ ...mockPhoto(uri), saveAsync }) };
      return context;
    },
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

it('puts a photo into the album when Android has ended the app while its camera was open', async () => {
  jest.resetModules();
  // Set after the reset, so that it reaches the copy of Platform which the newly loaded module
  // reads.
  jest.replaceProperty((require('react-native') as typeof import('react-native')).Platform, 'OS', 'android');
  const { saveLostPhoto, takePhoto } = require('.') as typeof import('.');
  await takePhoto({ quality: 1 });
  // The camera has returned, so its mark is already removed and nothing counts as lost.
  expect(await saveLostPhoto()).toBe(false);

  await new Promise<void>((isOpen) => {
    // This camera never answers, so the mark stays as it would when the app ends; isOpen fires
    // only after the mark was written.
    mockCamera.mockImplementationOnce(() => new Promise(() => isOpen()));
    void takePhoto({ quality: 1 });
  });
  expect(await saveLostPhoto()).toBe(true);
  expect(mockCreate.mock.calls).toEqual([['file:///lost']]);
  // The first call took the mark away, so the same photo is not saved twice.
  expect(await saveLostPhoto()).toBe(false);
});

/**
 * The length counts its own 4 bytes and the 4 of the kind: 8 letters of content give 16. Latin-1
 * keeps one letter to a byte.
 */
const box = (kind: string, content: string): string => {
  const length = Buffer.alloc(4);
  length.writeUInt32BE(8 + content.length);
  return length.toString('latin1') + kind + content;
};
const XMP = '\xbe\x7a\xcf\xcb\x97\xa9\x42\xe8\x9c\x71\x99\x94\x91\xe3\xaf\xac';
const inFigures = '\0\0\0\0\x15\xc7Home\0\0\0\x6a\xa9\x02';
const inXmp = '<x:xmpmeta exif:GPSLatitude="10,45.756N"/>';
/**
 * The "+12" behind the place must survive: no three-digit second number follows it.
 */
const text = (place: string) => `\xa9xyz${place}+12, velocity`;

it.each([
  ['as a text', text('+10.7626+106.6602+003.000/'), text('+00.0000+000.0000+000.000/')],
  ['without a height', text('+10.7626+106.6602/'), text('+00.0000+000.0000/')],
  ['of the south', text('-06.1754+106.8272CRSWGS_84/'), text('-00.0000+000.0000CRSWGS_84/')],
  ['in figures', box('loci', inFigures), box('free', '\0'.repeat(inFigures.length))],
  ['in a note', box('XMP_', inXmp), box('free', '\0'.repeat(inXmp.length))],
  ['in a note beside', '', '', box('uuid', XMP + inXmp), box('free', '\0'.repeat(16 + inXmp.length))],
])('a film that tells its place %s forgets it, and is the same otherwise', async (_how, told, nowhere, ...notes) => {
  // Rows without notes get a uuid box of another kind, which has to stay untouched.
  const film = (about: string, note = box('uuid', 'another kind of note')) =>
    // What was filmed tells nothing, whatever it looks like.
    box('ftyp', 'qt  0000') + box('mdat', `\xff${told}\0`) + note + box('moov', `mvhd\xe9\0udta${about}`);
  const bytes = Buffer.from(film(told, notes[0]), 'latin1');
  const handle = {
    size: bytes.length,
    offset: 0,
    // The offset doesn't move by itself here; forgetPlace sets it before each read and write.
    async readBytes(length: number) {
      return Uint8Array.from(bytes.subarray(this.offset, this.offset + length));
    },
    async writeBytes(content: Uint8Array) {
      bytes.set(content, this.offset);
    },
  };
  await forgetPlace(handle as unknown as FileHandle);
  expect(bytes.toString('latin1')).toBe(film(nowhere, notes[1]));
});
