/*
 * Asks in Thai for the size of the home before a deep cleaning and explains how it sets the crew
 * and the hours.
 */
import type en from '../../en/services/deepCleaning';
import type { Texts } from '../../types';

/**
 * The _ID warning also mentions a longer search for a team.
 */
export default {
  'DEEP_CLEANING.HOW_LARGE': 'บ้านกว้างแค่ไหน',
  'DEEP_CLEANING.OTHER_HOMES': 'ที่พักประเภทนี้ยังไม่เปิดให้บริการ ลองเลือกที่อยู่อื่น',
  DURATION_DESCRIPTION: 'ขนาดบ้านกำหนดจำนวนคนและเวลา ถ้าอยู่ระหว่างสองขนาด ลองเลือกขนาดที่ใหญ่กว่า',
  TIP_DEEP_CLEANING: 'เก็บของชิ้นเล็กและของมีค่าก่อน ทีมงานจะได้ทำความสะอาดได้ทุกมุม',
  WARNING_DEEP_CLEANING: 'วันที่มีคนจองมาก ราคาอาจสูงขึ้นเล็กน้อย',
  WARNING_DEEP_CLEANING_ID: 'วันที่มีคนจองมาก ราคาอาจสูงขึ้นและใช้เวลาหาทีมนานขึ้น',
} satisfies Texts<typeof en>;
