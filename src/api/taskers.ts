/*
 * Keeps the customer's blocked and favourite taskers, reads reviews and handles the vote for a
 * tasker. Both lists go through `PATHS.userAsker`, the vote through `PATHS.apiAsker`.
 * `getTaskerForVote` has two uses: it gives the taskers to vote from, and `voteTasker` reads it to
 * see whether a vote has arrived.
 */
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { Tasker } from '@/lib/records/task.ts';
import { thanked } from './rewards';

/** Taskers whom the customer no longer wants, and what others say of a tasker. */
export const { getBlackListTasker, getSuggestBlackList, addBlackListTasker, removeBlackListTasker, getTaskerReviews } =
  countryFamily(PATHS.userAsker, {
    getBlackListTasker: list<[], Tasker>('get-black-list-tasker'),
    getSuggestBlackList: list<[], Tasker>('get-suggest-black-list'),
    addBlackListTasker: operation<[taskerIds: string[]], unknown>('add-black-list-tasker', {
      // Adding takes several ids under `taskerIds`, while removing takes a single one under
      // `taskerId`. The favourites below keep the same difference.
      body: (taskerIds) => ({ taskerIds }),
    }),
    removeBlackListTasker: operation<[taskerId: string], unknown>('remove-black-list-tasker', {
      removes: true,
      body: (taskerId) => ({ taskerId }),
    }),
    getTaskerReviews: operation<[taskerId: string], Partial<Tasker>>('get-tasker-reviews', {
      body: (taskerId) => ({ taskerId }),
    }),
  });

/** Whom the customer likes, with their chats, and who else has worked for her. */
export const { getFavouriteTaskers, getSuggestFavouriteTaskers, addFavouriteTaskers, removeFavouriteTasker } =
  countryFamily(PATHS.userAsker, {
    getFavouriteTaskers: list<[], Tasker>('get-favourite-taskers'),
    getSuggestFavouriteTaskers: list<[], Tasker>('get-suggest-favourite-taskers'),
    addFavouriteTaskers: operation<[taskerIds: string[]]>('add-favourite-taskers', {
      body: (taskerIds) => ({ taskerIds }),
    }),
    removeFavouriteTasker: operation<[taskerId: string]>('remove-favourite-tasker', {
      removes: true,
      body: (taskerId) => ({ taskerId }),
    }),
  });

/** A list to vote from, or else the one who has the customer's vote. */
export interface Vote {
  /**
   * Can be null as well as absent, so check it before going through it.
   */
  listFavTasker?: Tasker[] | null;
  /**
   * `voteTasker` compares its `_id` with the tasker voted for.
   */
  taskerVoted?: Tasker;
}

export const { getTaskerForVote } = countryFamily(PATHS.apiAsker, {
  getTaskerForVote: operation<[], Vote>('get-taskers-for-vote', { body: () => ({}) }),
});

export const { voteTasker } = countryFamily(PATHS.apiAsker, {
  voteTasker: operation<[taskerId: string], { reward?: LocalizedText }>('vote-tasker', {
    body: (taskerId) => ({ taskerId }),
    // Only a vote for this very tasker counts: if `taskerVoted` has the id 'a', a vote for 'b' is
    // not seen as arrived. Before any vote the left side is undefined, which equals no id. The
    // gift's title becomes the `reward`, or undefined without a gift.
    once: (taskerId) =>
      thanked(
        getTaskerForVote,
        ({ taskerVoted }) => taskerVoted?._id === taskerId,
        (gift) => ({ reward: gift?.title }),
      ),
  }),
});
