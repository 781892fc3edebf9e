/*
 * Words the Christmas prize draw in Indonesian, with its countdown, turns and rules.
 */
import type en from '../../en/games/christmas';
import type { Texts } from '../../types';

/**
 * HAD_SPINS reads on into NUM_SPINS: with t = 3 they give 'Kamu punya' and '3 kesempatan'. Both
 * plural forms are the same in Indonesian. The number of draws, three, is written into the
 * content.
 */
export default {
  LUCKY_CHRISTMAS_TITLE: 'Undian berhadiah Natal',
  LUCKY_CHRISTMAS_CONTENT: 'Tiga undian sebelum tahun berakhir, tiap putaran bisa menang.',
  LUCKY_CHRISTMAS_HAD_SPINS: 'Kamu punya',
  LUCKY_CHRISTMAS_NUM_SPINS: { one: '{{t}} kesempatan', other: '{{t}} kesempatan' },
  LUCKY_CHRISTMAS_TIME_UP: 'Undian {{t1}}: {{t2}}',
  GAME_LUCKY_DRAWS_STATING: 'Undian sedang berlangsung',
  GAME_LUCKY_DRAWS_END: 'Undian sudah selesai',
  LUCKY_CHRISTMAS_NOTE_MORE: 'Aturan dan hadiah',
  LUCKY_CHRISTMAS_WEB_TITLE: 'Aturan undian',
  LUCKY_CHRISTMAS_SUBMIT: 'Ke roda keberuntungan',
  'LUCKY_CHRISTMAS.TO_REWARDS': 'Lihat reward saya',
  'LUCKY_CHRISTMAS.DAYS': 'Hari',
  'LUCKY_CHRISTMAS.HOURS': 'Jam',
  COUNTDOWN_MINUTE: 'Menit',
  COUNTDOWN_SECOND: 'Detik',
} satisfies Texts<typeof en>;
