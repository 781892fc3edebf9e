/*
 * Vietnamese texts for a game of numbered boxes: its tutorial, the gift found and the notice that
 * the turns have run out.
 */
import type en from '../../en/games/board';
import type { Texts } from '../../types';

/**
 * GAME.MUSIC is also a key in the shared game texts, with the same word, so a change here belongs
 * there too.
 */
export default {
  'GAME.BOX': 'Hộp {{t}}',
  'GAME.MUSIC': 'Nhạc',
  'PRESENT_UNBOXING.GUIDE': 'Cách chơi',
  'PRESENT_UNBOXING.UNDERSTAND': 'Đã hiểu',
  'PRESENT_UNBOXING.TUTORIAL_MISSION': 'Làm nhiệm vụ để có thêm lượt.',
  'PRESENT_UNBOXING.TUTORIAL_HISTORY': 'Quà bạn nhận nằm ở đây.',
  'PRESENT_UNBOXING.TUTORIAL_GUIDE': 'Xem lại luật chơi bất cứ lúc nào.',
  'PRESENT_UNBOXING.TUTORIAL_SHARE': 'Khoe trò chơi với bạn bè.',
  'PRESENT_UNBOXING.RECEIVED_GIFT_MODAL_TITLE': 'Bạn tìm thấy quà rồi!',
  'PRESENT_UNBOXING.CONTINUE': 'Tiếp tục',
  'PRESENT_UNBOXING.SEE_GIFT': 'Xem quà',
  'WATER_GUN.MESSAGE_NOT_ENOUGH_SPIN': 'Bạn hết lượt rồi',
} satisfies Texts<typeof en>;
