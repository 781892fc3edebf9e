/**
 * Asks for the carpet's size and explains how it gets cleaned.
 */
export default {
  'OFFICE_CARPET_CLEANING.STEP_2_TITLE': 'How large is the carpet?',
  'OFFICE_CARPET_CLEANING.AREA': 'Carpet size',
  'OFFICE_CARPET_CLEANING.SERVICE_QA': 'How we clean it',
  'OFFICE_CARPET_CLEANING.SERVICE_QA_1': 'Tools and cleaning products',
} as const;
