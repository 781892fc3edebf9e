/*
 * Lists the customer's repeating schedules as cards and scrolls to a given one. ScheduleTab wraps
 * Schedules in SignedIn, which covers guests. Loaded schedules pass through hasCard before they
 * are searched and drawn, and a press on a card hands the whole record to TaskScheduleUpdate. With
 * no rows, the empty state explains the weekly repeat and can start a cleaning with preset days.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { getTaskSchedule } from '@/api/schedules';
import { SignedIn } from '@/components/blocks/SignedIn';
import { EmptyState } from '@/components/blocks/StatePage';
import { ListPage } from '@/components/loaded/ListPage';
import { hasCard } from '@/components/tasks/cards';
import { ScheduleCard } from '@/components/tasks/ScheduleCard';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { useLoaded } from '@/lib/backend/loaded';
import { SERVICES } from '@/lib/constants/services.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { TaskSchedule } from '@/lib/records/task.ts';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { startBooking } from '@/state/booking/booking';
import { type AppThunk, useAppDispatch } from '@/state/store';

/**
 * Days count from Sunday as 0, which makes Tuesday 2 and Saturday 6.
 */
const TUESDAY_THURSDAY_SATURDAY = [2, 4, 6];

/** A home cleaning for every week. */
const bookSchedule = (): AppThunk<boolean> => (dispatch, getState) => {
  // The state may hold no cleaning service; false then tells the caller that no booking was
  // started.
  const cleaning = AppSelector.services(getState()).find(({ name }) => name === SERVICES.CLEANING);
  if (!cleaning) return false;
  const choices = { isEnableSchedule: true, schedule: TUESDAY_THURSDAY_SATURDAY };
  dispatch(startBooking(cleaning, 'Schedule', choices));
  return true;
};

const WEEKLY = ['WEEKLY_REPEATER_BODY_1', 'WEEKLY_REPEATER_BODY_2', 'WEEKLY_REPEATER_BODY_3'] as const;

function ScheduleListEmpty() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const explain = async () => {
    const answers = { later: 'ANSWER.NOT_NOW', create: 'CREATE_SCHEDULE' } as const;
    const answer = await ask(WEEKLY, answers, { title: 'WEEKLY_REPEATER_IT_MEAN_TITLE' });
    // Any answer but create ends here. When bookSchedule returns false, the home tab opens, so
    // that the press still leads somewhere.
    if (answer === 'create' && !dispatch(bookSchedule())) go('Tab_Home');
  };
  return (
    <EmptyState
      picture="schedule-empty"
      message={t('HISTORY_MESSAGE_NO_TASK_SCHEDULE')}
      button={{ title: t('CREATE_SCHEDULE_NOW'), onPress: explain }}
    />
  );
}

const open = (schedule: TaskSchedule) => go('TaskScheduleUpdate', { schedule });

interface ScheduleTabProps {
  /** One to bring into view. */
  scheduleId?: string;
}

function Schedules({ scheduleId }: ScheduleTabProps) {
  // Held in state rather than in a ref: setRows renders again once the list is mounted, and that
  // lets the effect below run with it.
  const [rows, setRows] = useState<FlashListRef<TaskSchedule> | null>(null);
  const list = useLoaded(getTaskSchedule);
  const schedules = list.data?.filter(hasCard);

  // Searched in the filtered rows, since those are the indexes that the list knows. It is -1 while
  // loading, without a scheduleId or when no card matches.
  const wanted = schedules?.findIndex(({ _id }) => _id === scheduleId) ?? -1;
  useEffect(() => {
    if (wanted >= 0) void rows?.scrollToIndex({ index: wanted, animated: true });
  }, [rows, wanted]);
  return (
    <ListPage
      {...list}
      data={schedules}
      listRef={setRows}
      skeleton={<TaskListSkeleton />}
      empty={<ScheduleListEmpty />}
      renderItem={({ item, index }) => <ScheduleCard schedule={item} index={index} onPress={open} />}
    />
  );
}

export const ScheduleTab = (props: ScheduleTabProps) => (
  <SignedIn title="NO_USER_ACTIVITY_SCHEDULE_TITLE" routeName="Tab_Activity" testID="scheduleBtnLoginNow">
    <Schedules {...props} />
  </SignedIn>
);
