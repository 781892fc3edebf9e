/*
 * Words the wheel of fortune in Indonesian: turns, prizes, sharing and failures.
 */
import type en from '../../en/games/wheel';
import type { Texts } from '../../types';

/**
 * NUMBER_OF_SPIN_1 and _2 have no placeholder, so the number goes between them: 'Kamu punya', 5,
 * 'kesempatan'. SPIN_AGAIN is for a spin whose outcome is unclear, and warns that another may cost
 * one more turn. WINNER_TITLE speaks as the winner, with 'aku'.
 */
export default {
  MY_REWARD_MINI_GAME: 'Reward saya',
  MINI_GAME_BUTTON_SPIN: 'Putar',
  BUTTON_CONTINUE_MINI_GAME: 'Putar lagi',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_1': 'Kamu punya',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_2': { one: 'kesempatan', other: 'kesempatan' },
  'GAME_LUCKY_DRAW.NO_SPIN': 'Kesempatanmu habis untuk saat ini. Mampir lagi nanti, ya.',
  'GAME_LUCKY_DRAW.SPIN_AGAIN':
    'Belum jelas apakah putaran terakhirmu terhitung. Kalau memutar lagi, satu kesempatan lagi mungkin terpakai.',
  'GAME_LUCKY_DRAW.INSTRUCTION': 'Cara main',
  'GAME_LUCKY_DRAW.REWARD': 'Hadiah yang menunggu',
  'GAME_LUCKY_DRAW.MORE': 'Lihat semua hadiah',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_1': 'Selamat!',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_2': 'Kamu dapat',
  SHARE_MINI_GAME: 'Bagikan',
  'GAME_LUCKY_DRAW.ERROR': 'Rodanya gagal dimuat. Cek koneksi internet, lalu coba lagi.',
  'GAME_LUCKY_DRAW.RELOAD': 'Coba lagi',
  WINNER_TITLE: 'Aku menang di roda keberuntungan Vindaro!',
} satisfies Texts<typeof en>;
