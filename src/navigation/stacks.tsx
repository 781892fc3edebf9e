/*
 * Builds two stack navigators out of the registered screens, one for the app itself and one for
 * the sign-up. Both pick their screens by name, wrap each loader with `lazyScreen`, and start at
 * the code entry if sign-up data is waiting in the store.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ConfigHelpers } from '@/lib/device/build';
import { isTab, registeredScreens } from '@/lib/navigation';
import { useLinkCodes } from '@/state/outside/linkCodes';
import { verifyPhoneNumber } from '@/state/session/signUp';
import { useAppSelector } from '@/state/store';
import { lazyScreen, screenLayout } from './LazyScreen';
import { Tabs } from './Tabs';

const Stack = createNativeStackNavigator();

// Every screen brings its own frame, so the navigators draw no headers.
const OPTIONS = { headerShown: false, animation: ConfigHelpers.isE2ETesting ? 'none' : 'default' } as const;

/**
 * Both routes that `useFirstRoute` can give to `SignUpStack` have to stand here, or it would start
 * at a screen it does not have.
 */
const BEFORE_COUNTRY = ['LandingPage', 'VerifyPhoneNumber'];

/**
 * Runs at each render, so `lazyScreen` has to give the same component for the same loader: React
 * would mount a screen of a new type afresh.
 */
const screensOf = (isWanted: (name: string) => boolean) =>
  [...registeredScreens()]
    .filter(([name]) => isWanted(name))
    .map(([name, { load }]) => <Stack.Screen key={name} name={name} component={lazyScreen(load)} />);

/** A sign-up that waits for its code goes on there, also after a restart. */
const useFirstRoute = (otherwise: string) =>
  useAppSelector(verifyPhoneNumber.select(({ signUpUserData }) => (signUpUserData ? 'VerifyPhoneNumber' : otherwise)));

export function MainScreens() {
  // Counts when the navigator mounts; a later change of the store does not move the customer.
  const initialRouteName = useFirstRoute('Home');
  useLinkCodes({ opensSignUp: true });
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={OPTIONS} screenLayout={screenLayout}>
      <Stack.Screen name="Home" component={Tabs} />
      {screensOf((name) => !isTab(name) && name !== 'LandingPage')}
    </Stack.Navigator>
  );
}

/** What there is before a country is confirmed. */
export function SignUpStack() {
  const initialRouteName = useFirstRoute('LandingPage');
  useLinkCodes();
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={OPTIONS} screenLayout={screenLayout}>
      {screensOf((name) => BEFORE_COUNTRY.includes(name))}
    </Stack.Navigator>
  );
}
