/*
 * Holds Indonesian texts for missions, history, gifts, turns and the daily check-in of games.
 */
import type en from '../../en/games/shared';
import type { Texts } from '../../types';

/**
 * FOUND_ON and RECEIVED_ON read the same here but remain two keys, so each can be reworded alone.
 * TURNS_LEFT has ** around its number, and a translation must keep both pairs.
 */
export default {
  'GAME.NOT_LOADED': 'Permainan gagal dimuat',
  'GAME.OVER': 'Permainan ini sudah selesai',
  'GAME.MISSIONS': 'Misi',
  'GAME.HISTORY': 'Riwayat',
  'GAME.TURNS_LEFT': 'Sisa kesempatan: **{{t}}**',
  'GAME.MUSIC': 'Musik',
  'GAME.GIFTS': 'Hadiah',
  'GAME.TURNS': 'Kesempatan',
  'GAME.FOUND_ON': 'Didapat pada {{t}}',
  'GAME.RECEIVED_ON': 'Didapat pada {{t}}',
  'GAME.NO_GIFTS': 'Belum ada hadiah',
  'GAME.NO_TURNS': 'Belum ada kesempatan tambahan',
  'GAME.DO_MISSIONS': 'Misi memberi kesempatan baru.',
  'GAME.SEE_MISSIONS': 'Lihat misi',
  'GAME.CHECK_IN': 'Check-in harian',
  'GAME.CHECK_IN_HINT': 'Mampir tiap hari, dapat kesempatan baru.',
  'GAME.CHECK_IN_NOW': 'Check-in',
  'GAME.CHECKED_IN': 'Sudah check-in hari ini',
  'GAME.COME_BACK': 'Sampai besok untuk kesempatan berikutnya!',
} satisfies Texts<typeof en>;
