import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import type { Look } from '@/lib/backend/intents';
import { seenIn } from '@/lib/backend/looks';
import type { CancelCount, CancelResult, Task, TodoItem } from '@/lib/records/task.ts';
import { isChoiceDue, isTaskCanceled, isTaskDone, isTaskPosted } from '@/lib/rules/serviceRules';

const OF_TASKS = { keepsCountry: true };

export const {
  getTaskUpComming,
  getHistoryTask,
  getTaskDone,
  getTaskWithTaskId,
  getTaskChecklist,
  getLastPostedTaskCleaning,
  getLastPostedTask,
} = countryFamily(PATHS.apiAsker, {
  getTaskUpComming: list<[], Task>('get-upcoming-tasks', OF_TASKS),
  /** Pages count from 1; one that is not full is the last. */
  getHistoryTask: list<[page: number, limit: number], Task>('get-history-tasks', {
    body: (page, limit) => ({ page, limit }),
    ...OF_TASKS,
  }),
  /** Finished ones that still wait for a rating. */
  getTaskDone: list<[], Task>('get-tasks-to-rate', OF_TASKS),
  getTaskWithTaskId: operation<[taskId: string], Task | null>('get-task-detail', {
    body: (taskId) => ({ taskId }),
    ...OF_TASKS,
  }),
  /** What the taskers have done by now. */
  getTaskChecklist: operation<[task: { taskId: string }], { todoList?: TodoItem[] }>('get-task-checklist'),
  getLastPostedTaskCleaning: operation<[], Task | null>('get-last-cleaning-task', OF_TASKS),
  getLastPostedTask: operation<[serviceId: string], Task | null>('get-last-task', {
    body: (serviceId) => ({ serviceId }),
    ...OF_TASKS,
  }),
});

/** A change of a booking whose answer was lost: the booking shows whether it has arrived. */
export const seenInTask = <Answer>(
  taskId: string,
  toAnswer: (task: Task) => NoInfer<Answer> | boolean | null | undefined,
): Look<Answer> =>
  seenIn(
    () => getTaskWithTaskId(taskId),
    (task) => task && toAnswer(task),
    { changes: taskId },
  );

/** The booking knows the fee. What comes back, the backend tells in a message of its own. */
const asCanceled = ({ status, cancellationFee }: Task): CancelResult | false =>
  isTaskCanceled(status) && { cancelFee: cancellationFee ?? 0 };

export const { checkNumberOfCancel, checkCancelFee, cancelTask, cancelTaskSubscription } = countryFamily(
  PATHS.cancelTask,
  {
    checkNumberOfCancel: operation<[taskId: string], CancelCount>('check-number-of-cancel', {
      body: (taskId) => ({ taskId }),
    }),
    /** What a cancellation for this reason costs, as a page to read. */
    checkCancelFee: operation<[taskId: string, reason: string, language: string], { cancelPolicy: string }>(
      'check-cancel-fee',
      { body: (taskId, reason, language) => ({ taskId, reason, language }) },
    ),
    /** With `isRebooking` another tasker is looked for. */
    cancelTask: operation<[taskId: string, reason: string, isRebooking?: boolean], CancelResult>('cancel-task', {
      body: (taskId, reason, isRebooking) => ({ taskId, reason, isRebooking }),
      once: (taskId, _reason, isRebooking) =>
        seenInTask(taskId, (task) =>
          isRebooking ? isTaskPosted(task.status) && { isChangedToPosted: true } : asCanceled(task),
        ),
    }),
    /** One visit of a subscription. */
    cancelTaskSubscription: operation<[taskId: string, reason: string], CancelResult>('cancel-task-subscription', {
      body: (taskId, reason) => ({ taskId, reason, date: new Date().toISOString() }),
      once: (taskId) => seenInTask(taskId, asCanceled),
    }),
  },
);

export const { chooseTasker, doneTask, changeToPremiumService } = countryFamily(PATHS.updateTask, {
  /** Of those who have accepted. */
  chooseTasker: operation<[taskId: string, taskerId: string], unknown>('choose-tasker', {
    body: (taskId, taskerId) => ({ taskId, taskerId }),
    once: (taskId, taskerId) =>
      seenInTask(taskId, ({ acceptedTasker = [], ...task }) => {
        return !isChoiceDue(task) && acceptedTasker.some((tasker) => tasker.taskerId === taskerId);
      }),
  }),
  /** The customer says that the work is done. */
  doneTask: operation<[task: { taskId: string }]>('done-task', {
    once: ({ taskId }) => seenInTask(taskId, ({ status }) => isTaskDone(status)),
  }),
  /** Or back, with `isPremium` false. */
  changeToPremiumService: operation<[{ taskId: string; isPremium: boolean }], unknown>('change-to-premium-service', {
    once: ({ taskId, isPremium }) => seenInTask(taskId, (task) => Boolean(task.isPremium) === isPremium),
  }),
});
