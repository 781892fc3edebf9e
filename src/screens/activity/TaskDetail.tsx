/*
 * Shows one booking, with a button to cancel it while its status allows that. The booking comes
 * from the upcoming list in the store or from useRecord, and until either has it, the copy in the
 * route params fills the screen. The cancel button sits in the footer and reaches the CancelTask
 * dialog through a ref; when that ends, the screen closes.
 */
import { useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { getTaskWithTaskId } from '@/api/tasks';
import { FailedState } from '@/components/blocks/StatePage';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Screen } from '@/components/layout/Screen';
import { CancelTask, type CancelTaskHandle } from '@/components/tasks/CancelTask';
import { TaskCard } from '@/components/tasks/TaskCard';
import { TaskListSkeleton } from '@/components/tasks/TaskListSkeleton';
import { useRecord } from '@/components/tasks/useRecord';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { ActivitySelector } from '@/state/activity';
import { useAppSelector } from '@/state/store';

/**
 * Typed as plain strings so that includes accepts any status of a task, also those that are not in
 * the list.
 */
const CAN_BE_CANCELLED: readonly string[] = [
  TASK_STATUS.NEW,
  TASK_STATUS.POSTED,
  TASK_STATUS.WAITING_ASKER_CONFIRMATION,
  TASK_STATUS.CONFIRMED,
];

export default function TaskDetailScreen() {
  const { t, locale } = useTranslations();
  const { params } = useRoute<ScreenProps<'TaskDetail'>['route']>();
  // The upcoming list hears of every change; what is not in it any more has ended meanwhile.
  const listed = useAppSelector(ActivitySelector.upcoming).data.find(({ _id }) => _id === params.taskId);
  const { item, hasFailed, load } = useRecord(listed, params.taskId, getTaskWithTaskId);
  // The copy from the route spares the skeleton when a card opened the screen. Callers that pass
  // just an id have none, and then see the skeleton or the failure.
  const task = item ?? params.dataTask;
  // Null until the dialog is mounted beside the card, hence the optional call in the button.
  const cancel = useRef<CancelTaskHandle>(null);
  // Falsy without a task too. The same value turns the card into a history card, so button and
  // card agree.
  const canCancel = task && CAN_BE_CANCELLED.includes(task.status);
  return (
    <Screen
      title={getTextWithLocale(task?.service.text, locale)}
      backgroundColor={THEME.BG_COLOR}
      footer={
        canCancel ? (
          <PrimaryButton
            type="outline"
            title={t('FAS_CANCEL_TASK')}
            onPress={() => cancel.current?.open()}
            testID="cancelTask"
          />
        ) : null
      }
    >
      {task ? (
        <>
          <TaskCard task={task} index={0} isHistoryTask={!canCancel} />
          <CancelTask ref={cancel} task={task} onEnd={goBack} />
        </>
      ) : hasFailed ? (
        <FailedState onRetry={load} />
      ) : (
        <TaskListSkeleton />
      )}
    </Screen>
  );
}
