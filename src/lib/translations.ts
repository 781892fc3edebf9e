import { createContext, useContext } from 'react';
import en from '@/texts/en';
import type { Plural, TextKey, TextTable } from '@/texts/types';
import { DEFAULT_LOCALE, LOCALE_CODES, type Locale } from './constants/countries.ts';
import { getLocaleGlobal } from './globals';
import type { PartialLocalizedText } from './records/common.ts';
import { writeName } from './tools/textHelpers.ts';

export type { PlainKey, TextKey } from '@/texts/types';
/** `count` picks the form of a plural; the other values go into the placeholders of their names. */
export type TextOptions = Record<string, unknown> & { locale?: Locale; count?: number };
export type Translate = (key: TextKey, options?: TextOptions) => string;

const loaded: Partial<Record<Locale, TextTable>> = { en };

const tables: Record<Exclude<Locale, 'en'>, () => Promise<{ default: TextTable }>> = {
  vi: () => import('@/texts/vi'),
  th: () => import('@/texts/th'),
  id: () => import('@/texts/id'),
  ms: () => import('@/texts/ms'),
  ko: () => import('@/texts/ko'),
};

/** Brings a language in; until then its texts read as English. */
export async function loadTexts(locale: Locale): Promise<void> {
  if (locale === 'en') return;
  loaded[locale] ??= (await tables[locale]()).default;
}

type AnyTable = Partial<Record<string, string | Plural>>;
const own: Record<Locale, AnyTable> = { en: {}, vi: {}, th: {}, id: {}, ms: {}, ko: {} };

/** Texts that only one feature or service has; they come with its code, in all languages. */
export function addTexts(texts: Record<Locale, AnyTable>): void {
  for (const locale of LOCALE_CODES) Object.assign(own[locale], texts[locale]);
}

/**
 * What others have written, such as a name, leads to no page and shows no picture in a rich text: an unseen sign parts what
 * would.
 */
export const asWords = (value: unknown): string => String(value).replace(/[<\]]|:(?=\/\/)|www(?=\.)/gi, '$&\u2060');

let currentLocale: Locale = DEFAULT_LOCALE;
/** The language of `translate`; the root keeps it in step with the context. */
export const setTextLocale = (locale: Locale): void => {
  currentLocale = locale;
};

/** For code outside components: the text in the current language, or in `options.locale`. */
export function translate(key: TextKey, options: TextOptions = {}): string {
  const locale = options.locale ?? currentLocale;
  const find = (code: Locale) => (loaded[code] as AnyTable | undefined)?.[key] ?? own[code][key];
  const entry = find(locale) ?? find('en');
  const text = typeof entry === 'object' ? entry[(options.count ?? 0) <= 1 ? 'one' : 'other'] : entry;
  // A value that is not given leaves a mark, which rich texts replace by something to press.
  // A text that is no key of ours is shown as it is.
  return (text ?? key).replace(/(\]\()?\{\{(\w+)\}\}/g, (_all, link = '', name: string) => {
    const value = options[name];
    if (value === undefined || value === null) return `${link}[missing "{{${name}}}" value]`;
    // Most values are names of people and things.
    return link ? link + String(value) : writeName(asWords(value));
  });
}

/** Whether a text from a table or from the server is one of our keys. */
export const isTextKey = (text: string): text is TextKey => Object.hasOwn(en, text) || Object.hasOwn(own.en, text);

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
export function getTextWithLocale(
  text: PartialLocalizedText | string | null | undefined,
  locale: Locale = getLocaleGlobal(),
): string {
  if (typeof text === 'string') return text;
  return text?.[locale] || text?.[DEFAULT_LOCALE] || '';
}
