/*
 * Malay texts for the wheel of fortune: spinning, turns left, prizes, sharing a win and a wheel
 * that fails to load.
 */
import type en from '../../en/games/wheel';
import type { Texts } from '../../types';

/**
 * The two NUMBER_OF_SPIN texts hold no number themselves; they are worded to stand around it, as
 * in "Anda ada", 3, "peluang". SPIN_AGAIN is for a spin whose outcome is unknown, so it says
 * another turn may be used, not that it will be.
 */
export default {
  MY_REWARD_MINI_GAME: 'Ganjaran saya',
  MINI_GAME_BUTTON_SPIN: 'Putar',
  BUTTON_CONTINUE_MINI_GAME: 'Putar lagi',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_1': 'Anda ada',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_2': { one: 'peluang', other: 'peluang' },
  'GAME_LUCKY_DRAW.NO_SPIN': 'Peluang anda sudah habis buat masa ini. Singgah lagi nanti.',
  'GAME_LUCKY_DRAW.SPIN_AGAIN':
    'Belum pasti sama ada putaran terakhir anda dikira. Jika anda memutar lagi, satu lagi peluang mungkin digunakan.',
  'GAME_LUCKY_DRAW.INSTRUCTION': 'Cara main',
  'GAME_LUCKY_DRAW.REWARD': 'Hadiah yang menanti',
  'GAME_LUCKY_DRAW.MORE': 'Lihat semua hadiah',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_1': 'Tahniah!',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_2': 'Anda memenangi',
  SHARE_MINI_GAME: 'Kongsi',
  'GAME_LUCKY_DRAW.ERROR': 'Roda gagal dimuatkan. Semak sambungan internet dan cuba lagi.',
  'GAME_LUCKY_DRAW.RELOAD': 'Cuba lagi',
  WINNER_TITLE: 'Saya menang di roda bertuah Vindaro!',
} satisfies Texts<typeof en>;
