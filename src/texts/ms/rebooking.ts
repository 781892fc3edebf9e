/*
 * Malay texts for booking again what was booked last time, or changing it first.
 */
import type en from '../en/rebooking';
import type { Texts } from '../types';

/**
 * The \n sets the question on two lines; a longer wording needs its break placed anew.
 */
export default {
  'QUICK_POST_TASK.QUESTION': 'Seperti\nkali lepas?',
  'QUICK_POST_TASK.GONE': 'Perkhidmatan ini tidak ditawarkan lagi. Sila lihat yang lain.',
  CHANGE_ADVANCE: 'Ubah perkara lain',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_NEW: 'Tempahan anda seterusnya',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_OLD: 'Tempahan anda yang terakhir',
} satisfies Texts<typeof en>;
