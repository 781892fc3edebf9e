import { getTaskWithTaskId } from '@/api/tasks';
import { useLoaded } from '@/lib/backend/loaded';
import type { Task } from '@/lib/records/task.ts';
import { useTaskSocket } from '@/state/outside/useTaskSocket';

/** The task as it is now; until it is loaded, as the caller knew it. */
export function useTask(taskId: string, given?: Task) {
  const loaded = useLoaded(getTaskWithTaskId, taskId);
  useTaskSocket();
  const isMissing = loaded.data === null || loaded.error?.code === 'TASK_NOT_FOUND';
  return { ...loaded, data: loaded.data ?? given, isMissing };
}
