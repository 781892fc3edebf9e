import assert from 'node:assert/strict';
import { CHALLENGES } from '../backend/games/puzzle.ts';
import { journey } from './harness.ts';
import { enter, joinCommunity, signIn } from './steps.ts';

const customerId = 'vn-customer-1';

/** The places of the right answers; of a survey any will do. */
function rightAnswers(order: number): number[] {
  const challenge = CHALLENGES[order];
  if (!challenge || challenge === 'POST') return [];
  const right = challenge.answers.flatMap(([, isRight], place) => (isRight ? [place + 1] : []));
  return right.length ? right : [1];
}

journey('puzzle', async (walk) => {
  const { page, control, tap, fill } = walk;
  const see = (testID: string) => page.getByTestId(testID).filter({ visible: true }).first().waitFor();
  await control.send('world', { live: false });
  await control.send('game', { isoCode: 'VN', type: 'CHALLENGE_GAME' });
  await control.send('community/member', { customerId, isMember: false });
  await enter(walk);
  await signIn(walk, '0912345678', 'Vindaro123');

  // The tour of the game ends at the first piece, which is a post.
  await tap('homeGame');
  for (const step of [1, 2, 3, 4, 5]) await tap(`btnNext_${step}`);
  await fill('inputPost', 'Sundays smell of lemon.');
  await control.send('answers', { path: 'submit-challenge-quiz', status: 500, body: {} });
  await tap('btnSendPost');

  // Who is new to the community is introduced to it; then the post goes out by itself.
  await joinCommunity(walk);

  // The challenge was refused. Trying again writes no second post, not even after leaving.
  await page.getByText('The piece isn’t solved yet').waitFor();
  await tap('btnBack');
  await tap('piece_5');
  await page.getByRole('button', { name: 'Solve the piece' }).click();
  await see('firstChallengeComplete');
  assert.equal((await control.calls('create-post')).length, 1);
  await tap('btnBack');

  // Each solved piece opens the next one. A wrong answer costs a turn, also where nobody hears that it was wrong.
  await control.send('turns', { customerId, turns: 1 });
  await tap('piece_1');
  await tap('answer_1');
  await control.send('answers', { path: 'submit-challenge-quiz', drop: true, merge: true });
  await tap('btnSendAnswer');
  await see('quizLost');
  await tap('btnSeeMissions');
  await page.getByText('Turns left: 0').filter({ visible: true }).first().waitFor();
  await tap('btnCloseSheet');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await control.send('turns', { customerId, turns: 8 });
  await tap('btnSeeIntro');
  await tap('btnBack');
  for (const order of CHALLENGES.keys()) {
    if (CHALLENGES[order] === 'POST') continue;
    await page.getByRole('button', { name: `Piece ${order + 1}, ready to play` }).click();
    for (const place of rightAnswers(order)) await tap(`answer_${place}`);
    await tap('btnSendAnswer');
    await see('quizWon');
    await tap(order === CHALLENGES.length - 1 ? 'btnSeeGift' : 'btnBackToPuzzle');
  }

  // Nine gifts, and the whole picture.
  await see('gameHistory');
  const gifts = page.locator('[data-testid^="gifts_"]');
  await gifts.nth(8).waitFor();
  assert.equal(await gifts.count(), 9);
  await tap('btnCloseSheet');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await see('btnProgramDetails');
  const music = page.getByRole('switch', { name: 'Music' });
  assert.equal(await music.isChecked(), false);
  await music.click();
  await page.getByRole('switch', { name: 'Music', checked: true }).waitFor();
  await tap('piece_9');
  await see('puzzlePassed');
});
