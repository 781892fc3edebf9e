/*
 * Indonesian texts for swapping points for rewards and for giving a helper a New Year envelope.
 */
import type { Texts } from '@/texts/types';
import type en from '../en/rewards';

/**
 * In GET_GIFT_NOT_ENOUGH the placeholders stand out of numeric order: {{t2}} is what the customer
 * has and {{t1}} what is still lacking. With 300 points and a reward of 500, t2 is 300 and t1 is
 * 200, not 500. REWARDS.PRICE_CHANGED takes the new price.
 */
export default {
  REDEEM: 'Tukar poin',
  DISCOUNT_REWARD: 'Hemat',
  'REWARDS.DAYS': '{{t}} hari',
  CONFIRED_GET_GIFT_TITLE: 'Tukar reward ini',
  CONFIRED_GET_GIFT: 'Harganya {{t}} zuPoint.',
  GET_GIFT_NOT_ENOUGH: 'Kamu punya {{t2}} zuPoint dan butuh {{t1}} lagi. Setiap pesanan menambah poin.',
  'REWARDS.PRICE_CHANGED': 'Harganya berubah. Reward ini sekarang {{t}} zuPoint.',
  'LI_XI_TET.TITLE': 'Selamat Tahun Baru',
  'LI_XI_TET.DESCRIPTION': 'Beri mitramu angpao.',
  'LI_XI_TET.SEND': 'Beri',
  'LI_XI_TET.MORE': 'Tukar poin lagi',
  'LI_XI_TET.GIVE': 'Beri ke mitra',
  'LI_XI_TET.CONFIRMED': 'Pilih angpao',
  'LI_XI_TET.COMPLETED': 'Angpao terkirim',
  'LI_XI_TET.THANKS': 'Terima kasih atas angpaonya!',
  'LI_XI_TET.ENVELOPE': 'Isi amplop: {{t}}',
  'LI_XI_TET.TITLE_REDEEM': 'Angpao',
  'LI_XI_TET.GIFT_GONE': 'Angpao ini sudah diberikan.',
  'LI_XI_TET.CONTENT_CONFIRM': 'Untuk siapa?',
  'LI_XI_TET.CONTENT_EMPTY': 'Angpao untuk mitra favoritmu. Tambahkan dulu, ya.',
  'LI_XI_TET.ADD_TASKER': 'Tambah favorit',
  'LI_XI_TET.CONTENT_BANNER': 'Ucapkan selamat Tahun Baru dengan angpao',
  'LI_XI_TET.LI_XI_NOW': 'Beri sekarang',
} satisfies Texts<typeof en>;
