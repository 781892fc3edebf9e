/*
 * Words the states and buttons of a voice call in Vietnamese, from connecting to the end.
 */
import type en from '../en/calls';
import type { Texts } from '../types';

/**
 * An unanswered call, a rejected one and a lost connection have separate texts, so the customer
 * learns why no talk took place. {{name}} is the other person.
 */
export default {
  'VOICE_CALL.STATUS_CONNECTING': 'Đang kết nối…',
  'VOICE_CALL.STATUS_RINGING': 'Đang đổ chuông…',
  'VOICE_CALL.STATUS_INCOMING': 'Cuộc gọi đến',
  'VOICE_CALL.STATUS_RINGING_TIMEOUT': 'Chưa có ai nghe máy',
  'VOICE_CALL.STATUS_END': 'Cuộc gọi đã kết thúc',
  'VOICE_CALL.STATUS_REJECT': 'Cuộc gọi bị từ chối',
  'VOICE_CALL.STATUS_RECONNECTING': 'Đang kết nối lại…',
  'VOICE_CALL.STATUS_RECONNECTING_FAILED': 'Cuộc gọi bị mất kết nối',
  'VOICE_CALL.STATUS_OFFLINE': 'Chưa có kết nối mạng',
  'VOICE_CALL.REJECT': 'Từ chối',
  'VOICE_CALL.ACCEPT': 'Nghe máy',
  'VOICE_CALL.MUTE': 'Tắt tiếng',
  'VOICE_CALL.SPEAKER': 'Loa ngoài',
  'VOICE_CALL.HANG_UP': 'Kết thúc cuộc gọi',
  'VOICE_CALL.CALL_PROGRESS': 'Đang trong cuộc gọi',
  'VOICE_CALL.WITH': 'Cuộc gọi với {{name}}',
} satisfies Texts<typeof en>;
