import { getTaskUpComming, getTaskWithTaskId } from '@/api/tasks';
import { changeLoaded, markStale } from '@/lib/backend/answers';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import type { Task, TaskSocketMessage } from '@/lib/records/task.ts';
import type { AppThunk } from '@/state/store';

/** Reloads the customer's subscriptions. */
export const getDataSubscription = (): AppThunk<Promise<void>> => async () => {};

/** Something may have happened to the customer's tasks: those that show are asked for again. */
export function refreshTasks(): void {
  markStale(getTaskUpComming);
  markStale(getTaskWithTaskId);
}

const STILL_UPCOMING: readonly unknown[] = [
  TASK_STATUS.POSTED,
  TASK_STATUS.WAITING_ASKER_CONFIRMATION,
  TASK_STATUS.CONFIRMED,
];

/** Shows at once what is new on a task's own page. */
export const changeTaskPage = (taskId: string, changes: Partial<Task>): void =>
  changeLoaded(getTaskWithTaskId, [taskId], (task) => task && { ...task, ...changes });

/** Shows at once what has become of a task. One that is over leaves the list. */
export function changeTask(taskId: string, changes: Partial<Task> = {}): void {
  const isUpcoming = STILL_UPCOMING.includes(changes.status);
  changeLoaded(getTaskUpComming, [], (tasks) =>
    tasks.flatMap((task) => (task._id !== taskId ? task : isUpcoming ? { ...task, ...changes } : [])),
  );
  changeTaskPage(taskId, changes);
  // News may overtake each other; the backend knows best.
  refreshTasks();
}

const isFor = (userId: string | undefined, message: unknown): message is TaskSocketMessage => {
  const { messageTo, value } = (message ?? {}) as Partial<TaskSocketMessage>;
  return typeof value === 'string' && userId !== undefined && Array.isArray(messageTo) && messageTo.includes(userId);
};

/** What the task socket tells. */
export const receiveTaskMessage =
  (message: unknown): AppThunk =>
  (_dispatch, getState) => {
    if (isFor(getState().app.user?._id, message)) changeTask(message.value, message.data);
  };
