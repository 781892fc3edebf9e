/*
 * Renders the rewards front page against a faked backend and checks that a group without rewards
 * does not show its title while a filled one shows its reward.
 */
import { screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { answered, fetchAPI } from '@/lib/backend/http';
import { setCountryCodeToGlobal } from '@/lib/globals';
import UserRewards from './UserRewards';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

test('a group that has nothing to offer leaves the others alone', async () => {
  setCountryCodeToGlobal('VN');
  const coffee = { _id: 'coffee', title: { en: 'Coffee' }, image: 'https://x.io/a.png', point: 200 };
  // The first group has no rewards field at all, the case that Groups meets with an empty default.
  const home = {
    listReward: [
      { type: 'TOP_DEAL', text: { en: 'Deals' } },
      { type: 'RECOMMEND_FOR_YOU', text: { en: 'For you' }, rewards: [coffee] },
    ],
  };
  jest.mocked(fetchAPI).mockImplementation(async (path = '') => {
    return answered(path.endsWith('get-reward-home-page') ? home : []) as never;
  });
  await renderScreens({ UserRewards }, 'UserRewards');
  // Has to come first: before the home page is loaded "Deals" would be absent anyway, and the next
  // check would prove nothing.
  expect(await screen.findByText('Coffee')).toBeOnTheScreen();
  expect(screen.queryByText('Deals')).toBeNull();
});
