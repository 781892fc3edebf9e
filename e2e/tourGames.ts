/*
 * Sets up a customer with one turn, a running game and a report of the year, then walks through
 * the look back, the water game, the lucky wheel, the Christmas draw and a game on a web page. The
 * kind of game is switched through control between the sections, and the page is loaded again for
 * a new kind to show. The turns handed out decide which screens can come up, so they have to match
 * the taps.
 */
import { enterIn, guide, type Tour } from './guide.ts';
import { signIn } from './steps.ts';

const HOA = { isoCode: 'VN', phone: '0987000808', password: 'Hoa12345', name: 'Hoa' };

/** Looks back on a year, plays with water, and shows what games have in common on the way. */
export const tourGames: Tour = async (walk, language, show) => {
  const { page, control, tap } = walk;
  const { screen } = guide(walk, show);
  const { _id: customerId } = await control.send<{ _id: string }>('customers', { ...HOA, language });
  await control.send('world', { live: false });
  await control.send('game', { isoCode: 'VN', type: 'WATER_GUN' });
  // One turn is enough for one box. The first gameBox_0 below uses it up and finds a gift; the
  // second tap then meets the screen for no turns left.
  await control.send('turns', { customerId, turns: 1 });
  // 864e5 milliseconds are one day, so the look back runs until this time tomorrow and the
  // invitation still appears.
  await control.send('remote-config', { YEAR_END_UNTIL: new Date(Date.now() + 864e5).toISOString() });
  await control.send('answers', { path: 'asker-year-end-report', merge: true, body: { totalTaskDone: 23 } });
  // What the operator has just changed is there from the next start on.
  await page.goto(walk.address);
  await enterIn(walk, language);
  await signIn(walk, HOA.phone, HOA.password);

  await screen('an invitation to look back', 'btnJoinYearEnd');
  await tap('btnJoinYearEnd');
  await tap('btnNextSlide');
  await screen('visits of a year', 'slide_TotalTaskDone');
  // Five more taps after the first one lead to the last slide. The list has to grow or shrink with
  // the number of slides.
  for (const _ of [1, 2, 3, 4, 5]) await tap('btnNextSlide');
  await screen('the end of a year', 'btnShareYear');
  await tap('btnCloseYear');

  await tap('homeGame');
  await screen('tutorial of a game', 'btnNext_1');
  for (const step of [1, 2, 3, 4]) await tap(`btnNext_${step}`);
  await screen('daily check-in', 'btnCheckIn');
  // Waits until the sheet is gone; otherwise the next tap could land on it while it is still
  // closing.
  const close = async () => {
    await tap('btnCloseSheet');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  // Closed without checking in, so the tour gains no turn from it.
  await close();
  await show('a game');
  await tap('btnSeeIntro');
  await screen('rules of a game', 'gameRules');
  await close();
  await tap('btnHistory');
  await screen('nothing won yet', 'gameHistoryEmpty');
  await close();
  await tap('gameBox_0');
  await screen('a gift found', 'btnSeeGift');
  await tap('btnSeeGift');
  await screen('gifts of a game', 'tab_turns');
  await close();
  await tap('gameBox_0');
  await screen('out of turns', 'outOfTurns');
  await tap('btnSeeMissions');
  await screen('missions', 'mission_CHECK_IN');
  await close();

  await tap('btnBack');
  // The home tab asks when one comes back to it: the game ends after that.
  await page.getByTestId('homeGame').filter({ visible: true }).waitFor();
  await page.waitForTimeout(500);
  // A null type ends the game while the home tab still shows its tile, which is how the tap below
  // reaches the screen of a missing game.
  await control.send('game', { isoCode: 'VN', type: null });
  await tap('homeGame');
  await screen('a game that has ended', 'gameMissing');
  // Then the home tab knows it too.
  await tap('btnBack');
  await page.getByTestId('homeGame').waitFor({ state: 'detached' });

  await control.send('game', { isoCode: 'VN', type: 'LUCKY_DRAW' });
  // Two turns go with two entries in draws: the tour expects a prize from the first and nothing
  // from the second.
  await control.send('turns', { customerId, turns: 2, draws: [2, 1] });
  await page.reload();
  await tap('homeGame');
  await screen('the lucky wheel', 'btnSpin');
  await tap('btnSpin');
  await screen('a prize of the wheel', 'wonReward');
  await tap('btnContinueGame');
  // Both results use winnerModal. Without this wait the first one, still on the screen, would be
  // shown as the second.
  await page.getByTestId('winnerModal').waitFor({ state: 'detached' });
  await screen('no prize', 'winnerModal');
  await tap('btnCloseReward');
  const data = { navigateTo: 'LuckyChristmas' };
  await control.send('push', { customerId, title: 'Christmas', body: 'Soon', data, opened: true });
  await screen('the Christmas draw', 'btnChristmasRewards');

  await control.send('game', { isoCode: 'VN', type: 'GAME_SUMMER' });
  await page.reload();
  await tap('homeGame');
  await screen('a game on a page of its own', 'gameWebView');
};
