/*
 * Thai wording for a voice call, from connecting and ringing to the talk and its end, with the
 * button labels.
 */
import type en from '../en/calls';
import type { Texts } from '../types';

/**
 * The ways a call ends are kept apart: nobody answered, the other side declined, someone hung up,
 * or the line dropped. Declining is put politely, as not being free to answer.
 */
export default {
  'VOICE_CALL.STATUS_CONNECTING': 'กำลังเชื่อมต่อ…',
  'VOICE_CALL.STATUS_RINGING': 'กำลังเรียกสาย…',
  'VOICE_CALL.STATUS_INCOMING': 'สายเรียกเข้า',
  'VOICE_CALL.STATUS_RINGING_TIMEOUT': 'ไม่มีผู้รับสาย',
  'VOICE_CALL.STATUS_END': 'วางสายแล้ว',
  'VOICE_CALL.STATUS_REJECT': 'อีกฝ่ายไม่สะดวกรับสาย',
  'VOICE_CALL.STATUS_RECONNECTING': 'กำลังเชื่อมต่อใหม่…',
  'VOICE_CALL.STATUS_RECONNECTING_FAILED': 'สายหลุด',
  'VOICE_CALL.STATUS_OFFLINE': 'ไม่มีอินเทอร์เน็ต',
  'VOICE_CALL.REJECT': 'ปฏิเสธ',
  'VOICE_CALL.ACCEPT': 'รับสาย',
  'VOICE_CALL.MUTE': 'ปิดไมค์',
  'VOICE_CALL.SPEAKER': 'ลำโพง',
  'VOICE_CALL.HANG_UP': 'วางสาย',
  'VOICE_CALL.CALL_PROGRESS': 'กำลังคุยสาย',
  'VOICE_CALL.WITH': 'คุยสายกับ {{name}}',
} satisfies Texts<typeof en>;
