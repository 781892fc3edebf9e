/*
 * Checks the order and the moments of events when the clock jumps, including one that is only
 * scheduled by another.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { createClock } from './clock.ts';

test('time set forward lets everything due happen in order, each at its own moment', () => {
  const clock = createClock();
  const start = Number(clock.now());
  const happened: [string, number][] = [];
  const note = (name: string) => happened.push([name, Math.round((Number(clock.now()) - start) / 1000)]);
  clock.after(60_000, 'work', () => {
    note('starts');
    clock.after(30_000, 'end', () => note('ends'));
  });
  clock.after(10_000, 'accept', () => note('accepted'));
  clock.after(20_000, 'lost', () => note('lost'));
  clock.forget('lost');

  // Stopped, the clock holds back what is due. Once live, 'end' counts from its parent's moment:
  // 60 + 30 gives 90, not 330.
  clock.set({ live: false, now: new Date(start + 300_000) });
  assert.deepEqual(happened, []);
  clock.set({ live: true });
  assert.deepEqual(happened, [
    ['accepted', 10],
    ['starts', 60],
    ['ends', 90],
  ]);
  clock.reset();
});
