/*
 * Thai wording for a game of numbered boxes: a short tutorial, the gift that was found and the end
 * of the turns.
 */
import type en from '../../en/games/board';
import type { Texts } from '../../types';

/**
 * GAME.MUSIC also stands in games/shared.ts with the same word; change both together so that the
 * label stays the same.
 */
export default {
  'GAME.BOX': 'กล่องที่ {{t}}',
  'GAME.MUSIC': 'เพลง',
  'PRESENT_UNBOXING.GUIDE': 'วิธีเล่น',
  'PRESENT_UNBOXING.UNDERSTAND': 'เข้าใจแล้ว',
  'PRESENT_UNBOXING.TUTORIAL_MISSION': 'ทำภารกิจเพื่อรับสิทธิ์เพิ่ม',
  'PRESENT_UNBOXING.TUTORIAL_HISTORY': 'ของที่ได้จะอยู่ที่นี่',
  'PRESENT_UNBOXING.TUTORIAL_GUIDE': 'ดูกติกาได้ทุกเมื่อ',
  'PRESENT_UNBOXING.TUTORIAL_SHARE': 'อวดเกมนี้กับเพื่อนๆ',
  'PRESENT_UNBOXING.RECEIVED_GIFT_MODAL_TITLE': 'คุณเจอของขวัญแล้ว!',
  'PRESENT_UNBOXING.CONTINUE': 'เล่นต่อ',
  'PRESENT_UNBOXING.SEE_GIFT': 'ดูของขวัญ',
  'WATER_GUN.MESSAGE_NOT_ENOUGH_SPIN': 'หมดสิทธิ์เล่นแล้ว',
} satisfies Texts<typeof en>;
