import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import type { Tasker } from '@/lib/records/task.ts';

/** Taskers whom the customer no longer wants, and what others say of a tasker. */
export const { getBlackListTasker, getSuggestBlackList, addBlackListTasker, removeBlackListTasker, getTaskerReviews } =
  countryFamily(PATHS.userAsker, {
    getBlackListTasker: list<[], Tasker>('get-black-list-tasker'),
    getSuggestBlackList: list<[], Tasker>('get-suggest-black-list'),
    addBlackListTasker: operation<[taskerIds: string[]], unknown>('add-black-list-tasker', {
      body: (taskerIds) => ({ taskerIds }),
    }),
    removeBlackListTasker: operation<[taskerId: string], unknown>('remove-black-list-tasker', {
      body: (taskerId) => ({ taskerId }),
    }),
    getTaskerReviews: operation<[taskerId: string], Partial<Tasker>>('get-tasker-reviews', {
      body: (taskerId) => ({ taskerId }),
    }),
  });
