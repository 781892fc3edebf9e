/*
 * Thai wording for the end of a booking, in the order the customer meets it: choosing day and
 * time, checking details, price and payment, confirming, and the news that a tasker is being
 * sought. A branch leads from a Lunar New Year booking to a normal one on an earlier date, at the
 * usual price and with all ways to pay. The last group offers services that go with the one just
 * booked.
 */
import type en from '../en/confirmation';
import type { Texts } from '../types';

/**
 * The two lead-time errors differ in unit: {{t}} is minutes in POSTTASK_STEP2_ERROR_TIME and hours
 * in POSTTASK_STEP2_ERROR_HOURS, so one hour is 60 in the first and 1 in the second. When a
 * favorite tasker is offered several times, cash follows the time the tasker picks, while a
 * prepaid booking takes the price of the first time now and that of the picked time afterwards.
 * The {{t1}} in MOVING.UNDERSTAND_POLICY has no spaces around it because Thai runs its words
 * together.
 */
export default {
  'STEP_3.TITLE': 'สะดวกวันและเวลาไหน',
  POSTTASK_STEP2_ERROR_TIME: 'ผู้ให้บริการต้องใช้เวลาเดินทาง เลือกเวลาหลังจากนี้อย่างน้อย {{t}} นาที',
  POSTTASK_STEP2_ERROR_HOURS: 'ผู้ให้บริการต้องใช้เวลาเตรียมตัว เลือกเวลาหลังจากนี้อย่างน้อย {{t}} ชั่วโมง',
  PT2_POPUP_ERROR_TIME_INVALID_CONTENT: 'งานต้องเริ่มและเสร็จระหว่าง {{from}} ถึง {{to}} ลองเลือกเวลาอื่น',

  // The last step
  'STEP_4.TITLE': 'ยืนยันและจอง',
  TASK_INFO: 'เวลาและรายละเอียดงาน',
  TIME_TO_WORK: 'เวลา',
  WOKING_DAY: 'วันที่',
  WORK_IN: 'เวลา',
  POST_TASK_CHECKBOX_REPEAT: 'ทำซ้ำทุกสัปดาห์',
  WORKLOAD: 'ขนาดพื้นที่',
  IS_PREMIUM: 'ระดับบริการ',
  TASK_PREMIUM: 'Premium',
  ADD_ON_SERVICE: 'บริการเสริม',
  HAVE_PET: 'ที่บ้านมีสัตว์เลี้ยง',
  'STEP_4.NOTE': 'หมายเหตุ',
  TITLE_PAYMENT_DETAIL: 'รายละเอียดราคา',
  PRICE_SERVICE: 'ค่าบริการ',
  'PRICE.SERVICE_FEE': 'ค่าบริการ',
  'PRICE.GOODS': 'ค่าของ',
  'PRICE.GOODS_BY_RECEIPT': 'จ่ายค่าของให้ผู้ให้บริการตามใบเสร็จ',
  'FAV_TASKER.VOUCHER_DISCOUNT': 'ส่วนลด',
  VAT_COST: 'ภาษีมูลค่าเพิ่ม',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CASH': 'จ่ายตามราคาของเวลาที่ผู้ให้บริการเลือก',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_PREPAID': 'ตอนนี้จ่ายตามราคาของเวลาแรก ถ้าผู้ให้บริการเลือกเวลาอื่น จะคิดตามราคาของเวลานั้น',
  'STEP_4.HOW_TO_PAY': 'วิธีชำระเงิน',
  PAYMENT_METHOD: 'วิธีชำระเงิน',
  TAB_PROMOTION: 'โค้ดส่วนลด',
  'STEP_4.REMOVE_PROMOTION': 'นำโค้ดส่วนลดออก',
  'MOVING.UNDERSTAND_POLICY': 'อ่านและยอมรับ{{t1}}แล้ว',
  TOTAL: 'ยอดรวม',
  BUTTON_BOOKING: 'จอง',
  BOOK_TASK_AND_PAYMENT: 'จองและชำระเงิน',

  // Out of the bookings for the Lunar New Year
  TET_BOOKING_TO_NORMAL_TASK: 'จองก่อนเทศกาลเต๊ตแทน',
  TET_BOOKING_TO_NORMAL_TASK_DESCRIPTION: 'ราคาปกติ และชำระได้ทุกวิธี',
  TET_BOOKING_TO_NOMAL_NOTE_TITLE: 'เลือกวันที่เร็วขึ้น',
  TET_BOOKING_TO_NORMAL_TASK_CHANGE_DATE: 'การจองปกติเปิดให้เลือกในอีกไม่กี่วันข้างหน้า',
  STEP_4_UPDATE_CALENDAR_TITLE: 'วันที่',
  STEP_4_UPDATE_TIME_TITLE: 'เริ่มงาน',
  TET_BOOKING_TO_NOMAL_NOTE_DONE: 'ใช้วันที่เลือก',

  // Before the booking
  PAYMENT_NOTE_IN_THAI_LAND: 'ระบบจะตัดเงินทันทีที่จอง หากยกเลิก เราจะแจ้งค่ายกเลิกก่อน แล้วคืนเงินส่วนที่เหลือ',
  AGREE_THAILAND: 'ยอมรับและจอง',
  'POST_TASK_STEP_4.TITLE_CONFIRM_POST_TASK': 'พร้อมจองไหม',
  'POST_TASK_STEP_4.DESCRIPTION_CONFIRMED_POST_TASK': 'ตรวจสอบที่อยู่ วัน และเวลาอีกครั้ง',
  BOOK_NOW: 'จองเลย',

  // After it
  MODAL_POST_TASK_SUCCESS_TITLE: 'จองแล้ว',
  MODAL_POST_TASK_SUCCESS_CONTENT: 'เรากำลังหาผู้ให้บริการ เมื่อมีคนรับงานจะแจ้งทันที',
  MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK: 'ดูการจอง',
  MODAL_POST_TASK_SUCCESS_BTN_GO_HOME: 'กลับหน้าแรก',
  TITLE_RELATED_SERVICES: 'บริการที่เข้ากัน',
  CONTEXT_RELATED_SERVICES: 'บริการที่มักจองต่อกับ',
  'INDUSTRIAL.MORE_SERVICES_POST_TASKSUCCESS': 'ให้ล้างเครื่องใช้ไฟฟ้าที่เดียวกันด้วยไหม',
  'MOVING.MORE_SERVICES_POST_TASKSUCCESS': 'ให้ทำความสะอาดบ้านเก่าหรือบ้านใหม่ด้วยไหม',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE': 'บ้านเก่า',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE_TO': 'บ้านใหม่',
  'IRONING_SERVICE.DESCRIPTION_POST_TASK_SUCCESS': 'บริการดูแลบ้านอื่นๆ จาก {{t}}',
} satisfies Texts<typeof en>;
