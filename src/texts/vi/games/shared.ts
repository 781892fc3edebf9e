/*
 * Vietnamese texts for a game's missions, history, gifts, turns and daily check-in, worded without
 * naming a particular game.
 */
import type en from '../../en/games/shared';
import type { Texts } from '../../types';

/**
 * FOUND_ON and RECEIVED_ON read the same in Vietnamese but are separate keys. Their {{t}} is a
 * date, whereas in TURNS_LEFT it is a count.
 */
export default {
  'GAME.NOT_LOADED': 'Chưa mở được trò chơi',
  'GAME.OVER': 'Trò chơi đã kết thúc',
  'GAME.MISSIONS': 'Nhiệm vụ',
  'GAME.HISTORY': 'Lịch sử',
  'GAME.TURNS_LEFT': 'Còn lại: **{{t}}** lượt',
  'GAME.MUSIC': 'Nhạc',
  'GAME.GIFTS': 'Quà',
  'GAME.TURNS': 'Lượt',
  'GAME.FOUND_ON': 'Nhận ngày {{t}}',
  'GAME.RECEIVED_ON': 'Nhận ngày {{t}}',
  'GAME.NO_GIFTS': 'Chưa có quà',
  'GAME.NO_TURNS': 'Chưa nhận thêm lượt nào',
  'GAME.DO_MISSIONS': 'Làm nhiệm vụ để có thêm lượt nhé.',
  'GAME.SEE_MISSIONS': 'Xem nhiệm vụ',
  'GAME.CHECK_IN': 'Điểm danh mỗi ngày',
  'GAME.CHECK_IN_HINT': 'Mỗi ngày ghé qua, bạn có thêm lượt.',
  'GAME.CHECK_IN_NOW': 'Điểm danh',
  'GAME.CHECKED_IN': 'Hôm nay đã điểm danh',
  'GAME.COME_BACK': 'Mai ghé lại nhận lượt mới nhé!',
} satisfies Texts<typeof en>;
