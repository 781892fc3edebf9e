import { WorkTimeItem } from '@/components/blocks/WorkTimeItem';
import { PlanChoice } from '@/components/booking/PlanChoice';
import { useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';

export default function OfficeCleaningChooseWorkingTimeScreen() {
  const { t } = useTranslations();
  return (
    <PlanChoice
      step="OfficeCleaningChooseWorkingTime"
      screenName="OfficeCleaningService"
      report={({ name }) => reportClick('OfficeCleaningService', 'ChooseOfficeCleaningService', { service: name })}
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
