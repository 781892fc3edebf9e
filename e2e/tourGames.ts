import type { Locale } from '../src/lib/constants/countries.ts';
import type { Walk } from './harness.ts';
import { enter, signIn } from './steps.ts';

const HOA = { isoCode: 'VN', phone: '0987000808', password: 'Hoa12345', name: 'Hoa' };

/** Looks back on a year, plays with water, and shows what games have in common on the way. */
export async function tourGames(walk: Walk, language: Locale, show: (name: string) => Promise<void>): Promise<void> {
  const { page, control, tap } = walk;
  const opened = async (name: string, testID: string) => {
    await page.getByTestId(testID).filter({ visible: true }).first().waitFor();
    await show(name);
  };
  const { _id: customerId } = await control.send<{ _id: string }>('customers', { ...HOA, language });
  await control.send('world', { live: false });
  await control.send('game', { isoCode: 'VN', type: 'WATER_GUN' });
  await control.send('turns', { customerId, turns: 1 });
  await control.send('remote-config', { YEAR_END_UNTIL: new Date(Date.now() + 864e5).toISOString() });
  await control.send('answers', { path: 'asker-year-end-report', merge: true, body: { totalTaskDone: 23 } });
  await tap('chooseLanguageHeaderButton');
  await tap(`modalChooseTheLanguageItemBtn-${language}`);
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await enter(walk);
  await signIn(walk, HOA.phone, HOA.password);

  await opened('an invitation to look back', 'btnJoinYearEnd');
  await tap('btnJoinYearEnd');
  await tap('btnNextSlide');
  await opened('visits of a year', 'slide_TotalTaskDone');
  for (const _ of [1, 2, 3, 4, 5]) await tap('btnNextSlide');
  await opened('the end of a year', 'btnShareYear');
  await tap('btnCloseYear');

  await tap('homeGame');
  await opened('tutorial of a game', 'btnNext_1');
  for (const step of [1, 2, 3, 4]) await tap(`btnNext_${step}`);
  await opened('daily check-in', 'btnCheckIn');
  const close = async () => {
    await tap('btnCloseSheet');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  await close();
  await show('a game');
  await tap('btnSeeIntro');
  await opened('rules of a game', 'gameRules');
  await close();
  await tap('btnHistory');
  await opened('nothing won yet', 'gameHistoryEmpty');
  await close();
  await tap('gameBox_0');
  await opened('a gift found', 'btnSeeGift');
  await tap('btnSeeGift');
  await opened('gifts of a game', 'tab_turns');
  await close();
  await tap('gameBox_0');
  await opened('out of turns', 'outOfTurns');
  await tap('btnSeeMissions');
  await opened('missions', 'mission_CHECK_IN');
  await close();

  await control.send('game', { isoCode: 'VN', type: null });
  await tap('btnBack');
  await tap('homeGame');
  await opened('a game that has ended', 'gameMissing');

  await control.send('game', { isoCode: 'VN', type: 'LUCKY_DRAW' });
  await control.send('turns', { customerId, turns: 2, draws: [2, 1] });
  await page.reload();
  await tap('homeGame');
  await opened('the lucky wheel', 'btnSpin');
  await tap('btnSpin');
  await opened('a prize of the wheel', 'wonReward');
  await tap('btnContinueGame');
  await page.getByTestId('winnerModal').waitFor({ state: 'detached' });
  await opened('no prize', 'winnerModal');
  await tap('btnCloseReward');
  const data = { navigateTo: 'LuckyChristmas' };
  await control.send('push', { customerId, title: 'Christmas', body: 'Soon', data, opened: true });
  await opened('the Christmas draw', 'btnChristmasWheel');

  await control.send('game', { isoCode: 'VN', type: 'GAME_SUMMER' });
  await page.reload();
  await tap('homeGame');
  await opened('a game on a page of its own', 'gameWebView');
}
