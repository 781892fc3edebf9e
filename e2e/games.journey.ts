/*
 * Plays each game of the table from sign-in to a booked cleaning. The backend is prepared before
 * the app is entered: a customer, a game, two turns and a fixed draw. The page then earns a turn,
 * plays through a lost answer and takes the gift's code into a booking, whose request is checked
 * at the backend.
 */
import assert from 'node:assert/strict';
import type { User } from '../src/lib/records/account.ts';
import { journey } from './harness.ts';
import { bookWithGift, enter, home, signIn } from './steps.ts';

const LINH = { isoCode: 'VN', phone: '0987000777', password: 'Linh1234', name: 'Linh', locations: [home] };
/** Its place in the boxes. */
const CLEANING = 1;

// Boxes on the screen before and after one play: unboxing keeps its two, the water gun goes from
// six to five.
for (const [type, shows] of [
  ['PRESENT_UNBOXING', { before: 2, after: 2 }],
  ['WATER_GUN', { before: 6, after: 5 }],
] as const)
  journey(
    `${type}: a turn is earned, a gift is won once though its answer got lost, and books a cleaning`,
    async (walk) => {
      const { page, control, tap } = walk;
      const { _id: customerId } = await control.send<User>('customers', LINH);
      await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
      await control.send('world', { live: false });
      await control.send('game', { isoCode: 'VN', type });
      await control.send('turns', { customerId, turns: 2, draws: [CLEANING] });
      const turnsAre = (turns: number) =>
        page
          .getByTestId('txtTurnNumber')
          .filter({ hasText: `${turns}` })
          .waitFor();
      const boxes = () => page.getByTestId(/^gameBox_/).count();

      await enter(walk);
      await signIn(walk, LINH.phone, LINH.password);
      await tap('homeGame');
      for (const step of [1, 2, 3, 4]) await tap(`btnNext_${step}`);
      assert.equal(await boxes(), shows.before);
      await tap('btnCheckIn');
      // Two turns from the setup, and one for checking in.
      await turnsAre(3);
      await page.getByRole('dialog').waitFor({ state: 'detached' });

      // The answer to the play gets lost. That 2 turns and a single gift follow shows that the
      // play counted once.
      await control.send('answers', { path: 'use-present-unboxing', merge: true, drop: true, times: 1 });
      await tap('gameBox_0');
      await page.getByTestId('foundGift').waitFor();
      await turnsAre(2);
      await tap('btnSeeGift');
      const gift = page.getByTestId(/^gifts_/);
      await gift.first().waitFor();
      // count() does not wait, so the first gift has to be there before it is asked.
      assert.equal(await gift.count(), 1);
      assert.equal(await boxes(), shows.after);

      await gift.click();
      await tap('myReward_0');
      const code = await page.getByTestId('myRewardDetailPromotionCodeTxt').innerText();
      await bookWithGift(walk);
      const [booking] = await control.calls('booking/home-cleaning');
      assert.deepEqual(booking?.body.promotion, { code });
    },
  );
