/*
 * Holds the Indonesian texts for choosing a cleaning, by hours or by the size of the home, with
 * its extras and hints. The satisfies clause checks the table against a type built from the
 * English one, while each text keeps its place in a plain object.
 */
import type en from '../en/cleaning';
import type { Texts } from '../types';

export default {
  'HOME_CLEANING.HOW_LONG': 'Berapa lama?',
  NOTE_SELECT_DURATION_CLEANING: 'Lama tidak dibersihkan? Pilih {{serviceName}}.',
  NOTE_SELECT_DURATION_CLEANING_TH: 'Lama tidak dibersihkan atau habis renovasi? Pilih {{serviceName}}.',
  NOTE_POST_TASK_CLEANING_1: 'deep cleaning',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'Ruangan yang besar atau sangat kotor butuh waktu lebih lama.',
  SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE: 'Ada tambahan?',
  SV_HC_SCR2_DETAIL_EXTRA_SV_NOTE: 'Masing-masing menambah waktu atau sedikit biaya',
  SV_HC_SCR2_DETAIL_BTN_COST_CURRENCY: '{{currency}}\u00a0{{cost}}',
  LIMIT_DURATION: 'Satu pesanan paling lama {{t}} jam. Kurangi layanan tambahan atau jamnya.',
  WORKING_PROCESS: 'Yang kami kerjakan di tiap ruangan',
  OVERVIEW: 'Cocok untuk',
  'DEEP_CLEANING.HOW_LARGE': 'Seberapa luas rumahmu?',
  DURATION_DESCRIPTION:
    'Luas rumah menentukan jumlah mitra dan lamanya. Kalau di antara dua ukuran, pilih yang lebih besar, ya.',
  AREA_ITEM: '{{t}}\u00a0m²',
  AREA_ITEM_DEEP_CLEANING: { one: '{{t1}} mitra\n{{t2}} jam', other: '{{t1}} mitra\n{{t2}} jam' },
  NUMBER_OF_TASKERS: 'Jumlah mitra',
  NUMBER_OF_PEOPLE: '{{t}} orang',
  TIP_DEEP_CLEANING: 'Simpan dulu barang kecil dan berharga, supaya tim bisa membersihkan semua sudut.',
  WARNING_DEEP_CLEANING: 'Di hari ramai harganya bisa sedikit lebih tinggi.',
  WARNING_DEEP_CLEANING_ID: 'Di hari ramai harganya bisa sedikit lebih tinggi dan mencari tim lengkap bisa lebih lama.',
} satisfies Texts<typeof en>;
