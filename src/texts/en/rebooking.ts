/**
 * Offers to repeat the last booking. The \n fixes where the question breaks into two lines.
 */
export default {
  'QUICK_POST_TASK.QUESTION': 'Same as\nlast time?',
  'QUICK_POST_TASK.GONE': 'This service isn’t offered anymore. Have a look at the others.',
  CHANGE_ADVANCE: 'Change something else',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_NEW: 'Your next booking',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_OLD: 'Your last booking',
} as const;
