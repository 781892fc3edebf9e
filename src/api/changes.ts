import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { UPDATE_OPERATIONS } from '@/lib/constants/serviceOperations.ts';
import { baseService, type ServiceName } from '@/lib/constants/services.ts';
import type { Dish } from '@/lib/records/details.ts';
import type { TaskChangeSet, TaskerFreeTime } from '@/lib/records/task.ts';

/** Moves a booked task of that service; nothing where it cannot be moved. */
export function getUpdateTaskOperation(service: ServiceName | undefined) {
  const name = service && UPDATE_OPERATIONS[baseService(service)];
  if (!name) return undefined;
  return countryFamily(PATHS.updateTask, { change: operation<[TaskChangeSet]>(name, { once: true }) }).change;
}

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
