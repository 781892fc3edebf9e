/*
 * Malay wording for booking an office carpet cleaning: the question about carpet size, its label,
 * and headings for the washing method and materials.
 */
import type en from '../../en/services/officeCarpet';
import type { Texts } from '../../types';

export default {
  'OFFICE_CARPET_CLEANING.STEP_2_TITLE': 'Berapa luas karpet anda?',
  'OFFICE_CARPET_CLEANING.AREA': 'Keluasan karpet',
  'OFFICE_CARPET_CLEANING.SERVICE_QA': 'Cara kami mencuci',
  'OFFICE_CARPET_CLEANING.SERVICE_QA_1': 'Peralatan dan bahan pencuci',
} satisfies Texts<typeof en>;
