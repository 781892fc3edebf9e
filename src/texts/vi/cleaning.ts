/*
 * Holds the Vietnamese texts for both home cleaning and deep cleaning: hours, extra work, size of
 * the home and busy days. An ordinary cleaning is chosen by hours, a deep cleaning by area, which
 * then sets taskers and hours.
 */
import type en from '../en/cleaning';
import type { Texts } from '../types';

/**
 * AREA_ITEM_DEEP_CLEANING fills two lines through \n: t1 at 3 and t2 at 4 give "3 Tasker" above "4
 * giờ". Being plural it also takes count, which picks the form, though both read alike in
 * Vietnamese.
 */
export default {
  'HOME_CLEANING.HOW_LONG': 'Bạn cần mấy giờ?',
  NOTE_SELECT_DURATION_CLEANING: 'Lâu rồi chưa dọn kỹ? Hãy chọn {{serviceName}}.',
  NOTE_SELECT_DURATION_CLEANING_TH: 'Lâu rồi chưa dọn kỹ hoặc vừa sửa nhà? Hãy chọn {{serviceName}}.',
  NOTE_POST_TASK_CLEANING_1: 'tổng vệ sinh',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'Phòng rộng hoặc nhiều bụi bẩn cần thêm thời gian.',
  SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE: 'Có cần làm thêm gì không?',
  SV_HC_SCR2_DETAIL_EXTRA_SV_NOTE: 'Mỗi việc cộng thêm giờ hoặc một khoản phí nhỏ',
  SV_HC_SCR2_DETAIL_BTN_COST_CURRENCY: '{{cost}}\u00a0{{currency}}',
  LIMIT_DURATION: 'Một lần đặt tối đa {{t}} giờ. Bạn bỏ bớt dịch vụ thêm hoặc chọn ít giờ hơn nhé.',
  WORKING_PROCESS: 'Vindaro làm gì ở từng phòng',
  OVERVIEW: 'Dành cho ai',
  'DEEP_CLEANING.HOW_LARGE': 'Nhà bạn rộng bao nhiêu?',
  DURATION_DESCRIPTION: 'Diện tích quyết định số Tasker và số giờ. Nếu nằm giữa hai mức, bạn chọn mức lớn hơn nhé.',
  AREA_ITEM: '{{t}}\u00a0m²',
  AREA_ITEM_DEEP_CLEANING: { one: '{{t1}} Tasker\n{{t2}} giờ', other: '{{t1}} Tasker\n{{t2}} giờ' },
  NUMBER_OF_TASKERS: 'Số Tasker',
  NUMBER_OF_PEOPLE: '{{t}}',
  TIP_DEEP_CLEANING: 'Bạn cất trước đồ nhỏ và đồ quý nhé, để nhóm Tasker dọn được mọi góc nhà.',
  WARNING_DEEP_CLEANING: 'Ngày đông khách, giá có thể cao hơn một chút.',
  WARNING_DEEP_CLEANING_ID: 'Ngày đông khách, giá có thể cao hơn và cần thêm thời gian để đủ nhóm.',
} satisfies Texts<typeof en>;
