/*
 * Indonesian texts for booking a disinfection: the questions on place and area, then two numbered
 * lists about the work itself and what to do around it.
 */
import type en from '../../en/services/disinfection';
import type { Texts } from '../../types';

/**
 * The last number in a key gives its place in the list. ASK_1_1 to ASK_1_7 follow the team's work,
 * and ASK_2_1 to ASK_2_5 what the customer does before and after. The hour of drying in ASK_1_6
 * and the return after an hour in ASK_2_4 must agree if either changes.
 */
export default {
  DISINFECTION_SERVICE_PT_AREA: 'Seberapa luas tempatnya?',
  DISINFECTION_SERVICE_CHOOSE_PLACE: 'Tempat seperti apa?',
  DISINFECTION_SERVICE_PLACE: 'Tempat',
  DISINFECTION_SERVICE_AREA: 'Luas',
  DISINFECTION_SERVICE_ASK_1: 'Cara kami menyemprot',
  DISINFECTION_SERVICE_ASK_1_1: 'Tim memakai pakaian pelindung',
  DISINFECTION_SERVICE_ASK_1_2: 'Perabot yang harus tetap kering ditutupi',
  DISINFECTION_SERVICE_ASK_1_3: 'Kabut halus menutupi lantai, dinding, dan perabot',
  DISINFECTION_SERVICE_ASK_1_4: 'Gagang pintu dan sakelar dilap',
  DISINFECTION_SERVICE_ASK_1_5: 'Kamar mandi dan dapur disemprot dua kali',
  DISINFECTION_SERVICE_ASK_1_6: 'Tunggu kering sekitar satu jam',
  DISINFECTION_SERVICE_ASK_1_7: 'Tim mengecek setiap ruangan bersamamu',
  DISINFECTION_SERVICE_ASK_2: 'Sebelum dan sesudahnya',
  DISINFECTION_SERVICE_ASK_2_1: 'Simpan makanan, piring, dan sikat gigi',
  DISINFECTION_SERVICE_ASK_2_2: 'Kosongkan meja dan rak',
  DISINFECTION_SERVICE_ASK_2_3: 'Jauhkan anak dan hewan peliharaan dulu',
  DISINFECTION_SERVICE_ASK_2_4: 'Kembali satu jam setelah selesai',
  DISINFECTION_SERVICE_ASK_2_5: 'Buka jendela sebelum memakai ruangan',
} satisfies Texts<typeof en>;
