/*
 * Gives navigation the two complaint screens, each imported only when its loader is called, and
 * merges their parameters into RouteParams under the same names.
 */
import type { TypeReport } from '@/lib/constants/feedback.ts';
import type { Screens } from '@/lib/navigation';
import type { Complaint, Task } from '@/lib/records/task.ts';

declare module '@/lib/navigation' {
  interface RouteParams {
    UserComplain: { task: Task; reason: TypeReport };
    ComplaintReport: { task: Task; askerComplaint: Complaint };
  }
}

export const complaint: Screens = {
  UserComplain: () => import('./UserComplain'),
  ComplaintReport: () => import('./ComplaintReport'),
};
