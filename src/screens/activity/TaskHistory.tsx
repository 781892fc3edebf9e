/*
 * Shows past bookings page by page and reports the visit of the screen. The report belongs to the
 * outer screen, so it is sent for guests too, while the list sits inside SignedIn. A press on a
 * card passes just the id to TaskHistoryDetail.
 */
import { useEffect, useEffectEvent } from 'react';
import { getHistoryTask } from '@/api/tasks';
import { SignedIn } from '@/components/blocks/SignedIn';
import { EmptyState } from '@/components/blocks/StatePage';
import { Screen } from '@/components/layout/Screen';
import { ListPage } from '@/components/loaded/ListPage';
import { hasCard } from '@/components/tasks/cards';
import { TaskCard } from '@/components/tasks/TaskCard';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { pages } from '@/lib/backend/answers';
import { usePages } from '@/lib/backend/loaded';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { trackingCleverTapScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/**
 * Made once outside the component, so usePages gets the same function at each render.
 */
const history = pages(getHistoryTask, 10);

const open = (task: Task) => go('TaskHistoryDetail', { taskId: task._id });

function History() {
  const { t } = useTranslations();
  // The whole answer is spread into ListPage; the data after it replaces the rows with those that
  // have a card.
  const list = usePages(history);
  return (
    <ListPage
      {...list}
      data={list.data?.filter(hasCard)}
      skeleton={[<TaskListSkeleton key="first" />, <TaskListSkeleton key="second" />]}
      empty={<EmptyState picture="imgTaskEmpty" message={t('HISTORY_PAGE_NO_HISTORY')} />}
      renderItem={({ item, index }) => <TaskCard isHistoryTask task={item} index={index} onPress={open} />}
      testID="scrollTaskHistory"
    />
  );
}

export default function TaskHistoryScreen() {
  const { t } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  // An effect event reads the user of the latest render without being a dependency. A null user
  // becomes undefined for the tracker.
  const report = useEffectEvent(() =>
    trackingCleverTapScreenView({ user: user ?? undefined, screenName: 'TaskHistory' }),
  );
  // The empty list sends one report per mount; a later change of the user does not send another.
  useEffect(() => report(), []);
  return (
    <Screen title={t('HISTORY')} scroll={false} backgroundColor={THEME.COLOR.white}>
      <SignedIn title="NEW_LOGIN_EMPTY_HISTORY" routeName="TaskHistory" testID="historyBtnLoginNow">
        <History />
      </SignedIn>
    </Screen>
  );
}
