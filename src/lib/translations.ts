import { I18n, type TranslateOptions } from 'i18n-js';
import { createContext, useContext } from 'react';
import en from '@/texts/en';
import type { TextKey, TextTable } from '@/texts/types';
import { DEFAULT_LOCALE, type Locale } from './constants/countries.ts';
import { getLocaleGlobal } from './globals';
import type { LocalizedText } from './records/common.ts';

export type { TextKey } from '@/texts/types';
export type TextOptions = Omit<TranslateOptions, 'locale'> & { locale?: Locale };
export type Translate = (key: TextKey, options?: TextOptions) => string;

// Keys are flat, dots and all, so no letter of a key may part it.
export const i18n = new I18n({}, { defaultLocale: DEFAULT_LOCALE, locale: DEFAULT_LOCALE, defaultSeparator: '\u0000' });
for (const locale of ['vi', 'en', 'id', 'th', 'ko', 'ms']) {
  i18n.pluralization.register(locale, (_i18n, count) => [count <= 1 ? 'one' : 'other']);
}
i18n.store({ en });

const tables: Record<Exclude<Locale, 'en'>, () => Promise<{ default: TextTable }>> = {
  vi: () => import('@/texts/vi'),
  th: () => import('@/texts/th'),
  id: () => import('@/texts/id'),
  ms: () => import('@/texts/ms'),
  ko: () => import('@/texts/ko'),
};

/** Brings a language in; until then its texts read as English. */
export async function loadTexts(locale: Locale): Promise<void> {
  if (locale === 'en' || i18n.translations[locale]) return;
  i18n.store({ [locale]: (await tables[locale]()).default });
}

const has = (locale: string, key: string): boolean => key in (i18n.translations[locale] ?? {});

/** For code outside components: the text in the current language, or in `options.locale`. */
export const translate = (key: TextKey, options: TextOptions = {}): string => {
  const locale = options.locale ?? i18n.locale;
  return i18n.t(key, { ...options, locale: has(locale, key) ? locale : DEFAULT_LOCALE });
};

/** Whether a text from a table or from the server is one of our keys. */
export const isTextKey = (text: string): text is TextKey => text in en;

export interface LocalizationValue {
  locale: Locale;
  t: Translate;
  setLocale: (locale: Locale) => void;
}

export const LocalizationContext = createContext<LocalizationValue>({
  locale: DEFAULT_LOCALE,
  t: () => '',
  setLocale: () => {},
});

export const useTranslations = (): LocalizationValue => useContext(LocalizationContext);

/** The entry of a text that carries all languages; English where that language is missing. */
export function getTextWithLocale(text: LocalizedText | string | null | undefined, locale: Locale = getLocaleGlobal()): string {
  if (typeof text === 'string') return text;
  return text?.[locale] || text?.[DEFAULT_LOCALE] || '';
}
