/*
 * Korean texts for a game with numbered boxes: its guide, tutorial hints and the window for a
 * found gift. GAME.MUSIC also stands in the shared game texts with the same wording, so change the
 * two together.
 */
import type en from '../../en/games/board';
import type { Texts } from '../../types';

export default {
  'GAME.BOX': '상자 {{t}}',
  'GAME.MUSIC': '음악',
  'PRESENT_UNBOXING.GUIDE': '게임 방법',
  'PRESENT_UNBOXING.UNDERSTAND': '알겠어요',
  'PRESENT_UNBOXING.TUTORIAL_MISSION': '미션을 하면 기회가 늘어요.',
  'PRESENT_UNBOXING.TUTORIAL_HISTORY': '받은 선물은 여기에 있어요.',
  'PRESENT_UNBOXING.TUTORIAL_GUIDE': '규칙은 언제든 여기서 볼 수 있어요.',
  'PRESENT_UNBOXING.TUTORIAL_SHARE': '친구에게 게임을 보여 주세요.',
  'PRESENT_UNBOXING.RECEIVED_GIFT_MODAL_TITLE': '선물을 찾았어요!',
  'PRESENT_UNBOXING.CONTINUE': '계속하기',
  'PRESENT_UNBOXING.SEE_GIFT': '선물 보기',
  'WATER_GUN.MESSAGE_NOT_ENOUGH_SPIN': '기회를 다 썼어요',
} satisfies Texts<typeof en>;
