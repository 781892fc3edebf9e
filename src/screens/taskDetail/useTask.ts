import { useCallback, useEffect, useState } from 'react';
import { getTaskWithTaskId } from '@/api/tasks';
import { useFreshList } from '@/components/tasks/useFreshList';
import type { Task } from '@/lib/records/task.ts';
import { latest } from '@/lib/tools/latest';
import { useTaskSocket } from '@/state/outside/useTaskSocket';
import { useAppSelector } from '@/state/store';
import { taskSubscribes } from '@/state/tasks/activityLists';

interface TaskState {
  task: Task | null;
  /** The last load has failed: what is in `task` is older. */
  hasFailed: boolean;
  /** There is no such task. */
  isMissing: boolean;
}

/** The task as it is now: loaded when the customer looks at it, and whenever the backend tells that it has changed. */
export function useTask(taskId: string, given?: Task) {
  const [state, setState] = useState<TaskState>({ task: given ?? null, hasFailed: false, isMissing: false });
  const [find] = useState(() => latest(getTaskWithTaskId));
  const load = useCallback(
    () =>
      find(taskId).then((result) => {
        if (!result) return;
        const task = result.isSuccess ? result.data : null;
        const isMissing = result.isSuccess ? !task : result.error?.code === 'TASK_NOT_FOUND';
        setState((before) => ({ task: task ?? before.task, hasFailed: !task, isMissing }));
      }),
    [find, taskId],
  );

  useFreshList(useCallback(() => load, [load]));
  useTaskSocket(true, () => void load());
  const message = useAppSelector(taskSubscribes.select(({ data }) => data));
  const [known] = useState(message);
  useEffect(() => {
    if (message !== known && message?.value === taskId) void load();
  }, [message, known, taskId, load]);

  return { ...state, load };
}
