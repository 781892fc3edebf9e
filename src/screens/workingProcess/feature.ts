import type { Screens } from '@/lib/navigation';

declare module '@/lib/navigation' {
  interface RouteParams {
    WorkingProcessDeepCleaning: undefined;
    /** Of office cleaning. */
    WorkingProcessDetail: undefined;
  }
}

export const workingProcess: Screens = {
  WorkingProcessDeepCleaning: () => import('./WorkingProcess'),
  WorkingProcessDetail: () => import('./WorkingProcess'),
};
