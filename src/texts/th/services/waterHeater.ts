/*
 * Words the Thai water heater booking: the kind of heater, how many and the price of each.
 */
import type en from '../../en/services/waterHeater';
import type { Texts } from '../../types';

/**
 * PRICE_OPTION names no currency, so {{price}} must carry it. QUANTITY_OPTION turns 2 into "× 2",
 * kept on one line.
 */
export default {
  'WATER_HEATER.TITLE_CHOOSE_WATER_HEATER': 'จะล้างเครื่องทำน้ำอุ่นแบบไหน',
  'WATER_HEATER.AMOUNT': 'กี่เครื่อง',
  'WATER_HEATER.QUANTITY_OPTION_DETAIL': 'ทำกี่เครื่อง',
  'WATER_HEATER.PRICE_OPTION': 'เครื่องละ {{price}}',
  'WATER_HEATER.PROCESS_CLEAN_WT': 'ขั้นตอนการล้างเครื่อง',
  'WATER_HEATER.WARNING_SUPPORT_CAPACITY': 'รับเฉพาะเครื่องที่ใช้ในบ้าน เครื่องขนาดใหญ่ต้องใช้ช่างเฉพาะทาง',
  'WATER_HEATER.NORMAL_POSITION': 'ล้างอย่างเดียว',
  'WATER_HEATER.QUANTITY_OPTION': '×\u00a0{{t}}',
  'WATER_HEATER.SERVICE_NAME': 'เครื่องทำน้ำอุ่น',
} satisfies Texts<typeof en>;
