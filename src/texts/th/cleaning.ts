/*
 * Thai wording for home and deep cleaning: how long or how large, which extras, what is done in
 * the rooms, and hints for busy days.
 */
import type en from '../en/cleaning';
import type { Texts } from '../types';

/**
 * AREA_ITEM_DEEP_CLEANING has the same text for one and other, as Thai nouns do not change with
 * number; 2 and 4 give "2 คน" above "4 ชั่วโมง". texts.test.ts joins both forms before it collects
 * placeholders, so it would not notice one missing from a single form.
 */
export default {
  'HOME_CLEANING.HOW_LONG': 'ใช้เวลานานแค่ไหน',
  NOTE_SELECT_DURATION_CLEANING: 'ไม่ได้ทำความสะอาดมานาน ลอง {{serviceName}}',
  NOTE_SELECT_DURATION_CLEANING_TH: 'ไม่ได้ทำความสะอาดมานานหรือเพิ่งต่อเติม ลอง {{serviceName}}',
  NOTE_POST_TASK_CLEANING_1: 'บิ๊กคลีนนิ่ง',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'ห้องใหญ่หรือสกปรกมากใช้เวลานานขึ้น',
  SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE: 'ต้องการอะไรเพิ่มไหม',
  SV_HC_SCR2_DETAIL_EXTRA_SV_NOTE: 'แต่ละอย่างเพิ่มเวลาหรือค่าบริการเล็กน้อย',
  SV_HC_SCR2_DETAIL_BTN_COST_CURRENCY: '{{cost}}\u00a0{{currency}}',
  LIMIT_DURATION: 'จองได้ครั้งละไม่เกิน {{t}} ชั่วโมง ลองลดบริการเสริมหรือเลือกเวลาน้อยลง',
  WORKING_PROCESS: 'เราทำอะไรในแต่ละห้อง',
  OVERVIEW: 'เหมาะกับใคร',
  'DEEP_CLEANING.HOW_LARGE': 'บ้านกว้างแค่ไหน',
  DURATION_DESCRIPTION: 'ขนาดบ้านกำหนดจำนวนคนและเวลา ถ้าอยู่ระหว่างสองขนาด ลองเลือกขนาดที่ใหญ่กว่า',
  AREA_ITEM: '{{t}}\u00a0m²',
  AREA_ITEM_DEEP_CLEANING: { one: '{{t1}} คน\n{{t2}} ชั่วโมง', other: '{{t1}} คน\n{{t2}} ชั่วโมง' },
  NUMBER_OF_TASKERS: 'จำนวนผู้ให้บริการ',
  NUMBER_OF_PEOPLE: '{{t}} คน',
  TIP_DEEP_CLEANING: 'เก็บของชิ้นเล็กและของมีค่าก่อน ทีมงานจะได้ทำความสะอาดได้ทุกมุม',
  WARNING_DEEP_CLEANING: 'วันที่มีคนจองมาก ราคาอาจสูงขึ้นเล็กน้อย',
  WARNING_DEEP_CLEANING_ID: 'วันที่มีคนจองมาก ราคาอาจสูงขึ้นและใช้เวลาหาทีมนานขึ้น',
} satisfies Texts<typeof en>;
