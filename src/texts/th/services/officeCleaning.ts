/*
 * Words the Thai office cleaning booking, where the size of the office sets the number of taskers
 * and the hours. A single day and a monthly plan are offered side by side, each with a title and
 * two lines.
 */
import type en from '../../en/services/officeCleaning';
import type { Texts } from '../../types';

/**
 * MONEY_PER_TASKER adds no currency, so {{t}} has to include it.
 */
export default {
  'OFFICE_CLEANING.AREA': 'ขนาดออฟฟิศ',
  CHOOSE_DURATION_TITLE: 'ออฟฟิศกว้างแค่ไหน',
  SV_HC_SCR2_DETAIL_DURATION_TITLE_NOTE: 'จำนวนผู้ให้บริการและชั่วโมงขึ้นอยู่กับขนาด',
  DURATION_PER_TASKER: '{{t}} ชม.',
  MONEY_PER_TASKER: '{{t}} ต่อคน',
  DESCRIPTION_CLEANING_GLASS_1: 'เช็ดหน้าต่าง ประตูกระจก และผนังกระจก ทั้งด้านในและด้านนอก',
  DESCRIPTION_CLEANING_GLASS_2: 'เฉพาะส่วนที่ยืนบนพื้นแล้วเอื้อมถึง ไม่ใช้บันได',
  TITLE_SERVICE_TASK_DAY: 'วันเดียว',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY1: 'ทีมงานมาในวันที่คุณเลือก',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY2: 'เหมาะกับงานอีเวนต์ หรืออยากลองใช้ก่อน',
  TITLE_SERVICE_SUBSCRIPTION: 'รายเดือน',
  CONTENT_CHOOSE_SUBSCRIPTION1: 'วันเดิมทุกสัปดาห์ จองครั้งเดียว',
  CONTENT_CHOOSE_SUBSCRIPTION2: 'ถูกกว่าจองทีละครั้ง',
} satisfies Texts<typeof en>;
