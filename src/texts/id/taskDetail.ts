/*
 * Indonesian texts for the page of one booking: what was ordered, what it costs, who comes, and
 * what can still be done about it. The blank lines part these groups. Some keys carry the prefix
 * of another table, such as UPDATE_TASK, yet are checked against the English task detail table, so
 * they must move in both languages together.
 */
import type en from '../en/taskDetail';
import type { Texts } from '../types';

/**
 * CHANGE_TASK_PRICE names the new price first: from 200.000 to 250.000, price is 250.000 and
 * before is 200.000. NOTIFY_FOR_TASKER_LEADER takes the amount as t1 and the person as t2. The
 * cancel texts offer another time first and promise that the fee is shown before the decision. The
 * three "Ubah jadwal" entries name the same action, so they should be reworded together.
 */
export default {
  OPTIONAL: 'Layanan tambahan',
  NOTES: 'Catatan',
  'TASK_DETAIL.NO_NOTE': 'Tidak ada',
  TASK_DETAIL_TASK_DONE: 'Pekerjaan',
  CANCELLATION_AT: 'Dibatalkan pada',
  REASON_OF_CANCELLATION_TITLE: 'Alasan',

  'DETAIL_TASK.ADDRESS_DETAIL': 'Detail alamat',

  PAYMENT_DETAIL: 'Pembayaran',
  DISCOUNT: 'Diskon',
  TOTAL_PAYMENT: 'Total',
  PAYMENT_METHOD_CASH: 'Tunai',
  TASK_BANK_TRANSFER_PAYMENT_METHOD: 'Transfer bank',
  CANCELLATION_FEE: 'Biaya pembatalan',

  TASKERS_ACCEPTED_TASK: 'Mitra yang menerima pesanan',
  PAY_FOR_TASKER_LEADER: 'Ketua tim',
  NOTIFY_FOR_TASKER_LEADER: 'Bayar tunai **{{t1}}** ke {{t2}}, ketua tim.',
  'INDUSTRIAL.LIST_TASK_NEED_COMPLETE': 'Yang dikerjakan',
  GROCERY_TASK_CONFIRMED_NOTE: 'Mitra sedang berbelanja. Jaga ponselmu tetap dekat, siapa tahu ada barang yang habis.',
  CALL: 'Telepon',
  CHAT: 'Chat',
  CONFIRM_TASKER: 'Cek mitra',
  SEE_CHAT_HISTORY: 'Lihat chat',

  SUPPORT_ONLINE: 'Bantuan',
  VIEW_YOUR_REPORT: 'Lihat laporan',
  MENU_UPDATE_DATE_TIME: 'Ubah jadwal',
  CHANGE_PREMIUM_TASK_TO_NORMAL_TASK: 'Ganti ke layanan biasa',
  CHANGE_NORMAL_TASK_TO_PREMIUM_TASK: 'Ganti ke Premium',
  CHANGE_TASK_PRICE: 'Harga pesananmu akan menjadi {{price}}, sebelumnya {{before}}.',
  UPDATE_SUCCESS: 'Pesananmu sudah diubah.',
  'UPDATE_TASK.UPDATE_NOTE': 'Hari atau jamnya masih bisa diubah.',
  'UPDATE_TASK.UPDATE_NOTE_TASK_ABOUT_TO_START': 'Sebentar lagi mulai. Kalau diubah, mungkin mitra lain yang datang.',
  'CANCEL_TASK.TITLE_CONFIRM': 'Mau pindah ke waktu lain?',
  'CANCEL_TASK.CONTENT_CONFIRM': 'Kalau batal, kamu lihat dulu biayanya sebelum memutuskan.',
  'CANCEL_TASK.CHANGE_TIME': 'Ubah jadwal',

  'REPAY.FAILED': 'Pembayaranmu belum berhasil. Bayar lagi atau pilih cara lain, ya.',
  'REPAY.NOT_PAID': 'Kami mencari mitra setelah kamu membayar.',
  'REPAY.DEARER': 'Kunjungan ini lebih mahal dari biasanya. Kalau masih mau, pesan, ya.',
  ACTIVITY_UPDATE_BTN_SUBMIT: 'Ubah jadwal',

  CHOOSE_THIS_TASKER: 'Pilih mitra ini',
  REVIEW: 'Ulasan',
  REVIEW_OF_TASKER: 'Kata pelanggan',
  'TASKER_DETAIL.NO_REVIEWS': 'Ulasan belum bisa dimuat.',
  PREMIUM_TASKER: 'Premium',
  CLEAN: 'Bersih',
  ON_TIME: 'Tepat waktu',
  ATTITUDE: 'Ramah',
  CARE: 'Teliti',
  SKILLED: 'Terampil',
} satisfies Texts<typeof en>;
