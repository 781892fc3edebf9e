import { useEffect, useEffectEvent } from 'react';
import { useTranslations } from '@/lib/translations';
import { checkCompareVersionApp, getSetting, initDataApp } from '@/state/session/appData';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';

// The tab is drawn anew after maintenance; the start is one all the same.
let hasStarted = false;

const loadMissingSettings = (): AppThunk => (dispatch, getState) => {
  const { settings, isLoadingGetSetting } = getState().app;
  if (!settings && !isLoadingGetSetting) void dispatch(getSetting());
};

/** Starts what the app loads at its start, and keeps the country's settings present. */
export function useHomeLoads(): void {
  const dispatch = useAppDispatch();
  const { locale } = useTranslations();
  const isEmpty = useAppSelector((state) => !state.app.settings);

  const start = useEffectEvent(() => {
    if (hasStarted) return;
    hasStarted = true;
    void dispatch(initDataApp({ locale }));
    void dispatch(checkCompareVersionApp());
  });
  useEffect(() => start(), []);

  useEffect(() => {
    if (!isEmpty) return undefined;
    // A sign-in empties the settings and loads them itself right after that: it goes first.
    const timer = setTimeout(() => dispatch(loadMissingSettings()), 0);
    return () => clearTimeout(timer);
  }, [isEmpty, dispatch]);
}
