/*
 * Malay texts for a game of opening boxes: its guide, short tutorial hints, the gift that was
 * found and running out of turns.
 */
import type en from '../../en/games/board';
import type { Texts } from '../../types';

/**
 * GAME.BOX numbers a box, so t = 3 gives "Kotak 3". GAME.MUSIC has the same word in shared.ts;
 * change both together.
 */
export default {
  'GAME.BOX': 'Kotak {{t}}',
  'GAME.MUSIC': 'Muzik',
  'PRESENT_UNBOXING.GUIDE': 'Cara main',
  'PRESENT_UNBOXING.UNDERSTAND': 'Faham',
  'PRESENT_UNBOXING.TUTORIAL_MISSION': 'Misi memberi peluang baharu.',
  'PRESENT_UNBOXING.TUTORIAL_HISTORY': 'Hadiah anda disimpan di sini.',
  'PRESENT_UNBOXING.TUTORIAL_GUIDE': 'Semua peraturan, bila-bila masa.',
  'PRESENT_UNBOXING.TUTORIAL_SHARE': 'Tunjukkan permainan ini kepada kawan.',
  'PRESENT_UNBOXING.RECEIVED_GIFT_MODAL_TITLE': 'Anda jumpa hadiah!',
  'PRESENT_UNBOXING.CONTINUE': 'Teruskan',
  'PRESENT_UNBOXING.SEE_GIFT': 'Lihat hadiah',
  'WATER_GUN.MESSAGE_NOT_ENOUGH_SPIN': 'Peluang anda habis',
} satisfies Texts<typeof en>;
