import { WorkTimeItem } from '@/components/blocks/WorkTimeItem';
import { PlanChoice } from '@/components/booking/PlanChoice';
import { trackingServiceClick } from '@/lib/reports/trackers';
import { useTranslations } from '@/lib/translations';
import { setStepPostTask } from '@/state/booking/dataTracking';
import { useAppDispatch } from '@/state/store';

export default function OfficeCleaningChooseWorkingTimeScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  return (
    <PlanChoice
      step="OfficeCleaningChooseWorkingTime"
      screenName="OfficeCleaningService"
      report={(job, { name }, isPlan) => {
        trackingServiceClick(job, 'OfficeCleaningService', 'ChooseOfficeCleaningService', { service: name });
        // This question is a step of its own.
        if (!isPlan) dispatch(setStepPostTask('STEP_3'));
      }}
      single={(choose) => (
        <WorkTimeItem
          title={t('TITLE_SERVICE_TASK_DAY')}
          content1={t('CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY1')}
          content2={t('CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY2')}
          image1="iconTaskDay1"
          image2="iconTaskDay2"
          onPress={choose}
          testID="btnChooseDay"
        />
      )}
      plan={(choose) => (
        <WorkTimeItem
          title={t('TITLE_SERVICE_SUBSCRIPTION')}
          content1={t('CONTENT_CHOOSE_SUBSCRIPTION1')}
          content2={t('CONTENT_CHOOSE_SUBSCRIPTION2')}
          image1="iconTaskSub1"
          image2="iconTaskSub2"
          onPress={choose}
          testID="btnChooseMonth"
        />
      )}
    />
  );
}
