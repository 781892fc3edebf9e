import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { Dish } from '@/lib/records/details.ts';
import type { TaskChangeSet, TaskerFreeTime } from '@/lib/records/task.ts';

/** Moves a booked task. Every service has its own end of the path. */
export const moveTask = (name: string, change: TaskChangeSet) =>
  countryFamily(PATHS.updateTask, { move: operation<[TaskChangeSet]>(name, { once: true }) }).move(change);

export const {
  checkTaskerConflictTime,
  getExtraMoneyUpdateDateTimeAPI,
  createUpdateDateTimeRequestAPI,
  getTaskerFreeTime,
} = countryFamily(PATHS.updateTask, {
  /** Refused with `TASKER_CONFLICT_TIME` while the accepted tasker is busy. */
  checkTaskerConflictTime: operation<[TaskChangeSet]>('check-tasker-conflict-time'),
  getExtraMoneyUpdateDateTimeAPI: operation<[TaskChangeSet], { extraMoney: number }>(
    'get-update-date-time-extra-money',
  ),
  /** Asks the tasker, who answers in the chat. */
  createUpdateDateTimeRequestAPI: operation<[TaskChangeSet]>('create-update-date-time-request', { once: true }),
  /** Starts that suit a tasker on that day. */
  getTaskerFreeTime: operation<
    [
      question: {
        taskerId: string;
        taskDate: string;
        duration: number;
        timezone: string;
        serviceId: string;
        lat: number;
        lng: number;
      },
    ],
    TaskerFreeTime
  >('get-tasker-free-time'),
});

export const {
  updateTaskNote,
  updateDishedHomeCooking,
  updateBringToToolsAPI,
  chooseDateOption,
  removeForceTasker,
  setDisableActionChatMessage,
} = countryFamily(PATHS.updateTask, {
  updateTaskNote: operation<[change: { taskId: string; newTaskNote: string }]>('update-task-note', { once: true }),
  updateDishedHomeCooking: operation<[taskId: string, dishDetail: Dish[]]>('update-dishes-home-cooking', {
    body: (taskId, dishDetail) => ({ taskId, dishDetail }),
    once: true,
  }),
  updateBringToToolsAPI: operation<[change: { taskId: string; requirements: { type: number }[] }]>(
    'update-bring-tools',
    { once: true },
  ),
  /** Of the times that a favourite was offered, for anybody. */
  chooseDateOption: operation<[choice: { taskId: string; dateOptionId: string }]>('choose-date-option', { once: true }),
  /** Anybody may come. */
  removeForceTasker: operation<[task: { taskId: string }]>('remove-force-tasker', { once: true }),
  /** The buttons of a message in the chat have done their work. */
  setDisableActionChatMessage:
    operation<[message: { chatId: string; messageId: string }]>('disable-action-chat-message'),
});
