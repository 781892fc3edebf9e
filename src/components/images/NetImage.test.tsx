/*
 * Checks that a failed picture is mounted again once the connection was cut and came back. Network
 * and image component are replaced, so the test itself reports the error and the state of the
 * line.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { network } from '@/platform/network';
import { Image } from './NetImage';

const mockLoad = jest.fn();
jest.mock('expo-image', () => {
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  const { View } = jest.requireActual<typeof import('react-native')>('react-native');
  return {
    Image(props: object) {
      // Runs once per mount, so the number of calls tells how often a new key mounted the image
      // again.
      useEffect(() => mockLoad(), []);
      return <View testID="picture" {...props} />;
    },
  };
});

test('a picture that failed loads anew when the line is back, not while it holds', async () => {
  let tell = (_isConnected: boolean) => {};
  jest.spyOn(network, 'subscribe').mockImplementation((listener) => {
    tell = listener;
    // Reports a good line on subscribing; that alone must not start a second try.
    listener(true);
    return () => {};
  });
  const onError = jest.fn();
  await render(<Image source="https://vindaro.example/door.png" onError={onError} />);
  await fireEvent(screen.getByTestId('picture'), 'error', { error: 'no line' });
  expect([onError.mock.calls.length, mockLoad.mock.calls.length]).toEqual([1, 1]);
  await act(async () => tell(false));
  await act(async () => tell(true));
  expect(mockLoad).toHaveBeenCalledTimes(2);
});
