/*
 * Thai wording for a Christmas prize draw with three rounds before the year ends, a countdown and
 * the way to the wheel.
 */
import type en from '../../en/games/christmas';
import type { Texts } from '../../types';

/**
 * LUCKY_CHRISTMAS_HAD_SPINS reads on into LUCKY_CHRISTMAS_NUM_SPINS: "คุณมี" and then "3 สิทธิ์"
 * for three turns. Reword them as one sentence.
 */
export default {
  LUCKY_CHRISTMAS_TITLE: 'จับรางวัลวันคริสต์มาส',
  LUCKY_CHRISTMAS_CONTENT: 'จับรางวัล 3 รอบก่อนสิ้นปี ทุกครั้งที่หมุนมีสิทธิ์ลุ้น',
  LUCKY_CHRISTMAS_HAD_SPINS: 'คุณมี',
  LUCKY_CHRISTMAS_NUM_SPINS: { one: '{{t}} สิทธิ์', other: '{{t}} สิทธิ์' },
  LUCKY_CHRISTMAS_TIME_UP: 'รอบที่ {{t1}}: {{t2}}',
  GAME_LUCKY_DRAWS_STATING: 'กำลังจับรางวัล',
  GAME_LUCKY_DRAWS_END: 'จับรางวัลครบแล้ว',
  LUCKY_CHRISTMAS_NOTE_MORE: 'กติกาและของรางวัล',
  LUCKY_CHRISTMAS_WEB_TITLE: 'กติกาจับรางวัล',
  LUCKY_CHRISTMAS_SUBMIT: 'ไปที่วงล้อ',
  'LUCKY_CHRISTMAS.TO_REWARDS': 'ดูของรางวัลของฉัน',
  'LUCKY_CHRISTMAS.DAYS': 'วัน',
  'LUCKY_CHRISTMAS.HOURS': 'ชั่วโมง',
  COUNTDOWN_MINUTE: 'นาที',
  COUNTDOWN_SECOND: 'วินาที',
} satisfies Texts<typeof en>;
