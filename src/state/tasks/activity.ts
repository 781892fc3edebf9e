import { getDetailSubscriptionSchedule, getTaskSubscription } from '@/api/subscriptions';
import { getTaskUpComming, getTaskWithTaskId } from '@/api/tasks';
import { changeLoaded, markStale } from '@/lib/backend/answers';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { tellNews } from '@/lib/news';
import type { Task, TaskSocketMessage } from '@/lib/records/task.ts';
import type { AppThunk } from '@/state/store';

/** Something may have happened to the customer's plans. */
export function refreshPlans(): void {
  markStale(getTaskSubscription);
  markStale(getDetailSubscriptionSchedule);
}

/** Something may have happened to the customer's tasks, visits of plans among them: those that show are asked for again. */
export function refreshTasks(): void {
  markStale(getTaskUpComming);
  markStale(getTaskWithTaskId);
  refreshPlans();
}

const STILL_UPCOMING: readonly unknown[] = [
  TASK_STATUS.POSTED,
  TASK_STATUS.WAITING_ASKER_CONFIRMATION,
  TASK_STATUS.CONFIRMED,
];

/** How far a task has come; one that is over, furthest. */
function stageOf(status: unknown): number {
  if (status === TASK_STATUS.NEW) return -1;
  return STILL_UPCOMING.includes(status) ? STILL_UPCOMING.indexOf(status) : STILL_UPCOMING.length;
}

const apply = (changes: Partial<Task>) => (task: Task) => ({ ...task, ...changes });

function showTask(taskId: string, isUpcoming: boolean, change: (task: Task) => Task): void {
  changeLoaded(getTaskUpComming, [], (tasks) =>
    tasks.flatMap((task) => {
      const changed = task._id === taskId ? change(task) : task;
      return changed === task || isUpcoming ? changed : [];
    }),
  );
  changeLoaded(getTaskWithTaskId, [taskId], (task) => task && change(task));
  refreshTasks();
}

/** Shows at once what is new on a task's own page. */
export const changeTaskPage = (taskId: string, changes: Partial<Task>): void =>
  changeLoaded(getTaskWithTaskId, [taskId], (task) => task && apply(changes)(task));

/** Shows at once what has become of a task. One that is over leaves the list. */
export const changeTask = (taskId: string, changes: Partial<Task> = {}): void =>
  showTask(taskId, STILL_UPCOMING.includes(changes.status), apply(changes));

const isFor = (userId: string | undefined, message: unknown): message is TaskSocketMessage => {
  const { messageTo, value } = (message ?? {}) as Partial<TaskSocketMessage>;
  return typeof value === 'string' && userId !== undefined && Array.isArray(messageTo) && messageTo.includes(userId);
};

async function tell(before: Task, now: Task): Promise<void> {
  const { newsOf } = await import('./news');
  const words = newsOf(before, now);
  if (words) tellNews('task', now._id, words);
}

/** What the task socket tells. */
export const receiveTaskMessage =
  (message: unknown): AppThunk =>
  (_dispatch, getState) => {
    if (!isFor(getState().app.user?._id, message)) return;
    const { value, data = {} } = message;
    // News may overtake each other: what leads back is shown once the backend says so.
    let news: [before: Task, now: Task] | undefined;
    const change = (task: Task) => {
      if (stageOf(data.status) < stageOf(task.status)) return task;
      news = [task, apply(data)(task)];
      return news[1];
    };
    showTask(value, STILL_UPCOMING.includes(data.status), change);
    if (news) void tell(...news);
  };
