/*
 * Korean headings for choosing a language and a country.
 */
import type en from '../en/accounts';
import type { Texts } from '../types';

export default {
  CHOOSE_LANGUAGE: '언어 선택',
  CHOOSE_COUNTRY_CODE: '국가 선택',
} satisfies Texts<typeof en>;
