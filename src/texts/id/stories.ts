/*
 * Indonesian texts for bedtime stories: going on with one, hearing it again, playing and pausing.
 */
import type en from '../en/stories';
import type { Texts } from '../types';

export default {
  'TELLING_STORY.TITLE': 'Dongeng sebelum tidur',
  'TELLING_STORY.READING_STORY': 'Lanjutkan ceritamu',
  'TELLING_STORY.WATCHING': 'Dengarkan lagi',
  'TELLING_STORY.READ_MODE': 'Satu cerita lagi',
  'TELLING_STORY.PLAY': 'Dengarkan',
  'TELLING_STORY.PAUSE': 'Jeda',
} satisfies Texts<typeof en>;
