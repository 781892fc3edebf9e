/*
 * Malay hints on how long a home cleaning should last, the same words as under these keys in
 * ../cleaning.ts.
 */
import type en from '../../en/services/cleaning';
import type { Texts } from '../../types';

/**
 * serviceName = Premium ends the first hint with "Pilih Premium."
 */
export default {
  NOTE_SELECT_DURATION_CLEANING: 'Sudah lama tidak dicuci? Pilih {{serviceName}}.',
  NOTE_SELECT_DURATION_CLEANING_TH: 'Sudah lama tidak dicuci atau baru diubah suai? Pilih {{serviceName}}.',
  NOTE_POST_TASK_CLEANING_1: 'cuci menyeluruh',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'Bilik yang besar atau sangat kotor mengambil masa lebih lama.',
} satisfies Texts<typeof en>;
