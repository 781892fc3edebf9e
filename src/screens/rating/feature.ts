import type { OutsideData, Screens } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';

declare module '@/lib/navigation' {
  interface RouteParams {
    /** With the stars that are given already. `isAfterWork`: the customer has just said that it is done. */
    Rating: { taskId: string; dataTask?: Task; indexRating?: number; isAfterWork?: boolean };
    UpdateRating: { dataTask: Task };
    RatingSuccess: { indexRating?: number; title?: string };
    DoneTask: { taskId: string };
  }
}

const outside = ({ taskId }: OutsideData) => taskId && { taskId };

export const rating: Screens = {
  Rating: { load: () => import('./Rating'), outside, isPersonal: true, isForm: true },
  UpdateRating: () => import('./UpdateRating'),
  RatingSuccess: () => import('./RatingSuccess'),
  DoneTask: { load: () => import('./DoneTask'), outside, isPersonal: true },
};
