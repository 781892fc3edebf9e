/*
 * Indonesian texts for booking again what was booked before, checked against the English keys at
 * compile time.
 */
import type en from '../en/rebooking';
import type { Texts } from '../types';

/**
 * The \n in the question is a deliberate line break.
 */
export default {
  'QUICK_POST_TASK.QUESTION': 'Seperti\nterakhir?',
  'QUICK_POST_TASK.GONE': 'Layanan ini sudah tidak tersedia. Coba lihat layanan lain, ya.',
  CHANGE_ADVANCE: 'Ubah yang lain',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_NEW: 'Pesananmu berikutnya',
  SV_HC_SCR1_RECENTLY_ITEM_TITLE_OLD: 'Pesananmu yang terakhir',
} satisfies Texts<typeof en>;
