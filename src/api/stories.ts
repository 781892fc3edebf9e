/*
 * Reads the story list with one shared path prefix, so that all four countries ask the same place.
 */
import { countryFamily, list } from '@/lib/backend/countryFamily';
import type { TellingStory } from '@/lib/records/shell.ts';

const SHELF = 'v5/api-asker-vn';

/** One shelf for all countries. */
export const { getListStoryTellingAPI } = countryFamily(
  { VN: SHELF, TH: SHELF, ID: SHELF, MY: SHELF },
  { getListStoryTellingAPI: list<[], TellingStory>('get-list-fairy-tale') },
);
