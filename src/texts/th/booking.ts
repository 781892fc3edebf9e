import type en from '../en/booking';
import type { Texts } from '../types';

export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: 'โค้ดนี้ใช้กับงานเวลา {{t1}} ถึง {{t2}} วันที่ {{t3}}',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'โค้ดนี้ใช้กับงานตั้งแต่ {{t1}} ถึง {{t2}}',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'โค้ดนี้ใช้ได้เฉพาะที่ {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'โค้ดนี้ใช้ได้เฉพาะที่ {{t}}',
} satisfies Texts<typeof en>;
