/*
 * Korean labels for playing bedtime stories. The wording speaks of listening throughout, although
 * some keys mention reading or watching.
 */
import type en from '../en/stories';
import type { Texts } from '../types';

export default {
  'TELLING_STORY.TITLE': '잠자리 동화',
  'TELLING_STORY.READING_STORY': '듣다 만 동화',
  'TELLING_STORY.WATCHING': '이어 듣기',
  'TELLING_STORY.READ_MODE': '한 편 더',
  'TELLING_STORY.PLAY': '듣기',
  'TELLING_STORY.PAUSE': '일시 정지',
} satisfies Texts<typeof en>;
