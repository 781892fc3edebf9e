/*
 * Mounts the given screens in a real stack, inside the app's store, English texts and the holders
 * for whatever opens over them. The shared screensRef lets navigation from outside the components
 * reach this stack. As the store is the app's own, state that one test leaves behind is still
 * there for the next in the same file.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { registerScreens, screensRef } from '@/lib/navigation';
import { LocalizationContext, translate } from '@/lib/translations';
import { store } from '@/state/store';
import { Form } from '../inputs/needs';
import { GlobalHolders } from '../panels/GlobalHolders';

const Stack = createNativeStackNavigator();

/** For tests: the screens as the app shows them, in English, with everything that may open over them. */
export function renderScreens(screens: Record<string, unknown>, first?: string) {
  // The names are registered with loaders of an empty component; what is drawn comes from the
  // Stack.Screen entries below.
  for (const name of Object.keys(screens)) registerScreens({ [name]: async () => ({ default: () => null }) });
  return render(
    <Provider store={store}>
      <LocalizationContext value={{ locale: 'en', t: translate, setLocale: () => {} }}>
        <GlobalHolders>
          <NavigationContainer ref={screensRef}>
            <Stack.Navigator
              initialRouteName={first}
              screenOptions={{ headerShown: false }}
              screenLayout={({ children }) => <Form>{children}</Form>}
            >
              {Object.entries(screens).map(([name, component]) => (
                <Stack.Screen key={name} name={name} component={component as ComponentType} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </GlobalHolders>
      </LocalizationContext>
    </Provider>,
  );
}
