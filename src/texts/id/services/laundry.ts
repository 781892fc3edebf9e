/*
 * Indonesian texts for booking laundry: what to wash, when it is fetched and brought back, and
 * what the extras cost.
 */
import type en from '../../en/services/laundry';
import type { Texts } from '../../types';

/**
 * The two same-day texts take different values. With t1 = 24 and t2 = 20 the first ends in "20%",
 * its percent sign being part of the text; the _ID one prints {{fee}} as it comes, so the value
 * must carry its own currency or sign. An item described in words has no price until pickup, which
 * is why LAUNDRY.WORDS_ALONE asks for a listed one too.
 */
export default {
  'LAUNDRY.WHAT_TO_WASH': 'Mau cuci apa?',
  'LAUNDRY.NOT_LISTED': 'Ada yang tidak ada di daftar?',
  PLACE_HOLDER_OTHER_LAUNDRY: 'Barang apa, dan dicuci bagaimana?',
  LAUNDRY_OTHER_DESCRIPTION: 'Mitra memberi tahu harganya saat menjemput cucian.',
  LAUNDRY_COMPENSATION_TEXT: 'Ada yang hilang atau rusak? Kabari kami dalam 24 jam.',
  LAUNDRY_PROCESS_TITLE: 'Cara kami mencuci',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TITLE: 'Kapan cucianmu dijemput?',
  SV_LR_SCR3_DATE_TIME_COLLECTION_TIME: 'Jam jemput',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TITLE: 'Kapan diantar kembali?',
  SV_LR_SCR3_DATE_TIME_RECEIPT_TIME: 'Jam antar',
  STEP3_LAUDRY_ERROR_TIME: 'Pilih jam antar setelah jam jemput.',
  POST_LAUNDRY_TASK_IN_DAY: 'Diantar kembali dalam {{t1}} jam: tambah {{t2}}%.',
  POST_LAUNDRY_TASK_IN_DAY_ID: 'Diantar kembali dalam {{hour}} jam: tambah {{fee}}.',
  DAY_OF_DELIVERY: 'Dijemput',
  DAY_OF_RECEIPT: 'Diantar kembali',
  NOTE_CHECK_CLOTHES_LAUNDRY: 'Hitung cucianmu bersama mitra saat dijemput.',
  'LAUNDRY.WEIGHT': '{{t}}\u00a0kg',
  INCLUDE_FEE_SHIP: 'Sudah termasuk jemput dan antar',
  LAUNDRY_EMERGENCY_FEE: 'Biaya tambahan kilat: {{cost}}',
  SV_LR_SCR4_CONFIRM_POPUP_NOTE_HOLDER: 'Kain halus, noda, tanpa pelembut…',
  'LAUNDRY.LEAST': 'minimal {{t}}',
  'LAUNDRY.WORDS_ALONE': 'Pilih juga sesuatu dari daftar. Yang ini saja belum ada harganya.',
} satisfies Texts<typeof en>;
