/*
 * Types and registers two lazily imported screens; both need a task id, and QRCode also accepts
 * taskers already known.
 */
import type { Screens } from '@/lib/navigation';
import type { Tasker } from '@/lib/records/task.ts';

declare module '@/lib/navigation' {
  interface RouteParams {
    QRCode: { taskId: string; acceptedTasker?: readonly Tasker[] };
    ListTaskNeedToComplete: { taskId: string };
  }
}

export const visit: Screens = {
  QRCode: () => import('./QRCode'),
  ListTaskNeedToComplete: () => import('./ListTaskNeedToComplete'),
};
