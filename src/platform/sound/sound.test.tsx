/*
 * Drives sounds through one mocked player that the tests share. Its `listener` holds the callback
 * of the sound opened last, so a test reports loading and ending by calling it. Calls are cleared
 * before each test, but `setTalking` outlasts a test, so whoever turns it on turns it off again.
 */
import { openSound, setTalking } from '.';

const mockPlayer = {
  listener: (_status: object) => {},
  addListener: (_name: string, listener: (status: object) => void) => {
    mockPlayer.listener = listener;
    return { remove: mockUnsubscribe };
  },
  play: jest.fn(),
  pause: jest.fn(),
  remove: jest.fn(),
  seekTo: jest.fn(async () => {}),
  muted: false,
  loop: false,
};
const mockUnsubscribe = jest.fn();
const mockSetMode = jest.fn(async (_mode: object) => {});
// The factory runs while the imports load, before the constants above are set. Its functions
// therefore look them up only when called.
jest.mock('expo-audio', () => ({
  createAudioPlayer: () => mockPlayer,
  setAudioModeAsync: (mode: object) => mockSetMode(mode),
}));
beforeEach(() => jest.clearAllMocks());

test('a sound that has ended starts from its beginning; its end is told once each time', () => {
  const onEnd = jest.fn();
  const sound = openSound(1, { onEnd });
  sound.play();
  expect(mockPlayer.seekTo).not.toHaveBeenCalled();
  const finish = () => {
    mockPlayer.listener({ isLoaded: true, didJustFinish: true });
    // The second report finds the stage already at `ended`, so `onEnd` stays silent.
    mockPlayer.listener({ isLoaded: true, didJustFinish: true });
  };
  finish();
  expect(onEnd).toHaveBeenCalledTimes(1);
  // Seeking to 0 takes the stage back to `ready`, which lets the next end be told.
  sound.play();
  expect(mockPlayer.seekTo).toHaveBeenCalledWith(0);
  finish();
  expect(onEnd).toHaveBeenCalledTimes(2);
});

test('a sound that is to play before it has come is loaded once its length is known', () => {
  const onLoad = jest.fn();
  openSound(1, { onLoad }).play();
  // Loaded but without a length: the stage stays `loading`.
  mockPlayer.listener({ isLoaded: true, duration: 0 });
  expect(onLoad).not.toHaveBeenCalled();
  mockPlayer.listener({ isLoaded: true, duration: 57 });
  expect(onLoad).toHaveBeenCalledTimes(1);
});

test('a sound that is closed leaves nothing behind', () => {
  openSound(1).close();
  expect(mockPlayer.remove).toHaveBeenCalledTimes(1);
  expect(mockUnsubscribe).toHaveBeenCalledTimes(1);
});

test('closing a sound lets other apps play again, but takes nothing from a call', () => {
  openSound(1).close();
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
  setTalking(true);
  openSound(1).close();
  setTalking(false);
  // Still the one pause of the first sound; the second was closed during the call.
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
});

test('a silenced iPhone plays what the customer asked for, and never takes the sound from a call', () => {
  const plays = (playsInSilentMode: boolean) => [expect.objectContaining({ playsInSilentMode })];
  openSound(1);
  openSound(1, { isUnasked: true });
  setTalking(true);
  openSound(1);
  setTalking(false);
  // Three sounds but two modes: the one opened during the call sets none.
  expect(mockSetMode.mock.calls).toEqual([plays(true), plays(false)]);
});
