/*
 * Gives Thai labels to the bedtime stories: resume one, pick another, play or pause.
 */
import type en from '../en/stories';
import type { Texts } from '../types';

export default {
  'TELLING_STORY.TITLE': 'นิทานก่อนนอน',
  'TELLING_STORY.READING_STORY': 'ฟังค้างไว้',
  'TELLING_STORY.WATCHING': 'ฟังต่อ',
  'TELLING_STORY.READ_MODE': 'อีกสักเรื่อง',
  'TELLING_STORY.PLAY': 'ฟัง',
  'TELLING_STORY.PAUSE': 'หยุดชั่วคราว',
} satisfies Texts<typeof en>;
