/*
 * Tests `draw` with `spinReward` when the answer to a spin is lost: once where the outcome can
 * still be found, once where it cannot. `fetchAPI` is replaced by a small server whose state lives
 * in local variables, so that its count can be held against the one in the loaded answers.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getGameCampaign, spinReward } from '@/api/games';
import { type Answer, answers, keyOf } from '@/lib/backend/answers';
import { answered, failed, fetchAPI } from '@/lib/backend/http';
import { onDoubt } from '@/lib/backend/intents';
import { useLoaded } from '@/lib/backend/loaded';
import { saveUserInfoToGlobal, setCountryCodeToGlobal, setLocaleGlobal } from '@/lib/globals';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { draw } from './draw';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/tools/textHelpers', () => ({
  ...jest.requireActual('@/lib/tools/textHelpers'),
  // Pauses end at once, so the tests need not wait for them.
  sleep: () => Promise.resolve(),
}));

/**
 * Counted from 0, soap is segment 1, and its title is the one that the server below gives to what
 * was won.
 */
const WHEEL = {
  luckyDraw: {
    rewards: [
      { name: 'Good luck', title: { en: 'Good luck' } },
      { name: 'soap', title: { en: 'Soap' } },
    ],
  },
};

test('a turn whose answer was lost counts once, and shows what it has won', async () => {
  setCountryCodeToGlobal('VN');
  setLocaleGlobal('en');
  saveUserInfoToGlobal({ userId: 'mai' });
  const LOST = failed({ code: 'NETWORK_REQUEST_FAILED' });
  let turns = 3;
  const won: { _id: string; title: object }[] = [];
  let isCut = false;
  jest.mocked(fetchAPI).mockImplementation(async (path = '') => {
    if (path.endsWith('use-lucky-draw-v2')) {
      turns -= 1;
      won.push({ _id: `won ${turns}`, title: { en: 'Soap' } });
      // Another one is earned before anybody looks.
      if (isCut) turns += 1;
      // The turn is already taken and the gift recorded when the answer gets lost.
      return (isCut ? LOST : answered({ segment: 1 })) as never;
    }
    const isGame = path.endsWith('get-running-game-campaign');
    // A copy, so that a later gift does not slip into a list already handed out.
    return answered(isGame ? { _id: 'wheel', giftCountToOpen: turns, config: WHEEL } : [...won]) as never;
  });
  const { result } = await renderHook(() => useLoaded(getGameCampaign, 'en'));
  const shown = () =>
    answers.client?.getQueryData<Answer<GameCampaignInfo>>(keyOf(getGameCampaign, ['en']))?.data.giftCountToOpen;
  const spin = () => act(() => draw('wheel', spinReward));

  await spin();
  // Lowered from 3 without loading again.
  expect(shown()).toBe(2);
  isCut = true;
  expect(await spin()).toMatchObject({ data: { segment: 1, reward: { name: 'soap' } } });
  await act(() => result.current.load());
  // The lost spin took the server from 2 to 1, and the earned turn brought it back to 2.
  expect([shown(), turns]).toEqual([2, 2]);
});

test('where nobody can say what has become of a spin, the customer decides about the next one', async () => {
  setCountryCodeToGlobal('MY');
  saveUserInfoToGlobal({ userId: 'aina' });
  let spins = 0;
  // Counts requests of any path; only the first one fails.
  jest.mocked(fetchAPI).mockImplementation(async () => {
    spins += 1;
    return (spins > 1 ? answered({ segment: 1 }) : failed({ code: 'NETWORK_REQUEST_FAILED' })) as never;
  });
  const question = jest.fn(async () => false);
  onDoubt(question);
  const spin = () => draw('wheel', spinReward);

  expect(await spin()).toMatchObject({ error: { code: 'OUTCOME_UNKNOWN' } });
  await spin();
  // The second try asked, got a no, and sent nothing.
  expect([question.mock.calls, spins]).toEqual([[['GAME_LUCKY_DRAW.SPIN_AGAIN']], 1]);
  // After a yes the spin is sent, as the second request, and answered.
  question.mockResolvedValue(true);
  expect(await spin()).toMatchObject({ data: { segment: 1 } });
});
