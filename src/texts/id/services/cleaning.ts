/*
 * Indonesian hints for choosing how long a cleaning should take.
 */
import type en from '../../en/services/cleaning';
import type { Texts } from '../../types';

/**
 * {{serviceName}} directly follows "Pilih", so it has to be a bare name that reads well in
 * mid-sentence.
 */
export default {
  NOTE_SELECT_DURATION_CLEANING: 'Lama tidak dibersihkan? Pilih {{serviceName}}.',
  NOTE_SELECT_DURATION_CLEANING_TH: 'Lama tidak dibersihkan atau habis renovasi? Pilih {{serviceName}}.',
  NOTE_POST_TASK_CLEANING_1: 'deep cleaning',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'Ruangan yang besar atau sangat kotor butuh waktu lebih lama.',
} satisfies Texts<typeof en>;
