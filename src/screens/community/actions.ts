/*
 * Carries out likes, follows and shares, and opens posts and profiles. The likes and the follow
 * run inside `asMember`, describe their change as a function over answers that are already loaded,
 * and pass it on together with the request. A result that is no success ends in `handleError`.
 * Opening needs no membership and only tracks and navigates.
 */
import { CommunityAPI } from '@/api/community';
import { changeLoaded, markStale } from '@/lib/backend/answers';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { handleError } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import type { Comment, CommunityUser, NewsFeedPost } from '@/lib/records/community.ts';
import type { PostScreen } from '@/lib/reports/table';
import { trackingCommunityClick } from '@/lib/reports/trackers';
import { asMember } from '@/state/app/communityMember';
import { changeAt, comments, follows, getProfile, inAnswers, inPerson, inPost, inPosts } from './lists';

// What a tap on a post, a comment or a person does, wherever it stands.

interface Liked {
  /**
   * Posts and comments both fit this shape, so one function can serve them.
   */
  isLiked: boolean;
  numberOfLikes: number;
}
/** Laid over an answer that knows of it already, it changes nothing. */
const like =
  (isLiked: boolean) =>
  <Thing extends Liked>(thing: Thing): Thing =>
    thing.isLiked === isLiked
      ? thing
      : { ...thing, isLiked, numberOfLikes: Math.max(0, (thing.numberOfLikes || 0) + (isLiked ? 1 : -1)) };

/**
 * The wish comes from the post as it was drawn: not liked with 4 likes asks for liked and 5. A
 * loaded copy that is liked already keeps its number, since `like` compares before it counts.
 */
export const likePost = ({ _id: postId, isLiked: wasLiked }: NewsFeedPost, entryPoint: PostScreen) =>
  asMember(async () => {
    const isLiked = !wasLiked;
    trackingCommunityClick(entryPoint, isLiked ? 'Liked' : 'UnLiked', { postId });
    const send = () => CommunityAPI.likeAndUnLikePostAPI({ postId, isLiked });
    const result = await changeAt(inPost(postId, like(isLiked)), send);
    if (!result.isSuccess) await handleError(result.error);
  });

export const likeComment = (postId: string, { _id: commentId, isLiked: wasLiked }: Comment) =>
  asMember(async () => {
    const isLiked = !wasLiked;
    // Comments are loaded as one list per post, so the change runs over the whole list and hands
    // back the others untouched.
    const change = (all: readonly Comment[]) => all.map((one) => (one._id === commentId ? like(isLiked)(one) : one));
    const send = () => CommunityAPI.likeAndUnLikeCommentAPI({ postId, commentId, isLiked });
    const result = await changeLoaded(comments, [postId], change, send);
    if (!result.isSuccess) await handleError(result.error);
  });

/**
 * A missing number counts as 0 and the result stays at 0 or above: `undefined` and -1 give 0, 3
 * and 1 give 4.
 */
const count = (number: number | undefined, by: number): number => Math.max(0, (number ?? 0) + by);

export const follow = ({ _id: id, isFollowing: wasFollowing }: Pick<CommunityUser, '_id' | 'isFollowing'>) =>
  asMember(async (member) => {
    const isFollowing = !wasFollowing;
    const by = isFollowing ? 1 : -1;
    // Three kinds of places change together: the author on loaded posts, the person with the
    // number of followers, and the member's own profile with the number followed. Posts carry no
    // such number, so setting their flag needs no comparison.
    const places = [
      ...inPosts((post) =>
        post.userInfo._id === id ? { ...post, userInfo: { ...post.userInfo, isFollowing } } : post,
      ),
      ...inPerson(id, (person) =>
        person.isFollowing === isFollowing
          ? person
          : { ...person, isFollowing, numberOfFollowers: count(person.numberOfFollowers, by) },
      ),
      inAnswers(
        getProfile,
        [member._id],
        (own) => own && { ...own, numberOfFollowing: count(own.numberOfFollowing, by) },
      ),
    ];
    const send = isFollowing ? CommunityAPI.followUserAPI : CommunityAPI.unFollowUserAPI;
    const result = await changeAt(places, () => send({ targetUserId: id }));
    if (!result.isSuccess) return handleError(result.error);
    // It may have been loaded after the backend had counted this.
    markStale(getProfile, member._id);
    // Whoever is no longer followed stays in the list until it is next looked at.
    if (isFollowing) markStale(follows, member._id, 'following');
  });

/** The lists of a search have names of their own besides. */
const LISTS = { SearchRelevant: 'MostRelevant', SearchRecent: 'MostRecent' } as const;

export function openPost({ _id }: NewsFeedPost, entryPoint?: PostScreen, isInputCommentFocus?: boolean): void {
  // The two lists of a search report a `tab` as well; the check also narrows `entryPoint` to the
  // keys of `LISTS`.
  if (entryPoint === 'SearchRelevant' || entryPoint === 'SearchRecent') {
    trackingCommunityClick(entryPoint, 'AccessPostDetail', { postId: _id, tab: LISTS[entryPoint] });
  } else if (entryPoint) {
    trackingCommunityClick(entryPoint, 'AccessPostDetail', { postId: _id });
  }
  // Stands outside the branches, so a post opens without an entry point too, just untracked.
  go('NewsFeedDetail', { newsFeedId: _id, entryPoint, isInputCommentFocus });
}

export const openProfile = (profileId: string, entryPoint?: TrackingScreenNames): void => {
  // An empty id opens nothing, rather than a profile page with nobody to load.
  if (profileId) go('UserCommunityProfile', { profileId, entryPoint });
};

/**
 * Sharing a share passes on the post inside it, so shares do not nest: if B shares A, sharing B
 * hands over A.
 */
export const sharePost = (post: NewsFeedPost) =>
  asMember(() => go('CreateNewPostCommunity', { shared: post.shareByPostInfo ?? post }));
