/*
 * Draws a weekly schedule with the card parts and line writers that serve a single task. The
 * memoised outer component shows a skeleton until the service's row is ready, and the same
 * skeleton again if something in Card suspends. Card gets its writers from useCard and feeds them
 * a task that weeklyTask pieces together from the schedule.
 */
import { memo, Suspense } from 'react';
import { TAB_STATUS } from '@/lib/constants/services.ts';
import type { Task, TaskSchedule } from '@/lib/records/task.ts';
import { useTranslations } from '@/lib/translations';
import { useIsTaskRowReady } from '@/state/booking/services';
import { TaskStatus } from '../blocks/TaskStatus';
import { useCard } from './cards';
import { JobCard, JobHead } from './JobCard';
import { writeDay } from './lines';
import { Person } from './TaskFoot';
import { TaskListSkeleton } from './TaskListSkeleton';

/** What every week holds, read like a task: the job as it was first booked, at the times of the schedule. */
const weeklyTask = (schedule: TaskSchedule): Task => {
  // These fields are taken out of the spread because they are renamed, nested or merged below:
  // scheduleTime, for one, becomes `date`.
  const { _id, service, task, scheduleTime, scheduleDuration, weeklyRepeater, ...others } = schedule;
  // Later entries win, so the schedule overrides the booked task. `address` is named again because
  // here the booked task goes first, and `others` has just laid the schedule's address over it. A
  // schedule without `task` works too, as spreading undefined adds nothing.
  return {
    ...task,
    ...others,
    _id,
    service: { ...service, _id: schedule.serviceId },
    address: task?.address ?? schedule.address,
    date: scheduleTime,
    duration: scheduleDuration,
    weekdays: weeklyRepeater,
  };
};

export interface ScheduleCardProps {
  schedule: TaskSchedule;
  index: number;
  onPress?: (schedule: TaskSchedule) => void;
}

function Card({ schedule, index, onPress }: ScheduleCardProps) {
  const { t, locale } = useTranslations();
  const { description = '', forceAcceptTasker: tasker, task } = schedule;
  const { lines } = useCard(schedule);
  // Taken from the booked task, not from the schedule itself; without that date `createdOn` stays
  // empty.
  const createdOn = task?.createdAt && t('TASK_SCHEDULE.CREATED_ON', { date: writeDay(task.createdAt) });
  return (
    <JobCard
      head={
        <JobHead
          {...schedule}
          second={createdOn}
          status={<TaskStatus status={schedule.status} testID={`taskStatus${index}`} />}
        />
      }
      lines={lines.flatMap((write) => write(weeklyTask(schedule), { t, locale, index, isSchedule: true }))}
      foot={tasker?.name ? <Person person={tasker} /> : null}
      onPress={onPress && (() => onPress(schedule))}
      testIDs={{ area: `task_${index}`, lines: `${TAB_STATUS.TAB_SCHEDULE}${description}` }}
    />
  );
}

export const ScheduleCard = memo(function ScheduleCard(props: ScheduleCardProps) {
  // Card is not mounted before the row is ready, so its call of useCard doesn't run earlier
  // either.
  const isReady = useIsTaskRowReady(props.schedule);
  return <Suspense fallback={<TaskListSkeleton />}>{isReady ? <Card {...props} /> : <TaskListSkeleton />}</Suspense>;
});
