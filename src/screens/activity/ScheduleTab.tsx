import type { FlashListRef, ListRenderItem } from '@shopify/flash-list';
import { useCallback, useEffect, useRef } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { ListPage } from '@/components/tasks/ListPage';
import { ScheduleCard } from '@/components/tasks/ScheduleCard';
import { useFreshList } from '@/components/tasks/useFreshList';
import { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { RouteName } from '@/lib/constants/routes.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { AlertHolder } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { TaskSchedule } from '@/lib/records/task.ts';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { setEnabledSchedule, setSchedule, startBooking } from '@/state/booking/booking';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { ActivitySelector, getDataSchedule } from '@/state/tasks/activity';

const TUESDAY_THURSDAY_SATURDAY = [2, 4, 6];

/** A home cleaning for every week. */
const bookSchedule = (): AppThunk<boolean> => (dispatch, getState) => {
  const cleaning = AppSelector.services(getState()).find(({ name }) => name === SERVICES.CLEANING);
  if (!cleaning) return false;
  dispatch(startBooking(cleaning, TrackingScreenNames.Schedule));
  // Whatever the start of a booking clears is gone by now.
  dispatch(setEnabledSchedule(true));
  dispatch(setSchedule(TUESDAY_THURSDAY_SATURDAY));
  return true;
};

function ScheduleListEmpty() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const explain = () =>
    AlertHolder.getAlert()?.open(
      {
        title: 'WEEKLY_REPEATER_IT_MEAN_TITLE',
        message: ['WEEKLY_REPEATER_BODY_1', 'WEEKLY_REPEATER_BODY_2', 'WEEKLY_REPEATER_BODY_3'],
        actions: [
          { text: 'CLOSE', style: 'cancel' },
          { text: 'CREATE_SCHEDULE', onPress: () => dispatch(bookSchedule()) || go('Tab_Home') },
        ],
      },
      true,
    );
  return (
    <EmptyState
      picture="schedule-empty"
      message={t('HISTORY_MESSAGE_NO_TASK_SCHEDULE')}
      button={{ title: t('CREATE_SCHEDULE_NOW'), onPress: explain }}
    />
  );
}

const open = (schedule: TaskSchedule) => go('TaskScheduleUpdate', { schedule });

export function ScheduleTab({ scheduleId }: { scheduleId?: string }) {
  const dispatch = useAppDispatch();
  const list = useRef<FlashListRef<TaskSchedule>>(null);
  const { data, isFirstGetData, hasFailed } = useAppSelector(ActivitySelector.schedules);
  useFreshList(getDataSchedule);

  const wanted = data.findIndex(({ _id }) => _id === scheduleId);
  useEffect(() => {
    if (wanted >= 0) void list.current?.scrollToIndex({ index: wanted, animated: true });
  }, [wanted]);

  const renderItem: ListRenderItem<TaskSchedule> = useCallback(
    ({ item, index }) => <ScheduleCard schedule={item} index={index} onPress={open} />,
    [],
  );
  return (
    <ListPage
      listRef={list}
      items={data}
      isLoaded={isFirstGetData}
      hasFailed={hasFailed}
      onRetry={() => dispatch(getDataSchedule())}
      guest={{
        title: 'NO_USER_ACTIVITY_SCHEDULE_TITLE',
        routeName: RouteName.TabActivity,
        testID: 'scheduleBtnLoginNow',
      }}
      empty={<ScheduleListEmpty />}
      renderItem={renderItem}
    />
  );
}
