/*
 * Thai wording that games have in common: turns left, missions, gifts received and the daily
 * check-in.
 */
import type en from '../../en/games/shared';
import type { Texts } from '../../types';

/**
 * GAME.FOUND_ON and GAME.RECEIVED_ON read the same in Thai but remain two keys, since another
 * language may word them differently.
 */
export default {
  'GAME.NOT_LOADED': 'เปิดเกมไม่ได้',
  'GAME.OVER': 'เกมนี้จบแล้ว',
  'GAME.MISSIONS': 'ภารกิจ',
  'GAME.HISTORY': 'ประวัติ',
  'GAME.TURNS_LEFT': 'สิทธิ์เล่นที่เหลือ: **{{t}}**',
  'GAME.MUSIC': 'เพลง',
  'GAME.GIFTS': 'ของขวัญ',
  'GAME.TURNS': 'สิทธิ์เล่น',
  'GAME.FOUND_ON': 'ได้รับเมื่อ {{t}}',
  'GAME.RECEIVED_ON': 'ได้รับเมื่อ {{t}}',
  'GAME.NO_GIFTS': 'ยังไม่มีของขวัญ',
  'GAME.NO_TURNS': 'ยังไม่ได้รับสิทธิ์เพิ่ม',
  'GAME.DO_MISSIONS': 'ทำภารกิจเพื่อรับสิทธิ์เพิ่ม',
  'GAME.SEE_MISSIONS': 'ดูภารกิจ',
  'GAME.CHECK_IN': 'เช็กอินรายวัน',
  'GAME.CHECK_IN_HINT': 'แวะมาทุกวัน รับสิทธิ์เพิ่มทุกวัน',
  'GAME.CHECK_IN_NOW': 'เช็กอิน',
  'GAME.CHECKED_IN': 'วันนี้เช็กอินแล้ว',
  'GAME.COME_BACK': 'พรุ่งนี้มารับสิทธิ์ใหม่กัน',
} satisfies Texts<typeof en>;
