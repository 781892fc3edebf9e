import { renderHook } from '@testing-library/react-native';
import { openSound, useSound } from '.';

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
jest.mock('expo-audio', () => ({ createAudioPlayer: () => mockPlayer }));
beforeEach(() => jest.clearAllMocks());

test('a sound that has ended starts from its beginning; its end is told once each time', () => {
  const onEnd = jest.fn();
  const sound = openSound(1, { onEnd });
  sound.play();
  expect(mockPlayer.seekTo).not.toHaveBeenCalled();
  const finish = () => {
    mockPlayer.listener({ isLoaded: true, didJustFinish: true });
    mockPlayer.listener({ isLoaded: true, didJustFinish: true });
  };
  finish();
  expect(onEnd).toHaveBeenCalledTimes(1);
  sound.play();
  expect(mockPlayer.seekTo).toHaveBeenCalledWith(0);
  finish();
  expect(onEnd).toHaveBeenCalledTimes(2);
});

test('the sound goes with its screen', async () => {
  const { result, unmount } = await renderHook(() => useSound(1));
  expect(result.current.current).not.toBeNull();
  await unmount();
  expect(mockPlayer.remove).toHaveBeenCalledTimes(1);
  expect(mockUnsubscribe).toHaveBeenCalledTimes(1);
});
