/*
 * Holds the Thai texts for booking a massage for one person or two, including who should come and
 * the wait for an answer. The person who comes is called a massage therapist here, not by the
 * general Thai word for a tasker used in other tables.
 */
import type en from '../../en/services/massage';
import type { Texts } from '../../types';

/**
 * BOTH_MALE, BOTH_FEMALE and MALE_AND_FEMALE each describe two therapists, while MALE and FEMALE
 * name one.
 */
export default {
  'MASSAGE.NUMBER_OF_CUSTOMER': 'สำหรับกี่คน',
  'MASSAGE.CHOOSE_SERVICE_DESCRIPTION': 'พนักงานนวดเตรียมของที่ต้องใช้มาให้',
  'MASSAGE.CHOOSE_LENGTH': 'เปิดการนวดที่เลือกไว้เพื่อเลือกระยะเวลา',
  'MASSAGE.CHOOSE_FOR_YOUR_PARTNER': 'แล้วอีกคนล่ะ',
  'MASSAGE.CHOOSE_SERVICE_FOR_PARTNER_DESCRIPTION': 'เลือกนวดคนละแบบได้',
  'MASSAGE.SAME_YOUR_PARTNER': 'เหมือนกันทั้งสองคน',
  'MASSAGE.CHOOSE_GENDER_THERAPIST': 'อยากให้ใครมา',
  'MASSAGE.CHOOSE_GENDER_THERAPIST_DESCRIPTION': 'ถ้าระบุ อาจใช้เวลาหานานขึ้น',
  'MASSAGE.MALE': 'ผู้ชาย',
  'MASSAGE.FEMALE': 'ผู้หญิง',
  'MASSAGE.RANDOM': 'ใครก็ได้',
  'MASSAGE.BOTH_MALE': 'ผู้ชาย 2 คน',
  'MASSAGE.BOTH_FEMALE': 'ผู้หญิง 2 คน',
  'MASSAGE.MALE_AND_FEMALE': 'ชาย 1 หญิง 1',
  'MASSAGE.PICTURES': 'ดูภาพ',
  'MASSAGE.BENEFIT': 'เหมาะสำหรับ',
  'MASSAGE.ACCESSORIES': 'สิ่งที่พนักงานนวดนำมา',
  'MASSAGE.WORKING_PROCESS': 'ขั้นตอน',
  'MASSAGE.THERAPIST': 'พนักงานนวด',
  'MASSAGE.PRICE': 'ราคา',
  'MASSAGE.WHO_COMES': 'ผู้ที่มา',
  'MASSAGE.WAITING_TASKER_ACCEPT': 'รอพนักงานนวดรับงาน',
  'FAV_TASKER.WARNING_BOOKING_WITH_FAV_TASKER': 'พนักงานนวดต้องใช้เวลาตอบรับ เลือกเวลาเริ่มอย่างน้อย {{t}} ชั่วโมงนับจากนี้',
} satisfies Texts<typeof en>;
