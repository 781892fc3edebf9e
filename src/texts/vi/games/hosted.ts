/*
 * Vietnamese texts for a game that is loading or cannot be opened, with advice on trying again.
 */
import type en from '../../en/games/hosted';
import type { Texts } from '../../types';

export default {
  'GAME_WEB_VIEW.LOADING': 'Đang tải trò chơi',
  'GAME_WEB_VIEW.ERROR_TITLE': 'Chưa mở được trò chơi',
  'GAME_WEB_VIEW.ERROR_SUB_TITLE': 'Bạn kiểm tra mạng rồi mở lại từ trang chủ nhé.',
  'GAME_WEB_VIEW.ERROR_BUTTON_TITLE': 'Quay lại',
} satisfies Texts<typeof en>;
