import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { currentScreen, go } from '@/lib/navigation';
import { onBackKey } from '@/platform/backKey';
import type { TalkingPageProps } from '@/platform/webPage/types';
import { knownGame } from '@/state/app/games';
import GameWebView from './GameWebView';
import { shareResult } from './sharing';

/**
 * The names begin with `mock` because Jest lifts `jest.mock` above the imports and lets its
 * factories use outer variables only under such names.
 */
const mockPage = { post: jest.fn(), call: jest.fn() };
let mockProps: TalkingPageProps;
jest.mock('@/platform/webPage/talking', () => ({
  TalkingPage: (props: TalkingPageProps) => {
    mockProps = props;
    require('react').useImperativeHandle(props.ref, () => mockPage);
    return null;
  },
}));
jest.mock('./sharing', () => ({ shareResult: jest.fn() }));
jest.mock('@/platform/backKey', () => ({ onBackKey: jest.fn(() => () => {}) }));
jest.mock('@/state/app/games', () => ({ knownGame: jest.fn() }));
jest.mock('@/lib/backend/secureConfig', () => ({
  ...jest.requireActual('@/lib/backend/secureConfig'),
  getRemoteConfigSetting: jest.fn(),
}));

async function open(webviewLink: string | undefined, API_SERVER_URL = 'https://api.vindaro.example') {
  // Clears recorded calls but keeps the implementations, so a second `open` within one test starts
  // counting from nothing.
  jest.clearAllMocks();
  jest.mocked(knownGame).mockReturnValue({ gameType: 'GAME_SUMMER', text: {}, webviewLink } as never);
  jest.mocked(getRemoteConfigSetting).mockResolvedValue({ API_SERVER_URL, token: 'secret' } as never);
  await renderScreens({ Home: View, GameWebView }, 'Home');
  await act(async () => go('GameWebView'));
}
async function load() {
  await act(async () => mockProps.onLoading(false));
  // Real time passes here, so that timers of less than 400 ms started by the loading have run
  // before the test looks.
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
}
const say = (text: string) => act(async () => mockProps.onMessage(text));

test('the game hears who plays, holds the way back once it is there, and leaves by itself', async () => {
  await open('https://games.vindaro.example/bubbles');
  await load();
  expect(JSON.parse(mockPage.post.mock.lastCall[0])).toMatchObject({ token: 'secret', locale: 'en', top: 0 });
  // An empty object, null, words that are not JSON and a share without its fields: none may count
  // as the game being there.
  for (const noise of ['{}', 'null', 'hello', '{"type":"SHARE_COMMUNITY"}']) await say(noise);
  expect(onBackKey).not.toHaveBeenCalled();
  await say('{"type":"APP_LOADED"}');
  expect(onBackKey).toHaveBeenCalled();
  expect(mockPage.call).toHaveBeenLastCalledWith('startBackgroundMusic');
  await say('{"type":"GO_BACK"}');
  expect(currentScreen()?.name).toBe('Home');
});

test('a result is shared with a picture from the web, and with nothing from the phone', async () => {
  await open('https://games.vindaro.example/bubbles');
  const result = { gameCampaignId: 'bubbles', levelNumber: 2, content: '31 points' };
  const shareWith = (image: string) => say(JSON.stringify({ type: 'SHARE_COMMUNITY', ...result, image }));
  // Both shares carry the same result and differ only in the address of the picture, so that alone
  // decides.
  await shareWith('file:///data/user/0/photo.png');
  expect(shareResult).not.toHaveBeenCalled();
  const image = 'https://games.vindaro.example/31.png';
  await shareWith(image);
  expect(shareResult).toHaveBeenCalledWith({ ...result, image }, expect.anything());
});

test('nobody on the line between hears the customer’s key', async () => {
  // Only http in place of https sets this link apart from that of the first test.
  await open('http://games.vindaro.example/bubbles');
  await load();
  expect(mockPage.post).not.toHaveBeenCalled();
});

test('a campaign without a page, and a page that fails, say so and let the customer go', async () => {
  await open(undefined);
  expect(screen.getByTestId('gameWebViewError')).toBeTruthy();
  await open('https://games.vindaro.example/bubbles');
  await act(async () => mockProps.onFail());
  // Accepts several matches, where `getByTestId` would throw on the second.
  expect(screen.getAllByTestId('gameWebViewError').length).toBeGreaterThan(0);
});
