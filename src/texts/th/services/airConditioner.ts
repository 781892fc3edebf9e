/*
 * Words the Thai booking of air conditioner cleaning, from the choice of unit and capacity through
 * the gas refill to the six steps of the work. The step texts follow the order of the job, so a
 * new step means renumbering the keys here and in the English table.
 */
import type en from '../../en/services/airConditioner';
import type { Texts } from '../../types';

export default {
  POST_TASK_AC_CHOOSE_TYPE: 'ต้องการล้างแอร์เครื่องไหน',
  CAPACITY_LESS_THAN: 'ต่ำกว่า {{t1}}\u00a0{{t2}}',
  CAPACITY_GREATER_THAN: '{{t1}}\u00a0{{t2}} ขึ้นไป',
  'POST_TASK_STEP_2.AIR_CONDITION_TITLE': '{{from}} – {{to}}\u00a0{{unit}}',
  SV_AC_SCR1_DETAIL_ITEM_AMOUNT: 'กี่เครื่อง',
  'AIR_CONDITIONER.GAS_REFILL': 'เติมน้ำยาแอร์',
  AIR_CONDITIONER_NOTE_GAS_REFILL: 'ช่างวัดแรงดันน้ำยาแล้วเติมส่วนที่ขาด',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_1: 'แอร์ที่น้ำยาน้อยจะไม่ค่อยเย็น ช่างจะเติมให้พอดี',
  'AIR_CONDITIONER.QUANTITY_GAS_REFILL': 'จำนวนเครื่องที่เติม',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_2: 'เติมกี่เครื่อง',
  'AIR_CONDITIONER.PRICE_REFILL': 'เครื่องละ {{cost}}\u00a0{{currency}}',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_TITLE: 'ปริมาณน้ำยาที่เติม',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_REFILL: 'ราคานี้รวมการเติมไม่เกิน {{maxPSI}} PSI',
  AC_NOTE_BUILD_IN: 'ลองดูว่าแผงใต้เครื่องเปิดได้ไหม',
  AC_PROCESS_ITEM: 'ขั้นตอนการล้างแอร์',
  AC_PROCESS_TITLE: 'ช่างทำอะไรบ้าง',
  AC_PROCESS_CONTENT: 'ใช้เวลาเครื่องละประมาณ 45 นาที',
  AC_PROCESS_STEP_1: 'ทดสอบเครื่องและฟังเสียงผิดปกติ',
  AC_PROCESS_STEP_2: 'ตัดไฟและคลุมของที่อยู่ด้านล่าง',
  AC_PROCESS_STEP_3: 'ถอดแผ่นกรองออกมาล้าง',
  AC_PROCESS_STEP_4: 'ล้างพัดลมและคอยล์เย็น',
  AC_PROCESS_STEP_5: 'ล้างคอยล์ร้อนและท่อน้ำทิ้ง',
  AC_PROCESS_STEP_6: 'ประกอบกลับและทดสอบพร้อมกับคุณ',
  SELECTED_DEVICE: 'เครื่องที่เลือก',
} satisfies Texts<typeof en>;
