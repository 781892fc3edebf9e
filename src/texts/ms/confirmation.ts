/*
 * Malay texts for the end of a booking: choosing a time, checking the summary and price, paying,
 * and what comes after. The groups follow that order, with a side path that turns a Tet booking
 * into a normal one on an earlier day. The payment warnings differ in when money is taken: a card
 * is charged after the work, while Kredivo and prepaid methods pay for the first option now and
 * the price follows if the tasker picks another time. Those differences must survive a rewording,
 * since they tell the customer what will be charged.
 */
import type en from '../en/confirmation';
import type { Texts } from '../types';

/**
 * The two lead-time errors differ in their unit: t = 30 belongs in the minutes text ("30 minit")
 * and t = 2 in the hours text ("2 jam"), so a value in the wrong unit states a false limit.
 * PRICE.NOW_AND_GOODS keeps two payments apart: now = RM50 and goods = RM30 read "RM50 sekarang.
 * RM30 kepada petugas untuk barang, mengikut resit." The first is due now, the second goes to the
 * tasker by receipt. Values set at the end of a sentence, as in MOVING.UNDERSTAND_POLICY, should
 * bring no full stop of their own.
 */
export default {
  'STEP_3.TITLE': 'Bila masa yang sesuai?',
  POSTTASK_STEP2_ERROR_TIME:
    'Petugas perlukan masa untuk sampai. Sila pilih masa sekurang-kurangnya {{t}} minit dari sekarang.',
  POSTTASK_STEP2_ERROR_HOURS:
    'Petugas perlukan masa untuk bersedia. Sila pilih masa sekurang-kurangnya {{t}} jam dari sekarang.',
  PT2_POPUP_ERROR_TIME_INVALID_CONTENT:
    'Tempahan anda perlu berlangsung antara {{from}} dan {{to}}. Sila pilih masa lain.',

  // The last step
  'STEP_4.TITLE': 'Sahkan dan tempah',
  TASK_INFO: 'Masa dan kerja',
  TIME_TO_WORK: 'Masa',
  WOKING_DAY: 'Hari',
  WORK_IN: 'Masa',
  POST_TASK_CHECKBOX_REPEAT: 'Ulang setiap minggu',
  WORKLOAD: 'Keluasan',
  IS_PREMIUM: 'Tahap perkhidmatan',
  TASK_PREMIUM: 'Premium',
  ADD_ON_SERVICE: 'Perkhidmatan tambahan',
  HAVE_PET: 'Ada haiwan peliharaan',
  'STEP_4.NOTE': 'Nota',
  TITLE_PAYMENT_DETAIL: 'Butiran harga',
  PRICE_SERVICE: 'Harga perkhidmatan',
  'PRICE.SERVICE_FEE': 'Caj perkhidmatan',
  'PRICE.GOODS': 'Barang',
  'PRICE.GOODS_BY_RECEIPT': 'Anda bayar balik harga barang kepada petugas mengikut resit.',
  'PRICE.GOODS_TO_TASKER': 'Barang, bayar kepada petugas',
  'PRICE.NOW_AND_GOODS': '{{now}} sekarang. {{goods}} kepada petugas untuk barang, mengikut resit.',
  'PRICE.FIRST_VISIT_ONLY': 'Diskaun hanya untuk lawatan pertama.',
  'FAV_TASKER.VOUCHER_DISCOUNT': 'Diskaun',
  VAT_COST: 'Cukai',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CASH': 'Anda membayar harga masa yang dipilih petugas.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_CARD':
    'Kad dicaj selepas kerja selesai, mengikut harga masa yang dipilih petugas.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_KREDIVO':
    'Kredivo membayar pilihan pertama sekarang. Jika petugas memilih masa lain, harga masa itu yang dikira.',
  'FAV_TASKER.WARNING_PAYMENT_METHOD_PREPAID':
    'Sekarang anda membayar untuk pilihan pertama. Jika petugas memilih masa lain, harga masa itu yang dikira.',
  'STEP_4.HOW_TO_PAY': 'Cara bayaran',
  PAYMENT_METHOD: 'Kaedah pembayaran',
  TAB_PROMOTION: 'Kod promo',
  'STEP_4.REMOVE_PROMOTION': 'Buang kod promo',
  'MOVING.UNDERSTAND_POLICY': 'Saya sudah membaca dan bersetuju dengan {{t1}}.',
  TOTAL: 'Jumlah',
  BUTTON_BOOKING: 'Tempah',
  BOOK_TASK_AND_PAYMENT: 'Tempah dan bayar',

  // Out of the bookings for the Lunar New Year
  TET_BOOKING_TO_NORMAL_TASK: 'Tempah sebelum Tet',
  TET_BOOKING_TO_NORMAL_TASK_DESCRIPTION: 'Dengan harga biasa dan semua cara bayaran.',
  TET_BOOKING_TO_NOMAL_NOTE_TITLE: 'Pilih hari yang lebih awal',
  TET_BOOKING_TO_NORMAL_TASK_CHANGE_DATE: 'Tempahan biasa dibuka untuk beberapa hari akan datang.',
  STEP_4_UPDATE_CALENDAR_TITLE: 'Hari',
  STEP_4_UPDATE_TIME_TITLE: 'Mula',
  TET_BOOKING_TO_NOMAL_NOTE_DONE: 'Pilih tarikh ini',

  // Before the booking
  PAYMENT_NOTE_IN_THAI_LAND: 'Jika dibatalkan, caj dipaparkan dahulu dan baki wang dikembalikan.',
  PAYMENT_FROM_WALLET: 'Tempahan dibayar serta-merta daripada {{t}}.',
  PAYMENT_COMES_NEXT: 'Seterusnya, anda bayar dengan {{t}}.',
  AGREE_THAILAND: 'Setuju dan tempah',
  'POST_TASK_STEP_4.TITLE_CONFIRM_POST_TASK': 'Sedia untuk tempah?',
  'POST_TASK_STEP_4.DESCRIPTION_CONFIRMED_POST_TASK': 'Semak sekali lagi alamat, hari dan masa.',
  BOOK_NOW: 'Tempah sekarang',

  // After it
  MODAL_POST_TASK_SUCCESS_TITLE: 'Sudah ditempah',
  MODAL_POST_TASK_SUCCESS_CONTENT:
    'Kami sedang mencari petugas untuk anda. Kami akan maklumkan sebaik sahaja ada yang menerima.',
  MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK: 'Lihat tempahan',
  MODAL_POST_TASK_SUCCESS_BTN_GO_HOME: 'Ke halaman utama',
  TITLE_RELATED_SERVICES: 'Sesuai ditempah bersama',
  CONTEXT_RELATED_SERVICES: 'Sering ditempah selepas ini di',
  'INDUSTRIAL.MORE_SERVICES_POST_TASKSUCCESS': 'Mahu cuci peralatan elektrik di sana juga?',
  'MOVING.MORE_SERVICES_POST_TASKSUCCESS': 'Mahu cuci rumah lama atau rumah baharu juga?',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE': 'Rumah lama',
  'MOVING.DATE_CLEANING_PLACE_TO_MOVE_TO': 'Rumah baharu',
  'IRONING_SERVICE.DESCRIPTION_POST_TASK_SUCCESS': 'Bantuan lain di rumah, daripada {{t}}',
} satisfies Texts<typeof en>;
