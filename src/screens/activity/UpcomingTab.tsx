/*
 * Lists the bookings still to come and turns on the task socket while there are cards to keep up
 * to date. A press on a card opens the payment screen or the details, depending on whether the
 * booking is unpaid. The empty state leads to the home tab and opens its sheet of services there.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { getTaskUpComming } from '@/api/tasks';
import { SignedIn } from '@/components/blocks/SignedIn';
import { EmptyState } from '@/components/blocks/StatePage';
import { ListPage } from '@/components/loaded/ListPage';
import { hasCard } from '@/components/tasks/cards';
import { TaskCard } from '@/components/tasks/TaskCard';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { useLoaded } from '@/lib/backend/loaded';
import { moreServiceRef } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { refuseDisabled } from '@/state/booking/booking';
import { useTaskSocket } from '@/state/outside/useTaskSocket';
import { useAppDispatch } from '@/state/store';
import { isUnpaid } from '@/state/tasks/task';

function UpcomingEmpty() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const choose = () => {
    go('Tab_Home');
    // The sheet belongs to the home tab, which has to show first.
    setTimeout(() => {
      // refuseDisabled goes first, and the sheet stays shut if it returns true. Without a mounted
      // sheet the optional call does nothing.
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

/**
 * The task travels along with its id, so TaskDetail can draw it before its own record has arrived.
 */
const open = (task: Task) => go(isUnpaid(task) ? 'RepayDetail' : 'TaskDetail', { taskId: task._id, dataTask: task });

function Upcoming() {
  const list = useLoaded(getTaskUpComming);
  const rows = useRef<FlashListRef<Task>>(null);
  // Given to each card, so that a card can bring a row into view by its index. It does nothing
  // until the list is mounted.
  const scrollToIndex = (index: number) =>
    void rows.current?.scrollToIndex({ index, animated: true, viewOffset: -THEME.MARGIN.medium2 });
  const tasks = list.data?.filter(hasCard);
  // Passes false while loading, after a failed first load or when no task has a card.
  useTaskSocket(Boolean(tasks?.length));
  return (
    <ListPage
      {...list}
      data={tasks}
      listRef={rows}
      skeleton={<TaskListSkeleton />}
      empty={<UpcomingEmpty />}
      renderItem={({ item, index }) => (
        <TaskCard task={item} index={index} onPress={open} scrollToIndex={scrollToIndex} />
      )}
      testID="scrollUpcoming"
    />
  );
}

export const UpcomingTab = () => (
  <SignedIn title="NO_USER_ACTIVITY_UPCOMING_TITLE" routeName="Tab_Activity" testID="upcomingBtnLoginNow">
    <Upcoming />
  </SignedIn>
);
