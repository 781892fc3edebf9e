/*
 * Malay texts for choosing a deep cleaning by the size of the home. Apart from the refusal of some
 * kinds of home, the wording also stands in ../cleaning.ts and should change there too.
 */
import type en from '../../en/services/deepCleaning';
import type { Texts } from '../../types';

/**
 * The second busy-day warning adds that finding a full team may take longer.
 */
export default {
  'DEEP_CLEANING.HOW_LARGE': 'Berapa luas rumah anda?',
  'DEEP_CLEANING.OTHER_HOMES': 'Kami belum membersihkan jenis rumah ini. Sila pilih alamat lain.',
  DURATION_DESCRIPTION:
    'Keluasan menentukan bilangan petugas dan tempohnya. Jika antara dua saiz, pilih yang lebih besar.',
  TIP_DEEP_CLEANING: 'Simpan dahulu barang kecil dan berharga supaya pasukan dapat mencuci setiap sudut.',
  WARNING_DEEP_CLEANING: 'Pada hari sibuk harganya mungkin lebih tinggi sedikit.',
  WARNING_DEEP_CLEANING_ID:
    'Pada hari sibuk harganya mungkin lebih tinggi dan mencari pasukan lengkap mungkin lebih lama.',
} satisfies Texts<typeof en>;
