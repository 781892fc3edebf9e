/*
 * Malay texts for the Christmas lucky draw: its title and rules, the turns left, the state of each
 * draw and the countdown units.
 */
import type en from '../../en/games/christmas';
import type { Texts } from '../../types';

/**
 * LUCKY_CHRISTMAS_HAD_SPINS reads on into LUCKY_CHRISTMAS_NUM_SPINS: "Anda ada", then "3 peluang"
 * for t = 3. The number of draws, three, is written into the content text.
 */
export default {
  LUCKY_CHRISTMAS_TITLE: 'Cabutan bertuah Krismas',
  LUCKY_CHRISTMAS_CONTENT: 'Tiga cabutan sebelum tahun berakhir, setiap putaran boleh menang.',
  LUCKY_CHRISTMAS_HAD_SPINS: 'Anda ada',
  LUCKY_CHRISTMAS_NUM_SPINS: { one: '{{t}} peluang', other: '{{t}} peluang' },
  LUCKY_CHRISTMAS_TIME_UP: 'Cabutan {{t1}}: {{t2}}',
  GAME_LUCKY_DRAWS_STATING: 'Cabutan sedang berjalan',
  GAME_LUCKY_DRAWS_END: 'Cabutan sudah tamat',
  LUCKY_CHRISTMAS_NOTE_MORE: 'Peraturan dan hadiah',
  LUCKY_CHRISTMAS_WEB_TITLE: 'Peraturan cabutan',
  LUCKY_CHRISTMAS_SUBMIT: 'Ke roda bertuah',
  'LUCKY_CHRISTMAS.TO_REWARDS': 'Lihat ganjaran saya',
  'LUCKY_CHRISTMAS.DAYS': 'Hari',
  'LUCKY_CHRISTMAS.HOURS': 'Jam',
  COUNTDOWN_MINUTE: 'Minit',
  COUNTDOWN_SECOND: 'Saat',
} satisfies Texts<typeof en>;
