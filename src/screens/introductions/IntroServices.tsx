/*
 * Picks the introduction component for the service named in the route and reports the view. A
 * service without an entry in SCREENS gets an empty Screen.
 */
import { type ComponentType, useEffect, useEffectEvent } from 'react';
import { Screen } from '@/components/layout/Screen';
import { SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import type { ScreenProps } from '@/lib/navigation';
import { trackingServiceView } from '@/lib/reports/trackers';
import { PostTaskSelector } from '@/state/booking/booking';
import { useAppSelector } from '@/state/store';
import { IntroBeautyCare } from './IntroBeautyCare';

/**
 * Partial, so a lookup may find nothing and has to be checked before rendering.
 */
const SCREENS: Partial<Record<ServiceName, ComponentType<ScreenProps<'IntroServices'>>>> = {
  [SERVICES.BEAUTY_CARE]: IntroBeautyCare,
};

/** The introductions that look different from each other. */
export default function IntroServices(props: ScreenProps<'IntroServices'>) {
  const { serviceName, entryPoint } = props.route.params ?? {};
  const startedAt = useAppSelector(PostTaskSelector.entryPoint);
  // Reads the current values without making them dependencies of the effect below. The route's
  // entry point wins over the one the booking was started from.
  const tell = useEffectEvent(() => {
    void trackingServiceView(
      { serviceName },
      { screenName: 'ServiceIntroduction', entryPoint: entryPoint ?? startedAt },
    );
  });
  // The empty list ties the report to mounting: parameters that change later don't send another
  // one.
  useEffect(() => tell(), []);

  const Introduction = serviceName && SCREENS[serviceName];
  return Introduction ? <Introduction {...props} /> : <Screen />;
}
