import { countryFamily, list, operation, PATHS } from '@/lib/backend/countryFamily';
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

/** A post may wait for days until it is sent. */
const kept = { once: true, key: (_post: unknown, key?: string) => key } as const;

export const CommunityAPI = countryFamily(PATHS.community, {
  /** "COMMUNITY_USER_NOT_FOUND": the customer has not joined yet. */
  getUserCommunityAPI: operation<[], CommunityUser>('get-user'),
  insertUserCommunityAPI: operation<
    [{ favouriteTagIds: readonly string[] }],
    Pick<CommunityUser, '_id' | 'name' | 'avatar'>
  >('insert-user'),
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

  createNewsPostAPI: operation<[CreatePostRequest, key?: string], { postId: string }>('create-post', kept),
  editPostAPI: operation<[EditPostRequest], NewsFeedPost>('edit-post'),
  deletePostAPI: operation<OnePost>('delete-post', { removes: true }),
  sharePostAPI: operation<[RemarkRequest, key?: string], { postId: string }>('share-post', kept),
  likeAndUnLikePostAPI: operation<[LikePostRequest]>('like-and-unlike-post'),
  hideAndUnHidePostAPI: operation<[HidePostRequest]>('hide-and-unhide-post'),
  commentPostAPI: operation<[RemarkRequest], Comment>('comment-post', { once: true }),
  replyCommentAPI: operation<[ReplyRequest], Comment>('reply-comment', { once: true }),
  likeAndUnLikeCommentAPI: operation<[LikeCommentRequest]>('like-and-unlike-comment'),
  reportUserAPI: operation<[CommunityReport]>('insert-user-report', { once: true }),

  followUserAPI: operation<OneUser>('follow-user'),
  unFollowUserAPI: operation<OneUser>('unfollow-user'),
  blockAndUnBlockUserAPI: operation<[BlockUserRequest]>('block-and-unblock-user'),
  getListFollowingAPI: operation<[FollowListRequest], { listFollowing: CommunityUser[]; numberOfFollowing: number }>(
    'get-list-following',
  ),
  getListFollowersAPI: operation<[FollowListRequest], { listFollowers: CommunityUser[]; numberOfFollowers: number }>(
    'get-list-followers',
  ),
  getNotificationsAPI: list<[{ page: number; limit: number }], CommunityNotification>('get-notifications', {
    path: { TH: 'get-notification', ID: 'get-notification' },
  }),
  setIsReadNotificationAPI: operation<[{ notificationId: string }]>('set-notification-as-read'),
});
