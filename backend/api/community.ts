/*
 * Serves the social part of the app: members, posts, comments, reports, follows and notifications.
 * Most operations are built by read or write, which first turn the question into a view of the
 * community or into a pen, and then hand that to the answer together with the checked body. State
 * lies in the community object and in the member records, which the short handlers here change in
 * place; the longer work is left to the feed, writing and views modules.
 */
import { z } from 'zod';
import {
  blockUserRequestSchema,
  commentsRequestSchema,
  communityReportSchema,
  createPostRequestSchema,
  editPostRequestSchema,
  feedRequestSchema,
  followListRequestSchema,
  hidePostRequestSchema,
  likeCommentRequestSchema,
  likePostRequestSchema,
  profilePostsRequestSchema,
  remarkRequestSchema,
  replyRequestSchema,
  searchPostRequestSchema,
  searchUserRequestSchema,
  tagsRequestSchema,
  updateCommunityProfileSchema,
} from '../../src/lib/records/community.ts';
import { communityOf, join, look, takePen } from '../community/entry.ts';
import {
  findMember,
  findPost,
  followList,
  postsOf,
  readComments,
  readFeed,
  readPost,
  searchMembers,
  searchPosts,
} from '../community/feed.ts';
import { TERMS, tagsOn } from '../community/tables.ts';
import { medalsOf, memberView, postView, profileView } from '../community/views.ts';
import { comment, createPost, deletePost, editPost, follow, like, reply, sharePost } from '../community/writing.ts';
import { findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { page } from '../lists.ts';
import { family, type Operation, operation } from '../operations.ts';

/**
 * Shared by read, write and the operations that are spelled out below, so that the whole family
 * covers the same countries.
 */
const only = ['VN', 'TH', 'ID'] as const;

/** Answers guests too. */
const read = <Body>(body: z.ZodType<Body>, answer: (seen: ReturnType<typeof look>, body: Body) => unknown): Operation =>
  operation({ guest: true, only, body, answer: (question) => answer(look(question), question.body) });

/** Only for those who have joined and may stay. */
const write = <Body>(
  body: z.ZodType<Body>,
  answer: (pen: ReturnType<typeof takePen>, body: Body) => unknown,
): Operation => operation({ only, body, answer: (question) => answer(takePen(question), question.body) });

/**
 * Accepts an object with any keys, so extra fields sent by the app do not make the request fail.
 */
const nothing = z.looseObject({});
const onePost = z.object({ postId: z.string() });
const oneMember = z.object({ targetUserId: z.string() });

/**
 * Sets the state that is asked for instead of toggling it, so sending the same request twice
 * leaves the set as it was after the first.
 */
const put = (set: Set<string>, id: string, isIn: boolean) => {
  if (isIn) set.add(id);
  else set.delete(id);
};

export const community = family('community', {
  // Who is who
  'get-user': operation({
    only,
    // A signed-in customer who has not joined has no member record, so seen.me can be missing;
    // that case is answered with a 404.
    answer(question) {
      const seen = look(question);
      return seen.me ? memberView(seen, seen.me) : refuse('COMMUNITY_USER_NOT_FOUND', { status: 404 });
    },
  }),
  'insert-user': operation({
    only,
    body: z.object({ favouriteTagIds: z.array(z.string()) }),
    // Empty tag ids are dropped before joining: ['a', '', 'b'] becomes ['a', 'b']. Only three
    // fields of the new member are returned, not the whole record with its sets.
    answer({ world, country, customer, body }) {
      const tags = body.favouriteTagIds.filter(Boolean);
      const { _id, name, avatar } = join(communityOf({ world, country }), country, customer.user, tags);
      return { _id, name, avatar };
    },
  }),
  'get-term-conditions': read(nothing, () => TERMS),
  'get-all-tags': read(tagsRequestSchema, (_seen, { displayPosition }) => tagsOn(displayPosition)),
  'update-user-profile': write(updateCommunityProfileSchema, ({ me }, { medalId, ...profile }) => {
    // The medal is checked before anything is assigned, so a refused medal leaves the profile
    // untouched. It is taken out of the body because the member keeps it under another name,
    // medalInUse. Without a medalId the last argument of Object.assign is undefined or an empty
    // string, which adds nothing, and the medal in use stays.
    if (medalId && !me.medals.includes(medalId)) refuse('MEDAL_NOT_FOUND');
    Object.assign(me, profile, medalId && { medalInUse: medalId });
  }),
  'get-owned-medals': write(nothing, ({ me }) => medalsOf(me)),
  'get-profile': read(z.object({ profileId: z.string() }), (seen, { profileId }) =>
    profileView(seen, findMember(seen.community, profileId), findCustomer(seen.world, profileId)),
  ),

  // Posts
  'get-posts': read(feedRequestSchema, readFeed),
  'get-post-detail': read(onePost, (seen, { postId }) => readPost(seen, postId)),
  'get-comments': read(commentsRequestSchema, readComments),
  'search-post': read(searchPostRequestSchema, searchPosts),
  'search-user': read(searchUserRequestSchema, searchMembers),
  'get-user-posts': read(profilePostsRequestSchema, (seen, body) => postsOf(seen, body, false)),
  'get-user-shared-posts': read(profilePostsRequestSchema, (seen, body) => postsOf(seen, body, true)),
  'create-post': write(createPostRequestSchema, createPost),
  'edit-post': write(editPostRequestSchema, (pen, body) => postView(pen, editPost(pen, body))),
  'delete-post': write(onePost, (pen, { postId }) => deletePost(pen, postId)),
  'share-post': write(remarkRequestSchema, sharePost),
  'like-and-unlike-post': write(likePostRequestSchema, (pen, { postId, isLiked }) => like(pen, postId, isLiked)),
  'hide-and-unhide-post': write(hidePostRequestSchema, ({ community: { posts }, me }, { postId, isHidden }) => {
    // An id that matches no post is passed over without an error, which keeps arbitrary ids out of
    // the member's set.
    if (posts.some(({ _id }) => _id === postId)) put(me.hidden, postId, isHidden);
  }),
  'comment-post': write(remarkRequestSchema, comment),
  'reply-comment': write(replyRequestSchema, reply),
  'like-and-unlike-comment': write(likeCommentRequestSchema, (pen, { postId, commentId, isLiked }) =>
    like(pen, postId, isLiked, commentId),
  ),
  'insert-user-report': write(communityReportSchema, (pen, report) => {
    // The results of both lookups are dropped; they are called so that a failure in them stops the
    // report before it is stored. A report with both ids is checked by its post alone.
    if (report.postId) findPost(pen.community, report.postId);
    else findMember(pen.community, report.profileId ?? '');
    // The author is written after the spread, so a field of the same name in the report cannot
    // replace the member who sent it.
    pen.community.reports.push({ ...report, by: pen.me._id });
  }),

  // People
  'follow-user': write(oneMember, (pen, { targetUserId }) => follow(pen, targetUserId, true)),
  'unfollow-user': write(oneMember, (pen, { targetUserId }) => follow(pen, targetUserId, false)),
  'block-and-unblock-user': write(blockUserRequestSchema, ({ me }, { targetUserId, isBlocked }) =>
    put(me.blocked, targetUserId, isBlocked),
  ),
  'get-list-following': read(followListRequestSchema, (seen, body) => followList(seen, 'Following', body)),
  'get-list-followers': read(followListRequestSchema, (seen, body) => followList(seen, 'Followers', body)),
  'get-notifications': operation({
    only,
    path: { TH: 'get-notification', ID: 'get-notification' },
    body: z.looseObject({ page: z.int().min(1).optional(), limit: z.int().min(1).optional() }),
    // This one calls look and not takePen, so a customer who has not joined can ask too.
    answer(question) {
      const { community: seen, me } = look(question);
      // Without a member record the comparison is with undefined, which no notification with an
      // owner matches, so the list comes out empty.
      const own = seen.notifications.filter(({ ownerId }) => ownerId === me?._id);
      // The page is cut after filtering, so page and limit count only the member's own entries.
      // The owner is taken off each entry before it leaves.
      return page(own, question.body).map(({ ownerId: _, ...entry }) => entry);
    },
  }),
  'set-notification-as-read': write(z.object({ notificationId: z.string() }), (pen, { notificationId }) => {
    // Both the id and the owner must match, so a member cannot mark somebody else's notification.
    // If nothing matches, the request still succeeds and changes nothing.
    const entry = pen.community.notifications.find(
      ({ _id, ownerId }) => _id === notificationId && ownerId === pen.me._id,
    );
    if (entry) entry.isRead = true;
  }),
});
