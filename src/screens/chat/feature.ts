import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import type { Screens } from '@/lib/navigation';
import type { Task, Tasker } from '@/lib/records/task.ts';

interface ChatParams {
  taskerInfo?: Tasker;
  task: Pick<Task, '_id'> & Partial<Pick<Task, 'date' | 'address'>> & { serviceName?: ServiceName };
  entryPoint?: TrackingScreenNames;
}

declare module '@/lib/navigation' {
  interface RouteParams {
    /** By itself or by the task that it is about. */
    Chat: { chatId: string; entryPoint?: TrackingScreenNames } | ChatParams;
    ChatHistory: ChatParams;
  }
}

export const chat: Screens = {
  Chat: {
    load: () => import('./Chat'),
    outside: ({ chatId, taskId }) => (chatId && { chatId }) || (taskId && { task: { _id: taskId } }),
  },
  ChatHistory: () => import('./ChatHistory'),
};
