/*
 * Vietnamese texts for a puzzle whose pieces are opened through answers and community posts.
 */
import type { Texts } from '@/texts/types';
import type en from '../../en/games/puzzle';

/**
 * Posting and opening a piece are two steps that fail separately. NOT_POSTED means the post did
 * not go out, while POSTED still leaves one step before the piece opens. NOT_COUNTED means the
 * piece stayed closed.
 */
export default {
  'PUZZLE_GAME.NUMBER_OF_PLAY': 'Lượt còn lại: {{t}}',
  'PUZZLE_GAME.PIECE': 'Mảnh {{t}}',
  'PUZZLE_GAME.PIECE_OPEN': 'Mảnh {{t}}, chơi được',
  'PUZZLE_GAME.PIECE_LOCKED': 'Mảnh {{t}}, đang khóa',
  'PUZZLE_GAME.PIECE_SOLVED': 'Mảnh {{t}}, đã xong',
  'PUZZLE_GAME.CHECK_ANSWER': 'Kiểm tra câu trả lời',
  'PUZZLE_GAME.SEND_ANSWER': 'Gửi câu trả lời',
  'PUZZLE_GAME.WRONG': 'Chưa đúng rồi',
  'PUZZLE_GAME.WRONG_HINT': 'Bạn nghĩ lại nhé. Lần thử sau cần thêm một lượt.',
  'PUZZLE_GAME.POST_TITLE': 'Bài viết cho mảnh này',
  'PUZZLE_GAME.NOT_POSTED': 'Bài viết chưa gửi được. Bạn thử lại nhé.',
  'PUZZLE_GAME.NOT_COUNTED': 'Mảnh ghép chưa mở. Bạn thử lại nhé.',
  'PUZZLE_GAME.POSTED': 'Bài viết đã ở trong cộng đồng. Còn một bước nữa là mở mảnh ghép.',
  'PUZZLE_GAME.SOLVE': 'Mở mảnh ghép',
} satisfies Texts<typeof en>;
