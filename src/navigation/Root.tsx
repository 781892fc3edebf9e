import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Boundary } from '@/components/blocks/Boundary';
import ErrorFallback from '@/components/blocks/ErrorFallback';
import { CacheImagesHelpers } from '@/components/images/shownImages';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { loadFonts } from '@/components/text/fonts';
import type { Locale } from '@/lib/constants/countries.ts';
import { preloadScreens } from '@/lib/navigation';
import { setSafeAreaInsets } from '@/lib/theme';
import { LocalizationContext, type LocalizationValue, loadTexts, setTextLocale, translate } from '@/lib/translations';
import { announceLanguage } from '@/platform/languages';
import { followScriptUpdates } from '@/platform/scriptUpdates';
import { setLocaleApp } from '@/state/app/app';
import { restoreSession } from '@/state/session/coldStart';
import { persistor, store, useAppDispatch, useAppSelector } from '@/state/store';
import '@/features';
import { AuthNavigator } from './AuthNavigator';
import { Calls } from './Calls';

/** For browsers, which don't know their insets before the first frame. */
const FIRST_FRAME = { frame: { x: 0, y: 0, width: 0, height: 0 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

// What the first frame needs. Without a font, a phone draws its texts in the system's for good; browsers change them later.
const readyToShow = Promise.all([
  restoreSession().then(() => loadTexts(store.getState().app.locale)),
  loadFonts().catch(() => {}),
  preloadScreens(['Tab_Home']),
]);
let isReadyToShow = false;
void readyToShow.finally(() => {
  isReadyToShow = true;
});

/** Language for everything below: components read the context, other code the instance that follows it. */
function Localized({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const saved = useAppSelector((state) => state.app.locale);
  const [locale, showLocale] = useState(saved);
  const insets = useSafeAreaInsets();
  useEffect(() => setSafeAreaInsets(insets), [insets]);

  setTextLocale(locale);
  useEffect(() => announceLanguage(locale), [locale]);

  const setLocale = useCallback(
    (next: Locale) => {
      // The texts of the language may have to be fetched first; without them it would read as English.
      void loadTexts(next).finally(() => {
        setTextLocale(next);
        dispatch(setLocaleApp(next));
        showLocale(next);
      });
    },
    [dispatch],
  );
  const value = useMemo<LocalizationValue>(
    () => ({ locale, setLocale, t: (key, options) => translate(key, { locale, ...options }) }),
    [locale, setLocale],
  );
  return <LocalizationContext value={value}>{children}</LocalizationContext>;
}

export function Root() {
  const [isReady, setIsReady] = useState(isReadyToShow);
  useEffect(() => {
    void readyToShow.finally(() => setIsReady(true));
    void CacheImagesHelpers.init();
    return followScriptUpdates(persistor.flush);
  }, []);
  if (!isReady) return null;
  return (
    <Boundary fallback={() => <ErrorFallback />}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? FIRST_FRAME}>
        <StatusBar barStyle="dark-content" animated />
        <Provider store={store}>
          <Localized>
            <GlobalHolders calls={<Calls />}>
              <AuthNavigator />
            </GlobalHolders>
          </Localized>
        </Provider>
      </SafeAreaProvider>
    </Boundary>
  );
}
