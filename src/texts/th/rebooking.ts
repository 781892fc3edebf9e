/*
 * Thai wording for repeating an earlier booking, including the case that its service has closed
 * since.
 */
import type en from '../en/rebooking';
import type { Texts } from '../types';

export default {
  'QUICK_POST_TASK.QUESTION': 'เหมือน\nครั้งก่อนไหม',
  'QUICK_POST_TASK.GONE': 'บริการนี้ปิดให้บริการแล้ว ลองดูบริการอื่น',
  CHANGE_ADVANCE: 'เปลี่ยนอย่างอื่น',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_NEW: 'การจองครั้งต่อไป',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_OLD: 'การจองครั้งล่าสุด',
} satisfies Texts<typeof en>;
