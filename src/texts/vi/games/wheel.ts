/*
 * Vietnamese texts for a prize wheel: spins left, prizes, a failed load and a sentence for sharing
 * a win.
 */
import type en from '../../en/games/wheel';
import type { Texts } from '../../types';

/**
 * NUMBER_OF_SPIN_1 and NUMBER_OF_SPIN_2 are halves of a sentence with the number left out, so 3
 * spins read "Bạn còn", 3, "lượt quay". SPIN_AGAIN is for an unclear outcome: the last spin may
 * have counted, so another may cost one more.
 */
export default {
  MY_REWARD_MINI_GAME: 'Ưu đãi của tôi',
  MINI_GAME_BUTTON_SPIN: 'Quay',
  BUTTON_CONTINUE_MINI_GAME: 'Quay tiếp',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_1': 'Bạn còn',
  'GAME_LUCKY_DRAW.NUMBER_OF_SPIN_2': { one: 'lượt quay', other: 'lượt quay' },
  'GAME_LUCKY_DRAW.NO_SPIN': 'Bạn đã hết lượt quay. Hẹn gặp lại bạn sớm nhé.',
  'GAME_LUCKY_DRAW.SPIN_AGAIN': 'Chưa rõ lượt quay vừa rồi có được tính không. Quay lần nữa có thể mất thêm một lượt.',
  'GAME_LUCKY_DRAW.INSTRUCTION': 'Cách chơi',
  'GAME_LUCKY_DRAW.REWARD': 'Quà đang chờ bạn',
  'GAME_LUCKY_DRAW.MORE': 'Xem hết các phần quà',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_1': 'Chúc mừng bạn!',
  'GAME_LUCKY_DRAW.REWARD_CONGRATULATION_2': 'Bạn đã trúng',
  SHARE_MINI_GAME: 'Chia sẻ',
  'GAME_LUCKY_DRAW.ERROR': 'Chưa tải được vòng quay. Bạn kiểm tra mạng rồi thử lại nhé.',
  'GAME_LUCKY_DRAW.RELOAD': 'Thử lại',
  WINNER_TITLE: 'Mình vừa trúng quà ở vòng quay may mắn Vindaro!',
} satisfies Texts<typeof en>;
