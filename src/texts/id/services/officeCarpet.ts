/*
 * Indonesian texts for booking an office carpet wash: the area question, its label and two
 * headings about the work.
 */
import type en from '../../en/services/officeCarpet';
import type { Texts } from '../../types';

export default {
  'OFFICE_CARPET_CLEANING.STEP_2_TITLE': 'Seberapa luas karpetnya?',
  'OFFICE_CARPET_CLEANING.AREA': 'Luas karpet',
  'OFFICE_CARPET_CLEANING.SERVICE_QA': 'Cara kami mencuci',
  'OFFICE_CARPET_CLEANING.SERVICE_QA_1': 'Alat dan cairan pembersih',
} satisfies Texts<typeof en>;
