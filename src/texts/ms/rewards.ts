/*
 * Malay texts for redeeming rewards with zuPoint and for giving New Year envelopes to taskers.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/rewards';

/**
 * In GET_GIFT_NOT_ENOUGH the values come in reverse order: t2 is what the customer has, t1 what is
 * still lacking. For a reward of 100 and a balance of 70, t2 = 70 and t1 = 30 read "Anda ada 70
 * zuPoint dan perlu 30 lagi". Swapped, the sentence would still read well but be false.
 */
export default {
  REDEEM: 'Tebus',
  DISCOUNT_REWARD: 'Jimat',
  'REWARDS.DAYS': '{{t}} hari',
  CONFIRED_GET_GIFT_TITLE: 'Tebus ganjaran ini',
  CONFIRED_GET_GIFT: 'Harganya {{t}} zuPoint.',
  GET_GIFT_NOT_ENOUGH: 'Anda ada {{t2}} zuPoint dan perlu {{t1}} lagi. Setiap tempahan menambah mata.',
  'REWARDS.PRICE_CHANGED': 'Harganya sudah berubah. Ganjaran ini kini {{t}} zuPoint.',
  'LI_XI_TET.TITLE': 'Selamat Tahun Baharu',
  'LI_XI_TET.DESCRIPTION': 'Beri petugas anda angpau.',
  'LI_XI_TET.SEND': 'Beri',
  'LI_XI_TET.MORE': 'Tebus lagi',
  'LI_XI_TET.GIVE': 'Beri kepada petugas',
  'LI_XI_TET.CONFIRMED': 'Pilih angpau',
  'LI_XI_TET.COMPLETED': 'Angpau telah dihantar',
  'LI_XI_TET.THANKS': 'Terima kasih atas angpau anda!',
  'LI_XI_TET.ENVELOPE': 'Isi sampul: {{t}}',
  'LI_XI_TET.TITLE_REDEEM': 'Angpau',
  'LI_XI_TET.GIFT_GONE': 'Angpau ini sudah diberikan.',
  'LI_XI_TET.CONTENT_CONFIRM': 'Untuk siapa?',
  'LI_XI_TET.CONTENT_EMPTY': 'Angpau untuk petugas kegemaran anda. Tambah seorang dahulu.',
  'LI_XI_TET.ADD_TASKER': 'Tambah kegemaran',
  'LI_XI_TET.CONTENT_BANNER': 'Ucap selamat Tahun Baharu dengan angpau',
  'LI_XI_TET.LI_XI_NOW': 'Beri sekarang',
} satisfies Texts<typeof en>;
