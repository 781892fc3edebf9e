/*
 * Keeps the fetched stories, the one to open and those being listened to in one slice of the
 * state. The functions of reading do not touch the store: each takes a list and returns the next
 * one, which the caller dispatches.
 */
import type { TellingStory } from '@/lib/records/shell.ts';
import { slice } from '@/state/slice';

/** `currentTime`: where listening stopped, in seconds. */
export type ReadStory = TellingStory & { currentTime?: number };

interface StoryState {
  tellingStories: TellingStory[];
  /** The one that opens. */
  currentStory: ReadStory | null;
  /**
   * The story left last stands first, and each _id appears once as long as changes go through
   * reading.
   */
  readingStoryList: ReadStory[];
}

declare module '@/state/slice' {
  interface RootState {
    tellingStory?: StoryState;
  }
}

export const tellingStory = slice(
  'tellingStory',
  { of: 'phone', saved: true },
  { tellingStories: [], currentStory: null, readingStoryList: [] },
  {
    setListStoriesTelling: 'tellingStories',
    setStoryTellingDetail: 'currentStory',
    setReadingStoriesList: 'readingStoryList',
  },
);

const without = (list: readonly ReadStory[], { _id }: TellingStory) => list.filter((other) => other._id !== _id);

/** What is listened to, as it goes on. */
export const reading = {
  // A story already in the list gives back the same array, with its place and order untouched; a
  // new one goes to the end.
  begin: (list: ReadStory[], story: ReadStory): ReadStory[] =>
    list.some(({ _id }) => _id === story._id) ? list : [...list, story],
  /** The last one comes first. */
  leave: (list: ReadStory[], story: ReadStory, position: number): ReadStory[] =>
    position > 0 ? [{ ...story, currentTime: position }, ...without(list, story)] : list,
  end: (list: ReadStory[], story: ReadStory): ReadStory[] => without(list, story),
};

/** "02:05" */
export function writeLength(seconds: number): string {
  // Fractions are dropped first, so 125.9 becomes 125 and gives 2 and 5. There is no part for
  // hours.
  const whole = Math.floor(seconds);
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':');
}
