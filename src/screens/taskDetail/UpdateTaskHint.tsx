import '@/state/tasks/texts';
import { useState } from 'react';
import { Note } from '@/components/blocks/CustomWarning';
import { HOUR_TO_SHOW_NOTE_UPDATE_TASK } from '@/lib/constants/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { useTranslations } from '@/lib/translations';
import { isTooLateToChange } from '@/state/tasks/taskTimes';

const HOUR = 3_600_000;

/** Until when the time can be changed. */
export function UpdateTaskHint({ task }: { task: Task }) {
  const { t } = useTranslations();
  const [now] = useState(Date.now);
  const start = Date.parse(task.date);
  if (start <= now) return null;
  const isSoon = now + HOUR_TO_SHOW_NOTE_UPDATE_TASK * HOUR > start;
  const open = isSoon ? 'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START' : 'UPDATE_TASK.UPDATE_NOTE';
  return <Note content={t(isTooLateToChange(task, now) ? 'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1' : open)} />;
}
