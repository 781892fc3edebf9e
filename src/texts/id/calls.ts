/*
 * Gives the Indonesian words for a voice call, from connecting to its end, and for the buttons
 * that steer it.
 */
import type en from '../en/calls';
import type { Texts } from '../types';

/**
 * An ellipsis marks the states that are still waiting for something: connecting, ringing and
 * reconnecting. RECONNECTING_FAILED says the connection broke, which is different from STATUS_END,
 * where the call is simply over.
 */
export default {
  'VOICE_CALL.STATUS_CONNECTING': 'Menghubungkan…',
  'VOICE_CALL.STATUS_RINGING': 'Berdering…',
  'VOICE_CALL.STATUS_INCOMING': 'Panggilan masuk',
  'VOICE_CALL.STATUS_RINGING_TIMEOUT': 'Tidak dijawab',
  'VOICE_CALL.STATUS_END': 'Panggilan berakhir',
  'VOICE_CALL.STATUS_REJECT': 'Panggilan ditolak',
  'VOICE_CALL.STATUS_RECONNECTING': 'Menghubungkan lagi…',
  'VOICE_CALL.STATUS_RECONNECTING_FAILED': 'Sambungan terputus',
  'VOICE_CALL.STATUS_OFFLINE': 'Tidak ada koneksi internet',
  'VOICE_CALL.REJECT': 'Tolak',
  'VOICE_CALL.ACCEPT': 'Angkat',
  'VOICE_CALL.MUTE': 'Bisukan',
  'VOICE_CALL.SPEAKER': 'Speaker',
  'VOICE_CALL.HANG_UP': 'Akhiri panggilan',
  'VOICE_CALL.CALL_PROGRESS': 'Panggilan sedang berlangsung',
  'VOICE_CALL.WITH': 'Panggilan dengan {{name}}',
} satisfies Texts<typeof en>;
