/*
 * Indonesian texts for booking a massage for one or two people, from the choice of massage and
 * length to who comes.
 */
import type en from '../../en/services/massage';
import type { Texts } from '../../types';

/**
 * MALE and FEMALE name one therapist; the BOTH_ keys and MALE_AND_FEMALE name a pair. RANDOM reads
 * "anyone", meaning no preference. The last text takes a lead time in hours: with t = 3 at 10:00,
 * the earliest start is 13:00.
 */
export default {
  'MASSAGE.NUMBER_OF_CUSTOMER': 'Untuk berapa orang?',
  'MASSAGE.CHOOSE_SERVICE_DESCRIPTION': 'Terapis membawa semua yang diperlukan.',
  'MASSAGE.CHOOSE_LENGTH': 'Buka pijat pilihanmu untuk memilih durasinya.',
  'MASSAGE.CHOOSE_FOR_YOUR_PARTNER': 'Untuk orang kedua?',
  'MASSAGE.CHOOSE_SERVICE_FOR_PARTNER_DESCRIPTION': 'Boleh pijat yang berbeda.',
  'MASSAGE.SAME_YOUR_PARTNER': 'Sama untuk berdua',
  'MASSAGE.CHOOSE_GENDER_THERAPIST': 'Siapa yang sebaiknya datang?',
  'MASSAGE.CHOOSE_GENDER_THERAPIST_DESCRIPTION': 'Kalau memilih, mencarinya bisa lebih lama.',
  'MASSAGE.MALE': 'Pria',
  'MASSAGE.FEMALE': 'Wanita',
  'MASSAGE.RANDOM': 'Siapa saja',
  'MASSAGE.BOTH_MALE': 'Dua pria',
  'MASSAGE.BOTH_FEMALE': 'Dua wanita',
  'MASSAGE.MALE_AND_FEMALE': 'Pria dan wanita',
  'MASSAGE.PICTURES': 'Gambarannya',
  'MASSAGE.BENEFIT': 'Manfaatnya',
  'MASSAGE.ACCESSORIES': 'Yang dibawa terapis',
  'MASSAGE.WORKING_PROCESS': 'Cara kerjanya',
  'MASSAGE.THERAPIST': 'Terapis',
  'MASSAGE.PRICE': 'Harga',
  'MASSAGE.WHO_COMES': 'Yang datang',
  'MASSAGE.WAITING_TASKER_ACCEPT': 'Menunggu terapis',
  'FAV_TASKER.WARNING_BOOKING_WITH_FAV_TASKER':
    'Terapis perlu waktu untuk menjawab. Pilih waktu mulai paling cepat {{t}} jam dari sekarang.',
} satisfies Texts<typeof en>;
