/*
 * Words in Thai what happens when a customer moves a booking. One route asks the current tasker,
 * and the booking stays as it is until that person agrees; the other gives the tasker up, and a
 * replacement is sought at once. Later groups report the answer to the request and deal with a
 * favorite tasker who has not replied.
 */
import type en from '../en/taskChanges';
import type { Texts } from '../types';

/**
 * CONFIRM_NOTE and CHANGE_REQUEST.EXPIRED make the same promise, that the old booking still
 * stands, so keep them in step. The 48 hours of the Tet rule are written into the text and apply
 * to both the old and the new time; a new limit has to be edited here by hand.
 */
export default {
  'UPDATE_TASK.QUESTION': 'สะดวกเวลาไหนมากกว่า',
  'UPDATE_TASK.WILL_ASK': 'เราจะถาม **{{name}}** ก่อน',
  'UPDATE_TASK.TASKER_CONFLICT_TIME': '{{name}} ไม่ว่างเวลานั้น เลือกเวลาอื่นหรือเปลี่ยนผู้ให้บริการ',
  'UPDATE_TASK.WARNING_LIMIT_HOUR_TO_UPDATE': 'เราไม่รบกวน {{name}} ตอนกลางคืน กลับมาตอนเช้าหรือเปลี่ยนผู้ให้บริการ',
  'UPDATE_TASK.CHANGE_TASKER_TO_UPDATE': 'เปลี่ยนเป็นผู้ให้บริการคนอื่น',
  'UPDATE_TASK.CONFIRM_TITLE': 'เปลี่ยนการจองนี้ไหม',
  'UPDATE_TASK.CONFIRM_NOTE': 'ต้องรอ {{name}} ตกลงก่อน ระหว่างนี้การจองยังเหมือนเดิม',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE': 'เปลี่ยนเป็นผู้ให้บริการคนอื่นไหม',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT': '{{name}} จะไม่มาแล้ว เราจะหาคนอื่นให้ทันที',
  'UPDATE_TASK.PRICE_AFTER_UPDATE': 'ราคาใหม่',
  'UPDATE_TASK.CLEANINGS_MOVE_ALONG': 'งานทำความสะอาดที่จองไว้ด้วยจะเลื่อนตามไป',
  'UPDATE_TASK.DES_KEEP_OLD_PRICE': 'รายละเอียดอื่นของการจองยังเหมือนเดิม',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK': 'เลยเวลาเปลี่ยนแล้ว',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1': 'ใกล้ถึงเวลาแล้ว จึงเปลี่ยนวันและเวลาไม่ได้',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_2': 'ถ้าไม่สะดวก ยังยกเลิกได้',
  TASK_UPDATE_TET_ERROR_CONTENT: 'ช่วงเทศกาลเต๊ต ทั้งเวลาเดิมและเวลาใหม่ต้องห่างจากตอนนี้อย่างน้อย 48 ชั่วโมง',
  CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE: 'คุณขอใบกำกับภาษีไว้ จึงเปลี่ยนวันและเวลาไม่ได้',
  // What has become of the question to the tasker
  'CHANGE_REQUEST.WAITING': 'กำลังรอ **{{name}}** ตอบ',
  'CHANGE_REQUEST.APPROVED': '**{{name}}** จะมาตามเวลาใหม่',
  'CHANGE_REQUEST.REJECTED': '**{{name}}** มาเวลานั้นไม่ได้',
  'CHANGE_REQUEST.EXPIRED': 'คำขอหมดเวลาแล้ว การจองยังเหมือนเดิม',
  'CHANGE_REQUEST.OTHER_TIME': 'เลือกเวลาอื่น',
  'CHANGE_REQUEST.OTHER_TASKER': 'เปลี่ยนคน',
  // A favorite tasker who has not answered yet
  'FAV_TASKER.WARING_FAV_TASKER_NOT_ACCEPT': 'ผู้ให้บริการคนโปรดยังไม่รับงาน ถ้ารอนานเกินไปลองส่งให้คนอื่น',
  'FAV_TASKER.SEND_TO_OTHER_TASKER': 'ส่งให้คนอื่น',
  'FAV_TASKER.FIND_OTHER_TASKER': 'ส่งให้ผู้ให้บริการคนอื่นไหม',
  'FAV_TASKER.CONTENT_CONFIRMED_FIND_OTHER_TASKER': 'คนที่รับงานก่อนจะเป็นคนมา อาจเป็นคนใหม่',
  'FAV_TASKER.DESCRIPTION_SEND_TO_OTHER_TASKER': 'คุณเสนอไว้หลายเวลา ให้ใช้เวลาไหน',
  'FAV_TASKER.USE_TIME': 'ใช้เวลานี้',
} satisfies Texts<typeof en>;
