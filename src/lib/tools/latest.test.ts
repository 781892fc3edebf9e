/*
 * Settles the answers of several calls out of order, so that what comes back depends on which call
 * was newest.
 */
import { latest } from './latest';

it('keeps only the newest answer, and none after the end', async () => {
  const answers: { done: (text: string) => void; fail: (why: Error) => void }[] = [];
  const find = latest((_text: string) => new Promise<string>((done, fail) => answers.push({ done, fail })));
  const calls = [find('h'), find('ho'), find('home')];
  answers[2]?.done('home');
  answers[0]?.done('h');
  answers[1]?.fail(new Error('too late to matter'));
  expect(await Promise.all(calls)).toEqual([undefined, undefined, 'home']);

  const last = find('house');
  // Four calls have raised the counter to 4; cancelling makes it 5, so the fourth answer counts as
  // overtaken.
  find.cancel();
  answers[3]?.done('house');
  expect(await last).toBeUndefined();
});
