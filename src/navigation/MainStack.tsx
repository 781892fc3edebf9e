/*
 * Keeps the main screens mounted and lays a maintenance page over them while `isMaintenance` is
 * set. One `check` serves all triggers: the mount, a call that finds the backend resting, and the
 * return to the foreground. The page gets the same `check` and the setter.
 */
import { useCallback, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { checkSystemMaintain } from '@/api/settings';
import { LazyPart } from '@/components/loaded/LazyPart';
import { Layer } from '@/components/panels/layers';
import { onBackendResting } from '@/lib/backend/http';
import { isAndroid } from '@/lib/device/device';
import { useQuickActions } from '@/state/outside/useQuickActions';
import { MainScreens } from './stacks';

const loadMaintenance = () => import('@/screens/start/Maintenance');

/** The app once a country is confirmed, with the maintenance page over it while the backend rests. */
export function MainStack() {
  const [isMaintenance, setIsMaintenance] = useState(false);
  useQuickActions();

  // Stays the same function through its empty list, so the effect below subscribes once per mount
  // and not at each drawing.
  const check = useCallback(
    () =>
      checkSystemMaintain().then(
        ({ isAllSystem }) => setIsMaintenance(Boolean(isAllSystem)),
        // No answer says nothing about maintenance.
        () => {},
      ),
    [],
  );

  useEffect(() => {
    void check();
    onBackendResting(check);
    const subscription = AppState.addEventListener('change', (phase) => {
      if (phase === 'active') void check();
    });
    return () => subscription.remove();
  }, [check]);

  useEffect(() => {
    // Fetched on Android alone; a failure is swallowed, so the screens don't depend on it.
    if (isAndroid) import('@/lib/photos/choosePhotos').then(({ findLostPhoto }) => findLostPhoto()).catch(() => {});
  }, []);

  return (
    <>
      <MainScreens />
      {isMaintenance ? (
        <Layer>
          <LazyPart isPage load={loadMaintenance} check={check} setIsMaintenance={setIsMaintenance} />
        </Layer>
      ) : null}
    </>
  );
}
