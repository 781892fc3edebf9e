/*
 * Malay wording for a single booking: its extras and notes, the payment and cancellation lines,
 * the taskers who accepted, and the actions for changing, cancelling or paying again. It also
 * covers a tasker's reviews and the words of praise. A customer about to cancel is first offered
 * another time, and is told that the fee is shown before the decision.
 */
import type en from '../en/taskDetail';
import type { Texts } from '../types';

/**
 * The REPAY texts keep a failed payment apart from a visit that is too late, changed or dearer,
 * since what the customer can do next differs. CHANGE_TASK_PRICE names the new price first and the
 * old one second: 120 now and 100 before must fill {{price}} and {{before}} in that order.
 * texts.test.ts compares only which placeholders occur, not their order, so swapping the two would
 * pass unnoticed.
 */
export default {
  OPTIONAL: 'Perkhidmatan tambahan',
  NOTES: 'Nota',
  'TASK_DETAIL.NO_NOTE': 'Tiada',
  TASK_DETAIL_TASK_DONE: 'Kerja',
  CANCELLATION_AT: 'Dibatalkan pada',
  REASON_OF_CANCELLATION_TITLE: 'Sebab',

  'DETAIL_TASK.ADDRESS_DETAIL': 'Butiran alamat',

  PAYMENT_DETAIL: 'Bayaran',
  DISCOUNT: 'Diskaun',
  TOTAL_PAYMENT: 'Jumlah',
  PAYMENT_METHOD_CASH: 'Tunai',
  TASK_BANK_TRANSFER_PAYMENT_METHOD: 'Pindahan bank',
  CANCELLATION_FEE: 'Caj pembatalan',

  TASKERS_ACCEPTED_TASK: 'Petugas yang terima tempahan',
  PAY_FOR_TASKER_LEADER: 'Ketua pasukan',
  NOTIFY_FOR_TASKER_LEADER: 'Sila bayar tunai **{{t1}}** kepada {{t2}}, ketua pasukan.',
  'INDUSTRIAL.LIST_TASK_NEED_COMPLETE': 'Yang dilakukan',
  GROCERY_TASK_CONFIRMED_NOTE:
    'Petugas sedang membeli-belah. Pastikan telefon anda dekat, kalau-kalau ada barang yang habis.',
  CALL: 'Telefon',
  CHAT: 'Sembang',
  CONFIRM_TASKER: 'Semak petugas',
  SEE_CHAT_HISTORY: 'Lihat sembang',

  SUPPORT_ONLINE: 'Bantuan',
  VIEW_YOUR_REPORT: 'Lihat laporan',
  MENU_UPDATE_DATE_TIME: 'Tukar masa',
  CHANGE_PREMIUM_TASK_TO_NORMAL_TASK: 'Tukar ke perkhidmatan biasa',
  CHANGE_NORMAL_TASK_TO_PREMIUM_TASK: 'Tukar ke Premium',
  CHANGE_TASK_PRICE: 'Harga tempahan anda akan menjadi {{price}}, sebelum ini {{before}}.',
  UPDATE_SUCCESS: 'Tempahan anda telah diubah.',
  'UPDATE_TASK.UPDATE_NOTE': 'Hari atau masa masih boleh ditukar.',
  'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START':
    'Ia akan bermula sebentar lagi. Jika ditukar, petugas lain mungkin datang.',
  'CANCEL_TASK.TITLE_CONFIRM': 'Mahu tukar ke masa lain?',
  'CANCEL_TASK.CONTENT_CONFIRM': 'Jika anda batalkan, cajnya dipaparkan sebelum anda membuat keputusan.',
  'CANCEL_TASK.CHANGE_TIME': 'Tukar masa',

  'REPAY.FAILED': 'Bayaran anda tidak berjaya. Bayar lagi atau pilih cara lain.',
  'REPAY.NOT_PAID': 'Kami mencari petugas selepas anda membayar.',
  'REPAY.TOO_LATE': 'Petugas tidak sempat datang lagi.',
  'REPAY.CHANGED': 'Tempahan anda telah diubah. Semak harga dahulu, kemudian tempah.',
  'REPAY.DEARER': 'Lawatan ini lebih mahal daripada biasa. Jika masih mahu, sila tempah.',
  ACTIVITY_UPDATE_BTN_SUBMIT: 'Tukar masa',

  CHOOSE_THIS_TASKER: 'Pilih petugas ini',
  REVIEW: 'Ulasan',
  REVIEW_OF_TASKER: 'Kata pelanggan',
  'TASKER_DETAIL.NO_REVIEWS': 'Ulasan tidak dapat dimuatkan.',
  PREMIUM_TASKER: 'Premium',
  CLEAN: 'Bersih',
  ON_TIME: 'Tepat masa',
  ATTITUDE: 'Mesra',
  CARE: 'Teliti',
  SKILLED: 'Mahir',
} satisfies Texts<typeof en>;
