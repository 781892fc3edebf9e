/*
 * Mounts the main navigator with two registered test screens and leads it through a failure by way
 * of `go` and the buttons shown. The first visit to the failing screen ends with Back, the second
 * with Try again, after the cause is gone.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CText } from '@/components/text/CText';
import { currentScreen, go, registerScreens, type ScreenLoader, type Screens, screensRef } from '@/lib/navigation';
import { LocalizationContext, translate } from '@/lib/translations';
import { store } from '@/state/store';
import { MainScreens } from './stacks';

/**
 * Read at each render of `Broken`, so clearing it mends the screen without registering it again.
 */
let isBroken = true;
const Broken = () => {
  if (isBroken) throw new Error('Without what it shows');
  return <CText>There again</CText>;
};
const show = (Content: () => React.ReactNode) => (async () => ({ default: Content })) as ScreenLoader;
// Has to come before the render: `MainScreens` reads the registered screens while it draws.
registerScreens({ Tab_Home: show(() => <CText>Tiles</CText>), TaskDetail: show(Broken) } as Screens);

it('a screen that fails can be tried again and left; the app goes on', async () => {
  // React reports what a screen throws through `console.error`, and here that is expected.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <NavigationContainer ref={screensRef}>
          <MainScreens />
        </NavigationContainer>
      </LocalizationContext>
    </Provider>,
  );
  await screen.findByText('Tiles');
  const open = () => act(async () => go('TaskDetail', { taskId: 't1' }));

  await open();
  await fireEvent.press(await screen.findByText('Back'));
  expect(currentScreen()?.name).toBe('Tab_Home');

  await open();
  isBroken = false;
  await fireEvent.press(await screen.findByText('Try again'));
  expect(await screen.findByText('There again')).toBeOnTheScreen();
});
