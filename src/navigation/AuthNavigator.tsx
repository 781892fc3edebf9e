/*
 * Picks the one view that fills the app from the store and the remote settings, and wraps it in
 * the navigation container. The checks in `useView` run from top to bottom and the first that
 * holds wins, so their order matters: session, forced update, country, intro, settings. The
 * container calls `trackScreen` at each change of its state, and the trackers hear of a screen
 * only when its name differs from the last one.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { Suspense, useEffect, useRef } from 'react';
import { ScreenPlaceholder } from '@/components/layout/ScreenPlaceholder';
import { LazyPart } from '@/components/loaded/LazyPart';
import { ConfigHelpers } from '@/lib/device/build';
import { currentScreen, go, screensRef } from '@/lib/navigation';
import { startAppMetrica } from '@/lib/reports/events';
import { logToCrashReports, TrackFirebaseAnalytics } from '@/lib/reports/firebase';
import { Log } from '@/lib/reports/log';
import { nameOfScreen, trackingScreen } from '@/lib/reports/screenChanges';
import { THEME } from '@/lib/theme';
import { buildKey } from '@/platform/keys';
import { isOn } from '@/platform/keys/names';
import { useRemoteConfigSettings } from '@/state/app/remoteConfig';
import { usePushRegistration } from '@/state/outside/pushRegistration';
import { SignUpSelector } from '@/state/session/signUpForm';
import { store, useAppSelector } from '@/state/store';
import { CountryLoading } from './CountryLoading';
import { MainStack } from './MainStack';
import { SignUpStack } from './stacks';
import { useBackKey } from './useBackKey';
import { useOptionalUpdate } from './useOptionalUpdate';

const loadSplash = () => import('@/screens/start/Splash');
const loadForcedUpdate = () => import('@/screens/start/ForcedUpdate');
const loadIntro = () => import('@/screens/start/Intro');
const loadSettingsError = () => import('@/screens/start/GetEnvError');

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: THEME.COLOR.white } };

/** What the customer sees is decided by the state alone; the views move on by changing it. */
function useView() {
  const configuration = useRemoteConfigSettings();
  const isLoading = useAppSelector((state) => state.auth.isLoading);
  const newVersionInfo = useAppSelector((state) => state.app.newVersionInfo);
  // Both are needed: an `isoCode` without `isNextChooseCountry` still leads to `SignUpStack`.
  const hasCountry = useAppSelector(({ app }) => Boolean(app.isoCode && app.isNextChooseCountry));
  const isFirstOpen = useAppSelector((state) => state.app.isFirstOpen);
  const { settings, isRemoteConfigReady, fetchSettings } = configuration;

  // Runs again only when the key changes: without a key nothing starts, and one that arrives later
  // with the settings is still picked up.
  useEffect(() => {
    if (settings.APP_METRICA_API_KEY) startAppMetrica(settings.APP_METRICA_API_KEY);
  }, [settings.APP_METRICA_API_KEY]);

  const view = { isPage: true, waiting: <ScreenPlaceholder /> } as const;
  if (isLoading) return <LazyPart {...view} load={loadSplash} />;
  if (newVersionInfo?.isForce && newVersionInfo.isShow) {
    return <LazyPart {...view} load={loadForcedUpdate} newVersionInfo={newVersionInfo} />;
  }
  if (!hasCountry) return <SignUpStack />;
  if (isFirstOpen) return <LazyPart {...view} load={loadIntro} />;
  // Looked at before `isRemoteConfigReady`, so a key that is already there opens the app even if
  // the settings are not ready yet.
  if (settings.ACCESS_KEY) return <MainStack />;
  // Without a key no call can be made: the first run of a country has to end first.
  if (!isRemoteConfigReady) return <CountryLoading onRetry={fetchSettings} />;
  // Reached only when the settings are ready yet hold no key. End-to-end tests go on without one;
  // otherwise the error page offers to fetch again.
  if (ConfigHelpers.isE2ETesting) return <MainStack />;
  return <LazyPart {...view} load={loadSettingsError} refreshData={fetchSettings} />;
}

export function AuthNavigator() {
  const view = useView();
  // A ref, since a new name must not cause another drawing. It starts empty, so the first screen
  // is reported with an empty entry point.
  const lastScreen = useRef('');
  useBackKey();
  useOptionalUpdate();
  usePushRegistration();

  /** A sign-up that has moved to another country goes on with what was typed. */
  const hasMoved = useAppSelector((state) => Object.keys(SignUpSelector.getData(state)).length > 0);
  // `onStateChange` is not called for the container's first state, so the first screen has to be
  // tracked from here.
  const begin = () => {
    if (hasMoved) go('SignUp');
    trackScreen();
  };

  const trackScreen = () => {
    const route = currentScreen();
    if (!route) return;
    const params = route.params as Record<string, unknown> | undefined;
    if (isOn(buildKey('JOURNEYS'))) Object.assign(globalThis, { __navigation: { name: route.name, params } });
    const screenName = nameOfScreen({ ...route, params });
    if (screenName === lastScreen.current) return;
    // Has to come before `lastScreen` is overwritten, as the entry point is the screen that was
    // left. For the names A, A, B there are two reports: A with '' and B with A.
    trackingScreen({ screenName, params, entryPoint: lastScreen.current });
    lastScreen.current = screenName;
    Log.screen(screenName);
    logToCrashReports(`Screen: ${screenName}`);
    TrackFirebaseAnalytics.screenView(screenName, store.getState().postTask.service?._id);
  };

  return (
    <NavigationContainer
      ref={screensRef}
      theme={theme}
      // Titles name the page: `TitleText`.
      documentTitle={{ enabled: false }}
      onReady={begin}
      onStateChange={trackScreen}
    >
      <Suspense fallback={<ScreenPlaceholder />}>{view}</Suspense>
    </NavigationContainer>
  );
}
