require('react-native-gesture-handler/jestSetup');
require('@shopify/flash-list/jestSetup');
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('react-native-webview', () => ({ WebView: require('react-native').View }));
jest.mock('react-native-maps', () => {
  const { View } = require('react-native');
  return { __esModule: true, default: View, Marker: View };
});
// The secure store and the random source are the platform's: tests get working ones.
jest.mock('@/platform/secureStore', () => {
  const store = new Map();
  return {
    readSecret: async (name) => store.get(name) ?? null,
    writeSecret: async (name, value) => void store.set(name, value),
    deleteSecret: async (name) => void store.delete(name),
  };
});
jest.mock('@/platform/random', () => ({
  randomBytes: (length) => Uint8Array.from(require('node:crypto').randomBytes(length)),
}));
const { configureReanimatedLogger, ReanimatedLogLevel } = require('react-native-reanimated');
configureReanimatedLogger({ level: ReanimatedLogLevel.error });
jest.mock('expo-audio', () => ({
  createAudioPlayer: () => ({
    addListener: () => ({ remove() {} }),
    play() {},
    pause() {},
    seekTo: async () => {},
    remove() {},
  }),
  setAudioModeAsync: async () => {},
}));
// Its packages want their native parts as soon as they are loaded.
jest.mock('@/platform/calls/sound', () => ({
  hasVoice: () => true,
  callSound: {
    ring: () => () => {},
    stayOn: () => () => {},
    setLoud() {},
    ringBack() {},
    talk() {},
    play() {},
    end() {},
  },
}));
// The outlines of icons come late, which no test waits for.
jest.mock('@/lib/built/moreShapes', () => ({ __esModule: true, default: {} }));
// A screen's title is read once the screen has come in; no test waits for that.
jest.mock('@/platform/focus', () => ({ ...jest.requireActual('@/platform/focus'), enterScreen() {} }));
