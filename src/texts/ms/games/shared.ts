/*
 * Malay texts for what games have in common: missions, history, gifts, turns and the daily
 * check-in that earns a turn.
 */
import type en from '../../en/games/shared';
import type { Texts } from '../../types';

/**
 * The asterisks in GAME.TURNS_LEFT surround the value and must stay paired: t = 2 gives "Baki
 * peluang: **2**". FOUND_ON and RECEIVED_ON share one Malay wording, each with its date in t.
 */
export default {
  'GAME.NOT_LOADED': 'Permainan tidak dapat dibuka',
  'GAME.OVER': 'Permainan ini sudah tamat',
  'GAME.MISSIONS': 'Misi',
  'GAME.HISTORY': 'Sejarah',
  'GAME.TURNS_LEFT': 'Baki peluang: **{{t}}**',
  'GAME.MUSIC': 'Muzik',
  'GAME.GIFTS': 'Hadiah',
  'GAME.TURNS': 'Peluang',
  'GAME.FOUND_ON': 'Diterima pada {{t}}',
  'GAME.RECEIVED_ON': 'Diterima pada {{t}}',
  'GAME.NO_GIFTS': 'Belum ada hadiah',
  'GAME.NO_TURNS': 'Belum ada peluang tambahan',
  'GAME.DO_MISSIONS': 'Misi memberi peluang baharu.',
  'GAME.SEE_MISSIONS': 'Lihat misi',
  'GAME.CHECK_IN': 'Daftar masuk harian',
  'GAME.CHECK_IN_HINT': 'Singgah setiap hari untuk peluang baharu.',
  'GAME.CHECK_IN_NOW': 'Daftar masuk',
  'GAME.CHECKED_IN': 'Sudah daftar masuk hari ini',
  'GAME.COME_BACK': 'Jumpa esok untuk peluang seterusnya!',
} satisfies Texts<typeof en>;
