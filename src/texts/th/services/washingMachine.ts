/*
 * Holds the Thai texts for listing washing machines to be cleaned.
 */
import type en from '../../en/services/washingMachine';
import type { Texts } from '../../types';

/**
 * {{type}} joins the word for machine directly: "ฝาบน" gives "เครื่องฝาบน". Pass it without a
 * leading space.
 */
export default {
  CHOOSE_WASHING_MACHINE: 'จะล้างเครื่องซักผ้าแบบไหน',
  WEIGHT_OF_WASHING_TUB: 'ซักได้ครั้งละกี่กิโล',
  'WASHING_MACHINE.ADD': 'เพิ่มเครื่องนี้',
  'WASHING_MACHINE.NONE_YET': 'เพิ่มอย่างน้อย 1\u00a0เครื่อง',
  LIST_WASHING_MACHINE: 'เครื่องที่เลือก',
  MACHINE: 'เครื่องที่ {{number}}',
  'WASHING_MACHINE.REMOVE': 'นำเครื่องที่ {{number}} ออก',
  WASHING_MACHINE_PROCESS: 'ขั้นตอนการล้างเครื่อง{{type}}',
} satisfies Texts<typeof en>;
