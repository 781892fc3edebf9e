import { type RefObject, useEffect, useState } from 'react';
import { RefreshControl, ScrollView, useWindowDimensions } from 'react-native';
import { SettingsError } from '@/components/blocks/SettingsError';
import { loadShapes } from '@/components/images/shapes';
import { BlockView } from '@/components/layout/BlockView';
import { LazyPart } from '@/components/loaded/LazyPart';
import type { ModalHandle } from '@/components/panels/CModal';
import { moreServiceRef } from '@/lib/dialogs/holders';
import { preloadScreens } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { startBooking } from '@/state/booking/booking';
import { getSetting, refreshHomeData } from '@/state/session/appData';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { HomeHeader } from './HomeHeader';
import { HomePlaceholder } from './HomePlaceholder';
import { ModalChooseService } from './ModalChooseService';
import { OffersPlaceholder } from './OffersPlaceholder';
import { ServiceGrid } from './ServiceGrid';
import { useHomeLoads } from './useHomeLoads';

const loadAvailableSoon = () => import('./AvailableSoon');
const loadOffers = () => import('./HomeOffers');
const loadOverlays = () => import('./HomeOverlays');

/** True once the tiles are on the screen and can be pressed: what is less urgent loads after them. */
function useIsSettled(isReady: boolean): boolean {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    if (!isReady || isSettled) return undefined;
    const timer = setTimeout(() => setSettled(true), 50);
    return () => clearTimeout(timer);
  }, [isReady, isSettled]);
  return isSettled;
}

export default function HomeTab() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const settings = useAppSelector((state) => state.app.settings);
  const isLoading = useAppSelector((state) => state.app.isLoadingGetSetting);
  const isSettled = useIsSettled(Boolean(settings));
  useHomeLoads();
  useEffect(() => {
    if (!isSettled) return;
    void loadShapes();
    void preloadScreens(['PostTaskStep1', 'IntroCleaningService', 'ChooseAddress']);
  }, [isSettled]);

  const choose = (service: Service) => dispatch(startBooking(service, 'Home'));
  const chooseFromSheet = (serviceId: string) => {
    const service = settings?.services.find(({ _id }) => _id === serviceId);
    if (!service) return;
    moreServiceRef.current?.close();
    choose(service);
  };

  const content = settings ? (
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={
        // The header shows the progress.
        <RefreshControl refreshing={false} onRefresh={() => void dispatch(refreshHomeData())} />
      }
      contentContainerStyle={{ paddingBottom: THEME.MARGIN.large3 }}
    >
      <HomeHeader />
      <BlockView style={{ paddingHorizontal: Math.round(width * 0.05), paddingTop: 18 }}>
        {settings.services.length > 0 ? (
          <ServiceGrid settings={settings} onChoose={choose} onMore={() => moreServiceRef.current?.open()} />
        ) : (
          <LazyPart load={loadAvailableSoon} />
        )}
      </BlockView>
      {isSettled ? <LazyPart load={loadOffers} waiting={<OffersPlaceholder />} /> : null}
    </ScrollView>
  ) : isLoading ? (
    <HomePlaceholder />
  ) : (
    <SettingsError refreshData={() => dispatch(getSetting())} buttonTestID="errorReloadPageBtn" />
  );

  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white}>
      {content}
      {/* These stay for the whole run, whatever becomes of the settings. */}
      <ModalChooseService ref={moreServiceRef as RefObject<ModalHandle | null>} onChooseService={chooseFromSheet} />
      {isSettled ? <LazyPart load={loadOverlays} failed={null} /> : null}
    </BlockView>
  );
}
