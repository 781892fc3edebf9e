/*
 * Checks on the real store and navigator, with only `fetchAPI` replaced, when offers disappear
 * from the home tab. The first test puts campaigns into the store and looks at the carousel and
 * the pop-up. The second changes the backend's answer between drawing the game button and coming
 * back to it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { type ApiResult, answered, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal } from '@/lib/globals';
import { currentScreen, goBack } from '@/lib/navigation';
import type { MarketingCampaign } from '@/lib/records/campaigns.ts';
import { marketingCampaign } from '@/state/app/marketingCampaign';
import { store } from '@/state/store';
import { BannerCarousel } from './BannerCarousel';
import { GameButton } from './GameButton';
import { HomePopUps } from './HomePopUps';

// The rest of the module stays real, because the tests build their results with `answered`.
jest.mock('@/lib/backend/http', () => ({
  ...jest.requireActual('@/lib/backend/http'),
  fetchAPI: jest.fn(async () => ({})),
}));

/**
 * The id doubles as the English title, by which the tests find a campaign on the screen. The cast
 * lets the other fields be left out.
 */
const campaign = (_id: string, endDate?: string) =>
  ({ _id, type: 'PROMOTION', image: 'https://x.io/a.png', title: { en: _id }, endDate }) as MarketingCampaign;
/**
 * Ended a second ago, ends in a minute, and has no end. The minute has to outlast the first test.
 */
const [over, running, open] = [
  campaign('Over', new Date(Date.now() - 1000).toISOString()),
  campaign('Running', new Date(Date.now() + 60_000).toISOString()),
  campaign('Open'),
];

test('a campaign that was kept shows until it ends', async () => {
  const { setData, setMarketingCampaignData } = marketingCampaign.actions;
  store.dispatch({ type: 'app/updateUser', payload: { _id: 'mai' } });
  store.dispatch(setMarketingCampaignData([over, running, open]));
  const Home = () => (
    <>
      <BannerCarousel />
      <HomePopUps />
    </>
  );
  await renderScreens({ Home }, 'Home');
  const shown = (label: string) => screen.queryByLabelText(label) !== null;
  // A campaign without an end date counts as running.
  expect(['Over', 'Running', 'Open'].map(shown)).toEqual([false, true, true]);
  await act(async () => void store.dispatch(setData(running)));
  // Only what is laid over the tab has its title in writing.
  await screen.findByText('Running', {}, { timeout: 4000 });
  // Replaces the running campaign with the ended one. The pattern covers both titles: the former
  // must be gone and the latter must not take its place.
  await act(async () => void store.dispatch(setData(over)));
  expect(screen.queryByText(/Running|Over/)).toBeNull();
});

test('a game that turns out to be over leaves the home tab with that', async () => {
  saveUserInfoToGlobal({ userId: 'mai', isoCode: 'VN' });
  const icon = 'https://x.io/game.png';
  const game = { _id: 'game', gameType: 'GAME_SUMMER', text: {}, config: { general: { floatIcon: icon } } };
  jest.mocked(fetchAPI).mockResolvedValue(answered(game) as ApiResult);
  // The empty `GameWebView` gives the press a screen to go to.
  await renderScreens({ Home: GameButton, GameWebView: () => null }, 'Home');
  const button = await screen.findByTestId('homeGame');
  // Set only once the button has been found, since the button needs the first answer to appear.
  // Requests from here on find no game.
  jest.mocked(fetchAPI).mockResolvedValue(answered(null) as ApiResult);
  await fireEvent.press(button);
  expect(currentScreen()?.name).toBe('GameWebView');
  await act(async () => goBack());
  // The button goes only after an answer has come in, so the check is repeated until then.
  await waitFor(() => expect(screen.queryByTestId('homeGame')).toBeNull());
});
