/*
 * Holds Thai hints for choosing the length of a cleaning.
 */
import type en from '../../en/services/cleaning';
import type { Texts } from '../../types';

/**
 * {{serviceName}} follows its verb without a space, as Thai is written.
 */
export default {
  NOTE_SELECT_DURATION_CLEANING: 'ไม่ได้ทำความสะอาดมานาน ลอง{{serviceName}}',
  NOTE_SELECT_DURATION_CLEANING_TH: 'ไม่ได้ทำความสะอาดมานานหรือเพิ่งต่อเติม ลอง{{serviceName}}',
  NOTE_POST_TASK_CLEANING_1: 'บิ๊กคลีนนิ่ง',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'ห้องใหญ่หรือสกปรกมากใช้เวลานานขึ้น',
} satisfies Texts<typeof en>;
