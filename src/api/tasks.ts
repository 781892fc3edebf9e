import { countryFamily, operation, PATHS } from '@/lib/countryFamily';
import type { Task } from '@/lib/records/task.ts';

export const { getTaskUpComming, getLastPostedTaskCleaning } = countryFamily(PATHS.apiAsker, {
  getTaskUpComming: operation<[], Task[]>('get-upcoming-tasks'),
  getLastPostedTaskCleaning: operation<[], Task | null>('get-last-cleaning-task'),
});
