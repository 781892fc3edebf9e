/*
 * Declares three screens, the params each accepts and a `load` that imports the screen's code only
 * when it is called.
 */
import type { Screens } from '@/lib/navigation';
import type { TaskSchedule } from '@/lib/records/task.ts';

const LISTS = ['Tab_Upcoming', 'Tab_Schedule', 'Tab_Subscription'] as const;
export type ActivityList = (typeof LISTS)[number];

declare module '@/lib/navigation' {
  interface RouteParams {
    /** One of its lists, and a schedule to bring into view. */
    Tab_Activity: { screen?: ActivityList; params?: { scheduleId?: string } } | undefined;
    TaskHistory: undefined;
    TaskScheduleUpdate: { schedule?: TaskSchedule; scheduleId?: string };
  }
}

export const activity: Screens = {
  Tab_Activity: {
    load: () => import('./ActivityTab'),
    // A name that is not in LISTS becomes undefined instead of being passed on, and `params` is
    // dropped.
    outside: ({ screen }) => ({ screen: LISTS.find((list) => list === screen) }),
  },
  TaskHistory: { load: () => import('./TaskHistory'), outside: true },
  TaskScheduleUpdate: {
    load: () => import('./ScheduleDetail'),
    // Keeps the id alone and never a whole `schedule`; a missing or empty id gives a falsy value
    // instead of an object.
    outside: ({ scheduleId }) => scheduleId && { scheduleId },
    isPersonal: true,
  },
};
