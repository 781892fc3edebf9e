import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { Dish } from '@/lib/records/details.ts';
import type { Task, TaskChangeSet, TaskerFreeTime } from '@/lib/records/task.ts';
import { requestedInChat } from './chat';
import { seenInTask } from './tasks';

/** Moves a booked task. Every service has its own end of the path. `isMoved`: it has become what was wanted. */
export const moveTask = (name: string, change: TaskChangeSet, isMoved: (task: Task) => boolean) =>
  countryFamily(PATHS.updateTask, {
    move: operation<[TaskChangeSet]>(name, { once: ({ taskId }) => seenInTask(taskId, isMoved) }),
  }).move(change);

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
  createUpdateDateTimeRequestAPI: operation<[TaskChangeSet]>('create-update-date-time-request', {
    once: requestedInChat,
  }),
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

/** Nobody is asked alone any more. */
const isForAnybody = ({ forceTasker }: Task): boolean => !forceTasker?.name;

export const {
  updateTaskNote,
  updateDishedHomeCooking,
  chooseDateOption,
  removeForceTasker,
  setDisableActionChatMessage,
} = countryFamily(PATHS.updateTask, {
  updateTaskNote: operation<[change: { taskId: string; newTaskNote: string }]>('update-task-note', {
    once: ({ taskId, newTaskNote }) => seenInTask(taskId, ({ taskNote = '' }) => taskNote === newTaskNote),
  }),
  updateDishedHomeCooking: operation<[taskId: string, dishDetail: Dish[]]>('update-dishes-home-cooking', {
    body: (taskId, dishDetail) => ({ taskId, dishDetail }),
    once: (taskId, dishes) =>
      seenInTask(taskId, ({ cookingDetail }) => {
        const saved = cookingDetail?.dishDetail ?? [];
        return saved.length === dishes.length && dishes.every(({ name }, index) => saved[index]?.name === name);
      }),
  }),
  /** Of the times that a favourite was offered, for anybody. */
  chooseDateOption: operation<[choice: { taskId: string; dateOptionId: string }]>('choose-date-option', {
    once: ({ taskId }) => seenInTask(taskId, isForAnybody),
  }),
  /** Anybody may come. */
  removeForceTasker: operation<[task: { taskId: string }]>('remove-force-tasker', {
    once: ({ taskId }) => seenInTask(taskId, isForAnybody),
  }),
  /** The buttons of a message in the chat have done their work. */
  setDisableActionChatMessage:
    operation<[message: { chatId: string; messageId: string }]>('disable-action-chat-message'),
});
