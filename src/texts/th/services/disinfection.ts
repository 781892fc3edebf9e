/*
 * Holds the Thai questions on place and area for a disinfection, followed by two numbered lists:
 * how the spraying is done and what the customer does before and after it.
 */
import type en from '../../en/services/disinfection';
import type { Texts } from '../../types';

/**
 * ASK_1 and ASK_2 are the headings of the keys that extend them. The hour of drying in ASK_1_6 and
 * the hour before coming back in ASK_2_4 belong together, so change both at once.
 */
export default {
  DISINFECTION_SERVICE_PT_AREA: 'พื้นที่กว้างแค่ไหน',
  DISINFECTION_SERVICE_CHOOSE_PLACE: 'เป็นสถานที่แบบไหน',
  DISINFECTION_SERVICE_PLACE: 'สถานที่',
  DISINFECTION_SERVICE_AREA: 'ขนาดพื้นที่',
  DISINFECTION_SERVICE_ASK_1: 'ขั้นตอนการพ่นฆ่าเชื้อ',
  DISINFECTION_SERVICE_ASK_1_1: 'ทีมงานสวมชุดป้องกัน',
  DISINFECTION_SERVICE_ASK_1_2: 'คลุมเฟอร์นิเจอร์ที่ห้ามเปียก',
  DISINFECTION_SERVICE_ASK_1_3: 'พ่นละอองละเอียดทั่วพื้น ผนัง และเฟอร์นิเจอร์',
  DISINFECTION_SERVICE_ASK_1_4: 'เช็ดมือจับและสวิตช์ด้วยมือ',
  DISINFECTION_SERVICE_ASK_1_5: 'พ่นซ้ำอีกรอบในห้องน้ำและห้องครัว',
  DISINFECTION_SERVICE_ASK_1_6: 'รอให้แห้งราวหนึ่งชั่วโมง',
  DISINFECTION_SERVICE_ASK_1_7: 'ตรวจแต่ละห้องพร้อมกับคุณ',
  DISINFECTION_SERVICE_ASK_2: 'ก่อนและหลังพ่น',
  DISINFECTION_SERVICE_ASK_2_1: 'เก็บอาหาร จานชาม และแปรงสีฟัน',
  DISINFECTION_SERVICE_ASK_2_2: 'เคลียร์โต๊ะและชั้นวาง',
  DISINFECTION_SERVICE_ASK_2_3: 'พาเด็กและสัตว์เลี้ยงไปอยู่ที่อื่นก่อน',
  DISINFECTION_SERVICE_ASK_2_4: 'กลับเข้ามาหลังพ่นเสร็จหนึ่งชั่วโมง',
  DISINFECTION_SERVICE_ASK_2_5: 'เปิดหน้าต่างก่อนใช้ห้อง',
} satisfies Texts<typeof en>;
