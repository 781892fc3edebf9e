/*
 * Malay labels for choosing a language and a country.
 */
import type en from '../en/accounts';
import type { Texts } from '../types';

export default {
  CHOOSE_LANGUAGE: 'Pilih bahasa',
  CHOOSE_COUNTRY_CODE: 'Pilih negara',
} satisfies Texts<typeof en>;
