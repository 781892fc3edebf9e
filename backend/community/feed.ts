/*
 * Answers what members read: the feed, single posts, comments, searches, profiles and lists of
 * followers. Each reader picks from the community in memory, cuts out at most ten entries and only
 * then turns them into views for the one who looks. Nothing here changes the community. Further
 * pages are asked for by `skip`, by the time of the last entry or by its score, depending on the
 * reader.
 */
import type {
  CommentsRequest,
  FeedRequest,
  FollowListRequest,
  NewsFeedPost,
  ProfilePostsRequest,
  SearchPostRequest,
  SearchUserRequest,
} from '../../src/lib/records/community.ts';
import { refuse } from '../failures.ts';
import { plain } from '../lists.ts';
import type { Community, Member, Post, Remark } from './state.ts';
import { commentView, followersOf, type Look, memberView, postView } from './views.ts';

const PAGE = 10;

/**
 * Looks through all posts, also those that the customer has hidden or whose author is blocked.
 */
export const findPost = ({ posts }: Community, id: string): Post =>
  posts.find(({ _id }) => _id === id) ?? refuse('POST_NOT_FOUND', { status: 404 });

export const findMember = ({ members }: Community, id: string): Member =>
  members.get(id) ?? refuse('COMMUNITY_USER_NOT_FOUND', { status: 404 });

/**
 * Goes one level deep: comments and their replies, but not replies to replies.
 */
export const findComment = ({ comments }: Post, id: string): Remark =>
  comments.flatMap((comment) => [comment, ...comment.replies]).find(({ _id }) => _id === id) ??
  refuse('COMMENT_NOT_FOUND', { status: 404 });

/** What the customer has not put out of sight. */
const visible = ({ community, me }: Look): Post[] =>
  community.posts.filter(({ _id, authorId }) => !me?.hidden.has(_id) && !me?.blocked.has(authorId));

const show = (look: Look, posts: Post[]) => posts.slice(0, PAGE).map((post) => postView(look, post));

/**
 * Zero leaves two posts as they stand; sorting is stable, so the community's order, the latest
 * first, remains.
 */
const ORDERS = {
  MOST_RECENT: () => 0,
  MOST_RELEVANT: () => 0,
  MOST_LIKED: (a: Post, b: Post) => b.likes.size + b.crowd - a.likes.size - a.crowd,
  MOST_SHARED: (a: Post, b: Post) => b.shares - a.shares,
};

export function readFeed(look: Look, { tagId, sortKey = 'MOST_RECENT', skip = 0 }: FeedRequest): NewsFeedPost[] {
  const posts = visible(look).filter(({ tagIds }) => !tagId || tagIds.includes(tagId));
  // Sorts the copy that filter has made, not the community's own list. Pinned posts come first in
  // every order; the sort key decides only between two that are both pinned or both not.
  posts.sort((a, b) => Number(b.isPinned ?? false) - Number(a.isPinned ?? false) || ORDERS[sortKey](a, b));
  return show(look, posts.slice(skip));
}

/**
 * Strictly older, so the entry whose time is sent as `fromDate` does not come again on the next
 * page.
 */
const older =
  (fromDate?: string) =>
  ({ createdAt }: { createdAt: string }) =>
    !fromDate || Date.parse(createdAt) < Date.parse(fromDate);

export const readPost = (look: Look, postId: string): NewsFeedPost => {
  const post = findPost(look.community, postId);
  return { ...postView(look, post), comments: readComments(look, { postId }) };
};

export function readComments(look: Look, { postId, commentId, fromDate }: CommentsRequest) {
  const post = findPost(look.community, postId);
  const remarks = commentId ? findComment(post, commentId).replies : post.comments;
  return remarks
    .filter(older(fromDate))
    .slice(0, PAGE)
    .map((remark) => commentView(look, remark));
}

/** Every word has to be there; posts that many people like come first. No two score the same. */
export function searchPosts(look: Look, { searchText, sortKey, fromDate, lastScore }: SearchPostRequest) {
  const words = plain(searchText).split(/\s+/).filter(Boolean);
  if (words.length === 0) return [];
  // The place in the list settles ties: with 41 likes in all, the post at index 2 scores 41.9998
  // and the one at index 5 scores 41.9995. Below 10,000 posts this part stays under 1 and cannot
  // outweigh a like. It is taken before the words are compared, so a search for other words gives
  // a post the same score.
  const found = visible(look)
    .map((post, index) => ({ post, score: post.likes.size + post.crowd + 1 - index / 10_000 }))
    .filter(({ post }) => {
      const text = plain(post.content);
      return words.every((word) => text.includes(word));
    });
  if (sortKey === 'MOST_RECENT') return show(look, found.map(({ post }) => post).filter(older(fromDate)));
  return found
    .filter(({ score }) => lastScore === undefined || score < lastScore)
    .sort((a, b) => b.score - a.score)
    .slice(0, PAGE)
    .map(({ post, score }) => ({ ...postView(look, post), score }));
}

const named = (members: Iterable<Member>, text = '') =>
  [...members].filter(({ name, isInactive }) => !isInactive && plain(name).includes(plain(text)));

/**
 * A blank search finds nobody; without this check the empty text would match every name.
 */
export const searchMembers = (look: Look, { searchText, skip = 0 }: SearchUserRequest) =>
  plain(searchText)
    ? named(look.community.members.values(), searchText)
        .slice(skip, skip + PAGE)
        .map((member) => memberView(look, member))
    : [];

export const postsOf = (look: Look, { profileId, fromDate }: ProfilePostsRequest, isShared: boolean) =>
  show(
    look,
    look.community.posts.filter(
      (post) => post.authorId === profileId && Boolean(post.sharedId) === isShared && older(fromDate)(post),
    ),
  );

/** The number is that of all, whatever is searched for. */
export function followList(look: Look, kind: 'Followers' | 'Following', request: FollowListRequest) {
  const { community } = look;
  const { targetUserId, searchText, skip = 0 } = request;
  const target = findMember(community, targetUserId);
  // Ids in `follows` whose member has since been removed are dropped, from the number too.
  // Inactive members do count, though `named` leaves them out of the list.
  const all =
    kind === 'Followers'
      ? followersOf(community, targetUserId)
      : [...target.follows].flatMap((id) => community.members.get(id) ?? []);
  const found = named(all, searchText).slice(skip, skip + PAGE);
  return { [`list${kind}`]: found.map((member) => memberView(look, member)), [`numberOf${kind}`]: all.length };
}
