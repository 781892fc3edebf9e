import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { Screens } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** `payload`: the job to be booked once more. */
    QuickPostTask: { payload: Task; entryPoint?: TrackingScreenNames };
    /** Day and hour in the zone of the job's city. */
    QuickPostTaskChangeDateTime: { dateTime: string; timezone: string; callback: (dateTime: string) => unknown };
  }
}

export const rebooking: Screens = {
  QuickPostTask: () => import('./QuickPostTask'),
  QuickPostTaskChangeDateTime: () => import('./ChangeDateTime'),
};
