/*
 * Explains in Vietnamese why a promotion code or an address cannot be used.
 */
import type en from '../en/booking';
import type { Texts } from '../types';

/**
 * The SAME_DATE text takes the day apart as {{t3}}, as in 08:00, 12:00 and 20/1; the other has
 * just the two ends.
 */
export default {
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME_SAME_DATE: 'Mã này dùng cho công việc từ {{t1}} đến {{t2}}, ngày {{t3}}.',
  PROMOTION_CODE_ERROR_CONDITION_TASKTIME: 'Mã này dùng cho công việc từ {{t1}} đến {{t2}}.',
  PROMOTION_CODE_ERROR_CONDITION_CITY: 'Mã này chỉ dùng được tại: {{t}}',
  PROMOTION_CODE_ERROR_CONDITION_DISTRICT: 'Mã này chỉ dùng được tại: {{t}}',
  PT1_MAP_POPUP_NOT_SUPPORT_TITLE: 'Ngoài khu vực phục vụ',
  CITY_LOCKED: 'Thành phố này đang tạm ngưng nhận đặt. Bạn chọn địa chỉ khác hoặc quay lại sau nhé.',
  CITY_NOT_APPLY_FOR_SERVICE: 'Vindaro chưa phục vụ khu vực này. Bạn chọn địa chỉ khác nhé.',
} satisfies Texts<typeof en>;
