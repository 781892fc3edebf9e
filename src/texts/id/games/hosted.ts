/*
 * Tells players in Indonesian that a game is loading or won't open.
 */
import type en from '../../en/games/hosted';
import type { Texts } from '../../types';

/**
 * The advice names Beranda, the home tab, as the place to reopen it.
 */
export default {
  'GAME_WEB_VIEW.LOADING': 'Permainan sedang dimuat',
  'GAME_WEB_VIEW.ERROR_TITLE': 'Permainan belum bisa dibuka',
  'GAME_WEB_VIEW.ERROR_SUB_TITLE': 'Cek koneksi internet, lalu buka lagi dari Beranda.',
  'GAME_WEB_VIEW.ERROR_BUTTON_TITLE': 'Kembali',
} satisfies Texts<typeof en>;
