import { Platform } from 'react-native';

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
        saveAsync: async ({ compress }: { compress: number }) => ({ uri: uri.replace('with place', `at ${compress}`) }),
      }),
    }),
  },
}));

afterEach(() => jest.restoreAllMocks());

it.each(['ios', 'android'] as const)('on %s, no photo keeps the place where it was taken', async (system) => {
  jest.replaceProperty(Platform, 'OS', system);
  jest.resetModules();
  const { pickPhotos, takePhoto } = require('.') as typeof import('.');
  expect(await pickPhotos({ limit: 0, quality: 0.3 })).toEqual(['file:///a at 0.3', 'file:///b at 0.3']);
  expect(await takePhoto({ quality: 0.3 })).toBe('file:///shot at 0.3');
});
