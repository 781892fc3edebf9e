/*
 * Carries the Thai texts for a machine cleaning, from the kind of place, its state and its size to
 * extra work and the conditions of use. The size matters throughout: the price is worked out from
 * it, which is why POLICY_CONTENT_6 asks for the true figure.
 */
import type en from '../../en/services/industrialCleaning';
import type { Texts } from '../../types';

/**
 * The extras for glass and floor ask for an area of their own. HOW_MUCH answers an extra that is
 * ticked without an amount and offers two ways out: enter the amount or remove the tick.
 */
export default {
  'INDUSTRIAL.CHOOSE_TYPE_SERVICE': 'ให้เราทำความสะอาดที่ไหน',
  'INDUSTRIAL.CHOOSE_STATE': 'ตอนนี้สภาพเป็นอย่างไร',
  'INDUSTRIAL.CHOOSE_AREA': 'กว้างแค่ไหน',
  'INDUSTRIAL.PLACE': 'สถานที่',
  'INDUSTRIAL.STATE': 'สภาพ',
  'INDUSTRIAL.AREA': 'ขนาด',
  'INDUSTRIAL.PROCESS': 'ขั้นตอนการทำงาน',
  'INDUSTRIAL.KITS': 'อุปกรณ์และน้ำยาทำความสะอาด',
  'INDUSTRIAL.WARNING_KITS_AND_CHEMICALS': 'ทีมงานนำมาเฉพาะที่ต้องใช้ในสถานที่ของคุณ ไม่ได้นำมาทั้งหมด',
  'INDUSTRIAL.MORE_OPTION': 'ให้ทำอะไรเพิ่มอีกไหม',
  'INDUSTRIAL.ENTER_AREA_GLASSES_CLEANING': 'กระจกกว้างแค่ไหน',
  'INDUSTRIAL.ENTER_AREA_FLOOR_CLEANING': 'พื้นกว้างแค่ไหน',
  'INDUSTRIAL.TOTAL_SHORT': 'เพิ่มประมาณ {{t}}',
  'INDUSTRIAL.MORE_SERVICE_DES': 'มีเครื่องใช้ไฟฟ้าที่อยากล้างด้วยไหม เลือกไว้ได้เลย จองเสร็จแล้วจะแสดงให้เห็น',
  'INDUSTRIAL.CONDITIONS_FOR_USING': 'เงื่อนไขการทำความสะอาดด้วยเครื่องจักร',
  'INDUSTRIAL.POLICY_CONTENT_1': 'มีผู้ที่ตัดสินใจได้อยู่ด้วยตอนทีมงานมาถึงและตอนเสร็จงาน',
  'INDUSTRIAL.POLICY_CONTENT_2': 'มีน้ำและไฟฟ้าให้ใช้',
  'INDUSTRIAL.POLICY_CONTENT_3': 'เก็บของมีค่าและของแตกง่ายไว้ก่อน',
  'INDUSTRIAL.POLICY_CONTENT_4': 'ทีมงานย้ายเฉพาะเฟอร์นิเจอร์ที่เบา',
  'INDUSTRIAL.POLICY_CONTENT_5': 'แจ้งในหมายเหตุหากมีหินอ่อน ไม้ดิบ หรือพื้นผิวบอบบาง',
  'INDUSTRIAL.POLICY_CONTENT_6': 'ขนาดที่ใส่ตรงกับความจริง เพราะราคาคิดตามขนาด',
  'INDUSTRIAL.POLICY_CONTENT_7': 'ตรวจงานกับทีมงานก่อนทีมงานกลับ',
  'INDUSTRIAL.HOW_MUCH': 'ใส่จำนวนก่อน หรือเอาเครื่องหมายออก',
} satisfies Texts<typeof en>;
