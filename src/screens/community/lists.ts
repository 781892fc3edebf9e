import { CommunityAPI } from '@/api/community';
import { type Call, changeLoaded, type Leading, markStale, type Paging, pages } from '@/lib/backend/answers';
import { type ApiResult, answered } from '@/lib/backend/http';
import type { COMMUNITY_SORT_KEY } from '@/lib/constants/community.ts';
import type { CommunityUser, NewsFeedPost } from '@/lib/records/community.ts';
import { getMember, knowMember, readCommunity } from '@/state/app/communityMember';
import { kept } from '@/state/kept';

// What the community's screens have loaded, and how a change shows on all of them at once.

export type SortKey = keyof typeof COMMUNITY_SORT_KEY;

const PAGE = 10;

/** Hidden since the app was started. Backends may leave these posts out of further pages. */
export const newlyHidden = new Set<string>();

const isInFeed = ({ _id, userInfo }: NewsFeedPost): boolean =>
  !newlyHidden.has(_id) && !readCommunity().userCommunity?.blockUserIds?.includes(userInfo._id);

/** Posts about everything without a hashtag. */
export const feed = kept(
  'feed',
  pages(
    (skip: number, _size: number, tagId: string | null, sortKey: SortKey) =>
      CommunityAPI.getListNewsFeedsAPI({ skip, sortKey, ...(tagId && { tagId }) }),
    { size: PAGE, after: (shown) => shown.filter(isInFeed).length, untilEmpty: true },
  ),
  null,
  'MOST_RECENT',
);

interface Last {
  fromDate?: string;
  lastScore?: number;
}
export const foundPosts = pages(
  ({ fromDate, lastScore }: Last, _size: number, searchText: string, sortKey: SortKey) =>
    CommunityAPI.searchPostAPI({
      searchText,
      sortKey,
      ...(sortKey === 'MOST_RECENT' ? fromDate && { fromDate } : lastScore !== undefined && { lastScore }),
    }),
  {
    size: PAGE,
    after: (shown) => ({ fromDate: shown.at(-1)?.createdAt, lastScore: shown.at(-1)?.score }),
    untilEmpty: true,
  },
);

export const foundPeople = pages(
  (skip: number, _size: number, searchText: string) => CommunityAPI.searchUserAPI({ searchText, skip }),
  { size: PAGE, after: ({ length }) => length, untilEmpty: true },
);

type From = string | undefined;
const byDate = <Item extends { createdAt: string }>(): Paging<From, Item> => ({
  size: PAGE,
  after: (shown) => shown.at(-1)?.createdAt,
  untilEmpty: true,
});

export const ownPosts = pages(
  (fromDate: From, _size: number, profileId: string) =>
    CommunityAPI.getUserPostsAPI({ profileId, ...(fromDate && { fromDate }) }),
  byDate(),
);
export const sharedPosts = pages(
  (fromDate: From, _size: number, profileId: string) =>
    CommunityAPI.getUserSharedPostsAPI({ profileId, ...(fromDate && { fromDate }) }),
  byDate(),
);

const asked = new Map<string, ReturnType<typeof CommunityAPI.getNewsFeedDetailAPI>>();

/** A post's page wants the post and the first comments at the same moment: one answer has both. */
function askForPost(postId: string) {
  const ask = async () => (await Promise.all([CommunityAPI.getNewsFeedDetailAPI({ postId }), knowMember()]))[0];
  const answer = asked.get(postId) ?? ask().finally(() => asked.delete(postId));
  asked.set(postId, answer);
  return answer;
}

/** To a post, or with a comment's id the replies to that. */
export const comments = pages(async (fromDate: From, _size: number, postId: string, commentId: string | null) => {
  if (fromDate || commentId) {
    return CommunityAPI.getCommentsAPI({ postId, ...(commentId && { commentId }), ...(fromDate && { fromDate }) });
  }
  const result = await askForPost(postId);
  return result.isSuccess ? answered(result.data.comments ?? []) : result;
}, byDate());

export type FollowType = 'following' | 'follower';

async function readFollows(skip: number, targetUserId: string, type: FollowType, searchText: string) {
  const request = { targetUserId, skip, searchText };
  if (type === 'following') {
    const result = await CommunityAPI.getListFollowingAPI(request);
    return result.isSuccess ? answered(result.data.listFollowing ?? []) : result;
  }
  const result = await CommunityAPI.getListFollowersAPI(request);
  return result.isSuccess ? answered(result.data.listFollowers ?? []) : result;
}
export const follows = pages(
  (skip: number, _size: number, targetUserId: string, type: FollowType, searchText: string) =>
    readFollows(skip, targetUserId, type, searchText),
  { size: PAGE, after: ({ length }) => length, untilEmpty: true },
);

export const notices = kept(
  'communityNotices',
  pages((page: number, limit: number) => CommunityAPI.getNotificationsAPI({ page, limit }), 20),
);

/** Null when it is gone. */
export async function getPost(postId: string): Promise<ApiResult<NewsFeedPost | null>> {
  const result = await askForPost(postId);
  return !result.isSuccess && result.error?.code === 'POST_NOT_FOUND' ? answered(null) : result;
}
export async function getProfile(profileId: string): Promise<ApiResult<CommunityUser | null>> {
  const [result] = await Promise.all([CommunityAPI.getUserProfileCommunityAPI({ profileId }), knowMember()]);
  return !result.isSuccess && result.error?.code === 'COMMUNITY_USER_NOT_FOUND' ? answered(null) : result;
}

// --- Changes ----------------------------------------------------------------------------------------------------

/** One list that a change shows in. */
type Place = <Result extends ApiResult>(work: () => Promise<Result>) => () => Promise<Result>;

export const inAnswers =
  <Args extends unknown[], Data>(call: Call<Args, Data>, args: Leading<Args>, change: (data: Data) => Data): Place =>
  (work) =>
  () =>
    changeLoaded(call, args, change, work);

/** Shows at once wherever it is seen, and is taken back should the work fail. */
export const changeAt = <Result extends ApiResult>(places: readonly Place[], work: () => Promise<Result>) =>
  places.reduce((next, place) => place(next), work)();

/** Whatever each is asked for. */
export const POST_LISTS = [feed, foundPosts, ownPosts, sharedPosts] as readonly unknown[] as readonly Call<
  [],
  readonly NewsFeedPost[]
>[];

type PostChange = (post: NewsFeedPost) => NewsFeedPost;

/** Every list of posts, the page of each, and what they share. */
export function inPosts(change: PostChange): Place[] {
  const whole: PostChange = (post) => {
    const { shareByPostInfo: shared } = post;
    return change(shared ? { ...post, shareByPostInfo: change(shared) } : post);
  };
  const all = (posts: readonly NewsFeedPost[]) => posts.map(whole);
  return [...POST_LISTS.map((list) => inAnswers(list, [], all)), inAnswers(getPost, [], (post) => post && whole(post))];
}
export const inPost = (id: string, change: PostChange): Place[] =>
  inPosts((post) => (post._id === id ? change(post) : post));

/**
 * Counts one more than the customer saw in `seen`. A record that was loaded after the backend had counted it stays as it is.
 */
export const addOne =
  <Field extends string>(field: Field, seen: { [Name in Field]: number }) =>
  <Thing extends { [Name in Field]: number }>(thing: Thing): Thing => ({
    ...thing,
    [field]: Math.max(thing[field] || 0, (seen[field] || 0) + 1),
  });

/** Every row and page of a person. */
export function inPerson(id: string, change: (person: CommunityUser) => CommunityUser): Place[] {
  const one = (person: CommunityUser) => (person._id === id ? change(person) : person);
  const all = (people: readonly CommunityUser[]) => people.map(one);
  return [
    inAnswers(foundPeople, [], all),
    inAnswers(follows, [], all),
    inAnswers(getProfile, [], (person) => person && one(person)),
  ];
}

/** Its own page has nothing more to show, and what shares it says so. */
export function afterDeletion(id: string): void {
  changeLoaded(getPost, [id], () => null);
  const without = (post: NewsFeedPost) =>
    post.shareByPostInfo?._id === id ? { ...post, shareByPostInfo: undefined } : post;
  for (const list of POST_LISTS) changeLoaded(list, [], (posts) => posts.map(without));
}

/** The customer's own record counts posts and people, and names who is out of sight. */
export const refreshMember = (): void => void getMember();

export function refreshFeeds(): void {
  markStale(feed);
  markStale(foundPosts);
}
