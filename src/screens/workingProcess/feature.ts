/*
 * Declares three routes without params and loads the same screen for each, which tells them apart
 * by the route's name.
 */
import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    HousekeepingWorkingProcess: undefined;
    WorkingProcessDeepCleaning: undefined;
    /** Of office cleaning. */
    WorkingProcessDetail: undefined;
  }
}

export const workingProcess: Screens = {
  HousekeepingWorkingProcess: () => import('./WorkingProcess'),
  WorkingProcessDeepCleaning: () => import('./WorkingProcess'),
  WorkingProcessDetail: () => import('./WorkingProcess'),
};
