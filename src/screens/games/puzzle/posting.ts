/*
 * Solves a challenge with a community post in two steps: write the post, then submit its id. The
 * draft and the id of a written post are kept in the store under game and challenge, so a retry
 * goes straight to the submission. When that fails, the server is asked whether the challenge
 * counts after all and whether the post still exists, and the stored entry is cleared, kept or
 * freed of its id accordingly.
 */
import { CommunityAPI } from '@/api/community';
import { getGameCampaign, submitChallengeQuizAPI } from '@/api/games';
import { sayInPassing } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { getLocaleGlobal } from '@/lib/globals';
import type { PuzzleChallenge } from '@/lib/records/games.ts';
import { translate } from '@/lib/translations';
import { store } from '@/state/store';
import { type ChallengePost, puzzleGame } from './slice';

/**
 * Names the entry in the store and is also handed to createNewsPostAPI, so each try for one
 * challenge passes the same name.
 */
const nameOf = (gameId: string, challengeId: string) => `${gameId} ${challengeId}`;
/**
 * One shared object, so the selector returns the same reference each time nothing is stored.
 */
const EMPTY: ChallengePost = { content: '' };

export const selectPost = (gameId: string, challengeId: string) =>
  puzzleGame.select(({ posts }) => posts[nameOf(gameId, challengeId)] ?? EMPTY);

const read = (gameId: string, id: string) => selectPost(gameId, id)(store.getState());

/**
 * Merges `more` into the entry, or removes the entry when it is null. Passing { postId: undefined
 * } forgets the id and keeps the content.
 */
export function changePost(gameId: string, id: string, more: Partial<ChallengePost> | null): void {
  const name = nameOf(gameId, id);
  const { [name]: before = EMPTY, ...others } = puzzleGame.read(store.getState()).posts;
  store.dispatch(puzzleGame.actions.setPosts(more ? { ...others, [name]: { ...before, ...more } } : others));
}

/** Its answer may have been lost, or the challenge solved on another phone. */
async function isSolved(id: string): Promise<boolean> {
  const game = await getGameCampaign(getLocaleGlobal());
  // A failed request counts as not solved.
  const challenges = game.isSuccess ? game.data?.challenges : undefined;
  return Boolean(challenges?.some(({ _id, status }) => _id === id && status === 'COMPLETED'));
}

/** By the customer, in the community. */
async function isDeleted(postId: string): Promise<boolean> {
  const found = await CommunityAPI.getNewsFeedDetailAPI({ postId });
  // Only POST_NOT_FOUND counts as deleted. After a network failure the id is kept, as forgetting
  // it could lead to a second post.
  return !found.isSuccess && found.error?.code === 'POST_NOT_FOUND';
}

async function post(gameId: string, { _id, postData }: PuzzleChallenge): Promise<string | undefined> {
  const { content, postTheme, postId } = read(gameId, _id);
  if (postId) return postId;
  const tagIds = postData?.tagId ? [postData.tagId] : [];
  const sent = await CommunityAPI.createNewsPostAPI({ content, tagIds, postTheme }, nameOf(gameId, _id));
  if (sent.isSuccess) {
    // Stored before the challenge is submitted, so a failure there cannot cause the post to be
    // written again.
    changePost(gameId, _id, { postId: sent.data.postId });
    return sent.data.postId;
  }
  sayInPassing(sent.error, 'PUZZLE_GAME.NOT_POSTED', 'top');
  return undefined;
}

/** Posts once, however often the challenge is refused. True when it is solved. */
export async function solveByPost(gameId: string, challenge: PuzzleChallenge): Promise<boolean> {
  const { _id: challengeId } = challenge;
  const communityPostId = await post(gameId, challenge);
  if (!communityPostId) return false;
  const result = await submitChallengeQuizAPI({ communityPostId, challengeId, gameCampaignId: gameId });
  // The campaign is fetched only when the submission failed.
  if (result.isSuccess || (await isSolved(challengeId))) {
    changePost(gameId, challengeId, null);
    ToastHelpers.showSuccess({ message: translate('CREATE_NEW_POST.SUCCESS_MESSAGE'), position: 'top' });
    return true;
  }
  const isGone = await isDeleted(communityPostId);
  // Frees the way for a new post with the same content on the next try.
  if (isGone) changePost(gameId, challengeId, { postId: undefined });
  sayInPassing(isGone ? null : result.error, 'PUZZLE_GAME.NOT_COUNTED', 'top');
  return false;
}
