/*
 * Korean texts for a puzzle whose numbered pieces open through a community post and are solved
 * with an answer.
 */
import type { Texts } from '@/texts/types';
import type en from '../../en/games/puzzle';

/**
 * NOT_POSTED means the post itself failed, while NOT_COUNTED and POSTED describe a piece that is
 * still closed. POSTED adds that the post is already up, so the customer shouldn't expect to write
 * it again.
 */
export default {
  'PUZZLE_GAME.NUMBER_OF_PLAY': '남은 기회: {{t}}',
  'PUZZLE_GAME.PIECE': '{{t}}번 조각',
  'PUZZLE_GAME.PIECE_OPEN': '{{t}}번 조각, 열림',
  'PUZZLE_GAME.PIECE_LOCKED': '{{t}}번 조각, 잠김',
  'PUZZLE_GAME.PIECE_SOLVED': '{{t}}번 조각, 완료',
  'PUZZLE_GAME.CHECK_ANSWER': '정답 확인하기',
  'PUZZLE_GAME.SEND_ANSWER': '답변 보내기',
  'PUZZLE_GAME.WRONG': '아쉬워요',
  'PUZZLE_GAME.WRONG_HINT': '다시 생각해 보세요. 한 번 더 풀면 기회를 하나 써요.',
  'PUZZLE_GAME.POST_TITLE': '이 조각을 여는 게시글',
  'PUZZLE_GAME.NOT_POSTED': '게시글을 보내지 못했어요. 다시 시도해 주세요.',
  'PUZZLE_GAME.NOT_COUNTED': '조각이 아직 열리지 않았어요. 다시 시도해 주세요.',
  'PUZZLE_GAME.POSTED': '게시글은 커뮤니티에 있어요. 한 단계만 더 하면 조각이 열려요.',
  'PUZZLE_GAME.SOLVE': '조각 열기',
} satisfies Texts<typeof en>;
