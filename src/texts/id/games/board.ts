/*
 * Words the box-opening games in Indonesian, with hints about missions, history, rules and
 * sharing.
 */
import type en from '../../en/games/board';
import type { Texts } from '../../types';

/**
 * 'GAME.MUSIC' also stands in the shared game texts, with the same word. A change here doesn't
 * reach that one, so edit both together.
 */
export default {
  'GAME.BOX': 'Kotak {{t}}',
  'GAME.MUSIC': 'Musik',
  'PRESENT_UNBOXING.GUIDE': 'Cara main',
  'PRESENT_UNBOXING.UNDERSTAND': 'Mengerti',
  'PRESENT_UNBOXING.TUTORIAL_MISSION': 'Misi memberi kesempatan baru.',
  'PRESENT_UNBOXING.TUTORIAL_HISTORY': 'Hadiah yang kamu dapat ada di sini.',
  'PRESENT_UNBOXING.TUTORIAL_GUIDE': 'Semua aturan, kapan pun kamu perlu.',
  'PRESENT_UNBOXING.TUTORIAL_SHARE': 'Tunjukkan permainan ini ke teman.',
  'PRESENT_UNBOXING.RECEIVED_GIFT_MODAL_TITLE': 'Kamu menemukan hadiah!',
  'PRESENT_UNBOXING.CONTINUE': 'Lanjutkan',
  'PRESENT_UNBOXING.SEE_GIFT': 'Lihat hadiah',
  'WATER_GUN.MESSAGE_NOT_ENOUGH_SPIN': 'Kesempatanmu habis',
} satisfies Texts<typeof en>;
