/*
 * Vietnamese texts for repeating an earlier booking, or learning that its service is gone.
 */
import type en from '../en/rebooking';
import type { Texts } from '../types';

/**
 * The \n in the question is a deliberate line break.
 */
export default {
  'QUICK_POST_TASK.QUESTION': 'Giống\nlần trước?',
  'QUICK_POST_TASK.GONE': 'Dịch vụ này không còn nữa. Bạn xem dịch vụ khác nhé.',
  CHANGE_ADVANCE: 'Đổi những phần khác',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_NEW: 'Công việc sắp tới',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_OLD: 'Công việc gần nhất',
} satisfies Texts<typeof en>;
