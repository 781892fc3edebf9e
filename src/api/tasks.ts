import { countryFamily, operation, PATHS } from '@/lib/countryFamily';
import type { Task } from '@/lib/records/task.ts';

export const { getLastPostedTaskCleaning } = countryFamily(PATHS.apiAsker, {
  getLastPostedTaskCleaning: operation<[], Task | null>('get-last-cleaning-task'),
});
