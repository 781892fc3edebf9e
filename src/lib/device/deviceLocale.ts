import { deviceLanguages } from '@/platform/languages';
import { DEFAULT_LOCALE, LOCALE_CODES, type Locale } from '../constants/countries.ts';

/** The first of the customer's languages that the app speaks. */
export const getDefaultLocaleForDevice = (): Locale =>
  deviceLanguages().flatMap((language) => LOCALE_CODES.find((locale) => locale === language) ?? [])[0] ??
  DEFAULT_LOCALE;
