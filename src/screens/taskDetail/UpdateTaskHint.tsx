/*
 * Picks one line of advice about changing a job's time and shows it as a note. hintOf decides by
 * the next visit, the invoice request and the time left; null means no note.
 */
import '@/state/tasks/texts';
import { Note } from '@/components/blocks/CustomWarning';
import { HOUR_TO_SHOW_NOTE_UPDATE_TASK } from '@/lib/constants/services.ts';
import type { Task } from '@/lib/records/task.ts';
import { getNextVisit } from '@/lib/rules/taskStart';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { isTooLateToChange } from '@/state/tasks/taskTimes';

const HOUR = 3_600_000;

function hintOf(task: Task, now = Date.now()): PlainKey | null {
  const start = Date.parse(getNextVisit(task, now) ?? '');
  // Written as a negation so that NaN, from a job without a next visit, ends here too, along with
  // visits already begun. The order below counts: an invoice request outranks lateness.
  if (!(start > now)) return null;
  if (task.requestVatInfo) return 'CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE';
  if (isTooLateToChange(task, now)) return 'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1';
  const isSoon = now + HOUR_TO_SHOW_NOTE_UPDATE_TASK * HOUR > start;
  return isSoon ? 'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START' : 'UPDATE_TASK.UPDATE_NOTE';
}

/** Whether the time can be changed, and until when. */
export function UpdateTaskHint({ task }: { task: Task }) {
  const { t } = useTranslations();
  const hint = hintOf(task);
  return hint && <Note content={t(hint)} />;
}
