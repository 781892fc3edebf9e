/*
 * Thai wording for a puzzle of numbered pieces, which are opened with answers and posts in the
 * community.
 */
import type { Texts } from '@/texts/types';
import type en from '../../en/games/puzzle';

/**
 * NOT_POSTED means that the post itself failed, NOT_COUNTED that the piece did not open. POSTED
 * says one step is still left, so a post alone does not open the piece.
 */
export default {
  'PUZZLE_GAME.NUMBER_OF_PLAY': 'สิทธิ์เล่นที่เหลือ: {{t}}',
  'PUZZLE_GAME.PIECE': 'ชิ้นที่ {{t}}',
  'PUZZLE_GAME.PIECE_OPEN': 'ชิ้นที่ {{t}} เล่นได้',
  'PUZZLE_GAME.PIECE_LOCKED': 'ชิ้นที่ {{t}} ล็อกอยู่',
  'PUZZLE_GAME.PIECE_SOLVED': 'ชิ้นที่ {{t}} สำเร็จแล้ว',
  'PUZZLE_GAME.CHECK_ANSWER': 'ตรวจคำตอบ',
  'PUZZLE_GAME.SEND_ANSWER': 'ส่งคำตอบ',
  'PUZZLE_GAME.WRONG': 'ยังไม่ใช่',
  'PUZZLE_GAME.WRONG_HINT': 'ลองคิดอีกครั้ง รอบต่อไปใช้อีกหนึ่งสิทธิ์',
  'PUZZLE_GAME.POST_TITLE': 'โพสต์เพื่อเปิดชิ้นนี้',
  'PUZZLE_GAME.NOT_POSTED': 'โพสต์ยังส่งไม่ได้ ลองอีกครั้ง',
  'PUZZLE_GAME.NOT_COUNTED': 'ชิ้นนี้ยังไม่เปิด ลองอีกครั้ง',
  'PUZZLE_GAME.POSTED': 'โพสต์อยู่ในคอมมูนิตี้แล้ว เหลืออีกขั้นเดียวก็เปิดชิ้นนี้ได้',
  'PUZZLE_GAME.SOLVE': 'เปิดชิ้นนี้',
} satisfies Texts<typeof en>;
