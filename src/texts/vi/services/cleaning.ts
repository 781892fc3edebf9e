/*
 * Vietnamese notes that point customers to another service when a home needs more thorough
 * cleaning.
 */
import type en from '../../en/services/cleaning';
import type { Texts } from '../../types';

/**
 * NOTE_POST_TASK_CLEANING_1 is in lower case, which suits the middle of a sentence.
 */
export default {
  NOTE_SELECT_DURATION_CLEANING: 'Lâu rồi chưa dọn kỹ? Hãy chọn {{serviceName}}.',
  NOTE_SELECT_DURATION_CLEANING_TH: 'Lâu rồi chưa dọn kỹ hoặc vừa sửa nhà? Hãy chọn {{serviceName}}.',
  NOTE_POST_TASK_CLEANING_1: 'tổng vệ sinh',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'Phòng rộng hoặc nhiều bụi bẩn cần thêm thời gian.',
} satisfies Texts<typeof en>;
