import type { ServiceName } from '@/lib/constants/services.ts';
import type { OutsideData, Screens } from '@/lib/navigation';
import type { Task, Tasker } from '@/lib/records/task.ts';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** With the task as the caller knows it, or by its id alone. */
    TaskDetail: { taskId: string; dataTask?: Task };
    /** The same page, for a task that is not paid yet. `isPaymentFailed`: the customer has just read so. */
    RepayDetail: { taskId: string; dataTask?: Task; isPaymentFailed?: boolean };
    TaskHistoryDetail: { taskId: string; dataTask?: Task };
    /** With the task where its customer may choose this tasker. */
    TaskerDetail: { tasker: Tasker; dataTask?: Task };
    EditTask: { dataTask: Task };
    UpdateTaskNote: { taskId: string; taskNote: string; serviceName?: ServiceName };
  }
}

const task = {
  load: () => import('./TaskDetail'),
  outside: ({ taskId }: OutsideData) => taskId && { taskId },
};

export const taskDetail: Screens = {
  TaskDetail: task,
  RepayDetail: task,
  TaskHistoryDetail: task,
  TaskerDetail: () => import('./TaskerDetail'),
  EditTask: () => import('./change/EditTask'),
  UpdateTaskNote: () => import('./change/UpdateTaskNote'),
};
