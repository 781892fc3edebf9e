/*
 * Drives the community screens and the functions for sending against a pretended backend. Requests
 * reach the mocked `fetchAPI`, which notes them in `calls` and finds a reply in `answers` by the
 * last part of the path. Tests replace single replies, then look at the screen, the store or the
 * noted calls. A reply may be a promise that the test settles itself, which makes the time between
 * request and response visible. The store outlives a single test, so `beforeEach` sets the member
 * and the replies again.
 */
import '@/components/community/texts';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { markStale } from '@/lib/backend/answers';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { ScreenProps } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import type { Comment, CommunityUser, NewsFeedPost } from '@/lib/records/community.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { pickPhotos } from '@/platform/photos';
import { app, markIntroduced } from '@/state/app/app';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { community, enterCommunity, joinCommunity, readCommunity } from '@/state/app/communityMember';
import { store } from '@/state/store';
import Feed from './Feed';
import { comments, feed, getPost, notices } from './lists';
import Notices from './Notices';
import PostEditor from './PostEditor';
import PostPage from './PostPage';
import Profile from './Profile';
import { addPost, changePost, sendPost, setDraft } from './sending';
import { boldParts, getPostingTime, shorten } from './words';

/** By their milliseconds; all others are short. */
const mockPauses: Record<number, Promise<void> | undefined> = {};
// Pauses last a tenth, and 30 milliseconds at most: 50 becomes 5, 500 becomes 30. An entry in
// `mockPauses` replaces the pause of that length with a promise the test ends itself. Jest lifts
// this call above the imports and lets the factory use outer variables whose names begin with
// `mock`, so that name has to keep its beginning.
jest.mock('@/lib/tools/textHelpers', () => {
  const actual = jest.requireActual('@/lib/tools/textHelpers');
  return { ...actual, sleep: (time: number) => mockPauses[time] ?? actual.sleep(Math.min(time, 300) / 10) };
});
// Only the request itself is replaced; `answered` and `failed` stay real, so replies have the form
// the code under test expects.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/platform/photos', () => ({
  pickPhotos: jest.fn(),
  // A path with "gone" in it has size 0, which plays a file that no longer exists.
  sizeOfFile: async (uri: string) => (uri.includes('gone') ? 0 : 1),
}));

/**
 * Mai is the signed-in member in these tests, and Lan the author of posts unless a test says
 * otherwise.
 */
const mai = { _id: 'mai', name: 'Mai', avatar: '', bio: '', status: 'ACTIVE', isFollowing: false } as CommunityUser;
const lan = { _id: 'lan', name: 'Lan', avatar: '', isVerifiedProfile: false, isFollowing: false };
/**
 * `more` is laid on last, so a test names only the fields it is about.
 */
const post = (id: string, more: Partial<NewsFeedPost> = {}): NewsFeedPost => ({
  _id: id,
  content: `Words of ${id}`,
  status: 'ACTIVE',
  userInfo: lan,
  isOwner: false,
  createdAt: '2026-01-01T00:00:00Z',
  isLiked: false,
  isPinned: false,
  isHidden: false,
  numberOfLikes: 0,
  numberOfComments: 0,
  numberOfShares: 0,
  ...more,
});

type Answer = (body: Record<string, unknown>, headers?: Record<string, string>) => unknown;
/** By the end of the path; a failure as it is, anything else as data. */
let answers: Record<string, Answer> = {};
/**
 * In the order of the requests. `key` is the idempotency key from the headers, by which repeated
 * attempts can be recognised as the same one.
 */
const calls: { name: string; body: Record<string, unknown>; key?: string }[] = [];

beforeEach(() => {
  calls.length = 0;
  // A new object each time, so replies that a test replaced do not reach the next. `get-posts` has
  // one page: anything but a `skip` of 0 or none gives an empty list, which ends the paging.
  answers = {
    'get-user': () => mai,
    'get-all-tags': () => [],
    'get-notifications': () => [],
    'get-posts': ({ skip }) => (skip ? [] : [post('first'), post('second')]),
  };
  jest.mocked(fetchAPI).mockImplementation(async (path, params, _method, headers) => {
    const name = path?.split('/').at(-1) ?? '';
    const body = (params ?? {}) as Record<string, unknown>;
    // Noted before the reply is awaited, so a request that is still held open already counts in
    // `sent`.
    calls.push({ name, body, key: (headers as Record<string, string> | undefined)?.['Idempotency-Key'] });
    // A path without an entry gives `undefined`, which becomes a success with `null` below. A test
    // therefore only has to list the replies it cares about.
    const answer = await answers[name]?.(body);
    // A value with `isSuccess` is taken as a finished result, which is how failures get through;
    // other values are wrapped as a success.
    const isResult = typeof answer === 'object' && answer !== null && 'isSuccess' in answer;
    return (isResult ? answer : answered(answer ?? null)) as ApiResult<never>;
  });
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: 'mai', isoCode: 'VN' });
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai', userToken: 't', token: 't' } });
  store.dispatch(app.actions.updateUser({ _id: 'mai', name: 'Mai' } as User));
  // Mai starts out as a member. Tests about joining set this to `null` first.
  store.dispatch(community.actions.setUserCommunity(mai));
});

const unreachable = failed({ code: 'NETWORK_REQUEST_FAILED' });
const sent = (name: string) => calls.filter((call) => call.name === name);

test('whoever was introduced as a guest is a member after the sign-in; whoever left before its end is not', async () => {
  // Starts empty and is filled by `insert-user`, so the pretended backend knows the member only
  // after the joining.
  let member: CommunityUser | null = null;
  answers['get-user'] = () => member;
  answers['insert-user'] = () => {
    member = mai;
  };
  store.dispatch(community.actions.setUserCommunity(null));
  store.dispatch(community.actions.setFavouriteTags([{ _id: 'homes' } as Hashtag]));
  // Not awaited, as this is the attempt that comes before the introduction has ended. The short
  // pause gives it time to send something, and nothing may have been sent.
  void enterCommunity();
  await sleep(50);
  expect(sent('insert-user')).toEqual([]);
  store.dispatch(markIntroduced('COMMUNITY'));
  expect(await enterCommunity()).toBe(true);
  // The hashtag chosen as a guest has to arrive with the joining.
  expect(sent('insert-user')).toMatchObject([{ body: { favouriteTagIds: ['homes'] } }]);
});

test('customers who became members without a response are let in by the next try', async () => {
  // The joining is refused because the member exists, while `get-user` still returns Mai. So the
  // refusal has to end as a success with her record in the store.
  answers['insert-user'] = () => failed({ code: 'USER_EXISTS' });
  store.dispatch(community.actions.setUserCommunity(null));
  expect(await joinCommunity()).toMatchObject({ isSuccess: true });
  expect(readCommunity().userCommunity?._id).toBe('mai');
});

test('a share is sent once, also when the response is only that it worked', async () => {
  // A success without a `postId`. Were it taken for a failure, the share would stay among the
  // waiting posts or be sent a second time.
  answers['share-post'] = () => null;
  addPost({ content: '', images: [], tags: [] }, post('first'));
  await waitFor(() => expect(readCommunity().posts).toEqual([]));
  expect(sent('share-post')).toHaveLength(1);
});

test('two posts written while the line is cut wait beside each other, and each arrives once', async () => {
  answers['create-post'] = () => unreachable;
  addPost({ content: 'One', images: [], tags: [] });
  addPost({ content: 'Two', images: [], tags: [] });
  // Two entries with `isSending` false mean that both attempts have ended and both posts are kept,
  // the second not replacing the first.
  await waitFor(() => expect(readCommunity().posts.map(({ isSending }) => isSending)).toEqual([false, false]));
  const keys = sent('create-post').map(({ key }) => key);
  // Two posts need two keys; with a common one, a backend that goes by the key could take the
  // second for a repetition of the first.
  expect(new Set(keys).size).toBe(2);

  answers['create-post'] = ({ content }) => ({ postId: `id of ${content}` });
  const waiting = readCommunity().posts;
  // Each id is sent twice at the same moment. The keys compared below number two, not four, so the
  // second call for a post must not send anything while the first is under way.
  await Promise.all([...waiting, ...waiting].map(({ id }) => sendPost(id)));
  expect(readCommunity().posts).toEqual([]);
  // The same names as before, so that what had arrived after all is not there twice.
  expect(
    sent('create-post')
      .slice(2)
      .map(({ key }) => key)
      .sort(),
  ).toEqual([...keys].sort());
});

test('a photo that is gone meanwhile does not hold back the words', async () => {
  answers['create-post'] = () => ({ postId: 'there' });
  const gone = 'file:///cache/gone.jpg';
  // The path contains "gone", so the mocked size is 0 and the photo counts as missing.
  addPost({ content: 'One', images: [{ imageUrl: gone, thumbnailUrl: gone }], tags: [] });
  // The first attempt drops the photo and stops before posting, so the customer can see what is
  // left. The next attempt sends the words alone, and the check below finds that single request.
  await waitFor(() => expect(readCommunity().posts).toMatchObject([{ content: 'One', images: [], isSending: false }]));
  await sendPost(readCommunity().posts[0]!.id);
  expect(sent('create-post').map(({ body }) => [body.content, body.images])).toEqual([['One', []]]);
});

test('what is written while an older change of the post is on its way stays', async () => {
  const old = post('first');
  const change = { content: 'One', images: [], tags: [] };
  setDraft(old._id, change);
  let arrive = () => {};
  // Keeps the change under way until `arrive` is called, which leaves time to write on.
  answers['edit-post'] = () => new Promise((resolve) => (arrive = () => resolve({})));
  const work = changePost(old, change);
  await waitFor(() => expect(sent('edit-post')).toHaveLength(1));
  setDraft(old._id, { ...change, content: 'One, two' });
  arrive();
  await work;
  // The finished change may clear the draft it has sent, but not the newer one that took its
  // place.
  expect(readCommunity().drafts.first?.content).toBe('One, two');
});

/**
 * `place` picks among buttons of the same name, counted from the top; without it the first is
 * pressed. The async `act` lets the updates that follow the press settle.
 */
const press = (name: string | RegExp, place = 0) =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name })[place]!));

test('words that are written before the chosen photos are there stay, and a left editor takes no photos', async () => {
  let arrive = (_photos: string[]) => {};
  // Grants the permission at once, both through the callback and the result, so the press leads
  // straight to the picker.
  jest.spyOn(PermissionHelpers, 'checkRequestPhotoLibrary').mockImplementation(async ({ onGranted } = {}) => {
    onGranted?.();
    return true;
  });
  // Stays open until `arrive` gets the photos, so the test can type in between. Each opening puts
  // a new function into `arrive`.
  jest.mocked(pickPhotos).mockImplementation(() => new Promise((resolve) => (arrive = resolve)));
  const route = { name: 'CreateNewPostCommunity', params: undefined } as ScreenProps<'CreateNewPostCommunity'>['route'];
  const { unmount } = await renderScreens({
    CreateNewPostCommunity: () => <PostEditor route={route} navigation={null as never} />,
  });
  await press('Photos');
  await act(async () => fireEvent.changeText(screen.getByTestId('inputPost'), 'Lovely!'));
  await act(async () => arrive(['file:///one.jpg']));
  // Both have to be there: photos laid over the draft as it was when the picker opened would lose
  // the words.
  expect(readCommunity().drafts.new).toMatchObject({ content: 'Lovely!', images: [{ imageUrl: 'file:///one.jpg' }] });

  // The second half: the picker is open, the editor is left and the draft cleared. Photos that
  // come then must not bring a draft back.
  await press('Photos');
  await unmount();
  setDraft('new', undefined);
  await act(async () => arrive(['file:///two.jpg']));
  expect(readCommunity().drafts.new).toBeUndefined();
});

test('a like shows at once and is taken back when it fails', async () => {
  let refuse = (_result: unknown) => {};
  // The held reply separates the two moments: the like has to show before there is a response, and
  // go once it is a failure.
  answers['like-and-unlike-post'] = () => new Promise((resolve) => (refuse = resolve));
  await renderScreens({ TabCommunity: Feed });
  await screen.findByText('Words of first');
  await press('Like');
  // The post starts with 0 likes, so the name ends in 1 after the press. The pattern allows the
  // number with or without a space before it.
  await screen.findByRole('button', { name: /^Like ?1$/ });
  await act(async () => refuse(unreachable));
  await waitFor(() => expect(screen.queryByRole('button', { name: /^Like ?1$/ })).toBeNull());
});

test('a post that is gone meanwhile leaves the list: a like says so, a deletion has come true', async () => {
  const own = { status: 'ACTIVE', isOwner: true } as const;
  // Read anew at each request, so giving it other posts changes what the backend has from then on.
  let posts = [post('first', own), post('second')];
  answers['get-posts'] = ({ skip }) => (skip ? [] : posts);
  const gone = failed({ code: 'POST_NOT_FOUND' });
  // Both requests fail alike but should end differently. For a deletion the missing post is what
  // was wanted, so it leaves the list without a message; a like has to say that it came too late.
  answers['like-and-unlike-post'] = answers['delete-post'] = () => gone;
  await renderScreens({ TabCommunity: Feed });
  await screen.findByText('Words of first');
  await press('Options');
  await press('Delete post');
  await press('Delete');
  await waitFor(() => expect(screen.queryByText('Words of first')).toBeNull());
  // The question may still be leaving; a refusal would stay.
  await waitFor(() => expect(readDialog()).toEqual([]));

  posts = [post('third')];
  // The first post has left the list, so this button belongs to the second one.
  await press('Like');
  expect(readDialog()[0]).toContain('no longer here');
  await act(leaveDialogs);
  // The third post is only in the newer list, so finding it shows that the feed was loaded again
  // after the failed like.
  await screen.findByText('Words of third');
  expect(screen.queryByText('Words of second')).toBeNull();
});

test('whom the customer follows is followed on every post, and on no post of anybody else', async () => {
  const an = { ...lan, _id: 'an', name: 'An' };
  // The third post is a share of the fourth, and both are by Lan. Together with the first that
  // makes three buttons for Lan, one of them inside the share, and one for An.
  answers['get-posts'] = ({ skip }) =>
    skip ? [] : [post('first'), post('second', { userInfo: an }), post('third', { shareByPostInfo: post('fourth') })];
  await renderScreens({ TabCommunity: Feed });
  await screen.findByText('Words of first');
  await press('Follow: Lan');
  expect(sent('follow-user')[0]?.body).toEqual({ targetUserId: 'lan' });
  expect(screen.getAllByRole('button', { name: 'Following: Lan' })).toHaveLength(3);
  expect(screen.getAllByRole('button', { name: 'Follow: An' })).toHaveLength(1);
});

test('a double tap on "Follow" follows once', async () => {
  let release = () => {};
  // Holds the pause of 500 open, so both taps fall within it however slowly the test runs.
  mockPauses[500] = new Promise((resolve) => (release = resolve));
  await renderScreens({ TabCommunity: Feed });
  await screen.findByText('Words of second');
  await press('Follow: Lan');
  // After the first tap the button already bears its other name, so a second tap that got through
  // would send an unfollow.
  await press('Following: Lan');
  expect([sent('follow-user').length, sent('unfollow-user').length]).toEqual([1, 0]);
  // Taken out before the release, so pauses of this length are short again for the tests that
  // follow.
  delete mockPauses[500];
  await act(async () => release());
});

test('a post whose author is gone takes no other along', async () => {
  // The missing author must cost neither this post nor the one beside it its place in the list.
  const orphan = { ...post('second'), userInfo: undefined };
  answers['get-posts'] = ({ skip }) => (skip ? [] : [post('first'), orphan]);
  await renderScreens({ TabCommunity: Feed });
  await screen.findByText('Words of first');
  await screen.findByText('Words of second');
});

test('only what is still there can be shared', async () => {
  // Neither can be shared, for different reasons: one is not `ACTIVE`, the other names a shared
  // post whose content did not come along. Only the first post keeps its button.
  const help = post('second', { status: 'NEED_HELP' });
  const gone = post('third', { sharedByPostId: 'gone' });
  answers['get-posts'] = ({ skip }) => (skip ? [] : [post('first'), help, gone]);
  await renderScreens({ TabCommunity: Feed });
  await screen.findByText('Words of third');
  expect(screen.getAllByTestId('btnShare')).toHaveLength(1);
});

test('a hidden post leaves a way back where it was hidden', async () => {
  await renderScreens({ TabCommunity: Feed });
  await screen.findByText('Words of first');
  await press('Options');
  await press('Hide this post');
  // The words go at once, but a place with "Undo" stays, since a post that vanished whole would
  // leave nothing to press.
  expect(screen.queryByText('Words of first')).toBeNull();
  await screen.findByRole('button', { name: 'Undo' });
  await press('Undo');
  await screen.findByText('Words of first');
  // Undoing is a request of its own with the opposite flag, not just a change on the screen.
  expect(sent('hide-and-unhide-post').map(({ body }) => body.isHidden)).toEqual([true, false]);
});

test('a post that was hidden earlier can be shown again', async () => {
  // Here the backend already says that the post is hidden, so the way back cannot depend on having
  // hidden it during this visit.
  answers['get-posts'] = ({ skip }) => (skip ? [] : [post('first', { isHidden: true })]);
  await renderScreens({ TabCommunity: Feed });
  await act(async () => fireEvent.press(await screen.findByRole('button', { name: 'Undo' })));
  await screen.findByText('Words of first');
});

test('a post that the backend has before it responds shows once', async () => {
  answers['get-posts'] = () => [];
  // Never responds, so the post stays among those being sent while the feed already brings it.
  answers['create-post'] = () => new Promise(() => {});
  await renderScreens({ TabCommunity: Feed });
  await act(async () => addPost({ content: 'My own words', images: [], tags: [] }));
  await screen.findByText('My own words');
  // The same words by the same author at the present time, under an id the sending side has not
  // been told.
  const own = { content: 'My own words', userInfo: { ...lan, _id: 'mai' }, createdAt: new Date().toISOString() };
  answers['get-posts'] = ({ skip }) => (skip ? [] : [post('own', own)]);
  await act(async () => markStale(feed));
  await screen.findByTestId('post_own');
  expect(screen.getAllByText('My own words')).toHaveLength(1);
  // The sending above never ends, so its post would otherwise stay in the store for the next test.
  store.dispatch(community.actions.setPosts([]));
});

test('the feed shows all posts again when the hashtag of the last visit is gone', async () => {
  answers['get-all-tags'] = () => [{ _id: 'tips', text: { en: 'Tips' } }];
  // An id that is missing from the loaded hashtags, as if it had been removed since the last
  // visit.
  store.dispatch(community.actions.setFeedTagId('gone'));
  await renderScreens({ TabCommunity: Feed });
  await screen.findByTestId('tag_tips');
  await waitFor(() => expect(readCommunity().feedTagId).toBe('DEFAULT_TAG'));
  await screen.findByText('Words of first');
  // The last request has to go without a hashtag; resetting the store alone would leave the list
  // filtered.
  expect(sent('get-posts').at(-1)?.body.tagId).toBeUndefined();
});

test('who writes among posts about something else sees where the own words stand', async () => {
  answers['get-all-tags'] = () => [{ _id: 'tips', text: { en: 'Tips' } }];
  let arrive = () => {};
  answers['create-post'] = () => new Promise((resolve) => (arrive = () => resolve({ postId: 'own' })));
  await renderScreens({ TabCommunity: Feed });
  // The chosen hashtag is not on the post written below, and `get-posts` does not return that post
  // either. What the test finds can therefore come only from the sending side, before and after
  // the response.
  await act(async () => fireEvent.press(await screen.findByTestId('tag_tips')));
  await act(async () => addPost({ content: 'My own words', images: [], tags: [] }));
  await screen.findByText('My own words');
  await act(async () => arrive());
  await screen.findByTestId('post_own');
});

test('the first comments come with their post, further ones from the last of them on', async () => {
  const say = (_id: string, createdAt: string): Comment =>
    ({
      _id,
      createdAt,
      content: `${_id}!`,
      userInfo: lan,
      mentions: [],
      isLiked: false,
      numberOfLikes: 0,
      totalReply: 0,
    }) as Comment;
  answers['get-post-detail'] = () => post('first', { comments: [say('Lovely', '2026-01-02T00:00:00Z')] });
  // It is there for further pages only.
  answers['get-comments'] = ({ fromDate }) => (fromDate ? [say('Thanks', '2026-01-01T12:00:00Z')] : unreachable);
  const route = { params: { newsFeedId: 'first' } } as ScreenProps<'NewsFeedDetail'>['route'];
  await renderScreens({ NewsFeedDetail: () => <PostPage route={route} navigation={null as never} /> });
  await screen.findByText('Lovely!');
  expect(sent('get-post-detail')).toHaveLength(1);
  // Plays scrolling to the end of the list, which asks for the next page.
  await act(async () => fireEvent(screen.getByTestId('listComments'), 'endReached'));
  await screen.findByText('Thanks!');
  // The next page starts from the time of the last comment shown, here that of "Lovely".
  expect(sent('get-comments').map(({ body }) => body.fromDate)).toContain('2026-01-02T00:00:00Z');
});

test('a comment that the backend has before it responds shows once, counts once, and can then be answered', async () => {
  const comment = { _id: 'c1', content: 'Lovely!', userInfo: mai, mentions: [], createdAt: new Date().toISOString() };
  // Changed further down, to play a backend that has the comment while its response is still on
  // the way.
  let detail = post('first');
  answers['get-post-detail'] = () => detail;
  answers['get-comments'] = () => [];
  let respond = () => {};
  answers['comment-post'] = () => new Promise((resolve) => (respond = () => resolve(comment)));
  const route = { params: { newsFeedId: 'first' } } as ScreenProps<'NewsFeedDetail'>['route'];
  await renderScreens({ NewsFeedDetail: () => <PostPage route={route} navigation={null as never} /> });
  await act(async () => fireEvent.changeText(await screen.findByTestId('inputComment'), 'Lovely!'));
  await press('Send');
  await screen.findByText(/Lovely!/);
  // The comment shows already but has no id from the backend yet, so there is nothing a like or a
  // reply could refer to.
  expect(screen.queryByTestId('btnLikeComment')).toBeNull();
  expect(screen.queryByTestId('btnReply')).toBeNull();

  detail = post('first', { numberOfComments: 1, comments: [comment as unknown as Comment] });
  // The post carries the number and the comments have their own list, so both are loaded again
  // together.
  await act(async () => {
    markStale(getPost, 'first');
    markStale(comments, 'first');
  });
  await screen.findByTestId('btnReply');
  expect(screen.getAllByText(/Lovely!/)).toHaveLength(1);
  // The loaded number includes the comment already; adding the one being sent would make it 2.
  screen.getByRole('button', { name: 'Comments: 1' });
  // The late response brings the same comment a third time, after the local one and the loaded
  // one. Text and number have to stay as they are.
  await act(async () => respond());
  expect(screen.getAllByText(/Lovely!/)).toHaveLength(1);
  screen.getByRole('button', { name: 'Comments: 1' });
});

test('a comment that could not be sent is in its field again', async () => {
  answers['get-post-detail'] = () => post('first');
  answers['get-comments'] = () => [];
  answers['comment-post'] = () => unreachable;
  const route = { params: { newsFeedId: 'first' } } as ScreenProps<'NewsFeedDetail'>['route'];
  await renderScreens({ NewsFeedDetail: () => <PostPage route={route} navigation={null as never} /> });
  const field = await screen.findByTestId('inputComment');
  await act(async () => fireEvent.changeText(field, 'Lovely!'));
  await press('Send');
  await waitFor(() => expect(readDialog()).not.toEqual([]));
  await act(leaveDialogs);
  expect((await screen.findByTestId('inputComment')).props.value).toBe('Lovely!');

  // Returns the words it was sent, so the comment that appears is the one from the field.
  answers['comment-post'] = ({ content }) => ({ _id: 'c1', content, userInfo: lan, mentions: [] });
  await press('Send');
  // Emptied only by the attempt that worked; the words must then stand once, in the list.
  expect(screen.getByTestId('inputComment').props.value).toBe('');
  expect(screen.getAllByText(/Lovely!/)).toHaveLength(1);
});

test('words of a comment that fails after its page was left are there when the customer comes back', async () => {
  answers['get-post-detail'] = () => post('first');
  answers['get-comments'] = () => [];
  let fail = () => {};
  answers['comment-post'] = () => new Promise((resolve) => (fail = () => resolve(unreachable)));
  const route = { params: { newsFeedId: 'first' } } as ScreenProps<'NewsFeedDetail'>['route'];
  // Opened twice with the same route, so the second page is a new one that knows nothing of the
  // first except through what is stored elsewhere.
  const open = () => renderScreens({ NewsFeedDetail: () => <PostPage route={route} navigation={null as never} /> });
  const { unmount } = await open();
  await act(async () => fireEvent.changeText(await screen.findByTestId('inputComment'), 'Lovely!'));
  await press('Send');
  // The page is gone before the failure comes, so the words cannot be put back into its field and
  // have to be kept outside it.
  await unmount();
  await act(async () => fail());
  await waitFor(() => expect(readDialog()).not.toEqual([]));
  await act(leaveDialogs);
  await open();
  expect((await screen.findByTestId('inputComment')).props.value).toBe('Lovely!');
});

test('who comes from a message to the own profile can edit it, not follow', async () => {
  // A message can open the profile before the member is loaded, so the page must not take the
  // missing member for a stranger's visit.
  store.dispatch(community.actions.setUserCommunity(null));
  answers['get-profile'] = () => mai;
  const route = { params: { profileId: 'mai' } } as ScreenProps<'UserCommunityProfile'>['route'];
  await renderScreens({ UserCommunityProfile: () => <Profile route={route} navigation={null as never} /> });
  await screen.findByTestId('btnEditProfile');
  expect(screen.queryByTestId('btnFollow')).toBeNull();
});

test('the own profile counts one post less after a deletion', async () => {
  // One object for all replies: the deletion below lowers its number, and later requests for the
  // profile see 6.
  const profile = { ...mai, numberOfPosts: 7 };
  answers['get-profile'] = () => profile;
  answers['get-user-posts'] = ({ fromDate }) =>
    fromDate ? [] : [post('first', { isOwner: true, userInfo: { ...lan, _id: 'mai' } })];
  answers['delete-post'] = () => {
    profile.numberOfPosts = 6;
  };
  const route = { params: { profileId: 'mai' } } as ScreenProps<'UserCommunityProfile'>['route'];
  await renderScreens({ UserCommunityProfile: () => <Profile route={route} navigation={null as never} /> });
  await screen.findByText('7');
  await press('Options');
  await press('Delete post');
  await press('Delete');
  // Expects the number from the backend after the deletion; the count is not in the list of posts,
  // so removing the post there is not enough.
  await screen.findByText('6');
});

test('news that was opened stays read though the list is loaded before the backend knows', async () => {
  const notice = { _id: 'n1', from: { userId: 'lan', avatar: '' }, message: { en: 'Lan follows you' }, isRead: false };
  // Says unread at each request, as a backend would that has not yet taken in the change.
  answers['get-notifications'] = () => [notice];
  let take = () => {};
  answers['set-notification-as-read'] = () => new Promise((resolve) => (take = () => resolve(null)));
  await renderScreens({ NotificationCommunity: Notices });
  // A new notice is told by its background colour; one that was read has none.
  const isNew = () => StyleSheet.flatten(screen.getByTestId('notice_n1').props.style).backgroundColor !== undefined;
  await screen.findByTestId('notice_n1');
  expect(isNew()).toBe(true);
  await act(async () => fireEvent.press(screen.getByTestId('notice_n1')));
  await act(async () => markStale(notices));
  // Waits for a second request, since before it the check would only see the list from the first.
  await waitFor(() => expect(sent('get-notifications').length).toBeGreaterThan(1));
  await act(() => sleep(20));
  expect(isNew()).toBe(false);
  // Ends the held request, so nothing is left open after the test.
  await act(async () => take());
});

test.each([
  [0, 'Just now'],
  [59, '59 minutes ago'],
  [60, '1 hour ago'],
  [1430, '24 hours ago'],
])('%i minutes ago reads "%s"', (minutes, text) => {
  expect(getPostingTime(new Date(Date.now() - minutes * 60_000).toISOString(), 'en')).toBe(text);
});

test('long texts are cut after three lines, and only bold words of a stranger are marked', () => {
  // Four lines lose the last one and count as long; exactly three stay whole.
  expect(shorten('a\nb\nc\nd', 390)).toEqual({ text: 'a\nb\nc', isLong: true });
  expect(shorten('a\nb\nc', 390).isLong).toBe(false);
  // Only the pair of asterisks has an effect. A link stays plain text with its brackets and
  // address, so the words of a stranger cannot hide where it leads.
  expect(boldParts('So **good** [here](https://bad.example)')).toEqual([
    { text: 'So ', isBold: false },
    { text: 'good', isBold: true },
    { text: ' [here](https://bad.example)', isBold: false },
  ]);
});
