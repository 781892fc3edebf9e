/*
 * Checks how lengths are written and how the reading list is ordered.
 */
import type { TellingStory } from '@/lib/records/shell.ts';
import { reading, writeLength } from './slice';

/**
 * An _id is enough, as the list compares nothing else.
 */
const story = (_id: string) => ({ _id }) as TellingStory;
const [moon, owl] = [story('moon'), story('owl')];

// Minutes run on past the hour: 3725 is 62 times 60 and 5.
test.each([
  [125, '02:05'],
  [3725, '62:05'],
])('%d seconds are written as %s', (seconds, text) => expect(writeLength(seconds)).toBe(text));

test('who stops a story finds it first in the list, at the place; a whole one leaves it', () => {
  let list = reading.begin(reading.begin([], moon), owl);
  expect(reading.begin(list, moon)).toEqual([moon, owl]);
  // Stopping at 0 changes neither order nor place.
  expect(reading.leave(list, owl, 0)).toEqual([moon, owl]);
  list = reading.leave(list, owl, 30);
  expect(list).toEqual([{ ...owl, currentTime: 30 }, moon]);
  expect(reading.begin(list, owl)).toEqual(list);
  expect(reading.end(list, owl)).toEqual([moon]);
});
