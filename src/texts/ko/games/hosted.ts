/*
 * Korean texts shown while a game loads and when it can't be opened, with a way back.
 */
import type en from '../../en/games/hosted';
import type { Texts } from '../../types';

export default {
  'GAME_WEB_VIEW.LOADING': '게임을 불러오는 중',
  'GAME_WEB_VIEW.ERROR_TITLE': '게임을 열지 못했어요',
  'GAME_WEB_VIEW.ERROR_SUB_TITLE': '인터넷 연결을 확인하고 홈에서 다시 열어 주세요.',
  'GAME_WEB_VIEW.ERROR_BUTTON_TITLE': '뒤로',
} satisfies Texts<typeof en>;
