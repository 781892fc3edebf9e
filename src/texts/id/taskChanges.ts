/*
 * Indonesian texts for moving a booking to another time. The customer either asks the present
 * helper, and the booking stays as it is until they agree, or changes the time and the helper
 * together, which starts a new search at once. Further groups cover the price difference, the
 * answer to the request and a favourite helper who has not replied.
 */
import type en from '../en/taskChanges';
import type { Texts } from '../types';

/**
 * In the NEW_PRICE texts {{money}} is the difference, not the new total: going from 200.000 to
 * 250.000 gives 50.000. The extra comes from the wallet, goes on the card after the work, or is
 * paid in cash; NEW_PRICE.BACK is for a lower price. Around Tet both the old and the new time must
 * be at least 48 hours away, so a booking 72 hours ahead cannot move to 30 hours ahead. The 48 is
 * written into the text, so a change of the rule must be made here too.
 */
export default {
  'UPDATE_TASK.QUESTION': 'Kapan yang lebih cocok?',
  'UPDATE_TASK.WILL_ASK': 'Kami tanya **{{name}}** dulu',
  'UPDATE_TASK.TASKER_CONFLICT_TIME': '{{name}} sibuk waktu itu. Pilih waktu lain atau ganti mitra.',
  'UPDATE_TASK.WARNING_LIMIT_HOUR_TO_UPDATE':
    'Malam hari kami tidak mengganggu {{name}}. Coba lagi besok pagi atau ganti mitra.',
  'UPDATE_TASK.CHANGE_TASKER_TO_UPDATE': 'Ubah dan ganti mitra',
  'UPDATE_TASK.CONFIRM_TITLE': 'Ubah pesanan ini?',
  'UPDATE_TASK.CONFIRM_NOTE': '{{name}} perlu setuju dulu. Sampai saat itu, pesananmu tetap sama.',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE': 'Ubah dan ganti mitra?',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT': '{{name}} tidak jadi datang. Kami langsung mencari mitra lain.',
  'UPDATE_TASK.PRICE_AFTER_UPDATE': 'Harga baru',
  'NEW_PRICE.FROM_WALLET': 'Tambahan {{money}} diambil dari {{wallet}}.',
  'NEW_PRICE.FROM_CARD': 'Tambahan {{money}} ditagih ke kartumu setelah selesai.',
  'NEW_PRICE.IN_CASH': 'Tambahan {{money}} dibayar tunai ke mitra.',
  'NEW_PRICE.BACK': '{{money}} kembali ke {{wallet}}.',
  'NEW_PRICE.CODE_LOST': 'Kode promomu tidak berlaku untuk waktu itu.',
  'UPDATE_TASK.CLEANINGS_MOVE_ALONG': 'Layanan bersih-bersih yang dipesan sekaligus ikut bergeser.',
  'UPDATE_TASK.DES_KEEP_OLD_PRICE': 'Hal lain di pesananmu tidak berubah.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK': 'Sudah terlambat untuk diubah',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1': 'Sebentar lagi mulai, jadi hari dan jamnya tidak bisa diubah.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_2': 'Kalau kamu berhalangan, pesanan masih bisa dibatalkan.',
  TASK_UPDATE_TET_ERROR_CONTENT: 'Di sekitar Tet, waktu lama dan waktu baru harus minimal 48 jam lagi.',
  CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE: 'Kamu sudah meminta faktur pajak, jadi hari dan jamnya tidak bisa diubah.',
  // What has become of the question to the tasker
  'CHANGE_REQUEST.WAITING': 'Menunggu jawaban **{{name}}**',
  'CHANGE_REQUEST.APPROVED': '**{{name}}** datang pada waktu baru',
  'CHANGE_REQUEST.REJECTED': '**{{name}}** tidak bisa datang waktu itu',
  'CHANGE_REQUEST.EXPIRED': 'Permintaannya sudah kedaluwarsa. Pesananmu tetap seperti semula.',
  'CHANGE_REQUEST.OTHER_TIME': 'Pilih waktu lain',
  'CHANGE_REQUEST.OTHER_TASKER': 'Ganti mitra',
  // A favorite tasker who has not answered yet
  'FAV_TASKER.WARING_FAV_TASKER_NOT_ACCEPT':
    'Mitra favoritmu belum menerima. Kalau terlalu lama, tawarkan ke mitra lain, ya.',
  'FAV_TASKER.SEND_TO_OTHER_TASKER': 'Tawarkan ke mitra lain',
  'FAV_TASKER.FIND_OTHER_TASKER': 'Tawarkan ke mitra lain?',
  'FAV_TASKER.CONTENT_CONFIRMED_FIND_OTHER_TASKER': 'Mitra yang menerima lebih dulu akan datang. Bisa jadi mitra baru.',
  'FAV_TASKER.DESCRIPTION_SEND_TO_OTHER_TASKER': 'Kamu menawarkan beberapa waktu. Mana yang dipakai?',
  'FAV_TASKER.USE_TIME': 'Pakai waktu ini',
} satisfies Texts<typeof en>;
