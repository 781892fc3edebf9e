/*
 * Vietnamese texts for choosing a home's size for deep cleaning, with advice on preparation and
 * busy days.
 */
import type en from '../../en/services/deepCleaning';
import type { Texts } from '../../types';

/**
 * A size between two levels takes the larger one: with levels of 80 and 100, a home of 90 goes
 * under 100.
 */
export default {
  'DEEP_CLEANING.HOW_LARGE': 'Nhà bạn rộng bao nhiêu?',
  'DEEP_CLEANING.OTHER_HOMES': 'Vindaro chưa phục vụ loại nhà này. Bạn chọn địa chỉ khác nhé.',
  DURATION_DESCRIPTION: 'Diện tích quyết định số Tasker và số giờ. Nếu nằm giữa hai mức, bạn chọn mức lớn hơn nhé.',
  TIP_DEEP_CLEANING: 'Bạn cất trước đồ nhỏ và đồ quý nhé, để nhóm Tasker dọn được mọi góc nhà.',
  WARNING_DEEP_CLEANING: 'Ngày đông khách, giá có thể cao hơn một chút.',
  WARNING_DEEP_CLEANING_ID: 'Ngày đông khách, giá có thể cao hơn và cần thêm thời gian để đủ nhóm.',
} satisfies Texts<typeof en>;
