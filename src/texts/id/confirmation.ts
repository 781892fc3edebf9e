/*
 * Carries the Indonesian texts from choosing a time to the moment after booking. The time errors
 * come first, then the summary with its price and payment, the way out of Tet bookings, the last
 * confirmation and the success message. Success means only that the booking exists: a tasker is
 * still being sought, and the customer hears once somebody accepts.
 */
import type en from '../en/confirmation';
import type { Texts } from '../types';

/**
 * The two lead-time errors differ in unit, so t = 30 belongs in the minutes text and t = 2 in the
 * hours text. The four FAV_TASKER payment warnings exist because a tasker may pick another of the
 * offered times, with another price: a card is charged after the work, while Kredivo and prepaid
 * methods pay for the first choice now. NOW_AND_GOODS splits a total, for example 100.000 now and
 * 50.000 to the tasker, the latter settled by receipt. CONTEXT_RELATED_SERVICES ends in 'di'
 * ('at'), so a place has to follow it.
 */
export default {
  'STEP_3.TITLE': 'Kapan waktu yang pas?',
  POSTTASK_STEP2_ERROR_TIME: 'Mitra butuh waktu untuk tiba. Pilih waktu minimal {{t}} menit dari sekarang, ya.',
  POSTTASK_STEP2_ERROR_HOURS: 'Mitra butuh waktu untuk bersiap. Pilih waktu minimal {{t}} jam dari sekarang, ya.',
  PT2_POPUP_ERROR_TIME_INVALID_CONTENT: 'Pesananmu harus berlangsung antara {{from}} dan {{to}}. Pilih waktu lain, ya.',

  // The last step
  'STEP_4.TITLE': 'Konfirmasi dan pesan',
  TASK_INFO: 'Waktu dan pekerjaan',
  TIME_TO_WORK: 'Waktu',
  WOKING_DAY: 'Hari',
  WORK_IN: 'Jam',
  POST_TASK_CHECKBOX_REPEAT: 'Ulangi setiap minggu',
  WORKLOAD: 'Luas rumah',
  IS_PREMIUM: 'Tingkat layanan',
  TASK_PREMIUM: 'Premium',
  ADD_ON_SERVICE: 'Layanan tambahan',
  HAVE_PET: 'Ada hewan peliharaan',
  'STEP_4.NOTE': 'Catatan',
  TITLE_PAYMENT_DETAIL: 'Rincian harga',
  PRICE_SERVICE: 'Harga layanan',
  'PRICE.SERVICE_FEE': 'Biaya layanan',
  'PRICE.GOODS': 'Barang',
  'PRICE.GOODS_BY_RECEIPT': 'Kamu mengganti uang belanja mitra sesuai struk.',
  'PRICE.GOODS_TO_TASKER': 'Barang, bayar ke mitra',
  'PRICE.NOW_AND_GOODS': '{{now}} sekarang. {{goods}} ke mitra untuk barangnya, sesuai struk.',
  'PRICE.FIRST_VISIT_ONLY': 'Diskon hanya untuk kunjungan pertama.',
  'FAV_TASKER.VOUCHER_DISCOUNT': 'Diskon',
  VAT_COST: 'PPN',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CASH': 'Kamu membayar harga waktu yang dipilih mitra.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CARD':
    'Kartu ditagih setelah pekerjaan selesai, sesuai harga waktu yang dipilih mitra.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_KREDIVO':
    'Kredivo membayar pilihan pertama sekarang. Kalau mitra memilih waktu lain, harga waktu itu yang berlaku.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_PREPAID':
    'Sekarang kamu membayar untuk pilihan pertama. Kalau mitra memilih waktu lain, harga waktu itu yang berlaku.',
  'STEP_4.HOW_TO_PAY': 'Cara bayar',
  PAYMENT_METHOD: 'Metode pembayaran',
  TAB_PROMOTION: 'Kode promo',
  'STEP_4.REMOVE_PROMOTION': 'Hapus kode promo',
  'MOVING.UNDERSTAND_POLICY': 'Saya sudah membaca dan menyetujui {{t1}}.',
  TOTAL: 'Total',
  BUTTON_BOOKING: 'Pesan',
  BOOK_TASK_AND_PAYMENT: 'Pesan dan bayar',

  // Out of the bookings for the Lunar New Year
  TET_BOOKING_TO_NORMAL_TASK: 'Pesan sebelum Tet saja',
  TET_BOOKING_TO_NORMAL_TASK_DESCRIPTION: 'Dengan harga biasa dan semua cara bayar.',
  TET_BOOKING_TO_NOMAL_NOTE_TITLE: 'Pilih hari yang lebih awal',
  TET_BOOKING_TO_NORMAL_TASK_CHANGE_DATE: 'Pesanan biasa dibuka untuk beberapa hari ke depan.',
  STEP_4_UPDATE_CALENDAR_TITLE: 'Hari',
  STEP_4_UPDATE_TIME_TITLE: 'Mulai',
  TET_BOOKING_TO_NOMAL_NOTE_DONE: 'Pilih tanggal ini',

  // Before the booking
  PAYMENT_NOTE_IN_THAI_LAND: 'Kalau dibatalkan, biayanya ditampilkan dulu dan sisanya dikembalikan.',
  PAYMENT_FROM_WALLET: 'Pesanan langsung dibayar dari {{t}}.',
  PAYMENT_COMES_NEXT: 'Selanjutnya, kamu bayar pakai {{t}}.',
  AGREE_THAILAND: 'Setuju dan pesan',
  'POST_TASK_STEP_4.TITLE_CONFIRM_POST_TASK': 'Siap dipesan?',
  'POST_TASK_STEP_4.DESCRIPTION_CONFIRMED_POST_TASK': 'Cek sekali lagi alamat, hari, dan jamnya, ya.',
  BOOK_NOW: 'Pesan sekarang',

  // After it
  MODAL_POST_TASK_SUCCESS_TITLE: 'Sudah dipesan',
  MODAL_POST_TASK_SUCCESS_CONTENT: 'Kami sedang mencari mitra untukmu. Kami kabari begitu ada yang menerima.',
  MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK: 'Lihat pesanan',
  MODAL_POST_TASK_SUCCESS_BTN_GO_HOME: 'Kembali ke beranda',
  TITLE_RELATED_SERVICES: 'Cocok dipesan bersama',
  CONTEXT_RELATED_SERVICES: 'Sering dipesan berikutnya di',
  'INDUSTRIAL.MORE_SERVICES_POST_TASKSUCCESS': 'Sekalian bersihkan peralatan elektronik di sana?',
  'MOVING.MORE_SERVICES_POST_TASKSUCCESS': 'Sekalian bersihkan rumah lama atau rumah baru?',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE': 'Rumah lama',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE_TO': 'Rumah baru',
  'IRONING_SERVICE.DESCRIPTION_POST_TASK_SUCCESS': 'Bantuan lain di rumah, dari {{t}}',
} satisfies Texts<typeof en>;
