import { tell } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { isTooLateToChange } from '@/state/tasks/taskTimes';

/** True, and said, when the tasker is as good as on the way. */
export async function refuseLateChange(task: Task): Promise<boolean> {
  if (!isTooLateToChange(task)) return false;
  const texts = ['UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1', 'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_2'] as const;
  await tell(texts, { title: 'UPDATE_TASK.EXPIRED_UPDATE_TASK', picture: 'imgChange' });
  return true;
}

/** Leads to where day, time and length change. An invoice names the day. */
export async function openChange(dataTask: Task): Promise<void> {
  if (dataTask.requestVatInfo) return tell('CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE');
  if (!(await refuseLateChange(dataTask))) go('EditTask', { dataTask });
}
