/*
 * Gives the Thai texts for trading points for rewards and for handing a Lunar New Year envelope to
 * a tasker. Both parts share one flat table; a dot in a key is part of its name and not a level of
 * nesting.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/rewards';

/**
 * In GET_GIFT_NOT_ENOUGH, {{t2}} is the balance and {{t1}} the shortfall: with 30 points and a
 * price of 50, t2 is 30 and t1 is 20.
 */
export default {
  REDEEM: 'แลกคะแนน',
  DISCOUNT_REWARD: 'ลด',
  'REWARDS.DAYS': '{{t}} วัน',
  CONFIRED_GET_GIFT_TITLE: 'แลกของรางวัลนี้',
  CONFIRED_GET_GIFT: 'ใช้ {{t}} zuPoint',
  GET_GIFT_NOT_ENOUGH: 'คุณมี {{t2}} zuPoint ต้องใช้เพิ่มอีก {{t1}} ทุกการจองได้คะแนน',
  'REWARDS.PRICE_CHANGED': 'ราคาเปลี่ยนแล้ว ตอนนี้ใช้ {{t}} zuPoint',
  'LI_XI_TET.TITLE': 'สวัสดีปีใหม่',
  'LI_XI_TET.DESCRIPTION': 'มอบอั่งเปาให้ผู้ให้บริการ',
  'LI_XI_TET.SEND': 'มอบ',
  'LI_XI_TET.MORE': 'แลกคะแนนเพิ่ม',
  'LI_XI_TET.GIVE': 'มอบให้ผู้ให้บริการ',
  'LI_XI_TET.CONFIRMED': 'เลือกอั่งเปา',
  'LI_XI_TET.COMPLETED': 'ส่งอั่งเปาแล้ว',
  'LI_XI_TET.THANKS': 'ขอบคุณสำหรับอั่งเปา!',
  'LI_XI_TET.ENVELOPE': 'ในซอง: {{t}}',
  'LI_XI_TET.TITLE_REDEEM': 'อั่งเปา',
  'LI_XI_TET.GIFT_GONE': 'อั่งเปานี้ถูกมอบไปแล้ว',
  'LI_XI_TET.CONTENT_CONFIRM': 'มอบให้ใคร',
  'LI_XI_TET.CONTENT_EMPTY': 'อั่งเปามอบให้ผู้ให้บริการคนโปรด เพิ่มก่อนหนึ่งคน',
  'LI_XI_TET.ADD_TASKER': 'เพิ่มคนโปรด',
  'LI_XI_TET.CONTENT_BANNER': 'อวยพรปีใหม่ด้วยอั่งเปา',
  'LI_XI_TET.LI_XI_NOW': 'มอบเลย',
} satisfies Texts<typeof en>;
