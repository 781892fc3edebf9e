/*
 * Words the puzzle in Indonesian. Both imports are types only, so neither the alias nor the
 * relative path is loaded at run time.
 */
import type { Texts } from '@/texts/types';
import type en from '../../en/games/puzzle';

/**
 * NOT_POSTED is for a post that wasn't sent. NOT_COUNTED is for a piece that didn't open, and
 * POSTED tells the player that one step remains after the post, which SOLVE names.
 */
export default {
  'PUZZLE_GAME.NUMBER_OF_PLAY': 'Sisa kesempatan: {{t}}',
  'PUZZLE_GAME.PIECE': 'Keping {{t}}',
  'PUZZLE_GAME.PIECE_OPEN': 'Keping {{t}}, bisa dimainkan',
  'PUZZLE_GAME.PIECE_LOCKED': 'Keping {{t}}, terkunci',
  'PUZZLE_GAME.PIECE_SOLVED': 'Keping {{t}}, selesai',
  'PUZZLE_GAME.CHECK_ANSWER': 'Cek jawabanku',
  'PUZZLE_GAME.SEND_ANSWER': 'Kirim jawabanku',
  'PUZZLE_GAME.WRONG': 'Belum tepat',
  'PUZZLE_GAME.WRONG_HINT': 'Coba pikirkan lagi. Percobaan berikutnya memakai satu kesempatan.',
  'PUZZLE_GAME.POST_TITLE': 'Postingan untuk keping ini',
  'PUZZLE_GAME.NOT_POSTED': 'Postinganmu belum terkirim. Coba lagi.',
  'PUZZLE_GAME.NOT_COUNTED': 'Kepingnya belum terbuka. Coba lagi.',
  'PUZZLE_GAME.POSTED': 'Postinganmu sudah ada di komunitas. Tinggal satu langkah untuk membuka kepingnya.',
  'PUZZLE_GAME.SOLVE': 'Buka kepingnya',
} satisfies Texts<typeof en>;
