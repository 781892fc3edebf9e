/*
 * Loads one schedule and hands it to the form for changing its time. If the caller passed the
 * schedule along, the form shows at once and gets the loaded one later.
 */
import { useRoute } from '@react-navigation/native';
import { getScheduleDetailById } from '@/api/schedules';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { useLoaded } from '@/lib/backend/loaded';
import { reasonOf } from '@/lib/dialogs/errors';
import type { ScreenProps } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import { ScheduleTimeForm } from './ScheduleTimeForm';

export default function ScheduleDetailScreen() {
  const { t } = useTranslations();
  // Either parameter is enough: without scheduleId, the id is taken from the schedule.
  const { schedule, scheduleId = schedule?._id ?? '' } = useRoute<ScreenProps<'TaskScheduleUpdate'>['route']>().params;
  const loaded = useLoaded(getScheduleDetailById, scheduleId);
  // Until it is loaded, as the caller knew it.
  const shown = loaded.data === undefined ? schedule : loaded.data;
  // An error with a reason hides even a schedule already known; one without leaves the form
  // standing. An answer of null also ends up at LoadedPage.
  const known = reasonOf(loaded.error) ? null : shown;
  if (known) return <ScheduleTimeForm schedule={known} />;
  return (
    <Screen title={t('TASK_SCHEDULE.TITLE')}>
      <LoadedPage {...loaded} skeleton={<TaskListSkeleton />}>
        {() => null}
      </LoadedPage>
    </Screen>
  );
}
