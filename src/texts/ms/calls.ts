/*
 * Malay wording for a voice call, from connecting and ringing to its end, with labels for the call
 * controls.
 */
import type en from '../en/calls';
import type { Texts } from '../types';

/**
 * `satisfies` checks the table against the type built from the English one and keeps its own exact
 * type. Only CALL_PROGRESS's neighbour WITH takes a value: name = Siti gives "Panggilan dengan
 * Siti".
 */
export default {
  'VOICE_CALL.STATUS_CONNECTING': 'Menyambung…',
  'VOICE_CALL.STATUS_RINGING': 'Berdering…',
  'VOICE_CALL.STATUS_INCOMING': 'Panggilan masuk',
  'VOICE_CALL.STATUS_RINGING_TIMEOUT': 'Tiada jawapan',
  'VOICE_CALL.STATUS_END': 'Panggilan tamat',
  'VOICE_CALL.STATUS_REJECT': 'Panggilan ditolak',
  'VOICE_CALL.STATUS_RECONNECTING': 'Menyambung semula…',
  'VOICE_CALL.STATUS_RECONNECTING_FAILED': 'Sambungan terputus',
  'VOICE_CALL.STATUS_OFFLINE': 'Tiada sambungan internet',
  'VOICE_CALL.REJECT': 'Tolak',
  'VOICE_CALL.ACCEPT': 'Jawab',
  'VOICE_CALL.MUTE': 'Senyapkan',
  'VOICE_CALL.SPEAKER': 'Pembesar suara',
  'VOICE_CALL.HANG_UP': 'Tamatkan panggilan',
  'VOICE_CALL.CALL_PROGRESS': 'Panggilan sedang berlangsung',
  'VOICE_CALL.WITH': 'Panggilan dengan {{name}}',
} satisfies Texts<typeof en>;
