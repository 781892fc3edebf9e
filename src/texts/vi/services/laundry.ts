/*
 * Vietnamese texts for a laundry order: what to wash, pickup and return times, surcharges and lost
 * or damaged items.
 */
import type en from '../../en/services/laundry';
import type { Texts } from '../../types';

/**
 * The quick-return surcharge has two forms. The general one adds the percent sign itself, so 24
 * and 30 give "24 giờ" and "30%", while the _ID form prints {{fee}} as it comes, without a sign.
 * Items described in the customer's own words are priced at pickup, which is why
 * LAUNDRY.WORDS_ALONE asks for at least one listed item as well.
 */
export default {
  'LAUNDRY.WHAT_TO_WASH': 'Bạn cần giặt gì?',
  'LAUNDRY.NOT_LISTED': 'Còn món nào khác không?',
  PLACE_HOLDER_OTHER_LAUNDRY: 'Món gì, giặt thế nào?',
  LAUNDRY_OTHER_DESCRIPTION: 'Tasker sẽ báo giá khi đến lấy đồ.',
  LAUNDRY_COMPENSATION_TEXT: 'Đồ bị mất hoặc hư? Bạn báo Vindaro trong vòng 24 giờ nhé.',
  LAUNDRY_PROCESS_TITLE: 'Vindaro giặt đồ thế nào',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TITLE: 'Khi nào Tasker đến lấy đồ?',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TIME: 'Giờ lấy đồ',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TITLE: 'Khi nào trả đồ cho bạn?',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TIME: 'Giờ trả đồ',
  STEP3_LAUDRY_ERROR_TIME: 'Bạn chọn giờ trả sau giờ lấy đồ nhé.',
  POST_LAUNDRY_TASK_IN_DAY: 'Trả đồ trong vòng {{t1}} giờ tính thêm {{t2}}%.',
  POST_LAUNDRY_TASK_IN_DAY_ID: 'Trả đồ trong vòng {{hour}} giờ tính thêm {{fee}}.',
  DAY_OF_DELIVERY: 'Ngày lấy đồ',
  DAY_OF_RECEIPT: 'Ngày trả đồ',
  NOTE_CHECK_CLOTHES_LAUNDRY: 'Khi giao đồ, bạn đếm lại cùng Tasker nhé.',
  'LAUNDRY.WEIGHT': '{{t}}\u00a0kg',
  INCLUDE_FEE_SHIP: 'Đã gồm phí lấy và trả đồ',
  LAUNDRY_EMERGENCY_FEE: 'Phụ phí trả nhanh: {{cost}}',
  SV_LR_SCR4_CONFIRM_POPUP_NOTE_HOLDER: 'Đồ dễ phai, vết bẩn, không dùng nước xả…',
  'LAUNDRY.LEAST': 'từ {{t}}',
  'LAUNDRY.WORDS_ALONE': 'Bạn chọn thêm ít nhất một món trong danh sách nhé. Riêng phần này chưa có giá.',
} satisfies Texts<typeof en>;
