/*
 * Malay wording for bedtime stories: headings for going on with a story or taking one more, and
 * labels to listen and pause.
 */
import type en from '../en/stories';
import type { Texts } from '../types';

export default {
  'TELLING_STORY.TITLE': 'Cerita sebelum tidur',
  'TELLING_STORY.READING_STORY': 'Sambung cerita anda',
  'TELLING_STORY.WATCHING': 'Sambung dengar',
  'TELLING_STORY.READ_MODE': 'Satu cerita lagi',
  'TELLING_STORY.PLAY': 'Dengar',
  'TELLING_STORY.PAUSE': 'Jeda',
} satisfies Texts<typeof en>;
