/*
 * Renders the toast with fake timers and a replaced current screen, then checks two things:
 * whether a message outlives a change of screen, and how far above the bottom edge it stands.
 * `openScreen` changes the key first and tells the listeners afterwards, which is what makes the
 * toast read its screen again.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { cToastRef, ToastHelpers } from '@/lib/dialogs/holders';
import { BottomView } from '../layout/boxes';
import { CToast } from './CToast';

/**
 * The `mock` prefix matters: jest lifts the factory below above the imports and lets it refer to
 * outer variables by that prefix.
 */
const mockScreen = { key: 'first', listeners: new Set<() => void>() };
jest.mock('@/lib/navigation', () => ({
  ...jest.requireActual<object>('@/lib/navigation'),
  currentScreen: () => ({ key: mockScreen.key, name: 'Any' }),
  onScreenChange(listener: () => void) {
    mockScreen.listeners.add(listener);
    return () => mockScreen.listeners.delete(listener);
  },
}));

const openScreen = (key: string) =>
  act(async () => {
    mockScreen.key = key;
    mockScreen.listeners.forEach((listener) => listener());
  });
const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

beforeEach(() => {
  jest.useFakeTimers();
  mockScreen.key = 'first';
});
afterEach(() => jest.useRealTimers());

// The limit is 500 ms: at 1000 the message is older and goes, at 50 it is younger and stays.
it.each([
  ['leaves with the screen that it was about', 1000, false],
  ['stays when it was shown just before the next screen opened', 50, true],
])('a message %s', async (_, time, stays) => {
  await render(<CToast ref={cToastRef} />);
  await act(async () => ToastHelpers.showSuccess({ message: 'Saved' }));
  await wait(time);
  await openScreen('second');
  await wait(400);
  expect(Boolean(screen.queryByTestId('toast'))).toBe(stays);
});

it('appears above the bar of the current screen', async () => {
  const route = (key: string) => ({ key, name: 'Any' });
  const layout = (height: number) => ({ nativeEvent: { layout: { height } } });
  await render(
    <>
      <NavigationRouteContext value={route('first')}>
        <BottomView testID="low" />
      </NavigationRouteContext>
      <NavigationRouteContext value={route('second')}>
        <BottomView testID="high" />
      </NavigationRouteContext>
      <CToast ref={cToastRef} />
    </>,
  );
  await fireEvent(screen.getByTestId('low'), 'layout', layout(89));
  await fireEvent(screen.getByTestId('high'), 'layout', layout(140));
  await act(async () => ToastHelpers.show({ message: 'Copied' }));
  // The offset sits on the layer around the bar, hence `parent`.
  const bottom = () => StyleSheet.flatten(screen.getByTestId('toast').parent?.props.style).bottom;
  // The 89 of the first bar plus the gap of 16; the second gives 140 + 16 = 156.
  expect(bottom()).toBe(105);
  await openScreen('second');
  expect(bottom()).toBe(156);
});
