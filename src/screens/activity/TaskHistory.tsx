import type { ListRenderItem } from '@shopify/flash-list';
import { useCallback, useEffect, useEffectEvent, useMemo } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { Screen } from '@/components/layout/Screen';
import { hasCard } from '@/components/tasks/cards';
import { ListPage } from '@/components/tasks/ListPage';
import { TaskCard } from '@/components/tasks/TaskCard';
import { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { RouteName } from '@/lib/constants/routes.ts';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { trackingCleverTapScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ActivitySelector, getListTaskHistory, resetTaskHistory } from '@/state/tasks/activity';

const open = (task: Task) => go('TaskHistoryDetail', { taskId: task._id });

export default function TaskHistoryScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const { listTaskHistory, isLoading, isGetAllData, hasFailed } = useAppSelector(ActivitySelector.history);
  const tasks = useMemo(() => listTaskHistory.filter(hasCard), [listTaskHistory]);
  const userId = user?._id;

  const report = useEffectEvent(() =>
    trackingCleverTapScreenView({ user: user ?? undefined, screenName: TrackingScreenNames.TaskHistory }),
  );
  useEffect(() => report(), []);
  useEffect(() => {
    if (userId) void dispatch(getListTaskHistory());
    return () => {
      dispatch(resetTaskHistory());
    };
  }, [userId, dispatch]);

  const renderItem: ListRenderItem<Task> = useCallback(
    ({ item, index }) => <TaskCard isHistoryTask task={item} index={index} onPress={open} />,
    [],
  );
  const loadMore = () => dispatch(getListTaskHistory());
  return (
    <Screen title={t('HISTORY')} scroll={false} backgroundColor={THEME.COLOR.white}>
      <ListPage
        items={tasks}
        isLoaded={!isLoading}
        hasFailed={hasFailed}
        onRetry={loadMore}
        guest={{ title: 'NEW_LOGIN_EMPTY_HISTORY', routeName: RouteName.TaskHistory, testID: 'historyBtnLoginNow' }}
        empty={<EmptyState picture="imgTaskEmpty" message={t('HISTORY_PAGE_NO_HISTORY')} />}
        renderItem={renderItem}
        isLoadingMore={isLoading && !isGetAllData}
        // After a failure the customer says when to try again.
        onEndReached={hasFailed ? () => {} : loadMore}
        skeletons={2}
        testID="scrollTaskHistory"
      />
    </Screen>
  );
}
