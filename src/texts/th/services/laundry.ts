/*
 * Words the Thai laundry booking, from the items and the times of collection and return to fees
 * and the claim period. The return has to come after the collection, which STEP3_LAUDRY_ERROR_TIME
 * tells the customer.
 */
import type en from '../../en/services/laundry';
import type { Texts } from '../../types';

/**
 * POST_LAUNDRY_TASK_IN_DAY writes the percent sign itself, so t2 is a bare number: 50 gives "50%".
 * The _ID text adds no unit, so {{fee}} has to bring its own.
 */
export default {
  'LAUNDRY.WHAT_TO_WASH': 'ให้เราซักอะไรบ้าง',
  'LAUNDRY.NOT_LISTED': 'มีอะไรที่ไม่อยู่ในรายการไหม',
  PLACE_HOLDER_OTHER_LAUNDRY: 'เป็นอะไร และควรซักอย่างไร',
  LAUNDRY_OTHER_DESCRIPTION: 'ผู้ให้บริการจะแจ้งราคาตอนมารับผ้า',
  LAUNDRY_COMPENSATION_TEXT: 'ของหายหรือเสียหาย แจ้งเราได้ภายใน 24 ชั่วโมง',
  LAUNDRY_PROCESS_TITLE: 'เราซักผ้าอย่างไร',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TITLE: 'ให้มารับผ้าเมื่อไร',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TIME: 'เวลารับผ้า',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TITLE: 'ให้ส่งคืนเมื่อไร',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TIME: 'เวลาส่งคืน',
  STEP3_LAUDRY_ERROR_TIME: 'ลองเลือกเวลาส่งคืนหลังเวลารับผ้า',
  POST_LAUNDRY_TASK_IN_DAY: 'ส่งคืนภายใน {{t1}} ชั่วโมง คิดเพิ่ม {{t2}}%',
  POST_LAUNDRY_TASK_IN_DAY_ID: 'ส่งคืนภายใน {{hour}} ชั่วโมง คิดเพิ่ม {{fee}}',
  DAY_OF_DELIVERY: 'วันรับผ้า',
  DAY_OF_RECEIPT: 'วันส่งคืน',
  NOTE_CHECK_CLOTHES_LAUNDRY: 'นับผ้าพร้อมผู้ให้บริการตอนมารับ',
  'LAUNDRY.WEIGHT': '{{t}}\u00a0กก.',
  INCLUDE_FEE_SHIP: 'รวมค่ารับและส่งคืนแล้ว',
  LAUNDRY_EMERGENCY_FEE: 'ค่าบริการเร่งด่วน: {{cost}}',
  SV_LR_SCR4_CONFIRM_POPUP_NOTE_HOLDER: 'ผ้าบอบบาง คราบเปื้อน ไม่ใส่น้ำยาปรับผ้านุ่ม…',
  'LAUNDRY.LEAST': 'ขั้นต่ำ {{t}}',
  'LAUNDRY.WORDS_ALONE': 'เลือกจากรายการด้วยอย่างน้อยหนึ่งชิ้น เพราะส่วนนี้ยังไม่มีราคา',
} satisfies Texts<typeof en>;
