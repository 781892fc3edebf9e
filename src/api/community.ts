/*
 * Binds the community endpoints to typed functions and tells, for the requests that create
 * something, how to find out whether one with a lost answer took effect. `calls` holds the plain
 * endpoints; `CommunityAPI` spreads it and adds posting, sharing, commenting and replying. Those
 * four carry a `once` that loads the customer's own posts or remarks through `calls` and picks the
 * one that matches the request. `calls` has to exist before the rest, because the lookups read
 * from it.
 */
import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, answered } from '@/lib/backend/http';
import { canBeSame, newIn } from '@/lib/backend/looks';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import type { LocalizedText } from '@/lib/records/common.ts';
import type {
  BlockUserRequest,
  Comment,
  CommentsRequest,
  CommunityNotification,
  CommunityReport,
  CommunityUser,
  CreatePostRequest,
  EditPostRequest,
  FeedRequest,
  FollowListRequest,
  HidePostRequest,
  LikeCommentRequest,
  LikePostRequest,
  Medal,
  NewsFeedPost,
  PostImage,
  ProfilePostsRequest,
  RemarkRequest,
  ReplyRequest,
  SearchPostRequest,
  SearchUserRequest,
  TagsRequest,
  UpdateCommunityProfile,
} from '@/lib/records/community.ts';

type OnePost = [{ postId: string }];
type OneUser = [{ targetUserId: string }];

/**
 * `getNotificationsAPI` names a singular path for TH and ID, so renaming the default alone leaves
 * those two as they are. The follow lists may be absent from an answer that still has its number,
 * so readers of `listFollowing` and `listFollowers` need a fallback.
 */
const calls = countryFamily(PATHS.community, {
  /** Null, or "COMMUNITY_USER_NOT_FOUND": the customer has not joined yet. */
  getUserCommunityAPI: operation<[], CommunityUser | null>('get-user'),
  insertUserCommunityAPI: operation<[{ favouriteTagIds: readonly string[] }]>('insert-user'),
  /** One entry a paragraph; none: there is nothing to accept. */
  getTermConditionsAPI: list<[], LocalizedText>('get-term-conditions'),
  getAllTagsAPI: list<[TagsRequest], Hashtag>('get-all-tags'),
  updateUserProfileAPI: operation<[UpdateCommunityProfile]>('update-user-profile'),
  getOwnedMedalsAPI: list<[], Medal>('get-owned-medals'),
  getUserProfileCommunityAPI: operation<[{ profileId: string }], CommunityUser>('get-profile'),

  getListNewsFeedsAPI: list<[FeedRequest], NewsFeedPost>('get-posts'),
  getNewsFeedDetailAPI: operation<OnePost, NewsFeedPost>('get-post-detail'),
  /** Of a post, or the replies to one of them. */
  getCommentsAPI: list<[CommentsRequest], Comment>('get-comments'),
  searchPostAPI: list<[SearchPostRequest], NewsFeedPost>('search-post'),
  searchUserAPI: list<[SearchUserRequest], CommunityUser>('search-user'),
  getUserPostsAPI: list<[ProfilePostsRequest], NewsFeedPost>('get-user-posts'),
  getUserSharedPostsAPI: list<[ProfilePostsRequest], NewsFeedPost>('get-user-shared-posts'),

  editPostAPI: operation<[EditPostRequest]>('edit-post'),
  deletePostAPI: operation<OnePost>('delete-post', { removes: true }),
  likeAndUnLikePostAPI: operation<[LikePostRequest]>('like-and-unlike-post'),
  hideAndUnHidePostAPI: operation<[HidePostRequest]>('hide-and-unhide-post'),
  likeAndUnLikeCommentAPI: operation<[LikeCommentRequest]>('like-and-unlike-comment'),
  reportUserAPI: operation<[CommunityReport]>('insert-user-report', { once: 'harmless' }),

  followUserAPI: operation<OneUser>('follow-user'),
  unFollowUserAPI: operation<OneUser>('unfollow-user'),
  blockAndUnBlockUserAPI: operation<[BlockUserRequest]>('block-and-unblock-user'),
  getListFollowingAPI: operation<[FollowListRequest], { listFollowing?: CommunityUser[]; numberOfFollowing: number }>(
    'get-list-following',
  ),
  getListFollowersAPI: operation<[FollowListRequest], { listFollowers?: CommunityUser[]; numberOfFollowers: number }>(
    'get-list-followers',
  ),
  getNotificationsAPI: list<[{ page: number; limit: number }], CommunityNotification>('get-notifications', {
    path: { TH: 'get-notification', ID: 'get-notification' },
  }),
  setIsReadNotificationAPI: operation<[{ notificationId: string }]>('set-notification-as-read'),
});

// What the customer says there is looked for among the newest of its kind, where its answer was lost.

/** Servers may leave out an empty text. */
const hasWords = (said: { content?: string }, content: string): boolean => (said.content ?? '') === content;

/** `load` asks for the customer's own. */
const postedAmong = (
  load: (own: ProfilePostsRequest) => Promise<ApiResult<NewsFeedPost[]>>,
  isWanted: (post: NewsFeedPost) => boolean,
  more?: { needs: 'postId' },
) =>
  newIn<NewsFeedPost, { postId: string }>(
    async () => {
      // Posts are loaded by the profile's `_id`, so the profile has to be known first.
      const own = await calls.getUserCommunityAPI();
      // A failure is handed on, because an empty list here would claim that the customer has no
      // such post.
      if (!own.isSuccess) return own;
      // A customer without a profile cannot have posted, so this is a real answer with no posts
      // and not a failure.
      return own.data ? load({ profileId: own.data._id }) : answered([]);
    },
    (posts) => {
      // The post's `_id` is handed back as `postId`, the shape that creating a post answers with.
      // Without a match the result stays undefined.
      const post = posts.find(isWanted);
      return post && { postId: post._id };
    },
    more,
  );

/** Remarks by the customer: others may say the same. */
async function getOwnRemarks(
  load: () => Promise<ApiResult<readonly Comment[]>>,
): Promise<ApiResult<readonly Comment[]>> {
  // Neither request needs the other's result, so both run at once.
  const [own, remarks] = await Promise.all([calls.getUserCommunityAPI(), load()]);
  if (!own.isSuccess) return own;
  // Either failure ends the lookup; filtering a missing list would look like proof that nothing
  // was said.
  if (!remarks.isSuccess) return remarks;
  return answered(remarks.data.filter(({ userInfo }) => canBeSame(userInfo._id, own.data?._id)));
}

/**
 * Photos match when their number, addresses and order agree, so a, b is not b, a. The count is
 * compared first because `every` is true for an empty list: a post without photos would otherwise
 * match a request with one. A missing list counts as empty on both sides.
 */
const hasPhotos = ({ images = [] }: NewsFeedPost, photos: readonly PostImage[] = []): boolean =>
  images.length === photos.length && images.every(({ imageUrl }, index) => imageUrl === photos[index]?.imageUrl);

/** However its words change until it is sent, a post is the same one. */
const waiting = { waits: true, wish: (_post: unknown, id: string) => id } as const;

export const CommunityAPI = {
  ...calls,
  ...countryFamily(PATHS.community, {
    createNewsPostAPI: operation<[CreatePostRequest, id: string], { postId: string }>('create-post', {
      ...waiting,
      // Words alone are not enough: two posts with photos and no text both have the content ''.
      // The photos tell them apart.
      once: ({ content, images }) =>
        postedAmong(calls.getUserPostsAPI, (post) => hasWords(post, content) && hasPhotos(post, images), {
          needs: 'postId',
        }),
    }),
    /** The response may say no more than that it worked. */
    sharePostAPI: operation<[RemarkRequest, id: string], { postId?: string } | null>('share-post', {
      ...waiting,
      // Shares often have no text, so the original post has to agree as well. Its id is read from
      // `sharedByPostId` or, where that is missing, from `shareByPostInfo`.
      once: ({ postId, content }) =>
        postedAmong(
          calls.getUserSharedPostsAPI,
          (post) => hasWords(post, content) && canBeSame(post.sharedByPostId ?? post.shareByPostInfo?._id, postId),
        ),
    }),
    commentPostAPI: operation<[RemarkRequest], Comment | null>('comment-post', {
      // Comments are read from the post's own details, and only those of the customer are compared
      // by their words.
      once: ({ postId, content }) =>
        newIn(
          () =>
            getOwnRemarks(async () => {
              const post = await calls.getNewsFeedDetailAPI({ postId });
              // A post without a `comments` field has none yet; a failed request stays a failure.
              return post.isSuccess ? answered(post.data.comments ?? []) : post;
            }),
          (comments) => comments.find((one) => hasWords(one, content)),
        ),
    }),
    replyCommentAPI: operation<[ReplyRequest], Comment | null>('reply-comment', {
      // Replies are loaded for this one comment, so the same words under another comment are not
      // mistaken for this reply.
      once: ({ postId, commentId, content }) =>
        newIn(
          () => getOwnRemarks(() => calls.getCommentsAPI({ postId, commentId })),
          (replies) => replies.find((one) => hasWords(one, content)),
        ),
    }),
  }),
};
