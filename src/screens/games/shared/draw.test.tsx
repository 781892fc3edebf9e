import { act, renderHook } from '@testing-library/react-native';
import { getGameCampaign, spinReward } from '@/api/games';
import { type Answer, answers, keyOf } from '@/lib/backend/answers';
import { answered, failed, fetchAPI } from '@/lib/backend/http';
import { useLoaded } from '@/lib/backend/loaded';
import { saveUserInfoToGlobal, setCountryCodeToGlobal, setLocaleGlobal } from '@/lib/globals';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { draw, isOwed } from './draw';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));
jest.mock('@/lib/tools/textHelpers', () => ({
  ...jest.requireActual('@/lib/tools/textHelpers'),
  sleep: () => Promise.resolve(),
}));

test('a turn whose answer was lost counts once, whatever was loaded until the next try', async () => {
  setCountryCodeToGlobal('VN');
  setLocaleGlobal('en');
  saveUserInfoToGlobal({ userId: 'mai' });
  let turns = 3;
  let isDown = false;
  const keys = new Set<string>();
  jest.mocked(fetchAPI).mockImplementation(async (path = '', _params, _method, headers = {}) => {
    if (path.endsWith('get-running-game-campaign')) return answered({ _id: 'wheel', giftCountToOpen: turns }) as never;
    const key = String(headers['Idempotency-Key']);
    if (!keys.has(key)) turns -= 1;
    keys.add(key);
    return (isDown ? failed({ code: 'NETWORK_REQUEST_FAILED' }) : answered({ segment: 1 })) as never;
  });
  const { result } = await renderHook(() => useLoaded(getGameCampaign, 'en'));
  const shown = () =>
    answers.client?.getQueryData<Answer<GameCampaignInfo>>(keyOf(getGameCampaign, ['en']))?.data.giftCountToOpen;
  const spin = () => act(() => draw('wheel', spinReward));

  await spin();
  expect(shown()).toBe(2);
  isDown = true;
  expect(await spin()).toMatchObject({ isSuccess: false });
  expect(await isOwed('wheel')).toBe(true);
  await act(() => result.current.load());
  isDown = false;
  await spin();
  expect([shown(), turns, await isOwed('wheel')]).toEqual([1, 1, false]);
});
