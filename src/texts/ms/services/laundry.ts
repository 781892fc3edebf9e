/*
 * Malay texts for booking laundry: choosing items, collection, return, extra fees and claims.
 * Items described in the customer's own words have no price yet; the tasker gives it at
 * collection, so something from the list must be chosen too.
 */
import type en from '../../en/services/laundry';
import type { Texts } from '../../types';

/**
 * The two fast-return texts take different values. The first adds the percent sign itself: t1 = 24
 * and t2 = 50 end in "tambah 50%". The other takes a finished amount: fee = RM10 ends in "tambah
 * RM10". LAUNDRY.LEAST starts in lower case because it is part of a longer line.
 */
export default {
  'LAUNDRY.WHAT_TO_WASH': 'Apa yang perlu dibasuh?',
  'LAUNDRY.NOT_LISTED': 'Ada yang tiada dalam senarai?',
  PLACE_HOLDER_OTHER_LAUNDRY: 'Barang apa, dan bagaimana membasuhnya?',
  LAUNDRY_OTHER_DESCRIPTION: 'Petugas memberitahu harganya semasa mengambil pakaian.',
  LAUNDRY_COMPENSATION_TEXT: 'Ada yang hilang atau rosak? Maklumkan kepada kami dalam masa 24 jam.',
  LAUNDRY_PROCESS_TITLE: 'Cara kami membasuh',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TITLE: 'Bila hendak diambil?',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TIME: 'Masa ambil',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TITLE: 'Bila hendak dihantar semula?',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TIME: 'Masa hantar',
  STEP3_LAUDRY_ERROR_TIME: 'Pilih masa hantar selepas masa ambil.',
  POST_LAUNDRY_TASK_IN_DAY: 'Dihantar semula dalam masa {{t1}} jam: tambah {{t2}}%.',
  POST_LAUNDRY_TASK_IN_DAY_ID: 'Dihantar semula dalam masa {{hour}} jam: tambah {{fee}}.',
  DAY_OF_DELIVERY: 'Diambil',
  DAY_OF_RECEIPT: 'Dihantar semula',
  NOTE_CHECK_CLOTHES_LAUNDRY: 'Kira pakaian bersama petugas semasa diambil.',
  'LAUNDRY.WEIGHT': '{{t}}\u00a0kg',
  INCLUDE_FEE_SHIP: 'Termasuk ambil dan hantar',
  LAUNDRY_EMERGENCY_FEE: 'Caj tambahan penghantaran segera: {{cost}}',
  SV_LR_SCR4_CONFIRM_POPUP_NOTE_HOLDER: 'Kain halus, kesan kotor, tanpa pelembut…',
  'LAUNDRY.LEAST': 'sekurang-kurangnya {{t}}',
  'LAUNDRY.WORDS_ALONE': 'Pilih juga sesuatu daripada senarai. Ini sahaja belum ada harganya.',
} satisfies Texts<typeof en>;
