/*
 * Malay texts for a puzzle game whose pieces are opened by answering or by posting to the
 * community.
 */
import type { Texts } from '@/texts/types';
import type en from '../../en/games/puzzle';

/**
 * A piece is named by number and state: t = 4 gives "Kepingan 4, berkunci" when locked. NOT_POSTED
 * means the post was not sent, NOT_COUNTED that the piece is still closed. POSTED promises one
 * more step, so it must not say the piece is open.
 */
export default {
  'PUZZLE_GAME.NUMBER_OF_PLAY': 'Baki peluang: {{t}}',
  'PUZZLE_GAME.PIECE': 'Kepingan {{t}}',
  'PUZZLE_GAME.PIECE_OPEN': 'Kepingan {{t}}, boleh dimainkan',
  'PUZZLE_GAME.PIECE_LOCKED': 'Kepingan {{t}}, berkunci',
  'PUZZLE_GAME.PIECE_SOLVED': 'Kepingan {{t}}, selesai',
  'PUZZLE_GAME.CHECK_ANSWER': 'Semak jawapan saya',
  'PUZZLE_GAME.SEND_ANSWER': 'Hantar jawapan saya',
  'PUZZLE_GAME.WRONG': 'Belum tepat',
  'PUZZLE_GAME.WRONG_HINT': 'Cuba fikir lagi. Percubaan seterusnya menggunakan satu peluang.',
  'PUZZLE_GAME.POST_TITLE': 'Siaran untuk kepingan ini',
  'PUZZLE_GAME.NOT_POSTED': 'Siaran anda belum dihantar. Cuba lagi.',
  'PUZZLE_GAME.NOT_COUNTED': 'Kepingan ini belum dibuka. Cuba lagi.',
  'PUZZLE_GAME.POSTED': 'Siaran anda ada di komuniti. Satu langkah lagi untuk membuka kepingan ini.',
  'PUZZLE_GAME.SOLVE': 'Buka kepingan',
} satisfies Texts<typeof en>;
