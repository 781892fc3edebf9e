/*
 * Indonesian texts for checking at the door, by QR code, that the right helper has come.
 */
import type en from '../en/visit';
import type { Texts } from '../types';

/**
 * The outcomes call for different steps. An incomplete code or one for another booking asks for
 * the right code and a new scan, while a wrong helper means keeping the door shut and calling.
 * Even after a match the customer is told to compare the face.
 */
export default {
  HOW_TO_USE: 'Apakah ini mitramu?',
  QR_CODE_1: 'Minta mitra menunjukkan kode QR pesanan ini.',
  QR_CODE_2: 'Pindai kodenya untuk tahu apakah kami yang mengirimnya.',
  DO_NOT_SHOW_AGAIN: 'Jangan tampilkan lagi',
  'QR_CODE.AIM': 'Arahkan kode ke dalam bingkai',
  'QR_CODE.NO_CAMERA': 'Kameramu sedang tidak bisa dipakai. Telepon kami untuk memeriksanya.',
  PLEASE_SCAN_VINDARO_QR: 'Ini bukan kode mitra Vindaro yang lengkap. Minta mereka menunjukkannya lagi.',
  'QR_CODE.OTHER_BOOKING': 'Kode ini untuk pesanan lain',
  'QR_CODE.ASK_FOR_THIS_ONE': 'Minta mitramu menunjukkan kode untuk pesanan ini, lalu pindai lagi.',
  VERIFIED_WORKER: 'Ini memang mitramu',
  'QR_CODE.COMPARE': 'Cocokkan wajahnya, lalu persilakan masuk.',
  INCORRECT_TASKER: 'Ini bukan mitramu',
  UNVERIFIED_WORKER: 'Jangan buka pintu dulu. Telepon kami sekarang.',
  'INDUSTRIAL.LIST_TASK_COMPLETED': 'Semua sudah selesai.',
  'CHECKLIST.DONE': 'selesai',
} satisfies Texts<typeof en>;
