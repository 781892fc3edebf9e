/*
 * Renders the wheel screen on a stubbed campaign, to prove that the optional banners may be
 * absent.
 */
import { screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { answered, fetchAPI } from '@/lib/backend/http';
import { setCountryCodeToGlobal } from '@/lib/globals';
import WheelOfFortune from './WheelOfFortune';

// Only fetchAPI is replaced; answered stays the real one.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

test('a wheel turns without pictures above and below it', async () => {
  setCountryCodeToGlobal('VN');
  // Neither header nor footer is set, so Banner falls back to an empty setting and draws nothing.
  const luckyDraw = { numberOfSegments: 8, introduction: {}, rewards: [] };
  const game = { _id: 'wheel', text: { en: 'Lucky wheel' }, giftCountToOpen: 2, config: { general: {}, luckyDraw } };
  jest.mocked(fetchAPI).mockImplementation(async () => answered(game) as never);
  await renderScreens({ LuckyDraw: WheelOfFortune }, 'LuckyDraw');
  expect(await screen.findByTestId('btnSpin')).toBeEnabled();
});
