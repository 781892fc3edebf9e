/*
 * Vietnamese texts for office cleaning, booked for a single day or as a monthly plan with fixed
 * weekdays.
 */
import type en from '../../en/services/officeCleaning';
import type { Texts } from '../../types';

/**
 * The glass notes set a limit: only what a tasker reaches while standing on the floor, without a
 * ladder. MONEY_PER_TASKER adds no currency, so {{t}} has to include it.
 */
export default {
  'OFFICE_CLEANING.AREA': 'Diện tích',
  CHOOSE_DURATION_TITLE: 'Văn phòng rộng bao nhiêu?',
  SV_HC_SCR2_DETAIL_DURATION_TITLE_NOTE: 'Số Tasker và số giờ tùy theo diện tích.',
  DURATION_PER_TASKER: '{{t}} giờ',
  MONEY_PER_TASKER: '{{t}} mỗi Tasker',
  DESCRIPTION_CLEANING_GLASS_1: 'Lau mặt trong và mặt ngoài cửa sổ, cửa kính và vách kính.',
  DESCRIPTION_CLEANING_GLASS_2: 'Chỉ phần Tasker với tới khi đứng trên sàn, không dùng thang.',
  TITLE_SERVICE_TASK_DAY: 'Một ngày',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY1: 'Nhóm Tasker đến vào ngày bạn chọn.',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY2: 'Hợp khi có sự kiện hoặc muốn dùng thử.',
  TITLE_SERVICE_SUBSCRIPTION: 'Hằng tháng',
  CONTENT_CHOOSE_SUBSCRIPTION1: 'Các ngày cố định mỗi tuần, chỉ đặt một lần.',
  CONTENT_CHOOSE_SUBSCRIPTION2: 'Rẻ hơn đặt từng buổi.',
} satisfies Texts<typeof en>;
