import { useState } from 'react';
import { Note } from '@/components/blocks/CustomWarning';
import { HOUR_TO_SHOW_NOTE_UPDATE_TASK } from '@/lib/constants/services.ts';
import { useTranslations } from '@/lib/translations';

const HOUR = 3_600_000;

/** Until when the time can be changed. */
export function UpdateTaskHint({ taskDate }: { taskDate: string }) {
  const { t } = useTranslations();
  const [now] = useState(Date.now);
  const isSoon = now + HOUR_TO_SHOW_NOTE_UPDATE_TASK * HOUR > Date.parse(taskDate);
  return <Note content={t(isSoon ? 'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START' : 'UPDATE_TASK.UPDATE_NOTE')} />;
}
