/*
 * Korean texts for repeating an earlier booking. The line break inside QUICK_POST_TASK.QUESTION is
 * part of the text, and GONE covers a service no longer offered.
 */
import type en from '../en/rebooking';
import type { Texts } from '../types';

export default {
  'QUICK_POST_TASK.QUESTION': '지난번처럼\n할까요?',
  'QUICK_POST_TASK.GONE': '더 이상 제공하지 않는 서비스예요. 다른 서비스를 둘러보세요.',
  CHANGE_ADVANCE: '다른 내용 바꾸기',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_NEW: '다음 예약',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_OLD: '지난 예약',
} satisfies Texts<typeof en>;
