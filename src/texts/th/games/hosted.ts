/*
 * Thai wording for a game in a web view: loading, and what to check when it does not open.
 */
import type en from '../../en/games/hosted';
import type { Texts } from '../../types';

export default {
  'GAME_WEB_VIEW.LOADING': 'กำลังโหลดเกม',
  'GAME_WEB_VIEW.ERROR_TITLE': 'เปิดเกมไม่สำเร็จ',
  'GAME_WEB_VIEW.ERROR_SUB_TITLE': 'ตรวจสอบอินเทอร์เน็ตแล้วเปิดใหม่จากหน้าแรก',
  'GAME_WEB_VIEW.ERROR_BUTTON_TITLE': 'ย้อนกลับ',
} satisfies Texts<typeof en>;
