/*
 * Thai wording for asking for a tax invoice with a booking: company name, tax number and email.
 */
import type en from '../en/invoice';
import type { Texts } from '../types';

/**
 * DESCRIPTION_VAT_2_TH differs from DESCRIPTION_VAT_2 by also asking for the 13-digit tax number.
 * DESCRIPTION_VAT_4 warns that day and time are fixed after booking.
 */
export default {
  OPTION_VAT_OFFICE_CLEANING: 'ใบกำกับภาษี',
  DEMAND_NOW: 'ขอใบกำกับภาษี',
  TITLE_MODAL_DESCRIPTION_VAT: 'เกี่ยวกับใบกำกับภาษี',
  DESCRIPTION_VAT_1: 'ราคานี้รวมภาษีมูลค่าเพิ่มแล้ว',
  DESCRIPTION_VAT_2: 'กรอกชื่อบริษัทตามที่จดทะเบียน และอีเมลที่รับใบกำกับภาษี',
  DESCRIPTION_VAT_2_TH: 'กรอกชื่อบริษัทตามที่จดทะเบียน เลขประจำตัวผู้เสียภาษี 13 หลัก และอีเมลที่รับใบกำกับภาษี',
  DESCRIPTION_VAT_4: 'จองแล้วเปลี่ยนวันเวลาไม่ได้ ลองตรวจดูก่อน',
  NAME_OF_COMPANY: 'ชื่อบริษัท',
  TAX_CODE_LABEL: 'เลขประจำตัวผู้เสียภาษี',
  'INVOICE.KEEP': 'เก็บไว้ใช้ครั้งต่อไป',
  'INVOICE.ASK': 'ขอใบกำกับภาษีนี้',
  'INVOICE.NONE': 'ไม่ต้องการใบกำกับภาษี',
  'INVOICE.VAT_INCLUDED': 'รวมภาษีมูลค่าเพิ่ม {{t}}',
} satisfies Texts<typeof en>;
