/*
 * Malay texts for inviting friends with a code: sharing it, the three steps to a gift, and the
 * list of friends who signed up. The friend's gift comes with signing up, the sender's only once
 * the friend's first booking is done, and the step texts keep that order.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/referral';

/**
 * The invitation is split around the code: the head ends in "Daftar dengan kod", the code follows,
 * then the tail, which for t = RM10 reads "dan dapatkan hadiah bernilai RM10." The FRIEND and
 * FRIENDS keys are separate texts for one and several; the sign-up pair reads alike in Malay, but
 * the booking pair adds "daripadanya" for several.
 */
export default {
  REFERRAL_TITLE: 'Jemput seorang kawan',
  REFERRAL_CODE_DESCRIPTION: 'Kongsi kod anda, dua-dua dapat hadiah.',
  YOUR_REFERRAL: 'Kod {{t}}',
  REFERRAL_OF_YOU: 'Kod anda',
  'REFERRAL.COPY': 'Salin kod anda',
  'REFERRAL.COPIED_TO_SEND': 'Disalin. Tampal dalam mesej kepada kawan.',
  SHARE_NOW: 'Kongsi sekarang',
  INVITE_ASKER_TEXT_HEAD: 'Saya guna Vindaro untuk urusan rumah. Daftar dengan kod',
  INVITE_ASKER_TEXT_TAIL: 'dan dapatkan hadiah bernilai {{t}}.',
  TITLE_GUIDE_REFERRAL: 'Caranya',
  LABEL_STEP_1_REFERRAL: 'Hantar kod anda',
  DESCRIPTION_STEP_1_REFERRAL: 'Kepada kawan, jiran atau adik-beradik.',
  LABEL_STEP_2_REFERRAL: 'Mereka mendaftar dengan kod itu',
  DESCRIPTION_STEP_2_REFERRAL: 'Hadiah mereka menunggu dalam Ganjaran saya.',
  LABEL_STEP_3_REFERRAL: 'Mereka menempah buat kali pertama',
  DESCRIPTION_STEP_3_REFERRAL: 'Siap sahaja kerja, hadiah anda tiba.',
  TITLE_LIST_FRIEND_REFERRAL: 'Kawan yang sudah mendaftar',
  TOTAL_NUMBER_FRIEND_REFERRAL: '**{{t}}** kawan sudah mendaftar',
  TOTAL_NUMBER_FRIENDS_REFERRAL: '**{{t}}** kawan sudah mendaftar',
  TOTAL_NUMBER_FRIEND_REFERRAL_USED_SERVICE: '**{{t}}** sudah menempah',
  TOTAL_NUMBER_FRIENDS_REFERRAL_USED_SERVICE: '**{{t}}** daripadanya sudah menempah',
  'REFERRAL.HAS_BOOKED': 'Sudah menempah',
  'REFERRAL.NOT_YET': 'Belum menempah',
  LIST_FRIEND_EMPTY: 'Belum ada sesiapa. Hantar kod anda kepada kawan pertama.',
} satisfies Texts<typeof en>;
