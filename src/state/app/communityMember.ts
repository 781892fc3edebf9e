import { CommunityAPI } from '@/api/community';
import { type ApiResult, answered, failed } from '@/lib/backend/http';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { getAudience } from '@/lib/globals';
import { currentScreen, go, type TabName } from '@/lib/navigation';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import type { CommunityUser, NewsFeedPost, PostImage, PostTheme } from '@/lib/records/community.ts';
import { AppSelector, isIntroduced, withLoading } from '@/state/app/app';
import { slice } from '@/state/slice';
import { store } from '@/state/store';

// Who the customer is in the community, what they have written there, and the way in.

/** What is being written. Photos have a local address until they are stored. */
export interface Draft {
  content: string;
  images: readonly PostImage[];
  tags: readonly Hashtag[];
  postTheme?: PostTheme;
  isNeedHelpPost?: boolean;
}

/** A post on its way. It stays until it has arrived or the customer gives it up. */
export interface WaitingPost extends Draft {
  id: string;
  createdAt: string;
  isSending: boolean;
  /** What it shares. */
  shared?: NewsFeedPost;
}

interface CommunityState {
  userCommunity: CommunityUser | null;
  /** Chosen in the introduction by whoever has not joined yet. */
  favouriteTags: readonly Hashtag[];
  communitySearchHistory: readonly string[];
  /** The hashtag that the feed is filtered by; empty for posts about everything. */
  feedTagId: string;
  /** By what it is for: "new", or the post that is changed or shared. */
  drafts: Readonly<Record<string, Draft>>;
  posts: readonly WaitingPost[];
}

declare module '@/state/slice' {
  interface RootState {
    community?: CommunityState;
  }
}

export const community = slice(
  'community',
  {
    of: 'customer',
    saved: true,
    // A guest's choice outlives the sign-in.
    fields: { favouriteTags: 'visitor', communitySearchHistory: 'visitor', feedTagId: 'visitor' },
    // What was on its way when the app was closed can be sent again.
    atRest: ({ posts }) => ({ posts: posts.map((post) => ({ ...post, isSending: false })) }),
  },
  { userCommunity: null, favouriteTags: [], communitySearchHistory: [], feedTagId: '', drafts: {}, posts: [] },
  {
    setUserCommunity: 'userCommunity',
    setFavouriteTags: 'favouriteTags',
    setSearchHistory: 'communitySearchHistory',
    setFeedTagId: 'feedTagId',
    setDrafts: 'drafts',
    setPosts: 'posts',
  },
);
const { setUserCommunity, setFavouriteTags } = community.actions;

export const readCommunity = (): CommunityState => community.read(store.getState());

const LEFT = failed(null);

/** Who the customer is there; null for whoever has not joined. */
export async function getMember(): Promise<ApiResult<CommunityUser | null>> {
  const asking = getAudience();
  const result = await CommunityAPI.getUserCommunityAPI();
  if (asking !== getAudience()) return LEFT;
  if (!result.isSuccess && result.error?.code !== 'COMMUNITY_USER_NOT_FOUND') return result;
  const member = (result.isSuccess && result.data) || null;
  if (member && readCommunity().favouriteTags.length > 0) store.dispatch(setFavouriteTags([]));
  store.dispatch(setUserCommunity(member));
  return answered(member);
}

/** Makes the customer a member who likes what was chosen in the introduction. */
export async function joinCommunity(): Promise<ApiResult<CommunityUser | null>> {
  const favouriteTagIds = readCommunity().favouriteTags.map(({ _id }) => _id);
  const joined = await CommunityAPI.insertUserCommunityAPI({ favouriteTagIds });
  // An earlier try may have worked without a response.
  const member = await getMember();
  return joined.isSuccess || (member.isSuccess && member.data) ? member : joined;
}

/** False when the customer has left it before its end. */
const introduce = (): Promise<boolean> =>
  new Promise((resolve) => go('CommunityIntroScreen', { onEndProgress: resolve }));

const isGuest = (): boolean => !AppSelector.isLoggedIn(store.getState());

/** For what a message or a link can open: it leads past the feed, which asks who the customer is. */
export const knowMember = async (): Promise<unknown> => isGuest() || readCommunity().userCommunity || getMember();

/** Whether the feed may open. Whoever comes for the first time is introduced before. */
export async function enterCommunity(from?: TabName): Promise<boolean> {
  if (isGuest()) return isIntroduced('COMMUNITY')(store.getState()) || introduce();
  if (readCommunity().userCommunity) return true;
  // From another tab its own opens at once, and says by its skeleton that something is on the way.
  if (from) go('TabCommunity');
  const member = await (from ? getMember() : withLoading(getMember));
  if (from && currentScreen()?.name !== 'TabCommunity') return false;
  const isLetIn = member.isSuccess ? Boolean(member.data) || (await join()) : await tryAgain(from);
  if (from && !isLetIn) go(from);
  return isLetIn;
}

async function tryAgain(from?: TabName): Promise<boolean> {
  const answer = await ask('ERROR_TRY_AGAIN', { back: 'BTN_BACK', again: 'STATE.TRY_AGAIN' });
  return answer === 'again' && enterCommunity(from);
}

/** Whoever was introduced as a guest has agreed to the terms already. */
async function join(): Promise<boolean> {
  const isNew = !isIntroduced('COMMUNITY')(store.getState()) || readCommunity().favouriteTags.length === 0;
  if (isNew) return introduce();
  const joined = await withLoading(joinCommunity);
  if (!joined.isSuccess) await handleError(joined.error);
  return joined.isSuccess;
}

async function becomeMember(): Promise<boolean> {
  const member = await withLoading(getMember);
  if (member.isSuccess) return Boolean(member.data) || join();
  await handleError(member.error);
  return false;
}

const AFTER_SIGN_IN = 500;

/** Does what only members may do: a guest signs in before, a newcomer is introduced. */
export async function asMember(act: (member: CommunityUser) => unknown): Promise<void> {
  if (isGuest()) {
    const goOn = () => void setTimeout(() => void asMember(act), AFTER_SIGN_IN);
    return ModalHelpers.showLogin({ routeName: 'Home', callBackLoggedIn: goOn });
  }
  if (!readCommunity().userCommunity && !(await becomeMember())) return;
  const { userCommunity } = readCommunity();
  if (userCommunity) await act(userCommunity);
}

declare module '@/lib/navigation' {
  interface RouteParams {
    /** Tells whether the customer has gone to its end. Without it the feed comes next. */
    CommunityIntroScreen: { onEndProgress?: (isDone: boolean) => void } | undefined;
    TabCommunity: { entryPoint?: TrackingScreenNames; defaultTagId?: string } | undefined;
  }
}
