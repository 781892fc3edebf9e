/*
 * Korean notes for choosing a cleaning's duration. They point long-neglected homes to
 * {{serviceName}}, and the _TH variant adds homes after building work.
 */
import type en from '../../en/services/cleaning';
import type { Texts } from '../../types';

export default {
  NOTE_SELECT_DURATION_CLEANING: '오래 청소하지 않았다면? {{serviceName}}',
  NOTE_SELECT_DURATION_CLEANING_TH: '오래 청소하지 않았거나 공사를 했다면? {{serviceName}}',
  NOTE_POST_TASK_CLEANING_1: '대청소',
  SV_HC_SCR2_DETAIL_NOTE_INDO: '넓거나 많이 더러운 방은 시간이 더 걸려요.',
} satisfies Texts<typeof en>;
