/*
 * Malay wording for checking at the door that the right tasker has come: ask for the booking's QR
 * code, scan it, then compare the face before letting them in.
 */
import type en from '../en/visit';
import type { Texts } from '../types';

/**
 * The outcomes call for different advice. An incomplete code or one for another booking is shown
 * again, while an unknown person means keeping the door shut and phoning at once.
 */
export default {
  HOW_TO_USE: 'Adakah ini petugas anda?',
  QR_CODE_1: 'Minta petugas menunjukkan kod QR tempahan ini.',
  QR_CODE_2: 'Imbas kod itu untuk tahu sama ada kami yang menghantarnya.',
  DO_NOT_SHOW_AGAIN: 'Jangan tunjukkan lagi',
  'QR_CODE.AIM': 'Halakan kod ke dalam bingkai',
  'QR_CODE.NO_CAMERA': 'Kamera anda tidak dapat digunakan. Telefon kami untuk menyemaknya.',
  PLEASE_SCAN_VINDARO_QR: 'Ini bukan kod petugas Vindaro yang lengkap. Minta mereka tunjukkan sekali lagi.',
  'QR_CODE.OTHER_BOOKING': 'Kod ini untuk tempahan lain',
  'QR_CODE.ASK_FOR_THIS_ONE': 'Minta petugas anda tunjukkan kod untuk tempahan ini, kemudian imbas semula.',
  VERIFIED_WORKER: 'Ini memang petugas anda',
  'QR_CODE.COMPARE': 'Padankan wajahnya, kemudian jemput masuk.',
  INCORRECT_TASKER: 'Ini bukan petugas anda',
  UNVERIFIED_WORKER: 'Jangan buka pintu. Telefon kami sekarang.',
  'INDUSTRIAL.LIST_TASK_COMPLETED': 'Semuanya sudah selesai.',
  'CHECKLIST.DONE': 'selesai',
} satisfies Texts<typeof en>;
