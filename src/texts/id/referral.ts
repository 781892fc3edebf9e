/*
 * Indonesian texts for inviting friends: sharing the code, the three steps to the gift, and the
 * list of friends who joined. They are plain strings, and the caller supplies each {{t}}.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/referral';

/**
 * HEAD ends just before the code and TAIL goes on after it, so the message is built as head, code,
 * tail. The FRIEND and FRIENDS totals read alike because Indonesian nouns do not change with
 * number; both keys stay so that callers can pick either.
 */
export default {
  REFERRAL_TITLE: 'Ajak temanmu',
  REFERRAL_CODE_DESCRIPTION: 'Bagikan kodemu, kalian berdua dapat hadiah.',
  YOUR_REFERRAL: 'Kode {{t}}',
  REFERRAL_OF_YOU: 'Kodemu',
  'REFERRAL.COPY': 'Salin kodemu',
  'REFERRAL.COPIED_TO_SEND': 'Tersalin. Tempel di pesan untuk temanmu.',
  SHARE_NOW: 'Bagikan sekarang',
  INVITE_ASKER_TEXT_HEAD: 'Aku pakai Vindaro untuk urusan rumah. Daftar dengan kode',
  INVITE_ASKER_TEXT_TAIL: 'dan dapatkan hadiah senilai {{t}}.',
  TITLE_GUIDE_REFERRAL: 'Caranya',
  LABEL_STEP_1_REFERRAL: 'Kirim kodemu',
  DESCRIPTION_STEP_1_REFERRAL: 'Ke teman, tetangga, atau saudara.',
  LABEL_STEP_2_REFERRAL: 'Mereka mendaftar dengan kode itu',
  DESCRIPTION_STEP_2_REFERRAL: 'Hadiahnya sudah menunggu di Reward saya.',
  LABEL_STEP_3_REFERRAL: 'Mereka memesan pertama kali',
  DESCRIPTION_STEP_3_REFERRAL: 'Begitu selesai, hadiahmu datang.',
  TITLE_LIST_FRIEND_REFERRAL: 'Teman yang sudah bergabung',
  TOTAL_NUMBER_FRIEND_REFERRAL: '**{{t}}** teman sudah mendaftar',
  TOTAL_NUMBER_FRIENDS_REFERRAL: '**{{t}}** teman sudah mendaftar',
  TOTAL_NUMBER_FRIEND_REFERRAL_USED_SERVICE: '**{{t}}** sudah pernah memesan',
  TOTAL_NUMBER_FRIENDS_REFERRAL_USED_SERVICE: '**{{t}}** di antaranya sudah pernah memesan',
  'REFERRAL.HAS_BOOKED': 'Sudah pernah memesan',
  'REFERRAL.NOT_YET': 'Belum memesan',
  LIST_FRIEND_EMPTY: 'Belum ada. Kirim kodemu ke teman pertamamu.',
} satisfies Texts<typeof en>;
