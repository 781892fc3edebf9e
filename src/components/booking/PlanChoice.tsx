import { type ReactNode, useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { checkSupportCity } from '@/lib/places/servedCities';
import type { Service } from '@/lib/records/services.ts';
import { type TrackedService, trackingServiceView } from '@/lib/reports/trackers';
import type { BookingStep } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { draftStreet } from '@/state/booking/bookingPlace';
import { beginDraft } from '@/state/booking/draft';
import { planOf, singleOf } from '@/state/booking/plans';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { NotSupportCityPage } from '../locations/NotSupportCityPage';
import { CText } from '../text/CText';
import { StepScreen } from './StepScreen';

type DrawWay = (onPress: () => void) => ReactNode;

interface PlanChoiceProps {
  /** The step that asks this. */
  step: BookingStep;
  screenName: TrackingScreenNames;
  /** Tells of the choice, for the single job in either case. */
  report: (job: TrackedService, chosen: Service, isPlan: boolean) => void;
  single: DrawWay;
  plan: DrawWay;
  /** Before both. */
  children?: ReactNode;
  /** After the choice. */
  below?: ReactNode;
}

/** The same job once, or on the same days of every week. */
export function PlanChoice({ step, screenName, report, single, plan, children, below }: PlanChoiceProps) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const { service, address, promotion } = useAppSelector((state) => state.postTask);
  const street = useAppSelector(draftStreet);
  const once = useAppSelector(singleOf);
  const monthly = useAppSelector(planOf);
  const serviceName = once?.name;
  useEffect(() => {
    trackingServiceView({ serviceName }, { screenName, entryPoint: 'ListOfPlaces' });
  }, [screenName, serviceName]);

  const choose = (chosen: Service) => () => {
    const isPlan = chosen === monthly;
    report({ serviceName }, chosen, isPlan);
    // The customer may have come back from the other one.
    if (chosen._id !== service?._id) {
      // With a code they came for either.
      void dispatch(beginDraft(chosen, { entryPoint: screenName, choices: promotion ? { promotion } : undefined }));
    }
    void dispatch(goOn(isPlan ? 'ChooseAddress' : step, screenName));
  };
  const isServed = checkSupportCity(service?.city, address?.city);
  return (
    <StepScreen title={street} progress={1}>
      <Picture name="headerBackground" width={width} height={HEADER} fit="cover" style={styles.header} />
      <CText bold role="heading" size={THEME.FONT_SIZE.big} margin={{ bottom: THEME.MARGIN.medium2 }}>
        {t('HOW_OFTEN')}
      </CText>
      {isServed ? (
        <BlockView gap={THEME.MARGIN.medium2}>
          {children}
          {once ? single(choose(once)) : null}
          {monthly ? plan(choose(monthly)) : null}
          {below}
        </BlockView>
      ) : (
        <NotSupportCityPage />
      )}
    </StepScreen>
  );
}

const HEADER = 130;

const styles = StyleSheet.create({ header: { position: 'absolute', top: 0, left: 0 } });
