/*
 * Thai wording for general messages: a lost connection, a failed action, an ended session, and the
 * outcome of deleting an account.
 */
import type en from '../en/foundation';
import type { Texts } from '../types';

/**
 * The USER_ texts explain why an account cannot be deleted yet and what has to happen first: a
 * booking finished or cancelled, a monthly package ended, a weekly schedule switched off or a debt
 * paid. Where customers cannot solve it themselves, the text sends them to customer service.
 */
export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'เชื่อมต่อ Vindaro ไม่ได้ ลองตรวจสอบอินเทอร์เน็ตแล้วลองอีกครั้ง',
  DIALOG_TITLE_INFORMATION: 'แจ้งให้ทราบ',
  CLOSE: 'ปิด',
  ERROR_TRY_AGAIN: 'ทำรายการไม่สำเร็จ ลองอีกครั้งในอีกสักครู่',
  'HOME_SCREEN.NOT_AUTHENTICATED': 'คุณออกจากระบบแล้ว เข้าสู่ระบบอีกครั้งเพื่อดูการจอง',
  DELETE_ACCOUNT_SUCCESS: 'ลบบัญชีของคุณแล้ว ขอบคุณที่ใช้บริการของเรา',
  DELETE_ACCOUNT_FAILED: 'ลบบัญชีไม่สำเร็จ ลองอีกครั้งหรือติดต่อฝ่ายบริการลูกค้า',
  USER_HAS_ACTIVE_TASK: 'คุณยังมีการจองที่กำลังดำเนินอยู่ เมื่อเสร็จหรือยกเลิกแล้วจึงลบบัญชีได้',
  USER_ALREADY_HAVE_TASK: 'คุณมีการจองที่กำลังจะมาถึง ยกเลิกการจองก่อนแล้วจึงลบบัญชี',
  USER_HAS_ACTIVE_SUBSCRIPTION: 'คุณมีแพ็กเกจรายเดือนที่ใช้งานอยู่ เมื่อแพ็กเกจสิ้นสุดแล้วจึงลบบัญชีได้',
  USER_HAS_ACTIVE_SCHEDULE: 'คุณมีตารางประจำสัปดาห์ที่เปิดอยู่ ปิดตารางก่อนแล้วจึงลบบัญชี',
  USER_HAS_OUTSTANDING_PAYMENT_STATUS_NEW: 'คุณมียอดค้างชำระ ชำระให้เรียบร้อยก่อนแล้วจึงลบบัญชี',
  USER_DELETED_TOO_MANY_TIMES: 'เบอร์นี้ลบบัญชีหลายครั้งเกินไป ติดต่อฝ่ายบริการลูกค้าเพื่อลบบัญชีนี้',
  USER_TYPE_IS_NOT_ASKER: 'บัญชีนี้ไม่ใช่บัญชีลูกค้า จึงลบที่นี่ไม่ได้ ติดต่อฝ่ายบริการลูกค้า',
} satisfies Texts<typeof en>;
