import { useRoute } from '@react-navigation/native';
import { getScheduleDetailById } from '@/api/schedules';
import { FailedState } from '@/components/blocks/StatePage';
import { Screen } from '@/components/layout/Screen';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { useRecord } from '@/components/tasks/useRecord';
import type { ScreenProps } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import { ScheduleTimeForm } from './ScheduleTimeForm';

export default function ScheduleDetailScreen() {
  const { t } = useTranslations();
  const { params } = useRoute<ScreenProps<'TaskScheduleUpdate'>['route']>();
  const { item: schedule, hasFailed, load } = useRecord(params.schedule, params.scheduleId, getScheduleDetailById);
  if (schedule) return <ScheduleTimeForm schedule={schedule} />;
  return (
    <Screen title={t('TASK_SCHEDULE.TITLE')}>
      {hasFailed ? <FailedState onRetry={load} /> : <TaskListSkeleton />}
    </Screen>
  );
}
