/*
 * Guides the customer in Thai through scanning a tasker's QR code at the door and words each
 * outcome.
 */
import type en from '../en/visit';
import type { Texts } from '../types';

/**
 * A match still asks to compare the face before letting anyone in. A code of another booking leads
 * to a new scan, whereas UNVERIFIED_WORKER says to keep the door shut and call.
 */
export default {
  HOW_TO_USE: 'ใช่ผู้ให้บริการของคุณไหม',
  QR_CODE_1: 'ให้ผู้ให้บริการเปิดคิวอาร์โค้ดของการจองนี้',
  QR_CODE_2: 'สแกนแล้วรู้ทันทีว่าเป็นคนที่เราส่งมาไหม',
  DO_NOT_SHOW_AGAIN: 'ไม่ต้องแสดงอีก',
  'QR_CODE.AIM': 'วางโค้ดให้อยู่ในกรอบ',
  'QR_CODE.NO_CAMERA': 'ตอนนี้ใช้กล้องไม่ได้ โทรหาเราเพื่อช่วยตรวจสอบ',
  PLEASE_SCAN_VINDARO_QR: 'โค้ดนี้ไม่ใช่โค้ดที่สมบูรณ์ของผู้ให้บริการ Vindaro ลองให้เปิดใหม่อีกครั้ง',
  'QR_CODE.OTHER_BOOKING': 'โค้ดนี้เป็นของการจองอื่น',
  'QR_CODE.ASK_FOR_THIS_ONE': 'ให้ผู้ให้บริการเปิดโค้ดของการจองนี้ แล้วสแกนอีกครั้ง',
  VERIFIED_WORKER: 'นี่คือผู้ให้บริการของคุณ',
  'QR_CODE.COMPARE': 'เทียบใบหน้าก่อน แล้วเชิญเข้าบ้านได้',
  INCORRECT_TASKER: 'ไม่ใช่ผู้ให้บริการของคุณ',
  UNVERIFIED_WORKER: 'อย่าเปิดประตู โทรหาเราทันที',
  'INDUSTRIAL.LIST_TASK_COMPLETED': 'ทำเสร็จทุกอย่างแล้ว',
  'CHECKLIST.DONE': 'เสร็จแล้ว',
} satisfies Texts<typeof en>;
