import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { WorkTimeItem } from '@/components/blocks/WorkTimeItem';
import { Picture } from '@/components/images/Picture';
import { Screen } from '@/components/layout/Screen';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import { CText } from '@/components/text/CText';
import { SERVICES } from '@/lib/constants/services.ts';
import { checkSupportCity } from '@/lib/places/servedCities';
import type { Service } from '@/lib/records/services.ts';
import { trackingServiceView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { beginDraft } from '@/state/booking/draft';
import { reportClick } from '@/state/booking/serviceClicks';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { monthlyPlan } from './slice';

const HEADER = 230;

/** Once, or on the same days of every week. */
export default function OfficeCleaningChooseWorkingTimeScreen() {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const { service, address } = useAppSelector((state) => state.postTask);
  const single = useAppSelector(AppSelector.services).find(({ name }) => name === SERVICES.OFFICE_CLEANING);
  const plan = useAppSelector(monthlyPlan);
  useEffect(() => {
    trackingServiceView({
      screenName: 'OfficeCleaningService',
      serviceName: SERVICES.OFFICE_CLEANING,
      entryPoint: 'ListOfPlaces',
    });
  }, []);

  const choose = (chosen: Service) => {
    dispatch(reportClick('ChooseOfficeCleaningService', { service: chosen.name }, 'OfficeCleaningService'));
    // The customer may have come back from the other one.
    if (chosen._id !== service?._id) dispatch(beginDraft(chosen, { entryPoint: 'OfficeCleaningService' }));
    void dispatch(goOn(chosen === plan ? 'ChooseAddress' : 'OfficeCleaningChooseWorkingTime'));
  };
  const isServed = checkSupportCity(service?.city, address?.city);
  return (
    <Screen title={address?.shortAddress || address?.address} progress={1}>
      <Picture name="headerBackground" width={width} height={HEADER} fit="cover" style={styles.header} />
      <CText bold role="heading" size={THEME.FONT_SIZE.big} margin={{ bottom: THEME.MARGIN.medium2 }}>
        {t('OFFICE_CLEANING.HOW_OFTEN')}
      </CText>
      {isServed ? null : <NotSupportCityPage />}
      {isServed && single ? (
        <WorkTimeItem
          title={t('TITLE_SERVICE_TASK_DAY')}
          content1={t('CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY1')}
          content2={t('CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY2')}
          image1="iconTaskDay1"
          image2="iconTaskDay2"
          onPress={() => choose(single)}
          testID="btnChooseDay"
        />
      ) : null}
      {isServed && plan ? (
        <WorkTimeItem
          title={t('TITLE_SERVICE_SUBSCRIPTION')}
          content1={t('CONTENT_CHOOSE_SUBSCRIPTION1')}
          content2={t('CONTENT_CHOOSE_SUBSCRIPTION2')}
          image1="iconTaskSub1"
          image2="iconTaskSub2"
          onPress={() => choose(plan)}
          testID="btnChooseMonth"
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({ header: { position: 'absolute', top: 0, left: 0 } });
