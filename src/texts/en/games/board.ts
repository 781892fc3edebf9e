/**
 * Supplies English texts for games in which the player opens boxes. Missions bring new turns, and
 * found gifts stay in the history. A placeholder is filled in place, so t = 3 turns 'Box {{t}}'
 * into 'Box 3'.
 */
export default {
  'GAME.BOX': 'Box {{t}}',
  'GAME.MUSIC': 'Music',
  'PRESENT_UNBOXING.GUIDE': 'How to play',
  'PRESENT_UNBOXING.UNDERSTAND': 'Got it',
  'PRESENT_UNBOXING.TUTORIAL_MISSION': 'Missions bring new turns.',
  'PRESENT_UNBOXING.TUTORIAL_HISTORY': 'What you find stays here.',
  'PRESENT_UNBOXING.TUTORIAL_GUIDE': 'All the rules, whenever you need them.',
  'PRESENT_UNBOXING.TUTORIAL_SHARE': 'Show the game to your friends.',
  'PRESENT_UNBOXING.RECEIVED_GIFT_MODAL_TITLE': 'You’ve found a gift!',
  'PRESENT_UNBOXING.CONTINUE': 'Continue',
  'PRESENT_UNBOXING.SEE_GIFT': 'See my gift',
  'WATER_GUN.MESSAGE_NOT_ENOUGH_SPIN': 'You’re out of turns',
} as const;
