import type { ListRenderItem } from '@shopify/flash-list';
import { useCallback, useMemo } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { hasCard } from '@/components/tasks/cards';
import { ListPage } from '@/components/tasks/ListPage';
import { TaskCard } from '@/components/tasks/TaskCard';
import { useFreshList } from '@/components/tasks/useFreshList';
import { RouteName } from '@/lib/constants/routes.ts';
import { moreServiceRef } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { useTranslations } from '@/lib/translations';
import { refuseDisabled } from '@/state/booking/booking';
import { useTaskSocket } from '@/state/outside/useTaskSocket';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ActivitySelector, getDataUpcoming } from '@/state/tasks/activity';
import { isUnpaid } from '@/state/tasks/task';

function UpcomingEmpty() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const choose = () => {
    go('Tab_Home');
    // The sheet belongs to the home tab, which has to show first.
    setTimeout(() => {
      if (!dispatch(refuseDisabled())) moreServiceRef.current?.open();
    }, 100);
  };
  return (
    <EmptyState
      picture="imgTaskEmpty"
      message={t('HISTORY_MESSAGE_NO_TASK_TASK')}
      button={{ title: t('POST_TASK_NOW'), onPress: choose }}
    />
  );
}

const open = (task: Task) => go(isUnpaid(task) ? 'RepayDetail' : 'TaskDetail', { taskId: task._id, dataTask: task });

export function UpcomingTab() {
  const dispatch = useAppDispatch();
  const { data, isFirstGetData, hasFailed } = useAppSelector(ActivitySelector.upcoming);
  const tasks = useMemo(() => data.filter(hasCard), [data]);
  useFreshList(getDataUpcoming);
  useTaskSocket(tasks.length > 0, () => void dispatch(getDataUpcoming()));

  const renderItem: ListRenderItem<Task> = useCallback(
    ({ item, index }) => <TaskCard task={item} index={index} onPress={open} />,
    [],
  );
  return (
    <ListPage
      items={tasks}
      isLoaded={isFirstGetData}
      hasFailed={hasFailed}
      onRetry={() => dispatch(getDataUpcoming())}
      guest={{
        title: 'NO_USER_ACTIVITY_UPCOMING_TITLE',
        routeName: RouteName.TabActivity,
        testID: 'upcomingBtnLoginNow',
      }}
      empty={<UpcomingEmpty />}
      renderItem={renderItem}
      testID="scrollUpcoming"
    />
  );
}
