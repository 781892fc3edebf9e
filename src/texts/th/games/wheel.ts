/*
 * Thai wording for the lucky wheel: turns left, the spin, the prize and sharing the win.
 */
import type en from '../../en/games/wheel';
import type { Texts } from '../../types';

/**
 * GAME_LUCKY_DRAW.SPIN_AGAIN is for a spin that may or may not have counted. It must keep its
 * warning that spinning again can cost one more turn. GAME_LUCKY_DRAW.NUMBER_OF_SPIN_2 holds only
 * the counting word, without the number.
 */
export default {
  MY_REWARD_MINI_GAME: 'ของรางวัลของฉัน',
  MINI_GAME_BUTTON_SPIN: 'หมุน',
  BUTTON_CONTINUE_MINI_GAME: 'หมุนอีกครั้ง',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_1': 'เหลือสิทธิ์หมุน',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_2': { one: 'ครั้ง', other: 'ครั้ง' },
  'GAME_LUCKY_DRAW.NO_SPIN': 'สิทธิ์หมุนหมดแล้ว ไว้แวะมาใหม่',
  'GAME_LUCKY_DRAW.SPIN_AGAIN': 'ยังไม่ทราบว่าการหมุนครั้งล่าสุดถูกนับหรือไม่ หากหมุนอีกครั้ง อาจใช้สิทธิ์เพิ่มอีกหนึ่งครั้ง',
  'GAME_LUCKY_DRAW.INSTRUCTION': 'วิธีเล่น',
  'GAME_LUCKY_DRAW.REWARD': 'ของรางวัลที่ลุ้นได้',
  'GAME_LUCKY_DRAW.MORE': 'ดูของรางวัลทั้งหมด',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_1': 'ยินดีด้วย!',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_2': 'คุณได้รับ',
  SHARE_MINI_GAME: 'แชร์',
  'GAME_LUCKY_DRAW.ERROR': 'โหลดวงล้อไม่สำเร็จ ตรวจสอบอินเทอร์เน็ตแล้วลองอีกครั้ง',
  'GAME_LUCKY_DRAW.RELOAD': 'ลองอีกครั้ง',
  WINNER_TITLE: 'ฉันได้รางวัลจากวงล้อนำโชคของ Vindaro!',
} satisfies Texts<typeof en>;
