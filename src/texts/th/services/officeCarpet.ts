/*
 * Asks in Thai for the size of an office carpet and titles the washing steps and the equipment.
 */
import type en from '../../en/services/officeCarpet';
import type { Texts } from '../../types';

export default {
  'OFFICE_CARPET_CLEANING.STEP_2_TITLE': 'พรมกว้างแค่ไหน',
  'OFFICE_CARPET_CLEANING.AREA': 'ขนาดพรม',
  'OFFICE_CARPET_CLEANING.SERVICE_QA': 'ขั้นตอนการซัก',
  'OFFICE_CARPET_CLEANING.SERVICE_QA_1': 'อุปกรณ์และน้ำยาทำความสะอาด',
} satisfies Texts<typeof en>;
