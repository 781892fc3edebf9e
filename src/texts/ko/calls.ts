/*
 * Korean texts for a voice call, from connecting and ringing to its end, with the buttons used
 * during it.
 */
import type en from '../en/calls';
import type { Texts } from '../types';

/**
 * In VOICE_CALL.WITH the particle hangs on 님, not on the name, so it is right whether the name
 * ends in a vowel or a consonant.
 */
export default {
  'VOICE_CALL.STATUS_CONNECTING': '연결 중…',
  'VOICE_CALL.STATUS_RINGING': '전화 거는 중…',
  'VOICE_CALL.STATUS_INCOMING': '전화가 왔어요',
  'VOICE_CALL.STATUS_RINGING_TIMEOUT': '전화를 받지 않아요',
  'VOICE_CALL.STATUS_END': '통화 종료',
  'VOICE_CALL.STATUS_REJECT': '통화가 거절됐어요',
  'VOICE_CALL.STATUS_RECONNECTING': '다시 연결 중…',
  'VOICE_CALL.STATUS_RECONNECTING_FAILED': '연결이 끊겼어요',
  'VOICE_CALL.STATUS_OFFLINE': '인터넷 연결 없음',
  'VOICE_CALL.REJECT': '거절',
  'VOICE_CALL.ACCEPT': '받기',
  'VOICE_CALL.MUTE': '음소거',
  'VOICE_CALL.SPEAKER': '스피커',
  'VOICE_CALL.HANG_UP': '통화 끝내기',
  'VOICE_CALL.CALL_PROGRESS': '통화 중',
  'VOICE_CALL.WITH': '{{name}} 님과 통화',
} satisfies Texts<typeof en>;
