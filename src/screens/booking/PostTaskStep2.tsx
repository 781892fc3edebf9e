/*
 * Opens the details step of the service being booked by loading that service's own component. The
 * screen looks up the loader in the service's row and shows a notice if there is none. Otherwise
 * an inner component reports the view, has a start proposed and loads the code, with a placeholder
 * until it arrives. A hook beside it reports when the customer leaves the app or the screen goes
 * away.
 */
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { AppState, Platform } from 'react-native';
import { leaveDetails } from '@/components/booking/leaveDetails';
import { NotBookable } from '@/components/booking/NotBookable';
import { ScreenPlaceholder } from '@/components/layout/ScreenPlaceholder';
import type { BookingStepAction } from '@/lib/constants/account.ts';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { type ScreenProps } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { getServiceTextToTracking } from '@/lib/rules/people';
import { isMassageService } from '@/lib/rules/serviceRules';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { trackingPostTask } from '@/state/booking/dataTracking';
import { proposeStart } from '@/state/booking/draft';
import { reportView } from '@/state/booking/serviceClicks';
import { type ServiceRow, type Step2Props, serviceRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';

type Loader = NonNullable<ServiceRow['step2']>;

/** Tells when the customer leaves the booking, for good or for another app. */
function useLeaving(serviceName: string) {
  const dispatch = useAppDispatch();
  const leave = useEffectEvent((action: BookingStepAction) =>
    dispatch(trackingPostTask(getServiceTextToTracking(serviceName), action)),
  );
  useEffect(() => {
    // Android knows no 'inactive' phase. iOS passes through 'inactive' on its way to 'background',
    // so listening for just one of them keeps a single exit from being told twice.
    const away = Platform.OS === 'ios' ? 'inactive' : 'background';
    const phases = AppState.addEventListener('change', (phase) => {
      if (phase === away) leave('EXITED_APP');
    });
    // As `dispatch` stays the same, this cleanup runs when the screen is unmounted, and that is
    // what counts as leaving, whatever caused it.
    return () => {
      phases.remove();
      leave('TAP_HEADER_BACK');
    };
  }, [dispatch]);
}

interface ServiceStepProps {
  service: Service;
  load: Loader;
  entryPoint?: TrackingScreenNames;
}

function ServiceStep({ service, load, entryPoint }: ServiceStepProps) {
  const dispatch = useAppDispatch();
  const [Member, setMember] = useState<ComponentType<Step2Props> | null>(null);
  const [failure, setFailure] = useState<unknown>(null);

  const open = useEffectEvent(() => {
    dispatch(reportView(isMassageService(service.name) ? 'ChooseServiceType' : 'DetailInformation', entryPoint));
    // The service's step finds the booking ready.
    dispatch(proposeStart());
    // The component is wrapped in a function because React calls a function given to a state
    // setter. Without the wrapper it would run the component as an updater and keep its result.
    load().then((module) => setMember(() => module.default), setFailure);
  });
  useEffect(() => open(), []);

  // Thrown while rendering so that an error boundary above can catch a failed load; a rejected
  // promise by itself would not reach one.
  if (failure) throw failure;
  return Member ? <Member onNext={() => void dispatch(leaveDetails())} /> : <ScreenPlaceholder />;
}

/** The details of a booking. Each service asks for its own, all within one frame. */
export default function PostTaskStep2({ route: { params } }: ScreenProps<'PostTaskStep2'>) {
  const { locale } = useTranslations();
  const service = useAppSelector((state) => state.postTask.service);
  // Holds the id from the first render for good, as no setter is taken.
  const [openedFor] = useState(service?._id);
  useLeaving(service?.name ?? '');

  const load = serviceRow(service?.name)?.step2;
  if (!service || !load) return <NotBookable title={getTextWithLocale(service?.text, locale)} />;
  // Whoever changes over to another service here comes from the first one.
  const { entryPoint } = (service._id === openedFor && params) || {};
  // The key makes React mount a new step for another service. Without it the component loaded for
  // the first one would stay, and the effect that loads would not run again.
  return <ServiceStep key={service._id} service={service} load={load} entryPoint={entryPoint} />;
}
