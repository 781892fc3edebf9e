/*
 * Checks where messages and banners lead, and when a guest has to sign in before going there.
 * `wayFromOutside` is replaced by a mock that gives back the spy `way`, so the tests can read
 * which screen and data were asked for, and whether the way was really taken.
 */
import '@/features';
import { modalLoginGlobalRef } from '@/lib/dialogs/holders';
import { saveUserInfoToGlobal } from '@/lib/globals';
import { wayFromOutside } from '@/lib/navigation';
import { followMessage, wayOfCampaign } from '@/state/outside/ways';

jest.mock('@/lib/navigation', () => ({ ...jest.requireActual('@/lib/navigation'), wayFromOutside: jest.fn() }));

const way = jest.fn();
const showLogin = jest.fn();
modalLoginGlobalRef.current = { open: showLogin };
beforeEach(() => {
  // Forgets the calls of the row before, so that the counts and `lastCall` speak of one case.
  jest.clearAllMocks();
  jest.mocked(wayFromOutside).mockReturnValue(way);
});

test.each([
  ['a guest', 'their own gift', { navigateTo: 'MyRewardsDetail', giftId: 'g' }, true],
  ['a guest', 'their own chat', { navigateTo: 'Chat', chatId: 'c' }, true],
  ['a guest', 'what asks for a customer itself', { navigateTo: 'UserRewards', requireLogin: 'true' }, true],
  ['a guest', 'what everybody may see', { navigateTo: 'UserRewards' }, false],
  ['a customer', 'their own gift', { navigateTo: 'MyRewardsDetail', giftId: 'g' }, false],
])('%s who opens a message about %s', (who, _what, data, signsIn) => {
  saveUserInfoToGlobal({ userId: who === 'a customer' ? 'mai' : null });
  // True for the guest as well: a message that first leads to the login counts as followed.
  expect(followMessage(data)).toBe(true);
  expect(way).toHaveBeenCalledTimes(signsIn ? 0 : 1);
  if (!signsIn) return expect(showLogin).not.toHaveBeenCalled();
  // Plays the successful login. The way is taken only now, so the guest still gets where the
  // message pointed.
  showLogin.mock.calls[0][0].callBackLoggedIn();
  expect(way).toHaveBeenCalledTimes(1);
});

test.each([
  [{ data: { incentiveId: 'i1' } }, { incentiveId: 'i1' }],
  [{ payload: { _id: 'c1' } }, { recordId: 'c1' }],
  [
    { blog: { url: { en: 'https://vindaro.example/a' }, title: { en: 'Tips' } } },
    { url: 'https://vindaro.example/a', title: 'Tips' },
  ],
  [{ data: { incentiveId: '../i1', giftId: { $ne: null } } }, {}],
])('a banner with %j hands over %j', (params, data) => {
  // The way is built but not taken, which is enough to see what it hands over. In the last row
  // neither the id with a path in it nor the object in place of an id gets through, so just
  // `entryPoint` is left.
  wayOfCampaign({ navigateTo: 'RewardDetail', params }, 'HomeBanner');
  expect(jest.mocked(wayFromOutside).mock.lastCall).toEqual(['RewardDetail', { ...data, entryPoint: 'HomeBanner' }]);
});

test('a banner to the home screen can name one of its tabs', () => {
  wayOfCampaign({ navigateTo: 'Home', params: { screen: 'Tab_Activity' } }, 'HomeBanner');
  expect(jest.mocked(wayFromOutside).mock.lastCall?.[0]).toBe('Tab_Activity');
});

test('a banner asks a guest to sign in before it leads to the wallet', () => {
  saveUserInfoToGlobal({ userId: null });
  wayOfCampaign({ navigateTo: 'TopUp' }, 'HomeBanner')?.();
  expect(way).not.toHaveBeenCalled();
  expect(showLogin).toHaveBeenCalledTimes(1);
});
