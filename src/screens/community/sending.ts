import { CommunityAPI } from '@/api/community';
import { changeLoaded, markStale } from '@/lib/backend/answers';
import { sayInPassing } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { uploadFile } from '@/lib/photos/uploads';
import type { Comment, CommunityUser, NewsFeedPost, PostImage } from '@/lib/records/community.ts';
import { trackingCommunityClick } from '@/lib/reports/trackers';
import { translate } from '@/lib/translations';
import { sizeOfFile } from '@/platform/photos';
import { randomId } from '@/platform/random/id';
import { community, type Draft, readCommunity, type WaitingPost } from '@/state/app/communityMember';
import { store } from '@/state/store';
import {
  addOne,
  changeAt,
  feed,
  getPost,
  getProfile,
  inPost,
  ownPosts,
  refreshFeeds,
  refreshMember,
  sharedPosts,
} from './lists';

// Posts on their way. Each waits in the slice, so that a broken line or a closed app loses none.

const { setPosts, setDrafts } = community.actions;

const find = (id: string) => readCommunity().posts.find((post) => post.id === id);
const change = (id: string, more: Partial<WaitingPost>) =>
  store.dispatch(setPosts(readCommunity().posts.map((post) => (post.id === id ? { ...post, ...more } : post))));
export const giveUpPost = (id: string): void =>
  void store.dispatch(setPosts(readCommunity().posts.filter((post) => post.id !== id)));

export function setDraft(name: string, draft: Draft | undefined): void {
  const { [name]: _, ...others } = readCommunity().drafts;
  store.dispatch(setDrafts(draft ? { ...others, [name]: draft } : others));
}

const isStored = ({ imageUrl }: PostImage): boolean => /^https?:/.test(imageUrl);

/** Chosen photos are temporary files, and what waits may wait for long. */
async function stillThere(photos: readonly PostImage[]): Promise<PostImage[]> {
  const sizes = await Promise.all(
    photos.map(async (photo) => (isStored(photo) ? 1 : sizeOfFile(photo.imageUrl).catch(() => 0))),
  );
  const found = photos.filter((_, index) => sizes[index]);
  if (found.length < photos.length) ToastHelpers.showError({ message: translate('COMMUNITY.PHOTOS_GONE') });
  return found;
}

/** Before an old draft is gone on with. */
export async function checkDraft(name: string): Promise<void> {
  const { images = [] } = readCommunity().drafts[name] ?? {};
  const found = await stillThere(images);
  const draft = readCommunity().drafts[name];
  if (!draft || found.length === images.length) return;
  const isThere = (photo: PostImage) => found.includes(photo) || !images.includes(photo);
  setDraft(name, { ...draft, images: draft.images.filter(isThere) });
}

/** In their order; null as soon as one can't be stored. Those that are, are told each time. */
export async function storePhotos(
  photos: readonly PostImage[],
  tell?: (photos: readonly PostImage[]) => void,
): Promise<PostImage[] | null> {
  const stored = [...photos];
  for (const [index, photo] of photos.entries()) {
    if (isStored(photo)) continue;
    const file = { uri: photo.imageUrl, name: `community-${randomId()}.jpg`, type: 'image/jpeg' };
    const address = await uploadFile(file, 'community');
    if (!address) return null;
    stored[index] = { imageUrl: address, thumbnailUrl: address };
    tell?.([...stored]);
  }
  return stored;
}

/** As it shows until the backend has it. */
const asPost = (
  { id, createdAt, content, images, tags, postTheme, isNeedHelpPost, shared }: WaitingPost,
  { _id, name, avatar, isVerifiedProfile }: CommunityUser,
): NewsFeedPost => ({
  _id: id,
  content,
  images: [...images],
  tagInfos: [...tags],
  ...(postTheme && { postTheme }),
  status: isNeedHelpPost ? 'NEED_HELP' : 'ACTIVE',
  userInfo: { _id, name, avatar, isVerifiedProfile, isFollowing: false },
  isOwner: true,
  createdAt,
  isLiked: false,
  isPinned: false,
  isHidden: false,
  numberOfLikes: 0,
  numberOfComments: 0,
  numberOfShares: 0,
  ...(shared && { shareByPostInfo: shared, sharedByPostId: shared._id }),
});

type Message = Pick<Comment, 'content' | 'createdAt'> & { userInfo: Pick<CommunityUser, '_id'> };
const CLOCK_TOLERANCE_MS = 60_000;

/**
 * Whether a loaded list contains what the customer is still sending: the backend may store something long before its
 * response arrives. Until then, only author, words and time tell.
 */
export const isSameMessage = (sent: Message, loaded: Message): boolean =>
  sent.userInfo._id === loaded.userInfo._id &&
  sent.content === loaded.content &&
  Date.parse(loaded.createdAt) > Date.parse(sent.createdAt) - CLOCK_TOLERANCE_MS;

const isSamePost = (sent: NewsFeedPost, loaded: NewsFeedPost): boolean => {
  const photosOf = ({ images = [] }: NewsFeedPost) => images.map(({ imageUrl }) => imageUrl).join();
  return (
    isSameMessage(sent, loaded) && photosOf(sent) === photosOf(loaded) && sent.sharedByPostId === loaded.sharedByPostId
  );
};

/** The posts that are on their way or could not be sent, then the loaded ones. */
export function addWaitingPosts(
  loaded: readonly NewsFeedPost[],
  waiting: readonly WaitingPost[],
  me: CommunityUser | null,
): NewsFeedPost[] {
  const shown = waiting.flatMap((one) => {
    const post = me && asPost(one, me);
    return !post || (one.isSending && loaded.some((other) => isSamePost(post, other))) ? [] : [post];
  });
  return [...shown, ...loaded];
}

/** Where it will stand from now on: in the newest posts about everything and about each of its hashtags, and on top of the customer's own. */
function placePost(post: NewsFeedPost): void {
  const add = (posts: readonly NewsFeedPost[]) => [post, ...posts.filter(({ _id }) => _id !== post._id)];
  for (const tagId of [null, ...(post.tagInfos ?? []).map(({ _id }) => _id)]) {
    changeLoaded(feed, [tagId, 'MOST_RECENT'], add);
  }
  changeLoaded(post.shareByPostInfo ? sharedPosts : ownPosts, [post.userInfo._id], add);
  markStale(getProfile, post.userInfo._id);
}

/** For reports. */
export const describePost = ({ content, tags, isNeedHelpPost = false }: Draft, images: readonly PostImage[]) => ({
  isNeedHelpPost,
  content,
  postTag: tags.map(({ text }) => text.en),
  images,
});

export async function sendPost(id: string): Promise<void> {
  const first = find(id);
  const { userCommunity } = readCommunity();
  if (!first || first.isSending || !userCommunity) return;
  change(id, { isSending: true });
  const { content, tags, postTheme, isNeedHelpPost = false, shared } = first;
  const images = await storePhotos(first.images, (stored) => change(id, { images: stored }));
  const tagIds = tags.map(({ _id }) => _id);
  const send = (photos: PostImage[]) =>
    shared
      ? CommunityAPI.sharePostAPI({ postId: shared._id, content }, id)
      : CommunityAPI.createNewsPostAPI({ content, tagIds, images: photos, postTheme, isNeedHelpPost }, id);
  const result = images && (await send(images));
  const sent = find(id);
  // Somebody else is signed in by now.
  if (!sent) return;
  if (!images) {
    const found = await stillThere(sent.images);
    // Without its photos there may be nothing left of it.
    if (!found.length && !content.trim() && !shared) return giveUpPost(id);
    change(id, { isSending: false, images: found });
    if (found.length === sent.images.length) sayInPassing(null, 'CREATE_NEW_POST.FAILED_MESSAGE');
    return;
  }
  if (!result?.isSuccess) {
    change(id, { isSending: false });
    sayInPassing(result?.error, 'CREATE_NEW_POST.FAILED_MESSAGE');
    return;
  }
  if (!shared) trackingCommunityClick('CreatePost', 'CreateNewPost', { additionalInfo: describePost(first, images) });
  const postId = result.data?.postId;
  if (postId) placePost({ ...asPost(sent, userCommunity), _id: postId });
  else {
    // A post without an id can't be opened or liked, so the lists load it from the backend.
    refreshFeeds();
    markStale(sharedPosts, userCommunity._id);
    markStale(getProfile, userCommunity._id);
  }
  giveUpPost(id);
  if (shared) void changeAt(inPost(shared._id, addOne('numberOfShares', shared)), async () => result);
  refreshMember();
  ToastHelpers.showSuccess({ message: translate('CREATE_NEW_POST.SUCCESS_MESSAGE') });
}

/** It is among the waiting ones before its draft goes. */
export function addPost(draft: Draft, shared?: NewsFeedPost): void {
  const id = randomId();
  const post = { ...draft, id, createdAt: new Date().toISOString(), isSending: false, shared };
  store.dispatch(setPosts([post, ...readCommunity().posts]));
  void sendPost(id);
}

/** Shows at once. Should it fail, the post is as it was, and the new words wait in its editor. */
export async function changePost(post: NewsFeedPost, draft: Draft): Promise<void> {
  const { _id } = post;
  const { content, tags, images } = draft;
  const shown = { content, tagInfos: [...tags], images: [...images] };
  let stored: PostImage[] | null = null;
  const send = async () => {
    stored = await storePhotos(images);
    if (!stored) return { status: 'error', isSuccess: false, error: null } as const;
    trackingCommunityClick('EditPost', 'EditPost', { additionalInfo: describePost(draft, stored) });
    return CommunityAPI.editPostAPI({ _id, content, tagIds: tags.map((tag) => tag._id), images: stored });
  };
  const places = inPost(_id, (old) => ({ ...old, ...shown, ...(stored && { images: stored }) }));
  const result = await changeAt(places, send);
  if (result.isSuccess) {
    // The customer may be at the next change already.
    if (readCommunity().drafts[_id] === draft) setDraft(_id, undefined);
    ToastHelpers.showSuccess({ message: translate('EDIT_POST.SUCCESS_MESSAGE') });
    // The backend may have changed something in it.
    markStale(getPost, _id);
    refreshFeeds();
  } else {
    sayInPassing(result.error, 'EDIT_POST.FAILED_MESSAGE');
  }
}
