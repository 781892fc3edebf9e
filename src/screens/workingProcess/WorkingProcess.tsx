/*
 * Serves three routes with one screen: the route's name picks the service, and the store supplies
 * its title and its working process. Each view is reported together with the Tet campaign, if the
 * service belongs to it.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { Screen } from '@/components/layout/Screen';
import { WorkingProcess } from '@/components/services/WorkingProcess';
import { SERVICES } from '@/lib/constants/services.ts';
import type { ScreenProps } from '@/lib/navigation';
import { trackingServiceView } from '@/lib/reports/trackers';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';

type Route = ScreenProps<'HousekeepingWorkingProcess' | 'WorkingProcessDeepCleaning' | 'WorkingProcessDetail'>['route'];

/**
 * The keys must match the route names in `Route`, as the name is looked up here directly.
 */
const SERVICE_OF = {
  HousekeepingWorkingProcess: SERVICES.HOUSE_KEEPING,
  WorkingProcessDeepCleaning: SERVICES.DEEP_CLEANING,
  WorkingProcessDetail: SERVICES.OFFICE_CLEANING,
} as const;

/** How a team works, to read before booking it. */
export default function WorkingProcessScreen() {
  const { locale } = useTranslations();
  const serviceName = SERVICE_OF[useRoute<Route>().name];
  // The service being booked may differ from the one on offer: around the Lunar New Year it does.
  const service = useAppSelector(({ postTask, app }) =>
    postTask.service?.name === serviceName
      ? postTask.service
      : app.settings?.services.find(({ name }) => name === serviceName),
  );
  const campaign = useAppSelector(({ app }) => app.configSpecialPreBooking?.name);
  // A service that is not found yet counts as no Tet booking; the screen then renders without its
  // data.
  const isTetBooking = Boolean(service?.isTet);
  // Null keeps a running campaign out of the reports on ordinary bookings.
  const campaignName = isTetBooking ? campaign : null;

  // Reports again when one of these values changes, for instance when the settings arrive after
  // the first render.
  useEffect(() => {
    trackingServiceView(
      { serviceName, campaignName, isTetBooking },
      { screenName: 'WorkingProcess', entryPoint: 'DetailInformation' },
    );
  }, [serviceName, campaignName, isTetBooking]);

  return (
    <Screen title={getTextWithLocale(service?.text, locale)}>
      <WorkingProcess process={service?.workingProcessV2} />
    </Screen>
  );
}
