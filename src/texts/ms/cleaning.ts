/*
 * Malay texts for booking home cleaning and deep cleaning: duration, extras, home size, team size
 * and busy-day prices. Several keys also stand in services/cleaning.ts and
 * services/deepCleaning.ts with the same words, so a new wording has to be made in both places to
 * keep them alike.
 */
import type en from '../en/cleaning';
import type { Texts } from '../types';

export default {
  'HOME_CLEANING.HOW_LONG': 'Berapa lama?',
  NOTE_SELECT_DURATION_CLEANING: 'Sudah lama tidak dicuci? Pilih {{serviceName}}.',
  NOTE_SELECT_DURATION_CLEANING_TH: 'Sudah lama tidak dicuci atau baru diubah suai? Pilih {{serviceName}}.',
  NOTE_POST_TASK_CLEANING_1: 'cuci menyeluruh',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'Bilik yang besar atau sangat kotor mengambil masa lebih lama.',
  SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE: 'Ada tambahan?',
  SV_HC_SCR2_DETAIL_EXTRA_SV_NOTE: 'Setiap satu menambah masa atau sedikit caj',
  SV_HC_SCR2_DETAIL_BTN_COST_CURRENCY: '{{currency}}\u00a0{{cost}}',
  LIMIT_DURATION: 'Satu tempahan paling lama {{t}} jam. Kurangkan perkhidmatan tambahan atau jamnya.',
  WORKING_PROCESS: 'Apa yang kami buat di setiap bilik',
  OVERVIEW: 'Sesuai untuk',
  'DEEP_CLEANING.HOW_LARGE': 'Berapa luas rumah anda?',
  DURATION_DESCRIPTION:
    'Keluasan menentukan bilangan petugas dan tempohnya. Jika antara dua saiz, pilih yang lebih besar.',
  AREA_ITEM: '{{t}}\u00a0m²',
  AREA_ITEM_DEEP_CLEANING: { one: '{{t1}} petugas\n{{t2}} jam', other: '{{t1}} petugas\n{{t2}} jam' },
  NUMBER_OF_TASKERS: 'Bilangan petugas',
  NUMBER_OF_PEOPLE: '{{t}} orang',
  TIP_DEEP_CLEANING: 'Simpan dahulu barang kecil dan berharga supaya pasukan dapat mencuci setiap sudut.',
  WARNING_DEEP_CLEANING: 'Pada hari sibuk harganya mungkin lebih tinggi sedikit.',
  WARNING_DEEP_CLEANING_ID:
    'Pada hari sibuk harganya mungkin lebih tinggi dan mencari pasukan lengkap mungkin lebih lama.',
} satisfies Texts<typeof en>;
