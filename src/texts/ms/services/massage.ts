/*
 * Malay texts for booking a massage for one or two people: the kind and length, the second
 * person's choice, who should come and what is brought along.
 */
import type en from '../../en/services/massage';
import type { Texts } from '../../types';

/**
 * The single choices, man, woman or anyone, have counterparts for two therapists: two men, two
 * women or one of each. The last text speaks of a therapist even though its key says tasker, and t
 * is in hours: t = 2 asks for a start at least 2 hours from now.
 */
export default {
  'MASSAGE.NUMBER_OF_CUSTOMER': 'Untuk berapa orang?',
  'MASSAGE.CHOOSE_SERVICE_DESCRIPTION': 'Juruurut membawa semua yang diperlukan.',
  'MASSAGE.CHOOSE_LENGTH': 'Buka urutan pilihan anda untuk memilih tempohnya.',
  'MASSAGE.CHOOSE_FOR_YOUR_PARTNER': 'Untuk orang kedua?',
  'MASSAGE.CHOOSE_SERVICE_FOR_PARTNER_DESCRIPTION': 'Boleh pilih urutan yang lain.',
  'MASSAGE.SAME_YOUR_PARTNER': 'Kedua-duanya sama',
  'MASSAGE.CHOOSE_GENDER_THERAPIST': 'Siapa pilihan anda?',
  'MASSAGE.CHOOSE_GENDER_THERAPIST_DESCRIPTION': 'Jika anda memilih, pencarian mungkin lebih lama.',
  'MASSAGE.MALE': 'Lelaki',
  'MASSAGE.FEMALE': 'Wanita',
  'MASSAGE.RANDOM': 'Sesiapa sahaja',
  'MASSAGE.BOTH_MALE': 'Dua lelaki',
  'MASSAGE.BOTH_FEMALE': 'Dua wanita',
  'MASSAGE.MALE_AND_FEMALE': 'Lelaki dan wanita',
  'MASSAGE.PICTURES': 'Gambar',
  'MASSAGE.BENEFIT': 'Kebaikannya',
  'MASSAGE.ACCESSORIES': 'Yang dibawa juruurut',
  'MASSAGE.WORKING_PROCESS': 'Cara kerja',
  'MASSAGE.THERAPIST': 'Juruurut',
  'MASSAGE.PRICE': 'Harga',
  'MASSAGE.WHO_COMES': 'Yang datang',
  'MASSAGE.WAITING_TASKER_ACCEPT': 'Menunggu juruurut',
  'FAV_TASKER.WARNING_BOOKING_WITH_FAV_TASKER':
    'Juruurut perlukan masa untuk menjawab. Pilih masa mula sekurang-kurangnya {{t}} jam dari sekarang.',
} satisfies Texts<typeof en>;
