/*
 * Thai reasons why a promotion code or an address cannot be used for a booking.
 */
import type en from '../en/booking';
import type { Texts } from '../types';

/**
 * {{t1}} and {{t2}} bound the period in both time rules; {{t3}} is the date, named once when both
 * ends fall on it.
 */
export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: 'โค้ดนี้ใช้กับงานเวลา {{t1}} ถึง {{t2}} วันที่ {{t3}}',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'โค้ดนี้ใช้กับงานตั้งแต่ {{t1}} ถึง {{t2}}',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'โค้ดนี้ใช้ได้เฉพาะที่ {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'โค้ดนี้ใช้ได้เฉพาะที่ {{t}}',
  PT1_MAP_POPUP_NOT_SUPPORT_TITLE: 'นอกพื้นที่ให้บริการ',
  CITY_LOCKED: 'เมืองนี้ปิดรับจองชั่วคราว ลองเลือกที่อยู่อื่นหรือกลับมาใหม่ภายหลัง',
  CITY_NOT_APPLY_FOR_SERVICE: 'พื้นที่นี้ยังไม่เปิดให้บริการ ลองเลือกที่อยู่อื่น',
} satisfies Texts<typeof en>;
