/*
 * Declares which parameters the chat and inbox screens take and how their code is loaded on
 * demand. Where a screen has `outside`, that turns data from outside the app into its parameters.
 */
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import type { InboxNotification as Letter } from '@/lib/inbox';
import type { Screens } from '@/lib/navigation';
import type { ChatMember } from '@/lib/records/chat.ts';
import type { InboxNotification } from '@/lib/records/shell.ts';
import type { Task, Tasker } from '@/lib/records/task.ts';

interface ChatParams {
  taskerInfo?: Tasker;
  /**
   * Only the id is required; whoever opens the chat may know no more of the task.
   */
  task: Pick<Task, '_id'> & Partial<Pick<Task, 'date' | 'address'>> & { serviceName?: ServiceName };
  entryPoint?: TrackingScreenNames;
  /** The chat's own id, from where it is known. */
  listedAs?: string;
}

/**
 * One list serves both as the type and as the check at run time.
 */
const LISTS = ['Tab_Chat', 'Tab_Notification'] as const;
export type MessageList = (typeof LISTS)[number];

declare module '@/lib/navigation' {
  interface RouteParams {
    /** By itself or by the task that it is about. */
    Chat: { chatId: string; taskerInfo?: ChatMember; entryPoint?: TrackingScreenNames } | ChatParams;
    ChatHistory: ChatParams;
    /** The chats, or what the app has to say. */
    Tab_Notification: { screen?: MessageList } | undefined;
    NotificationDetail: { data: InboxNotification };
    AppInboxDetail: { data: Letter };
  }
}

export const chat: Screens = {
  Chat: {
    load: () => import('./Chat'),
    // The chat's own id wins over the task's: { taskId: 'cleaning' } alone becomes { task: { _id:
    // 'cleaning' } }, and without either the result is falsy.
    outside: ({ chatId, taskId }) => (chatId && { chatId }) || (taskId && { task: { _id: taskId } }),
    isPersonal: true,
  },
  ChatHistory: () => import('./ChatHistory'),
  Tab_Notification: {
    load: () => import('./Messages'),
    // An unknown name becomes undefined, so the tab can open without a chosen list.
    outside: ({ screen }) => ({ screen: LISTS.find((list) => list === screen) }),
  },
  NotificationDetail: () => import('./NotificationDetail'),
  AppInboxDetail: () => import('./AppInboxDetail'),
};
