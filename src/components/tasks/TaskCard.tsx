/*
 * Draws one task of a list, upcoming or past, whatever its service. The outer component waits
 * behind a skeleton for the service's row; Card then takes from useCard the line writers and the
 * flags that decide which parts appear. isHistoryTask mutes the payment colours, leaves out the
 * section of related tasks and changes foot and actions. Whether related tasks are unfolded is
 * kept in Card, because the section inside the card and the tab below it both need it.
 */
import { memo, Suspense, useState } from 'react';
import { TAB_STATUS } from '@/lib/constants/services.ts';
import { AnimationHelpers } from '@/lib/device/device';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useIsTaskRowReady } from '@/state/booking/services';
import { hasPaymentFailed, isPaymentCharging } from '@/state/tasks/task';
import { TaskStatus } from '../blocks/TaskStatus';
import { LazyPart } from '../loaded/LazyPart';
import { useCard } from './cards';
import { JobCard, JobHead } from './JobCard';
import { writePast } from './lines';
import { originOf, RelatedTasksSection, RelatedTasksTab } from './RelatedTasks';
import { lastAction, TaskActions } from './TaskActions';
import { TaskFoot } from './TaskFoot';
import { TaskListSkeleton } from './TaskListSkeleton';

export interface TaskCardProps {
  task: Task;
  index: number;
  isHistoryTask?: boolean;
  /** Left out where nothing opens. */
  onPress?: (task: Task) => void;
  /** Brings the card to the top of its list, before it unfolds other visits. */
  scrollToIndex?: (index: number) => void;
}

/** What is wrong with the payment is told before where the task comes from. */
function frameColor(task: Task, marksOrigin: boolean | undefined, isHistoryTask: boolean | undefined) {
  // Failure outranks a pending charge, so a task for which both hold is framed in red. Past tasks
  // skip both checks and can get the colour of their origin at most.
  if (!isHistoryTask && hasPaymentFailed(task)) return THEME.COLOR.red;
  if (!isHistoryTask && (isPaymentCharging(task) || task.isChangedToCashBecauseOfPaymentFailed)) {
    return THEME.COLOR.yellow;
  }
  return marksOrigin ? originOf(task)?.color : undefined;
}

function Card({ task, index, isHistoryTask, onPress, scrollToIndex }: TaskCardProps) {
  const { t, locale } = useTranslations();
  const card = useCard(task);
  const [isOpen, setOpen] = useState(false);
  const { description = '', createdAt } = task;
  // Handed to the section inside the card, which past tasks don't have, so for those `isOpen`
  // stays false. Animation and scroll are asked for before the state changes. The scroll happens
  // on folding as well as on unfolding.
  const toggle = () => {
    AnimationHelpers.runLayoutAnimation();
    scrollToIndex?.(index);
    setOpen(!isOpen);
  };
  // A past task with a last action loses its foot, since TaskActions shows a button for it.
  // `onPress` stays undefined where the list gave none, rather than becoming a function that does
  // nothing.
  const content = (
    <JobCard
      head={
        <JobHead
          {...task}
          second={createdAt && t('TASK_POSTED_AT', { t: writePast(createdAt, locale) })}
          status={
            <TaskStatus
              status={task.status}
              isTaskHaveLeader={card.hasLeader}
              isPaymentShowFailed={!isHistoryTask && hasPaymentFailed(task)}
              testID={`taskStatus${description}`}
            />
          }
        />
      }
      lines={card.lines.flatMap((write) => write(task, { t, locale, index }))}
      foot={
        isHistoryTask && lastAction(task) ? null : <TaskFoot task={task} index={index} isHistoryTask={isHistoryTask} />
      }
      actions={
        <>
          <TaskActions task={task} index={index} isHistoryTask={isHistoryTask} />
          {card.marksOrigin && !isHistoryTask ? (
            <RelatedTasksSection task={task} isOpen={isOpen} onToggle={toggle} onPress={onPress} />
          ) : null}
          {card.below ? <LazyPart load={card.below} failed={null} task={task} isHistory={isHistoryTask} /> : null}
        </>
      }
      borderColor={frameColor(task, card.marksOrigin, isHistoryTask)}
      onPress={onPress && (() => onPress(task))}
      testIDs={{
        frame: `task${index}`,
        area: `task${description}`,
        lines: `${isHistoryTask ? '' : TAB_STATUS.TAB_UPCOMING}${description}`,
      }}
    />
  );
  // The tab stands next to the card and not in it, so it lies outside the coloured frame.
  if (!card.marksOrigin) return content;
  return (
    <>
      {content}
      <RelatedTasksTab task={task} isOpen={isOpen} />
    </>
  );
}

/** One card for every service; what its job says stands in the service's row. */
export const TaskCard = memo(function TaskCard(props: TaskCardProps) {
  // memo compares the props one by one: a list that passes a new onPress on every render draws its
  // cards anew every time.
  const isReady = useIsTaskRowReady(props.task);
  return <Suspense fallback={<TaskListSkeleton />}>{isReady ? <Card {...props} /> : <TaskListSkeleton />}</Suspense>;
});
