/*
 * Vietnamese texts for office carpet cleaning: the carpet's area, the washing process and the
 * supplies used.
 */
import type en from '../../en/services/officeCarpet';
import type { Texts } from '../../types';

export default {
  'OFFICE_CARPET_CLEANING.STEP_2_TITLE': 'Thảm rộng bao nhiêu?',
  'OFFICE_CARPET_CLEANING.AREA': 'Diện tích thảm',
  'OFFICE_CARPET_CLEANING.SERVICE_QA': 'Quy trình giặt thảm',
  'OFFICE_CARPET_CLEANING.SERVICE_QA_1': 'Dụng cụ và nước tẩy rửa',
} satisfies Texts<typeof en>;
