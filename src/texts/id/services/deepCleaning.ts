/*
 * Indonesian texts for sizing a deep cleaning and preparing the home for it.
 */
import type en from '../../en/services/deepCleaning';
import type { Texts } from '../../types';

/**
 * Floor area decides both the number of helpers and the hours, hence the advice to take the larger
 * of two sizes. The _ID warning adds that finding a full team may take longer.
 */
export default {
  'DEEP_CLEANING.HOW_LARGE': 'Seberapa luas rumahmu?',
  'DEEP_CLEANING.OTHER_HOMES': 'Jenis rumah ini belum kami layani. Pilih alamat lain, ya.',
  DURATION_DESCRIPTION:
    'Luas rumah menentukan jumlah mitra dan lamanya. Kalau di antara dua ukuran, pilih yang lebih besar, ya.',
  TIP_DEEP_CLEANING: 'Simpan dulu barang kecil dan berharga, supaya tim bisa membersihkan semua sudut.',
  WARNING_DEEP_CLEANING: 'Di hari ramai harganya bisa sedikit lebih tinggi.',
  WARNING_DEEP_CLEANING_ID: 'Di hari ramai harganya bisa sedikit lebih tinggi dan mencari tim lengkap bisa lebih lama.',
} satisfies Texts<typeof en>;
