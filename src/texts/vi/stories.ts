/*
 * Vietnamese labels for listening to bedtime stories.
 */
import type en from '../en/stories';
import type { Texts } from '../types';

/**
 * Some keys speak of reading or watching, but the texts speak of listening throughout.
 */
export default {
  'TELLING_STORY.TITLE': 'Truyện trước giờ ngủ',
  'TELLING_STORY.READING_STORY': 'Bạn đang nghe dở',
  'TELLING_STORY.WATCHING': 'Nghe tiếp',
  'TELLING_STORY.READ_MODE': 'Thêm một truyện nữa',
  'TELLING_STORY.PLAY': 'Nghe',
  'TELLING_STORY.PAUSE': 'Tạm dừng',
} satisfies Texts<typeof en>;
