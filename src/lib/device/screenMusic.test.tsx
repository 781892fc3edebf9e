/*
 * Renders `useScreenMusic` over a fake sound module that keeps the names of what plays in one
 * shared list, in the order they began, so that silence, overlap and replacement can be read from
 * it. Focus and foreground are mocked too, and a change of them reaches the hook only with the
 * next render. The list outlives a test: the first leaves `win` in it, so the second asks only
 * about its own music.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { openSound } from '@/platform/sound';
import { useIsForeground } from './foreground';
import { useScreenMusic } from './screenMusic';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn() }));
jest.mock('./foreground', () => ({ useIsForeground: jest.fn() }));

/**
 * Jest lifts the mocks above the imports and lets their factories use an outer variable like this
 * one only if its name begins with `mock`.
 */
const mockPlaying: string[] = [];
jest.mock('@/platform/sound', () => {
  const play = (name: string) => {
    // Without the count of 0, stopping a name that isn't listed would run `splice(-1, 1)` and take
    // out the last sound instead.
    const stop = () => void mockPlaying.splice(mockPlaying.indexOf(name), mockPlaying.includes(name) ? 1 : 0);
    return { stop, play: () => mockPlaying.includes(name) || mockPlaying.push(name) };
  };
  return {
    openSound: jest.fn((name: string) => {
      const { play: begin, stop } = play(name);
      return { play: begin, pause: stop, close: stop };
    }),
    playOnce: (name: string) => {
      const { play: begin, stop } = play(name);
      begin();
      return stop;
    },
    onNextTouch: () => () => {},
  };
});

test('one music plays, only where it is wanted and while the screen shows', async () => {
  const at = (isFocused: boolean, isForeground: boolean) => {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    jest.mocked(useIsForeground).mockReturnValue(isForeground);
  };
  at(true, true);
  const first = { source: 'christmas', isOn: false };
  const { result, rerender, unmount } = await renderHook(
    ({ source, isOn }: typeof first) => useScreenMusic(source as never, isOn),
    { initialProps: first },
  );
  const hear = async (source: string, isOn: boolean) => {
    await rerender({ source, isOn });
    return mockPlaying.join();
  };
  expect(mockPlaying).toEqual([]);
  expect(await hear('christmas', true)).toBe('christmas');
  expect(await hear('ramada', true)).toBe('ramada');

  // Pause and close look alike in the list, so the count tells them apart: christmas and ramada
  // make 2, and it stays 2 when the app returns.
  const opened = jest.mocked(openSound).mock.calls.length;
  at(true, false);
  expect(await hear('ramada', true)).toBe('');
  at(true, true);
  expect(await hear('ramada', true)).toBe('ramada');
  expect(openSound).toHaveBeenCalledTimes(opened);

  await act(async () => result.current.playInstead('win' as never));
  expect(mockPlaying).toEqual(['win']);
  await act(async () => result.current.restart());
  expect(mockPlaying).toEqual(['ramada']);

  // Leaving the screen lifts the replacement without `restart`. Nothing stops `win` on this way,
  // so the list ends as `win,ramada`.
  await act(async () => result.current.playInstead('win' as never));
  at(false, true);
  await hear('ramada', true);
  at(true, true);
  expect(await hear('ramada', true)).toContain('ramada');
  await unmount();
  expect(mockPlaying).not.toContain('ramada');
});

test('music that goes on plays beneath other screens, and ends with its own', async () => {
  jest.mocked(useIsFocused).mockReturnValue(false);
  jest.mocked(useIsForeground).mockReturnValue(true);
  const { unmount } = await renderHook(() => useScreenMusic('songkran' as never, true, true));
  expect(mockPlaying).toContain('songkran');
  await unmount();
  expect(mockPlaying).not.toContain('songkran');
});
