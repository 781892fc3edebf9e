/*
 * Tests solveByPost against a faked fetchAPI, with the real store and the real API functions in
 * between. Each test replaces some of the default answers, calls solve() one or more times, and
 * then looks at the requests sent or the dialog shown. The post in the store carries over between
 * calls within a test, which is what the tests of repeated tries rely on.
 */
import '@/components/community/texts';
import './texts';
import { type ApiResult, answered, failed, fetchAPI } from '@/lib/backend/http';
import { leaveDialogs, readDialog } from '@/lib/dialogs/testing';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import type { PuzzleChallenge } from '@/lib/records/games.ts';
import { AUTH_SIGN_IN } from '@/state/app/authSlice';
import { store } from '@/state/store';
import { changePost, selectPost, solveByPost } from './posting';

jest.mock('@/lib/tools/textHelpers', () => ({
  ...jest.requireActual('@/lib/tools/textHelpers'),
  // Makes waits end at once.
  sleep: async () => {},
}));
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

/**
 * PASSED is not COMPLETED, so with the default campaign answer a failed submission stays unsolved.
 */
const middle = { _id: 'middle', type: 'COMMUNITY_POST', status: 'PASSED', postData: { tagId: 'homes' } };
const lost = failed({ code: 'NETWORK_REQUEST_FAILED' });
const refused = failed({ code: 'CHALLENGE_NOT_OPEN' });
const posted = (postId: string) => answered({ postId });
const gone = failed({ code: 'POST_NOT_FOUND' });

/** By the end of the path, one answer after the other; the last one stays. */
let answers: Record<string, ApiResult[]>;
/**
 * Picks the requests to one endpoint, in order. `key` is the value of the first header, which is
 * the fetch's fourth argument.
 */
const sent = (name: string) =>
  jest
    .mocked(fetchAPI)
    .mock.calls.flatMap(([path = '', body, , headers]) =>
      path.endsWith(name) ? [{ ...(body as { communityPostId?: string }), key: Object.values(headers ?? {})[0] }] : [],
    );
const solve = () => solveByPost('game', middle as PuzzleChallenge);

beforeEach(() => {
  // With the default answers a first post gets the id 'first', and each later one 'second'.
  answers = {
    'get-user': [answered({ _id: 'mai' })],
    'get-user-posts': [answered([])],
    'create-post': [posted('first'), posted('second')],
    'get-post-detail': [answered({ _id: 'first' })],
    'submit-challenge-quiz': [answered({ status: 'COMPLETED' })],
    'get-running-game-campaign': [answered({ challenges: [middle] })],
  };
  // Forgets earlier calls, so that sent() sees this test's requests alone.
  jest.mocked(fetchAPI).mockReset();
  jest.mocked(fetchAPI).mockImplementation(async (path = '') => {
    const list = answers[path.split('/').at(-1) ?? ''] ?? [];
    // Takes answers from the front but leaves the last: [refused, lost] gives refused, then lost
    // for each further call.
    return (list.length > 1 ? list.shift() : list[0]) as never;
  });
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: 'mai', isoCode: 'VN' });
  store.dispatch({ type: AUTH_SIGN_IN, payload: { userId: 'mai', userToken: 't', token: 't' } });
  changePost('game', 'middle', { content: 'Sundays smell of lemon.' });
});
// The store outlives a test; a postId left in it would make the next one skip create-post.
afterEach(() => changePost('game', 'middle', null));

test('however often the challenge is refused, the post is written once', async () => {
  // The first two tries fail, but the post still exists, so its id is kept and sent again. The
  // third succeeds and clears the draft, hence the empty content.
  answers['submit-challenge-quiz'] = [refused, lost, answered({ status: 'COMPLETED' })];
  expect([await solve(), await solve(), await solve()]).toEqual([false, false, true]);
  expect(sent('create-post')).toHaveLength(1);
  expect(sent('submit-challenge-quiz').map(({ communityPostId }) => communityPostId)).toEqual(Array(3).fill('first'));
  expect(selectPost('game', 'middle')(store.getState()).content).toBe('');
});

test('a post whose answer was lost goes out under the same key, a refused one anew', async () => {
  // After a lost answer nobody knows whether the post was written, so the second try repeats the
  // key. BAD_REQUEST is a definite answer, and the third try has a new key.
  answers['create-post'] = [lost, failed({ code: 'BAD_REQUEST' }), posted('first')];
  expect([await solve(), await solve(), await solve()]).toEqual([false, false, true]);
  const [first, second, third] = sent('create-post').map(({ key }) => key);
  expect(first).toBeTruthy();
  expect(second).toBe(first);
  expect(third).not.toBe(first);
});

test('a challenge that is solved after all counts, though its answer was lost', async () => {
  // The submission fails, but the campaign fetched afterwards lists the challenge as COMPLETED,
  // and that decides.
  answers['submit-challenge-quiz'] = [lost];
  answers['get-running-game-campaign'] = [answered({ challenges: [{ ...middle, status: 'COMPLETED' }] })];
  expect(await solve()).toBe(true);
});

test('a game that has ended meanwhile says so, and asks for no further try', async () => {
  answers['submit-challenge-quiz'] = [failed({ code: 'GAME_CAMPAIGN_NOT_FOUND' })];
  expect(await solve()).toBe(false);
  expect(readDialog()[0]).toBe('This has ended.');
  await leaveDialogs();
});

test('whoever has deleted the post meanwhile can write another one', async () => {
  // Both the submission and the look-up say the post is gone, so the first try forgets its id. The
  // second finds the content still there and posts it anew.
  answers['submit-challenge-quiz'] = [gone, answered({ status: 'COMPLETED' })];
  answers['get-post-detail'] = [gone];
  expect([await solve(), await solve()]).toEqual([false, true]);
  expect(sent('submit-challenge-quiz').map(({ communityPostId }) => communityPostId)).toEqual(['first', 'second']);
});
