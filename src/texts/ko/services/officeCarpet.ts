/*
 * Korean texts for office carpet cleaning: the carpet's area, the washing method and the tools and
 * detergents used.
 */
import type en from '../../en/services/officeCarpet';
import type { Texts } from '../../types';

export default {
  'OFFICE_CARPET_CLEANING.STEP_2_TITLE': '카펫이 얼마나 큰가요?',
  'OFFICE_CARPET_CLEANING.AREA': '카펫 면적',
  'OFFICE_CARPET_CLEANING.SERVICE_QA': '세척 방법',
  'OFFICE_CARPET_CLEANING.SERVICE_QA_1': '청소 도구와 세제',
} satisfies Texts<typeof en>;
