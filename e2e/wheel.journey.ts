import assert from 'node:assert/strict';
import { journey } from './harness.ts';
import { enter, signIn } from './steps.ts';

const LAN = { isoCode: 'VN', phone: '0987000846', password: 'Lan12345', name: 'Lan', language: 'en' };

journey(
  'wheel',
  async (walk) => {
    const { page, control, tap } = walk;
    const { _id: customerId } = await control.send<{ _id: string }>('customers', LAN);
    await control.send('game', { isoCode: 'VN', type: 'LUCKY_DRAW' });
    await enter(walk);
    await signIn(walk, LAN.phone, LAN.password);
    const give = (turns: number, draws: number[] = []) => control.send('turns', { customerId, turns, draws });
    await give(2, [2, 1]);
    const spins = (count: string) => page.getByTestId('numberOfSpins').filter({ hasText: count }).waitFor();
    await tap('homeGame');
    await spins('You have 2 spins');

    // The line breaks while the backend draws: the turn that it took is played on, not a second one.
    await page.route(
      '**/use-lucky-draw-v2',
      async (route) => {
        await route.fetch();
        await route.abort();
      },
      { times: 1 },
    );
    await tap('btnSpin');
    await page.getByTestId('wonReward').filter({ hasText: 'Any coffee' }).waitFor();
    assert.equal((await control.calls('use-lucky-draw-v2')).length, 1);

    // No prize on the next turn, which is the last one.
    await tap('btnContinueGame');
    await page.getByTestId('wonReward').waitFor({ state: 'detached' });
    await page.getByTestId('winnerModal').waitFor();
    assert.equal(await page.getByTestId('btnShareReward').count(), 0);
    await tap('btnContinueGame');
    await spins('You have 0 spins');

    // A turn that was used elsewhere is refused, and the wheel then knows how many there are.
    await give(1);
    await tap('btnMyRewards');
    await page.getByText('Any coffee').filter({ visible: true }).first().waitFor();
    await tap('btnBack');
    await spins('You have 1 spin');
    await give(0);
    await tap('btnSpin');
    await tap('btnActionAlert0');
    await spins('You have 0 spins');
    await give(1, [0]);
    await tap('btnMyRewards');
    await tap('btnBack');
    await spins('You have 1 spin');
    await tap('btnSpin');
    await page.getByTestId('wonReward').waitFor();
  },
  { reducedMotion: 'reduce' },
);
