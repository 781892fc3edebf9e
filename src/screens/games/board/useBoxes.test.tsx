/*
 * Checks which boxes remain on show after a series of openings, and how pictures are dealt. The
 * hook runs under a hand-made game context whose turns the test lowers itself, between opening and
 * closing, as a draw would.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { BoardGame } from '@/lib/records/games.ts';
import { type Game, GameContext } from '../shared/game';
import { deal, useBoxes } from './useBoxes';
import { UNBOXING, WATER } from './variants';

const boardOf = (boxes: number, pool: number) =>
  ({
    boxes: Array.from({ length: boxes }, (_, index) => ({ _id: `${index + 1}`, image: `own ${index + 1}` })),
    randomBoxImages: Array.from({ length: pool }, (_, index) => ({ image: `dealt ${index + 1}` })),
  }) as BoardGame;

// In the second row 7 turns meet 5 presents. Opening 1 and 2 leaves 6 and 5 turns, enough for all
// five, so both stay; 4 and 3 then go, and 1, 2 and 5 remain for the last 3 turns.
test.each([
  ['all presents while there are turns enough', UNBOXING, 5, 7, ['1'], '12345'],
  ['as many presents as turns, without the opened ones', UNBOXING, 5, 7, ['1', '2', '4', '3'], '125'],
  ['the first presents where turns are few', UNBOXING, 5, 2, [], '12'],
  ['the rest of them after an opening', UNBOXING, 5, 2, ['1'], '2'],
  ['no present without a turn', UNBOXING, 5, 1, ['1'], ''],
  ['all toys without a turn', WATER, 5, 0, [], '12345'],
  ['the toys that were not hit', WATER, 5, 2, ['2', '4'], '135'],
  ['all toys anew after the last one', WATER, 3, 9, ['1', '2', '3'], '123'],
])('%s', async (_name, variant, count, firstTurns, opened, expected) => {
  const board = boardOf(count, 0);
  let turns = firstTurns;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <GameContext value={{ turns, at: 1, isSignedIn: true } as Game}>{children}</GameContext>
  );
  // Stillness keeps the timer that picks a tipping box from starting.
  const { result, rerender, unmount } = await renderHook(() => useBoxes(board, variant, true), { wrapper });
  for (const _id of opened) {
    // Both calls come from the render before the opening, as in the scene: `close` has to see the
    // turns from before the draw.
    const before = result.current;
    await act(async () => before.open(_id));
    turns -= 1;
    await rerender({});
    // Nothing moves before the gift shows.
    expect(result.current.boxes).toEqual(before.boxes);
    await act(async () => before.close(_id, true));
  }
  expect(result.current.boxes.map(({ _id }) => _id).join('')).toBe(expected);
  await unmount();
});

test('pictures are dealt once each, in another order with each deal; boxes beyond the pool keep their own', () => {
  const board = boardOf(4, 3);
  // Fixed seeds from 1 to 20 make the deals the same on each run.
  const deals = Array.from({ length: 20 }, (_, seed) => deal(board, seed + 1).map(({ image }) => image));
  for (const images of deals) expect([...images].sort()).toEqual(['dealt 1', 'dealt 2', 'dealt 3', 'own 4']);
  expect(new Set(deals.map(String)).size).toBeGreaterThan(1);
});
