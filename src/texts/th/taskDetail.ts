/*
 * Holds the Thai texts for the page of one booking: its notes, payment, taskers, later changes, a
 * failed payment and the reviews of a tasker. Blank lines part these groups. Before a cancellation
 * the customer is first offered another time and is told that the fee will be shown before the
 * decision.
 */
import type en from '../en/taskDetail';
import type { Texts } from '../types';

/**
 * In NOTIFY_FOR_TASKER_LEADER, {{t1}} is the cash amount and {{t2}} the leader's name; swapping
 * them still compiles, because Texts checks keys and shape but not placeholders. CHANGE_TASK_PRICE
 * runs from {{before}} to {{price}}, the old price first. TASKER_DETAIL.NO_REVIEWS speaks of
 * reviews that failed to load, not of an empty list.
 */
export default {
  OPTIONAL: 'บริการเสริม',
  NOTES: 'หมายเหตุ',
  'TASK_DETAIL.NO_NOTE': 'ไม่มี',
  TASK_DETAIL_TASK_DONE: 'งาน',
  CANCELLATION_AT: 'ยกเลิกเมื่อ',
  REASON_OF_CANCELLATION_TITLE: 'เหตุผล',

  'DETAIL_TASK.ADDRESS_DETAIL': 'รายละเอียดที่อยู่',

  PAYMENT_DETAIL: 'การชำระเงิน',
  DISCOUNT: 'ส่วนลด',
  TOTAL_PAYMENT: 'ยอดรวม',
  PAYMENT_METHOD_CASH: 'เงินสด',
  TASK_BANK_TRANSFER_PAYMENT_METHOD: 'โอนเงิน',
  CANCELLATION_FEE: 'ค่ายกเลิก',

  TASKERS_ACCEPTED_TASK: 'ผู้ให้บริการที่รับงานแล้ว',
  PAY_FOR_TASKER_LEADER: 'หัวหน้าทีม',
  NOTIFY_FOR_TASKER_LEADER: 'จ่ายเงินสด **{{t1}}** ให้หัวหน้าทีม {{t2}}',
  'INDUSTRIAL.LIST_TASK_NEED_COMPLETE': 'สิ่งที่ต้องทำ',
  GROCERY_TASK_CONFIRMED_NOTE: 'ผู้ให้บริการกำลังซื้อของ เปิดโทรศัพท์ไว้ใกล้ตัว เผื่อมีของหมด',
  CALL: 'โทร',
  CHAT: 'แชต',
  CONFIRM_TASKER: 'ยืนยันตัวผู้ให้บริการ',
  SEE_CHAT_HISTORY: 'ดูแชต',

  SUPPORT_ONLINE: 'ฝ่ายบริการลูกค้า',
  VIEW_YOUR_REPORT: 'ดูรายงาน',
  MENU_UPDATE_DATE_TIME: 'เลื่อนเวลา',
  CHANGE_PREMIUM_TASK_TO_NORMAL_TASK: 'เปลี่ยนเป็นบริการปกติ',
  CHANGE_NORMAL_TASK_TO_PREMIUM_TASK: 'เปลี่ยนเป็น Premium',
  CHANGE_TASK_PRICE: 'ราคาการจองจะเปลี่ยนจาก {{before}} เป็น {{price}}',
  UPDATE_SUCCESS: 'เปลี่ยนการจองแล้ว',
  'UPDATE_TASK.UPDATE_NOTE': 'ยังเปลี่ยนวันหรือเวลาได้',
  'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START': 'ใกล้ถึงเวลาแล้ว ถ้าเลื่อนอาจเป็นผู้ให้บริการคนอื่น',
  'CANCEL_TASK.TITLE_CONFIRM': 'เลื่อนไปเวลาอื่นแทนไหม',
  'CANCEL_TASK.CONTENT_CONFIRM': 'หากยกเลิก เราจะแจ้งค่ายกเลิกก่อนคุณตัดสินใจ',
  'CANCEL_TASK.CHANGE_TIME': 'เลื่อนเวลา',

  'REPAY.FAILED': 'การชำระเงินไม่สำเร็จ ลองอีกครั้งหรือเลือกวิธีอื่น',
  'REPAY.NOT_PAID': 'เราจะหาผู้ให้บริการหลังชำระเงิน',
  'REPAY.DEARER': 'ครั้งนี้ราคาสูงกว่าปกติ ถ้ายังต้องการ กดจองได้เลย',
  ACTIVITY_UPDATE_BTN_SUBMIT: 'เลื่อนเวลา',

  CHOOSE_THIS_TASKER: 'เลือกผู้ให้บริการคนนี้',
  REVIEW: 'รีวิว',
  REVIEW_OF_TASKER: 'รีวิวจากลูกค้า',
  'TASKER_DETAIL.NO_REVIEWS': 'โหลดรีวิวไม่สำเร็จ',
  PREMIUM_TASKER: 'Premium',
  CLEAN: 'สะอาด',
  ON_TIME: 'ตรงเวลา',
  ATTITUDE: 'เป็นมิตร',
  CARE: 'ใส่ใจ',
  SKILLED: 'ฝีมือดี',
} satisfies Texts<typeof en>;
