/*
 * Checks three calculations that need no screen: where the wheel stops, which Christmas draw a
 * moment belongs to, and how a countdown is written.
 */
import { clockOf, nextDraw, stageOf } from './christmas';
import { restOf } from './FortuneWheel';

// Each of eight segments takes 45 degrees off 1445: segment 3 gives 1445 - 3 * 45 = 1310. A
// missing segment rests where segment 0 does.
test.each([
  [0, 1445],
  [1, 1400],
  [3, 1310],
  [undefined, 1445],
])('segment %s of eight comes to rest at %d degrees', (segment, angle) => {
  expect(restOf(segment, 8)).toBe(angle);
});

// The moments name no zone, so they are read as local time.
test.each([
  ['2021-12-17T09:00:00', 1, 'on'],
  ['2021-12-20T12:00:00', 2, 'counting'],
  ['2021-12-24T00:00:00', 2, 'on'],
  ['2021-12-26T00:00:00', 3, 'counting'],
  ['2022-01-02T00:00:00', 3, 'over'],
])('on %s the page is about draw %d, which is %s', (moment, number, stage) => {
  const now = new Date(moment);
  expect([nextDraw(now).number, stageOf(now)]).toEqual([number, stage]);
});

// From a day on, days are written and seconds left out; the short case has it the other way round.
test.each([
  [3 * 86_400 + 12 * 3600, 'LUCKY_CHRISTMAS.DAYS 03, LUCKY_CHRISTMAS.HOURS 12, COUNTDOWN_MINUTE 00'],
  [30, 'LUCKY_CHRISTMAS.HOURS 00, COUNTDOWN_MINUTE 00, COUNTDOWN_SECOND 30'],
])('%d seconds are written as %s', (seconds, written) => {
  expect(
    clockOf(seconds)
      .map(({ label, digits }) => `${label} ${digits}`)
      .join(', '),
  ).toBe(written);
});
