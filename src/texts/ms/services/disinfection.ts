/*
 * Malay texts for booking a disinfection: the kind and size of the place, how the team works, and
 * what the customer does before and after. The two lists are numbered in the order things happen.
 */
import type en from '../../en/services/disinfection';
import type { Texts } from '../../types';

/**
 * The waiting time stands in two texts, drying in DISINFECTION_SERVICE_ASK_1_6 and coming back in
 * DISINFECTION_SERVICE_ASK_2_4. Both say an hour, so a change to one needs the other.
 */
export default {
  DISINFECTION_SERVICE_PT_AREA: 'Berapa luas tempat itu?',
  DISINFECTION_SERVICE_CHOOSE_PLACE: 'Apakah jenis tempat itu?',
  DISINFECTION_SERVICE_PLACE: 'Tempat',
  DISINFECTION_SERVICE_AREA: 'Keluasan',
  DISINFECTION_SERVICE_ASK_1: 'Cara kami melakukan sanitasi',
  DISINFECTION_SERVICE_ASK_1_1: 'Pasukan memakai pakaian pelindung',
  DISINFECTION_SERVICE_ASK_1_2: 'Perabot yang perlu kekal kering ditutup',
  DISINFECTION_SERVICE_ASK_1_3: 'Kabus halus meliputi lantai, dinding dan perabot',
  DISINFECTION_SERVICE_ASK_1_4: 'Pemegang pintu dan suis dilap',
  DISINFECTION_SERVICE_ASK_1_5: 'Bilik air dan dapur disembur dua kali',
  DISINFECTION_SERVICE_ASK_1_6: 'Tunggu kering kira-kira sejam',
  DISINFECTION_SERVICE_ASK_1_7: 'Pasukan memeriksa setiap bilik bersama anda',
  DISINFECTION_SERVICE_ASK_2: 'Sebelum dan selepas',
  DISINFECTION_SERVICE_ASK_2_1: 'Simpan makanan, pinggan dan berus gigi',
  DISINFECTION_SERVICE_ASK_2_2: 'Kosongkan meja dan rak',
  DISINFECTION_SERVICE_ASK_2_3: 'Jauhkan anak dan haiwan peliharaan dahulu',
  DISINFECTION_SERVICE_ASK_2_4: 'Kembali sejam selepas siap',
  DISINFECTION_SERVICE_ASK_2_5: 'Buka tingkap sebelum menggunakan bilik',
} satisfies Texts<typeof en>;
