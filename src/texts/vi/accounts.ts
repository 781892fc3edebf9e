/*
 * Titles the choice of language and country in Vietnamese.
 */
import type en from '../en/accounts';
import type { Texts } from '../types';

export default {
  CHOOSE_LANGUAGE: 'Chọn ngôn ngữ',
  CHOOSE_COUNTRY_CODE: 'Chọn quốc gia',
} satisfies Texts<typeof en>;
