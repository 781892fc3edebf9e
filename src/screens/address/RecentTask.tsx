/*
 * Loads the last posted task of one service and shows it as a card under a heading, or renders
 * nothing as long as there is no task. Pressing the card opens the task's details and the action
 * on it books the task again; the view-only mode takes both away. Once a task is there, the view
 * is reported to the store and the parent hears of it through onShow.
 */
import { useEffect, useEffectEvent } from 'react';
import { getLastPostedTask } from '@/api/tasks';
import { TaskStatus } from '@/components/blocks/TaskStatus';
import { BlockView } from '@/components/layout/BlockView';
import { JobCard, JobHead } from '@/components/tasks/JobCard';
import { addressLine, dateLine, durationLine } from '@/components/tasks/lines';
import { RebookAction } from '@/components/tasks/TaskActions';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { reportView } from '@/state/booking/serviceClicks';
import { useAppDispatch } from '@/state/store';
import '@/components/tasks/rebookingTexts';

/**
 * These statuses pick the heading that ends in NEW; a task in another status gets the one that
 * ends in OLD.
 */
const RUNNING: readonly Task['status'][] = [
  TASK_STATUS.POSTED,
  TASK_STATUS.CONFIRMED,
  TASK_STATUS.WAITING_ASKER_CONFIRMATION,
];
const LINES = [dateLine, durationLine, addressLine];

interface RecentTaskProps {
  serviceId: string;
  /** The task can neither be opened nor booked again. */
  isViewOnly?: boolean;
  onShow: () => void;
}

/** The customer's last booking of a service, ready to be booked once more. */
export default function RecentTask({ serviceId, isViewOnly = false, onShow }: RecentTaskProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { data: task } = useLoaded(getLastPostedTask, serviceId);
  // The effect below depends on this flag and not on the task, so a fresh task object from a
  // reload does not report the view a second time.
  const isThere = Boolean(task);
  // An effect event reads the current onShow when it runs, so a parent that passes a new function
  // on every render does not set off the effect again.
  const show = useEffectEvent(() => {
    dispatch(reportView('RecentTask'));
    onShow();
  });
  useEffect(() => {
    if (isThere) show();
  }, [isThere]);
  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!task) return null;

  const open = () => go('TaskDetail', { taskId: task._id, dataTask: task });
  const isRunning = RUNNING.includes(task.status);
  return (
    <BlockView gap={THEME.MARGIN.small3} margin={{ top: THEME.MARGIN.large3 }}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} testID="quickPTHeaderTitle">
        {t(isRunning ? 'SV_HC_SCR1_RECENTLY_ITEM_TITLE_NEW' : 'SV_HC_SCR1_RECENTLY_ITEM_TITLE_OLD')}
      </CText>
      <JobCard
        head={<JobHead {...task} status={<TaskStatus status={task.status} />} />}
        lines={LINES.flatMap((write) => write(task, { t, locale, index: 0 }))}
        onPress={isViewOnly ? undefined : open}
        actions={isViewOnly ? null : <RebookAction task={task} entryPoint="RecentTask" testID="rePostTaskBtn" />}
      />
    </BlockView>
  );
}
