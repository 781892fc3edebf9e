import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import type { CancelCount, CancelResult, Task, TodoItem } from '@/lib/records/task.ts';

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
      once: true,
    }),
    /** One visit of a subscription. */
    cancelTaskSubscription: operation<[taskId: string, reason: string], CancelResult>('cancel-task-subscription', {
      body: (taskId, reason) => ({ taskId, reason, date: new Date().toISOString() }),
      once: true,
    }),
  },
);

export const { chooseTasker, doneTask, changeToPremiumService } = countryFamily(PATHS.updateTask, {
  /** Of those who have accepted. */
  chooseTasker: operation<[taskId: string, taskerId: string], unknown>('choose-tasker', {
    body: (taskId, taskerId) => ({ taskId, taskerId }),
    once: true,
  }),
  /** The customer says that the work is done. */
  doneTask: operation<[task: { taskId: string }]>('done-task', { once: true }),
  /** Or back, with `isPremium` false. */
  changeToPremiumService: operation<[{ taskId: string; isPremium: boolean }], unknown>('change-to-premium-service', {
    once: true,
  }),
});
