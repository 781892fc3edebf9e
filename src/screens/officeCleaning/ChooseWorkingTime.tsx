/*
 * Asks whether the office is to be cleaned on a single day or by subscription. PlanChoice runs the
 * question and hands each tile a choose callback to call when pressed; this screen supplies the
 * tiles' texts and pictures and what to report. The test IDs name a day and a month, while the
 * titles speak of a task and a subscription.
 */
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
        // The click is tracked for both answers, and before the step is set. Only the single day
        // moves the tracked step on to STEP_3; a subscription leaves it as it was.
        trackingServiceClick(job, 'OfficeCleaningService', 'ChooseOfficeCleaningService', { service: name });
        // This question is a step of its own.
        if (!isPlan) dispatch(setStepPostTask('STEP_3'));
      }}
      single={(choose) => (
        <WorkTimeItem
          title={t('TITLE_SERVICE_TASK_DAY')}
          content={`${t('CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY1')} ${t('CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY2')}`}
          image="iconTaskDay1"
          onPress={choose}
          testID="btnChooseDay"
        />
      )}
      plan={(choose) => (
        <WorkTimeItem
          title={t('TITLE_SERVICE_SUBSCRIPTION')}
          content={`${t('CONTENT_CHOOSE_SUBSCRIPTION1')} ${t('CONTENT_CHOOSE_SUBSCRIPTION2')}`}
          image="iconTaskSub1"
          onPress={choose}
          testID="btnChooseMonth"
        />
      )}
    />
  );
}
