/*
 * Carries out what a member does in the community: posting, sharing, liking, commenting and
 * following. Each action takes a `Pen`, checks the request first and then changes the community's
 * own objects in place, so a later view shows the result at once. New posts, shares included, go
 * through `publish`, and new comments and replies through `written`; both start from `begin`.
 * Shares, likes of posts, comments, replies and new follows also call `notice` for the people
 * concerned.
 */
import type {
  CreatePostRequest,
  EditPostRequest,
  RemarkRequest,
  ReplyRequest,
} from '../../src/lib/records/community.ts';
import { refuse } from '../failures.ts';
import { findComment, findPost } from './feed.ts';
import { notice } from './notices.ts';
import type { Member, Post, Remark } from './state.ts';
import { MEDALS } from './tables.ts';
import { commentView, type Look } from './views.ts';

/** A look of somebody who may write. */
export interface Pen extends Look {
  /**
   * Narrows the optional `me` of a look, so the functions below need no check for guests.
   */
  me: Member;
}

/**
 * The set of likes is made anew per call; a shared one would give all posts the same likers.
 */
const begin = ({ world, me }: Pen, kind: string, content: string) => ({
  _id: world.id(kind),
  authorId: me._id,
  content,
  createdAt: world.clock.text(),
  likes: new Set<string>(),
  crowd: 0,
});

/**
 * Puts the newest post first. `more` is spread last, so what the caller gives wins over the empty
 * defaults.
 */
function publish(pen: Pen, content: string, more: Partial<Post>): Post {
  const { community, me } = pen;
  const first = MEDALS[0]?._id ?? '';
  const post: Post = { ...begin(pen, 'post', content), images: [], tagIds: [], shares: 0, comments: [], ...more };
  community.posts.unshift(post);
  // The table's first medal comes with a member's first post, a share included; the check keeps
  // later posts from adding it again.
  if (!me.medals.includes(first)) me.medals.push(first);
  return post;
}

export function createPost(pen: Pen, { content, tagIds, images = [], postTheme, isNeedHelpPost }: CreatePostRequest) {
  // Blank text counts as no words, but pictures alone are enough.
  if (!content.trim() && images.length === 0) refuse('BAD_REQUEST', { message: 'A post needs words or pictures' });
  const post = publish(pen, content, {
    tagIds,
    images,
    ...(postTheme && { themeId: postTheme._id }),
    ...(isNeedHelpPost && { isHelpRequest: true }),
  });
  return { postId: post._id };
}

function findOwnPost({ community, me }: Pen, id: string): Post {
  const post = findPost(community, id);
  return post.authorId === me._id ? post : refuse('USER_PERMISSION_DENIED');
}

export function editPost(pen: Pen, { _id, content, tagIds, images }: EditPostRequest): Post {
  // Changes the stored post itself. Left out, `images` keeps the old pictures; an empty list is
  // truthy and removes them.
  return Object.assign(findOwnPost(pen, _id), { content, tagIds, ...(images && { images }) });
}

/** Those that share it still say that they did. */
export function deletePost(pen: Pen, id: string) {
  const post = findOwnPost(pen, id);
  const { community } = pen;
  community.posts = community.posts.filter((other) => other !== post);
}

export function sharePost(pen: Pen, { postId, content }: RemarkRequest) {
  const { world, community, me } = pen;
  // Whoever shares a share means what it shares.
  const shown = findPost(community, postId);
  // If B shares A and somebody shares B, the new post points to A, and A's count and author get
  // the credit. Shares thus stay one link deep, which is as deep as `postView` shows them.
  const post = shown.sharedId ? findPost(community, shown.sharedId) : shown;
  // Refused before the count, the notice and the new post, so that a failed share leaves no trace.
  if (post.isHelpRequest) refuse('POST_CAN_NOT_SHARE');
  post.shares += 1;
  notice(world, community, post.authorId, 'share', me, post);
  return { postId: publish(pen, content, { sharedId: post._id })._id };
}

/** A wish, not a turn: the second one like it changes nothing. */
export function like({ world, community, me }: Pen, postId: string, isLiked: boolean, commentId?: string) {
  const post = findPost(community, postId);
  const { likes, authorId } = commentId ? findComment(post, commentId) : post;
  // Must run before the like is added, or `has` would be true and nobody would be told. Likes of
  // comments give no notice; a like taken back and given again gives a second one.
  if (isLiked && !likes.has(me._id) && !commentId) notice(world, community, authorId, 'like', me, post);
  if (isLiked) likes.add(me._id);
  else likes.delete(me._id);
}

const written = (pen: Pen, content: string, mentionIds: string[] = []): Remark => {
  if (!content.trim()) refuse('BAD_REQUEST', { message: 'A comment needs words' });
  return { ...begin(pen, 'comment', content), mentionIds, replies: [] };
};

export function comment(pen: Pen, { postId, content }: RemarkRequest) {
  const { world, community, me } = pen;
  const post = findPost(community, postId);
  // Comes before the insertion, so blank words are refused while the post is still unchanged.
  const remark = written(pen, content);
  post.comments.unshift(remark);
  notice(world, community, post.authorId, 'comment', me, post);
  return commentView(pen, remark);
}

export function reply(pen: Pen, { postId, commentId, content, mentionIds }: ReplyRequest) {
  const { world, community, me } = pen;
  const post = findPost(community, postId);
  // Looks among the post's direct comments only, so the id of a reply is not found and replies
  // stay one level deep.
  const parent = post.comments.find(({ _id }) => _id === commentId) ?? refuse('COMMENT_NOT_FOUND', { status: 404 });
  // Mentions of ids that are not members are dropped, not refused.
  const remark = written(
    pen,
    content,
    mentionIds.filter((id) => community.members.has(id)),
  );
  parent.replies.unshift(remark);
  // The set gives one notice to a parent author who is mentioned as well, or to somebody mentioned
  // twice.
  for (const id of new Set([parent.authorId, ...remark.mentionIds])) notice(world, community, id, 'reply', me, post);
  return commentView(pen, remark);
}

export function follow({ world, community, me }: Pen, id: string, isFollowing: boolean) {
  // Following oneself is refused in the same way as following an unknown id.
  if (id === me._id || !community.members.has(id)) refuse('COMMUNITY_USER_NOT_FOUND', { status: 404 });
  // Asked before the id is added, so that repeating a follow does not send another notice.
  if (isFollowing && !me.follows.has(id)) notice(world, community, id, 'follow', me);
  if (isFollowing) me.follows.add(id);
  else me.follows.delete(id);
}
