/*
 * Thai headings for choosing a language and a country.
 */
import type en from '../en/accounts';
import type { Texts } from '../types';

export default {
  CHOOSE_LANGUAGE: 'เลือกภาษา',
  CHOOSE_COUNTRY_CODE: 'เลือกประเทศ',
} satisfies Texts<typeof en>;
