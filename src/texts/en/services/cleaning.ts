/**
 * Hints at longer or deeper cleaning. With serviceName 'deep cleaning', the note ends 'Try deep
 * cleaning.'
 */
export default {
  NOTE_SELECT_DURATION_CLEANING: 'Not cleaned for a long time? Try {{serviceName}}.',
  NOTE_SELECT_DURATION_CLEANING_TH: 'Not cleaned for a long time, or just renovated? Try {{serviceName}}.',
  NOTE_POST_TASK_CLEANING_1: 'deep cleaning',
  SV_HC_SCR2_DETAIL_NOTE_INDO: 'Large or very dirty rooms take longer.',
} as const;
