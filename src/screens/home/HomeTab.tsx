/*
 * Puts the home tab together and decides how early each part of it loads. The services in the
 * store choose the content: the scrolling page if there are any settings with services, a
 * placeholder while the first settings load, and an error with a retry otherwise. Header and tiles
 * come first, and Later holds back the offers and the overlays until a short pause after that. A
 * tile and the sheet of all services both end in choose, which starts the booking. The sheet is
 * opened and closed through the shared moreServiceRef.
 */
import { type ReactNode, type RefObject, useEffect, useState } from 'react';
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

/**
 * Kept outside the components, so that each loader remains the same function from render to
 * render.
 */
const loadAvailableSoon = () => import('./AvailableSoon');
const loadOffers = () => import('./HomeOffers');
const loadOverlays = () => import('./HomeOverlays');

/** What is less urgent loads once the tiles are on the screen and can be pressed. */
function Later({ isReady = true, children }: { isReady?: boolean; children: ReactNode }) {
  // Goes from false to true once and never back while mounted, so children stay even if isReady
  // turns false again.
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    if (!isReady || isSettled) return undefined;
    // The timer starts in an effect, after the first render has been committed. If isReady changes
    // or the component goes away before 50 ms have passed, it is cancelled.
    const timer = setTimeout(() => setSettled(true), 50);
    return () => clearTimeout(timer);
  }, [isReady, isSettled]);
  return isSettled ? children : null;
}

/**
 * Mounted only when Later has settled, so the shapes and the next likely screens do not compete
 * with the first drawing.
 */
function Overlays() {
  useEffect(() => {
    void loadShapes();
    void preloadScreens(['PostTaskStep1', 'IntroCleaningService', 'ChooseAddress']);
  }, []);
  return <LazyPart load={loadOverlays} failed={null} />;
}

export default function HomeTab() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  // The settings are asked for at each start. What is drawn already stays as it is, unless the services have changed.
  const services = useAppSelector(({ app }) => app.settings?.services);
  // False as soon as there are settings. Settings that lack services therefore lead to the error,
  // even during a new request.
  const isLoading = useAppSelector(({ app }) => !app.settings && app.isLoadingGetSetting);
  useHomeLoads();

  const choose = (service: Service) => dispatch(startBooking(service, 'Home'));
  // The sheet hands over only an id, which is looked up in the current list. If it is no longer
  // there, nothing happens and the sheet stays open. Otherwise the sheet closes before the booking
  // starts.
  const chooseFromSheet = (serviceId: string) => {
    const service = services?.find(({ _id }) => _id === serviceId);
    if (!service) return;
    moreServiceRef.current?.close();
    choose(service);
  };

  // An empty list still counts as loaded: the page appears, with AvailableSoon in place of the
  // grid.
  const content = services ? (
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
        {services.length > 0 ? (
          <ServiceGrid services={services} onChoose={choose} onMore={() => moreServiceRef.current?.open()} />
        ) : (
          <LazyPart load={loadAvailableSoon} />
        )}
      </BlockView>
      <Later>
        <LazyPart load={loadOffers} waiting={<OffersPlaceholder />} />
      </Later>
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
      <Later isReady={Boolean(services)}>
        <Overlays />
      </Later>
    </BlockView>
  );
}
