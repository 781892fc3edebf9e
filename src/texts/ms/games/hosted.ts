/*
 * Malay texts for a game in a web view while it loads or fails to open.
 */
import type en from '../../en/games/hosted';
import type { Texts } from '../../types';

/**
 * The advice is to check the connection, then reopen from the home tab; the button only says
 * "back".
 */
export default {
  'GAME_WEB_VIEW.LOADING': 'Permainan sedang dimuatkan',
  'GAME_WEB_VIEW.ERROR_TITLE': 'Permainan tidak dapat dibuka',
  'GAME_WEB_VIEW.ERROR_SUB_TITLE': 'Semak sambungan internet, kemudian buka semula dari tab Utama.',
  'GAME_WEB_VIEW.ERROR_BUTTON_TITLE': 'Kembali',
} satisfies Texts<typeof en>;
