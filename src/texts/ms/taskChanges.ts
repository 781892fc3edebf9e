/*
 * Malay wording for moving a booking to another time, from the first question to the tasker's
 * answer. Two paths run through it. Either the same tasker is asked and must agree first, while
 * the booking stays as it is, or time and tasker change together, so that the present one no
 * longer comes and a new one is sought. Around these stand the price difference, the cases in
 * which a change is refused, and the offer to other taskers when a favorite has not answered.
 */
import type en from '../en/taskChanges';
import type { Texts } from '../types';

/**
 * The NEW_PRICE texts differ by how the difference is settled: an extra {{money}} comes out of
 * {{wallet}}, is charged to the card after the work, or is paid in cash to the tasker, while a
 * lower price goes back to {{wallet}}. The refusals give different reasons: a start too near, a
 * tax invoice already asked for, or, around Tet, an old or new time less than 48 hours away. That
 * 48 is written into the sentence, so a changed limit must be changed here too.
 */
export default {
  'UPDATE_TASK.QUESTION': 'Bila masa yang lebih sesuai?',
  'UPDATE_TASK.WILL_ASK': 'Kami akan tanya **{{name}}** dahulu',
  'UPDATE_TASK.TASKER_CONFLICT_TIME': '{{name}} sibuk pada masa itu. Pilih masa lain atau tukar petugas.',
  'UPDATE_TASK.WARNING_LIMIT_HOUR_TO_UPDATE':
    'Kami tidak mengganggu {{name}} pada waktu malam. Cuba lagi esok pagi atau tukar petugas.',
  'UPDATE_TASK.CHANGE_TASKER_TO_UPDATE': 'Tukar masa dan petugas',
  'UPDATE_TASK.CONFIRM_TITLE': 'Tukar tempahan ini?',
  'UPDATE_TASK.CONFIRM_NOTE': '{{name}} perlu bersetuju dahulu. Sementara itu, tempahan anda kekal sama.',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_TITLE': 'Tukar masa dan petugas?',
  'UPDATE_TASK.CONFIRM_CHANGE_TASKER_CONTENT': '{{name}} tidak akan datang. Kami terus mencari petugas lain.',
  'UPDATE_TASK.PRICE_AFTER_UPDATE': 'Harga baharu',
  'NEW_PRICE.FROM_WALLET': 'Tambahan {{money}} ditolak daripada {{wallet}}.',
  'NEW_PRICE.FROM_CARD': 'Tambahan {{money}} dicaj pada kad anda selepas kerja selesai.',
  'NEW_PRICE.IN_CASH': 'Tambahan {{money}} dibayar tunai kepada petugas.',
  'NEW_PRICE.BACK': '{{money}} dipulangkan ke {{wallet}}.',
  'NEW_PRICE.CODE_LOST': 'Kod promo anda tidak boleh digunakan pada masa itu.',
  'UPDATE_TASK.CLEANINGS_MOVE_ALONG': 'Pembersihan yang ditempah bersamanya turut dianjakkan.',
  'UPDATE_TASK.DES_KEEP_OLD_PRICE': 'Perkara lain dalam tempahan anda kekal sama.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK': 'Sudah lewat untuk ditukar',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_1': 'Ia bermula tidak lama lagi, jadi hari dan masa tidak boleh ditukar.',
  'UPDATE_TASK.EXPIRED_UPDATE_TASK_NOTE_2': 'Jika anda tidak dapat hadir, tempahan masih boleh dibatalkan.',
  TASK_UPDATE_TET_ERROR_CONTENT: 'Sekitar Tet, masa lama dan masa baharu mesti sekurang-kurangnya 48 jam lagi.',
  CAN_NOT_UPDATE_TASK_HAS_VAT_INVOICE: 'Anda telah meminta invois cukai, jadi hari dan masa tidak boleh ditukar.',
  // What has become of the question to the tasker
  'CHANGE_REQUEST.WAITING': 'Menunggu jawapan **{{name}}**',
  'CHANGE_REQUEST.APPROVED': '**{{name}}** akan datang pada masa baharu',
  'CHANGE_REQUEST.REJECTED': '**{{name}}** tidak dapat datang pada masa itu',
  'CHANGE_REQUEST.EXPIRED': 'Permintaan telah tamat tempoh. Tempahan anda kekal seperti asal.',
  'CHANGE_REQUEST.OTHER_TIME': 'Pilih masa lain',
  'CHANGE_REQUEST.OTHER_TASKER': 'Tukar petugas',
  // A favorite tasker who has not answered yet
  'FAV_TASKER.WARING_FAV_TASKER_NOT_ACCEPT':
    'Petugas kegemaran anda belum terima. Jika terlalu lama, tawarkan kepada petugas lain.',
  'FAV_TASKER.SEND_TO_OTHER_TASKER': 'Tawarkan kepada petugas lain',
  'FAV_TASKER.FIND_OTHER_TASKER': 'Tawarkan kepada petugas lain?',
  'FAV_TASKER.CONTENT_CONFIRMED_FIND_OTHER_TASKER': 'Petugas yang terima dahulu akan datang. Mungkin orang baharu.',
  'FAV_TASKER.DESCRIPTION_SEND_TO_OTHER_TASKER': 'Anda menawarkan beberapa masa. Yang mana hendak digunakan?',
  'FAV_TASKER.USE_TIME': 'Guna masa ini',
} satisfies Texts<typeof en>;
