/*
 * Checks the slides at the borders of their tiers and the timing of the story. The slide tests
 * call `slidesOf` on small partial reports; the story tests run `useStory` on fake timers, with
 * the foreground hook mocked so that a test can send the app away.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useIsForeground } from '@/lib/device/foreground';
import type { YearEndReport } from '@/lib/records/campaigns.ts';
import { type Line, slidesOf } from './slides';
import { useStory } from './useStory';

jest.mock('@/lib/device/foreground', () => ({ useIsForeground: jest.fn(() => true) }));

/**
 * `rank` hands back its key, so no translations are needed.
 */
const tell = (report: Partial<YearEndReport>) =>
  slidesOf(report, { userName: 'Lan', service: 'Home cleaning', money: '100 VND', rank: (key) => key });
const figureOf = (lines: readonly Line[] = []) => {
  const line = lines.find(({ look }) => look === 'figure');
  return line && 'values' in line ? line.values : undefined;
};

// Both sides of each border, 3 and 4, 29 and 30, and a missing number, which prints as 0.
it.each([
  [undefined, 'zuPlus', 'LOW', 0],
  [3, 'zuPlus', 'LOW', 3],
  [4, 'zuVIP', 'MEDIUM', 4],
  [29, 'zuVIP', 'MEDIUM', 29],
  [30, 'zuVVIP', 'HIGH', 30],
])('%s visits are a ticket %s', (totalTaskDone, ticketTier, bookingsFreq, taskDone) => {
  const [welcome, visits] = tell({ totalTaskDone });
  expect(welcome?.info).toEqual({ ticketTier });
  expect(visits?.info).toEqual({ bookingsFreq });
  expect(figureOf(visits?.lines)).toMatchObject({ taskDone });
});

// Zero friends have no figure line, hence the undefined count; a missing number has one that reads
// 0.
it.each([
  [0, 'bgScreen6_0', undefined, '3_2'],
  [undefined, 'bgScreen6_0', 0, '3_1'],
  [4, 'bgScreen6_4', 4, '3_1'],
  [7, 'bgScreen6_5', 7, '3'],
])('%s friends stand on the balcony', (numberOfReferred, scene, count, closing) => {
  const friends = tell({ numberOfReferred })[5];
  expect(friends?.scene).toBe(scene);
  expect(figureOf(friends?.lines)?.count).toBe(count);
  expect(friends?.lines.at(-1)).toMatchObject({ text: `YEAR_END_SUMMARY.SCREEN_6_CONTENT_${closing}` });
});

// 'constructor' exists on every object by inheritance and must still end as bronze.
it.each([
  [{}, 'bgRankBronze', 'screen7_50'],
  [{ rankInfo: { rankName: 'constructor' }, totalTaskDuration: 99 }, 'bgRankBronze', 'screen7_50'],
  [{ rankInfo: { rankName: 'GOLD' }, totalTaskDuration: 100 }, 'bgRankGold', 'screen7_100'],
  [{ rankInfo: { rankName: 'PLATINUM' }, totalTaskDuration: 150 }, 'bgRankPlatinum', 'screen7_150'],
])('%j ends with its tier and its hours', (report, rank, hours) => {
  const slides = tell(report);
  expect([slides[4]?.scene, slides[6]?.scene]).toEqual([rank, hours]);
});

describe('the story', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(1000 * seconds));

  it.each(['held', 'out of sight'])(
    'goes on by itself, waits while it is %s and ends on its last slide',
    async (how) => {
      const { result, rerender } = await renderHook(() => useStory(3));
      // Holding goes through the hook's own functions. The mock causes no render by itself, so
      // that way needs a `rerender`; its last call leaves the foreground true for the next test.
      const setWaiting = async (isWaiting: boolean) => {
        if (how === 'held') return act(async () => result.current[isWaiting ? 'hold' : 'release']());
        jest.mocked(useIsForeground).mockReturnValue(!isWaiting);
        return rerender(undefined);
      };
      await pass(9);
      expect(result.current.index).toBe(0);
      await pass(1.2);
      expect(result.current.index).toBe(1);

      // Four of the ten seconds are told before the wait, so about six remain: five more stay on
      // the slide, and another 1.5 pass its end.
      await pass(4);
      await setWaiting(true);
      await pass(20);
      expect(result.current.index).toBe(1);
      await setWaiting(false);
      await pass(5);
      expect(result.current.index).toBe(1);
      await pass(1.5);
      expect(result.current.index).toBe(2);

      await pass(30);
      expect(result.current.index).toBe(2);
    },
  );

  it('tells a slide from its beginning when the customer turns back to it', async () => {
    const { result } = await renderHook(() => useStory(3));
    await pass(8);
    await act(async () => result.current.turnTo(0));
    // Sixteen seconds in all, yet only eight since the turn, so the first slide still shows.
    await pass(8);
    expect(result.current.index).toBe(0);
  });
});
