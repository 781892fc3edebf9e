import type { Screens } from '@/lib/navigation';
import type { TaskSchedule } from '@/lib/records/task.ts';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** One of its lists, and a schedule to bring into view. */
    Tab_Activity: { screen?: string; params?: { scheduleId?: string } } | undefined;
    TaskHistory: undefined;
    TaskScheduleUpdate: { schedule?: TaskSchedule; scheduleId?: string };
  }
}

export const activity: Screens = {
  Tab_Activity: () => import('./ActivityTab'),
  TaskHistory: () => import('./TaskHistory'),
  TaskScheduleUpdate: () => import('./ScheduleDetail'),
};
