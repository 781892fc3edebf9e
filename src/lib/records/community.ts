/*
 * Describes the community's records and requests as zod schemas and infers each TypeScript type
 * from its schema, so the run-time check and the compile-time type change together. Small schemas
 * are embedded in larger ones: a medal in a user, a cut-down user in comments and posts, comments
 * in a post. The request schemas are put together from a few shared fragments, which hold the
 * common limits. Constants are evaluated from top to bottom, so a schema has to stand above those
 * that use it, unless it is read in a getter.
 */
import { z } from 'zod';
import { COMMUNITY_SORT_KEY, REPORT_REASON, TAG_POSITION } from '../constants/community.ts';
import { USER_STATUS } from '../constants/services.ts';
import { hashtagSchema } from './campaigns.ts';
import { dateTextSchema, localizedTextSchema } from './common.ts';

/**
 * Any string passes, an empty one too: the check is for presence, not for form.
 */
const id = z.string();
const counter = z.number();

export const medalSchema = z.object({
  _id: id,
  icon: z.string(),
  text: localizedTextSchema,
  description: localizedTextSchema.optional(),
});
export type Medal = z.infer<typeof medalSchema>;

export const communityUserSchema = z.object({
  _id: id,
  name: z.string(),
  avatar: z.string(),
  bio: z.string(),
  /** "INACTIVE" keeps the customer out. */
  status: z.enum(USER_STATUS),
  medalInUse: medalSchema.optional(),
  isVerifiedProfile: z.boolean(),
  isFollowing: z.boolean(),
  numberOfPosts: counter,
  numberOfFollowing: counter,
  numberOfFollowers: counter,
  /** Whose posts the customer does not want to see; on the own record alone. */
  blockUserIds: z.array(id).optional(),
  // A profile has these too.
  rankInfo: z.object({ rankName: z.string() }).optional(),
  /** Pictures. */
  listServiceUsed: z.array(z.string()).optional(),
});
export type CommunityUser = z.infer<typeof communityUserSchema>;

/**
 * Picked from the user's schema, so these four fields follow its changes. Zod drops unknown keys,
 * so a full user record parsed by this comes out with just the four.
 */
const personSchema = communityUserSchema.pick({ _id: true, name: true, avatar: true, isVerifiedProfile: true });

/**
 * A `file:` address, as of a picture still on the device, fails. Posts received and posts sent
 * share this rule.
 */
export const postImageSchema = z.object({
  imageUrl: z.url({ protocol: /^https?$/ }),
  thumbnailUrl: z.url({ protocol: /^https?$/ }),
});
export type PostImage = z.infer<typeof postImageSchema>;

export const postThemeSchema = z.object({ _id: id, themeImageUrl: z.string() });
export type PostTheme = z.infer<typeof postThemeSchema>;

/**
 * Replies are counted here, not nested; `commentsRequestSchema` with a `commentId` asks for them.
 */
export const commentSchema = z.object({
  _id: id,
  content: z.string(),
  userInfo: personSchema,
  mentions: z.array(z.object({ _id: id, name: z.string() })),
  createdAt: dateTextSchema,
  isLiked: z.boolean(),
  numberOfLikes: counter,
  totalReply: counter,
});
export type Comment = z.infer<typeof commentSchema>;

export const newsFeedPostSchema = z.object({
  _id: id,
  content: z.string(),
  images: z.array(postImageSchema).optional(),
  tagInfos: z.array(hashtagSchema).optional(),
  postTheme: postThemeSchema.optional(),
  status: z.enum(['ACTIVE', 'NEED_HELP']),
  userInfo: personSchema.extend({ isFollowing: z.boolean() }),
  isOwner: z.boolean(),
  createdAt: dateTextSchema,
  isLiked: z.boolean(),
  isPinned: z.boolean(),
  isHidden: z.boolean(),
  numberOfLikes: counter,
  numberOfComments: counter,
  numberOfShares: counter,
  /** The post that this one shares; its id alone once it is gone. */
  get shareByPostInfo(): z.ZodOptional<typeof newsFeedPostSchema> {
    // The getter puts off reading the constant until it has been assigned; a plain field would
    // read it during its own initialisation and throw a ReferenceError. The written return type
    // keeps TypeScript from having to infer the type from itself.
    return newsFeedPostSchema.optional();
  },
  sharedByPostId: id.optional(),
  /** How well it fits a search. */
  score: z.number().optional(),
  comments: z.array(commentSchema).optional(),
});
export type NewsFeedPost = z.infer<typeof newsFeedPostSchema>;

/**
 * `from` is all or nothing: if present, it needs both the user's id and the avatar. `navigateTo`,
 * `postId` and `medalId` are independent of each other, so a reader has to check each one before
 * using it.
 */
export const communityNotificationSchema = z.object({
  _id: id,
  createdAt: dateTextSchema,
  isRead: z.boolean(),
  from: z.object({ userId: id, avatar: z.string() }).optional(),
  /** Markdown. */
  message: localizedTextSchema,
  icon: z.string().optional(),
  /** A route's name. */
  navigateTo: z.string().optional(),
  postId: id.optional(),
  medalId: id.optional(),
});
export type CommunityNotification = z.infer<typeof communityNotificationSchema>;

// Questions

const onePost = { postId: id };
/**
 * Required, yet it may be empty. The follow list does not spread this, because there the text can
 * be left out.
 */
const words = { searchText: z.string() };
/**
 * The limit counts UTF-16 units, so one emoji may use up two or more of the 5000. There is no
 * minimum: '' passes, so a post can consist of pictures alone.
 */
const text = z.string().max(5000);

export const tagsRequestSchema = z.object({ displayPosition: z.enum(TAG_POSITION) });
export type TagsRequest = z.infer<typeof tagsRequestSchema>;

export const feedRequestSchema = z.object({
  /** None for posts about everything. */
  tagId: id.optional(),
  sortKey: z.enum(COMMUNITY_SORT_KEY).optional(),
  /** How many posts the app has. */
  skip: z.int().min(0).optional(),
});
export type FeedRequest = z.infer<typeof feedRequestSchema>;

/**
 * Pages go by date here, not by a count as in the feed, so a comment added meanwhile does not
 * shift the next page.
 */
export const commentsRequestSchema = z.object({
  ...onePost,
  /** For the replies to a comment. */
  commentId: id.optional(),
  /** `createdAt` of the last one that the app has. */
  fromDate: dateTextSchema.optional(),
});
export type CommentsRequest = z.infer<typeof commentsRequestSchema>;

/**
 * The schema does not tie `fromDate` or `lastScore` to a `sortKey`; the caller picks the fitting
 * mark.
 */
export const searchPostRequestSchema = z.object({
  ...words,
  sortKey: z.enum(COMMUNITY_SORT_KEY).optional(),
  fromDate: dateTextSchema.optional(),
  lastScore: z.number().optional(),
});
export type SearchPostRequest = z.infer<typeof searchPostRequestSchema>;

export const searchUserRequestSchema = z.object({ ...words, skip: z.int().min(0).optional() });
export type SearchUserRequest = z.infer<typeof searchUserRequestSchema>;

export const profilePostsRequestSchema = z.object({ profileId: id, fromDate: dateTextSchema.optional() });
export type ProfilePostsRequest = z.infer<typeof profilePostsRequestSchema>;

export const followListRequestSchema = z.object({
  targetUserId: id,
  searchText: z.string().optional(),
  skip: z.int().min(0).optional(),
});
export type FollowListRequest = z.infer<typeof followListRequestSchema>;

// Changes

export const createPostRequestSchema = z.object({
  content: text,
  tagIds: z.array(id),
  images: z.array(postImageSchema).max(20).optional(),
  postTheme: postThemeSchema.optional(),
  isNeedHelpPost: z.boolean().optional(),
});
export type CreatePostRequest = z.infer<typeof createPostRequestSchema>;

/**
 * `postTheme` and `isNeedHelpPost` are not picked, so zod drops them if they are sent. `content`
 * and `tagIds` stay required even when only the pictures change, and the limit of 20 pictures
 * carries over.
 */
export const editPostRequestSchema = createPostRequestSchema
  .pick({ content: true, tagIds: true, images: true })
  .extend({ _id: id });
export type EditPostRequest = z.infer<typeof editPostRequestSchema>;

export const remarkRequestSchema = z.object({ ...onePost, content: text });
export type RemarkRequest = z.infer<typeof remarkRequestSchema>;

/**
 * `mentionIds` is required: a reply that mentions nobody sends [].
 */
export const replyRequestSchema = remarkRequestSchema.extend({ commentId: id, mentionIds: z.array(id) });
export type ReplyRequest = z.infer<typeof replyRequestSchema>;

/** What the customer wants, not what to turn round. */
export const likePostRequestSchema = z.object({ ...onePost, isLiked: z.boolean() });
export type LikePostRequest = z.infer<typeof likePostRequestSchema>;

/**
 * Extends the request for a post, so `postId` is needed beside `commentId`.
 */
export const likeCommentRequestSchema = likePostRequestSchema.extend({ commentId: id });
export type LikeCommentRequest = z.infer<typeof likeCommentRequestSchema>;

export const hidePostRequestSchema = z.object({ ...onePost, isHidden: z.boolean() });
export type HidePostRequest = z.infer<typeof hidePostRequestSchema>;

export const blockUserRequestSchema = z.object({ targetUserId: id, isBlocked: z.boolean() });
export type BlockUserRequest = z.infer<typeof blockUserRequestSchema>;

/**
 * Neither id is required by the schema, and both together pass as well, so the caller decides what
 * the report is about.
 */
export const communityReportSchema = z.object({
  postId: id.optional(),
  profileId: id.optional(),
  reason: z.object({ name: z.enum(REPORT_REASON), content: text.optional() }),
});
export type CommunityReport = z.infer<typeof communityReportSchema>;

/**
 * `partial` lets the caller send just the changed fields, but one that is sent still has to meet
 * its limits: `bio` '' passes, `name` '' fails.
 */
export const updateCommunityProfileSchema = z
  .object({ name: z.string().min(1).max(40), bio: z.string().max(400), avatar: z.string(), medalId: id })
  .partial();
export type UpdateCommunityProfile = z.infer<typeof updateCommunityProfileSchema>;
